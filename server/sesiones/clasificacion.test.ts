/*
 * Runs one room with a person in each of two teams through three phases. The play mode's own
 * comparators must change the order of people and teams only in podio and cerrada.
 */
import { expect, test } from 'vitest'
import { marcador, marcadorEquipos } from './clasificacion'
import { quiz, sala } from './sala-de-prueba'

test.each([
  ['marcador', 'Ana Luz', 'mangos mentas'],
  ['podio', 'Luz Ana', 'mentas mangos'],
  ['cerrada', 'Luz Ana', 'mentas mangos'],
] as const)('el modo de juego tiene su propio orden, y en «%s» se ve así', (fase, personas, equipos) => {
  const { s, entrar } = sala([quiz('1')], { ajustes: { equipos: { activo: true, numero: 2 } } })
  const alReves = (a: { puntos: number }, b: { puntos: number }) => a.puntos - b.puntos
  Object.assign(s.modulo, { compararPodio: alReves, compararPodioEquipos: alReves })
  // Ana needs points: with zero in the first row, marcador ignores compararPodio.
  entrar('Ana', { equipoId: s.equipos[0]?.id }).puntos = 10
  entrar('Luz', { equipoId: s.equipos[1]?.id })
  s.fase = fase
  expect(marcador(s).map(f => f.apodo)).toEqual(personas.split(' '))
  expect(marcadorEquipos(s).map(f => f.equipo.id)).toEqual(equipos.split(' '))
})
