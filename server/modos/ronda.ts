import type { ContextoModo } from './modulo'

/** De lo que un modo cuenta de cada pregunta, lo de la que está en pantalla; al acabar la partida, lo de la última. */
export function rondaEnPantalla<R>(contexto: ContextoModo, rondas: ReadonlyMap<string, R>): R | undefined {
  const fase = contexto.fase()
  if (fase === 'podio' || fase === 'cerrada') return [...rondas.values()].at(-1)
  return rondas.get(contexto.diapositivas[contexto.indice()]?.id ?? '')
}
