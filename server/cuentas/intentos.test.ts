import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Intentos } from './intentos'

beforeEach(() => void vi.useFakeTimers({ now: 0 }))
afterEach(() => void vi.useRealTimers())
const MINUTO = 60_000
const hasta = (momento: number) => vi.advanceTimersByTime(momento - Date.now())

test('cinco fallos desde una dirección la frenan a ella, no a las demás', () => {
  const intentos = new Intentos()
  for (let i = 0; i < 5; i++) {
    expect(intentos.esperaS('ana', '1')).toBe(0)
    hasta(i * MINUTO)
    intentos.anotarFallo('ana', '1')
  }
  expect([intentos.esperaS('ana', '1'), intentos.esperaS('ana', '2')]).toEqual([11 * 60, 0])
  // Uno más, de los que ya venían de camino: cuenta desde el quinto por el final.
  intentos.anotarFallo('ana', '1')
  expect(intentos.esperaS('ana', '1')).toBe(12 * 60)
  hasta(16 * MINUTO - 1)
  expect(intentos.esperaS('ana', '1')).toBe(1)
  hasta(16 * MINUTO)
  expect(intentos.esperaS('ana', '1')).toBe(0)
})

test('entrar bien perdona a esa dirección; el correo recuerda los cincuenta', () => {
  const intentos = new Intentos()
  for (let ip = 0; ip < 10; ip++) {
    for (let i = 0; i < 5; i++) intentos.anotarFallo('ana', `${ip}`)
    if (ip !== 1) continue
    intentos.limpiarFallos('ana', '0')
    expect(['0', '1'].map(de => intentos.esperaS('ana', de))).toEqual([0, 900])
  }
  expect(['0', 'otra'].map(ip => intentos.esperaS('ana', ip))).toEqual([900, 900])
  expect(intentos.esperaS('leo', '1')).toBe(0)
  intentos.limpiarFallos('ana')
  expect(['0', '1'].map(ip => intentos.esperaS('ana', ip))).toEqual([0, 0])
})

test('quien prueba muchos correos no llena la memoria', () => {
  const intentos = new Intentos()
  for (let i = 0; i <= 50_000; i++) intentos.anotarFallo(`${i}`, '1')
  hasta(15 * MINUTO)
  intentos.anotarFallo('ana', '1')
  expect(Reflect.get(intentos, 'fallos').size).toBe(1)
})
