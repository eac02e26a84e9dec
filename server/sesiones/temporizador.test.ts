import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { contenido, sala } from './sala-de-prueba'
import { pararRelojes, temporizar } from './temporizador'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  // El próximo turno está pedido con estos relojes, y con otros no llegaría.
  if (vi.isFakeTimers()) vi.runAllTimers()
  vi.useRealTimers()
})

test('un reloj que falla se apunta, avisa a las pantallas y no para a los demás', () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { s, avisos } = sala([contenido('c')])
  const despues = vi.fn()
  temporizar(s, 1000, () => {
    throw new Error('roto')
  })
  temporizar(s, 2000, despues)
  vi.advanceTimersByTime(1000)
  expect(consola).toHaveBeenCalledWith(`[Velmot] Error en un reloj de la sala ${s.pin}:`, new Error('roto'))
  expect(avisos).toEqual([undefined])
  vi.advanceTimersByTime(1000)
  expect(despues).toHaveBeenCalledOnce()
  consola.mockRestore()
})

test('parado ya no suena, tampoco si estaba leyendo lo que llegó a tiempo', () => {
  const { s } = sala([contenido('c')])
  const accion = vi.fn()
  temporizar(s, 1000, accion)()
  temporizar(s, 1000, accion)
  s.porAtender = 1
  temporizar(s, 1000, accion, () => 0)
  pararRelojes(s)
  const parar = temporizar(s, 1000, accion, () => 0)
  vi.advanceTimersByTime(1100)
  parar()
  vi.advanceTimersByTime(5000)
  expect(accion).not.toHaveBeenCalled()
  expect(s.relojes.size).toBe(0)
})

test('los de muchas salas que suenan a la vez van por turnos', async () => {
  vi.useRealTimers()
  const salas = ['1', '2', '3', '4', '5'].map(pin => sala([contenido('c')], { pin }).s)
  let suenan = 0
  for (const s of salas)
    temporizar(s, 10, () => {
      suenan++
      const hasta = performance.now() + 15
      while (performance.now() < hasta);
    })
  let seguidos = 0
  for (let antes = 0; antes < salas.length; antes = suenan) {
    await new Promise(setImmediate)
    seguidos = Math.max(seguidos, suenan - antes)
  }
  expect(seguidos).toBeLessThan(3)
})
