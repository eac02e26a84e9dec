/*
 * Runs the password requirements and the e-mail pattern over tables of examples; each expected
 * triple follows the order length, mix, own data.
 */
import { expect, test } from 'vitest'
import { textos } from '../textos/es'
import { esCorreo, requisitosContrasena } from './requisitos'

test.each([
  ['          ', [true, false, false]],
  ['ANALUISA99', [true, true, false]],
  ['xx-lu-xx-99', [true, true, true]],
  ['mi-luisa@correo', [true, true, false]],
  ['ñandúúúúúú', [true, false, true]],
  ['çççççççççç', [true, false, true]],
  ['corta1', [false, true, true]],
])('«%s» cumple %j', (contrasena, cumple) => {
  // Data is trimmed and lowercased, and "lu" is under three characters: "xx-lu-xx-99" passes,
  // "ANALUISA99" fails on "ana".
  const requisitos = requisitosContrasena(contrasena, textos.cuentas.contrasena, ['Ana', 'lu', ' Luisa '])
  expect(requisitos.map(r => r.ok)).toEqual(cumple)
})

test.each([
  [' a@b.c ', true],
  ['ana@correo', false],
  ['ana luz@correo.es', false],
  ['a@b@c.es', false],
  ['', false],
])('«%s» es un correo: %s', (texto, vale) => {
  expect(esCorreo(texto)).toBe(vale)
})
