import type { FilaMarcadorEquipos } from '#shared/puntuacion'
import { formatearNumero } from '@/components/resultados/cifras'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { FormaEquipo, fondoEquipo } from '../../sala/equipos'
import './marcador.css'

/** Los equipos de más a menos, cada uno con su color. */
export const FilasEquipos = ({ filas }: { filas: FilaMarcadorEquipos[] }) => (
  <div className="equipos-filas">
    <ol aria-label="Equipos">
      {filas.map(({ equipo, puntos, posicion }) => (
        <li key={equipo.id} style={{ background: fondoEquipo(equipo) }}>
          <span>{posicion}</span>
          <FormaEquipo equipo={equipo} />
          <EnUnaLinea texto={equipo.nombre} className="flex-1" />
          <b>{formatearNumero(puntos)}</b>
        </li>
      ))}
    </ol>
    <small>puntos por persona</small>
  </div>
)
