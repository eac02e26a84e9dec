/** Los idiomas del público, cada uno con su propio nombre. */
import type { Idioma } from './diapositivas'

export const IDIOMAS_PARTICIPANTE: Readonly<Record<Idioma, { nombre: string; bandera: string }>> = {
  es: { nombre: 'Español', bandera: '🇪🇸' },
  en: { nombre: 'English', bandera: '🇬🇧' },
  fr: { nombre: 'Français', bandera: '🇫🇷' },
  pt: { nombre: 'Português', bandera: '🇵🇹' },
  zh: { nombre: '中文', bandera: '🇨🇳' },
}

const ORDEN = ['en', 'fr', 'es', 'pt', 'zh']
/** Como se ofrecen en una lista, diga lo que diga la sala; los desconocidos, delante. */
export const ordenarIdiomas = <T extends string>(codigos: readonly T[]): T[] =>
  [...codigos].sort((a, b) => ORDEN.indexOf(a) - ORDEN.indexOf(b))
