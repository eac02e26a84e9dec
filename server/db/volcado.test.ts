import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setImmediate as otraVuelta } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { presentacion } from './datos-de-prueba'
import { volcarAparte } from './volcado'

async function abrir(alLado: { ms: number; bytes: number }) {
  const carpeta = mkdtempSync(join(tmpdir(), 'volcado-'))
  const archivo = join(carpeta, 'a.db')
  const db = abrirBaseDatos(archivo)
  onTestFinished(() => {
    db.cerrar()
    rmSync(carpeta, { recursive: true, force: true })
  })
  volcarAparte(db, alLado)
  await vi.waitFor(() => expect(db.db.pragma('wal_autocheckpoint', { simple: true })).toBe(0))
  return { db, archivo, alLado: () => statSync(`${archivo}-wal`).size }
}

test('lo escrito acaba en el archivo mientras la base de datos sigue abierta, y en calma nada queda a su lado', async () => {
  const { db, archivo, alLado } = await abrir({ ms: 100, bytes: 64_000_000 })
  db.guardarPresentacion(presentacion('recien-escrita'))
  // Solo el archivo, sin lo que aún espera a su lado.
  await vi.waitFor(() => expect(readFileSync(archivo).includes('recien-escrita')).toBe(true))
  await vi.waitFor(() => expect(alLado()).toBe(0))
})

test('aunque se escriba sin parar, lo que espera al lado del archivo no crece sin fin', async () => {
  const { db, alLado } = await abrir({ ms: 60_000, bytes: 1_000_000 })
  const hasta = performance.now() + 30_000
  let escrito = 0
  for (let i = 0; escrito < alLado(); i++) {
    escrito += db.guardarPresentacion(presentacion('p', { titulo: `${i}`.repeat(20_000) })).length
    expect(performance.now()).toBeLessThan(hasta)
    await otraVuelta()
  }
})
