import { expect, test } from 'vitest'
import { normalizarCarpeta } from './carpetas'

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
