/** Lo que repiten las secciones de la portada. */
import { type LucideIcon, Play } from 'lucide-react'
import type { ReactNode } from 'react'
import { RUTAS_APP } from '#shared/api'
import { ID_DEMO } from '#shared/presentaciones'
import { BOTON, CONTENEDOR, ENTRADA, ETIQUETA, SECCION, TITULO_SECCION } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import type { TextosWeb } from '../textos/tipo'

export interface PropsPortada {
  t: TextosWeb
  /** Los números, como se escriben en el idioma de la página. */
  numero: Intl.NumberFormat
}

interface PropsSeccion {
  /** El ancla a la que llevan los enlaces. */
  id?: string
  /** El `id` de su título, que le da nombre. */
  titulo: string
  /** Sobre papel, entre dos líneas. */
  banda?: boolean
  className?: string
  children: ReactNode
}
export const Seccion = ({ id, titulo, banda, className = '', children }: PropsSeccion) => (
  <section
    id={id}
    aria-labelledby={titulo}
    className={`seccion-lejana ${SECCION} ${banda ? 'border-tinta/15 border-y bg-papel' : ''}`}
  >
    <div className={`${CONTENEDOR} ${className}`}>{children}</div>
  </section>
)

interface PropsTitular {
  id: string
  etiqueta: string
  titulo: string
  /** El primer párrafo: al lado del título si caben los dos. */
  texto?: string
}
export const Titular = ({ id, etiqueta, titulo, texto }: PropsTitular) => (
  <header className={texto && 'grid items-end gap-x-16 gap-y-4 lg:grid-cols-[auto_minmax(20rem,1fr)]'}>
    <div>
      <p className={ETIQUETA}>{etiqueta}</p>
      <h2 id={id} className={`${TITULO_SECCION} mt-3 whitespace-pre-line`}>
        {titulo}
      </h2>
    </div>
    {texto && <p className={ENTRADA}>{texto}</p>}
  </header>
)

/** El icono de algo en su ficha; `color`, el de las fichas de las respuestas. */
export const Pieza = ({ icono, color }: { icono: LucideIcon; color: number }) => (
  <span className="ficha-viva" data-ficha={color % 6}>
    <IconoWeb icono={icono} className="size-7" />
  </span>
)

export const BotonDemo = ({
  texto,
  className = BOTON.secundarioGrande,
}: {
  texto: string
  className?: string
}) => (
  <EnlaceWeb href={RUTAS_APP.presentar(ID_DEMO)} className={className}>
    <IconoWeb icono={Play} className="icono-boton size-[1.2em]" />
    {texto}
  </EnlaceWeb>
)
