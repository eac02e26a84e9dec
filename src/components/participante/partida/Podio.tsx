/*
 * Draws a small podium from the steps it receives, plus a text list for screen readers, since the
 * drawing itself is aria-hidden. Podio orders the steps and each Escalon works out its own faces,
 * caption, width and colour. A tie puts several people on one step, so captions switch from
 * nicknames to a head count, or to the team's name when a team wins. The viewer is moved to the
 * front of their own step so that the limit on faces can't leave them out.
 */
import { ganaUnEquipo } from '#shared/juego'
import { type EscalonALaVista, GRADA } from '#shared/podio'
import { EQUIPOS_VUPA } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { COLORES_FICHA, COLORES_PUESTO } from '@/components/ui/paleta'
import { Avatar } from '../piezas/Avatar'
import { useTextosMovil } from '../useTextosMovil'

/**
 * Block height by place, the first being the tallest.
 */
const BLOQUES: Record<number, string> = {
  1: 'h-28 baja:h-22',
  2: 'h-20 baja:h-16',
  3: 'h-14 baja:h-12',
}
/** Las caras que caben en un escalón de los lados. */
const CARAS = 3

interface Props {
  vista: VistaParticipante
  /**
   * In order of place, as Podio picks them by position.
   */
  escalones: EscalonALaVista[]
}

/** El de la pantalla grande, en pequeño: un escalón por puesto, y en el suyo quien mira va delante. */
export function Podio({ vista, escalones }: Props) {
  const t = useTextosMovil()
  // Drawn as second, first, third, to put the winner in the middle; a step that doesn't exist is
  // skipped.
  const [primero, segundo, tercero] = escalones
  // In the list, a step with more than three people becomes one item with the count: five tied
  // give one line, three tied give three lines with nicknames.
  return (
    <>
      <div aria-hidden="true" className="flex w-full items-end justify-center gap-2">
        {[segundo, primero, tercero].map(e => e && <Escalon key={e.puesto} escalon={e} vista={vista} />)}
      </div>
      <ol className="sr-only">
        {escalones.flatMap(({ puesto, personas, quienes }) =>
          quienes
            .slice(0, personas > CARAS ? 1 : CARAS)
            .map(f => (
              <li key={f.participanteId}>
                {t.final.puesto(puesto, personas > CARAS ? t.personasN(personas) : f.apodo, f.puntos)}
              </li>
            )),
        )}
      </ol>
    </>
  )
}

function Escalon({ escalon, vista }: { escalon: EscalonALaVista; vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { puesto, personas } = escalon
  const { yo, juego, miEscalon } = vista
  const pro = vista.ambiente === 'pro'
  const ganador = ganaUnEquipo(juego) ? juego.ganador : null
  // With no winning team ganador is null, nothing matches and equipo stays undefined.
  const equipo = EQUIPOS_VUPA.find(e => e.id === ganador)
  // Only the first step can be a grada, which lifts both the limit on faces and the maximum width.
  const grada = puesto === 1 && (personas >= GRADA || equipo !== undefined)
  // Names need room: up to three people on the first step, one on the others. Two people tied for
  // second get a count instead.
  const conNombres = !equipo && personas <= (puesto === 1 ? CARAS : 1)
  const otros = escalon.quienes.filter(f => f.participanteId !== yo.id)
  // The viewer goes in before the cut, and was removed from otros so as not to appear twice. An
  // undefined end makes slice keep everyone.
  const quienes = (miEscalon === puesto ? [yo, ...otros] : otros).slice(0, grada ? undefined : CARAS)
  // One person gives 1, so at most 34% of the row; a tie for first gives 2 and 68%; a tie on a
  // side step gives 1.4 and 47.6%.
  const ancho = personas === 1 ? 1 : puesto === 1 ? 2 : 1.4
  const gris = pro && puesto > 1
  return (
    <div className="min-w-0" style={{ flex: ancho, maxWidth: grada ? undefined : `${34 * ancho}%` }}>
      <div className="flex items-end justify-center">
        {quienes.map(p => (
          <div key={p.apodo} className={conNombres ? 'min-w-0 flex-1' : ''}>
            {pro ? (
              <Avatar persona={p} pro className="mx-auto mb-1 size-10 text-2xl" />
            ) : (
              <p className="emoji text-4xl">{p.avatar}</p>
            )}
            {conNombres && (
              <p className="titular mb-1 text-sm leading-tight">
                <PalabrasEnteras texto={p.apodo} />
              </p>
            )}
          </div>
        ))}
      </div>
      {!conNombres && (
        <p className={`titular mb-1 leading-tight ${grada ? 'text-lg' : 'text-sm'}`}>
          {equipo?.nombre ?? t.personasN(personas)}
        </p>
      )}
      <div
        className={`cifra grid place-items-center rounded-t-boton border-[2.5px] border-tinta text-[2rem] ${BLOQUES[puesto]} ${gris ? 'bg-noche-alta text-crema' : ''}`}
        style={{
          background: gris
            ? undefined
            : equipo
              ? COLORES_FICHA[equipo.color].fondo
              : COLORES_PUESTO[puesto - 1],
        }}
      >
        {puesto}
      </div>
    </div>
  )
}
