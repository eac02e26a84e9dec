/*
 * Drives `Retos` over an in-memory database through its public methods: create a challenge, join
 * it, open a question, answer it and ask for a rematch. Time moves only when a test calls `pasan`,
 * so deadlines can be checked to the millisecond. The database and the service are rebuilt before
 * each test. A question has to be opened before it can be answered, and `contestar` does both.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import { DIA_MS } from '#shared/dias'
import type { FormatoReto } from '#shared/retos'
import { abrirBaseDatos, type BaseDatos } from '../db/base-datos'
import { presentacion } from '../db/datos-de-prueba'
import { quiz, rechazo, sondeo } from '../sesiones/sala-de-prueba'
import { preguntasReto } from './preguntas'
import { Retos } from './retos'

let db: BaseDatos
let retos: Retos
beforeEach(() => {
  // Only `Date` is faked and real timers keep working. The dates expected in the tests are worked
  // out from this starting moment.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-01T10:00:00.000Z') })
  db = abrirBaseDatos(':memory:')
  retos = new Retos(db)
})
const pasan = (ms: number) => vi.setSystemTime(Date.now() + ms)

const eleccion = (id: string, cambios: Partial<DiapositivaDe<'eleccion'>> = {}): Diapositiva => ({
  id,
  titulo: '',
  tiempo: 20,
  puntos: 1000,
  tipo: 'eleccion',
  opciones: ['a', 'b', 'c'].map(opcion => ({ id: opcion, texto: opcion })),
  correctas: ['a'],
  multiple: false,
  ...cambios,
})

/**
 * Saves the presentation before creating the challenge, because a rematch looks it up again. The
 * slides go through `preguntasReto`, so those that do not qualify never reach the challenge.
 */
function retar(diapositivas: Diapositiva[], formato: FormatoReto = '1v1') {
  const p = presentacion('p', { diapositivas })
  db.guardarPresentacion(p)
  return retos.crear(p, formato, null, preguntasReto(p))
}
type Reto = ReturnType<typeof retar>
/**
 * Returns the player without the credential; tests that need the token call `unirse` directly.
 */
const entrar = (reto: Reto, nombre: string, equipo?: string) => retos.unirse(reto, { nombre, equipo }).jugador
const verdad = (valor: boolean) => ({ tipo: 'verdadero_falso', valor })

/** Abre la siguiente pregunta y la contesta pasado ese tiempo. */
function contestar(reto: Reto, yo: ReturnType<typeof entrar>, respuesta: unknown, trasMs = 0) {
  retos.abrir(reto, yo)
  pasan(trasMs)
  // The index is read after the wait, so callers can answer a run of questions without tracking
  // which one is current.
  const indice = retos.estado(reto, yo).yo?.indice
  return retos.responder(reto, yo, { indice, respuesta })
}

test('entran las ocho primeras preguntas rápidas con puntos, con su tiempo o con 20 segundos', () => {
  // The first of the ten has no time of its own and gets 20 seconds; the rest have 5. The poll and
  // the question without points are filtered out before the cut at eight, so ids 0 to 7 remain.
  const diez = Array.from({ length: 10 }, (_, i) => quiz(`${i}`, { tiempo: i ? 5 : null }))
  const reto = retar([sondeo('no'), quiz('sin puntos', { puntos: 0 }), ...diez])
  expect(reto).toMatchObject({ creado: '2026-03-01T10:00:00.000Z', caduca: '2026-03-08T10:00:00.000Z' })
  expect(retos.creado(reto)).toMatchObject({ ruta: `/reto/${reto.token}`, numPreguntas: 8 })
  expect(db.preguntasSinFotos(reto.id).map(p => [p.id, p.tiempo])).toEqual(
    [20, 5, 5, 5, 5, 5, 5, 5].map((tiempo, i) => [`${i}`, tiempo]),
  )
  expect(rechazo(() => retar([quiz('x', { puntos: 0 })]))).toMatch('sin_preguntas')
})

// A space plus a zero-width space counts as no name, and a name of a million characters gets the
// same refusal as one of 21.
test.each([
  [undefined, 'Escribe tu nombre para entrar.'],
  [{ nombre: ' \u200b ' }, 'Escribe tu nombre para entrar.'],
  [{ nombre: 'x'.repeat(21) }, 'Tu nombre puede tener hasta 20 letras.'],
  [{ nombre: 'a '.repeat(500_000) }, 'Tu nombre puede tener hasta 20 letras.'],
  [{ nombre: 'mierda' }, 'Ese nombre no vale aquí. ¡Prueba con otro!'],
  [{ nombre: 'Ana', equipo: 'c' }, 'Elige «Equipo A» o «Equipo B».'],
])('no entra %j', (cuerpo, mensaje) => {
  const reto = retar([quiz('x')], '2v2')
  expect(rechazo(() => retos.unirse(reto, cuerpo))).toBe(`datos_invalidos: ${mensaje}`)
})

test('hay una plaza por persona, y ningún nombre dos veces', () => {
  const duelo = retar([quiz('x')])
  // A `1v1` has no teams, so the one requested is dropped, and the spaces and line break in the
  // name collapse to one space.
  expect(retos.unirse(duelo, { nombre: '  ANA \n 😀 ', equipo: 'a' }).jugador).toMatchObject({
    nombre: 'ANA 😀',
    equipo: null,
  })
  // Case does not tell two names apart but an accent does: `Ana 😀` clashes with `ANA 😀`, while
  // `Aná 😀` takes the second and last place.
  expect(rechazo(() => entrar(duelo, 'Ana 😀'))).toMatch('nombre_ocupado')
  entrar(duelo, 'Aná 😀')
  expect(rechazo(() => entrar(duelo, 'Leo'))).toMatch('completo')

  const parejas = retar([quiz('x')], '2v2')
  for (const nombre of ['Ana', 'Leo']) entrar(parejas, nombre, 'a')
  // One full team gives `equipo_completo` while the other still has room. Once all four places are
  // taken the refusal becomes `completo`, even for someone asking for a team.
  expect(rechazo(() => entrar(parejas, 'Eva', 'a'))).toBe(
    'equipo_completo: Equipo A ya está completo. Elige el otro equipo.',
  )
  expect(retos.estado(parejas, null).plazas).toEqual([
    { equipo: 'a', ocupadas: 2, max: 2 },
    { equipo: 'b', ocupadas: 0, max: 2 },
  ])
  for (const nombre of ['Eva', 'Luz']) entrar(parejas, nombre, 'b')
  expect(rechazo(() => entrar(parejas, 'Sol', 'b'))).toMatch(/^completo/)
})

test('quien no recibió su credencial la pide otra vez sin ocupar otra plaza', () => {
  const reto = retar([quiz('x')])
  const cuerpo = { nombre: 'Ana', intento: 'un texto largo y al azar' }
  // Both calls carry the same `intento`, so the second renews the credential of the same player:
  // there is still one player, and the first token stops working.
  const [perdida, buena] = [retos.unirse(reto, cuerpo), retos.unirse(reto, cuerpo)]
  expect(retos.estado(reto, null).jugadores).toHaveLength(1)
  expect(retos.jugadorDe(reto, perdida.token)).toBeNull()
  expect(retos.jugadorDe(reto, buena.token)?.nombre).toBe('Ana')
  // A token is only good for the challenge it was issued in.
  expect(retos.jugadorDe(retar([quiz('x')]), buena.token)).toBeNull()
})

// The points fit a fall from 1000 to half over 20 seconds: after 5 seconds a quarter of the time
// is gone, and 1000 × (1 − 0.25 / 2) is 875. A margin of 1.5 seconds follows, still worth 500, and
// one millisecond later the answer counts as not given.
test.each([
  [5000, true, 875],
  [20_000, true, 500],
  [21_500, true, 500],
  [21_501, false, 0],
])('una respuesta buena a los %i ms: respondida, %s; puntos, %i', (ms, respondida, puntos) => {
  const reto = retar([quiz('x')])
  const yo = entrar(reto, 'Ana')
  retos.abrir(reto, yo)
  pasan(ms)
  const resultado = retos.responder(reto, yo, { indice: 0, respuesta: verdad(true) })
  expect(resultado).toMatchObject({ respondida, correcta: respondida, puntos, solucion: { correcta: true } })
  expect(retos.estado(reto, yo).yo).toMatchObject({ terminado: true, puntos, resultados: [resultado] })
})

test('la racha suma hasta 500, y un fallo o un silencio la rompen', () => {
  const ocho = Array.from({ length: 8 }, (_, i) => quiz(`${i}`))
  const reto = retar(ocho)
  const [ana, leo] = [entrar(reto, 'Ana'), entrar(reto, 'Leo')]
  const bonus = (yo: typeof ana, respuestas: unknown[]) =>
    respuestas.map(r => contestar(reto, yo, r).bonusRacha)
  const bien = verdad(true)
  // The bonuses add up to 2500, and with eight instant answers at 1000 points each that makes the
  // 10,500 checked at the end.
  expect(bonus(ana, Array(8).fill(bien))).toEqual([0, 100, 200, 300, 400, 500, 500, 500])
  // The third answer is wrong and the sixth is null. Both reset the streak, so the next right
  // answer earns no bonus and the one after it earns 100.
  expect(bonus(leo, [bien, bien, verdad(false), bien, bien, null, bien, bien])).toEqual([
    0, 100, 0, 0, 100, 0, 0, 100,
  ])
  expect(retos.estado(reto, ana)).toMatchObject({ completo: true, jugadores: [{ puntos: 10_500 }, {}] })
})

test('el reloj de una pregunta no empieza de nuevo, y se cierra sola pasado el margen', () => {
  const reto = retar([quiz('x', { tiempo: 10 }), quiz('y')])
  const yo = entrar(reto, 'Ana')
  retos.abrir(reto, yo)
  const terminaEn = Date.now() + 10_000
  // Ten seconds plus the margin of 1.5: the last millisecond in which the question is still open.
  // Opening it again must leave `terminaEn` as it was.
  pasan(11_500)
  retos.abrir(reto, yo)
  expect(retos.estado(reto, yo).yo?.abierta).toMatchObject({ indice: 0, terminaEn })
  pasan(1)
  // A question closed by time moves the player on to the next index but does not count as
  // answered.
  expect(retos.estado(reto, null).jugadores).toMatchObject([{ respondidas: 0 }])
  expect(retos.estado(reto, yo).yo).toMatchObject({
    abierta: null,
    indice: 1,
    resultados: [{ respondida: false, puntos: 0 }],
  })
  // Abrir cierra la vencida y abre la siguiente de una vez.
  retos.abrir(reto, yo)
  // A day is more than enough for the second question to run out, yet short of the challenge's
  // seven days, so the refusal is `terminado` and not `caducado`.
  pasan(DIA_MS)
  expect(rechazo(() => retos.abrir(reto, yo))).toMatch('terminado')
})

test('una respuesta que no es de esa pregunta no la cierra; tarde, cuenta como ninguna', () => {
  const reto = retar([eleccion('x', { correctas: ['a', 'b'], multiple: true }), eleccion('y')])
  const yo = entrar(reto, 'Ana')
  const dar = (indice: unknown, opciones: string[]) =>
    rechazo(() => retos.responder(reto, yo, { indice, respuesta: { tipo: 'eleccion', opciones } }))
  // The question has not been opened yet, and an index sent as text is refused in the same way
  // just below.
  expect(dar(0, ['a'])).toMatch('ya_respondida')
  retos.abrir(reto, yo)
  expect(dar('0', ['a'])).toMatch('ya_respondida')
  // An option that does not exist is refused without closing the question, so the next attempt
  // still counts.
  expect(dar(0, ['z'])).toBe('respuesta_invalida: Esa respuesta no vale para esta pregunta.')
  // Neither order nor repeats matter: `b, a, a` is the same choice as `a, b` and is marked
  // correct.
  expect(dar(0, ['b', 'a', 'a'])).toBe('bien')
  expect(dar(0, ['a', 'b'])).toMatch('ya_respondida')
  retos.abrir(reto, yo)
  expect(dar(1, ['a', 'b'])).toMatch('respuesta_invalida')
  // Beyond the 20 seconds and the margin the content is no longer checked: even the unknown option
  // `z` is accepted without an error and recorded as unanswered.
  pasan(30_000)
  expect(dar(1, ['z'])).toBe('bien')
  expect(retos.estado(reto, yo).yo?.resultados).toMatchObject([
    { correcta: true, solucion: { correctas: ['a', 'b'] } },
    { respondida: false, correcta: false },
  ])
})

test('un reto caducado se queda como estaba', () => {
  const reto = retar([quiz('x')])
  const yo = entrar(reto, 'Ana')
  // One millisecond before the seven days are up, so the question can still be opened.
  pasan(7 * DIA_MS - 1)
  retos.abrir(reto, yo)
  expect(retos.estado(reto, yo).caducado).toBe(false)
  pasan(DIA_MS)
  // The open question ran out long ago, but an expired challenge closes nothing: it is still shown
  // as open, with no answers.
  expect(retos.estado(reto, yo)).toMatchObject({ caducado: true, yo: { respondidas: 0, abierta: {} } })
  // The empty name would be refused in a live challenge too, so getting `caducado` shows that
  // expiry is checked first.
  for (const pedir of [
    () => entrar(reto, ''),
    () => retos.abrir(reto, yo),
    () => retos.responder(reto, yo, { indice: 0, respuesta: null }),
  ])
    expect(rechazo(pedir)).toMatch('caducado')
  // An expired challenge can still have a rematch, whose seven days count from now, 9 March at
  // 09:59:59.999.
  expect(retos.revancha(reto).caduca).toBe('2026-03-16T09:59:59.999Z')
})

test('la revancha es una, con las preguntas de ahora o, si ya no hay, con las de entonces', () => {
  const reto = retar([quiz('x')], '2v2')
  const titulo = 'Otro título'
  const hoy = { actualizadaEn: new Date(Date.now()).toISOString() }
  db.guardarPresentacion(presentacion('p', { ...hoy, titulo, diapositivas: [quiz('y'), quiz('z')] }))
  const nueva = retos.revancha(reto)
  expect(nueva).toMatchObject({ formato: '2v2', titulo, revanchaDe: reto.id })
  const ids = (r: Reto) => db.preguntasSinFotos(r.preguntasDe).map(p => p.id)
  expect(ids(nueva)).toEqual(['y', 'z'])
  // The challenge is read again because the object in hand dates from before the rematch. Asking a
  // second time returns the existing rematch instead of creating another.
  const ahora = retos.porToken(reto.token) as Reto
  expect(retos.revancha(ahora)).toEqual(nueva)
  expect(retos.estado(ahora, null).revancha).toBe(nueva.token)

  pasan(1)
  // Now a `charla`, the presentation still gives the rematch its title but not its question `w`;
  // the questions come from the previous challenge.
  const charla = presentacion('p', { ...hoy, titulo: 'Charla', tipo: 'charla', diapositivas: [quiz('w')] })
  db.guardarPresentacion(charla)
  const tercera = retos.revancha(nueva)
  expect([tercera.titulo, ids(tercera)]).toEqual(['Charla', ['y', 'z']])
  db.borrarPresentacion('p')
  // With the presentation deleted, the title is taken from the previous challenge.
  expect(retos.revancha(tercera).titulo).toBe('Charla')
})

test('las revanchas de revanchas no llenan el disco: comparten las preguntas hasta que cambian', () => {
  const imagen = `data:image/png;base64,${'A'.repeat(300_000)}`
  let reto = retar([quiz('x', { imagen })])
  // Size is measured in database pages, taken below as 4096 bytes each. The limit of 500,000 bytes
  // is less than two copies of the image, so fifty rematches cannot be storing their own.
  const paginas = () => db.db.pragma('page_count', { simple: true }) as number
  const antes = paginas()
  for (let i = 0; i < 50; i++) reto = retos.revancha(reto)
  // Quince megas, si cada una llevara las suyas.
  expect((paginas() - antes) * 4096).toBeLessThan(500_000)
  // The last rematch in the chain must still be playable, with the question and image it shares
  // with the first.
  const ana = entrar(reto, 'Ana')
  retos.abrir(reto, ana)
  expect(retos.estado(reto, ana).yo?.abierta?.pregunta).toMatchObject({ id: 'x', imagen })
  expect(retos.creado(reto).numPreguntas).toBe(1)
})

test('una pregunta se saca de entre las demás una vez, aunque se pida muchas', () => {
  const reto = retar([quiz('a'), quiz('b')])
  const ana = entrar(reto, 'Ana')
  const leer = vi.spyOn(db, 'preguntaReto')
  for (const id of ['a', 'b']) {
    retos.abrir(reto, ana)
    for (let i = 0; i < 3; i++) expect(retos.estado(reto, ana).yo?.abierta?.pregunta.id).toBe(id)
    retos.responder(reto, ana, { indice: id === 'a' ? 0 : 1, respuesta: verdad(true) })
  }
  // Six reads of the state, plus opening and answering, cost one database read per question.
  expect(leer).toHaveBeenCalledTimes(2)
})
