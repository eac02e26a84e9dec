/*
 * Stores sessions in different states and checks the figures that informeSesion draws from them:
 * one never closed, whose answers are recounted, one closed with its results saved, and one played
 * in teams. aciertoMedio is compared with the full report, because the two reach the same number
 * by separate ways. Each test changes the database between reports, so the order of its steps is
 * part of what it checks.
 */
import { expect, test } from 'vitest'
import { EQUIPOS_VUPA } from '#shared/puntuacion'
import { persona } from '../db/datos-de-prueba'
import { informePersonalDesdeDb } from './personal'
import { aciertoMedio, informeSesion } from './sesion'
import { dibujo, guardada, leer, nube, vf } from './sesion-de-prueba'

test('una sala que no llegó a cerrarse se cuenta con lo respondido', async () => {
  // The first slide only shows content and takes no answers. It is left out of the report but
  // keeps its index, so the rows below start at 1.
  const { db, responder } = guardada([leer, vf, { ...vf, id: 'vf2' }, nube, dibujo])
  responder('1', vf, { tipo: 'verdadero_falso', valor: true })
  // Leo was expelled, so his answer does not count. Of the other three, Ana and Noa are right by
  // the slide's solution and Eva is wrong because her stored mark says so: 2 of 3, 66.7.
  responder('2', vf, { tipo: 'verdadero_falso', valor: true }, true)
  responder('3', vf, { tipo: 'verdadero_falso', valor: true }, false)
  responder('4', vf, { tipo: 'verdadero_falso', valor: true })
  responder('4', dibujo, { tipo: 'dibujo', imagen: `data:${'x'.repeat(20_000)}` })

  const informe = await informeSesion(db, 's')
  // The mean of 66.7 and 0 is 33.35, rounded to 33.4; slides without points stay out.
  // Participation is (1 + 0 + 0 + 1/3) / 4.
  expect(informe).toMatchObject({
    sesionId: 's',
    participantes: 3,
    aciertoMedio: 33.4,
    participacionMedia: 33.3,
    marcador: [
      { apodo: 'Ana', posicion: 1 },
      { apodo: 'Eva', posicion: 1 },
      { apodo: 'Noa', posicion: 3 },
    ],
  })
  expect(await aciertoMedio(db, 's')).toBe(33.4)
  expect(informe?.diapositivas.map(d => [d.indice, d.respuestas, d.acierto])).toEqual([
    [1, 3, 66.7],
    [2, 0, 0],
    [3, 0, null],
    [4, 1, null],
  ])
  // While nothing is noted as played, every slide counts as if it had been. From here on vf2 is
  // known to have been skipped, so it leaves both means: 66.7 alone, and (1 + 0 + 1/3) / 3 = 44.4.
  for (const { id } of [vf, nube, dibujo]) db.anotarJugada('s', id)
  const sinLaSegunda = await informeSesion(db, 's')
  expect(sinLaSegunda).toMatchObject({ aciertoMedio: 66.7, participacionMedia: 44.4 })
  expect(sinLaSegunda?.diapositivas.map(d => d.noJugada)).toEqual([undefined, true, undefined, undefined])
  expect(await aciertoMedio(db, 's')).toBe(66.7)
  expect(informe?.diapositivas[0]?.resultados).toMatchObject({ conteo: { v: 3 }, correctas: ['v'] })
  expect(informe?.diapositivas[3]?.resultados).toMatchObject({
    dibujos: [{ imagen: `data:${'x'.repeat(20_000)}` }],
  })
  expect(informe?.marcador[0]).not.toHaveProperty('datos')
  for (const clave of ['opiniones', 'camposEntrada', 'valoracion']) expect(informe).not.toHaveProperty(clave)
  expect(await informeSesion(db, 'otra')).toBeNull()
})

test('una sala cerrada enseña los resultados que guardó', async () => {
  const camposEntrada = [{ id: 'edad', etiqueta: 'Edad', tipo: 'numero' as const, obligatorio: true }]
  const { db, responder } = guardada([vf, nube], { camposEntrada })
  // Only one answer is stored, against the 3 in the final result, which shows that the saved
  // figures win over a recount.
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

  // The skipped cloud does not lower participation: 3 answers from 3 people on the only slide
  // played make 100. Whoever gave no age gets an empty text, not a missing key.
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

test('si el juego da los puestos, se dice; en uno de equipos antiguo solo se sabe quién ganó', async () => {
  const { db } = guardada([vf], {}, { juego: 'tira_afloja', equipos: EQUIPOS_VUPA.slice(0, 2) })
  const informe = async () => {
    const { marcadorEquipos = [], decide } = (await informeSesion(db, 's')) ?? {}
    return [...marcadorEquipos.map(f => `${f.posicion} ${f.equipo.nombre} ${f.puntos}`), decide]
  }
  const poner = (id: string, equipoId: string, puntos: number) =>
    db.guardarParticipante('s', persona(id, { equipoId, puntos }))
  poner('1', 'mangos', 900)
  poner('3', 'mentas', 100)
  poner('4', 'mentas', 300)
  // A team's points are the average of its members: 100 and 300 make 200.
  expect(await informe()).toEqual(['1 Limas 900', '2 Aguas 200', undefined])
  const equipos: [string, string] = ['mangos', 'mentas']
  db.terminarSesion('s', '', { modo: 'tira_afloja', equipos, cuerda: 9, ultimoTiron: 9, ganador: 'mentas' })
  // The winner goes first though it has fewer points.
  expect(await informe()).toEqual(['1 Aguas 200', '2 Limas 900', undefined])

  const puestos = (...ids: string[]) =>
    db.guardarPuestos(ids.map((participanteId, i) => ({ participanteId, posicion: i + 1 })))
  // By points the order would be 1, 4, 3. The saved places differ, so the game is named as what
  // decided.
  puestos('4', '3', '1')
  expect((await informe()).at(-1)).toBe('tira_afloja')
  expect(informePersonalDesdeDb(db, 's', '4')).toMatchObject({ posicion: 1, decide: 'tira_afloja' })
  // Donde al final han decidido los puntos, como en una carrera sin nadie en la meta, no.
  puestos('1', '4', '3')
  expect((await informe()).at(-1)).toBeUndefined()
  expect(informePersonalDesdeDb(db, 's', '4')).not.toHaveProperty('decide')
})
