/*
 * Gives the presenter the names to read out at the podium, last step first and winner at the end.
 * The steps come from the game and the scoreboard; with none, a sentence takes the place of the
 * list, naming the tied teams if there are at least two.
 */
import { escalonesDe } from '#shared/podio'
import type { VistaPresentador } from '#shared/vistas'
import { contar } from '@/components/resultados/cifras'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { FICHAS_PUESTO } from '@/components/ui/paleta'
import { equipoGanador, equiposQueEmpatan } from '../modos/piezas'

/** Más nombres no se leen en voz alta. */
const MAX_NOMBRES = 12
const LISTA = new Intl.ListFormat('es')

/** A quién nombrar, en el orden en que la pantalla grande los enseña. */
export function PodioMando({ vista }: { vista: VistaPresentador }) {
  const equipo = equipoGanador(vista)
  const escalones = escalonesDe(vista.juego, vista.marcador)
  if (!escalones.length) {
    const empatan = equiposQueEmpatan(vista).map(f => f.equipo.nombre)
    return (
      <p className="mando-notas" data-cortas>
        {empatan.length > 1
          ? `Empate entre ${LISTA.format(empatan)}.`
          : 'Nadie tiene puntos: el podio queda para la próxima.'}
      </p>
    )
  }
  // toReversed copies the steps instead of turning the original round, and reversed tells the
  // browser that the list counts down: 3, 2, 1.
  return (
    <ol className="mando-podio" aria-label="Podio" reversed>
      {escalones.toReversed().map(({ puesto, quienes }) => {
        // A winning team's name replaces those of its people. Otherwise 12 tied names are listed
        // in full and 13 become «13 personas».
        const nombres = equipo ? [equipo.nombre] : quienes.map(f => f.apodo)
        return (
          <li
            key={puesto}
            data-ficha={FICHAS_PUESTO[puesto - 1]}
            data-comparten={nombres.length > 1 || undefined}
          >
            <b>{puesto}</b>
            {nombres.length > 1 ? (
              <span>
                {nombres.length > MAX_NOMBRES ? contar(nombres.length, 'persona') : LISTA.format(nombres)}
              </span>
            ) : (
              <PalabrasEnteras texto={nombres[0] ?? ''} className="flex-1" />
            )}
          </li>
        )
      })}
    </ol>
  )
}
