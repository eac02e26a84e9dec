/*
 * Lets a participant pick a number on a scale with a slider or with two buttons that move it one
 * step. Every change goes through the same adjustment to the steps and limits before it reaches
 * the draft. Until something is touched the draft is null and the middle of the scale is shown;
 * the send button is ready even then and sends the value on screen.
 */
import { Minus, Plus } from 'lucide-react'
import type { CSSProperties } from 'react'
import { unidadDe } from '#shared/diapositivas'
import { useBorrador } from '../piezas/borradores'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useElegida } from './useElegida'

/** Cuántos decimales tiene escrito: 0.25 → 2, 1e-7 → 7. */
function decimalesDe(numero: number) {
  // Both parts add up: 1.5e-7 has one digit after the point and an exponent of 7, so 8 decimals. A
  // whole number matches nothing and gives 0.
  const [, fraccion = '', exponente = '0'] = /(?:\.(\d+))?(?:e-(\d+))?$/.exec(String(numero)) ?? []
  return fraccion.length + Number(exponente)
}

/** El valor de la escala más cercano, sin restos como 0,30000000000000004. */
export function ajustarAPaso(valor: number, min: number, max: number, paso: number) {
  // Steps are counted from min, not from zero: with min 1 and step 2, a value of 4 is 1.5 steps
  // away, rounds to 2 and gives 5.
  const enEscala = Math.round((valor - min) / paso) * paso + min
  const decimales = Math.max(decimalesDe(min), decimalesDe(paso))
  // Clamping comes last, so max can be reached even when it is not on a step: from 0 to 10 in
  // steps of 3, going up from 9 gives 12 and stays at 10.
  return Math.min(max, Math.max(min, Number(enEscala.toFixed(decimales))))
}

const BOTON =
  'redondo size-14 border-2 border-tinta bg-papel shadow-pop-sm active:translate-y-0.5 active:shadow-none'

export function RespuestaDeslizador({ d, ...envio }: EntradaRespuesta<'deslizador'>) {
  const t = useTextosMovil()
  const { min, max, unidad } = d
  // A step of zero or less would break the division in ajustarAPaso.
  const paso = d.paso > 0 ? d.paso : 1
  const [puesto, setPuesto] = useBorrador<number | null>(d.id, null)
  // The middle is adjusted too: from 0 to 5 in steps of 1, 2.5 becomes 3.
  const valor = puesto ?? ajustarAPaso((min + max) / 2, min, max, paso)
  const respuesta = { tipo: 'deslizador', valor } as const
  // Null until the participant moves it, so the middle shown at the start isn't reported as their
  // choice.
  useElegida(envio, puesto === null ? null : respuesta)

  const escrito = (x: number) => t.valor(x) + unidadDe(d)
  const poner = (x: number) => setPuesto(ajustarAPaso(x, min, max, paso))
  // Equal limits would divide by zero; the bar is then left empty.
  const porcentaje = max > min ? ((valor - min) / (max - min)) * 100 : 0
  return (
    <>
      <div className="my-auto flex flex-col items-center gap-6">
        <output className="text-center">
          <Cifra texto={t.valor(valor)} maximo={5.5} />{' '}
          {unidad && <span className="titular block text-2xl">{unidad}</span>}
        </output>
        <div className="flex w-full items-center gap-3">
          <button
            type="button"
            className={BOTON}
            aria-label={t.respuestas.bajar}
            onClick={() => poner(valor - paso)}
          >
            <Minus aria-hidden="true" />
          </button>
          <input
            type="range"
            className="vupa-rango"
            style={{ '--pct': `${porcentaje}%` } as CSSProperties}
            aria-label={t.respuestas.eligeValor(escrito(min), escrito(max))}
            aria-valuetext={escrito(valor)}
            min={min}
            max={max}
            step={paso}
            value={valor}
            onChange={e => poner(e.target.valueAsNumber)}
          />
          <button
            type="button"
            className={BOTON}
            aria-label={t.respuestas.subir}
            onClick={() => poner(valor + paso)}
          >
            <Plus aria-hidden="true" />
          </button>
        </div>
        <p className="flex w-full justify-between gap-4 text-tinta-suave" aria-hidden="true">
          <span>{escrito(min)}</span>
          <span>{escrito(max)}</span>
        </p>
      </div>
      <BotonEnviar
        listo
        enviando={envio.enviando}
        texto={<span className="min-w-0 wrap-anywhere">{t.respuestas.enviarValor(escrito(valor))}</span>}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}
