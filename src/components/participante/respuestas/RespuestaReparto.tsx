/*
 * Shares out a fixed total among the options with minus and plus buttons or by typing a number.
 * Each change goes through repartir, which returns a new record with the value adjusted to what
 * the other options leave free. What remains is derived from that record on each render, and it
 * governs the notice at the top, the plus buttons and whether the answer can be sent. Only a
 * complete split counts as an answer.
 */
import { Minus, Plus } from 'lucide-react'
import { useId } from 'react'
import { useEstiloBarra } from '../marca/ProveedorMarca'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useElegida } from './useElegida'

/**
 * How much each press of minus or plus asks for; typing allows any whole number.
 */
const PASO = 5
/** Al llegar al límite no se apaga de verdad: quien va con el teclado perdería el sitio. */
const BOTON =
  'redondo size-12 border-2 border-tinta bg-papel aria-disabled:border-linea aria-disabled:text-tinta/30'

/** El reparto con ese valor, sin que la suma pase nunca del total. */
export function repartir(reparto: Record<string, number>, id: string, valor: number, total: number) {
  // Leaves out the option's own old value, as it is about to be replaced: only what the others
  // hold limits the new one.
  const deOtros = Object.entries(reparto).reduce((suma, [otro, x]) => suma + (otro === id ? 0 : x), 0)
  // With a total of 100 and 70 held by others, asking for 50 gives 30, asking for -5 gives 0 and
  // 12.6 becomes 13. The || 0 turns NaN into 0, which would otherwise spread to the whole sum.
  return { ...reparto, [id]: Math.min(total - deOtros, Math.max(0, Math.round(valor) || 0)) }
}

export function RespuestaReparto({ d, ...envio }: EntradaRespuesta<'reparte100'>) {
  const t = useTextosMovil()
  const campo = useId()
  const barra = useEstiloBarra()
  // Each option starts with an explicit 0, so the answer also includes the ones nobody touched.
  const [reparto, setReparto] = useBorrador<Record<string, number>>(
    d.id,
    Object.fromEntries(d.opciones.map(o => [o.id, 0])),
  )
  // Also the divisor for the width of the bars, so it must not be zero.
  const total = d.total > 0 ? d.total : 100
  const restan = total - Object.values(reparto).reduce((suma, x) => suma + x, 0)
  const respuesta = { tipo: 'reparte100', reparto } as const
  // Null while anything remains: unlike an answer that may be partial, a split of 95 out of 100 is
  // not passed on.
  useElegida(envio, restan ? null : respuesta)
  return (
    <>
      <p
        aria-live="polite"
        className={`pastilla sticky top-[calc(var(--cabecera)+0.5rem)] z-10 justify-between text-lg ${restan ? 'bg-limon' : 'bg-menta-claro'}`}
      >
        {restan ? t.respuestas.teQuedan : t.respuestas.todoRepartido}
        <span className="tabular-nums">
          {restan} / {total}
        </span>
      </p>
      <ul className="flex flex-col gap-5">
        {d.opciones.map(({ id, texto }, i) => {
          const valor = reparto[id] ?? 0
          // The buttons can call this at the limits, since aria-disabled does not stop a click,
          // and the adjustment leaves the value as it was. With 3 left, plus adds 3 and not 5. An
          // emptied field arrives as Number(''), which is 0.
          const poner = (x: number) => setReparto(repartir(reparto, id, x, total))
          return (
            <li key={id} data-ficha={i % 6}>
              <label htmlFor={`${campo}-${id}`} className="titular mb-2 block text-lg">
                {texto}
              </label>
              <div className="flex flex-wrap items-center gap-2">
                <button
                  type="button"
                  className={BOTON}
                  aria-label={t.respuestas.quitarA(PASO, texto)}
                  aria-disabled={valor === 0}
                  onClick={() => poner(valor - PASO)}
                >
                  <Minus aria-hidden="true" />
                </button>
                <input
                  id={`${campo}-${id}`}
                  type="number"
                  inputMode="numeric"
                  min={0}
                  max={valor + restan}
                  // Sin ceros delante al escribir: «0» y «7» son 7.
                  value={String(valor)}
                  onFocus={e => e.target.select()}
                  onChange={e => poner(Number(e.target.value))}
                  className="campo min-h-12 w-20 px-2 text-center tabular-nums [appearance:textfield]"
                />
                <button
                  type="button"
                  className={BOTON}
                  aria-label={t.respuestas.sumarA(PASO, texto)}
                  aria-disabled={restan === 0}
                  onClick={() => poner(valor + PASO)}
                >
                  <Plus aria-hidden="true" />
                </button>
                <span
                  className="h-4 grow basis-16 overflow-hidden rounded-full bg-tinta/10"
                  aria-hidden="true"
                >
                  <span
                    className="block h-full rounded-full bg-ficha transition-[width]"
                    style={{ ...barra(i), width: `${(valor / total) * 100}%` }}
                  />
                </span>
              </div>
            </li>
          )
        })}
      </ul>
      <BotonEnviar
        listo={restan === 0}
        enviando={envio.enviando}
        texto={restan ? t.respuestas.repartoMas(restan) : t.respuestas.enviarReparto}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}
