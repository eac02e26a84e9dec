/*
 * Checks theme matching by normalised look, and when «pro» fills in a brand.
 */
import { expect, test } from 'vitest'
import { MARCA_NOCHE_EXPLICITA, marcaConAmbiente, TEMA_PRO, TEMAS_GALERIA, temaGaleriaDe } from './temas'

test('un tema se reconoce por cómo se ve', () => {
  for (const { id, marca } of TEMAS_GALERIA)
    expect(temaGaleriaDe({ ...marca, logo: '/logo.png', fichas: marca.fichas })?.id).toBe(id)
  // Hex case and the default font leave the key unchanged, so this still equals the explicit
  // night.
  expect(temaGaleriaDe({ ...MARCA_NOCHE_EXPLICITA, colorFondo: '#082A33', fuente: 'vupa' })).toBe(
    TEMAS_GALERIA[0],
  )
  expect(temaGaleriaDe({ colorFondo: '#010203' })).toBeNull()
})

test('en «pro», lo que no tiene aspecto propio se ve sobrio y con su logo', () => {
  const logo = '/logo.png'
  expect(marcaConAmbiente({ logo }, 'pro')).toEqual({ ...TEMA_PRO.marca, logo })
  expect(marcaConAmbiente({ logo }, 'fiesta')).toEqual({ logo })
  // `fichas` alone makes the key non-empty, so «pro» adds nothing.
  expect(marcaConAmbiente({ fichas: 'letra' }, 'pro')).toEqual({ fichas: 'letra' })
})
