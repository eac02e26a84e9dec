import type { VistaPresentador } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'

/** El color de cada escalón. */
const FICHA_PUESTO = [5, 3, 4]

/** A quién nombrar, en el orden en que la pantalla grande los enseña. */
export function PodioMando({ vista: { marcador, equipos, juego } }: { vista: VistaPresentador }) {
  const equipo = 'ganador' in juego && equipos.find(e => e.id === juego.ganador)
  const suben = equipo
    ? [{ puesto: 1, nombre: equipo.nombre }]
    : marcador.slice(0, 3).map(f => ({ puesto: f.posicion, nombre: f.apodo }))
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
