import { expect, test } from 'vitest'
import { detectarSeparador, indicesCorrectas, leerCsv } from './csv'

async function leer(texto: string) {
  const filas = []
  for await (const fila of leerCsv(texto, ';')) filas.push(fila)
  return filas
}

test('una celda entre comillas lleva saltos, separadores y comillas', async () => {
  expect(await leer('\uFEFFa; "b;""c""\r\nd"e;f"g"\r\r\n;\n"";h\n"i')).toEqual([
    { linea: 1, celdas: ['a', 'b;"c"\r\nde', 'f"g"'] },
    { linea: 5, celdas: ['', 'h'] },
    { linea: 6, celdas: ['i'] },
  ])
})

test('una fila interminable se lee con pausas, y de ella quedan las primeras celdas y la última', async () => {
  let pasanOtros = false
  setImmediate(() => {
    pasanOtros = true
  })
  const [fila] = await leer(`¿?;a;b${';x'.repeat(200_000)};2`)
  expect(fila?.celdas).toEqual(['¿?', 'a', 'b', ...Array(46).fill('x'), '2'])
  expect(pasanOtros).toBe(true)
})

test.each([
  ['\n"a,b,c";d', ';'],
  ['a;b;c,d,e', ';'],
  ['a,b,c;d', ','],
  ['a\tb,c', '\t'],
  ['a', ';'],
])('el separador de %j es %j', (texto, separador) => {
  expect(detectarSeparador(texto)).toBe(separador)
})

test.each([
  ['1,3', [1, 3]],
  ['A + c/c', [1, 3]],
  ['2 Y b', [2]],
  ['', []],
  ['0', null],
  ['1,y,2', null],
  ['g', null],
])('la correcta %j son las columnas %j', (celda, columnas) => {
  expect(indicesCorrectas(celda)).toEqual(columnas)
})
