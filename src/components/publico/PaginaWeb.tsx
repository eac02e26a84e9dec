/** Lo que repiten las páginas de la web: su título y las listas de sus textos. */
import type { ReactNode } from 'react'
import { CONTENEDOR, ENTRADA, ETIQUETA, TITULO_PAGINA, TITULO_SECCION } from './estilosWeb'
import { TextoRico } from './TextoRico'

export const PaginaWeb = ({ children }: { children: ReactNode }) => (
  <main className="font-medium lg:text-[1.0625rem]">{children}</main>
)

interface PropsTitulo {
  etiqueta: string
  titulo: string
  /** Al lado del título, si caben los dos. */
  children?: ReactNode
}
export const TituloPagina = ({ etiqueta, titulo, children }: PropsTitulo) => (
  <header
    className={`${CONTENEDOR} grid items-end gap-x-16 gap-y-5 pt-8 pb-10 lg:grid-cols-[minmax(0,1fr)_17rem] lg:pt-10 lg:pb-14`}
  >
    <div>
      <p className={ETIQUETA}>{etiqueta}</p>
      <h1 className={`${TITULO_PAGINA} mt-3`}>{titulo}</h1>
    </div>
    {children}
  </header>
)

interface PropsRecuadro {
  /** El `id` de su título, que le da nombre. */
  id: string
  titulo: string
  texto: ReactNode
  /** Su botón. */
  children: ReactNode
}
/** Al final de una página, adónde ir con una duda. */
export const Recuadro = ({ id, titulo, texto, children }: PropsRecuadro) => (
  <section
    aria-labelledby={id}
    className="flex flex-wrap items-end justify-between gap-x-10 gap-y-6 rounded-burbuja bg-lavanda px-6 py-9 sm:px-10"
  >
    <div>
      <h2 id={id} className={`${TITULO_SECCION} lg:text-[2.5rem]/none`}>
        {titulo}
      </h2>
      <p className={`${ENTRADA} mt-3`}>{texto}</p>
    </div>
    {children}
  </section>
)

interface PropsLista extends Omit<Parameters<typeof TextoRico>[0], 'texto'> {
  textos: string[]
}
/** Lo que se hace en orden. */
export function Pasos({ textos, ...rico }: PropsLista) {
  return (
    <ol className="flex flex-col gap-3 [counter-reset:paso]">
      {textos.map(texto => (
        <li
          key={texto}
          className="grid grid-cols-[2.25rem_minmax(0,1fr)] [counter-increment:paso] before:font-bold before:font-display
            before:text-[1.75rem]/[1.05] before:content-[counter(paso)] sm:grid-cols-[2.75rem_minmax(0,1fr)]"
        >
          <span>
            <TextoRico texto={texto} {...rico} />
          </span>
        </li>
      ))}
    </ol>
  )
}
export function Puntos({ textos, ...rico }: PropsLista) {
  return (
    <ul className="flex list-disc flex-col gap-2 pl-5 marker:text-tinta-suave">
      {textos.map(texto => (
        <li key={texto} className="pl-1">
          <TextoRico texto={texto} {...rico} />
        </li>
      ))}
    </ul>
  )
}
