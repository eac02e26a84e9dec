import type { Equipo, FilaMarcadorEquipos } from '#shared/puntuacion'
import { formatearNumero } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { COLORES_FICHA, formaDeColor } from '@/components/ui/paleta'
import './marcador.css'

export const FormaEquipo = ({ equipo }: { equipo: Equipo }) => (
  <FormaFicha forma={formaDeColor(equipo.color)} className="forma-equipo" />
)
/** Los equipos son siempre del mismo color, diga lo que diga la marca. */
export const fondoEquipo = ({ color }: Equipo) => COLORES_FICHA[color].fondo

/** Los equipos de más a menos, cada uno con su color. */
export const FilasEquipos = ({ filas }: { filas: FilaMarcadorEquipos[] }) => (
  <ol className="equipos-filas" aria-label="Equipos">
    {filas.map(({ equipo, puntos, posicion }) => (
      <li key={equipo.id} style={{ background: fondoEquipo(equipo) }}>
        <span>{posicion}</span>
        <FormaEquipo equipo={equipo} />
        <EnUnaLinea texto={equipo.nombre} className="flex-1" />
        <b>{formatearNumero(puntos)}</b>
      </li>
    ))}
  </ol>
)
