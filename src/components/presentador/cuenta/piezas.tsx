/** Las piezas que comparten las páginas de la cuenta. */
import { type ComponentProps, type ReactNode, useId } from 'react'
import { type IdPlan, LETRAS_CONTRASENA } from '#shared/cuentas'
import { CampoTexto } from '@/components/ui/Campos'

export const InsigniaPlan = ({ plan, nombre }: { plan: IdPlan; nombre: string }) => (
  <span
    className={`inline-block shrink-0 rounded-full px-2.5 py-0.5 font-semibold text-sm uppercase tracking-wider ${plan === 'gratis' ? 'bg-mango-claro text-tinta' : 'bg-primario text-papel'}`}
  >
    {nombre}
  </span>
)

interface PropsSeccion {
  titulo: string
  texto?: ReactNode
  children: ReactNode
  /** Lo que hay dentro no tiene vuelta atrás. */
  peligro?: boolean
}
export function Seccion({ titulo, texto, children, peligro }: PropsSeccion) {
  const id = useId()
  return (
    <section
      aria-labelledby={id}
      className={`grid items-start gap-x-10 gap-y-4 rounded-tarjeta border bg-papel p-5 sm:p-6 lg:grid-cols-[2fr_3fr] ${peligro ? 'border-error' : 'border-linea'}`}
    >
      <div>
        <h2 id={id} className={`font-display font-semibold text-xl ${peligro ? 'text-error' : ''}`}>
          {titulo}
        </h2>
        {texto && <p className="mt-1 text-pretty text-tinta-suave">{texto}</p>}
      </div>
      <div>{children}</div>
    </section>
  )
}

/** La columna de campos de un formulario. */
export const FORMULARIO = 'grid max-w-md gap-4'

/** Lo que no se lee mientras se escribe. */
export const CampoClave = (props: ComponentProps<typeof CampoTexto>) => (
  <CampoTexto {...props} type="password" maxLength={LETRAS_CONTRASENA} />
)
