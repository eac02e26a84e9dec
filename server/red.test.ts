import type { NetworkInterfaceInfo } from 'node:os'
import { afterEach, expect, test, vi } from 'vitest'
import { infoRed, ipDe, ipLocal, nombresDeEsteEquipo, visitanteDe } from './red'

afterEach(() => vi.unstubAllEnvs())

const en = (address: string, internal = false) => [
  { address, internal, family: 'IPv4' } as NetworkInterfaceInfo,
]

test.each([
  ['sin red', {}, 'localhost'],
  ['sin IPv4', { eth0: [{ address: 'fd00::1', family: 'IPv6' } as NetworkInterfaceInfo] }, 'localhost'],
  ['solo el bucle', { lo: en('127.0.0.1', true) }, 'localhost'],
  ['la privada antes que la pública', { eth0: en('80.1.2.3'), tun0: en('10.8.0.1') }, '10.8.0.1'],
  [
    'el cable antes que una red virtual',
    { docker0: en('172.17.0.1'), eth0: en('192.168.1.5') },
    '192.168.1.5',
  ],
  ['de dos de cable, la última', { eth0: en('192.168.1.5'), wlan0: en('192.168.1.6') }, '192.168.1.6'],
  [
    'en Windows, la wifi antes que una red virtual',
    { 'vEthernet (WSL)': en('172.20.0.1'), 'Wi-Fi': en('192.168.1.7'), 'VPN - casa': en('10.8.0.1') },
    '192.168.1.7',
  ],
  ['172.32 no es privada', { eth0: en('172.32.0.1'), otra: en('10.0.0.1') }, '10.0.0.1'],
])('se anuncia %s', (_, interfaces, ip) => {
  expect(ipLocal(interfaces, null)).toBe(ip)
})

test('VUPA_IP gana a todas, y también vale como nombre', () => {
  vi.stubEnv('VUPA_IP', 'Sala.Local')
  expect(infoRed(8000)).toEqual({
    ip: 'Sala.Local',
    puerto: 8000,
    base: 'http://Sala.Local:8000',
    publica: false,
    correo: false,
  })
  expect(nombresDeEsteEquipo()).toContain('sala.local')
})

test.each([
  ['https://velmot.test//', 'https://velmot.test'],
  [' http://velmot.test:81/ ', 'http://velmot.test:81'],
  ['https://velmot.test/camino', null],
  ['velmot.test', null],
  ['   ', null],
])('VUPA_URL_PUBLICA «%s»', (dada, base) => {
  vi.stubEnv('VUPA_URL_PUBLICA', dada)
  vi.stubEnv('RESEND_API_KEY', 'clave')
  vi.stubEnv('VUPA_CORREO_DE', 'hola@velmot.test')
  const red = infoRed(8000)
  expect([red.publica, red.correo]).toEqual([base !== null, base !== null])
  if (base) expect(red.base).toBe(base)
})

test('detrás del proxy cuenta la última dirección que él añadió', () => {
  const socket = { remoteAddress: '::ffff:10.0.0.1' }
  const visita = { socket, headers: { 'x-forwarded-for': '1.1.1.1, 2.2.2.2 , ' } }
  expect(ipDe(visita)).toBe('10.0.0.1')
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.example')
  expect(ipDe(visita)).toBe('2.2.2.2')
  expect(ipDe({ socket, headers: {} })).toBe('10.0.0.1')
})

test.each([
  ['2001:db8:1:2:aaaa::1', '2001:db8:1:2:bbbb:cccc:dddd:eeee', true],
  ['2001:db8::1', '2001:db8:0:0:5::', true],
  ['2001:db8:1:2::1', '2001:db8:1:3::1', false],
  ['::ffff:1.2.3.4', '1.2.3.4', true],
  ['::1', '::2', false],
])('%s y %s, ¿son el mismo visitante? %s', (una, otra, iguales) => {
  const [a, b] = [una, otra].map(remoteAddress => visitanteDe({ headers: {}, socket: { remoteAddress } }))
  expect(a === b).toBe(iguales)
})
