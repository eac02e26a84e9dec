import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { presentacion } from './datos-de-prueba'
import { volcarAparte } from './volcado'

test('lo escrito acaba en el archivo mientras la base de datos sigue abierta, y en calma nada queda a su lado', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'volcado-'))
  const archivo = join(carpeta, 'a.db')
  const db = abrirBaseDatos(archivo)
  volcarAparte(db, { ms: 100, bytes: 0 })
  await vi.waitFor(() => expect(db.db.pragma('wal_autocheckpoint', { simple: true })).toBe(0), 5000)
  db.guardarPresentacion(presentacion('recien-escrita'))
  // Solo el archivo, sin lo que aún espera a su lado.
  await vi.waitFor(() => expect(readFileSync(archivo).includes('recien-escrita')).toBe(true), 5000)
  await vi.waitFor(() => expect(statSync(`${archivo}-wal`).size).toBe(0), 5000)
  db.cerrar()
  rmSync(carpeta, { recursive: true, force: true })
})
