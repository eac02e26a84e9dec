/*
 * Checks how promotional codes are normalised, what a discount leaves to pay, and how a promotion
 * is worded.
 */
import { expect, test } from 'vitest'
import { aplicarPromo, descripcionPromo, etiquetaPromo, IMPORTE_MAX_PROMO, normalizarCodigo } from './promos'

// The ß ends up as SS, while ø is dropped for falling outside A-Z and 0-9; 'a b' leaves two
// characters, under the minimum of three.
test.each([
  ['Niñez-2024 ', 'NINEZ2024'],
  ['ß-ø-1', 'SS1'],
  ['a b', null],
  ['x'.repeat(21), null],
  [123, null],
])('código %j: %j', (x, codigo) => {
  expect(normalizarCodigo(x)).toBe(codigo)
})

// 29 less 5.5 % is 27.405 on paper, a half cent that floating point tips down to 27.4; taking 20
// off 12 stops at 0.
test.each([
  ['porcentaje', 15, 12, 10.2],
  ['porcentaje', 5.5, 29, 27.4],
  ['porcentaje', 100, 12, 0],
  ['importe', 2.5, 9.6, 7.1],
  ['importe', 20, 12, 0],
] as const)('%s %d sobre %d deja %d', (tipo, descuento, importe, queda) => {
  expect(aplicarPromo(importe, { tipo, descuento })).toBe(queda)
})

test('una promoción se cuenta en una frase', () => {
  expect(IMPORTE_MAX_PROMO).toBe(278.4)
  const veinte = { tipo: 'porcentaje', descuento: 12.5 } as const
  const cinco = { tipo: 'importe', descuento: 4.5 } as const
  expect([etiquetaPromo(veinte), etiquetaPromo(cinco)]).toEqual(['\u221212.5\u00A0%', '\u22124,50\u00a0US$'])
  expect(descripcionPromo({ ...veinte, meses: 1 })).toBe('12.5\u00A0% el primer mes')
  expect(descripcionPromo({ ...veinte, meses: 3 })).toBe('12.5\u00A0% durante 3 meses')
  expect(descripcionPromo({ ...cinco, meses: 1 })).toBe('4,50\u00a0US$ menos en el primer pago')
  expect(descripcionPromo({ ...cinco, meses: 3 })).toBe(
    '4,50\u00a0US$ menos en cada pago de los 3 primeros meses',
  )
})
