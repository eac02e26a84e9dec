/*
 * Plays short games through the flow functions and checks what a game mode can do to its room:
 * hold turns, add points, close a question and send notices. Most tests run on a fake clock and
 * compare two players with different time allowances. One uses the real event loop, because the
 * order in which pending work is handled is what it checks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IdModo } from '#shared/modos'
import { empezar, ir, siguiente, terminar } from './flujo'
import { accionModo, contextoModo } from './juego'
import { expulsar } from './personas'
import { quiz, rechazo, sala } from './sala-de-prueba'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
const pasar = (segundos: number) => vi.advanceTimersByTime(segundos * 1000)

/** Ana tiene más tiempo que Luz; la primera pregunta ya está abierta. */
function jugar(juego: IdModo, tiempo = 20) {
  const partida = sala([quiz('1', { tiempo }), quiz('2')], { juego })
  const [ana, luz] = [partida.entrar('Ana', { tiempoExtra: true }), partida.entrar('Luz')]
  empezar(partida.s)
  siguiente(partida.s)
  return { ...partida, ana, luz, pulsar: (id: string) => accionModo(partida.s, 'pulsar', id, {}) }
}

test('una pregunta no espera a quien ya está fuera de la partida', () => {
  // Ana alone answers wrongly, which puts her out. Her allowance would run to 30 s, so finding
  // results at 20.1 s shows the question no longer waits for her.
  const { s, ana, luz, entrar, responde } = jugar('supervivencia')
  const paz = entrar('Paz')
  for (const p of [ana, luz, paz]) responde(p, p !== ana)
  while (s.indice === 0) siguiente(s)
  siguiente(s)
  pasar(20.1)
  expect(s.fase).toBe('resultados')
})

test('el turno del pulsador acaba con el tiempo de cada cual', () => {
  const { s, ana, luz, responde, pulsar } = jugar('pulsador')
  // Ana's 20 s become 30 with her extra time. She buzzes at 21 s, and her usual 15 s turn would
  // end at 36, so it is cut to the end of her own time. Luz's time is already over.
  const fin = (s.abiertaEn ?? 0) + 30_000
  pasar(21)
  expect(rechazo(() => pulsar(luz.id))).toBe('no_disponible: Ahora no se puede pulsar.')
  expect(pulsar(ana.id)).toEqual({ turnoTerminaEn: fin })
  pasar(8)
  responde(ana, true)
  expect([s.fase, ana.puntos]).toEqual(['resultados', 1000])
})

test('quien necesita más tiempo tiene un turno más largo, y echar a quien lo tiene lo deja libre', () => {
  const { s, ana, luz, pulsar } = jugar('pulsador')
  const fin = (segundos: number) => ({ turnoTerminaEn: Date.now() + segundos * 1000 })
  expect(pulsar(ana.id)).toEqual(fin(15))
  expulsar(s, ana.id)
  // Luz gets a full 10 s turn counted from now, not what was left of Ana's.
  expect(pulsar(luz.id)).toEqual(fin(10))
})

test('antes de perder el turno se lee lo que ya ha llegado', async () => {
  // Fake timers would fire in a fixed order and hide the race between a timer and an incoming
  // message.
  vi.useRealTimers()
  const { s, luz, responde, pulsar } = jugar('pulsador', 0.02)
  pulsar(luz.id)
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = () => responde(luz, true)
  port2.postMessage(null)
  const pausa = Date.now() + 40
  // Blocks the event loop past the 20 ms question, so the expired turn and Luz's answer are both
  // waiting when it resumes. The answer must count.
  while (Date.now() < pausa);
  await vi.waitFor(() => expect(s.fase).toBe('resultados'), { interval: 5 })
  port1.close()
  expect(luz.aciertos).toBe(1)
})

test('cada modo tiene sus acciones, y a tu ritmo no hay ninguna', () => {
  const NO = 'no_disponible: Eso no se usa en este modo de juego.'
  const { s, luz } = jugar('pulsador')
  expect(rechazo(() => accionModo(s, 'votarDibujo', luz.id, {}))).toBe(NO)
  expect(rechazo(() => accionModo(s, 'pulsar', 'nadie', {}))).toBe('no_autorizado: No estás en esta sesión.')
  const lenta = sala([quiz('1')], { juego: 'pulsador', modo: 'a_tu_ritmo' })
  // The mode does have `pulsar`; it is refused here because actions need a live room.
  expect(rechazo(() => accionModo(lenta.s, 'pulsar', lenta.entrar('Ana').id, {}))).toBe(NO)
})

test('el modo suma puntos, que no bajan de cero y quedan guardados, y avisa mientras la sala siga', () => {
  const { s, db, avisos, entrar } = sala([quiz('1')])
  const ana = entrar('Ana')
  const contexto = contextoModo(s)
  const guardados = () => [...db.participantes(s.id)][0]?.puntos
  contexto.sumarPuntos(ana.id, 10.6)
  expect([ana.puntos, guardados()]).toEqual([11, 11])
  contexto.sumarPuntos('nadie', 5)
  // 11 − 50 would be −39, so the total stops at 0, in memory and in the database alike.
  contexto.sumarPuntos(ana.id, -50)
  expect([ana.puntos, guardados()]).toEqual([0, 0])
  ir(s, 0)
  siguiente(s)
  contexto.actualizar()
  expect(s.fase).toBe('pregunta')
  contexto.actualizar(true)
  expect(s.fase).toBe('resultados')
  terminar(s)
  contexto.actualizar()
  // Two notices for three calls to `actualizar`: the one made after the room ended sends none.
  expect(avisos).toEqual([undefined, undefined])
})

test('unos puntos que el disco no aceptó a tiempo no devuelven a la sala a quien ya está expulsado', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { s, db, entrar } = sala([quiz('1')])
  const ana = entrar('Ana')
  // With transactions failing, the 10 points stay in memory as a pending write. Once the disk
  // works again, expelling Ana must settle it without overwriting her expelled mark.
  const lleno = vi.spyOn(db, 'tx').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  contextoModo(s).sumarPuntos(ana.id, 10)
  lleno.mockRestore()
  expulsar(s, ana.id)
  expect(s.debidas.size).toBe(0)
  expect([...db.participantes(s.id)]).toMatchObject([{ expulsado: true, puntos: 10 }])
})
