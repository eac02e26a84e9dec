import { expect, test } from 'vitest'
import { normalizarCarpeta } from './carpetas'
import { normalizarTema } from './temas'

test.each([
  [null, 'Faltan los datos de la carpeta.'],
  [[], 'Faltan los datos de la carpeta.'],
  [{ nombre: ' \n ' }, 'Ponle un nombre a la carpeta.'],
  [{ nombre: '🐸'.repeat(61) }, 'El nombre de la carpeta puede tener hasta 60 letras.'],
  [{ color: 'constructor' }, 'Ese color de carpeta no existe.'],
  [{ orden: 1.5 }, 'El orden debe ser un número entero desde 0.'],
])('no es una carpeta: %j', (x, mensaje) => {
  expect(() => normalizarCarpeta(x, true)).toThrow(mensaje)
})

test.each([
  [{}, 'Ponle un nombre al tema.'],
  [{ nombre: `${'🐸'.repeat(20)}a`, marca: {} }, 'El nombre del tema puede tener hasta 40 letras.'],
  [{ nombre: 'a' }, 'Falta el aspecto del tema («marca»).'],
  [{ nombre: 'a', marca: null }, 'Falta el aspecto del tema («marca»).'],
  [{ nombre: 'a', marca: { colorFondo: 'rojo' } }, '«colorFondo» debe ser un color #RRGGBB.'],
])('no es un tema: %j', (x, mensaje) => {
  expect(() => normalizarTema(x)).toThrow(mensaje)
})
