/** Los idiomas del público, cada uno con su propio nombre. */
import type { Idioma } from './diapositivas'

export const IDIOMAS_PARTICIPANTE: Readonly<Record<Idioma, { nombre: string; bandera: string }>> = {
  es: { nombre: 'Español', bandera: '🇪🇸' },
  en: { nombre: 'English', bandera: '🇬🇧' },
  fr: { nombre: 'Français', bandera: '🇫🇷' },
  pt: { nombre: 'Português', bandera: '🇵🇹' },
  zh: { nombre: '中文', bandera: '🇨🇳' },
}

const LUGAR: Readonly<Record<Idioma, number>> = { en: 1, fr: 2, es: 3, pt: 4, zh: 5 }
const lugarDe = (codigo: string): number => LUGAR[codigo as Idioma] ?? 0
/** Como se ofrecen en una lista, diga lo que diga la sala; los desconocidos, delante. */
export const ordenarIdiomas = <T extends string>(codigos: readonly T[]): T[] =>
  [...codigos].sort((a, b) => lugarDe(a) - lugarDe(b))
