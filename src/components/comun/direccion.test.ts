import { expect, test } from 'vitest'
import { avisoRed } from './direccion'

test.each([
  ['http://192.168.1.20:8000/j/123456', true],
  ['http://172.20.0.4:8000/r/x', true],
  ['https://localhost:8000/', true],
  ['http://aula-3.local:8000/', true],
  ['http://[fd12::1]:8000/', true],
  ['http://172.32.0.4/', false],
  ['https://10.example.org/', false],
  ['https://velmot.example/reto/x', false],
  ['http://[2001:db8::1]/', false],
  ['', false],
])('quien recibe %s tiene que estar en la misma red: %s', (enlace, local) => {
  expect(avisoRed(enlace) !== null).toBe(local)
})
