/*
 * Drives rooms through the flow functions on a fake clock, so a countdown moves only when a test
 * advances it. Jokers go in through usarComodin, and the checks look at what it rejects, what it
 * spends and what estadoComodines reports afterwards. The first test is one long game in which
 * later steps depend on jokers spent earlier, so its order matters. The others start a fresh room
 * for one rule each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { estadoComodines, usarComodin } from './comodines'
import { anterior, empezar, siguiente } from './flujo'
import { VistasSala } from './pantallas/vistas-sala'
import { finPropio } from './pregunta'
import { quiz, sala, sondeo } from './sala-de-prueba'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
/**
 * With tiempo null there is no countdown, which the congelar rejection below relies on; four
 * options are enough for mitad, which needs at least three.
 */
const eleccion: Diapositiva = {
  id: 'e',
  titulo: '',
  tiempo: null,
  puntos: 1000,
  tipo: 'eleccion',
  opciones: ['a', 'b', 'c', 'd'].map(id => ({ id, texto: id })),
  correctas: ['a'],
  multiple: false,
}

test('cada comodín hace lo suyo una vez, y rechazado no se gasta', () => {
  const { s, entrar, responde } = sala([quiz('1'), eleccion, quiz('2')], { comodines: true })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  const pide = (comodin: unknown, quien = ana) => {
    return () => usarComodin(s, quien.id, comodin)
  }
  empezar(s)
  // After empezar the question is not open yet; it takes the siguiente below.
  expect(pide('doble')).toThrow('Los comodines se usan con una pregunta abierta.')
  siguiente(s)
  // A name that plain objects inherit, so a careless lookup by key would accept it as a joker.
  expect(pide('constructor')).toThrow('Ese comodín no existe.')
  expect(pide('mitad')).toThrow('«Mitad fuera» solo sirve en «Elige»')

  // Congelar: diez segundos más, solo para Ana, y la pregunta la espera.
  vi.advanceTimersByTime(15_000)
  pide('congelar')()
  // quiz gives 20 seconds. Frozen at second 15, Ana's limit moves from 20 to 30, and the screen
  // shows that later end.
  expect(new VistasSala(s).pantalla().vista.cierraEn).toBe((s.terminaEn ?? 0) + 10_000)
  expect(estadoComodines(s, ana, s.diapositiva)).toEqual({
    activos: true,
    disponibles: ['mitad', 'doble'],
    usadoAhora: 'congelar',
    opcionesQuitadas: [],
    terminaEnPropio: (s.terminaEn ?? 0) + 10_000,
  })
  expect(pide('doble')).toThrow('Solo un comodín por pregunta.')
  // Second 29: Luz ran out at 20, while Ana has one second left.
  vi.advanceTimersByTime(14_000)
  expect(() => responde(luz, true)).toThrow('¡Se acabó el tiempo!')
  expect(pide('doble', luz)).toThrow('Se acabó el tiempo de esta pregunta.')
  const congelada = estadoComodines(s, ana, s.diapositiva)
  responde(ana, true)
  expect(s.fase).toBe('resultados')
  expect(estadoComodines(s, ana, s.diapositiva)).toEqual(congelada)

  siguiente(s)
  siguiente(s)
  siguiente(s)
  // Ana's is spent, so she is stopped before the countdown is looked at; Luz still has hers and
  // gets as far as that check.
  expect(pide('congelar')).toThrow('Ese comodín ya lo gastaste.')
  expect(pide('congelar', luz)).toThrow('Esta pregunta no tiene cuenta atrás: no hace falta congelar.')
  pide('mitad')()
  expect(estadoComodines(s, ana, s.diapositiva).opcionesQuitadas).toHaveLength(1)
  responde(ana, { tipo: 'eleccion', opciones: ['a'] })
  expect(pide('doble')).toThrow('Ya has respondido: guarda el comodín para otra.')
  responde(luz, { tipo: 'eleccion', opciones: ['a'] })

  siguiente(s)
  siguiente(s)
  siguiente(s)
  pide('doble')()
  responde(ana, true)
  responde(luz, true)
  expect(s.personales.get('2')?.get(ana.id)).toMatchObject({ puntosGanados: 2200, bonusRacha: 200 })
  // Luz has already answered, yet this message wins because usarComodin calls exigirEnJuego before
  // looking at the phase or the answers.
  s.modulo.puedeResponder = () => false
  expect(pide('doble', luz)).toThrow('Estás fuera de esta partida: ¡sigue mirando y anima!')
})

test('«Mitad fuera» quita a todos lo mismo: entre muchos móviles no se sabe la buena', () => {
  const { s, entrar } = sala([eleccion], { comodines: true })
  const gente = Array.from({ length: 20 }, (_, i) => entrar(`p${i}`))
  empezar(s)
  siguiente(s)
  for (const p of gente) usarComodin(s, p.id, 'mitad')
  const quitadas = gente.flatMap(p => estadoComodines(s, p, s.diapositiva).opcionesQuitadas)
  // Twenty uses, one distinct option: all of them share the draw kept in s.quitadas.
  expect(new Set(quitadas).size).toBe(1)
})

test('sin comodines en la partida no hay ninguno, tampoco a tu ritmo', () => {
  // The room asks for jokers, but a_tu_ritmo overrides it: Ana enters with none.
  const { s, entrar } = sala([quiz('1')], { comodines: true, modo: 'a_tu_ritmo' })
  const ana = entrar('Ana')
  expect(ana.comodines.size).toBe(0)
  expect(() => usarComodin(s, ana.id, 'doble')).toThrow('En esta partida no hay comodines.')
})

test('una pregunta dejada a medias y abierta de nuevo conserva los diez segundos', () => {
  const { s, entrar } = sala([sondeo('s'), quiz('1')], { comodines: true })
  const ana = entrar('Ana')
  empezar(s)
  siguiente(s)
  siguiente(s)
  usarComodin(s, ana.id, 'congelar')
  anterior(s)
  // Long enough for the first deadline to be well past, so the end checked below can only come
  // from the reopening.
  vi.advanceTimersByTime(60_000)
  siguiente(s)
  siguiente(s)
  // A fresh 20 seconds plus the 10 from the joker, without spending another one.
  expect(finPropio(s, ana)).toBe(Date.now() + 30_000)
  // The end stored with the use has to be renewed too, or the phone would count down to the old
  // one.
  expect(estadoComodines(s, ana, s.diapositiva).terminaEnPropio).toBe(Date.now() + 30_000)
})
