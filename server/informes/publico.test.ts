/*
 * Builds a presenter's report from a session stored in memory, passes it through informePublico
 * and compares what each of the two gives away. Names, personal fields and the presenter's notes
 * are followed from the database to the published JSON. Results reach the report by two roads:
 * stored as final, or recounted from the answers, and the tests use both because moderation acts
 * only on the recounted ones.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { InformePublico, InformeSesion } from '#shared/informes'
import type { Respuesta } from '#shared/respuestas'
import { contestada } from '../db/datos-de-prueba'
import type { ResultadoFinal } from '../db/sesiones'
import { aJson } from '../json'
import { informePublico } from './publico'
import { informeSesion } from './sesion'
import { guardada, libre, nube, puntuada } from './sesion-de-prueba'

/**
 * informePublico hands back generators that clean each item when it is asked for. Writing them as
 * JSON and parsing it gives plain arrays to compare, and runs the aliasing in the order a real
 * reader would get.
 */
const publicar = (informe: InformeSesion): InformePublico =>
  JSON.parse(aJson(informePublico(informe)).toString())

test('el informe público no dice quién es nadie', async () => {
  // The name inside the text survives publication, since only the fields apodo, autor, quien and
  // some nombre are replaced. The expected notes below keep this text for that reason.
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
  // The slides are all word clouds, yet the results stored for them are of other types: a stored
  // result is taken by slide id and is not checked against the slide's type.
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
  // Gives the report a rating and an opinion, so that the final check on missing keys has
  // something to find missing.
  db.guardarValoracion('s', '1', 5, 'Soy Ana')

  const informe = await informeSesion(db, 's')
  const publico = informe && publicar(informe)
  // Each row joins apodo, avatar, puntos, aciertos and posicion. Ana and Eva tie at 1, so Noa is
  // 3, and the alias number follows the row, not the place: Eva is Participante 2 with posicion 1.
  // A datos field left in would add a sixth value.
  expect(publico?.marcador.map(f => Object.values(f).join())).toEqual([
    'Participante 1,🦊,100,0,1',
    'Participante 2,🦊,100,0,1',
    'Participante 3,🦊,80,0,3',
  ])
  // Eva is second on the scoreboard and becomes Participante 2; "Otra" is not on it, so with three
  // aliases taken she gets 4. The clue called Ana keeps its name because it has no avatar, while
  // Noa's row has one and is renamed. The photo loses its image because it carries an estado.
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
  // Each pair is a slide and an answer that hides the same word in a different place: a list, a
  // text, a note or a photo id.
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
    [
      { ...libre, id: 'f', tipo: 'foto', titulo: '', reto: '', ganar: 'votos', maxFotos: 1 },
      {
        tipo: 'foto',
        imagen: '',
        fotos: [{ id: 'secreto', imagen: '', estado: 'pendiente', votos: 0, puntos: 0 }],
      },
    ],
  ]
  const cerrada = { ...nube, id: 'cerrada' }
  // Order matters to the checks below: positions 0 to 4 are the written slides, 5 is the one with
  // a stored result and 6 the one with moderation already decided.
  const { db, responder } = guardada([...escritas.map(([d]) => d), cerrada, { ...nube, id: 'decidida' }], {
    modoSeguro: true,
  })
  for (const [d, respuesta] of escritas) responder('1', d, respuesta)
  // The moderation states go in step with the words: "mar" is approved, "secreto" pending and "no"
  // discarded.
  db.guardarRespuesta(
    's',
    5,
    contestada(
      '1',
      'decidida',
      { tipo: 'nube', palabras: ['mar', 'secreto', 'no'] },
      { moderacion: ['aprobado', 'pendiente', 'descartado'] },
    ),
  )
  const palabras = { tipo: 'palabras' as const, palabras: [{ texto: 'aprobada', veces: 1 }] }
  db.guardarResultadosFinales('s', [
    { diapositivaId: 'cerrada', indice: 4, respuestas: 1, acierto: null, resultados: palabras },
  ])

  const informe = await informeSesion(db, 's')
  const aprobado = await informeSesion(db, 's', true)
  const publico = aprobado && publicar(aprobado)
  const conSecreto = (diapositivas: object[] = []) =>
    diapositivas.map(d => JSON.stringify(d).includes('secreto'))
  // The presenter still sees what is pending. Only position 5 lacks the word, as its stored result
  // never had it.
  expect(conSecreto(informe?.diapositivas)).toEqual([true, true, true, true, true, false, true])
  expect(conSecreto(publico?.diapositivas)).toEqual(Array(7).fill(false))
  // A withheld answer still counts as given, so hiding its text does not lower the number of
  // answers.
  expect(publico?.diapositivas.map(d => d.respuestas)).toEqual(Array(7).fill(1))
  expect(publico?.diapositivas[5]?.resultados).toEqual(palabras)
  const deNube = (...textos: string[]) => ({ palabras: textos.map(texto => ({ texto, veces: 1 })) })
  // Discarded "no" is in neither report; pending "secreto" is only in the presenter's.
  expect(informe?.diapositivas[6]?.resultados).toMatchObject(deNube('mar', 'secreto'))
  expect(publico?.diapositivas[6]?.resultados).toMatchObject(deNube('mar'))
})

test('el informe dice lo que se jugó; las notas de quien presentó no salen de su presentación', async () => {
  const opciones = [
    { id: 'a', texto: 'París' },
    { id: 'b', texto: 'Roma' },
  ]
  const pregunta: Diapositiva = {
    ...puntuada,
    id: 'q',
    tipo: 'eleccion',
    titulo: '¿Capital de Francia?',
    opciones,
    correctas: ['a'],
    multiple: false,
    notas: 'Luego, el chiste',
  }
  const escala: Diapositiva = {
    ...libre,
    id: 'e',
    tipo: 'escala',
    titulo: '¿De acuerdo?',
    afirmaciones: opciones,
    min: 1,
    max: 5,
    etiquetaMin: 'Nada',
    etiquetaMax: 'Mucho',
    notas: 'Otro chiste',
  }
  const { db, responder } = guardada([pregunta, escala])
  responder('1', pregunta, { tipo: 'eleccion', opciones: ['a'] }, true)
  const { notas: _, ...jugada } = pregunta

  const informe = await informeSesion(db, 's')
  // The played slide carries an empty opciones because the report already lists them beside it.
  expect(informe?.diapositivas).toMatchObject([{ opciones, jugada: { ...jugada, opciones: [] } }, {}])
  expect(JSON.stringify([informe, informe && publicar(informe)])).not.toContain('chiste')
  const [publica, conEjes] = informe ? publicar(informe).diapositivas : []
  // The choice question is published without its jugada; the scale keeps it, since its results
  // need the axis labels to be drawn.
  expect(publica).not.toHaveProperty('jugada')
  expect(conEjes).toMatchObject({ opciones, jugada: { etiquetaMax: 'Mucho' } })
})
