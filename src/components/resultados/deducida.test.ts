/*
 * Checks which slide the saved results are drawn with. When the report carries the played slide,
 * that one wins and takes the report's options; otherwise one is deduced from the results, with
 * ids standing in for names and a range worked out from the values.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import type { Resultados } from '#shared/resultados'
import { diapositivaParaResultados } from './deducida'

/**
 * Leaves out `jugada` and `opciones`, so using it as is forces the deduction; a test spreads them
 * on top to take the other path.
 */
const deInforme = (resultados: Resultados, tipo: DiapositivaInforme['tipo'] = 'sondeo') =>
  ({
    indice: 0,
    titulo: 'Entonces',
    tipo,
    respuestas: 3,
    acierto: null,
    resultados,
  }) satisfies DiapositivaInforme

test('los resultados se dibujan con la diapositiva que se jugó', () => {
  const conteo: Resultados = { tipo: 'conteo', conteo: { a: 2, b: 1 } }
  const opciones = [
    { id: 'a', texto: 'París' },
    { id: 'b', texto: 'Roma' },
  ]
  const jugada: Diapositiva = {
    id: 'x',
    titulo: '¿Capital de Francia?',
    tipo: 'eleccion',
    tiempo: 20,
    puntos: 1000,
    opciones: [],
    correctas: ['a'],
    multiple: false,
  }
  // The played slide has an empty option list here, so the expected options can only come from the
  // report.
  const d = { ...deInforme(conteo, 'eleccion'), opciones, jugada }
  expect(diapositivaParaResultados(d)).toEqual({ ...jugada, opciones })
  expect(diapositivaParaResultados(deInforme(conteo, 'eleccion'))).toMatchObject({
    id: 'informe-0',
    tipo: 'eleccion',
    titulo: 'Entonces',
    opciones: [
      { id: 'a', texto: 'a' },
      { id: 'b', texto: 'b' },
    ],
  })
})

// In «escala», `a` has no votes and is skipped. The votes of `b`, [1, 0, 1], average position 1;
// its mean of 4 puts the first grade at 4 - 1 = 3, and three grades end at 5. The other two ranges
// stretch from 0 to the highest value, 71 and 20.
test.each<[DiapositivaInforme['tipo'], Resultados, object]>([
  ['deslizador', { tipo: 'numerico', valores: [40, 71], media: 55.5 }, { min: 0, max: 71 }],
  [
    'escala',
    { tipo: 'escalas', medias: { a: 0, b: 4 }, distribucion: { a: [0, 0, 0], b: [1, 0, 1] } },
    { min: 3, max: 5, afirmaciones: [{ id: 'a' }, { id: 'b' }] },
  ],
  [
    'cuadrante',
    { tipo: 'cuadrante', medias: { a: { x: 2, y: 20 } }, puntos: {} },
    { min: 0, max: 20, elementos: [{ id: 'a' }] },
  ],
])('sin la diapositiva, los resultados de «%s» dicen entre qué valores iba', (tipo, resultados, esperada) => {
  expect(diapositivaParaResultados(deInforme(resultados, tipo))).toMatchObject(esperada)
})
