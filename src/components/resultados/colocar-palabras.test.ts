/*
 * Runs colocarPalabras with a made-up text measurer, so no browser is needed, and checks geometry
 * rather than exact positions. The cases cover fitting, overlap, stability when a word arrives,
 * words left out and a single very long word.
 */
import { expect, test } from 'vitest'
import { colocarPalabras } from './colocar-palabras'

/**
 * Width at letter size 1: a word of 10 characters measures 5.5, and 55 at size 10.
 */
const medir = (texto: string) => 0.55 * texto.length
/**
 * Counts must not rise with i, since colocarPalabras takes the first word as the most repeated and
 * the last as the least.
 */
const palabras = (n: number, veces = (i: number) => n - i) =>
  Array.from({ length: n }, (_, i) => ({ texto: `voz ${i}`, veces: veces(i) }))
/**
 * A steep fall with a long tail: 66, 43 and so on, down to 10 for the eleventh word and never
 * below 1.
 */
const comoSiempre = (i: number) => Math.max(1, Math.round(66 / (0.55 * i + 1)))

// Each row gives the number of words, the cloud height, the count of each word and the size that
// the first letter must exceed.
test.each([
  [1, 40, () => 1, 11],
  [3, 40, comoSiempre, 15],
  [27, 40, comoSiempre, 10],
  [60, 40, comoSiempre, 10],
  [30, 40, (i: number) => (i ? 1 : 80), 10],
  [60, 60, (i: number) => 60 - i, 8],
  [60, 40, () => 1, 3],
])(
  '%i palabras en una nube de %i de alto: caben todas, y la más repetida es la mayor',
  (n, alto, veces, letra) => {
    const lista = palabras(n, veces)
    const { posiciones, ocultas } = colocarPalabras({ palabras: lista, alto, medir })
    expect([posiciones.size, ocultas]).toEqual([n, 0])
    const [primera = 0, ...resto] = lista.map(p => posiciones.get(p.texto)?.letra ?? 0)
    expect(primera).toBeGreaterThan(letra)
    // Equal counts share the top weight, so the gap is required only when the first word leads.
    // The limit sits just above the 0.72 cap that the layout puts on the others.
    if (veces(0) > veces(1)) expect(Math.max(0, ...resto)).toBeLessThan(0.73 * primera)
    // Sin los trazos que suben y bajan de la línea, que se encajan unos en otros.
    const cajas = [...posiciones].map(([texto, p]) => ({
      ...p,
      w: (medir(texto) * p.letra) / 2,
      h: p.letra / 4,
    }))
    for (const [i, a] of cajas.entries()) {
      expect(Math.abs(a.x) + a.w).toBeLessThanOrEqual(50.5)
      expect(Math.abs(a.y) + a.h).toBeLessThanOrEqual(alto / 2)
      // Each pair is compared once and must be apart on at least one axis.
      for (const b of cajas.slice(i + 1))
        expect(Math.abs(a.x - b.x) >= a.w + b.w - 0.1 || Math.abs(a.y - b.y) >= a.h + b.h).toBe(true)
    }
  },
)

test('una palabra más no mueve a las demás mientras haya sitio', () => {
  const antes = colocarPalabras({ palabras: palabras(20, comoSiempre), alto: 40, medir })
  // Passing the earlier result is what lets the known words look for a place near their old one.
  const ahora = colocarPalabras({ palabras: palabras(21, comoSiempre), alto: 40, medir }, antes)
  const quietas = [...antes.posiciones].filter(([texto, { x, y }]) => {
    const p = ahora.posiciones.get(texto)
    return p && Math.hypot(p.x - x, p.y - y) < 1.5
  })
  expect(quietas.length).toBeGreaterThan(15)
})

test('si no caben ni con la letra menor, se cuentan las que faltan', () => {
  const { posiciones, ocultas } = colocarPalabras({ palabras: palabras(60, () => 1), alto: 5, medir })
  expect(ocultas).toBeGreaterThan(0)
  // A word is either placed or counted as hidden, never lost.
  expect(posiciones.size + ocultas).toBe(60)
  expect([...posiciones.values()].every(p => p.letra >= 1.8 && p.letra < 2.5)).toBe(true)
})

test('una palabra larguísima encoge hasta caber a lo ancho', () => {
  const texto = 'x'.repeat(100)
  const { posiciones } = colocarPalabras({ palabras: [{ texto, veces: 1 }], alto: 40, medir })
  // The text measures 55 and the layout counts it as 52.5 once its letters are tightened, so the
  // size stops near 1.89. Measured without tightening, that is about 103.8, hence a limit above
  // 100.
  expect(medir(texto) * (posiciones.get(texto)?.letra ?? 99)).toBeLessThan(105)
})
