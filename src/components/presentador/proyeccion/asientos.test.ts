import { expect, test } from 'vitest'
import type { ParticipantePublico } from '#shared/sesion'
import { type Asientos, acomodar, type Medidas, SALA_VACIA, SIN_NADIE, sentar, tamanoComun } from './asientos'

const personas = (ids: string) => [...ids].map(id => ({ id, apodo: id }) as ParticipantePublico)
/** Dos filas de tres; «L» ocupa dos sitios, y «W» pide más de lo que hay. */
const medidas: Medidas = { ancho: 11, filas: 2, hueco: 1, medir: ({ id }) => ({ L: 7, W: 99 })[id] ?? 3 }
const leer = ({ ocupados }: Asientos) => ocupados.map(a => `${a.persona.id}:${a.fila},${a.x}`).join(' ')

test('nadie se mueve, y quien llega a una sala llena tapa a quien lleva más tiempo', () => {
  const llena = sentar(SIN_NADIE, personas('abcdef'), medidas)
  expect(leer(llena)).toBe('a:0,0 b:0,4 c:0,8 d:1,0 e:1,4 f:1,8')
  const conDos = sentar(llena, personas('abcdefLg'), medidas)
  expect(leer(conDos)).toBe('d:1,0 e:1,4 f:1,8 L:0,0 g:0,8')
  expect(leer(sentar(conDos, personas('abcdefLgW'), medidas))).toBe('L:0,0 g:0,8 W:1,0')
})

test('quien se va deja su sitio libre; al volver se sienta como quien llega, y los tapados no vuelven', () => {
  const llena = sentar(SIN_NADIE, personas('abcdefg'), medidas)
  expect(leer(llena)).toBe('b:0,4 c:0,8 d:1,0 e:1,4 f:1,8 g:0,0')
  const sinC = sentar(llena, personas('abdefg'), medidas)
  expect(leer(sinC)).toBe('b:0,4 d:1,0 e:1,4 f:1,8 g:0,0')
  expect(leer(sentar(sinC, personas('abdefgc'), medidas))).toBe('d:1,0 e:1,4 f:1,8 g:0,0 c:0,4')
})

test('mientras caben en grande se quedan en grande, y una vez más pequeños ya no crecen', () => {
  const tamanos = [
    { escala: 2, filas: 1 },
    { escala: 1, filas: 2 },
  ]
  const pocos = { ...medidas, ancho: 15 }
  const una = acomodar(SALA_VACIA, personas('ab'), pocos, tamanos)
  expect([una.tamano, leer(una)]).toEqual([0, 'a:0,0 b:0,8'])
  const tres = acomodar(una, personas('abc'), pocos, tamanos)
  expect([tres.tamano, leer(tres)]).toEqual([1, 'a:0,0 b:0,4 c:0,8'])
  expect(acomodar(tres, personas('a'), pocos, tamanos).tamano).toBe(1)
  expect(acomodar(tres, [], pocos, tamanos)).toBe(SALA_VACIA)
  // Un nombre que en grande no cabe tampoco se corta.
  expect(acomodar(SALA_VACIA, personas('L'), { ...pocos, ancho: 13 }, tamanos).tamano).toBe(1)
})

test('los grupos de una sala miden lo mismo: lo que deje el más apretado', () => {
  const tamanos = [
    { escala: 2, filas: 1 },
    { escala: 1, filas: 2 },
  ]
  const pocos = { ...medidas, ancho: 15 }
  expect(tamanoComun([personas('ab'), personas('c')], pocos, tamanos)).toBe(tamanos[0])
  expect(tamanoComun([personas('abc'), []], pocos, tamanos)).toBe(tamanos[1])
  expect(tamanoComun([personas('abcdefgh'), []], pocos, tamanos)).toBe(tamanos[1])
})
