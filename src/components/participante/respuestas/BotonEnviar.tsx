import { type ComponentProps, createContext, type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { Boton } from '@/components/ui/Boton'

/** Dónde va el botón de enviar de las entradas de dentro: en el pie de la partida, o en ningún sitio. */
export const ContextoBotonEnviar = createContext<{ nodo: HTMLElement | null; oculta: boolean }>({
  nodo: null,
  oculta: false,
})

/** Lo que se pulsa al acabar, siempre a mano. */
export function PieRespuesta({ children }: { children: ReactNode }) {
  const { nodo, oculta } = useContext(ContextoBotonEnviar)
  if (oculta) return null
  if (nodo) return createPortal(children, nodo)
  return (
    <div className="pie-a-mano -mx-1 bg-linear-to-t from-70% from-crema to-transparent px-1 pt-6 pb-[max(0.5rem,env(safe-area-inset-bottom))]">
      {children}
    </div>
  )
}

interface PropsRespuesta extends ComponentProps<typeof Boton> {
  /** Hay una respuesta que enviar. */
  listo: boolean
}
/** El botón grande que da la respuesta. */
export const BotonRespuesta = ({ listo, className = '', ...atributos }: PropsRespuesta) => (
  <Boton
    type="button"
    tamano="lg"
    // Mientras no hay respuesta, el botón dice qué falta: se tiene que leer.
    className={`w-full disabled:opacity-100 baja:min-h-13 baja:px-4 baja:text-xl ${listo ? '' : 'bg-tinta/10 text-tinta-suave shadow-none'} ${className}`}
    disabled={!listo}
    {...atributos}
  />
)

interface Props {
  listo: boolean
  enviando: boolean
  texto: ReactNode
  onEnviar?: () => void
  /** Id del formulario que envía: el botón se dibuja fuera de él. */
  form?: string
  /** Lo que asoma por encima. */
  children?: ReactNode
}

export const BotonEnviar = ({ listo, enviando, texto, onEnviar, form, children }: Props) => (
  <PieRespuesta>
    {children}
    <BotonRespuesta
      listo={listo}
      cargando={enviando}
      type={form ? 'submit' : 'button'}
      form={form}
      onClick={onEnviar}
    >
      {texto}
    </BotonRespuesta>
  </PieRespuesta>
)
