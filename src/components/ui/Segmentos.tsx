import type { LucideIcon } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { IconoEnLinea } from './iconos-juego'

export interface Segmento<T extends string> {
  valor: T
  texto: ReactNode
  icono?: LucideIcon
  /** Lo que se lee al pasar por encima. */
  ayuda?: string
}
interface Props<T extends string> {
  /** Cómo se llama el grupo para quien no lo ve. */
  etiqueta: string
  segmentos: Segmento<T>[]
  valor: T
  onCambio: (valor: T) => void
  /** Entre otros campos se ve como ellos. */
  comoCampo?: boolean
}

/** Elegir una de pocas cosas, todas a la vista; la elegida va en tinta. */
export function Segmentos<T extends string>({ etiqueta, segmentos, valor, onCambio, comoCampo }: Props<T>) {
  const grupo = useId()
  return (
    <div
      role="radiogroup"
      aria-label={etiqueta}
      className={`inline-flex w-fit shrink-0 border bg-papel text-tinta ${comoCampo ? 'rounded-boton border-borde' : 'rounded-full border-linea'}`}
    >
      {segmentos.map(s => (
        <label
          key={s.valor}
          title={s.ayuda}
          className="relative flex min-h-10.5 cursor-pointer items-center rounded-[inherit] px-3.5 font-semibold text-sm hover:bg-lavanda has-checked:bg-tinta has-checked:text-papel has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
        >
          <input
            type="radio"
            name={grupo}
            checked={valor === s.valor}
            onChange={() => onCambio(s.valor)}
            className="absolute inset-0 cursor-pointer rounded-full opacity-0"
          />
          {s.icono && <IconoEnLinea icono={s.icono} className="icono-boton max-sm:hidden" />}
          {s.texto}
        </label>
      ))}
    </div>
  )
}
