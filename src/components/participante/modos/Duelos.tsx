/*
 * Tells a participant how they stand in a knockout tournament, both while a question is pending or
 * open and once a duel has been decided. Both halves start from ultimoDuelo, the viewer's latest
 * entry in the bracket, and read the opponent from it with rivalEn, where null means a round
 * without one. DueloDeAhora serves the waiting screen and the strip beside the question from the
 * same logic, and only the layout differs. CuadroDuelos goes from the most final news to the
 * least: champion, decided duel, open duel.
 */
import { Crown, type LucideIcon, Swords, Ticket } from 'lucide-react'
import { comoGanaDuelos, type Duelo } from '#shared/juego'
import type { VistaParticipante } from '#shared/vistas'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useTextosMovil } from '../useTextosMovil'
import { juegoDe } from './juego'
import { buscarPersona, TarjetaEstadoModo } from './piezas'

interface Props {
  vista: VistaParticipante
}

/** El de la ronda más alta en que está esta persona. */
function ultimoDuelo(cuadro: Duelo[], id: string): Duelo | undefined {
  // Sorting ascending and taking the last element gives the highest round: entries for rounds 2
  // and 1 become 1, 2 and the second is returned. Someone who is not in the bracket yields an
  // empty list, so at(-1) returns undefined. Both filter and toSorted create new arrays, leaving
  // the bracket in the view untouched.
  return cuadro
    .filter(d => d.a === id || d.b === id)
    .toSorted((x, y) => x.ronda - y.ronda)
    .at(-1)
}

/** Null: esta ronda pasa sin jugar. */
const rivalEn = (duelo: Duelo, id: string) => (duelo.a === id ? duelo.b : duelo.a)

/** Ocupa la pantalla mientras se espera la pregunta. */
export const MiDuelo = ({ vista }: Props) => <DueloDeAhora vista={vista} enGrande />
/** Junto a la pregunta, una tira. */
export const MiDueloEnPregunta = ({ vista }: Props) => <DueloDeAhora vista={vista} />

function DueloDeAhora({ vista, enGrande }: Props & { enGrande?: boolean }) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'duelos')
  if (!juego) return null
  // The capital letter matters: JSX treats a lowercase name as an HTML tag, not as a variable that
  // holds a component.
  const Aviso = enGrande ? AvisoGrande : AvisoEnTira
  const duelo = ultimoDuelo(juego.cuadro, vista.yo.id)
  // A latest duel from an earlier round means the viewer did not advance: with round 3 in play and
  // a last duel in round 2, they are out. Someone who never entered the bracket gets the same
  // notice.
  if (!duelo || duelo.ronda < juego.ronda)
    return <Aviso icono={Swords} color="bg-papel" texto={t.fueraCuadro} />
  const rival = rivalEn(duelo, vista.yo.id)
  // This must come before the opponent is looked up, because from here on rival is used as an id.
  if (rival === null) return <Aviso icono={Ticket} color="bg-limon" texto={t.pasasDirecto} />
  const { apodo } = buscarPersona(vista, rival, t.tuRival)
  return (
    <section className={enGrande ? 'flex grow flex-col gap-4 text-center' : 'flex w-full flex-col gap-1.5'}>
      <p className={enGrande ? 'titular text-2xl' : 'font-semibold text-sm'}>
        {t.tuDuelo(juego.ronda, juego.rondas)}
      </p>
      <Cartel vista={vista} rival={rival} enGrande={enGrande} />
      <p data-voz="3" className="sr-only">
        {t.tuDueloSr(apodo)}
      </p>
      <p className={enGrande ? 'text-lg' : 'text-sm text-tinta-suave'}>{t.ganaQuien}</p>
    </section>
  )
}

interface PropsAviso {
  icono: LucideIcon
  color: string
  texto: string
}
/**
 * Takes the same props as AvisoEnTira so that DueloDeAhora can swap them freely; the text becomes
 * the card's title here.
 */
const AvisoGrande = ({ texto, ...p }: PropsAviso) => <TarjetaEstadoModo {...p} titulo={texto} />
const AvisoEnTira = ({ icono, color, texto }: PropsAviso) => (
  <p className={`pastilla w-full rounded-boton text-sm ${color}`}>
    <IconoEnLinea icono={icono} />
    {texto}
  </p>
)

interface PropsCartel extends Props {
  rival: string
  enGrande?: boolean
  /** Quien mira ha perdido: su cara se queda sin color. */
  pierde?: boolean
}
/** Dos caras, cada una en su lado. */
function Cartel({ vista, rival, enGrande, pierde }: PropsCartel) {
  // The whole poster is hidden from screen readers, so whoever renders it has to give the same
  // news in text, as DueloDeAhora does with its sr-only line.
  const t = useTextosMovil()
  // The quien field gives each face a stable key and lets the loop fade only the viewer's side
  // when pierde is set.
  const caras = [
    { quien: 'yo', avatar: vista.yo.avatar, apodo: t.generico.tu },
    { quien: 'rival', ...buscarPersona(vista, rival, t.modos.tuRival) },
  ]
  return (
    <div className="cartel-duelo" data-grande={enGrande} aria-hidden="true">
      {caras.map(({ quien, avatar, apodo }) => (
        <div
          key={quien}
          className={pierde && quien === 'yo' ? '[&>.emoji]:opacity-40 [&>.emoji]:grayscale' : ''}
        >
          <span className="emoji">{avatar}</span>
          <PalabrasEnteras texto={apodo} className="titular w-full" />
        </div>
      ))}
      <span className="titular redondo bg-limon">{t.modos.vs}</span>
    </div>
  )
}

export function CuadroDuelos({ vista }: Props) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'duelos')
  if (!juego) return null
  const { id } = vista.yo
  const como = comoGanaDuelos(juego)
  // Sin aciertos quizá no gane nadie: lo dirá el podio.
  if (juego.campeon === id && (vista.fase !== 'resultados' || como !== 'sin_acertar'))
    return (
      <div className="flex flex-col items-center bg-limon text-center">
        <Crown className="size-20 animate-flotar" strokeWidth={1.5} aria-hidden="true" />
        <h2 className="titular text-2xl">{t.campeon}</h2>
        {como === 'duelos' && <p>{t.ganasteTodos}</p>}
      </div>
    )
  // The champion also lands here during the results when como is 'sin_acertar'. The name is blank
  // in that phase, so they read the same nameless line as everybody else and the outcome isn't
  // given away early.
  if (juego.campeon) {
    // Con los resultados delante, la pantalla grande aún no ha dicho quién es.
    const apodo = vista.fase === 'resultados' ? '' : buscarPersona(vista, juego.campeon, '').apodo
    return (
      <p className="text-balance">
        <IconoEnLinea icono={Crown} />
        {apodo ? t.ganaCuadro(apodo) : t.hayCampeon}
        {t.buenTorneo}
      </p>
    )
  }
  const duelo = ultimoDuelo(juego.cuadro, id)
  if (!duelo) return <p className="text-tinta-suave">{t.fueraCuadro}</p>
  // A quien gana ya le espera otro duelo, pero lo que quiere saber es cómo le ha ido en este.
  const jugado = duelo.ganador
    ? duelo
    : juego.cuadro.find(d => d.ganador === id && d.ronda === duelo.ronda - 1)
  // If the latest duel is an undecided one in round 3, the lookup goes back to the one won in
  // round 2 and shows that result. With an undecided first duel there is no earlier win, so jugado
  // is undefined and the open-duel message below is used.
  if (jugado) return <DueloDecidido vista={vista} duelo={jugado} />
  const rival = rivalEn(duelo, id)
  return (
    <div className="flex flex-col gap-3">
      {rival && <Cartel vista={vista} rival={rival} />}
      <p className="text-balance text-tinta-suave">{t.dueloAbierto}</p>
    </div>
  )
}

function DueloDecidido({ vista, duelo }: Props & { duelo: Duelo }) {
  const t = useTextosMovil()
  // With tiempoA at 4200 and tiempoB at 5700, the margin is 1500 / 1000 = 1.5. The absolute value
  // is needed because the viewer may be on either side of the duel.
  const { tiempoA, tiempoB } = duelo
  const gana = duelo.ganador === vista.yo.id
  // Null when the round was passed without an opponent. The poster is then left out, but the
  // heading still says that the viewer goes through.
  const rival = rivalEn(duelo, vista.yo.id)
  // Solo hay tiempo de quien acertó: sin los dos, no se ganó por rapidez.
  const margen = tiempoA !== null && tiempoB !== null ? t.n(Math.abs(tiempoA - tiempoB) / 1000, 1) : null
  return (
    <div className={`flex flex-col gap-3 ${gana ? 'bg-chicle text-papel' : ''}`}>
      {rival && <Cartel vista={vista} rival={rival} pierde={!gana} />}
      <h2 className="titular text-xl">
        {gana && <IconoEnLinea icono={Swords} />}
        {gana ? t.modos.pasasRonda : t.modos.fueraCuadroTitulo}
      </h2>
      {margen && (
        <p className={gana ? '' : 'text-tinta-suave'}>
          {gana ? t.modos.ganastePor(margen) : t.modos.teGanoPor(margen)}
        </p>
      )}
    </div>
  )
}
