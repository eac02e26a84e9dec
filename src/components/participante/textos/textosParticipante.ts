import type { Idioma } from '#shared/diapositivas'
import { es, type TextosParticipante } from './es'

/** El español va en la página; otro idioma llega cuando hace falta. */
const TEXTOS: Partial<Record<Idioma, () => Promise<TextosParticipante>>> = {
  en: async () => (await import('./en')).en,
  fr: async () => (await import('./fr')).fr,
  pt: async () => (await import('./pt')).pt,
  zh: async () => (await import('./zh')).zh,
}
const cargados = new Map<Idioma, TextosParticipante>([['es', es]])
let ultimos = es

export async function cargarTextos(idioma: Idioma) {
  const traer = TEXTOS[idioma]
  if (traer && !cargados.has(idioma)) cargados.set(idioma, await traer())
}

/** Mientras llegan los de un idioma nuevo, valen los de antes. */
export function textosDe(idioma: Idioma): TextosParticipante {
  ultimos = cargados.get(idioma) ?? ultimos
  return ultimos
}
