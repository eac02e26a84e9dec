/*
 * Drives the limiter with explicit timestamps, so no case depends on the clock, and then checks
 * which addresses go without limits.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { ipLocal } from '../red'
import { exentaDeLimites, Limitador } from './limites'

// Without this, the public URL set in one row would make the next row's first check false.
afterEach(() => vi.unstubAllEnvs())

test('la ventana se desliza y un rechazo no alarga la espera', () => {
  const limite = new Limitador(2, 1000)
  expect([0, 400, 500, 999].map(t => limite.permitir('ana', t))).toEqual([true, true, false, false])
  expect(limite.permitir('leo', 500)).toBe(true)
  expect([limite.esperaS('ana', 500), limite.esperaS('eva', 500)]).toEqual([1, 0])
  // Un uso con justo una ventana de edad ya no cuenta.
  expect(limite.permitir('ana', 1000)).toBe(true)
  // At 1399 the uses from 400 and 1000 both count; at 1400 the first is exactly one window old and
  // drops out.
  expect([limite.agotado('ana', 1399), limite.agotado('ana', 1400)]).toEqual([true, false])
})

test('de quien ya no viene no queda nada en memoria', () => {
  const limite = new Limitador(1, 10)
  // These 999 calls leave the next one as the thousandth, which purges every key.
  for (let i = 0; i < 999; i++) limite.permitir(`${i}`, 0)
  limite.permitir('otra', 10)
  expect(Reflect.get(limite, 'usos').size).toBe(1)
})

test.each([
  ['127.0.0.1', true],
  ['::ffff:127.3.2.1', true],
  ['::1', true],
  ['192.168.1.5', false],
  [ipLocal(), false],
  ['', false],
])('en una red local, %s no tiene límites: %s; con dirección pública, todas', (ip, exenta) => {
  expect(exentaDeLimites(ip)).toBe(exenta)
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.example')
  expect(exentaDeLimites(ip)).toBe(false)
})
