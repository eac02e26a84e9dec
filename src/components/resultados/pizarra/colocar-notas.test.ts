import { expect, test } from 'vitest'
import { zonasPorDefecto } from '#shared/pizarra'
import { colocarNotas } from './colocar-notas'

const LARGA = 'Que lo organice cada vez un departamento'
const en = (x: number, texto = 'Café') => ({ x, y: 0.25, texto })
const notas = (lista: readonly ReturnType<typeof en>[]) =>
  lista.map((n, i) => ({ ...n, id: `n${i}`, zonaId: 'z1' }))

test.each([
  ['tres separadas', [en(0.2), en(0.5), en(0.8)], 'libre', 2],
  ['en zonas más bajas, menos', [en(0.2), en(0.5), en(0.8)], 'dafo', 1.25],
  ['y las largas, nada', [en(0.2, LARGA)], 'dafo', 1],
  ['las que casi se tocan, como siempre', [en(0.2), en(0.5), en(0.66)], 'libre', 1],
  ['una encima de otra, también', [en(0.2), en(0.2)], 'libre', 1],
] as const)('las notas crecen lo que pueden: %s', (_, lista, plantilla, aumento) => {
  expect(colocarNotas(notas(lista), zonasPorDefecto(plantilla)).aumento).toBe(aumento)
})

test('pegadas todas en el mismo punto, ninguna tapa a otra, y una nueva no mueve a las de antes', () => {
  const zonas = zonasPorDefecto('libre')
  const colocar = (cuantas: number) => colocarNotas(notas(Array(cuantas).fill(en(0.5, LARGA))), zonas)
  const { aumento, sitios } = colocar(7)
  const puestas = [...sitios.values()]
  expect(puestas[0]).toEqual({ x: 0.5, y: 0.25 })
  for (const [i, a] of puestas.entries())
    for (const b of puestas.slice(i + 1))
      expect(Math.abs(a.x - b.x) >= 0.14 * aumento || Math.abs(a.y - b.y) >= 0.3 * aumento).toBe(true)
  expect([...colocar(6).sitios.values()]).toEqual(puestas.slice(0, 6))
})

test.each([
  ['en su zona', 'z3', 0.55],
  ['desde la de arriba', 'z1', 0.45],
])('el nombre de una zona de abajo no tapa lo escrito: %s', (_, zonaId, y) => {
  const { sitios } = colocarNotas([{ id: 'n', zonaId, x: 0.1, y, texto: 'Café' }], zonasPorDefecto('dafo'))
  const desdeElNombre = Math.abs((sitios.get('n')?.y ?? 0) - 0.55)
  expect(desdeElNombre).toBeGreaterThan(0.13)
})
