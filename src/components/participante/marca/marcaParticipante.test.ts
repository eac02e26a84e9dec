/*
 * Fixes how a brand is filtered for the phone: the text colour over a background, its lighter
 * shade, which colours count and which logos pass. The sweep of greys asks `seLee` for legibility;
 * the others compare with written results.
 */
import { expect, test } from 'vitest'
import { seLee } from '@/components/comun/color'
import { aclararColor, type FichaMarca, marcaParticipante, textoFicha } from './marcaParticipante'

test('el texto es blanco donde de verdad se lee', () => {
  // The first two greys are one step apart and fall on either side of the limit for white. `map`
  // also passes the index, so a second parameter in `textoFicha` would receive it.
  expect(['#767676', '#777777', '#D4F55A', '#0B4F5C'].map(textoFicha)).toEqual([
    '#FFFFFF',
    '#000000',
    '#0A2530',
    '#FFFFFF',
  ])
  // Halfway to white in each channel: 0 becomes 128, or 80 in hexadecimal, and 9B, which is 155,
  // becomes 205, or cd.
  expect([aclararColor('#000000'), aclararColor('#FF9BD2')]).toEqual(['#808080', '#ffcde9'])
})

test('una respuesta se lee con cualquier color, también en los grises donde no llegan ni blanco ni tinta', () => {
  for (let gris = 0; gris < 256; gris++) {
    // Without the padding, 10 would give #aaa, a much lighter grey than #0a0a0a.
    const color = `#${gris.toString(16).padStart(2, '0').repeat(3)}`
    const { fondo, texto } = marcaParticipante({ coloresRespuestas: [color] }).fichas[0] as FichaMarca
    expect(seLee(texto, fondo), color).toBe(true)
  }
})

test('los colores que no valen se saltan y el siguiente ocupa su sitio', () => {
  const { fichas, personalizadas } = marcaParticipante({ coloresRespuestas: ['rojo', '#1D4ED8'] })
  expect(personalizadas).toBe(true)
  expect(fichas[0]).toEqual({ fondo: '#1D4ED8', texto: '#FFFFFF', claro: '#8ea7ec' })
  // One valid colour changes only the first; the rest stay as they are without a brand.
  expect(fichas.slice(1)).toEqual(marcaParticipante().fichas.slice(1))
})

// The pattern for embedded images ignores case and `startsWith` doesn't, hence the different fate
// of the two in capitals.
test.each([
  ['/logo.png', true],
  ['https://ejemplo.com/l.png', true],
  ['DATA:IMAGE/JPG;base64,x', true],
  ['HTTPS://ejemplo.com/l.png', false],
  ['http://ejemplo.com/l.png', false],
  ['data:text/html;x', false],
])('el logo %s vale: %s', (logo, vale) => expect(marcaParticipante({ logo }).logo !== null).toBe(vale))
