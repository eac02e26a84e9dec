import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { contenido, sala } from './sala-de-prueba'
import { pararRelojes, temporizar } from './temporizador'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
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
  expect(consola).toHaveBeenCalledWith('[Velmot] Error en un reloj de la sala:', new Error('roto'))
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
