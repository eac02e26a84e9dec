/*
 * Tries validarRespuesta in three ways: a table of answers with their expected result, random
 * slides with random answers, and huge inputs timed by CPU. In all of them the slide goes through
 * normalizarDiapositiva first, so a row can name only the fields that matter to it. The random
 * test also validates each accepted answer a second time and expects the same text, and then
 * demands a minimum share of accepted answers so that this check has something to work on.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import { type Diapositiva, listaDe } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import { diapositivaCasiBuena } from './casi-bueno-de-prueba'
import { normalizarDiapositiva } from './diapositivas'
import { validarRespuesta } from './respuestas'

/**
 * The same three ids serve as options, elements and statements, depending on the slide.
 */
const abc = [{ id: 'a' }, { id: 'b' }, { id: 'c' }]
const PNG = 'data:image/png;base64,AAAA'
/**
 * The stray spaces are there to be cleaned and y sits right on the upper limit. Whatever is passed
 * in replaces those fields, which also lets the random test turn a generated point into a note.
 */
const nota = (x = {}) => ({ texto: ' Una  idea ', x: 0.5, y: 1, ...x })

/** Cada fila: la diapositiva, lo que llega y lo que queda; null, nada. */
test.each<[Record<string, unknown>, object, object | null]>([
  [{ tipo: 'eleccion', opciones: abc }, { opciones: ['a', 'a'] }, { opciones: ['a'] }],
  [{ tipo: 'eleccion', opciones: abc }, { opciones: ['a', 'b'] }, null],
  [{ tipo: 'eleccion', opciones: abc }, { tipo: 'sondeo', opciones: ['a'] }, null],
  [
    { tipo: 'sondeo', opciones: abc, multiple: true },
    { opciones: ['c', 'a', 'c'] },
    { opciones: ['c', 'a'] },
  ],
  [{ tipo: 'sondeo', opciones: abc, multiple: true }, { opciones: [] }, null],
  [{ tipo: 'sondeo', opciones: abc, multiple: true }, { opciones: ['a', 'constructor'] }, null],
  [{ tipo: 'verdadero_falso' }, { valor: false, x: 1 }, { valor: false }],
  [{ tipo: 'verdadero_falso' }, { valor: 'false' }, null],
  [{ tipo: 'escribe', maxCaracteres: 4 }, { texto: '  El\n\n4  ' }, { texto: 'El 4' }],
  [{ tipo: 'escribe', maxCaracteres: 4 }, { texto: 'Cinco' }, null],
  [{ tipo: 'abierta' }, { texto: ' \t ' }, null],
  [{ tipo: 'ordenar', elementos: abc }, { orden: ['c', 'a', 'b'] }, { orden: ['c', 'a', 'b'] }],
  [{ tipo: 'ordenar', elementos: abc }, { orden: ['c', 'a', 'a'] }, null],
  [{ tipo: 'ranking', opciones: abc }, { orden: ['c', 'a'] }, null],
  [{ tipo: 'deslizador', max: 10 }, { valor: 3.33 }, { valor: 3.33 }],
  [{ tipo: 'deslizador', max: 10 }, { valor: 11 }, null],
  [{ tipo: 'nube', maxPalabras: 2 }, { palabras: [' sol ', '', 3, 'mar'] }, { palabras: ['sol', 'mar'] }],
  [{ tipo: 'nube' }, { palabras: ['sol', 'mar'] }, null],
  [{ tipo: 'nube' }, { palabras: ['a'.repeat(26)] }, null],
  [
    { tipo: 'escala', afirmaciones: abc },
    { valores: { a: 1, b: 5, c: 3, d: 9 } },
    { valores: { a: 1, b: 5, c: 3 } },
  ],
  [{ tipo: 'escala', afirmaciones: abc }, { valores: { a: 1, b: 5 } }, null],
  [
    { tipo: 'escala', afirmaciones: abc },
    { valores: { a: 1, b: 5 }, parcial: true },
    { valores: { a: 1, b: 5 } },
  ],
  [{ tipo: 'escala', afirmaciones: abc }, { valores: { a: 1, b: 6 }, parcial: true }, null],
  [{ tipo: 'escala', afirmaciones: abc }, { valores: {}, parcial: true }, null],
  [{ tipo: 'escala', afirmaciones: abc }, { valores: { a: 1, b: 6, c: 3 } }, null],
  [{ tipo: 'reparte100', opciones: abc }, { reparto: { a: 60, b: 40 } }, { reparto: { a: 60, b: 40, c: 0 } }],
  [{ tipo: 'reparte100', opciones: abc }, { reparto: { a: 101 } }, null],
  [{ tipo: 'reparte100', opciones: abc }, { reparto: { a: 2.5 } }, null],
  [{ tipo: 'reparte100', opciones: abc }, { reparto: { a: 50, b: -1 } }, null],
  [{ tipo: 'reparte100', opciones: abc }, { reparto: {} }, null],
  [
    { tipo: 'cuadrante', elementos: abc },
    { posiciones: { b: { x: 0, y: 10, z: 1 }, z: 3 } },
    { posiciones: { b: { x: 0, y: 10 } } },
  ],
  [{ tipo: 'cuadrante', elementos: [...abc, { id: '__proto__' }] }, { posiciones: {} }, null],
  [{ tipo: 'cuadrante', elementos: abc }, { posiciones: { a: { x: 1, y: 1 }, b: { x: 1, y: 11 } } }, null],
  [{ tipo: 'dibujo' }, { imagen: PNG }, { imagen: PNG }],
  [{ tipo: 'dibujo' }, { imagen: '/fondo.png' }, null],
  [{ tipo: 'pin' }, { pines: [{ x: 0, y: 1, z: 1 }] }, { pines: [{ x: 0, y: 1 }] }],
  [
    { tipo: 'pin' },
    {
      pines: [
        { x: 0, y: 1 },
        { x: 0, y: 1 },
      ],
    },
    null,
  ],
  [{ tipo: 'pin' }, { pines: [null] }, null],
  [
    { tipo: 'pizarra' },
    { notas: [nota({ color: 'rojo' })] },
    { notas: [nota({ texto: 'Una idea', color: 'limon' })] },
  ],
  [{ tipo: 'pizarra' }, { notas: [nota(), nota({ texto: 'a'.repeat(61) })] }, null],
  [{ tipo: 'pizarra' }, { notas: [null] }, null],
  [{ tipo: 'foto' }, { imagen: PNG, pistaId: 'a' }, { imagen: PNG }],
  [{ tipo: 'foto' }, {}, null],
  [
    { tipo: 'busqueda', pistas: [] },
    { codigo: ' ABC2 ', opcion: 'a' },
    { codigo: 'abc2', opcion: 'a' },
  ],
  [
    { tipo: 'busqueda', pistas: [] },
    { pistaId: 'a', imagen: PNG },
    { pistaId: 'a', imagen: PNG },
  ],
  [{ tipo: 'busqueda', pistas: [] }, { codigo: 'a'.repeat(41) }, null],
  [{ tipo: 'busqueda', pistas: [] }, { pistaId: 'a', imagen: 'x' }, null],
  [{ tipo: 'busqueda', pistas: [] }, { opcion: 'a' }, null],
  [{ tipo: 'preguntas' }, { texto: 'Hola' }, null],
  [{ tipo: 'contenido' }, {}, null],
])('%j: %j', (x, r, esperada) => {
  const d = normalizarDiapositiva(x, 0)
  // The row's fields go after tipo, so a row can pretend to be of another type, as the 'sondeo'
  // answer to an 'eleccion' slide does. The strict comparison also fails on leftover keys, such as
  // the `x: 1` sent with a true or false answer.
  expect(validarRespuesta(d, { tipo: d.tipo, ...r })).toStrictEqual(esperada && { tipo: d.tipo, ...esperada })
})

/** Casi siempre una respuesta buena a `d`. */
function respuestaCasiBuena(d: Diapositiva): fc.Arbitrary<unknown> {
  // Slides without a list get no ids, and then the fields built from ids come out empty.
  const ids = (listaDe(d) ?? []).map(o => o.id)
  // Only the corners, because 0 and 1 are the limits for pins and notes and must be accepted.
  const punto = fc.record({ x: fc.constantFrom(0, 1), y: fc.constantFrom(0, 1) })
  // Draws one value for each id and joins them by position: ids a and b with values 1 and 5 give {
  // a: 1, b: 5 }.
  const porId = (valor: fc.Arbitrary<unknown>) =>
    fc.tuple(...ids.map(() => valor)).map(v => Object.fromEntries(ids.map((id, i) => [id, v[i]])))
  // One record carries the fields of many slide types at once, as the validator reads only those
  // of its own. The order is a full permutation because its minimum length is that of the list.
  // Some draws are still refused, such as a reparto made of zeros or posiciones with everything
  // undefined.
  return fc.record({
    tipo: fc.constant(d.tipo),
    opciones: fc.constant(ids.slice(0, 1)),
    valor: d.tipo === 'deslizador' ? fc.constantFrom(d.min, d.max) : fc.boolean(),
    texto: fc.constantFrom('s', ' a\n'),
    orden: fc.shuffledSubarray(ids, { minLength: ids.length }),
    palabras: fc.constant(['sol', '']),
    valores: porId(fc.constantFrom(1, 5)),
    reparto: porId(fc.constantFrom(0, 1)),
    posiciones: porId(fc.constantFrom({ x: 1, y: 1 }, undefined)),
    imagen: fc.constant(PNG),
    pines: fc.tuple(punto),
    notas: fc.tuple(punto.map(nota)),
    codigo: fc.constant('Abc'),
  })
}

test('nunca lanza, y lo que acepta ya no cambia más', () => {
  // `preguntas` counts the slides that admit an answer and `aceptadas` the answers that passed;
  // the final ratio comes from both.
  let aceptadas = 0
  let preguntas = 0
  // Chained because a nearly good answer can only be built once its slide is known.
  const caso = diapositivaCasiBuena.chain(x => {
    let d: Diapositiva
    try {
      d = normalizarDiapositiva(x, 0)
    } catch {
      // A slide that does not normalize is not what is being tested here; null makes the property
      // skip it.
      return fc.constant(null)
    }
    return fc.record({
      d: fc.constant(d),
      buena: respuestaCasiBuena(d),
      mala: fc.anything(),
      campo: fc.constantFrom('opciones', 'valores', 'posiciones', 'notas', 'pines'),
    })
  })
  fc.assert(
    fc.property(caso, c => {
      if (!c) return
      const { d, buena, mala, campo } = c
      // Nothing is compared in these two calls: an exception is enough to fail the property.
      validarRespuesta(d, mala)
      // Keeping the right tipo and spoiling a single field gets the junk past the first check and
      // into the readers of lists, points and numbers.
      validarRespuesta(d, { ...Object(buena), [campo]: mala })
      // These two types are never answered, so counting them would lower the ratio for no reason.
      if (d.tipo === 'preguntas' || d.tipo === 'contenido') return
      preguntas++
      const r: Respuesta | null = validarRespuesta(d, buena)
      if (!r) return
      aceptadas++
      const texto = JSON.stringify(r)
      // The answer goes through JSON and back before the second validation. Comparing text makes
      // the order of the keys count too.
      expect(JSON.stringify(validarRespuesta(d, JSON.parse(texto)))).toBe(texto)
    }),
    { numRuns: 800 },
  )
  // If nearly everything were refused, the check above would pass without looking at anything.
  // More than 60 % must get through.
  expect(aceptadas / preguntas).toBeGreaterThan(0.6)
})

test('un millón de caracteres con mala idea cuesta milisegundos', () => {
  const MEGA = 1_000_000
  // Long runs of spaces at the ends, in the middle and between letters, plus an image whose only
  // wrong character is the last one, so the fault shows up only at the end.
  const textos = [
    ' '.repeat(MEGA),
    `a${' '.repeat(MEGA)}b`,
    'a '.repeat(MEGA / 2),
    `data:image/png;base64,${'A'.repeat(MEGA)}!`,
  ]
  // Lists of 250,000 entries: one repeats a valid id and the other holds only blank words, which
  // are skipped without reaching the maximum.
  const listas = [Array(MEGA / 4).fill('a'), Array(MEGA / 4).fill(' ')]
  const diapositivas = [
    { tipo: 'abierta' },
    { tipo: 'dibujo' },
    { tipo: 'foto' },
    { tipo: 'nube' },
    { tipo: 'sondeo', opciones: abc },
    { tipo: 'busqueda', pistas: [] },
  ].map(x => normalizarDiapositiva(x, 0))
  // CPU time of this process instead of the clock, so waiting for other processes does not count.
  const antes = process.cpuUsage()
  // The same value goes in every field, so each slide finds it under the name it reads. That makes
  // 36 validations, six slides by six inputs.
  for (const d of diapositivas)
    for (const x of [...textos, ...listas])
      validarRespuesta(d, { tipo: d.tipo, texto: x, imagen: x, palabras: x, opciones: x, codigo: x })
  // cpuUsage counts in microseconds, so the limit is three seconds for all the validations
  // together.
  expect(process.cpuUsage(antes).user).toBeLessThan(3_000_000)
})
