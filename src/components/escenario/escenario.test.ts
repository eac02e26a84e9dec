/*
 * Checks the size class chosen for a title and the shuffle shown when there is something to put in
 * order.
 */
import { expect, test } from 'vitest'
import { barajar } from './opciones'
import { claseTitulo } from './TituloEscenario'

test.each([
  [28, 'pregunta', 'titulo'],
  [29, 'pregunta', 'titulo-m'],
  [57, 'previa', 'titulo-s'],
  [97, 'previa', 'titulo-xs'],
  [60, 'resultados', 'titulo-s'],
  [61, 'resultados', 'titulo-xs'],
] as const)('un título de %i letras en «%s» es %s', (largo, fase, clase) => {
  // The blanks around the text must not count: 28 letters arrive as 31 characters and still get
  // the largest size.
  expect(claseTitulo(` ${'a'.repeat(largo)}  `, fase)).toBe(`text-proyector-${clase}`)
})

test('lo que hay que ordenar nunca sale ya ordenado, y siempre sale igual', () => {
  const elementos = (n: number, semilla: number) =>
    Array.from({ length: n }, (_, i) => ({ id: `o${semilla}${i}`, texto: `Cosa ${i}` }))
  // Each seed changes the ids, so many different lists are tried; with 2 entries the only valid
  // result is the swap.
  for (let semilla = 0; semilla < 50; semilla++)
    for (const n of [2, 3]) {
      const lista = elementos(n, semilla)
      const orden = barajar(lista)
      expect(orden).not.toEqual(lista)
      expect(new Set(orden)).toEqual(new Set(lista))
      expect(barajar(lista)).toEqual(orden)
    }
  // A single entry has no other order, so it comes back as it was.
  const [sola] = elementos(1, 0)
  expect(barajar(sola ? [sola] : [])).toEqual([sola])
})
