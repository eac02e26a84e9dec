/** Un número que sale solo del texto: lo que depende de él parece al azar y es igual en cada vista. */
export function numeroDeTexto(texto: string, inicio = 0, factor = 31) {
  let h = inicio
  for (let i = 0; i < texto.length; i++) h = (Math.imul(factor, h) + texto.charCodeAt(i)) >>> 0
  return h
}
