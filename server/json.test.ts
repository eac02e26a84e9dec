import fc from 'fast-check'
import { expect, test } from 'vitest'
import { aJson, deJson, pesoJson, tieneMasPiezas } from './json'

const foto = (n: number) => `data:image/png;base64,${'iVBORw0K'.repeat(n)}`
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

test('lo que va a ocupar se sabe sin escribirlo', () => {
  const documento = { título: 'Año', fotos: [foto(200), { otra: foto(9999) }] }
  expect(pesoJson(documento)).toBe(aJson(documento).length)
})

test('una sola foto puede pesar decenas de megas', () => {
  const enorme = { foto: foto(4_000_000) }
  expect((deJson(aJson(enorme)) as typeof enorme).foto === enorme.foto).toBe(true)
})

test('un texto roto falla como siempre', () => {
  expect(() => deJson(Buffer.from('{"a":'))).toThrow(SyntaxError)
})

test.each([
  [{ texto: ',[{'.repeat(9) }, false],
  [{ texto: `"\\",${',"\\'.repeat(9)}` }, false],
  [{ texto: '\\', lista: [1, 2, 3, 4, 5] }, true],
  [[[], [], []], true],
])('cuenta lo que hay que montar, no lo que dicen los textos: %#', (documento, pasa) => {
  expect(tieneMasPiezas(JSON.stringify(documento), 5)).toBe(pasa)
})
