/*
 * Gives normalizarTema incomplete or wrong themes and checks the message of each, which also pins
 * down that the name is checked before the look.
 */
import { expect, test } from 'vitest'
import { normalizarTema } from './temas'

// Each frog takes two units of `length`, so twenty of them and an 'a' make 41, one over the limit.
test.each([
  [{}, 'Ponle un nombre al tema.'],
  [{ nombre: `${'🐸'.repeat(20)}a`, marca: {} }, 'El nombre del tema puede tener hasta 40 letras.'],
  [{ nombre: 'a' }, 'Falta el aspecto del tema («marca»).'],
  [{ nombre: 'a', marca: null }, 'Falta el aspecto del tema («marca»).'],
  [{ nombre: 'a', marca: { colorFondo: 'rojo' } }, '«colorFondo» debe ser un color #RRGGBB.'],
])('no es un tema: %j', (x, mensaje) => {
  expect(() => normalizarTema(x)).toThrow(mensaje)
})
