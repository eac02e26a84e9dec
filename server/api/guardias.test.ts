/*
 * Checks which Host and Origin values are accepted, first as on a local network and then in public
 * mode, which is switched on by stubbing the public URL. The settings are read from environment
 * variables, so they are restored after each test to keep one case from leaking into the next.
 */
import { hostname } from 'node:os'
import { afterEach, expect, test, vi } from 'vitest'
import { ipsDeEsteEquipo } from '../red'
import { hostPermitido, origenPermitido } from './guardias'

afterEach(() => vi.unstubAllEnvs())
const publico = (url = 'https://velmot.test') => vi.stubEnv('VUPA_URL_PUBLICA', url)

const ipPropia = ipsDeEsteEquipo().find(ip => ip.includes('.') && !ip.startsWith('127.')) ?? '127.0.0.1'

test.each([
  ['localhost:8000', true],
  ['LOCALHOST:8000', true],
  ['127.0.0.1:8000', true],
  ['[::1]:8000', true],
  [`${ipPropia}:8000`, true],
  [`${hostname()}:8000`, true],
  ['localhost', false],
  ['localhost:8001', false],
  ['velmot.test:8000', false],
  ['localhost:8000@velmot.test', false],
  ['', false],
  [undefined, false],
])('en una red local, Host «%s»: %s', (host, vale) => {
  // The forwarded host is a valid one in every row, yet the bad hosts still fail: locally that
  // header must not count.
  expect(hostPermitido(host, 8000, { 'x-forwarded-host': 'localhost:8000' })).toBe(vale)
})

test('sin puerto escrito vale el de siempre, que con HTTPS es otro', () => {
  expect([hostPermitido('localhost', 80), hostPermitido('localhost', 443)]).toEqual([true, false])
  vi.stubEnv('VUPA_CERT', 'cert.pem')
  vi.stubEnv('VUPA_KEY', 'clave.pem')
  expect([hostPermitido('localhost', 80), hostPermitido('localhost', 443)]).toEqual([false, true])
})

test.each([
  ['velmot.test', undefined, true],
  ['otro.test', undefined, true],
  ['10.0.0.3:8000', 'velmot.test, proxy.test', true],
  ['10.0.0.3:8000', 'ajeno.test, velmot.test', false],
  ['localhost:8000', undefined, false],
  ['velmot.test:81', undefined, false],
  ['otrovelmot.test', undefined, false],
])('en modo público, Host «%s» reenviado de «%s»: %s', (host, reenviado, vale) => {
  publico()
  // The blank entry, the spaces and the capital are deliberate: otro.test must still match.
  vi.stubEnv('VUPA_HOSTS', ' , Otro.test ')
  // Of several forwarded hosts the first decides, so velmot.test in second place does not help.
  expect(hostPermitido(host, 8000, { 'x-forwarded-host': reenviado })).toBe(vale)
})

test.each([
  [undefined, true],
  ['', true],
  ['null', false],
  ['https://velmot.test', true],
  ['http://velmot.test', true],
  ['https://velmot.test:444', false],
  ['https://velmot.test.ajeno.test', false],
])('el origen «%s»: %s', (origen, vale) => {
  expect(origenPermitido(origen, { host: 'velmot.test' })).toBe(vale)
  publico()
  // Same result with a Host that no longer matches: in public mode the origin is compared with the
  // public URL.
  expect(origenPermitido(origen, { host: '10.0.0.3:8000' })).toBe(vale)
})
