import { expect, test } from 'vitest'
import { esTabla } from './leer'

test.each([
  ['celdas de una hoja', '¿Cuánto es 7 × 8?\t54\t56\t2\r\n2+2\t3\t4\t2\r\n', true],
  ['una columna', 'Madrid\r\nParís\r\n', false],
  ['una lista numerada de un documento', '1.\t¿Capital de Francia?\na)\tMadrid\nb)\tParís', false],
  ['nada', ' \n', false],
])('%s', (_, texto, es) => expect(esTabla(texto)).toBe(es))
