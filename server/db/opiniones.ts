/** Lo que una sesión deja fuera de la sala: las estrellas del público y el enlace público a sus resultados. */
import type { Opinion } from '#shared/historial'
import { type Conexion, fecha } from './conexion'

export function opiniones(base: Conexion) {
  const { db } = base
  const valorar = db.prepare(
    `INSERT INTO valoraciones (sesion_id, participante_id, estrellas, comentario, creada_en)
     VALUES (?, ?, ?, ?, ?) ON CONFLICT (sesion_id, participante_id) DO NOTHING`,
  )
  const yaValoro = db.prepare('SELECT 1 FROM valoraciones WHERE sesion_id = ? AND participante_id = ?')
  const listar = db.prepare<[string], Opinion>(
    `SELECT estrellas, nullif(comentario, '') AS comentario, creada_en AS en
     FROM valoraciones WHERE sesion_id = ? ORDER BY creada_en DESC, rowid DESC`,
  )
  const enlace = db.prepare<[string], { token: string; creadoEn: string }>(
    'SELECT token, creado_en AS creadoEn FROM enlaces_resultados WHERE sesion_id = ?',
  )
  const crearEnlace = db.prepare(
    'INSERT INTO enlaces_resultados (sesion_id, token, creado_en) VALUES (?, ?, ?)',
  )
  const borrarEnlace = db.prepare('DELETE FROM enlaces_resultados WHERE sesion_id = ?')
  const porEnlace = db
    .prepare<[string], string>('SELECT sesion_id FROM enlaces_resultados WHERE token = ?')
    .pluck()

  return {
    /** Cada persona opina una vez: false si ya lo había hecho. */
    guardarValoracion: (
      sesionId: string,
      participanteId: string,
      estrellas: number,
      comentario: string | null,
      en = fecha(),
    ) => valorar.run(sesionId, participanteId, estrellas, comentario, en).changes > 0,

    yaValoro: (sesionId: string, participanteId: string) =>
      yaValoro.get(sesionId, participanteId) !== undefined,

    /** De la más reciente a la más antigua. */
    opiniones: (sesionId: string) => listar.all(sesionId),

    enlaceResultados: (sesionId: string) => enlace.get(sesionId) ?? null,

    crearEnlaceResultados(sesionId: string, token: string, en: string) {
      crearEnlace.run(sesionId, token, en)
    },

    borrarEnlaceResultados: (sesionId: string) => borrarEnlace.run(sesionId).changes > 0,

    sesionPorEnlace: (token: string) => porEnlace.get(token) ?? null,
  }
}
