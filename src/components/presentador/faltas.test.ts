/*
 * Pairs lists of slides with the exact notice avisoFaltas must give, or null when nothing is
 * missing. The rows climb from no fault to one with its reason, then several listed by number,
 * then seven, where just the count is left.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { avisoFaltas } from './faltas'

const buena = { tipo: 'nube', titulo: '¿Qué tal?' }
const sinTitulo = { tipo: 'nube', titulo: ' ' }
const sinMarcar = {
  tipo: 'eleccion',
  titulo: '¿Dónde?',
  puntos: 1000,
  opciones: [{ texto: 'Aquí' }, { texto: 'Allí' }],
  correctas: [],
}

test.each([
  [null, [buena]],
  ['Falta algo en la diapositiva 2. Marca la opción correcta.', [buena, sinMarcar]],
  [
    'Falta algo en la diapositiva 1. Escribe en el panel qué hay que dibujar.',
    [{ tipo: 'dibujo', titulo: 'Dibuja', consigna: ' ' }],
  ],
  ['Falta algo en las diapositivas 1, 2 y 4.', [sinTitulo, sinMarcar, buena, sinTitulo]],
  ['Falta algo en 7 diapositivas.', Array(7).fill(sinTitulo)],
])('%s', (aviso, diapositivas) => expect(avisoFaltas(diapositivas as Diapositiva[])).toBe(aviso))
