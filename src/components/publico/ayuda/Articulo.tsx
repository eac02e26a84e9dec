/*
 * Draws one help article: a header with icon, title and summary, and beside it the content blocks
 * in their given order. A block is recognised by the key it carries, and each kind gets its own
 * markup while sharing the same language, variables and link style. The icon lookup is exported so
 * that the index cards of the page can show the same drawing as the article.
 */
import {
  BookOpen,
  ChartColumn,
  Compass,
  Lock,
  type LucideIcon,
  Monitor,
  QrCode,
  Smartphone,
  Sparkles,
  Trophy,
  WifiOff,
} from 'lucide-react'
import { MODOS } from '#shared/modos'
import type { IdiomaWeb } from '../configIdiomas'
import { CORREO_CONTACTO } from '../contacto'
import { ENLACE, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { Pasos, Puntos } from '../PaginaWeb'
import { TextoRico } from '../TextoRico'
import type { ArticuloAyuda, BloqueAyuda, TextosWeb } from '../textos/tipo'

const ICONOS: Record<string, LucideIcon> = {
  empezar: Sparkles,
  escritorio: WifiOff,
  presentar: Monitor,
  unirse: Smartphone,
  modos: Trophy,
  busqueda: QrCode,
  gps: Compass,
  planes: ChartColumn,
  privacidad: Lock,
}
/**
 * An id without an entry in the table gets the open book, so a new article still has an icon.
 */
export const iconoArticulo = (id: string) => ICONOS[id] ?? BookOpen

interface Props {
  articulo: ArticuloAyuda
  modos: TextosWeb['ayuda']['modos']
  idioma: IdiomaWeb
}
export function Articulo({ articulo: { id, titulo, resumen, contenido }, modos, idioma }: Props) {
  // Spread into whichever component draws the text, so the contact address and the link style are
  // the same in lists and paragraphs.
  const rico = { idioma, vars: { correo: CORREO_CONTACTO }, claseEnlace: ENLACE }
  /** Lo que acompaña a unos pasos se alinea con ellos, no con sus números. */
  const conPasos = contenido.some(bloque => 'ol' in bloque)

  function dibujar(bloque: BloqueAyuda) {
    // Names and order come from MODOS, the rest from the page's texts. The second name is added
    // when it differs, so a Spanish page doesn't print the same name twice.
    if ('modos' in bloque)
      return (
        <ul className="grid gap-x-8 gap-y-3 lg:grid-cols-2">
          {MODOS.map(({ id, nombre }) => (
            <li key={id}>
              <p>
                <strong lang="es">{nombre}</strong>
                {modos[id].nombre !== nombre && ` · ${modos[id].nombre}`}
              </p>
              {modos[id].descripcion}
            </li>
          ))}
        </ul>
      )
    if ('ol' in bloque) return <Pasos textos={bloque.ol} {...rico} />
    if ('ul' in bloque) return <Puntos textos={bloque.ul} {...rico} />
    // A block with none of the keys above is a paragraph, so a new kind of block needs its check
    // before this point.
    return (
      <p className={conPasos ? 'sm:pl-11' : undefined}>
        <TextoRico texto={bloque.p} {...rico} />
      </p>
    )
  }

  // The id is the target of the index links, and the same id with "-t" ties the section to its
  // heading.
  return (
    <article
      id={id}
      aria-labelledby={`${id}-t`}
      className="mt-11 grid scroll-mt-2 gap-x-18 gap-y-5 border-tinta border-t-3 pt-8 lg:grid-cols-[24rem_minmax(0,1fr)]"
    >
      <header>
        <h2 id={`${id}-t`} className={`${TITULO} flex gap-3.5 text-[1.75rem]/[1.05] lg:text-4xl/[1.05]`}>
          <IconoWeb icono={iconoArticulo(id)} className="size-8 lg:size-9" />
          {titulo}
        </h2>
        <p className="mt-3 text-tinta-suave">{resumen}</p>
      </header>
      <div className="flex flex-col gap-4 text-pretty lg:text-lg/relaxed">
        {contenido.map((bloque, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: van siempre en el mismo orden
          <div key={i} className="contents">
            {dibujar(bloque)}
          </div>
        ))}
      </div>
    </article>
  )
}
