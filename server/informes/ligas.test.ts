/*
 * Checks how leagues add up the points of several sessions and who gets to see them. Each test
 * stores what some sessions contributed to a group and reads back the table or the list of
 * leagues. Three sessions are created beforehand, two owned by ana and one by luz, because the
 * account filter depends on the owner.
 */
import { beforeEach, expect, test } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from '../db/base-datos'
import { cuenta, sesion } from '../db/datos-de-prueba'
import type { FilaLiga } from '../db/ligas'
import { clasificacionLiga, resumenLigas } from './ligas'

let db: BaseDatos
beforeEach(() => {
  db = abrirBaseDatos(':memory:')
  for (const id of ['admin', 'ana', 'luz']) db.crearUsuario(cuenta(id))
  for (const id of ['1', '2', '3']) db.crearSesion(sesion(id, { propietario: id === '3' ? 'luz' : 'ana' }))
})

const fila = (apodo: string, puntos: number, ganador = false, cambios: Partial<FilaLiga> = {}): FilaLiga => ({
  apodo,
  avatar: '🦊',
  puntos,
  ganador,
  insignias: [],
  ...cambios,
})
/**
 * A missing league comes back as undefined here, not null, because of the optional chaining.
 */
async function tabla(grupo: string, usuarioId?: string) {
  const liga = await clasificacionLiga(db, grupo, usuarioId)
  return liga?.clasificacion.map(p => `${p.posicion} ${p.apodo} ${p.puntos}`)
}

test('suma las sesiones de un grupo se escriba como se escriba', async () => {
  db.guardarLiga('1', 'Física  3', [fila('Iván', 100, true, { insignias: ['rayo'] })], '2026-01-01')
  db.guardarLiga(
    '2',
    'fisica 3',
    [
      fila('IVAN', 50, true, { avatar: '🐙', insignias: ['pleno', 'rayo'] }),
      fila('ivan', 5),
      fila('Eva', 10),
    ],
    '2026-01-02',
  )
  // 100 + 50 + 5 = 155. Two of those rows come from the same session, yet `sesiones` is 2: `sumar`
  // adds one per row, so the database must return a single row per person and session. Badges keep
  // the order in which they were first won.
  expect(await clasificacionLiga(db, 'FÍSICA 3')).toEqual({
    grupo: 'fisica 3',
    sesiones: 2,
    clasificacion: [
      {
        apodo: 'IVAN',
        avatar: '🐙',
        puntos: 155,
        sesiones: 2,
        victorias: 2,
        insignias: ['rayo', 'pleno'],
        posicion: 1,
      },
      { apodo: 'Eva', avatar: '🦊', puntos: 10, sesiones: 1, victorias: 0, insignias: [], posicion: 2 },
    ],
  })
  expect(await clasificacionLiga(db, 'otra')).toBeNull()
})

test('a iguales puntos, mismo puesto; ordenan las victorias y el abecedario', async () => {
  db.guardarLiga('1', 'A', [
    fila('Ñoño', 300),
    fila('Nuria', 300),
    fila('Zoe', 300, true),
    fila('Ada', 200, true),
  ])
  // Zoe leads through her win. Spanish sorts ñ after n; treated as an accented n, Ñoño would go
  // before Nuria. Three people share first place, so Ada is 4.
  expect(await tabla('A')).toEqual(['1 Zoe 300', '1 Nuria 300', '1 Ñoño 300', '4 Ada 200'])
})

test('repetir una sesión rescribe lo que aportó, aunque cambie de grupo', async () => {
  db.guardarLiga('1', 'A', [fila('Eva', 100)])
  db.guardarLiga('1', 'B', [fila('Eva', 70)])
  expect([await tabla('A'), await tabla('B')]).toEqual([undefined, ['1 Eva 70']])
})

test('cada cuenta ve las ligas de sus sesiones, la última delante', async () => {
  db.guardarLiga('1', 'A', [fila('Eva', 100)], '2026-01-01')
  db.guardarLiga('2', 'B', [fila('Eva', 10), fila('Ana', 5)], '2026-01-02')
  db.guardarLiga('3', 'a', [fila('Eva', 1)], '2026-01-03')
  // «A» and «a» are one league, shown with its latest spelling. For ana, session 3 drops out, so B
  // becomes the latest.
  expect(await resumenLigas(db)).toEqual([
    { grupo: 'a', sesiones: 2 },
    { grupo: 'B', sesiones: 1 },
  ])
  expect(await resumenLigas(db, 'ana')).toEqual([
    { grupo: 'B', sesiones: 1 },
    { grupo: 'A', sesiones: 1 },
  ])
  expect([await tabla('A'), await tabla('A', 'ana'), await tabla('B', 'luz')]).toEqual([
    ['1 Eva 101'],
    ['1 Eva 100'],
    undefined,
  ])
})
