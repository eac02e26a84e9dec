import { expect, test } from 'vitest'
import type { Diapositiva } from './diapositivas'
import { problemaParaPresentar } from './presentar'

const pregunta = (correcta: string) => ({ opciones: [{ id: 'a' }, { id: 'b' }], correcta })
const problema = (...diapositivas: object[]) =>
  problemaParaPresentar({ diapositivas: diapositivas as Diapositiva[] })

test.each([
  ['escribe el reto de la caza de fotos.', { tipo: 'foto', reto: ' ' }],
  ['añade al menos una pista.', { tipo: 'busqueda', pistas: [] }],
  [
    'la pregunta de la pista 2 necesita 2 opciones y la correcta marcada.',
    { tipo: 'busqueda', pistas: [{ pregunta: pregunta('a') }, { pregunta: pregunta('') }] },
  ],
  [
    'marca en la imagen la zona correcta (o quita los puntos).',
    { tipo: 'pin', puntos: 1000, zonaCorrecta: null },
  ],
  ['el máximo debe ser mayor que el mínimo.', { tipo: 'deslizador', min: 5, max: 5 }],
  ['el máximo debe ser mayor que el mínimo.', { tipo: 'cuadrante', min: 5, max: 0 }],
])('%s', (frase, d) => {
  expect(problema({ tipo: 'nube' }, d, { tipo: 'foto', reto: '' })).toBe(`Diapositiva 2: ${frase}`)
})

test('lo que se puede jugar no tiene problema', () => {
  const pin = { tipo: 'pin', puntos: 0, zonaCorrecta: null }
  const busqueda = { tipo: 'busqueda', pistas: [{ pregunta: null }, { pregunta: pregunta('b') }] }
  expect(
    problema(pin, busqueda, { tipo: 'foto', reto: 'Algo rojo' }, { tipo: 'eleccion', opciones: [] }),
  ).toBeNull()
})
