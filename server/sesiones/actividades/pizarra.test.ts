/*
 * Exercises the board through the session's own functions, without a network: people answer, the
 * presenter moves, groups and moderates notes, and votes go in once writing ends. Assertions
 * compare three places that must agree: the results shared by the room, the view of one person and
 * the saved answer. Most tests follow the order the board needs, which is start, write, then
 * `siguiente` to vote and `siguiente` again to leave.
 */
import { expect, test, vi } from 'vitest'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import type { ResultadosDe } from '#shared/resultados'
import { informeSesion } from '../../informes/sesion'
import { grupoNotas, moverNota, votar } from '../aportaciones'
import { anterior, empezar, revelar, siguiente } from '../flujo'
import { moderarTexto } from '../moderacion'
import { expulsar } from '../personas'
import { siguienteParticipante } from '../ritmo'
import { contenido, rechazo, sala } from '../sala-de-prueba'
import type { Sesion } from '../sesion'
import type { Destinatario } from './actividad'

/**
 * A board with defaults of 3 notes and 1 vote per person; each test overrides just what it is
 * about.
 */
const pizarra = (cambios: Partial<DiapositivaPizarra> = {}): DiapositivaPizarra => ({
  id: 'p',
  titulo: '',
  tiempo: null,
  puntos: 0,
  tipo: 'pizarra',
  plantilla: 'retro',
  zonas: zonasPorDefecto('retro'),
  maxNotas: 3,
  votosPorPersona: 1,
  ...cambios,
})
/**
 * Notes land on one fixed point, inside zone `z1`, so tests that move a note can tell its new
 * place from the old one.
 */
const pone = (...textos: string[]) => ({
  tipo: 'pizarra',
  notas: textos.map(texto => ({ texto, x: 0.1, y: 0.5, color: 'menta' })),
})
/**
 * Reads the activity directly, skipping the personal marks that `ve` lays on top. Asking as
 * 'presentador' can add the pending notes.
 */
const notas = (s: Sesion, para: Destinatario = 'sala') =>
  s.actividades.get('p')?.resultados(para) as ResultadosDe<'notas'>
/**
 * Searches visible notes by their text after censoring, so a masked note must be looked up with
 * its dots. A pending note gives undefined.
 */
const idDe = (s: Sesion, texto: string) => notas(s).notas.find(n => n.texto === texto)?.id

test('una nota que sale otra vez porque se perdió el acuse cuenta una sola vez', () => {
  const { s, entrar, responde } = sala([pizarra()])
  const ana = entrar('Ana')
  empezar(s)
  // The attempt id tells a resend from a new note: A, A, B leaves 2 notes, although the three
  // texts are equal.
  for (const intento of ['A'.repeat(21), 'A'.repeat(21), 'B'.repeat(21)])
    responde(ana, pone('Una'), undefined, intento)
  expect(notas(s).notas).toHaveLength(2)
  revelar(s)
  // A resend of B is still answered as accepted after writing has closed, and adds nothing.
  expect(rechazo(() => responde(ana, pone('Una'), undefined, 'B'.repeat(21)))).toBe('bien')
  expect(notas(s).notas).toHaveLength(2)
})

test('se escribe, se vota y queda guardada con lo que se movió', () => {
  const { s, db, entrar, responde, ve, guardada } = sala([pizarra(), contenido('c')])
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  expect(responde(ana, pone('Una', 'vaya mierda'))).toEqual({ cambioGeneral: true })
  responde(luz, pone('Otra'))
  const [una, otra] = [idDe(s, 'Una'), idDe(s, 'Otra')]
  const vota = (p: typeof ana, id: unknown) => rechazo(() => votar(s, p.id, 'nota', id))
  // The note exists and is visible, so it is the stage that refuses the vote.
  expect(vota(luz, una)).toBe('no_disponible: Ahora mismo no se vota en la pizarra.')

  siguiente(s)
  expect([s.fase, notas(s).etapa]).toEqual(['resultados', 'votando'])
  expect(vota(ana, una)).toBe('no_disponible: Tus propias notas no se votan: ¡apoya las de los demás!')
  expect(vota(ana, 'x')).toBe('no_encontrada: Esa nota no existe.')
  // Voting for the same note twice gives the vote back: 1 allowed, 0 left, then 1 again. In
  // between, a vote for a different note is refused.
  expect(votar(s, luz.id, 'nota', idDe(s, 'vaya •••'))).toEqual({ votosRestantes: 0 })
  expect(vota(luz, una)).toBe('no_disponible: Ya has usado tus 1 votos. Quita uno para votar otra nota.')
  expect(votar(s, luz.id, 'nota', idDe(s, 'vaya •••'))).toEqual({ votosRestantes: 1 })
  votar(s, luz.id, 'nota', una)
  votar(s, ana.id, 'nota', otra)
  // Luz's view is the shared list plus her own marks: `votadaPorMi` on the note she voted for and
  // `mia` on hers.
  expect(ve(luz)).toMatchObject({
    votosNotasRestantes: 0,
    resultados: {
      notas: [
        { texto: 'Una', autor: 'Ana', votos: 1, votadaPorMi: true, zonaId: 'z1', grupoId: null },
        { texto: 'vaya •••', votos: 0 },
        { texto: 'Otra', votos: 1, mia: true },
      ],
    },
  })
  // Marks must stay out of the shared entries, or one person's would show up for everybody.
  expect(Object.keys(notas(s).notas[0] ?? {})).not.toContain('mia')

  // Positions are clamped to the 0 to 1 range before the zone is worked out: 7 becomes 1 and -1
  // becomes 0, which falls in `z3`.
  moverNota(s, { notaId: otra, x: 7, y: -1 })
  expect(notas(s).notas[2]).toMatchObject({ x: 1, y: 0, zonaId: 'z3' })
  // Antes de cerrar la sala ya está guardado.
  expect(guardada(luz)?.respuesta).toMatchObject({ notas: [{ texto: 'Otra', votos: 1, x: 1 }] })
  siguiente(s)
  siguiente(s)
  expect(s.fase).toBe('cerrada')
  expect(guardada(ana)?.respuesta).toMatchObject({
    notas: [{ texto: 'Una', votos: 1 }, { texto: 'vaya •••' }],
  })
  expect(guardada(luz)?.respuesta).toMatchObject({ notas: [{ texto: 'Otra', votos: 1, x: 1 }] })
  // `respuestas` counts the 2 people, not the 3 notes. The final list puts the notes with one vote
  // ahead of the masked one with none, although that one arrived second.
  expect([...db.resultadosFinales(s.id)]).toMatchObject([
    {
      respuestas: 2,
      acierto: null,
      resultados: { etapa: 'cerrada', notas: [{ texto: 'Una' }, { texto: 'Otra' }, { texto: 'vaya •••' }] },
    },
  ])
})

test('cada cual pone sus notas, y ninguna de más', () => {
  const { s, db, entrar, responde } = sala([pizarra(), pizarra({ id: 'q', votosPorPersona: 0 })])
  const ana = entrar('Ana')
  empezar(s)
  const intenta = (...textos: string[]) => rechazo(() => responde(ana, pone(...textos)))
  const MAL = 'respuesta_invalida: Cada nota necesita un texto de 1 a 60 caracteres.'
  // No notes, a blank text, 61 characters and 4 notes on a board of 3 fail validation alike,
  // before the remaining room is looked at.
  expect([intenta(), intenta(' '), intenta('a'.repeat(61)), intenta('1', '2', '3', '4')]).toEqual(
    Array(4).fill(MAL),
  )
  expect(intenta('1')).toBe('bien')
  expect(intenta('2', '3', '4')).toBe('respuesta_invalida: Solo te quedan 2 notas.')
  // A failed save must not use up a place. After the error, "2" can be sent again, and 3 minus 2
  // leaves the single place that the next message reports.
  const fallo = vi.spyOn(db, 'guardarRespuesta').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  expect(() => responde(ana, pone('2'))).toThrow('disco lleno')
  fallo.mockRestore()
  expect(intenta('2')).toBe('bien')
  expect(intenta('3', '4')).toBe('respuesta_invalida: Solo te queda 1 nota.')
  expect(intenta('3')).toBe('bien')
  expect(intenta('4')).toBe('respuesta_invalida: Ya has puesto tus 3 notas. ¡Gracias!')
  expect(notas(s).notas.map(n => n.texto)).toEqual(['1', '2', '3'])

  // The first step opens the vote and the second reaches the next board.
  siguiente(s)
  siguiente(s)
  expect([s.indice, s.fase]).toEqual([1, 'pregunta'])
  // Board `q` allows 0 votes, so revealing it goes to 'cerrada' and not to 'votando'.
  revelar(s)
  expect(s.actividades.get('q')?.resultados('sala')).toMatchObject({ etapa: 'cerrada' })
  // Volver la abre otra vez, con lo que tenía.
  anterior(s)
  expect(notas(s)).toMatchObject({ etapa: 'escribiendo', notas: [{}, {}, {}] })
})

test('si no se vota, «Siguiente» pasa de largo por los resultados', () => {
  const { s } = sala([pizarra({ votosPorPersona: 0 }), contenido('c')])
  empezar(s)
  // With no votes to cast, a single step is enough to reach the next slide.
  siguiente(s)
  expect(s.indice).toBe(1)
})

test('sin notas a la vista no se vota, y con la primera que se aprueba, sí', () => {
  const { s, entrar, responde } = sala([pizarra()], { ajustes: { modoSeguro: true } })
  empezar(s)
  responde(entrar('Ana'), pone('Una'))
  siguiente(s)
  // The only note is still pending, so there is nothing to vote on. Approving it opens the vote
  // without another step, because the stage is worked out each time it is read.
  expect(notas(s).etapa).toBe('cerrada')
  moderarTexto(s, notas(s, 'presentador').pendientes?.[0]?.id, true)
  expect(notas(s).etapa).toBe('votando')
})

test('en modo seguro la nota espera; si se descarta, deja su sitio y el disco', () => {
  const { s, entrar, responde, ve, guardada } = sala([pizarra({ maxNotas: 2 })], {
    ajustes: { modoSeguro: true },
  })
  const ana = entrar('Ana')
  empezar(s)
  responde(ana, pone('Buena', 'Mala'))
  // Even the author does not see a pending note among the room's results.
  expect(ve(ana).resultados).toMatchObject({ notas: [] })
  const [buena, mala] = (notas(s, 'presentador').pendientes ?? []).map(n => n.id)
  expect(notas(s, 'presentador').pendientes).toEqual([
    { id: buena, texto: 'Buena' },
    { id: mala, texto: 'Mala' },
  ])
  // Pending notes take up places too: 2 of 2 are used before either has been judged.
  expect(rechazo(() => responde(ana, pone('Otra')))).toContain('Ya has puesto tus 2 notas')
  moderarTexto(s, buena, true)
  moderarTexto(s, mala, false)
  // A second verdict is refused whether the first was yes or no.
  for (const id of [buena, mala])
    expect(rechazo(() => moderarTexto(s, id, true))).toBe('no_encontrada: Esa nota ya está moderada.')
  // A discarded note stays in memory, yet it is treated as nonexistent when someone tries to move
  // it.
  expect(rechazo(() => moverNota(s, { notaId: mala, x: 0, y: 0 }))).toBe('no_encontrada: Esa nota no existe.')
  expect(ve(ana).miRespuesta).toMatchObject({ notas: [{ texto: 'Buena' }] })
  // With nothing left to approve the key is absent, not an empty list.
  expect(notas(s, 'presentador')).not.toHaveProperty('pendientes')
  expect(guardada(ana)?.respuesta).toMatchObject({ notas: [{ texto: 'Buena' }] })
  // The discarded note freed a place, so this one fits. It stays pending until the board is left.
  responde(ana, pone('Otra'))
  siguiente(s)
  expect(ve(ana).resultados).toMatchObject({ notas: [{ texto: 'Buena', mia: true }] })
  siguiente(s)
  // Lo que nadie llegó a decidir no se pierde.
  expect(guardada(ana)?.respuesta).toMatchObject({ notas: [{ texto: 'Buena' }, { texto: 'Otra' }] })
})

test('quien elige una zona y no un punto no tapa a nadie', () => {
  const { s, entrar, responde } = sala([pizarra()])
  empezar(s)
  // Four notes ask for the same point. Two per person covers both cases: avoiding notes already on
  // the board and avoiding those in the same answer.
  const nota = { texto: 'Hola', x: 0.5, y: 0.5, color: 'menta', enZona: true }
  for (const apodo of ['Ana', 'Luz']) responde(entrar(apodo), { tipo: 'pizarra', notas: [nota, nota] })
  const puestas = notas(s).notas
  expect(puestas.map(n => n.zonaId)).toEqual(Array(4).fill('z2'))
  expect(new Set(puestas.map(n => `${n.x} ${n.y}`)).size).toBe(4)
  // `enZona` is just an instruction for placing the note and is not kept in the result.
  expect(puestas[0]).not.toHaveProperty('enZona')
})

test('quien presenta junta notas en grupos', async () => {
  const { s, db, entrar, responde } = sala([pizarra(), contenido('c')])
  const FUERA = 'no_disponible: Los grupos se hacen con una pizarra en pantalla.'
  expect(rechazo(() => grupoNotas(s, { nombre: 'Ideas' }))).toBe(FUERA)
  empezar(s)
  responde(entrar('Ana'), pone('Una'))
  const notaId = idDe(s, 'Una')
  const agrupa = (datos: object) => rechazo(() => grupoNotas(s, { ...datos }))
  const SIN_NOMBRE = 'respuesta_invalida: Ponle un nombre al grupo.'

  // An empty `grupoId` means a new group, just like a missing one, so what fails here is the name.
  expect([agrupa({}), agrupa({ grupoId: '', nombre: ' ' })]).toEqual([SIN_NOMBRE, SIN_NOMBRE])
  // The name is tidied and masked, and the position clamped: -2 gives 0 and 7 gives 1.
  const { grupoId } = grupoNotas(s, { nombre: '  Una  mierda ', x: -2, y: 7 })
  expect(notas(s).grupos).toEqual([{ id: grupoId, nombre: 'Una •••', x: 0, y: 1 }])
  expect(agrupa({ grupoId: 'x', nombre: 'y' })).toBe('no_encontrada: Ese grupo no existe.')
  expect(agrupa({ grupoId, nombre: '' })).toBe(SIN_NOMBRE)
  moverNota(s, { notaId, x: 0.5, y: 0.5, grupoId })
  // This move leaves the group out, so the note must keep the one it got a line earlier.
  moverNota(s, { notaId, x: 0.6, y: 0.5 })
  expect(rechazo(() => moverNota(s, { notaId, x: 0, y: 0, grupoId: 'x' }))).toContain('Ese grupo no existe.')
  expect(rechazo(() => moverNota(s, { notaId, x: Number.NaN, y: 0 }))).toBe(
    'respuesta_invalida: Posición no válida.',
  )
  // Fields that are left out keep their value: only `y` changes, while the name and `x` stay.
  grupoNotas(s, { grupoId, y: 0.1 })
  expect(notas(s)).toMatchObject({
    notas: [{ x: 0.6, grupoId }],
    grupos: [{ id: grupoId, nombre: 'Una •••', x: 0, y: 0.1 }],
  })
  // Two reads with no change in between return the very same object, so the result is kept and not
  // rebuilt.
  const antes = notas(s)
  expect(notas(s)).toBe(antes)
  // Si el servidor se apaga aquí, el informe dice lo mismo.
  const enElInforme = async () => (await informeSesion(db, s.id))?.diapositivas[0]?.resultados
  // The report is built from the database and calls the board closed, although the session is
  // still in the writing stage.
  expect(await enElInforme()).toEqual({ ...notas(s), etapa: 'cerrada' })
  // A null name undoes the group, and its notes stay on the board without one.
  grupoNotas(s, { grupoId, nombre: null })
  expect(notas(s)).toMatchObject({ notas: [{ grupoId: null }], grupos: [] })
  expect(await enElInforme()).toMatchObject({ notas: [{ grupoId: null }], grupos: [] })

  // The limit of 30 stops new groups but not changes to those that exist.
  for (let i = 0; i < 30; i++) grupoNotas(s, { nombre: `${i}` })
  expect(agrupa({ nombre: '31' })).toBe('no_disponible: Esta pizarra ya tiene muchos grupos.')
  expect(agrupa({ grupoId: notas(s).grupos[0]?.id, x: 0 })).toBe('bien')
  siguiente(s)
  siguiente(s)
  expect(agrupa({ nombre: 'Ideas' })).toBe(FUERA)
})

test('quien se va expulsado se lleva sus notas y sus votos, y devuelve los que tenía', () => {
  const { s, entrar, responde, ve, guardada } = sala([pizarra()])
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  responde(ana, pone('De Ana'))
  responde(luz, pone('De Luz'))
  siguiente(s)
  // Each votes for the other, so expelling Luz must both remove her vote from Ana's note and
  // return the vote Ana had spent on hers.
  votar(s, ana.id, 'nota', idDe(s, 'De Luz'))
  votar(s, luz.id, 'nota', idDe(s, 'De Ana'))
  expulsar(s, luz.id)
  expect(ve(ana)).toMatchObject({
    votosNotasRestantes: 1,
    miRespuesta: { notas: [{ votos: 0 }] },
    resultados: { notas: [{ texto: 'De Ana', votos: 0 }] },
  })
  siguiente(s)
  expect(guardada(ana)?.respuesta).toMatchObject({ notas: [{ texto: 'De Ana' }] })
  // Luz's saved answer remains, emptied of notes.
  expect(guardada(luz)?.respuesta).toMatchObject({ notas: [] })
})

test('a tu ritmo cada cual escribe a su hora y pasa al poner la última', () => {
  const { s, entrar, responde, ve } = sala([pizarra({ anonima: true }), contenido('c')], {
    modo: 'a_tu_ritmo',
  })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  // Two of three notes keep Ana in the question; the third uses up her places and moves her on by
  // herself.
  expect(responde(ana, pone('1', '2'))).toEqual({ cambioGeneral: false })
  expect(ve(ana)).toMatchObject({ fase: 'pregunta', resultados: { etapa: 'escribiendo' } })
  responde(ana, pone('3'))
  expect(ve(ana)).toMatchObject({ fase: 'resultados', resultados: { etapa: 'cerrada' } })
  // Ana has finished but Luz still sees the board open, so the stage belongs to each person here.
  // The author is null because the board is anonymous.
  expect(ve(luz).resultados).toMatchObject({
    etapa: 'escribiendo',
    notas: [{ texto: '1', autor: null }, {}, {}],
  })
  siguienteParticipante(s, ana.id)
  expect(ve(ana)).not.toHaveProperty('votosNotasRestantes')
})
