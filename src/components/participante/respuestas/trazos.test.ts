/*
 * Runs exportarDibujo against a fake document whose canvas returns strings of chosen lengths, then
 * checks which attempt is kept. A length of 200,000 already counts as heavy, so the second case
 * goes on through quality 0.85 and stops at 0.7.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { exportarDibujo } from './trazos'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['uno ligero', [199_999], 'png'],
  ['uno pesado', [200_000, 250_000, 199_999], '0.7'],
  ['uno que no hay quien aligere', Array(6).fill(300_000), '0.25'],
])('se exporta %s con la mejor calidad que pesa poco', (_, pesos: number[], calidad) => {
  // Stands in for the 2D context: any property read gives a function that does nothing, and any
  // assignment is accepted.
  const lienzo = new Proxy({}, { get: () => () => {}, set: () => true })
  const intentos: string[] = []
  const toDataURL = (tipo: string, q?: number) => {
    intentos.push(String(q ?? tipo.slice('image/'.length)))
    return 'x'.repeat(pesos[intentos.length - 1] ?? 0)
  }
  vi.stubGlobal('document', { createElement: () => ({ getContext: () => lienzo, toDataURL }) })
  expect(exportarDibujo([]).length).toBe(pesos.at(-1))
  expect(intentos.at(-1)).toBe(calidad)
})
