/*
 * Exercises the three views of a finished room: the full report, the public one drawn from it, and
 * the personal one. Each test fills an in-memory database through `guardada`, adds answers and
 * sometimes the results saved at closing, and then compares what the reports say. Slides without
 * saved results are counted from the stored answers, while those with them show what was saved.
 * The public report takes the full one as its input, so those tests build both.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import type { Respuesta } from '#shared/respuestas'
import { abrirBaseDatos } from '../db/base-datos'
import { persona, presentacion, sesion } from '../db/datos-de-prueba'
import type { ResultadoFinal } from '../db/sesiones'
import { informePersonalDesdeDb, textoCorrecta } from './personal'
import { informePublico } from './publico'
import { informeSesion } from './sesion'

/**
 * Spread into slides that award no points; their success rate is expected as null rather than 0.
 */
const libre = { tiempo: null, puntos: 0 }
const puntuada = { tiempo: 20, puntos: 1000 }
const opciones = [
  { id: 'a', texto: 'Uno' },
  { id: 'b', texto: 'Dos' },
]
/**
 * Takes no answers, so it yields no entry in the reports, but it still occupies an index: what
 * follows it starts at 1.
 */
const leer: Diapositiva = {
  id: 'leer',
  tipo: 'contenido',
  titulo: 'Hola',
  ...libre,
  cuerpo: '',
  diseno: 'texto',
}
const vf: Diapositiva = { id: 'vf', tipo: 'verdadero_falso', titulo: '¿Sí?', ...puntuada, correcta: true }
const nube: Diapositiva = { id: 'nube', tipo: 'nube', titulo: 'Di algo', ...libre, maxPalabras: 1 }
const dibujo: Diapositiva = { id: 'dibujo', tipo: 'dibujo', titulo: 'Dibuja', ...libre, consigna: 'Un pez' }

/** Ana y Eva empatan; a Leo lo echaron. */
function guardada(diapositivas: Diapositiva[], ajustes: Partial<AjustesPresentacion> = {}) {
  // Each call opens its own database, so a test can build a second room without touching the
  // first.
  const db = abrirBaseDatos(':memory:')
  const copia = presentacion('p', { diapositivas })
  // Settings are merged over the defaults of the sample presentation, so a test names just the
  // ones it changes.
  db.crearSesion(sesion('s', { presentacion: { ...copia, ajustes: { ...copia.ajustes, ...ajustes } } }))
  // Ana is the one person with entry data; the others serve to check how a missing field is filled
  // in.
  db.guardarParticipante(
    's',
    persona('1', { apodo: 'Ana', puntos: 100, insignias: ['rayo'], datos: { edad: '9' } }),
  )
  // Leo has the highest score on purpose: if expelled people counted, he would take first place
  // and the total would be 4.
  db.guardarParticipante('s', persona('2', { apodo: 'Leo', puntos: 900, expulsado: true }))
  db.guardarParticipante('s', persona('3', { apodo: 'Eva', puntos: 100 }))
  db.guardarParticipante('s', persona('4', { apodo: 'Noa', puntos: 80 }))
  // Leaving `correcta` as null stores an answer that nobody has judged yet, which the reports then
  // judge themselves.
  const responder = (
    id: string,
    d: Diapositiva,
    respuesta: Respuesta,
    correcta: boolean | null = null,
    puntos = 0,
  ) =>
    db.guardarRespuesta('s', 0, {
      participanteId: id,
      diapositivaId: d.id,
      respuesta,
      correcta,
      puntos,
      tiempoMs: 0,
    })
  return { db, responder }
}

test('una sala que no llegó a cerrarse se cuenta con lo respondido', async () => {
  // Indexes run from 0 for `leer` to 4 for `dibujo`; `vf2` is a scored question that nobody
  // answers.
  const { db, responder } = guardada([leer, vf, { ...vf, id: 'vf2' }, nube, dibujo])
  // Stored unjudged, so it is checked against the slide and counts as right.
  responder('1', vf, { tipo: 'verdadero_falso', valor: true })
  responder('2', vf, { tipo: 'verdadero_falso', valor: true }, true)
  // The same answer as Ana's, but judged wrong when it was given. The stored verdict wins over a
  // new check, which is why `vf` ends at 50 and not 100.
  responder('3', vf, { tipo: 'verdadero_falso', valor: true }, false)
  responder('4', dibujo, { tipo: 'dibujo', imagen: `data:${'x'.repeat(20_000)}` })

  const informe = await informeSesion(db, 's')
  // The mean success is (50 + 0) / 2 = 25, over the two scored slides. Participation is 3 answers
  // out of 4 slides × 3 people, also 25. Leo's answer enters neither figure.
  expect(informe).toMatchObject({
    sesionId: 's',
    participantes: 3,
    aciertoMedio: 25,
    participacionMedia: 25,
    marcador: [
      { apodo: 'Ana', posicion: 1 },
      { apodo: 'Eva', posicion: 1 },
      { apodo: 'Noa', posicion: 3 },
    ],
  })
  // An unanswered scored slide has a success of 0, whereas slides without points have null, so
  // they don't drag the mean down.
  expect(informe?.diapositivas.map(d => [d.indice, d.respuestas, d.acierto])).toEqual([
    [1, 2, 50],
    [2, 0, 0],
    [3, 0, null],
    [4, 1, null],
  ])
  // A long drawing must arrive whole, without being cut.
  expect(informe?.diapositivas[3]?.resultados).toMatchObject({
    dibujos: [{ imagen: `data:${'x'.repeat(20_000)}` }],
  })
  // Nobody rated the room and it asked for no entry data, so these keys must be absent, not empty.
  for (const clave of ['opiniones', 'camposEntrada', 'valoracion']) expect(informe).not.toHaveProperty(clave)
  expect(await informeSesion(db, 'otra')).toBeNull()
})

test('una sala cerrada enseña los resultados que guardó', async () => {
  const camposEntrada = [{ id: 'edad', etiqueta: 'Edad', tipo: 'numero' as const, obligatorio: true }]
  const { db, responder } = guardada([vf, nube], { camposEntrada })
  // The database holds one answer for `vf` while the saved results say 3, so the test can tell
  // which of the two the report used.
  responder('1', vf, { tipo: 'verdadero_falso', valor: true }, true, 900)
  db.guardarResultadosFinales('s', [
    {
      diapositivaId: 'vf',
      indice: 0,
      respuestas: 3,
      acierto: 66.7,
      resultados: { tipo: 'conteo', conteo: { verdadero: 2 } },
    },
    {
      diapositivaId: 'nube',
      indice: 1,
      respuestas: 0,
      acierto: null,
      resultados: { tipo: 'ninguno', noJugada: true },
    },
  ])
  db.guardarValoracion('s', '1', 5, 'Genial')

  // The unplayed slide stays out of the mean participation: 3 answers from 3 people give 100,
  // where counting it would give 50. Eva and Noa never filled in their age, so the field appears
  // for them as an empty string.
  expect(await informeSesion(db, 's')).toMatchObject({
    valoracion: { media: 5, total: 1 },
    opiniones: [{ estrellas: 5, comentario: 'Genial' }],
    camposEntrada,
    diapositivas: [
      { respuestas: 3, acierto: 66.7, resultados: { conteo: { verdadero: 2 } } },
      { respuestas: 0, acierto: null, noJugada: true },
    ],
    marcador: [{ datos: { edad: '9' } }, { datos: { edad: '' } }, { datos: { edad: '' } }],
    aciertoMedio: 66.7,
    participacionMedia: 100,
  })
})

test('cada cual ve lo suyo, y su puesto si se jugaba por puntos', () => {
  const { db, responder } = guardada([leer, vf, nube])
  responder('1', vf, { tipo: 'verdadero_falso', valor: false }, false)
  responder('1', nube, { tipo: 'nube', palabras: ['mar', 'sol'] })
  responder('3', vf, { tipo: 'verdadero_falso', valor: true }, true, 900)

  // `leer` is missing from the questions, yet `indice` keeps the position in the presentation,
  // hence 1 and 2. The total of 3 leaves Leo out.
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
  // Noa answered nothing: a scored question counts as failed, with no answer to show. With 80
  // points she comes after two people tied at 100, so her place is 3.
  expect(informePersonalDesdeDb(db, 's', '4')).toMatchObject({
    posicion: 3,
    preguntas: [{ tuRespuesta: null, acertada: false }, {}],
  })
  expect(informePersonalDesdeDb(db, 's', '4', new Map([['4', 2]]))?.posicion).toBe(2)
  // An expelled person gets no report, even though the row is stored.
  expect(informePersonalDesdeDb(db, 's', '2')).toBeNull()
  // With no scored question and no podium there is no place to give, whatever points the person
  // carries.
  expect(informePersonalDesdeDb(guardada([nube]).db, 's', '1')?.posicion).toBeNull()
})

// Correct ids given as b, a come out in the order of the options, because `textoCorrecta` filters
// the options and not the ids. With no correct option the result is null, not an empty string. A
// slider whose right value is 0 must still print it, so that value is compared with null, and a
// tolerance of 0 leaves the ± out.
test.each<[Diapositiva, string | null]>([
  [
    { id: 'e', tipo: 'eleccion', titulo: '', ...puntuada, opciones, correctas: ['b', 'a'], multiple: true },
    'Uno, Dos',
  ],
  [{ id: 'e', tipo: 'eleccion', titulo: '', ...puntuada, opciones, correctas: [], multiple: false }, null],
  [
    { id: 'e', tipo: 'escribe', titulo: '', ...puntuada, aceptadas: ['sol', 'el sol'], maxCaracteres: 20 },
    'sol / el sol',
  ],
  [{ id: 'o', tipo: 'ordenar', titulo: '', ...puntuada, elementos: opciones }, 'Uno > Dos'],
  [
    {
      id: 'd',
      tipo: 'deslizador',
      titulo: '',
      ...puntuada,
      min: 0,
      max: 9,
      paso: 1,
      correcto: 4.5,
      tolerancia: 0.5,
      unidad: 'km',
    },
    '4.5 km (± 0.5)',
  ],
  [
    {
      id: 'd',
      tipo: 'deslizador',
      titulo: '',
      ...puntuada,
      min: 0,
      max: 9,
      paso: 1,
      correcto: 0,
      tolerancia: 0,
    },
    '0',
  ],
  [nube, null],
])('la respuesta buena de %j', (d, texto) => {
  expect(textoCorrecta(d)).toBe(texto)
})

test('el informe público no dice quién es nadie', async () => {
  // The text names Ana and must survive unchanged: what gets replaced is the author, not what
  // people wrote.
  const nota = {
    id: 'n',
    texto: 'Ana es genial',
    color: 'limon' as const,
    x: 0,
    y: 0,
    votos: 1,
    grupoId: null,
    zonaId: 'z1',
  }
  // Between them these cover the places where a name can appear: note authors, a search
  // scoreboard, its latest finds and photo captions. «Otra» matches nobody in the room, and the
  // clue called «Ana» is not a person.
  const finales: ResultadoFinal['resultados'][] = [
    {
      tipo: 'notas',
      notas: [
        { ...nota, autor: 'Eva', mia: true },
        { ...nota, autor: null },
        { ...nota, autor: 'Otra' },
      ],
      grupos: [],
      etapa: 'cerrada',
    },
    {
      tipo: 'busqueda',
      pistas: [{ id: 'p', nombre: 'Ana', encontradas: 1 }],
      marcador: [{ id: '4', nombre: 'Noa', avatar: '🦊', puntos: 5, encontradas: 1 }],
      ultimos: [{ quien: 'Ana', pista: 'p', en: 1 }],
    },
    {
      tipo: 'fotos',
      fotos: [{ id: 'f', imagen: 'data:', apodo: 'Ana', votos: 1, estado: 'aprobada' }],
      etapa: 'cerrada',
    },
  ]
  // The slides are all word clouds because their own type doesn't matter here; the id ties each
  // one to its saved results.
  const { db } = guardada(
    finales.map((_, i) => ({ ...nube, id: `${i}` })),
    {
      camposEntrada: [{ id: 'edad', etiqueta: 'Edad', tipo: 'numero', obligatorio: true }],
    },
  )
  db.guardarResultadosFinales(
    's',
    finales.map((resultados, i) => ({
      diapositivaId: `${i}`,
      indice: i,
      respuestas: 1,
      acierto: null,
      resultados,
    })),
  )
  db.guardarValoracion('s', '1', 5, 'Soy Ana')

  const informe = await informeSesion(db, 's')
  const publico = informe && informePublico(informe)
  // Joining all the values of a row makes the test fail if another field, such as the entry data,
  // slips into the public scoreboard.
  expect(publico?.marcador.map(f => Object.values(f).join())).toEqual([
    'Participante 1,🦊,100,0,1',
    'Participante 2,🦊,100,0,1',
    'Participante 3,🦊,80,0,3',
  ])
  // Numbers follow the scoreboard, so Ana is 1, Eva 2 and Noa 3 in every slide; «Otra», not being
  // on it, gets the next one, 4. An author of null stays null, `mia` is gone, and the photo keeps
  // its votes but loses its image.
  expect(publico?.diapositivas.map(d => d.resultados)).toEqual([
    { ...finales[0], notas: ['Participante 2', null, 'Participante 4'].map(autor => ({ ...nota, autor })) },
    {
      ...finales[1],
      marcador: [{ id: '4', nombre: 'Participante 3', avatar: '🦊', puntos: 5, encontradas: 1 }],
      ultimos: [{ quien: 'Participante 1', pista: 'p', en: 1 }],
    },
    {
      ...finales[2],
      fotos: [{ id: 'f', imagen: '', apodo: 'Participante 1', votos: 1, estado: 'aprobada' }],
    },
  ])
  for (const clave of ['opiniones', 'camposEntrada', 'valoracion']) expect(publico).not.toHaveProperty(clave)
})

test('en modo seguro, lo que nadie aprobó no se publica', async () => {
  // Four ways of sending free text, each with the same word so that one search finds it.
  const escritas: [Diapositiva, Respuesta][] = [
    [nube, { tipo: 'nube', palabras: ['secreto'] }],
    [
      { ...libre, id: 'abierta', tipo: 'abierta', titulo: '', maxCaracteres: 99 },
      { tipo: 'abierta', texto: 'secreto' },
    ],
    [
      { ...puntuada, id: 'escribe', tipo: 'escribe', titulo: '', aceptadas: ['sol'], maxCaracteres: 20 },
      { tipo: 'escribe', texto: 'secreto' },
    ],
    [
      {
        ...libre,
        id: 'p',
        tipo: 'pizarra',
        titulo: '',
        plantilla: 'libre',
        zonas: [],
        maxNotas: 1,
        votosPorPersona: 0,
      },
      { tipo: 'pizarra', notas: [{ texto: 'secreto', color: 'limon', x: 0, y: 0 }] },
    ],
  ]
  const cerrada = { ...nube, id: 'cerrada' }
  const { db, responder } = guardada([...escritas.map(([d]) => d), cerrada], { modoSeguro: true })
  for (const [d, respuesta] of escritas) responder('1', d, respuesta)
  const palabras = { tipo: 'palabras' as const, palabras: [{ texto: 'aprobada', veces: 1 }] }
  // Index 4 is the slide after the four written ones. It is the one with saved results; the others
  // are counted from their answers.
  db.guardarResultadosFinales('s', [
    { diapositivaId: 'cerrada', indice: 4, respuestas: 1, acierto: null, resultados: palabras },
  ])

  const informe = await informeSesion(db, 's')
  const publico = informe && informePublico(informe)
  // Searches the whole slide as JSON, so the word is caught in whatever field it ends up in.
  const conSecreto = (diapositivas: object[] = []) =>
    diapositivas.map(d => JSON.stringify(d).includes('secreto'))
  // The full report does contain the word, which proves that its absence from the public one below
  // is not due to the answers never having been counted.
  expect(conSecreto(informe?.diapositivas)).toEqual([true, true, true, true, false])
  expect(conSecreto(publico?.diapositivas)).toEqual([false, false, false, false, false])
  // Hiding the text doesn't hide that somebody answered.
  expect(publico?.diapositivas.map(d => d.respuestas)).toEqual([1, 1, 1, 1, 1])
  expect(publico?.diapositivas[4]?.resultados).toEqual(palabras)
})
