/*
 * Draws a legal page and its metadata on the server, both from the texts of the language
 * requested. One array of sections feeds the numbered index and the body, so numbers and anchors
 * agree between them. Within a section, strings become paragraphs and lists become bullet points,
 * both with the contact address filled in first, and whatever was passed under that section's id
 * is added at its end.
 */
import { Info, Languages, type LucideIcon } from 'lucide-react'
import type { Metadata } from 'next'
import type { ReactNode } from 'react'
import { interpolarNodos, rellenar } from '@/components/comun/rellenar'
import { IDIOMA_WEB_POR_DEFECTO, IDIOMAS_WEB, rutaLocalizada } from '../configIdiomas'
import { CORREO_CONTACTO } from '../contacto'
import { ENLACE, ENTRADA, TITULO, TITULO_SECCION } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { textosServidor } from '../i18nServidor'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { metadatosPagina } from '../metadatos'
import { PaginaWeb, Puntos } from '../PaginaWeb'
import { TextoRico } from '../TextoRico'
import type { IdLegal } from '../textos/tipo'

/**
 * Sets the order of the links at the foot, where the current page is filtered out. The type checks
 * that each entry is a valid id, not that all ids are listed: one left out still compiles and just
 * gets no link.
 */
const PAGINAS: readonly IdLegal[] = ['privacidad', 'terminos', 'cookies', 'aviso']
/**
 * Carries no language: the translation notice adds it with rutaLocalizada, and metadatosPagina
 * receives it separately.
 */
const rutaLegal = (pagina: IdLegal) => `/legal/${pagina}`

export async function metadatosLegal(pagina: IdLegal): Promise<Metadata> {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: rutaLegal(pagina), ...t.legal[pagina].meta })
}

/** El correo se lee y se pulsa. */
const conCorreo = (texto: string) =>
  texto.replaceAll('{correo}', `[${CORREO_CONTACTO}](mailto:${CORREO_CONTACTO})`)

/** El día, sea cual sea la zona del servidor. */
const fechaLarga = (dia: string, locale: string) =>
  new Date(`${dia}T12:00:00Z`).toLocaleDateString(locale, {
    timeZone: 'UTC',
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  })

interface Props {
  /**
   * Chooses the texts, the address of the default-language copy and the link omitted at the foot.
   */
  pagina: IdLegal
  /** El día del último cambio, como «2026-11-16». */
  actualizado: string
  /** Lo que va detrás de los textos de una sección, por su `id`. */
  anexos?: Record<string, ReactNode>
}

/** Una página legal: sus avisos, su índice y sus secciones. Se dibuja entera en el servidor. */
export async function MarcoLegal({ pagina, actualizado, anexos = {} }: Props) {
  const { idioma, t } = await textosServidor()
  // The computed key takes out the texts of this page under a fixed name. What is not named here
  // stays in marco: the shared labels, such as actualizado, indice and otros, but also the texts
  // of the other legal pages.
  const { [pagina]: textos, borrador, avisoTraduccion, nombres, ...marco } = t.legal
  // Used for the date alone: "2026-11-16" is read as noon UTC and also written in UTC, so it stays
  // the 16th whatever the locale.
  const { locale } = IDIOMAS_WEB[idioma]
  // Shared by paragraphs and bullet points, so links in both get the same language and style.
  const rico = { idioma, claseEnlace: ENLACE }
  return (
    <PaginaWeb>
      <div className="mx-auto flex w-full max-w-3xl flex-col gap-4 px-5 py-8 sm:px-6 lg:py-12">
        {idioma !== IDIOMA_WEB_POR_DEFECTO && (
          <Aviso icono={Languages} className="border-tinta/20">
            {interpolarNodos(avisoTraduccion.texto, {
              enlace: (
                <a
                  href={rutaLocalizada(IDIOMA_WEB_POR_DEFECTO, rutaLegal(pagina))}
                  hrefLang={IDIOMA_WEB_POR_DEFECTO}
                  className={ENLACE}
                >
                  {avisoTraduccion.enlace}
                </a>
              ),
            })}
          </Aviso>
        )}
        <Aviso icono={Info} className="border-error text-error">
          <strong>{borrador.titulo}</strong> {borrador.texto}
        </Aviso>
        {/* Es una sola palabra en alemán: cabe entera también en un móvil */}
        <h1 className={`${TITULO_SECCION} mt-6 max-sm:text-[min(2.25rem,8.2vw)]/none`}>{textos.titulo}</h1>
        <p className={ENTRADA}>{textos.resumen}</p>
        <p className="text-[0.9375rem] text-tinta-suave">
          {rellenar(marco.actualizado, { fecha: fechaLarga(actualizado, locale) })}
        </p>
        <nav aria-label={marco.indice} className="mt-4 border-tinta border-y-3 py-5">
          <h2 className="font-semibold text-sm text-tinta-suave">{marco.enEstaPagina}</h2>
          <ol className="mt-1 gap-x-8 sm:columns-2">
            {textos.secciones.map(({ id, titulo }, i) => (
              <li key={id} className="break-inside-avoid">
                <a href={`#${id}`} className="flex gap-2 py-2 hover:underline">
                  <span className="text-tinta-suave tabular-nums">{i + 1}.</span> {titulo}
                </a>
              </li>
            ))}
          </ol>
        </nav>
        {textos.secciones.map(({ id, titulo, bloques }, i) => (
          <section
            key={id}
            id={id}
            aria-labelledby={`${id}-t`}
            className="mt-6 flex scroll-mt-2 flex-col gap-3 text-pretty leading-relaxed"
          >
            <h2 id={`${id}-t`} className={`${TITULO} text-[1.75rem]/tight`}>
              {i + 1}. {titulo}
            </h2>
            {bloques.map(bloque =>
              typeof bloque === 'string' ? (
                <p key={bloque}>
                  <TextoRico texto={conCorreo(bloque)} {...rico} />
                </p>
              ) : (
                <Puntos key={bloque.lista[0]} textos={bloque.lista.map(conCorreo)} {...rico} />
              ),
            )}
            {anexos[id]}
          </section>
        ))}
        <nav
          aria-label={marco.otros}
          className="mt-10 flex flex-wrap gap-x-8 gap-y-2 border-tinta/15 border-t pt-6"
        >
          {PAGINAS.filter(otra => otra !== pagina).map(otra => (
            <EnlaceWeb key={otra} href={rutaLegal(otra)} className={`${ENLACE} py-2`}>
              {nombres[otra]}
            </EnlaceWeb>
          ))}
        </nav>
      </div>
    </PaginaWeb>
  )
}

interface PropsAviso {
  /**
   * The icon component itself, not an element made from it; IconoWeb does the drawing.
   */
  icono: LucideIcon
  /**
   * Must bring the border colour, because the base classes only set its width; a text colour may
   * come with it.
   */
  className: string
  children: ReactNode
}
const Aviso = ({ icono, className, children }: PropsAviso) => (
  <div role="note" className={`flex gap-3 rounded-tarjeta border bg-papel px-4 py-3 ${className}`}>
    <IconoWeb icono={icono} />
    <p>{children}</p>
  </div>
)
