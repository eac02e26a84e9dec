import { type ReactNode, useId } from 'react'

export interface Muestra<T extends string> {
  valor: T
  nombre: string
  /** Lo que se lee al pasar por encima. */
  nota?: string
  muestra: ReactNode
}
interface Props<T extends string> {
  titulo: string
  /** Sin él, lo elegido no es ninguna de estas. */
  valor: T | undefined
  muestras: Muestra<T>[]
  onCambio: (valor: T) => void
}

export const TITULO_MUESTRAS = 'font-display font-semibold text-base'

/** Elegir entre dibujos: el nombre del elegido está junto al título, no bajo cada uno. */
export function Muestras<T extends string>({ titulo, valor, muestras, onCambio }: Props<T>) {
  const id = useId()
  return (
    <section className="mt-5">
      <div className="mb-2 flex items-baseline justify-between gap-1.5">
        <h2 id={id} className={TITULO_MUESTRAS}>
          {titulo}
        </h2>
        <span className="whitespace-nowrap text-tinta-suave">
          {muestras.find(m => m.valor === valor)?.nombre ?? 'Según el tema'}
        </span>
      </div>
      <div role="radiogroup" aria-labelledby={id} className="muestras">
        {muestras.map(m => (
          <label key={m.valor} title={m.nota ?? m.nombre} className="muestra">
            <input
              type="radio"
              name={id}
              aria-label={m.nombre}
              checked={m.valor === valor}
              onChange={() => onCambio(m.valor)}
              className="absolute inset-0 size-full cursor-pointer opacity-0"
            />
            {m.muestra}
          </label>
        ))}
      </div>
    </section>
  )
}
