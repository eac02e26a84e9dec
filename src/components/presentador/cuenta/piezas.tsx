/** Las piezas que comparten las páginas de la cuenta. */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import type { IdPlan } from '#shared/cuentas'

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
  /** Del título. */
  id?: string
}
export const Seccion = ({
  titulo,
  texto,
  children,
  id = `s-${titulo.replace(/\W+/g, '-').toLowerCase()}`,
}: PropsSeccion) => (
  <section aria-labelledby={id} className="rounded-tarjeta border border-linea bg-papel p-5 sm:p-6">
    <h2 id={id} className="font-display font-semibold text-xl">
      {titulo}
    </h2>
    {texto && <p className="mt-1 max-w-2xl text-tinta-suave">{texto}</p>}
    <div className="mt-4">{children}</div>
  </section>
)

/** En qué ha quedado un formulario. Vacío también está: así se oye el mensaje cuando llega. */
export function Resultado({ ok, error }: { ok?: ReactNode; error?: ReactNode }) {
  if (error)
    return (
      <p role="alert" className="font-medium text-error wrap-anywhere">
        {error}
      </p>
    )
  return (
    <p role="status" className={ok ? 'flex items-center gap-2 font-medium text-exito' : 'sr-only'}>
      {ok && <Check className="size-5 shrink-0" strokeWidth={2.5} aria-hidden="true" />}
      {ok}
    </p>
  )
}
