import { X } from 'lucide-react'
import { type ReactNode, useEffect, useRef } from 'react'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  /** Del título, que es el nombre del diálogo. */
  id: string
  titulo: ReactNode
  /** Se cierre como se cierre. */
  alCerrar: () => void
  children: ReactNode
}

/** Un diálogo que en el móvil llena la pantalla. Existe solo mientras está abierto. */
export function DialogoPantalla({ id, titulo, alCerrar, children }: Props) {
  const t = useTextosMovil()
  const ref = useRef<HTMLDialogElement>(null)
  useEffect(() => {
    if (!ref.current?.open) ref.current?.showModal()
    // Donde se viene a escribir, se escribe.
    ref.current?.querySelector('textarea')?.focus()
  }, [])
  return (
    <dialog
      ref={ref}
      aria-labelledby={id}
      onClose={alCerrar}
      className="m-0 h-dvh max-h-none w-full max-w-none overflow-y-auto overscroll-contain bg-crema pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)] text-tinta backdrop:bg-tinta/40 sm:m-auto sm:h-fit sm:max-h-[90dvh] sm:max-w-lg sm:rounded-tarjeta sm:border-2 sm:border-tinta"
    >
      <div className="sticky top-0 z-10 flex items-center justify-between gap-4 bg-crema py-2 pr-2 pl-5">
        <h2 id={id} className="titular text-2xl">
          {titulo}
        </h2>
        <button
          type="button"
          aria-label={t.generico.cerrar}
          onClick={() => ref.current?.close()}
          className="redondo size-12 hover:bg-tinta/10"
        >
          <X aria-hidden="true" />
        </button>
      </div>
      <div className="px-5 pt-2 pb-6">{children}</div>
    </dialog>
  )
}
