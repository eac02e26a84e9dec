/*
 * Opens rooms in several game modes and checks that the room and its stored session agree on the
 * teams.
 */
import { expect, test } from 'vitest'
import type { IdModo } from '#shared/modos'
import { quiz, sala } from './sala-de-prueba'

// Six requested teams become two in tira_afloja, since the list is cut at the mode's equiposMax.
test.each<[IdModo, boolean, number, number]>([
  ['clasico', false, 4, 0],
  ['clasico', true, 6, 6],
  ['tira_afloja', false, 6, 2],
  ['tira_afloja', true, 6, 2],
  ['conquista', true, 6, 4],
])('en «%s», con equipos: %s (%i), hay %i', (juego, activo, numero, hay) => {
  const { s, db } = sala([quiz('1')], { juego, ajustes: { equipos: { activo, numero } } })
  expect(s.equipos).toHaveLength(hay)
  expect(db.obtenerSesion(s.id)).toMatchObject({ juego, equipos: s.equipos, terminadaEn: null })
})
