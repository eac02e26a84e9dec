/*
 * Shows the scoreboard of a challenge, as one list of players in 1v1 and as a section per team
 * otherwise. Places and medals appear only once haAcabado holds and hayPuntos finds points to
 * rank. Players are drawn by the same row component in both layouts, and a dashed row tells how
 * many people are still missing.
 */
import { Hourglass, UserPlus } from 'lucide-react'
import { puestos } from '#shared/puestos'
import { type EstadoReto, type JugadorReto, PLAZAS_EQUIPO_RETO } from '#shared/retos'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { useTextosMovil } from '../useTextosMovil'
import { FONDO_EQUIPO_RETO } from './equipos'
import { equiposDe, haAcabado, hayPuntos } from './veredictoReto'

interface Props {
  estado: EstadoReto
  /** El id de quien mira, si juega. */
  yoId: string | null
}

/** Cómo va cada cual. Los puestos no salen hasta que han jugado todos. */
export function MarcadorReto({ estado, yoId }: Props) {
  const t = useTextosMovil()
  const { formato, plazas } = estado
  // Once the challenge is over, the players are copied with terminado set to true, so the rows of
  // those who stopped halfway show their points instead of a dash and a waiting line. The copies
  // leave estado untouched.
  const acabado = haAcabado(estado)
  // A quien no terminó ya no se le espera: vale lo que hizo.
  const jugadores = estado.jugadores.map(j => ({ ...j, terminado: j.terminado || acabado }))
  // Needs both conditions: an unfinished challenge or one without points shows no medals, though
  // finished players' points still appear.
  const conPuestos = acabado && hayPuntos(jugadores)
  if (formato === '1v1') {
    // Adds up the gaps over all place groups: one with 1 of 1 taken and another with 0 of 1 give 0
    // + 1 = 1.
    const libres = plazas.reduce((suma, p) => suma + p.max - p.ocupadas, 0)
    return (
      <ol aria-label={t.reto.marcador} className="flex w-full flex-col gap-3">
        {puestos(jugadores, j => -j.puntos).map(([j, puesto]) => (
          <FilaJugadorReto key={j.id} j={j} yoId={yoId} puesto={conPuestos ? puesto : null} />
        ))}
        <FilaPlazaLibre n={libres} />
      </ol>
    )
  }
  // Before the end each team gets the same key, 0, so running totals do not influence the ranking.
  // Afterwards the points are negated, as for players, so that the higher score comes first.
  const equipos = puestos(equiposDe(jugadores), e => (acabado ? -e.puntos : 0))
  return (
    <div className="flex w-full flex-col gap-4">
      {equipos.map(([{ id, puntos, miembros }, puesto]) => (
        <section
          key={id}
          aria-label={t.reto.equipos[id]}
          className={`rounded-tarjeta border-2 border-tinta p-3 ${FONDO_EQUIPO_RETO[id]}`}
        >
          <h2 className="titular mx-2 mb-3 flex items-center gap-2 text-xl">
            {conPuestos && <MedallaPuesto puesto={puesto} className="size-8 bg-papel" />}
            <span className="mr-auto">
              {t.reto.equipos[id]}
              {conPuestos && <span className="sr-only">, {t.reto.puesto(puesto)}</span>}
            </span>
            {acabado && t.n(puntos) + t.partida.pts}
          </h2>
          <ul className="flex flex-col gap-2">
            {miembros.map(j => (
              <FilaJugadorReto key={j.id} j={j} yoId={yoId} puesto={null} />
            ))}
            <FilaPlazaLibre n={PLAZAS_EQUIPO_RETO - miembros.length} />
          </ul>
        </section>
      ))}
    </div>
  )
}

/**
 * One player's row. Points stay hidden behind a dash until terminado, with a line below the name
 * saying how many answers they have given or that they are still awaited.
 */
function FilaJugadorReto({
  j,
  yoId,
  puesto,
}: {
  j: JugadorReto
  yoId: string | null
  /**
   * Null leaves out the medal and makes the row shorter. Team rows always pass null because the
   * place belongs to the team's heading. Up to 3, the written place is for screen readers only;
   * from 4 on it is visible too.
   */
  puesto: number | null
}) {
  const t = useTextosMovil()
  // Highlights the viewer's own row and adds a mark to the name. With a null yoId no row matches.
  const propia = j.id === yoId
  return (
    <li
      className={`flex items-center gap-3 rounded-tarjeta border-2 px-5 py-2 text-left font-display font-semibold text-xl ${
        puesto === null ? 'min-h-14' : 'min-h-22'
      } ${propia ? 'border-tinta bg-limon-claro' : 'border-tinta/12 bg-papel'}`}
    >
      {puesto !== null && (
        <span>
          <MedallaPuesto puesto={puesto} className="size-10" />
          <span className={puesto > 3 ? '' : 'sr-only'}>{t.reto.puesto(puesto)}</span>
        </span>
      )}
      <span className="min-w-0 flex-1">
        <EnUnaLinea texto={propia ? `${j.nombre} ${t.reto.tuMarca}` : j.nombre} />
        {!j.terminado && (
          <span className="flex items-center gap-1.5 font-medium font-sans text-sm text-tinta-suave">
            <Hourglass className="size-4 shrink-0" aria-hidden="true" />
            <span className="min-w-0 truncate">
              {j.respondidas ? t.reto.jugando(j.respondidas) : t.reto.esperandoA(j.nombre)}
            </span>
          </span>
        )}
      </span>
      <span className="whitespace-nowrap font-bold text-2xl">
        {j.terminado ? t.n(j.puntos) + t.partida.pts : '—'}
      </span>
    </li>
  )
}

/**
 * Draws a single row for all the free places, not one each. Zero or less draws nothing, so callers
 * can pass the result of a subtraction unchecked.
 */
function FilaPlazaLibre({ n }: { n: number }) {
  const t = useTextosMovil().reto
  if (n <= 0) return null
  return (
    <li className="flex min-h-16 items-center gap-3 rounded-tarjeta border-2 border-tinta/40 border-dashed px-5 py-2 text-left font-medium text-tinta-suave">
      <UserPlus className="size-6 shrink-0" aria-hidden="true" />
      {t.faltanPersonas(n)}
    </li>
  )
}
