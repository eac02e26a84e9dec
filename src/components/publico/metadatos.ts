/** Lo que los buscadores y las vistas previas de un enlace saben de cada página. */
import type { Metadata } from 'next'
import { CODIGOS_IDIOMA_WEB } from '#shared/paginas'
import { IDIOMA_WEB_POR_DEFECTO, IDIOMAS_WEB, type IdiomaWeb, rutaLocalizada } from './configIdiomas'

function leerUrlWeb() {
  // Entera, y no por su nombre: así Next no la deja fija al construir.
  const { env } = process
  const url = env.NEXT_PUBLIC_VUPA_WEB_URL || env.VUPA_WEB_URL || ''
  return /^https?:/.test(url) && URL.canParse(url) ? url.replace(/\/$/, '') : 'https://velmot.example'
}
/** La dirección pública de la web, sin barra final. */
export const URL_WEB = leerUrlWeb()

const direccion = (idioma: IdiomaWeb, ruta: string) => URL_WEB + rutaLocalizada(idioma, ruta)

/** La misma página en cada idioma, y en español para quien no tenga el suyo. */
export const alternativas = (ruta: string): Record<string, string> =>
  Object.fromEntries([
    ...CODIGOS_IDIOMA_WEB.map(i => [IDIOMAS_WEB[i].locale, direccion(i, ruta)]),
    ['x-default', direccion(IDIOMA_WEB_POR_DEFECTO, ruta)],
  ])

interface Pagina {
  idioma: IdiomaWeb
  /** Sin prefijo de idioma. */
  ruta: string
  titulo: string
  descripcion: string
  indexar?: boolean
}

export function metadatosPagina({ idioma, ruta, titulo, descripcion, indexar = true }: Pagina) {
  const imagen = `${URL_WEB}/opengraph-image`
  const url = direccion(idioma, ruta)
  return {
    // Las direcciones ya van enteras; con una base, Next quitaría la barra de la portada.
    metadataBase: null,
    title: titulo,
    description: descripcion,
    alternates: { canonical: url, languages: alternativas(ruta) },
    openGraph: {
      title: titulo,
      description: descripcion,
      url,
      siteName: 'Velmot',
      locale: IDIOMAS_WEB[idioma].og,
      alternateLocale: CODIGOS_IDIOMA_WEB.filter(i => i !== idioma).map(i => IDIOMAS_WEB[i].og),
      type: 'website',
      images: [{ url: imagen, width: 1200, height: 630, alt: 'Velmot' }],
    },
    twitter: { card: 'summary_large_image', title: titulo, description: descripcion, images: [imagen] },
    ...(!indexar && { robots: { index: false, follow: false } }),
  } satisfies Metadata
}

/** Para las páginas cuya dirección lleva un secreto: nadie la publica. */
export function metadatosPrivados(pagina: Omit<Pagina, 'indexar'>): Metadata {
  const { alternates: _, openGraph, ...resto } = metadatosPagina({ ...pagina, indexar: false })
  const { url: _url, ...compartir } = openGraph
  return { ...resto, openGraph: compartir }
}
