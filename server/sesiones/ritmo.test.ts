/*
 * Runs self-paced rooms on fake timers over the in-memory database that `sala` opens, and checks
 * what each person sees, scores and gets saved. Phases exist at two levels, `s.fase` for the room
 * and `ritmo.fase` for one person, and they move separately. Timers fire only when a test advances
 * them, so each deadline is reached by an explicit jump. Within a test the steps build on the
 * state left by the earlier ones, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ahora } from '#shared/ahora'
import { anterior, empezar, siguiente, terminar } from './flujo'
import { expulsar } from './personas'
import { abrirRitmo, cerrarRitmo, siguienteParticipante } from './ritmo'
import { contenido, quiz, sala, sondeo } from './sala-de-prueba'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
const aTuRitmo = { modo: 'a_tu_ritmo' } as const
const DIA = 24 * 3600_000

test('cada cual va por su lado, con su reloj, y quien llega tarde empieza por el principio', () => {
  const { s, db, avisos, entrar, responde } = sala(
    [quiz('1', { tiempo: 10 }), contenido('c'), sondeo('s')],
    aTuRitmo,
  )
  const [ana, luz] = [entrar('Ana'), entrar('Luz', { tiempoExtra: true })]
  expect(() => siguienteParticipante(s, ana.id)).toThrow('Ahora no puedes avanzar.')
  empezar(s)
  // The room's own index stays at -1 because the position lives in each person's `ritmo`.
  expect([s.fase, s.indice]).toEqual(['pregunta', -1])
  // 10 s at the extra-time factor of 1.5.
  expect((luz.ritmo?.terminaEn ?? 0) - Date.now()).toBe(15_000)

  expect(responde(ana, true)).toEqual({ cambioGeneral: false })
  expect(ana).toMatchObject({ aciertos: 1, puntos: 1000, ritmo: { indice: 0, fase: 'resultados' } })
  expect(db.respuestas(s.id)).toMatchObject([{ puntos: 1000, correcta: true }])
  siguienteParticipante(s, ana.id)
  // `contenido` has a `tiempo` of 20, yet it gets no deadline because it takes no answers.
  expect(ana.ritmo).toMatchObject({ indice: 1, fase: 'pregunta', terminaEn: null })
  siguienteParticipante(s, ana.id)
  responde(ana, { tipo: 'sondeo', opciones: ['a'] })
  // The first step passes the last slide and lands on index 3; the other two find `marcador` and
  // change nothing.
  for (let i = 0; i < 3; i++) siguienteParticipante(s, ana.id)
  expect(ana.ritmo).toMatchObject({ indice: 3, fase: 'marcador' })
  // Ana answered the poll too, but it carries no points and leaves no personal result.
  expect([...s.personales.keys()]).toEqual(['1'])
  expect(s.personales.get('1')?.get(ana.id)).toMatchObject({ correcta: true, puntosGanados: 1000 })

  // Lo ya respondido solo enseña sus resultados.
  abrirRitmo(s, ana, 0)
  // Closing again must not add another 1000.
  cerrarRitmo(s, ana)
  expect(ana).toMatchObject({ puntos: 1000, ritmo: { fase: 'resultados', terminaEn: null } })

  // Luz's 15 s run out with nothing sent, so her slide closes by itself with 0 points.
  vi.advanceTimersByTime(15_100)
  expect(luz).toMatchObject({ puntos: 0, ritmo: { indice: 0, fase: 'resultados', terminaEn: null } })
  expect(avisos).toEqual([undefined])
  const paz = entrar('Paz')
  expect(paz.ritmo?.indice).toBe(0)
  // Pasar sin responder cuenta como fallo.
  siguienteParticipante(s, paz.id)
  expect(s.personales.get('1')?.get(paz.id)?.correcta).toBe(false)
  expulsar(s, paz.id)
  expect(s.relojes.size).toBe(0)
  expect(() => anterior(s)).toThrow('En modo a tu ritmo cada cual avanza a su aire.')
  siguiente(s)
  expect(s.fase).toBe('podio')
  siguiente(s)
  expect(s.fase).toBe('cerrada')
  expect([...db.resultadosFinales(s.id)].map(r => r.resultados.tipo)).toEqual(['conteo', 'conteo'])
})

test('si el disco falla, nadie se queda parado, y sus puntos se guardan después', () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { s, db, entrar, responde } = sala([quiz('1')], aTuRitmo)
  const ana = entrar('Ana')
  empezar(s)
  const lleno = vi.spyOn(db, 'puntuarParticipante').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  // The score changes in memory before the write is tried, so Ana moves on even though saving
  // throws.
  responde(ana, true)
  expect(ana).toMatchObject({ puntos: 1000, ritmo: { fase: 'resultados' } })
  lleno.mockRestore()
  vi.advanceTimersByTime(10_000)
  expect([...db.participantes(s.id)]).toMatchObject([{ puntos: 1000 }])
  consola.mockRestore()
})

test('el plazo llega aunque falte un mes, esté o no empezada, y la sala se cierra sin que nadie mire', () => {
  const { s, db, entrar } = sala([quiz('1')], { ...aTuRitmo, plazo: Date.now() + 30 * DIA })
  entrar('Ana')
  // 30 days are 2,592,000,000 ms, more than the 2,147,483,647 a single `setTimeout` can hold; a
  // longer delay fires almost at once, so this catches a wait that isn't split.
  vi.advanceTimersByTime(30 * DIA - 1000)
  expect([s.fase, s.info().dentro]).toEqual(['sala', 1])
  vi.advanceTimersByTime(1000)
  // `dentro` is only given while people can still come back, so it goes when the room closes.
  expect([s.fase, s.info().dentro]).toEqual(['cerrada', undefined])
  expect(db.obtenerSesion(s.id)?.terminadaEn).toBeTruthy()
})

test('el plazo es una fecha: si corrigen la hora, llega cuando dice el calendario', () => {
  const { s, entrar, ve } = sala([quiz('1')], { ...aTuRitmo, plazo: Date.now() + DIA })
  const ana = entrar('Ana')
  // This moves the calendar without running any timers, as a corrected system clock would.
  vi.setSystemTime(Date.now() + DIA / 2)
  // A precision of -3 accepts a difference of under 500 ms.
  expect((ve(ana).plazo ?? 0) - ahora()).toBeCloseTo(DIA / 2, -3)
  vi.advanceTimersByTime(DIA / 2 - 1000)
  expect(s.fase).toBe('sala')
  // One second was left, so the close may come up to 59 s late.
  vi.advanceTimersByTime(60_000)
  expect(s.fase).toBe('cerrada')
})

test('un plazo ya pasado acaba al momento', () => {
  const { s, avisos } = sala([sondeo('s')], { ...aTuRitmo, plazo: Date.now() - 1 })
  vi.advanceTimersByTime(1)
  expect(s.fase).toBe('cerrada')
  expect(avisos).toEqual([undefined])
})

test.each([
  [false, 'podio'],
  [true, 'cerrada'],
])(
  'terminar, con la pantalla ya en otra sala %s, lleva a quien jugaba por puntos a: %s',
  (sinPodio, fase) => {
    const { s, entrar, responde } = sala([quiz('1')], aTuRitmo)
    const ana = entrar('Ana')
    empezar(s)
    responde(ana, true)
    terminar(s, sinPodio)
    // The badge is awarded even when the podium is skipped.
    expect([s.fase, s.relojes.size, ana.insignias]).toEqual([fase, 0, ['pleno']])
  },
)
