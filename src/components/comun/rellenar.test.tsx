/*
 * Checks the string filler and the node filler, the latter through its rendered HTML.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { interpolarNodos, rellenar } from './rellenar'

test('cada valor va a su hueco tal cual, y no se vuelve a mirar', () => {
  expect(rellenar('{a} de {b}, {constructor}', { a: '$& {b}', b: 2 })).toBe('$& {b} de 2, {constructor}')
})

test('un hueco puede ser un elemento', () => {
  // The zero must still be printed: only empty strings are dropped from the pieces.
  const html = (texto: string) => renderToStaticMarkup(interpolarNodos(texto, { plan: <b>Pro</b>, n: 0 }))
  expect(html('{n} con {plan}, {otro}.')).toBe('0 con <b>Pro</b>, {otro}.')
  expect(html('Nada')).toBe('Nada')
})
