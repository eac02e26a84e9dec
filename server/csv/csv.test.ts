import { expect, test } from 'vitest'
import { celda } from './csv'

test.each([
  [-1.5, '-1.5'],
  ['-ana', "'-ana"],
  ['\tana', "'\tana"],
  ['＝1+1', "'＝1+1"],
  ['\u200b=1+1', "'\u200b=1+1"],
  ['\xa0 @suma', "'\xa0 @suma"],
  ['=A1;B1', `"'=A1;B1"`],
  ['1,5', '"1,5"'],
  ['dice "hola"', '"dice ""hola"""'],
  ['dos\nlíneas', '"dos\nlíneas"'],
  ['año 2', 'año 2'],
])('la celda de %j es %s', (x, texto) => {
  expect(celda(x)).toBe(texto)
})
