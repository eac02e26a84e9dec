/*
 * Checks that titles match whatever the accents, case or outer spaces, and that a search reaches
 * the address encoded.
 */
import { expect, test } from 'vitest'
import { coincideTitulo, rutaBusqueda } from './busqueda'

test.each([
  ['Camión', 'camion', true],
  ['Fin de año', ' ANO', true],
  ['Lo que sea', '  ', true],
  ['Dos palabras', 'dos  palabras', false],
  ['Ríos', 'mares', false],
])('«%s» se encuentra con «%s»: %s', (titulo, consulta, si) => {
  expect(coincideTitulo(titulo, consulta)).toBe(si)
})

test('la búsqueda llega entera a su página', () => {
  expect(rutaBusqueda('  ¿a & b? ')).toBe('/app/presentaciones?buscar=%C2%BFa%20%26%20b%3F')
  // Spaces alone trim to nothing, so no parameter is added.
  expect(rutaBusqueda('  ')).toBe('/app/presentaciones')
})
