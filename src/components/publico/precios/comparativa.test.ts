/*
 * Fixes the whole comparison table as text, one line per row, so a change in the limits, the
 * wording or the order of plans shows up here.
 */
import { expect, test } from 'vitest'
import { textos } from '../textos/es'
import { filasComparativa } from './TablaComparativa'

test('la tabla dice lo que el servidor deja hacer en cada plan', () => {
  const escribir = (celda: boolean | string) => (typeof celda === 'string' ? celda : celda ? 'sí' : 'no')
  const filas = filasComparativa(textos.precios.comparativa, 'es')
  expect(filas.map(({ clave, celdas }) => [clave, ...celdas.map(escribir)].join(' | '))).toEqual([
    'personas | Hasta 50 | Hasta 300 | Hasta 1000 | A medida',
    'presentaciones | 5 | Sin límite | Sin límite | Sin límite',
    'tiposPregunta | sí | sí | sí | sí',
    'modos | Clásico, Carrera y Tira y afloja | Los 11 | Los 11 | Los 11',
    'csv | sí | sí | sí | sí',
    'local | sí | sí | sí | sí',
    'marca | no | sí | sí | sí',
    'informes | no | sí | sí | sí',
    'formulario | no | sí | sí | sí',
    'sinMarca | no | sí | sí | sí',
    'colaboradores | no | Hasta 2 | Hasta 10 | Sin límite',
    'instalacion | no | no | no | sí',
  ])
  // The texts are still the Spanish ones; only the number format changes with the language. Row 0
  // is personas and cell 2 the third plan, hence 1,000 with a comma.
  expect(filasComparativa(textos.precios.comparativa, 'en')[0]?.celdas[2]).toBe('Hasta 1,000')
})
