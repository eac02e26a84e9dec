/*
 * Checks that option colours repeat every six, that brand variables reach the cloud only in the
 * dark theme, and which text colour suits a background.
 */
import { expect, test } from 'vitest'
import { colorFichaNube, colorOpcion, estiloTarjetaTexto, tintaLegible } from './tema'

test('la séptima opción repite los colores de la primera', () => {
  expect(colorOpcion(6)).toEqual(colorOpcion(0))
  expect(colorOpcion(0).fondo).toBe('var(--ficha-0, #D4F55A)')
  expect(estiloTarjetaTexto(6)).toEqual(estiloTarjetaTexto(0))
})

test('los colores de una marca cambian la nube en la pantalla grande, no en un informe', () => {
  expect(colorFichaNube(2, 'noche')).toBe('var(--ficha-2-claro, #C58CFF)')
  expect(colorFichaNube(2, 'crema')).toBe('#6B3CC4')
})

// The two greys sit on either side of the point where the more readable text colour flips.
test.each([
  ['#808080', '#0A2530'],
  ['#777777', '#FFFFFF'],
  ['#fff7b0', '#0A2530'],
  ['#A3195B', '#FFFFFF'],
])('sobre %s se lee %s', (fondo, tinta) => expect(tintaLegible(fondo)).toBe(tinta))
