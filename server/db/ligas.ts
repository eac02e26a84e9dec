/** Lo que cada apodo hizo en las sesiones de un grupo: de ahí salen las ligas (`informes/ligas.ts`). */
import type { IdInsignia } from '#shared/modos'
import { normalizarTexto } from '#shared/textos'
import { type Conexion, deUnaEnUna, fecha } from './conexion'
import { buscarSesiones } from './sesiones'

/** Lo que una persona aporta a la liga en una sesión. */
export interface FilaLiga {
  apodo: string
  avatar: string
  puntos: number
  ganador: boolean
  insignias: IdInsignia[]
}
/** Una sesión que cuenta para la liga de su grupo. */
export interface SesionEnLiga {
  sesionId: string
  clave: string
  /** Como se escribió esa vez. */
  grupo: string
  en: string
}
export interface FilaEnLiga extends Omit<FilaLiga, 'ganador'> {
  /** La de su apodo. */
  clave: string
  ganador: number
}

/** Iguala mayúsculas, tildes y espacios: así se escriba, es el mismo grupo. */
export const claveGrupo = normalizarTexto

export function ligas(base: Conexion) {
  const { db } = base
  base.indice('liga_sesion', 'liga(sesion_id)')
  const olvidar = db.prepare('DELETE FROM liga WHERE sesion_id = ?')
  // Dos apodos que solo cambian en mayúsculas o tildes son la misma persona en la tabla.
  const CAMPOS = 'sesion_id, grupo_clave, grupo, apodo_clave, apodo, avatar, puntos, ganador, insignias'
  // Por posición: con nombres, la sala más grande tarda el doble.
  const sumar = db.prepare(
    `INSERT INTO liga (${CAMPOS}, creada_en) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)
     ON CONFLICT (grupo_clave, sesion_id, apodo_clave) DO UPDATE SET puntos = puntos + excluded.puntos,
       ganador = max(ganador, excluded.ganador)`,
  )
  const guardadas = db
    .prepare<[string]>(`SELECT ${CAMPOS} FROM liga WHERE sesion_id = ? ORDER BY rowid`)
    .raw()
  const buscar = buscarSesiones(base)
  const enLiga = db.prepare<[string, number], SesionEnLiga>(
    `SELECT l.sesion_id AS sesionId, l.grupo_clave AS clave, l.grupo, l.creada_en AS en
     FROM sesiones s JOIN liga l ON l.sesion_id = s.id WHERE s.empezada_en = ? AND +s.rowid = ? LIMIT 1`,
  )
  const deSesion = db.prepare<[string], Omit<FilaEnLiga, 'insignias'> & { insignias: string }>(
    `SELECT apodo_clave AS clave, apodo, avatar, puntos, ganador, insignias FROM liga WHERE sesion_id = ?
     ORDER BY rowid`,
  )

  return {
    /** Sustituye a lo que la sesión hubiera aportado, fuera cual fuera su grupo. */
    guardarLiga(sesionId: string, grupo: string, filas: FilaLiga[], en = fecha()) {
      const clave = claveGrupo(grupo)
      const nuevas = filas.map(f => [
        sesionId,
        clave,
        grupo,
        normalizarTexto(f.apodo),
        f.apodo,
        f.avatar,
        f.puntos,
        Number(f.ganador),
        JSON.stringify(f.insignias),
      ])
      base.tx(() => {
        // Al cerrar la sala suele ser lo mismo que en el podio.
        if (JSON.stringify(guardadas.all(sesionId)) === JSON.stringify(nuevas)) return
        olvidar.run(sesionId)
        for (const fila of nuevas) sumar.run(...fila, en)
      })
    },

    /** Las de una cuenta o, sin ella, todas. */
    sesionesEnLiga: (usuarioId?: string): Generator<SesionEnLiga> =>
      deUnaEnUna(buscar({ usuarioId }), sitio => enLiga.get(...sitio)),

    aportadoALiga: (sesionId: string): FilaEnLiga[] =>
      deSesion.all(sesionId).map(fila => ({ ...fila, insignias: JSON.parse(fila.insignias) })),
  }
}
