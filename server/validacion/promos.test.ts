/*
 * Checks how discount codes are read, both when created and when an existing one is changed, and
 * how a commission is read on its own. A new code starts from a minimal valid entry, and each
 * refusal row spoils one or two of its fields. A change is laid over an existing fixed-amount
 * code, and the combined result has to be valid, not just the fields sent.
 */
import { expect, test } from 'vitest'
import type { Promo } from '#shared/promos'
import { leerComision, normalizarEntradaPromo } from './promos'

/**
 * The smallest accepted entry, written as a form would send it: numbers as text and a code with a
 * hyphen, stored as VERANO25.
 */
const NUEVA = { codigo: 'Verano-25', descuento: '20', meses: '3' }
const deVeinte: Promo = {
  id: 'p',
  codigo: 'X20',
  tipo: 'importe',
  descuento: 20,
  meses: 1,
  vendedorId: 'luz',
  comision: 30,
  activo: true,
  caducaEn: null,
  maxUsos: null,
  creadoEn: '2026',
}

test('un código nuevo trae lo justo; lo demás se da por supuesto', () => {
  const entrada = {
    codigo: 'VERANO25',
    tipo: 'porcentaje',
    descuento: 20,
    meses: 3,
    vendedorId: null,
    comision: null,
    activo: true,
    caducaEn: null,
    maxUsos: null,
  }
  expect(normalizarEntradaPromo(NUEVA)).toEqual(entrada)
  // Sin vendedor, nadie gana la comisión.
  const enBlanco = { vendedorId: ' ', comision: 12.34, caducaEn: '', maxUsos: null, activo: false }
  // A blank seller becomes null and takes the commission with it, even though 12.34 is a valid
  // one.
  expect(normalizarEntradaPromo({ ...NUEVA, ...enBlanco })).toEqual({ ...entrada, activo: false })
  const deLuz = { vendedorId: 'luz', comision: '12.34', caducaEn: '2026-03-05', maxUsos: '7' }
  // Percentages keep one decimal: 12.34 becomes 12.3, for the discount and for the commission.
  expect(normalizarEntradaPromo({ ...NUEVA, ...deLuz, descuento: 12.34 })).toEqual({
    ...entrada,
    ...deLuz,
    descuento: 12.3,
    comision: 12.3,
    maxUsos: 7,
  })
})

test('un cambio toca solo lo que trae, y lo que queda tiene que valer', () => {
  const cambiar = (x: object, previa = deVeinte) => normalizarEntradaPromo(x, previa)
  expect(cambiar({})).toEqual(deVeinte)
  // A fixed amount keeps two decimals, unlike a percentage: 12.345 becomes 12.35.
  expect(cambiar({ descuento: 12.345 }).descuento).toBe(12.35)
  expect(cambiar({ vendedorId: null })).toEqual({ ...deVeinte, vendedorId: null, comision: null })
  expect(cambiar({ tipo: 'porcentaje' }).descuento).toBe(20)
  const deDoscientos = { ...deVeinte, descuento: 200 }
  // The change doesn't mention the discount, but the stored 200 is no longer possible as a
  // percentage, so the switch of type is refused. The stored 20 in the line before fits both
  // types.
  expect(() => cambiar({ tipo: 'porcentaje' }, deDoscientos)).toThrow('entre 1 y 100 (%)')
  expect(() => cambiar({ descuento: 0.4 })).toThrow(
    'entre 0,50\u00a0US$ y 278,40\u00a0US$ (el pago más caro).',
  )
  expect(() => cambiar({ descuento: 0 })).toThrow('El descuento debe ser mayor que 0.')
  expect(() => cambiar({ codigo: null })).toThrow('de 3 a 20 letras o números')
})

// Rows with two faults fix the order: code before type, type before discount, discount before
// months, seller before commission. 0.96, 100.04 and 60.04 would round to an allowed value, so
// they prove the range is checked before rounding. The commission row has no seller: a bad
// commission is refused even where it would be dropped.
test.each([
  [null, 'Faltan los datos del código.'],
  [[], 'Faltan los datos del código.'],
  [{ codigo: 'ab', tipo: 'otro' }, 'El código debe tener de 3 a 20 letras o números.'],
  [{ tipo: null, descuento: 0 }, 'Elige «Porcentaje» o «Importe fijo».'],
  [{ descuento: 'mucho' }, 'El descuento debe ser un número.'],
  [{ descuento: ' ' }, 'El descuento debe ser un número.'],
  [{ descuento: 0.96 }, 'El descuento debe ser un número entre 1 y 100 (%).'],
  [{ descuento: 100.04, meses: 0 }, 'El descuento debe ser un número entre 1 y 100 (%).'],
  [{ meses: 2.5 }, 'Los meses con descuento deben ser un número entero entre 1 y 24.'],
  [{ meses: 25 }, 'Los meses con descuento deben ser un número entero entre 1 y 24.'],
  [{ vendedorId: 7, comision: 61 }, 'Ese vendedor no existe.'],
  [{ comision: 60.04 }, 'La comisión debe ser un número entre 0 y 60 (%).'],
  [{ activo: 1 }, '«activo» debe ser sí o no.'],
  [{ caducaEn: '2026-02-30' }, 'La fecha de caducidad no es válida (usa el formato AAAA-MM-DD).'],
  [{ caducaEn: '2026-13-45' }, 'La fecha de caducidad no es válida (usa el formato AAAA-MM-DD).'],
  [{ maxUsos: 0 }, 'El máximo de usos debe ser un número entero mayor que 0 (o vacío para no poner límite).'],
])('no se crea un código con %j', (cambios, mensaje) => {
  // null and the list go in as they are; spreading them over NUEVA would turn them into a valid
  // entry.
  const entrada = cambios && !Array.isArray(cambios) ? { ...NUEVA, ...cambios } : cambios
  expect(() => normalizarEntradaPromo(entrada)).toThrow(mensaje)
})

test('una comisión', () => {
  // A decimal comma is accepted, and both ends of the range, 0 and 60, count as valid.
  expect([0, '12.5', '7,5', 60, 12.34].map(leerComision)).toEqual([0, 12.5, 7.5, 60, 12.3])
  // Number() would turn '', null and true into 0, 0 and 1, so these must be refused on their own.
  // '1e999' overflows to Infinity.
  for (const mala of [-1, 60.5, '', 'abc', null, true, '1e999'])
    expect(() => leerComision(mala)).toThrow('La comisión debe ser un número entre 0 y 60 (%).')
})
