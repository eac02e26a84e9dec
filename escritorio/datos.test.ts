/*
 * Runs the one-time move of the Orvane database and the search for a free port against real files
 * and sockets. The hook gives each test a new temporary tree with both program folders, and the
 * helpers write into it and read the Velmot folder back. Comparing the whole folder makes a
 * leftover file fail as surely as a missing one.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { traerDatosDeOrvane } from './orvane'
import { puertoLibre } from './puertos'

let programas: string
let datos: string
beforeEach(() => {
  programas = mkdtempSync(join(tmpdir(), 'velmot-'))
  datos = join(programas, 'Velmot')
  for (const nombre of ['Orvane', 'Velmot']) mkdirSync(join(programas, nombre))
  return () => rmSync(programas, { recursive: true })
})
const escribir = (ruta: string, texto = ruta) => writeFileSync(join(programas, ruta), texto)
const traidos = () =>
  Object.fromEntries(readdirSync(datos).map(f => [f, readFileSync(join(datos, f), 'utf8')] as const))

test('los datos de Orvane se traen una vez, enteros', () => {
  traerDatosDeOrvane(programas, datos)
  expect(traidos()).toEqual({})
  escribir('Orvane/orvane.db', 'todo')
  escribir('Orvane/orvane.db-wal', 'lo último')
  // De un intento que se quedó a medias.
  escribir('Velmot/velmot.db-shm')
  // Goes away because the move deletes its working copies in a finally.
  escribir('Velmot/velmot.db.copia')
  traerDatosDeOrvane(programas, datos)
  const copia = { 'velmot.db': 'todo', 'velmot.db-wal': 'lo último' }
  expect(traidos()).toEqual(copia)
  // With velmot.db in place the move returns early, so this text must not arrive.
  escribir('Orvane/orvane.db', 'otra cosa')
  traerDatosDeOrvane(programas, datos)
  expect(traidos()).toEqual(copia)
})

test('si una parte no se puede traer, no queda ninguna', () => {
  escribir('Orvane/orvane.db')
  // A directory cannot be copied as a file, so the -wal part, copied first, throws.
  mkdirSync(join(programas, 'Orvane/orvane.db-wal'))
  expect(() => traerDatosDeOrvane(programas, datos)).toThrow()
  expect(traidos()).toEqual({})
})

test.for(['0.0.0.0', '::1'])('un puerto en el que otro escucha en %s no está libre', async host => {
  const vecino = createServer()
  onTestFinished(() => void vecino.close())
  const puerto = await puertoLibre(20_000)
  await new Promise<void>(r => vecino.listen({ port: puerto, host, ipv6Only: true }, r))
  expect(await puertoLibre(puerto)).toBeGreaterThan(puerto)
})
