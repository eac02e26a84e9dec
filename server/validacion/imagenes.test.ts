/*
 * Fixes the borders of the image checks: which paths and formats pass, and the exact byte at which
 * an image becomes too big. The images are built at the size each case needs, so their content
 * does not matter, except in the SVG ones, where the text is what gets examined.
 */
import { expect, test } from 'vitest'
import { comprobarFoto, comprobarImagen, comprobarLogo, esDibujo } from './imagenes'

const imagen = (formato: string, bytes: number) =>
  `data:image/${formato};base64,${Buffer.alloc(bytes).toString('base64')}`
const svg = (texto: string) => `data:image/svg+xml;base64,${Buffer.from(texto).toString('base64')}`

// The limit is 400 × 1024 = 409,600 bytes, tested on both sides.
test.each([
  ['/logo.png', 'ok'],
  ['/imagenes/0123456789abcdef', 'no_valida'],
  ['//otro.sitio/logo.png', 'no_valida'],
  ['/con espacio.png', 'no_valida'],
  [`/${'a'.repeat(501)}`, 'no_valida'],
  ['https://otro.sitio/logo.png', 'no_valida'],
  ['', 'no_valida'],
  [null, 'no_valida'],
  [imagen('webp', 409_600), 'ok'],
  [imagen('png', 409_601), 'grande'],
  [imagen('gif', 3), 'no_valida'],
  [svg('<svg/>'), 'no_valida'],
  [`${imagen('png', 3)}\n`, 'no_valida'],
  ['data:image/png;base64,AA=A', 'no_valida'],
])('imagen %#: %s', (x, estado) => {
  expect(comprobarImagen(x)).toBe(estado)
})

// The handler must be found after a space, a slash or a quote, and in capitals too.
test.each([
  [svg('<svg><path d="M0 0"/></svg>'), 'ok'],
  [svg('<svg onload="x()">'), 'peligroso'],
  [svg('<svg/onload=x()>'), 'peligroso'],
  [svg('<svg id="a"ONLOAD = x()>'), 'peligroso'],
  [svg('<svg><SCRIPT>x()</script></svg>'), 'peligroso'],
  [svg('<a href="JavaScript:x()">'), 'peligroso'],
  [imagen('svg+xml', 204_800), 'ok'],
  [imagen('svg+xml', 204_801), 'grande'],
])('logo %#: %s', (x, estado) => {
  expect(comprobarLogo(x)).toBe(estado)
})

test('la foto de una caza pesa como mucho 600 KB; de un dibujo cuenta el texto', () => {
  expect(comprobarFoto(imagen('jpeg', 614_400))).toBe('ok')
  expect(comprobarFoto(imagen('jpeg', 614_401))).toBe('grande')
  // At 900,000 bytes the text is already too long to be decoded, so only its header decides; the
  // 614,401 case above is still short enough to be decoded and counted.
  expect(comprobarFoto(imagen('jpeg', 900_000))).toBe('grande')
  expect(comprobarFoto(imagen('gif', 900_000))).toBe('no_valida')
  const cabecera = 'data:image/png;base64,'
  // The header counts too, so it is subtracted to reach exactly 307,200 characters.
  expect(esDibujo(cabecera + 'A'.repeat(307_200 - cabecera.length))).toBe(true)
  expect(esDibujo(cabecera + 'A'.repeat(307_201 - cabecera.length))).toBe(false)
  expect(esDibujo(imagen('webp', 3))).toBe(false)
})
