import { expect, test } from 'vitest'
import { AJUSTES_POR_DEFECTO, type Presentacion, type ResumenPresentacion } from '#shared/presentaciones'
import { logoPresentacion, tipoPortada } from './IconoPresentacion'
import { fondoTipo } from './IconoTipo'

test('cada tipo lleva el color de su familia', () => {
  expect([fondoTipo('foto'), fondoTipo('otro')]).toEqual(['bg-uva-claro', 'bg-cielo-claro'])
})

const resumen: ResumenPresentacion = {
  id: 'a/b',
  titulo: '',
  tipo: 'reto',
  emoji: '',
  numDiapositivas: 0,
  ambiente: 'fiesta',
  actualizadaEn: '2026-01-02T03:04',
  conLogo: true,
}
const entera = { ...resumen, diapositivas: [], creadaEn: '', ajustes: AJUSTES_POR_DEFECTO } as Presentacion

test.each([
  [resumen, '/api/presentaciones/a%2Fb/logo?v=2026-01-02T03%3A04'],
  [{ ...resumen, actualizadaEn: '' }, '/api/presentaciones/a%2Fb/logo'],
  [{ ...resumen, conLogo: undefined }, undefined],
  [entera, undefined],
  [{ ...entera, ajustes: { ...AJUSTES_POR_DEFECTO, marca: { logo: '/l.png' } } }, '/l.png'],
])('el logo de %o', (p, logo) => {
  expect(logoPresentacion(p)).toBe(logo)
})

test('sin diapositivas, la portada sale del tipo de presentación', () => {
  expect([tipoPortada(entera), tipoPortada({ tipo: 'charla' })]).toEqual(['eleccion', 'sondeo'])
})
