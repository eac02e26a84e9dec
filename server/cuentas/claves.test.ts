import { scryptSync } from 'node:crypto'
import { expect, test } from 'vitest'
import { cifrarClave, comprobarClave } from './claves'

test('la misma contraseña se guarda distinta cada vez, y las dos valen', async () => {
  const [una, otra] = await Promise.all([cifrarClave('contraseña 🔑'), cifrarClave('contraseña 🔑')])
  expect(una).toMatch(/^scrypt\$16384\$8\$1\$[\w+/]{22}==\$[\w+/]{86}==$/)
  expect(una).not.toBe(otra)
  expect(await comprobarClave('contraseña 🔑', una)).toBe(true)
  expect(await comprobarClave('contraseña 🔑', otra)).toBe(true)
  expect(await comprobarClave('contraseña', una)).toBe(false)
})

test('quien entra muchas veces a la vez no hace esperar a otra cuenta', async () => {
  const [pesada, ana] = await Promise.all([cifrarClave('a'), cifrarClave('b')])
  let hechas = 0
  const todas = Array.from({ length: 30 }, () => comprobarClave('a', pesada).then(() => hechas++))
  expect(await comprobarClave('b', ana)).toBe(true)
  expect(hechas).toBeLessThan(10)
  await Promise.all(todas)
})

test.each([
  [1024, 4, 2],
  [32768, 8, 1],
])('una guardada con otro coste y otro largo sigue valiendo: %i, %i, %i', async (N, r, p) => {
  const sal = Buffer.from('sal')
  const clave = scryptSync('vieja', sal, 32, { N, r, p, maxmem: 2 ** 26 })
  const guardada = `scrypt$${N}$${r}$${p}$${sal.toString('base64')}$${clave.toString('base64')}`
  expect(await comprobarClave('vieja', guardada)).toBe(true)
  expect(await comprobarClave('nueva', guardada)).toBe(false)
})

test.each([
  '',
  'eliminada',
  'bcrypt$16384$8$1$c2Fs$c2Fs',
  'scrypt$16384$8$1$c2Fs',
  'scrypt$16384$8$1$c2Fs$',
  'scrypt$16384$8$1$c2Fs$c2Fs$',
])('con «%s» no entra nadie', async guardada => {
  expect(await comprobarClave('', guardada)).toBe(false)
})
