import { expect, test } from 'vitest'
import { asignarEquipo, calcularMarcador, calcularMarcadorEquipos, crearEquipos, reordenar } from './marcador'

const gente = (...puntos: number[]) =>
  puntos.map((p, i) => ({
    id: `p${i}`,
    apodo: `P${i}`,
    avatar: '🦊',
    puntos: p,
    equipoId: i % 2 ? 'mentas' : 'mangos',
  }))

test('los empatados comparten puesto y los demás conservan el suyo', () => {
  const filas = calcularMarcador(gente(500, 900, 900), new Map([['p0', 1]]))
  expect(filas.map(f => [f.participanteId, f.posicion, f.cambio])).toEqual([
    ['p1', 1, 0],
    ['p2', 1, 0],
    ['p0', 3, -2],
  ])
  const alReves = reordenar(filas, (a, b) => a.puntos - b.puntos)
  expect(alReves.map(f => [f.participanteId, f.posicion])).toEqual([
    ['p0', 1],
    ['p1', 2],
    ['p2', 2],
  ])
})

test('un equipo vale la media de los suyos', () => {
  const filas = calcularMarcadorEquipos(crearEquipos(3), gente(100, 50, 101))
  expect(filas.map(f => [f.equipo.id, f.puntos, f.miembros, f.posicion])).toEqual([
    ['mangos', 101, 2, 1],
    ['mentas', 50, 1, 2],
    ['uvas', 0, 0, 3],
  ])
})

test.each([
  [0, 2],
  [1, 2],
  [2.6, 3],
  [9, 6],
  [Number.NaN, 2],
])('pedir %s equipos da %i', (numero, cuantos) => {
  expect(crearEquipos(numero)).toHaveLength(cuantos)
})

test('quien llega va al equipo con menos gente', () => {
  const equipos = crearEquipos(2)
  expect(asignarEquipo([], gente(0))).toBeNull()
  expect(asignarEquipo(equipos, gente(0, 0))).toBe('mangos')
  expect(asignarEquipo(equipos, gente(0, 0, 0))).toBe('mentas')
  expect(asignarEquipo(equipos, [{ equipoId: null }, { equipoId: 'otro' }])).toBe('mangos')
})
