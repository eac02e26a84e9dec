/*
 * Renders TextoRico to static HTML in English and compares the markup, covering each kind of mark,
 * nesting, unclosed brackets and empty text.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { TextoRico } from './TextoRico'

/**
 * Class attributes are stripped so that a change of style does not break the cases.
 */
const dibujar = (texto: string, vars?: Record<string, string>) =>
  renderToStaticMarkup(<TextoRico texto={texto} idioma="en" {...(vars && { vars })} />).replace(
    / class="[^"]*"/g,
    '',
  )

// With no closing pair, [[x cannot be a key, so the link pattern matches from the first bracket
// and keeps the inner one as text.
test.each([
  [
    'Pulsa **Crear** o elige una **plantilla**.',
    'Pulsa <strong>Crear</strong> o elige una <strong>plantilla</strong>.',
  ],
  ['[[Espacio]] y `velmot.db`', '<kbd>Espacio</kbd> y <code>velmot.db</code>'],
  ['Click __Nueva__ (New)', 'Click <strong lang="es">Nueva</strong> (New)'],
  ['[Empieza](/registro)', '<a href="/en/registro">Empieza</a>'],
  ['[Demo](/presentar/demo-vupa)', '<a href="/presentar/demo-vupa">Demo</a>'],
  ['[Fuera](https://otra.web/a)', '<a href="https://otra.web/a" rel="noopener noreferrer">Fuera</a>'],
  ['[Fuera](//otra.web)', '<a href="//otra.web">Fuera</a>'],
  ['[[x [y](/z)', '<a href="/z">[x [y</a>'],
  ['**[a](/b)**', '<strong>[a](/b)</strong>'],
  ['Un [corchete] y **dos\nlíneas**', 'Un [corchete] y **dos\nlíneas**'],
  ['', ''],
])('%s', (texto, html) => {
  expect(dibujar(texto)).toBe(html)
})

// A gap without a value, {nada}, stays as written.
test('los huecos se llenan antes de buscar marcas', () => {
  expect(dibujar('[{correo}](mailto:{correo}) {nada}', { correo: 'a@b.es' })).toBe(
    '<a href="mailto:a@b.es">a@b.es</a> {nada}',
  )
})
