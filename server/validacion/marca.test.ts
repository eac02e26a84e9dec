/*
 * Pins down what normalizarMarca accepts, refuses and drops. A table pairs an expected message
 * with an input that must cause it, and the message doubles as the test's name. The second test
 * covers the accepted side: lowercase colours, unknown keys left out, and undefined when nothing
 * is left to keep.
 */
import { expect, test } from 'vitest'
import { normalizarMarca } from './marca'

test.each([
  ['«marca» debe ser un objeto.', []],
  [
    'El logo pesa demasiado (máximo 200 KB).',
    { logo: `data:image/png;base64,${'A'.repeat(280_000)}`, fuente: 'x' },
  ],
  ['El logo debe ser una imagen PNG, JPEG, WebP o SVG.', { logo: 'logo.png' }],
  [
    'El logo SVG no puede llevar scripts ni manejadores de eventos.',
    { logo: `data:image/svg+xml;base64,${btoa('<svg onload=x>')}` },
  ],
  ['«colorFondo» debe ser un color #RRGGBB.', { colorFondo: '#fff' }],
  ['«coloresRespuestas» debe ser una lista de hasta 6 colores #RRGGBB.', { coloresRespuestas: null }],
  [
    'Estilo de barras no disponible. Usa solido, degradado, rayas, redondeado.',
    { estiloBarras: 'constructor' },
  ],
  ['Tipo de letra no disponible. Usa vupa, moderna, clasica, redondeada, mono, inter.', { fuente: 'comic' }],
  ['Estilo de fichas no disponible. Usa forma, letra o texto.', { fichas: 'emoji' }],
])('%s', (message, x) => {
  // Compares the whole message; toThrow with a plain string would also accept a fragment. The
  // heavy logo comes with a wrong fuente, so that row also proves the logo is reported first.
  expect(() => normalizarMarca(x)).toThrow(expect.objectContaining({ message }))
})

test('una marca se guarda en minúsculas y sin lo que está vacío', () => {
  // toStrictEqual also fails on keys holding undefined, so absent fields must be really gone, not
  // just empty.
  expect(
    normalizarMarca({ colorFondo: '#FBFAF5', coloresRespuestas: ['#ABCDEF'], fichas: 'letra', x: 1 }),
  ).toStrictEqual({
    colorFondo: '#fbfaf5',
    coloresRespuestas: ['#abcdef'],
    fichas: 'letra',
  })
  // Nothing here changes the look: blanks, an empty list and «forma» are dropped one by one, and
  // the empty object left over becomes undefined.
  expect(
    normalizarMarca({ logo: '', colorFondo: '', coloresRespuestas: [], fichas: 'forma' }),
  ).toBeUndefined()
  expect(normalizarMarca(null)).toBeUndefined()
})
