/** Lo que se pega sobre la diapositiva cuando son varias cosas: líneas de un documento o celdas de una hoja de cálculo. */
import type { Opcion } from '#shared/diapositivas'
import { nuevoId } from '@/components/comun/diapos'

const VINETA = /^(?:[-*•·–]|\d{1,2}[.)]|[a-f][.)])\s+/i

export const entradasDe = (texto: string): string[] =>
  texto
    .split(/[\r\n]+/)
    .flatMap(linea => linea.trim().replace(VINETA, '').split('\t'))
    .map(t => t.trim())
    .filter(Boolean)

/** Desde la número `i`, en ella y en las que siguen en blanco; las que falten se añaden. Nada escrito se pisa. */
export function repartir(lista: Opcion[], i: number, textos: string[], max: number): Opcion[] {
  const quedan = [...textos]
  const llenas = lista.map((o, j) => {
    const texto = j === i || (j > i && !o.texto) ? quedan.shift() : undefined
    return texto === undefined ? o : { ...o, texto }
  })
  const nuevas = quedan.slice(0, Math.max(0, max - lista.length)).map(texto => ({ id: nuevoId('o'), texto }))
  return [...llenas, ...nuevas]
}
