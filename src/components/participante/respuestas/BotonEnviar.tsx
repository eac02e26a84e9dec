import { createContext, useContext } from 'react'
import { createPortal } from 'react-dom'
import { Boton } from '@/components/ui/Boton'

/** Dónde va el botón de enviar de las entradas de dentro: en el pie de la partida, o en ningún sitio. */
export const ContextoBotonEnviar = createContext<{ nodo: HTMLElement | null; oculta: boolean }>({
  nodo: null,
  oculta: false,
})

interface Props {
  /** Hay una respuesta que enviar. */
  listo: boolean
  enviando: boolean
  texto: string
  onEnviar?: () => void
  /** Id del formulario que envía: el botón se dibuja fuera de él. */
  form?: string
}

export function BotonEnviar({ listo, enviando, texto, onEnviar, form }: Props) {
  const { nodo, oculta } = useContext(ContextoBotonEnviar)
  if (oculta) return null
  const boton = (
    <Boton
      tamano="lg"
      // Mientras no hay respuesta, el botón dice qué falta: se tiene que leer.
      className={`w-full disabled:opacity-100 baja:min-h-13 ${listo ? '' : 'bg-tinta/10 text-tinta-suave shadow-none'}`}
      type={form ? 'submit' : 'button'}
      form={form}
      disabled={!listo}
      cargando={enviando}
      onClick={onEnviar}
    >
      {texto}
    </Boton>
  )
  if (nodo) return createPortal(boton, nodo)
  return (
    <div className="pie-a-mano -mx-1 bg-linear-to-t from-70% from-crema to-transparent px-1 pt-6 pb-[max(0.5rem,env(safe-area-inset-bottom))]">
      {boton}
    </div>
  )
}
