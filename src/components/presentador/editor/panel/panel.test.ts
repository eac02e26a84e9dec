import { expect, test } from 'vitest'
import { leerCoordenadas } from './LugarPista'
import { escribirNumero, leerNumero } from './numero'
import { textoDuracion } from './Tiempo'

test.each([
  [1, '1 segundo'],
  [20, '20 segundos'],
  [60, '1 minuto'],
  [90, '1 min 30 s'],
  [3600, '1 hora'],
  [5400, '1 h 30 min'],
])('%i segundos se leen «%s»', (segundos, texto) => expect(textoDuracion(segundos)).toBe(texto))

test.each([
  ['40.4168, -3.7038', { lat: 40.4168, lng: -3.7038 }],
  [' -33 151.2 ', { lat: -33, lng: 151.2 }],
  ['40.4168', null],
  ['91, 0', null],
  ['', null],
])('las coordenadas «%s» son %j', (texto, lugar) => expect(leerCoordenadas(texto)).toEqual(lugar))

test.each([
  ['1,5', 1.5],
  ['1.5', 1.5],
  ['1.000', 1000],
  ['-12.500', -12_500],
  ['1.000.000', 1_000_000],
  ['0.125', 0.125],
  ['1,125', 1.125],
  ['1.000,5', 1000.5],
  ['1,000.5', 1000.5],
  ['1 000', 1000],
  ['2026', 2026],
  [',5', 0.5],
  ['', Number.NaN],
  ['-', Number.NaN],
  ['1.5.2', Number.NaN],
  ['Infinity', Number.NaN],
])('«%s» es el número %d, y se vuelve a leer igual', (texto, n) => {
  expect(leerNumero(texto)).toBe(n)
  expect(leerNumero(escribirNumero(n))).toBe(n)
})
