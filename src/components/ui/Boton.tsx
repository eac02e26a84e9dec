import type { ComponentProps } from 'react'

const VARIANTES = {
  primario: 'accion hover:brightness-110',
  secundario: 'border border-tinta/15 bg-papel text-tinta shadow-pop-sm hover:bg-lavanda',
  fantasma: 'hover:bg-current/10',
  peligro: 'bg-error text-papel shadow-pop hover:brightness-110',
}
const TAMANOS = {
  sm: 'min-h-11 px-4 text-base/tight calma:px-5',
  md: 'min-h-12 px-6 text-lg/tight',
  lg: 'min-h-16 px-8 text-2xl/tight',
}

interface Props extends ComponentProps<'button'> {
  variante?: keyof typeof VARIANTES
  tamano?: keyof typeof TAMANOS
  cargando?: boolean
}

/** Con relieve donde se juega; en el lado tranquilo (`calma`), una píldora plana; en papel, nada. */
const COMUN = `inline-flex items-center justify-center gap-2 rounded-boton text-center font-display font-semibold
  transition-[translate,box-shadow,filter] duration-150 active:translate-y-1 active:shadow-none
  disabled:pointer-events-none disabled:opacity-50 aria-busy:pointer-events-none aria-disabled:opacity-50
  print:hidden calma:rounded-full calma:shadow-none calma:active:translate-y-0 calma:disabled:opacity-60 calma:aria-disabled:opacity-60`

/** Para los enlaces que se ven como un botón. */
export const claseBoton = (variante: keyof typeof VARIANTES, tamano: keyof typeof TAMANOS) =>
  `${COMUN} ${VARIANTES[variante]} ${TAMANOS[tamano]}`

/** Dentro de un formulario, sin `type`, lo envía. */
export function Boton({
  variante = 'primario',
  tamano = 'md',
  cargando,
  className = '',
  children,
  onClick,
  ...atributos
}: Props) {
  return (
    <button
      {...atributos}
      // Desactivado, perdería el foco de quien va con el teclado
      onClick={cargando ? e => e.preventDefault() : onClick}
      aria-disabled={cargando || atributos['aria-disabled'] || undefined}
      aria-busy={cargando || undefined}
      className={`${claseBoton(variante, tamano)} ${className}`}
    >
      {cargando && (
        <span
          className="size-5 shrink-0 animate-spin rounded-full border-3 border-current border-r-transparent"
          aria-hidden="true"
        />
      )}
      {children}
    </button>
  )
}
