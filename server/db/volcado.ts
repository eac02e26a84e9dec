/** Lo recién escrito pasa al archivo en otro hilo: esperar al disco pararía todas las salas. */
import { createRequire } from 'node:module'
import { Worker } from 'node:worker_threads'
import type { Conexion } from './conexion'

const CADA_MS = 500
/**
 * Lo que queda al lado del archivo, si pasa de ese tamaño, se escribe de nuevo desde el principio. Si hace ese rato que
 * nadie escribe, se vacía: ahí también está lo borrado.
 */
const AL_LADO = { ms: 60_000, bytes: 64_000_000 }

const HILO = `
  const { sqlite, ruta, cadaMs, alLado } = require('node:worker_threads').workerData
  const { statSync } = require('node:fs')
  const db = require(sqlite)(ruta, { fileMustExist: true, timeout: 50 })
  const pagina = db.pragma('page_size', { simple: true })
  let escrito = 0
  let desde = 0
  setInterval(() => {
    try {
      const [{ log }] = db.pragma('wal_checkpoint(PASSIVE)')
      if (log !== escrito) desde = performance.now()
      escrito = log
      // Quien escribe sin parar siempre va por delante, y crecería sin fin. Espera solo a lo último: lo demás ya está.
      if (log * pagina > alLado.bytes) {
        db.pragma('wal_checkpoint(PASSIVE)')
        db.pragma('wal_checkpoint(RESTART)')
      }
      // Vaciarlo tarda un milisegundo por mega, y quien escriba lo espera.
      if (performance.now() - desde > alLado.ms && statSync(ruta + '-wal').size > 0)
        db.pragma('wal_checkpoint(TRUNCATE)')
    } catch {
      // Con el disco lleno, la próxima vez será.
    }
  }, cadaMs)
`

export function volcarAparte({ db }: Conexion, alLado = AL_LADO) {
  if (db.memory) return
  const sqlite = createRequire(import.meta.url).resolve('better-sqlite3')
  const hilo = new Worker(HILO, {
    eval: true,
    workerData: { sqlite, ruta: db.name, cadaMs: CADA_MS, alLado },
  })
  hilo.unref()
  hilo.on('online', () => {
    if (!db.open) return
    db.pragma('wal_autocheckpoint = 0')
  })
  hilo.on('error', e => {
    if (!db.open) return
    console.error('[Velmot] Lo escrito pasará al archivo sin otro hilo:', e)
    db.pragma('wal_autocheckpoint = 1000')
  })
}
