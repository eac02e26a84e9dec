import type { VistaPresentador } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { equipoGanador } from '../modos/piezas'

/** El color de cada escalón. */
const FICHA_PUESTO = [5, 3, 4]

/** A quién nombrar, en el orden en que la pantalla grande los enseña. */
export function PodioMando({ vista }: { vista: VistaPresentador }) {
  const equipo = equipoGanador(vista)
  const suben = equipo
    ? [{ puesto: 1, nombre: equipo.nombre }]
    : vista.marcador.slice(0, 3).map(f => ({ puesto: f.posicion, nombre: f.apodo }))
  return (
    <ol className="mando-podio" aria-label="Podio" reversed>
      {suben.toReversed().map(({ puesto, nombre }) => (
        <li key={`${puesto} ${nombre}`} data-ficha={FICHA_PUESTO[puesto - 1]}>
          <b>{puesto}</b>
          <PalabrasEnteras texto={nombre} className="flex-1" />
        </li>
      ))}
    </ol>
  )
}
