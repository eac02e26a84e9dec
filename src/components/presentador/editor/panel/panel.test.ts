/*
 * Checks singular, plural and shortened durations, and that coordinates split by comma or space
 * are read, while a lone number, a latitude of 91 or empty text give null.
 */
import { expect, test } from 'vitest'
import { leerCoordenadas } from './LugarPista'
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
