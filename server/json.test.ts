/*
 * Compares the project's own JSON writer and reader with the standard ones, using random documents
 * and then the cases that set them apart: lists written in chunks, generators read on demand, size
 * known beforehand and very large images.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import { aJson, deJson, pesoJson, tieneMasPiezas, trozosJson } from './json'

const foto = (n: number) => `data:image/png;base64,${'iVBORw0K'.repeat(n)}`
/**
 * The fixed cases put a long image next to quotes, backslashes and non-ASCII signs, where escaping
 * or byte length changes.
 */
const texto = fc.oneof(
  fc.string({ unit: 'binary' }),
  fc.constantFrom(
    foto(0),
    foto(200),
    `«${foto(200)}»`,
    `${foto(200)}"`,
    `"${foto(200)}`,
    `\\"${foto(200)}\\`,
  ),
)
const documentos = fc.letrec(ir => ({
  valor: fc.oneof(texto, fc.integer(), fc.constant(null), ir('lista'), ir('registro')),
  lista: fc.array(ir('valor')),
  registro: fc.dictionary(texto, ir('valor')),
}))

test('escribe lo mismo que JSON.stringify y lo lee igual que JSON.parse', () => {
  fc.assert(
    fc.property(documentos.valor, documento => {
      const json = JSON.stringify(documento)
      expect(aJson(documento).toString()).toBe(json)
      expect(deJson(Buffer.from(json))).toEqual(JSON.parse(json))
    }),
  )
})

test('una lista larga sale a trozos; la que da un generador se lee a medida que sale', () => {
  const filas = Array.from({ length: 5000 }, (_, id) => ({ id, titulo: 'Año' }))
  let leidas = 0
  function* leer() {
    for (const fila of filas) {
      leidas++
      yield fila
    }
  }
  const trozos = [...trozosJson({ filas })]
  expect(Math.max(...trozos.map(t => t.length))).toBeLessThan(10_000)
  // A Buffer goes in as it is: the space after its colon survives.
  const json = aJson({ escrito: Buffer.from('{"a": 1}'), filas: leer() }).toString()
  expect(json).toBe(`{"escrito":{"a": 1},"filas":${JSON.stringify(filas)}}`)
  const alPedirla = trozosJson(leer())
  // Calling leer has not run its body yet, so the count restarts before the first row is read.
  leidas = 0
  alPedirla.next()
  expect(leidas).toBe(1)
})

test('lo que va a ocupar se sabe sin escribirlo', () => {
  const documento = { título: 'Año', fotos: [foto(200), { otra: foto(9999) }] }
  // The size is in bytes, so "ñ" counts as two.
  expect(pesoJson(documento)).toBe(aJson(documento).length)
})

test('una sola foto puede pesar decenas de megas', () => {
  const enorme = { foto: foto(4_000_000) }
  // Compared outside expect, so a failure does not print 32 million characters.
  expect((deJson(aJson(enorme)) as typeof enorme).foto === enorme.foto).toBe(true)
})

test('un texto roto falla como siempre', () => {
  expect(() => deJson(Buffer.from('{"a":'))).toThrow(SyntaxError)
})

// Brackets, commas and escaped quotes inside a text do not count. In the third case the text ends
// in an escaped backslash, so the next quote does close it and the list counts.
test.each([
  [{ texto: ',[{'.repeat(9) }, false],
  [{ texto: `"\\",${',"\\'.repeat(9)}` }, false],
  [{ texto: '\\', lista: [1, 2, 3, 4, 5] }, true],
  [[[], [], []], true],
])('cuenta lo que hay que montar, no lo que dicen los textos: %#', (documento, pasa) => {
  expect(tieneMasPiezas(JSON.stringify(documento), 5)).toBe(pasa)
})
