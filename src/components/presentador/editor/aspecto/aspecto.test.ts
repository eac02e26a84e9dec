/*
 * Checks that changing the look starts from what is seen and leaves the rest alone. The cases run
 * the pure functions of aspecto on two starting points, the default settings and the same ones in
 * «pro», and look at either the stored marca or the effective one. The difference matters: in
 * «pro» an empty marca shows the white theme.
 */
import { expect, test } from 'vitest'
import { AJUSTES_POR_DEFECTO, type AjustesPresentacion } from '#shared/presentaciones'
import { TEMA_PRO, temaGaleriaDe } from '#shared/temas'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { conLogo, conPareja, conTema, retocar } from './aspecto'

const fiesta: AjustesPresentacion = { ...AJUSTES_POR_DEFECTO }
const pro: AjustesPresentacion = { ...AJUSTES_POR_DEFECTO, ambiente: 'pro' }
const logo = '/logo.png'

test('en «pro» se retoca el tema blanco, que es el que se ve', () => {
  expect(retocar(pro, { fuente: 'mono' }).marca).toEqual({ ...TEMA_PRO.marca, fuente: 'mono' })
  expect(retocar(fiesta, { fuente: 'mono' }).marca).toEqual({ fuente: 'mono' })
})

test('la noche también se puede elegir en «pro»', () => {
  // An empty theme would be read as the white one here, so the night has to be written out for the
  // gallery to recognise it.
  const deNoche = conTema(pro, {})
  expect(temaGaleriaDe(marcaEfectivaDe(deNoche))?.id).toBe('orvane-noche')
  expect(retocar(retocar(fiesta, { fuente: 'mono' }), { fuente: undefined })).not.toHaveProperty('marca')
})

test('poner y quitar el logo no toca lo demás, y sigue al cambiar de tema', () => {
  const conSuLogo = conLogo(pro, logo)
  expect(conSuLogo.marca).toEqual({ logo })
  expect(marcaEfectivaDe(conTema(conSuLogo, { fuente: 'mono' }))).toEqual({ fuente: 'mono', logo })
  expect(marcaEfectivaDe(conTema(conSuLogo, { logo: '/otro.png' })).logo).toBe('/otro.png')
  expect(conLogo(conSuLogo, undefined)).toEqual(pro)
})

test('un texto oscuro no se queda sobre un fondo oscuro', () => {
  expect(conPareja(pro, '#1f5596', '#0b1a2e').marca).not.toHaveProperty('colorTexto')
  const claro = retocar(fiesta, { colorTexto: '#ffffff' })
  expect(conPareja(claro, '#1f5596', '#0b1a2e').marca).toHaveProperty('colorTexto', '#ffffff')
})
