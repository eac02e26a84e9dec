/** Lo recién escrito pasa al archivo en otro hilo: esperar al disco pararía todas las salas. */
import { createRequire } from 'node:module'
import { Worker } from 'node:worker_threads'
import type { Conexion } from './conexion'

const CADA_MS = 500
/** Lo que puede ocupar en calma lo que aún no está en el archivo. */
const MAX_BYTES = 64_000_000

const HILO = `
  const { sqlite, ruta, cadaMs } = require('node:worker_threads').workerData
  const db = require(sqlite)(ruta, { fileMustExist: true })
  setInterval(() => {
    try {
      db.pragma('wal_checkpoint(PASSIVE)')
    } catch {
      // Con el disco lleno, la próxima vez será.
    }
  }, cadaMs)
`

export function volcarAparte({ db }: Conexion) {
  if (db.memory) return
  const sqlite = createRequire(import.meta.url).resolve('better-sqlite3')
  const hilo = new Worker(HILO, { eval: true, workerData: { sqlite, ruta: db.name, cadaMs: CADA_MS } })
  hilo.unref()
  hilo.on('online', () => {
    if (!db.open) return
    db.pragma('wal_autocheckpoint = 0')
    db.pragma(`journal_size_limit = ${MAX_BYTES}`)
  })
  hilo.on('error', e => {
    if (!db.open) return
    console.error('[Velmot] Lo escrito pasará al archivo sin otro hilo:', e)
    db.pragma('wal_autocheckpoint = 1000')
  })
}
