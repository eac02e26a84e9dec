/*
 * Checks titles turned into file names: accents and signs go, an empty result becomes «vupa», and
 * the name stops at sixty characters.
 */
import { expect, test } from 'vitest'
import { nombreArchivo } from './descargar'

test.each([
  ['¿Cómo funciona el año?', undefined, 'como-funciona-el-ano.json'],
  ['3.º_B', undefined, '3-_b.json'],
  ['¡¿…?!', undefined, 'vupa.json'],
  ['Informe', 'csv', 'informe.csv'],
  ['a'.repeat(80), undefined, `${'a'.repeat(60)}.json`],
])('«%s» se guarda como es debido', (titulo, extension, nombre) => {
  expect(nombreArchivo(titulo, extension)).toBe(nombre)
})
