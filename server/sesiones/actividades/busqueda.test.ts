/*
 * Plays whole treasure hunts in a test room and checks what each side gets: the person who
 * answers, the team, the presenter, the saved rows and the report. Small builders make clues and
 * the three kinds of answer, by code, by option and by photo. The tests then drive the session
 * through its phases, so the order of the calls matters: a find, a review or an expulsion changes
 * what the next line expects.
 */
import { expect, test } from 'vitest'
import type { DiapositivaBusqueda, Pista } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { informeSesion } from '../../informes/sesion'
import { validarFoto, votar } from '../aportaciones'
import { anterior, empezar, siguiente, terminar } from '../flujo'
import { expulsar } from '../personas'
import { contenido, rechazo, sala } from '../sala-de-prueba'
import type { Sesion } from '../sesion'
import type { Destinatario } from './actividad'

const pista = (id: string, cambios: Partial<Pista> = {}): Pista => ({
  id,
  nombre: `Pista ${id}`,
  texto: `Secreto ${id}`,
  puntos: 100,
  codigo: `codigo-${id}`,
  pregunta: null,
  ubicacion: null,
  ...cambios,
})
const busqueda = (pistas: Pista[], cambios: Partial<DiapositivaBusqueda> = {}): DiapositivaBusqueda => ({
  id: 'b',
  titulo: '',
  tiempo: null,
  puntos: 0,
  tipo: 'busqueda',
  pistas,
  enOrden: false,
  brujula: false,
  trampas: [],
  ...cambios,
})
const pregunta: Pista['pregunta'] = {
  enunciado: '¿2 + 2?',
  opciones: [
    { id: 'mal', texto: '5' },
    { id: 'bien', texto: '4' },
  ],
  correcta: 'bien',
}
const imagen = 'data:image/png;base64,iVBORw0KGgo='
/**
 * Spaces and capitals are added on purpose: the stored code is `codigo-a`, and the scan has to
 * match it all the same.
 */
const escanea = (id: string, opcion?: string) => ({ tipo: 'busqueda', codigo: ` CODIGO-${id} `, opcion })
const contesta = (pistaId: string, opcion: string) => ({ tipo: 'busqueda', pistaId, opcion })
const retrata = (pistaId: string, opcion?: string) => ({ tipo: 'busqueda', pistaId, imagen, opcion })
const resultados = (s: Sesion, para: Destinatario = 'sala') =>
  s.actividades.get('b')?.resultados(para) as ResultadosDe<'busqueda'>

test('por equipos: la pista es de todos; los puntos, de quien la caza', async () => {
  const d = busqueda([pista('a'), pista('b', { puntos: 300 }), pista('t', { puntos: 500 })], {
    trampas: ['t'],
  })
  const { s, db, entrar, responde, ve, guardada } = sala([d, contenido('c')], {
    ajustes: { equipos: { activo: true, numero: 2 } },
  })
  // With two teams, Ana and Paz share one and Luz has the other to herself.
  const [ana, luz, paz] = [entrar('Ana'), entrar('Luz'), entrar('Paz')]
  expect(paz.equipoId).toBe(ana.equipoId)
  empezar(s)
  expect(responde(ana, escanea('b'))).toEqual({ cambioGeneral: true })
  expect(rechazo(() => responde(paz, escanea('b')))).toBe(
    'ya_respondida: Tu equipo ya había encontrado esta pista.',
  )
  responde(luz, escanea('b'))
  responde(paz, escanea('a'))
  // Una trampa no deja a nadie por debajo de cero.
  responde(ana, escanea('t'))
  // Ana wins 300 with b and the trap takes 500, which leaves her at 0 and not at -200. Paz keeps
  // her 100, because the trap is charged to whoever scans it.
  expect([ana, luz, paz].map(p => p.puntos)).toEqual([0, 300, 100])
  // Clues count teams, not people: b has 2 finds. Ana's team adds 0 and 100 points and has three
  // finds, the trap included. The latest find comes first.
  expect(resultados(s)).toMatchObject({
    pistas: [{ encontradas: 1 }, { encontradas: 2 }, { encontradas: 1 }],
    marcador: [
      { id: luz.equipoId, puntos: 300, encontradas: 1 },
      { id: ana.equipoId, puntos: 100, encontradas: 3 },
    ],
    ultimos: [
      { quien: 'Ana', pista: 'Pista t' },
      { quien: 'Paz', pista: 'Pista a' },
      { quien: 'Luz' },
      { quien: 'Ana' },
    ],
  })
  expect(ve(paz).resultados).toMatchObject({
    pregunta: null,
    pistas: [{ mia: true, texto: 'Secreto a' }, { mia: true }, { mia: true }],
  })
  // Luz's team hasn't found a, so its text must not reach her phone, and neither may any code.
  expect(JSON.stringify(ve(luz))).not.toContain('Secreto a')
  expect(JSON.stringify(ve(luz))).not.toContain('codigo-')
  expect(ve(luz).resultados).not.toHaveProperty('siguiente')
  // One row per person gathers all their finds; `pistaId` is the latest one.
  expect(guardada(ana)).toMatchObject({
    correcta: null,
    puntos: 0,
    respuesta: { pistaId: 't', encontradas: ['b', 't'], puntos: 0 },
  })
  expect(guardada(luz)).toMatchObject({ puntos: 300, respuesta: { encontradas: ['b'], puntos: 300 } })
  expulsar(s, ana.id)
  expect(resultados(s).ultimos[0]?.quien).toBe('—')

  // The first step closes the hunt and shows the results; the second opens the scoreboard.
  siguiente(s)
  siguiente(s)
  expect(s.fase).toBe('marcador')
  // Without Ana's b and t, her team drops from three finds to one, yet keeps 100 points because
  // hers were 0.
  terminar(s)
  // En el informe, sin lo de Ana.
  expect((await informeSesion(db, s.id))?.diapositivas[0]).toMatchObject({
    respuestas: 2,
    resultados: {
      pistas: [{ encontradas: 1 }, { encontradas: 1 }, { encontradas: 0 }],
      marcador: [
        { nombre: 'Aguas', avatar: 'menta', puntos: 300, encontradas: 1 },
        { nombre: 'Limas', puntos: 100, encontradas: 1 },
      ],
    },
  })
})

test('en orden, con preguntas y trampas', () => {
  const d = busqueda([pista('a'), pista('t'), pista('b', { pregunta }), pista('c')], {
    enOrden: true,
    trampas: ['t'],
  })
  const { s, entrar, responde, ve } = sala([d, contenido('c')])
  const ana = entrar('Ana')
  empezar(s)
  // `rechazo` gives 'bien' when the call goes through, and otherwise the error code and its
  // message.
  const hace = (respuesta: object) => rechazo(() => responde(ana, respuesta))
  expect(hace(escanea('b'))).toBe('no_disponible: Esta todavía no: busca la pista 1')
  expect(ve(ana).resultados).toMatchObject({ siguiente: 'a' })
  expect([hace(escanea('a')), hace(escanea('t'))]).toEqual(['bien', 'bien'])
  // The number in the message is the position in the full list, trap included: a is 1, t is 2 and
  // b is 3.
  expect(hace(escanea('c'))).toBe('no_disponible: Esta todavía no: busca la pista 3')
  // An option sent by clue id doesn't count until the code has been scanned.
  expect(hace(contesta('b', 'bien'))).toBe('respuesta_invalida: Escanea el QR de la pista para cazarla.')
  // Scanning a clue that has a question opens it for Ana alone; nothing is found yet, so the room
  // sees no change.
  expect(responde(ana, escanea('b'))).toEqual({ cambioGeneral: false })
  expect(ve(ana).resultados).toMatchObject({
    siguiente: 'b',
    pregunta: { pistaId: 'b', nombre: 'Pista b', enunciado: '¿2 + 2?', opciones: pregunta?.opciones },
  })
  expect(hace(contesta('b', 'mal'))).toBe('respuesta_invalida: Respuesta incorrecta, vuelve a intentarlo')
  expect(hace(contesta('b', 'bien'))).toBe('bien')
  expect(hace(escanea('b'))).toBe('ya_respondida: Ya habías encontrado esta pista.')
  // The code wins over `pistaId`, since a was already found and would be rejected. The option is
  // ignored because c has no question.
  expect(hace({ ...escanea('c', 'nada'), pistaId: 'a' })).toBe('bien')
  expect(ve(ana).resultados).toMatchObject({ siguiente: null, pregunta: null })
  expect(resultados(s).marcador).toMatchObject([{ nombre: 'Ana' }])
  // The scoreboard is read before and after Luz comes in: results kept from the first read would
  // leave her out.
  entrar('Luz')
  expect(resultados(s).marcador).toMatchObject([{ nombre: 'Ana' }, { nombre: 'Luz', puntos: 0 }])
  siguiente(s)
  siguiente(s)
  siguiente(s)
  // Going back lands on the results and doesn't reopen the hunt, so a late scan is out of time.
  anterior(s)
  expect(s.fase).toBe('resultados')
  expect(hace(escanea('a'))).toContain('fuera_de_tiempo')
})

test('con foto, la pista espera a quien presenta', () => {
  const d = busqueda([
    pista('a', { caza: 'foto', retoFoto: 'Una torre' }),
    pista('b', { caza: 'ambos', pregunta }),
    pista('c'),
    pista('d', { caza: 'foto' }),
  ])
  const { s, entrar, responde, ve } = sala([d, contenido('x')])
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  const hace = (respuesta: object) => rechazo(() => responde(ana, respuesta))
  expect([
    hace(escanea('a')),
    hace(escanea('d')),
    hace(retrata('c')),
    hace({ ...retrata('a'), imagen: 'x' }),
    hace({ tipo: 'busqueda' }),
    hace(escanea('z')),
    hace(retrata('z')),
  ]).toEqual([
    'no_disponible: Esta pista se caza con una foto: Una torre',
    'no_disponible: Esta pista se caza con una foto.',
    'no_disponible: Esta pista se caza escaneando su QR.',
    'respuesta_invalida: La foto debe ser una imagen JPG, PNG o WebP.',
    'respuesta_invalida: No hemos entendido esa pista.',
    'no_encontrada: Ese código no es de esta búsqueda.',
    'no_encontrada: Esa pista no es de esta búsqueda.',
  ])

  // A photo awaiting review isn't a find: nothing changes for the room, and a second one for the
  // same clue is refused meanwhile.
  expect(responde(ana, retrata('a'))).toEqual({ cambioGeneral: false })
  expect(hace(retrata('a'))).toBe(
    'ya_respondida: Vuestra foto de esta pista está esperando a que la revisen.',
  )
  const [deA] = resultados(s, 'presentador').fotos ?? []
  expect(deA).toMatchObject({ pista: 'Pista a', apodo: 'Ana', estado: 'pendiente', imagen })
  expect(ve(ana).resultados).toMatchObject({ fotos: [{ id: deA?.id, mia: true }] })
  expect(ve(luz).resultados).not.toHaveProperty('fotos')
  // To Luz, a pending photo looks the same as one that doesn't exist.
  expect(rechazo(() => votar(s, luz.id, 'foto', deA?.id))).toBe('no_encontrada: Esa foto no existe.')
  // Rejecting it frees the clue, so Ana can send another; a photo already reviewed can't be judged
  // again.
  validarFoto(s, deA?.id, false)
  expect(rechazo(() => validarFoto(s, deA?.id, true))).toBe('no_disponible: Esa foto ya está revisada.')
  responde(ana, retrata('a'))

  // Sin la respuesta, la foto no se guarda: hay que mandarla otra vez con ella.
  responde(ana, retrata('b'))
  expect(hace(contesta('b', 'bien'))).toBe('no_disponible: Esta pista se caza con una foto.')
  expect(ve(ana).resultados).toMatchObject({ pregunta: { pistaId: 'b' } })
  responde(ana, retrata('b', 'bien'))
  expect(ve(ana).resultados).toMatchObject({ pregunta: null })
  // b takes either way, so the scan scores its 100 at once while the photo is still pending.
  responde(ana, escanea('b', 'bien'))
  expect(ana.puntos).toBe(100)
  // The rejected photo has left the presenter's list, so the first one here is Ana's second try.
  const [otraDeA, deB] = resultados(s, 'presentador').fotos ?? []
  responde(luz, escanea('b'))
  expect(ve(luz).resultados).toMatchObject({ pregunta: { pistaId: 'b' } })
  siguiente(s)
  // Photos can still be reviewed with the question closed. This one adds nothing, as b was already
  // won by scanning; approving a then takes Ana from 100 to 200.
  validarFoto(s, deB?.id, true)
  expect(ana.puntos).toBe(100)
  validarFoto(s, otraDeA?.id, true)
  expect(ana.puntos).toBe(200)
  expect(ve(luz).resultados).toMatchObject({
    fotos: [{ id: otraDeA?.id }, { id: deB?.id }],
    pregunta: null,
  })
  // Ana still sees her rejected photo, while Luz gets just the two approved ones.
  expect(ve(ana).resultados).toMatchObject({
    pistas: [{ mia: true }, { mia: true }, {}, {}],
    fotos: [{ id: deA?.id, estado: 'rechazada' }, { id: otraDeA?.id, mia: true }, { id: deB?.id }],
  })
  expect(resultados(s, 'informe')).not.toHaveProperty('fotos')
})

test('la foto de quien se va ya no espera: su equipo puede mandar otra', () => {
  const equipos = { activo: true, numero: 2 }
  const d = busqueda([pista('a', { caza: 'foto' }), pista('b')])
  const { s, entrar, responde } = sala([d], { ajustes: { equipos } })
  // Luz comes in between to fill the other team, which puts Paz with Ana.
  const [ana, , paz] = [entrar('Ana'), entrar('Luz'), entrar('Paz')]
  empezar(s)
  responde(ana, retrata('a'))
  expect(rechazo(() => responde(paz, retrata('a')))).toContain('ya_respondida')
  expulsar(s, ana.id)
  expect(rechazo(() => responde(paz, retrata('a')))).toBe('bien')
})

test('un hallazgo cuesta poco aunque juegue mucha gente', () => {
  const pistas = Array.from({ length: 10 }, (_, i) => pista(`${i}`))
  // Without a database, the measurement covers the work in memory and not the writes.
  const { s, entrar, responde } = sala([busqueda(pistas)], { db: null })
  const gente = Array.from({ length: 300 }, (_, i) => entrar(`p${i}`))
  empezar(s)
  const antes = process.cpuUsage()
  for (const p of gente) responde(p, escanea(`${Number(p.apodo.slice(1)) % 10}`))
  const actividad = s.actividades.get('b')
  // The first person already has clue 0 and finds the other nine. After each find the room's
  // results and 300 personal parts are read, 2700 parts in total, so rebuilding everything for
  // each person would show.
  for (const { id } of pistas.slice(1)) {
    responde(gente[0] as (typeof gente)[0], escanea(id))
    resultados(s)
    for (const p of gente) actividad?.parteDe(p)
  }
  // `cpuUsage` counts microseconds, so the limit is two seconds of processor time, not of clock
  // time.
  expect(process.cpuUsage(antes).user).toBeLessThan(2_000_000)
  // There are 309 finds, but the list of latest ones stops at eight.
  expect(resultados(s).ultimos).toHaveLength(8)
  expect(resultados(s).marcador[0]).toMatchObject({ nombre: 'p0', puntos: 1000, encontradas: 10 })
})
