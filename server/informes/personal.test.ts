/*
 * Checks what each participant takes home: their answers beside the right ones, their place, and
 * the questions that were actually played. The first tests read personal reports from a small
 * stored room; the last one feeds single slides to `textoCorrecta`.
 */
import { expect, test } from 'vitest'
import { normalizarDiapositiva } from '../validacion/diapositivas'
import { informePersonalDesdeDb, textoCorrecta } from './personal'
import { guardada, leer, nube, vf } from './sesion-de-prueba'

test('cada cual ve lo suyo, y su puesto si se jugaba por puntos', () => {
  const { db, responder } = guardada([leer, vf, nube])
  responder('1', vf, { tipo: 'verdadero_falso', valor: false }, false)
  responder('1', nube, { tipo: 'nube', palabras: ['mar', 'sol'] })
  responder('3', vf, { tipo: 'verdadero_falso', valor: true }, true, 900)

  expect(informePersonalDesdeDb(db, 's', '1')).toEqual({
    titulo: 'Clase p',
    apodo: 'Ana',
    avatar: '🦊',
    puntos: 100,
    aciertos: 0,
    posicion: 1,
    total: 3,
    preguntasConPuntos: 1,
    insignias: ['rayo'],
    preguntas: [
      {
        indice: 1,
        titulo: '¿Sí?',
        tipo: 'verdadero_falso',
        conPuntos: true,
        tuRespuesta: 'Falso',
        correcta: 'Verdadero',
        acertada: false,
        puntos: 0,
      },
      {
        indice: 2,
        titulo: 'Di algo',
        tipo: 'nube',
        conPuntos: false,
        tuRespuesta: 'mar, sol',
        correcta: null,
        acertada: null,
        puntos: 0,
      },
    ],
  })
  // The 900 points belong to this answer and don't alter the person's stored total. An unanswered
  // question is still listed, with null as its answer.
  expect(informePersonalDesdeDb(db, 's', '3')).toMatchObject({
    preguntas: [{ acertada: true, puntos: 900 }, { tuRespuesta: null }],
  })
  // In a scored question, not answering counts as failing, so `acertada` is false and not null.
  expect(informePersonalDesdeDb(db, 's', '4')).toMatchObject({
    posicion: 3,
    preguntas: [{ tuRespuesta: null, acertada: false }, {}],
  })
  expect(informePersonalDesdeDb(db, 's', '2')).toBeNull()
  const charla = guardada([nube]).db
  expect(informePersonalDesdeDb(charla, 's', '1')?.posicion).toBeNull()
  // Una caza o unos dibujos acaban en un podio, y no tienen preguntas con puntos.
  charla.guardarPuestos(['4', '1', '3'].map((participanteId, i) => ({ participanteId, posicion: i + 1 })))
  // The saved podium puts Ana second, ahead of what her points would say, and its mere existence
  // is enough for a place to be shown.
  expect(informePersonalDesdeDb(charla, 's', '1')?.posicion).toBe(2)
})

test('lo que no se llegó a jugar ni se cuenta ni se enseña', () => {
  const { db, responder } = guardada([vf, { ...vf, id: 'otra' }, nube])
  responder('1', vf, { tipo: 'verdadero_falso', valor: true }, true, 900)
  // En una sesión antigua no se sabe.
  expect(informePersonalDesdeDb(db, 's', '1')?.preguntas).toHaveLength(3)
  // From the first note on, unnoted slides without an answer are left out. Eva never answered
  // `vf`, but it was played, so it stays in her report too.
  db.anotarJugada('s', 'vf')
  for (const id of ['1', '3'])
    expect(informePersonalDesdeDb(db, 's', id)).toMatchObject({
      preguntasConPuntos: 1,
      preguntas: [{ indice: 0 }],
    })
})

const opciones = [
  { id: 'a', texto: 'Uno' },
  { id: 'b', texto: 'Dos' },
]
// Fields missing here are filled in by `normalizarDiapositiva`, so the empty cases check slides
// whose right answer was never set. A pin has no readable value, hence the fixed phrase.
test.each([
  ['eleccion', { opciones, correctas: ['b', 'a'], multiple: true }, 'Uno, Dos'],
  ['eleccion', { opciones }, null],
  ['verdadero_falso', { correcta: false }, 'Falso'],
  ['escribe', { aceptadas: ['sol', 'el sol'] }, 'sol / el sol'],
  ['ordenar', { elementos: opciones }, 'Uno > Dos'],
  ['deslizador', { correcto: 4.5, tolerancia: 0.5, unidad: 'km' }, '4.5 km (± 0.5)'],
  ['deslizador', { correcto: 0 }, '0'],
  ['deslizador', {}, null],
  ['pin', { zonaCorrecta: { x: 0, y: 0, radio: 0.1 } }, 'Dentro de la zona marcada'],
  ['pin', {}, null],
  ['nube', {}, null],
])('la respuesta buena de %s: %j', (tipo, campos, texto) => {
  expect(textoCorrecta(normalizarDiapositiva({ tipo, ...campos }, 0))).toBe(texto)
})
