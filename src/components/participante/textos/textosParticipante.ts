import type { Idioma } from '#shared/diapositivas'
import { traer } from '@/components/comun/traer'
import type { TextosParticipante } from './es'

/** Cada móvil baja los de su idioma, y los de otro si alguien lo elige. */
const TEXTOS: Record<Idioma, () => Promise<TextosParticipante>> = {
  es: async () => (await import('./es')).es,
  en: async () => (await import('./en')).en,
  fr: async () => (await import('./fr')).fr,
  pt: async () => (await import('./pt')).pt,
  zh: async () => (await import('./zh')).zh,
}
const cargados = new Map<Idioma, TextosParticipante>()
let ultimos: TextosParticipante

export async function cargarTextos(idioma: Idioma) {
  const textos = cargados.get(idioma) ?? (await traer(TEXTOS[idioma]))
  cargados.set(idioma, textos)
  ultimos ??= textos
}

/** Mientras llegan los de un idioma nuevo valen los de antes; la página no empieza sin los primeros. */
export function textosDe(idioma: Idioma): TextosParticipante {
  ultimos = cargados.get(idioma) ?? ultimos
  return ultimos
}
