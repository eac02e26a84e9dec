/** La presentación de cada sesión, tal como era al empezar: pesa megas, y las que son iguales se guardan una vez. */
import { createHash } from 'node:crypto'
import type { Presentacion } from '#shared/presentaciones'
import { aJson, deJson } from '../json'
import type { Conexion } from './conexion'

export function copias({ db }: Conexion) {
  const hay = db.prepare('SELECT 1 FROM copias WHERE hash = ?')
  const guardar = db.prepare('INSERT INTO copias (hash, datos) VALUES (?, ?)')
  // Las sesiones de archivos antiguos llevan la suya en su fila.
  const leer = db
    .prepare<[string], Buffer>(
      `SELECT CASE WHEN copia IS NULL THEN CAST(presentacion AS BLOB) ELSE datos END
       FROM sesiones LEFT JOIN copias ON hash = copia WHERE id = ?`,
    )
    .pluck()

  return {
    /** Devuelve lo que la sesión apunta para encontrarla. */
    guardarCopia(p: Presentacion): string {
      const datos = aJson(p)
      const hash = createHash('sha256').update(datos).digest('hex')
      if (!hay.get(hash)) guardar.run(hash, datos)
      return hash
    },

    leerCopia(sesionId: string): Presentacion | null {
      const datos = leer.get(sesionId)
      return datos ? (deJson(datos) as Presentacion) : null
    },
  }
}
