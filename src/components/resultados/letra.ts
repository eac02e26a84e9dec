/** Los nueve tamaños de letra del lienzo, en partes de su ancho. */
const PASOS = [12, 9, 7, 5.6, 4.4, 3.4, 2.7, 2.1, 1.6]
/** Lo que mide `--rem` entre las respuestas. */
const REM = 2.4

/** La mayor letra con que un texto ocupa ese ancho, en partes del lienzo, o menos; en una página, a su escala. */
export function letraQueCabe(texto: string, ancho: number, mayor = 12) {
  const paso = PASOS.find(p => p <= mayor && 0.62 * p * texto.length <= ancho) ?? 1.6
  return `calc(${paso / REM} * var(--rem))`
}
