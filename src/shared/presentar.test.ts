/*
 * Checks which slides stop a presentation from being shown and with what sentence, and which blank
 * options are dropped. The slides are partial objects cast to the full type, so they carry few
 * fields beyond those under test.
 */
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe } from './diapositivas'
import { problemaParaPresentar, sinOpcionesVacias } from './presentar'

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
  // The faulty slide sits between a sound one and another faulty one, so the number must count
  // from one and the search must stop at the first problem.
  expect(problema({ tipo: 'nube' }, d, { tipo: 'foto', reto: '' })).toBe(`Diapositiva 2: ${frase}`)
})

test('lo que se puede jugar no tiene problema', () => {
  const pin = { tipo: 'pin', puntos: 0, zonaCorrecta: null }
  const busqueda = { tipo: 'busqueda', pistas: [{ pregunta: null }, { pregunta: pregunta('b') }] }
  expect(
    problema(pin, busqueda, { tipo: 'foto', reto: 'Algo rojo' }, { tipo: 'eleccion', opciones: [] }),
  ).toBeNull()
})

test.each([
  ['los huecos no se juegan', 'ab__', 'a', 'ab'],
  ['la buena se queda, aunque no tenga texto', 'ab__', '2', 'ab2'],
  ['con una sola escrita se quedan todas', 'a___', 'a', 'a123'],
  ['una imagen basta', 'a_*_', 'a', 'a2'],
])('%s', (_, escritas, buena, quedan) => {
  // Each character is one option: a letter is written text, `_` is blank text with its index as
  // id, and `*` has an image but no text. So `ab__` gives ids a, b, 2, 3, and marking 2 as correct
  // keeps ab2.
  const opciones = [...escritas].map((c, i) => {
    if (c === '*') return { id: `${i}`, texto: '', imagen: 'data:,' }
    return c === '_' ? { id: `${i}`, texto: ' ' } : { id: c, texto: c }
  })
  const d = { tipo: 'eleccion', opciones, correctas: [buena] } as unknown as DiapositivaDe<'eleccion'>
  const ids = sinOpcionesVacias(d).opciones.map(o => o.id)
  expect(ids.join('')).toBe(quedan)
})
