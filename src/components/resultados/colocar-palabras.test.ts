import { expect, test } from 'vitest'
import { colocarPalabras, type Medir } from './colocar-palabras'

const medir: Medir = (texto, px) => 0.6 * px * texto.length
const palabras = (n: number, veces = (i: number) => n - i) =>
  Array.from({ length: n }, (_, i) => ({ texto: `palabra ${i}`, veces: veces(i) }))

test('la más repetida va en el centro y es la mayor', () => {
  const { posiciones, ocultas } = colocarPalabras(palabras(12), 400, medir)
  const [primera, ...resto] = [...posiciones.values()]
  expect(primera).toMatchObject({ x: 0, y: 0 })
  expect(primera?.px).toBeGreaterThan(Math.max(...resto.map(p => p.px)))
  expect(ocultas).toBe(0)
})

test.each([
  [60, 350],
  [60, 800],
  [60, 60],
])('%i palabras en un tablero de %i de alto: ninguna se sale ni pisa a otra', (n, alto) => {
  const lista = palabras(n)
  const { posiciones, ocultas } = colocarPalabras(lista, alto, medir)
  expect(posiciones.size + ocultas).toBe(n)
  const cajas = [...posiciones].map(([texto, { x, y, px }]) => ({ x, y, w: medir(texto, px) / 2, h: px / 2 }))
  for (const [i, a] of cajas.entries()) {
    expect(Math.abs(a.x) + a.w).toBeLessThanOrEqual(500)
    expect(Math.abs(a.y) + a.h).toBeLessThanOrEqual(alto / 2)
    for (const b of cajas.slice(i + 1))
      expect(Math.abs(a.x - b.x) >= a.w + b.w || Math.abs(a.y - b.y) >= a.h + b.h).toBe(true)
  }
})

test('si no caben ni con la letra menor, se cuentan las que faltan', () => {
  const { posiciones, ocultas } = colocarPalabras(
    palabras(60, () => 1),
    60,
    medir,
  )
  expect(ocultas).toBeGreaterThan(0)
  expect([...posiciones.values()].every(p => p.px === 26)).toBe(true)
})

test('en una sala grande se sigue viendo cuál gana, aunque falten algunas de las menos repetidas', () => {
  const lista = palabras(60, i => Math.ceil(120 / (i + 1)))
  const { posiciones, ocultas } = colocarPalabras(lista, 330, medir)
  const letras = lista.flatMap(p => posiciones.get(p.texto)?.px ?? [])
  expect(letras[0]).toBeGreaterThan(1.5 * (letras.at(-1) as number))
  expect(ocultas).toBeGreaterThan(0)
  expect(lista.slice(0, 10).every(p => posiciones.has(p.texto))).toBe(true)
})

test('si todas se repiten igual, ninguna falta mientras quepan más pequeñas', () => {
  const unaVez = palabras(16, () => 1)
  expect(colocarPalabras(unaVez, 450, medir).ocultas).toBe(0)
})

test('una palabra larguísima encoge hasta caber a lo ancho', () => {
  const texto = 'x'.repeat(100)
  const { posiciones } = colocarPalabras([{ texto, veces: 1 }], 400, medir)
  const { px } = posiciones.get(texto) as { px: number }
  expect(px).toBeLessThan(26)
  expect(medir(texto, px)).toBeLessThan(1000)
})
