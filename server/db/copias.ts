/**
 * La presentación de cada sesión, tal como era al empezar. Pesa megas, casi todos de sus fotos: las copias iguales se
 * guardan una vez, y cada foto también, la usen las copias que la usen.
 */
import { createHash } from 'node:crypto'
import type { Presentacion } from '#shared/presentaciones'
import { deJson, trozosJson } from '../json'
import type { Conexion } from './conexion'

/** Una foto, o un texto tan largo como una. */
const GRANDE = 10_000

const hashDe = (...partes: (Buffer | string)[]): string => {
  const hash = createHash('sha256')
  for (const parte of partes) hash.update(parte)
  return hash.digest('hex')
}

export function copias({ db }: Conexion) {
  const hay = db.prepare('SELECT 1 FROM copias WHERE hash = ?')
  const guardar = db.prepare('INSERT INTO copias (hash, datos) VALUES (?, ?)')
  const hayTrozo = db.prepare('SELECT 1 FROM trozos WHERE hash = ?')
  const guardarTrozo = db.prepare('INSERT INTO trozos (hash, datos) VALUES (?, ?)')
  const colocar = db.prepare('INSERT INTO trozos_copias (copia, orden, en, trozo) VALUES (?, ?, ?, ?)')
  // Las sesiones de archivos antiguos llevan la suya en su fila.
  const leer = db
    .prepare<[string], Buffer>(
      `SELECT CASE WHEN copia IS NULL THEN CAST(presentacion AS BLOB) ELSE datos END
       FROM sesiones LEFT JOIN copias ON hash = copia WHERE id = ?`,
    )
    .pluck()
  const leerTrozos = db.prepare<[string], { en: number; datos: Buffer }>(
    `SELECT en, datos FROM trozos_copias JOIN trozos ON hash = trozo
     WHERE copia = (SELECT copia FROM sesiones WHERE id = ?) ORDER BY orden`,
  )

  return {
    /** Devuelve lo que la sesión apunta para encontrarla. Va en la misma transacción que ella. */
    guardarCopia(p: Presentacion): string {
      const resto: Buffer[] = []
      const trozos: { en: number; hash: string; datos: Buffer }[] = []
      let en = 0
      for (const datos of trozosJson(p))
        if (datos.length < GRANDE) {
          resto.push(datos)
          en += datos.length
        } else trozos.push({ en, hash: hashDe(datos), datos })

      const copia = hashDe(...resto, ...trozos.map(t => `\n${t.en} ${t.hash}`))
      if (hay.get(copia)) return copia
      guardar.run(copia, Buffer.concat(resto))
      for (const [orden, { en, hash, datos }] of trozos.entries()) {
        if (!hayTrozo.get(hash)) guardarTrozo.run(hash, datos)
        colocar.run(copia, orden, en, hash)
      }
      return copia
    },

    leerCopia(sesionId: string): Presentacion | null {
      const resto = leer.get(sesionId)
      if (!resto) return null
      const partes: Buffer[] = []
      let hasta = 0
      for (const { en, datos } of leerTrozos.all(sesionId)) {
        partes.push(resto.subarray(hasta, en), datos)
        hasta = en
      }
      return deJson(Buffer.concat([...partes, resto.subarray(hasta)])) as Presentacion
    },
  }
}
