import type { ReactNode } from 'react'

interface Props {
  icono: ReactNode
  titulo: ReactNode
  texto: string
  children: ReactNode
}

/** En lugar de la pregunta o de sus resultados, mientras no toca verlos. */
export const PanelEspera = ({ icono, titulo, texto, children }: Props) => (
  <section
    key={texto}
    data-voz="1"
    className="m-auto flex max-w-sm flex-col items-center gap-4 text-center wrap-anywhere"
  >
    <div aria-hidden="true">{icono}</div>
    <h1 className="titular text-[2rem]">{titulo}</h1>
    <p className="text-balance text-lg text-tinta-suave">{texto}</p>
    {children}
  </section>
)
