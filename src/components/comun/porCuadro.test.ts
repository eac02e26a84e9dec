/*
 * Runs porCuadro against a hand-driven frame queue, so a frame is painted only when the test loops
 * over the map.
 */
import { expect, test, vi } from 'vitest'
import { porCuadro } from './porCuadro'

test('de lo que llega entre dos cuadros solo se hace lo último; con la página oculta, en el acto', () => {
  const cuadros = new Map<number, () => void>()
  const documento = { hidden: false }
  vi.stubGlobal('document', documento)
  vi.stubGlobal('cancelAnimationFrame', (id: number) => cuadros.delete(id))
  // Ids start at 1 because porCuadro cancels 0 before it has asked for any frame.
  vi.stubGlobal('requestAnimationFrame', (pintar: () => void) => {
    cuadros.set(cuadros.size + 1, pintar)
    return cuadros.size
  })
  const hecho: string[] = []
  const hacer = porCuadro((vista: string) => hecho.push(vista))

  for (const vista of ['una', 'otra', 'última']) hacer(vista)
  expect(hecho).toEqual([])
  for (const pintar of cuadros.values()) pintar()
  expect(hecho).toEqual(['última'])

  cuadros.clear()
  hacer('vieja')
  // Hidden while a frame still waits: the next call must cancel it, or the old value would land
  // after the new one.
  documento.hidden = true
  hacer('nueva')
  for (const pintar of cuadros.values()) pintar()
  expect(hecho).toEqual(['última', 'nueva'])
  vi.unstubAllGlobals()
})
