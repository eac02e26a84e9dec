import { X } from 'lucide-react'
import { useModal } from '@/components/ui/modal'
import { BarraLateral } from './BarraLateral'

interface Props {
  abierto: boolean
  camino: string
  onCerrar: () => void
}

/** La barra lateral donde no cabe: sale de la izquierda y tapa la página. */
export const CajonMenu = ({ abierto, camino, onCerrar }: Props) => (
  // biome-ignore lint/a11y/useKeyWithClickEvents: con el teclado se cierra con Escape
  <dialog
    {...useModal(abierto, onCerrar)}
    aria-label="Menú"
    onClick={e => {
      if (e.target === e.currentTarget) onCerrar()
    }}
    className="llega no-imprimir m-0 h-dvh max-h-none w-[min(86vw,18.5rem)] max-w-none overflow-y-auto border-tinta border-r-2 bg-crema text-tinta backdrop:bg-noche/60"
  >
    {abierto && (
      <>
        <button
          type="button"
          aria-label="Cerrar menú"
          onClick={onCerrar}
          className="absolute top-3.5 right-3 z-1 grid size-11 place-items-center rounded-full hover:bg-tinta/5"
        >
          <X className="size-5" strokeWidth={2} aria-hidden="true" />
        </button>
        <BarraLateral camino={camino} enCajon onNavegar={onCerrar} />
      </>
    )}
  </dialog>
)
