/** Los idiomas de la web y sus direcciones: el español va sin prefijo; los demás, con su código delante. */
import { type CODIGOS_IDIOMA_WEB, tieneIdiomas } from '#shared/paginas'

export interface InfoIdioma {
  nombre: string
  locale: string
  /** Para las tarjetas que se comparten. */
  og: string
}
/** En el orden en que se ofrecen. */
export const IDIOMAS_WEB = {
  en: { nombre: 'English', locale: 'en-US', og: 'en_US' },
  fr: { nombre: 'Français', locale: 'fr-FR', og: 'fr_FR' },
  es: { nombre: 'Español', locale: 'es-ES', og: 'es_ES' },
  de: { nombre: 'Deutsch', locale: 'de-DE', og: 'de_DE' },
  pt: { nombre: 'Português', locale: 'pt-PT', og: 'pt_PT' },
  zh: { nombre: '简体中文', locale: 'zh-CN', og: 'zh_CN' },
  ja: { nombre: '日本語', locale: 'ja-JP', og: 'ja_JP' },
} as const satisfies Record<IdiomaWeb, InfoIdioma>
export type IdiomaWeb = (typeof CODIGOS_IDIOMA_WEB)[number]

export const IDIOMA_WEB_POR_DEFECTO = 'es' satisfies IdiomaWeb
export const ORDEN_SELECTOR_IDIOMAS = Object.keys(IDIOMAS_WEB) as IdiomaWeb[]
/** Con ella le llega a una página el idioma de su dirección. La pone `proxy.ts`. */
export const CABECERA_IDIOMA = 'x-velmot-idioma'

/** La dirección de una página en un idioma; las que no tienen idioma quedan como están. */
export function rutaLocalizada(idioma: IdiomaWeb, ruta: string): string {
  if (idioma === IDIOMA_WEB_POR_DEFECTO || !tieneIdiomas(ruta)) return ruta
  return `/${idioma}${ruta.replace(/^\/(?=$|[?#])/, '')}`
}

/** El idioma del prefijo, null si no lleva, y la ruta sin él. */
export function separarIdioma(ruta: string): { idioma: IdiomaWeb | null; resto: string } {
  const codigo = /^\/([a-z]{2})(?=\/|$)/.exec(ruta)?.[1]
  if (!codigo || codigo === IDIOMA_WEB_POR_DEFECTO || !Object.hasOwn(IDIOMAS_WEB, codigo))
    return { idioma: null, resto: ruta || '/' }
  return { idioma: codigo as IdiomaWeb, resto: ruta.slice(3) || '/' }
}
