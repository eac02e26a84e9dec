import { X } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { HOJA, HOJA_OSCURA, useModal } from './modal'

interface Props {
  abierto: boolean
  titulo: ReactNode
  onCerrar: () => void
  children: ReactNode
  /** Ancho preferido; nunca pasa del de la ventana. */
  ancho?: string
  oscuro?: boolean
}

export function Dialogo({ abierto, titulo, onCerrar, children, ancho = '28rem', oscuro }: Props) {
  const id = useId()
  return (
    <dialog
      {...useModal(abierto, onCerrar)}
      aria-labelledby={id}
      className={`${oscuro ? HOJA_OSCURA : HOJA} max-h-[92dvh] overflow-y-auto [&_p]:wrap-anywhere`}
      style={{ width: `min(94vw, ${ancho})` }}
    >
      {abierto && (
        <>
          {/* A la vista también a mitad de una lista larga */}
          <div className="sticky -top-5 z-2 -mx-5 -mt-5 mb-2 flex items-start justify-between gap-4 bg-inherit px-5 pt-5 pb-2 sm:-mx-7 sm:px-7">
            <h2
              id={id}
              className="min-w-0 pt-1.5 font-display font-semibold text-2xl wrap-anywhere [font-kerning:none]"
            >
              {titulo}
            </h2>
            <button
              type="button"
              aria-label="Cerrar"
              onClick={onCerrar}
              className="-mr-2 grid size-11 shrink-0 place-items-center rounded-boton hover:bg-current/10"
            >
              <X size={24} strokeWidth={1.75} aria-hidden="true" />
            </button>
          </div>
          {children}
        </>
      )}
    </dialog>
  )
}
