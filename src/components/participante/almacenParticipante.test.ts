import { beforeEach, expect, test } from 'vitest'
import {
  borrarTokenParticipante,
  guardarBorradorEntrada,
  guardarConfianza,
  guardarTokenInforme,
  guardarTokenParticipante,
  leerBorradorEntrada,
  leerConfianza,
  leerSilencio,
  leerTokenInforme,
  pinesGuardados,
} from './almacenParticipante'
import { abrirNavegador } from './navegador-de-prueba'

const PIN = '123456'
let almacen: ReturnType<typeof abrirNavegador>['almacen']
beforeEach(() => {
  almacen = abrirNavegador().almacen
})

test('el borrador dañado se lee solo en lo que vale', () => {
  const guardar = (x: unknown) => almacen.setItem(`vupa:entrada:${PIN}`, JSON.stringify(x))
  guardar({
    apodo: 'Ana',
    avatar: 7,
    equipoId: null,
    datos: { a: 'x'.repeat(400), b: 3, c: ['y'] },
    paso: '2',
  })
  expect(leerBorradorEntrada(PIN)).toEqual({ apodo: 'Ana', datos: { a: 'x'.repeat(300) }, paso: 1 })
  guardar({ datos: [], paso: 2 })
  expect(leerBorradorEntrada(PIN)).toEqual({ datos: {}, paso: 2 })
  for (const roto of ['null', '[]', '7', '{']) {
    almacen.setItem(`vupa:entrada:${PIN}`, roto)
    expect(leerBorradorEntrada(PIN)).toBeNull()
  }
})

test('la confianza es de cada diapositiva y solo vale 1, 2 o 3', () => {
  guardarConfianza(PIN, 'd1', 3)
  guardarConfianza(PIN, 'd2', 1)
  expect([leerConfianza(PIN, 'd1'), leerConfianza(PIN, 'd2'), leerConfianza(PIN, 'd3')]).toEqual([3, 1, null])
  almacen.setItem(`vupa:confianza:${PIN}`, '{"d1":"2"}')
  expect(leerConfianza(PIN, 'd1')).toBeNull()
  almacen.setItem(`vupa:confianza:${PIN}`, 'roto')
  guardarConfianza(PIN, 'd1', 3)
  expect(almacen.getItem(`vupa:confianza:${PIN}`)).toBe('roto')
})

test('la credencial del informe sobrevive a la de jugar', () => {
  guardarTokenParticipante(PIN, 'clave')
  expect(leerTokenInforme(PIN)).toBe('clave')
  guardarTokenInforme(PIN, 'clave')
  borrarTokenParticipante(PIN)
  expect(leerTokenInforme(PIN)).toBe('clave')
})

test('las salas guardadas son las claves con seis cifras justas', () => {
  for (const fin of ['482913', 'preferencias', 'idioma:482913', '4829131', '48291', '100200'])
    almacen.setItem(`vupa:participante:${fin}`, 'x')
  expect(pinesGuardados().sort()).toEqual(['100200', '482913'])
})

test('el silencio solo entiende 1 y 0', () => {
  const leido = [null, '1', '0', 'true'].map(valor => {
    if (valor) almacen.setItem('vupa:silencio', valor)
    return leerSilencio()
  })
  expect(leido).toEqual([null, true, false, null])
})

test('sin almacén nada falla y todo falta', () => {
  abrirNavegador({ bloqueado: true })
  guardarTokenParticipante(PIN, 'clave')
  guardarBorradorEntrada(PIN, { datos: {}, paso: 2 })
  guardarConfianza(PIN, 'd1', 2)
  expect([leerTokenInforme(PIN), leerBorradorEntrada(PIN), leerConfianza(PIN, 'd1')]).toEqual([
    null,
    null,
    null,
  ])
  expect(pinesGuardados()).toEqual([])
})
