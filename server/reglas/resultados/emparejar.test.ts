/*
 * Checks `conOpcionesDe`, which rewrites results counted on an earlier slide with the option ids
 * of the slide that repeats it. Each case gives the old slide, the new one, the old results and
 * the results expected after the renaming.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { conOpcionesDe } from './emparejar'

const base = { id: 'd', titulo: '', tiempo: null, puntos: 0 }
const lista = (...opciones: [id: string, texto: string][]) => opciones.map(([id, texto]) => ({ id, texto }))
const sondeo = (...opciones: [id: string, texto: string][]): Diapositiva => ({
  ...base,
  tipo: 'sondeo',
  multiple: false,
  opciones: lista(...opciones),
})
const ordenar = (...elementos: [id: string, texto: string][]): Diapositiva => ({
  ...base,
  tipo: 'ordenar',
  elementos: lista(...elementos),
})

// In the first case `b` has no counterpart, so it keeps its id and its vote, and the new `z` gets
// no entry. In the second, `a` exists on both slides and is never matched by text. In the third, a
// new option is used up once paired, so `a` becomes `x` and `b` becomes `y`.
test.each<[string, Diapositiva, Diapositiva, Resultados, Resultados]>([
  [
    'una encuesta hecha de nuevo se reconoce por sus textos; lo nuevo no está y lo quitado aún cuenta',
    sondeo(['a', 'Sí'], ['b', 'A veces'], ['c', 'No']),
    sondeo(['x', 'no '], ['y', 'SI'], ['z', 'Ya la uso']),
    { tipo: 'conteo', conteo: { a: 8, b: 1, c: 2 }, correctas: ['a'] },
    { tipo: 'conteo', conteo: { y: 8, b: 1, x: 2 }, correctas: ['y'] },
  ],
  [
    'el mismo id es la misma opción, se escriba como se escriba',
    sondeo(['a', 'Sí'], ['b', 'No']),
    sondeo(['a', 'No'], ['c', 'Sí']),
    { tipo: 'conteo', conteo: { a: 8, b: 2 } },
    { tipo: 'conteo', conteo: { a: 8, b: 2 } },
  ],
  [
    'dos iguales se reparten, y lo que no dice nada no se parece a nada',
    sondeo(['a', 'Sí'], ['b', 'Sí'], ['c', '']),
    sondeo(['x', 'Sí'], ['y', 'Sí'], ['z', '']),
    { tipo: 'conteo', conteo: { a: 1, b: 2, c: 3 } },
    { tipo: 'conteo', conteo: { x: 1, y: 2, c: 3 } },
  ],
  [
    'un orden repetido, que en la sala lleva otros ids',
    ordenar(['a', 'Uno'], ['b', 'Dos']),
    ordenar(['x', 'Uno'], ['y', 'Dos']),
    { tipo: 'orden', puntuacion: { a: 3, b: 1 }, correcto: ['a', 'b'] },
    { tipo: 'orden', puntuacion: { x: 3, y: 1 }, correcto: ['x', 'y'] },
  ],
])('%s', (_, antes, ahora, resultados, contados) => {
  // The new slide is passed first, although each case lists the old one first.
  expect(conOpcionesDe(ahora, antes, resultados)).toEqual(contados)
})
