/*
 * Covers a bet of points from both ends: choosing and sending the amount before the question, and
 * showing what it won or lost afterwards. `PreparacionApuesta` takes the limit and any earlier bet
 * from the view and hands them to `Apuesta`, which keeps the amount on the slider apart from the
 * last one accepted; comparing them decides the messages and the button. `ResultadoApuesta` keeps
 * no state and reads everything from the view.
 */
import { type CSSProperties, useState } from 'react'
import { Boton } from '@/components/ui/Boton'
import { IconoModo } from '@/components/ui/iconos-juego'
import { useEnvio } from '../piezas/useEnvio'
import { PieRespuesta } from '../respuestas/BotonEnviar'
import { useAMedias } from '../respuestas/useElegida'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { animar, juegoDe, type PropsModo } from './juego'

/** Lo que se apuesta, en una ficha de casino. */
const FichaCasino = ({ texto, className = '' }: { texto: string; className?: string }) => (
  <p className={`ficha-casino ${className}`} style={{ '--signos': texto.length } as CSSProperties}>
    {texto}
  </p>
)

/**
 * Without a bet in the view `Apuesta` isn't mounted, so its state starts with a limit already
 * worked out.
 */
export function PreparacionApuesta({ vista, acciones }: PropsModo) {
  const juego = juegoDe(vista, 'apuesta')
  if (!juego) return null
  // A percentage of the points, rounded down, but not below `minimo`. With 1250 points and 50 per
  // cent it is 625; with 10 points and a minimum of 100, the 5 gives way to 100, so someone with
  // hardly any points can still bet.
  const maximo = Math.max(juego.minimo, Math.floor((vista.yo.puntos * juego.maxPorcentaje) / 100))
  return <Apuesta maximo={maximo} hecha={suyo(juego.apuestas, vista)} apostar={acciones.apostar} />
}

/**
 * Undefined means there is no entry for this person, while 0 is an entry like any other: whoever
 * calls this must tell them apart.
 */
const suyo = (deCadaCual: Record<string, number>, { yo }: PropsModo['vista']): number | undefined =>
  Object.hasOwn(deCadaCual, yo.id) ? deCadaCual[yo.id] : undefined

interface PropsApuesta {
  maximo: number
  /** La que ya cuenta, de antes de recargar. */
  hecha: number | undefined
  /**
   * Called from two places: the confirm button and `useAMedias`.
   */
  apostar: PropsModo['acciones']['apostar']
}

function Apuesta({ maximo, hecha: deAntes, apostar }: PropsApuesta) {
  const { n, locale, errores, modos: t } = useTextosMovil()
  /** Null mientras no se mueva. */
  const [puesta, setPuesta] = useState<number | null>(null)
  // First what has been moved here, then the bet that already counted, and failing both a quarter
  // of the limit: 156 out of 625. With `??`, a chosen 0 is kept and doesn't fall through to the
  // next.
  const cantidad = puesta ?? deAntes ?? Math.round(maximo / 4)
  // The last amount known to be accepted, or null. After the first render it changes only when a
  // confirmation succeeds.
  const [apostada, setApostada] = useState(deAntes ?? null)
  const { enviando, error, enviar } = useEnvio()
  // La que alguien ha movido cuenta aunque la pregunta llegue antes de confirmarla.
  useAMedias(puesta, aMedias => aMedias !== null && apostar(aMedias))
  // `enviar` gets the outcome as a value: the text of the error, or null if it went well. The
  // function keeps the `cantidad` of its own render, so moving the slider during the wait doesn't
  // mark as saved an amount that wasn't sent.
  const confirmar = () =>
    enviar(async () => {
      // `cantidad` and not `puesta`: confirming without having moved anything bets the amount on
      // show.
      const acuse = await apostar(cantidad)
      if (!acuse.ok) return textoError(acuse, { no_disponible: errores.fuera_de_tiempo })
      setApostada(cantidad)
      return null
    })
  // Around a hundred steps along the track, and at least 1, since a limit of 40 would round to 0.
  // With 625 the step is 6 and the last multiple is 624; as 624 + 6 goes past the limit,
  // `onChange` turns it into 625.
  const paso = Math.max(1, Math.round(maximo / 100))
  // A label in the reader's own way of writing percentages, with its amount: for a limit of 625, a
  // half is 312.5 and rounds to 313. These amounts needn't be multiples of the slider's step.
  const porCiento = (parte: number) =>
    [parte.toLocaleString(locale, { style: 'percent' }), Math.round(maximo * parte)] as const
  const rapidas = [['0', 0], porCiento(0.25), porCiento(0.5), [t.todoLoPosible, maximo]] as const
  // Moving away from the accepted amount makes the button offer a bet again; coming back to it
  // restores the saved message without sending anything.
  const hecha = apostada === cantidad
  return (
    <>
      <h2 data-voz="1" className="titular text-center text-[2rem] baja:text-2xl">
        <IconoModo modo="apuesta" />
        {t.cuantoTeJuegas}
      </h2>
      {/* La regla deja su sitio a lo que haya que saber después: nada se mueve bajo el dedo */}
      <div className="grid text-balance text-center *:[grid-area:1/1] baja:text-sm">
        <p data-voz="1" className={`text-tinta-suave ${apostada === null && !error ? '' : 'invisible'}`}>
          {t.apuestaRegla(n(maximo))}
        </p>
        <p role="status" className="font-semibold">
          {!error && apostada !== null && (hecha ? t.apuestaGuardada : t.ahoraTienes(n(cantidad)))}
        </p>
        <p role="alert" className="font-semibold text-error">
          {error}
        </p>
      </div>
      <div className="mesa-casino">
        <FichaCasino texto={n(cantidad)} />
      </div>
      <input
        type="range"
        className="vupa-rango"
        style={{ '--pct': `${(cantidad / maximo) * 100}%` } as CSSProperties}
        aria-label={t.apuestaSr(n(maximo))}
        aria-valuetext={t.puntosValor(n(cantidad))}
        min={0}
        max={maximo}
        step={paso}
        value={cantidad}
        // El último paso puede quedarse corto: el final del carril es todo.
        onChange={({ target: { valueAsNumber: x } }) => setPuesta(x + paso > maximo ? maximo : x)}
      />
      <div className="flex flex-wrap gap-1.5">
        {rapidas.map(([texto, valor]) => (
          <button
            key={texto}
            type="button"
            aria-pressed={valor === cantidad}
            onClick={() => setPuesta(valor)}
            className="min-h-12 min-w-11 flex-auto rounded-boton border-2 border-borde bg-papel px-2 font-display font-semibold aria-pressed:border-tinta aria-pressed:bg-limon baja:min-h-11"
          >
            {texto}
          </button>
        ))}
      </div>
      <PieRespuesta>
        <Boton
          type="button"
          tamano="lg"
          className="w-full baja:min-h-13"
          cargando={enviando}
          onClick={confirmar}
        >
          {hecha ? t.apostados(n(cantidad)) : t.apostar(n(cantidad))}
        </Boton>
      </PieRespuesta>
    </>
  )
}

export function ResultadoApuesta({ vista }: Pick<PropsModo, 'vista'>) {
  const { n, modos: t } = useTextosMovil()
  const juego = juegoDe(vista, 'apuesta')
  const apostada = juego && suyo(juego.apuestas, vista)
  // Nobody's entry is assumed: if it is missing, nothing is drawn. A bet of 0 does go on, to the
  // next line and its own message.
  if (!juego || apostada === undefined) return null
  if (!apostada) return <p className="text-balance text-tinta-suave">{t.noApostaste}</p>
  // Sin puntos que perder, quien falla pierde 0.
  const saldo = suyo(juego.saldoUltima, vista) ?? 0
  // A balance of 0 isn't a win and takes the losing text. The sign is picked by position: −50
  // gives index 0 and a minus, 0 gives index 1 and no sign, 50 gives index 2 and a plus. The
  // number itself goes through `Math.abs` so the minus isn't written twice.
  const gana = saldo > 0
  return (
    <div className="junto-al-dibujo">
      <FichaCasino
        texto={`${['−', '', '+'][Math.sign(saldo) + 1]}${n(Math.abs(saldo))}`}
        className={gana ? '' : 'text-error'}
      />
      <div>
        <h2 className="titular text-xl">
          <IconoModo modo="apuesta" />
          {t.tuApuesta}
        </h2>
        <p className="mt-1 text-balance">{gana ? t.apuestaGanada : animar(vista, t.apuestaPerdida)}</p>
      </div>
    </div>
  )
}
