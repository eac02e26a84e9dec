import { type ReactNode, useId } from 'react'

interface Props {
  titulo: string
  texto?: string
  /** Al otro lado del título. */
  extra?: ReactNode
  children: ReactNode
}
/** Una parte del panel de un vendedor. */
export function Seccion({ titulo, texto, extra, children }: Props) {
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <div className="mb-3 flex flex-wrap items-baseline justify-between gap-x-4">
        <h2 id={id} className="mb-0!">
          {titulo}
        </h2>
        {extra}
      </div>
      {texto && <p className="-mt-2 mb-3 max-w-4xl text-tinta-suave">{texto}</p>}
      {children}
    </section>
  )
}
