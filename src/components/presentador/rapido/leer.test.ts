/*
 * Checks how brought text is recognised as a table and how file bytes are decoded.
 */
import { expect, test } from 'vitest'
import { decodificar, esTabla } from './leer'

// In the numbered list each tab sits at index 2, too early for a cell.
test.each([
  ['celdas de una hoja', '¿Cuánto es 7 × 8?\t54\t56\t2\r\n2+2\t3\t4\t2\r\n', true],
  ['una columna', 'Madrid\r\nParís\r\n', false],
  ['una lista numerada de un documento', '1.\t¿Capital de Francia?\na)\tMadrid\nb)\tParís', false],
])('%s', (_, texto, es) => expect(esTabla(texto)).toBe(es))

test.each([
  ['UTF-8', Buffer.from('¿León?')],
  ['el CSV de Excel en Windows', Buffer.from('¿León?', 'latin1')],
  ['su «texto Unicode»', Buffer.from('\uFEFF¿León?', 'utf16le')],
])('se lee %s', (_, datos) => expect(decodificar(new Uint8Array(datos).buffer)).toBe('¿León?'))

// The zero bytes survive decoding and cause the throw.
test('un documento de Word no es texto', () =>
  expect(() => decodificar(new Uint8Array(Buffer.from('PK\x03\x04\0\0')).buffer)).toThrow())
