/** En qué ha quedado lo que se ha pedido. */
import type { ReactNode } from 'react'
import { Aviso } from '@/components/ui/Aviso'

interface PropsFallo {
  id?: string
  /** Sin nada, no se ve. */
  children: ReactNode
}
/** Lo que ha salido mal, junto a donde se arregla. */
export const Fallo = ({ id, children }: PropsFallo) =>
  children && (
    <p id={id} role="alert" className="font-medium text-error wrap-anywhere">
      {children}
    </p>
  )

/** De un formulario: lo que falla se lee junto a sus campos. */
export const Resultado = ({ id, ok, error }: { id?: string; ok?: string; error?: string }) => (
  <>
    <Fallo id={id}>{error}</Fallo>
    <Aviso texto={ok} />
  </>
)

interface PropsAvisos {
  final: { ok?: string; error?: string }
  olvidar: () => void
}
/** De un botón suelto: se lee esté donde esté. */
export const Avisos = ({ final: { ok, error }, olvidar }: PropsAvisos) => (
  <>
    <Aviso texto={ok} />
    <Aviso cuidado texto={error} onCerrar={olvidar} />
  </>
)
