import { expect, test } from 'vitest'
import { type Punto, zonaDe } from '#shared/geometria'
import { NOTA, zonasPorDefecto } from '#shared/pizarra'
import { huecoEn } from './hueco'

const seTapan = (a: Punto, b: Punto) =>
  Math.abs(a.x - b.x) < 0.9 * NOTA.ancho && Math.abs(a.y - b.y) < 0.9 * NOTA.alto

test.each([
  ['libre', 35],
  ['retro', 10],
  ['dafo', 6],
] as const)('en «%s» caben %i notas en una zona sin taparse, y las demás se reparten', (plantilla, caben) => {
  const zonas = zonasPorDefecto(plantilla)
  const zona = zonas.at(-1) as (typeof zonas)[0]
  // Una la ha puesto alguien donde ha querido.
  const notas: Punto[] = [{ x: zona.x + 0.07, y: zona.y + 0.17 }]
  while (notas.length < 300) notas.push(huecoEn(zona, notas))
  expect(notas.every(n => zonaDe(zonas, n.x, n.y) === zona.id)).toBe(true)
  const primeras = notas.slice(0, caben)
  expect(primeras.filter((a, i) => primeras.some((b, j) => j > i && seTapan(a, b)))).toEqual([])
  expect(new Set(notas.map(n => `${n.x} ${n.y}`)).size).toBe(300)
})
