import type { CambiosCarpeta, Carpeta } from '#shared/carpetas'
import { type Conexion, type Dueno, fecha } from './conexion'

/** Las presentaciones que una cuenta puede ordenar en carpetas: las suyas, las que le comparten y la demo. */
const SQL_ARCHIVABLE = `(SELECT p.id FROM presentaciones p WHERE p.plantilla = 0 AND (@dueno IS NULL
  OR p.propietario = @dueno OR p.propietario IS NULL AND p.demo = 1
  OR p.id IN (SELECT presentacion_id FROM compartidos WHERE usuario_id = @dueno)))`

/** Las carpetas de «Mis presentaciones». Lo que deja de ser archivable no se ve, pero su sitio queda guardado. */
export function carpetas(base: Conexion) {
  const { db } = base
  const listar = db.prepare<{ dueno: Dueno }, Carpeta>(
    `SELECT c.id, c.nombre, c.color, c.orden, count(p.presentacion_id) AS numPresentaciones,
       c.creado AS creadoEn, c.actualizado AS actualizadoEn
     FROM carpetas c LEFT JOIN carpeta_presentaciones p
       ON p.carpeta_id = c.id AND p.presentacion_id IN ${SQL_ARCHIVABLE}
     WHERE c.usuario_id IS @dueno GROUP BY c.id ORDER BY c.orden, c.creado, c.rowid`,
  )
  const contar = db.prepare<[Dueno], number>('SELECT count(*) FROM carpetas WHERE usuario_id IS ?').pluck()
  const insertar = db.prepare(
    `INSERT INTO carpetas (id, usuario_id, nombre, color, orden, creado, actualizado)
     SELECT @id, @dueno, @nombre, @color, coalesce(max(orden) + 1, 0), @en, @en
     FROM carpetas WHERE usuario_id IS @dueno`,
  )
  const nombrar = db.prepare('UPDATE carpetas SET nombre = ?, actualizado = ? WHERE id = ?')
  const pintar = db.prepare('UPDATE carpetas SET color = ?, actualizado = ? WHERE id = ?')
  const colocar = db.prepare('UPDATE carpetas SET orden = ? WHERE id = ?')
  const borrar = db.prepare('DELETE FROM carpetas WHERE id = ? AND usuario_id IS ?')

  const ubicacion = db.prepare<{ dueno: Dueno }, { presentacion: string; carpeta: string }>(
    `SELECT presentacion_id AS presentacion, carpeta_id AS carpeta FROM carpeta_presentaciones
     WHERE usuario_id IS @dueno AND presentacion_id IN ${SQL_ARCHIVABLE}`,
  )
  const archivable = db.prepare<{ id: string; dueno: Dueno }>(`SELECT 1 WHERE @id IN ${SQL_ARCHIVABLE}`)
  const sacar = db.prepare('DELETE FROM carpeta_presentaciones WHERE presentacion_id = ? AND usuario_id IS ?')
  const meter = db.prepare(
    'INSERT INTO carpeta_presentaciones (presentacion_id, usuario_id, carpeta_id) VALUES (?, ?, ?)',
  )

  const todas = (dueno: Dueno) => listar.all({ dueno })
  const carpeta = (id: string, dueno: Dueno) => todas(dueno).find(c => c.id === id) ?? null

  return {
    carpetas: todas,
    carpeta,
    contarCarpetas: (dueno: Dueno) => contar.get(dueno) as number,

    crearCarpeta(c: Pick<Carpeta, 'id' | 'nombre' | 'color'>, dueno: Dueno): Carpeta {
      insertar.run({ ...c, dueno, en: fecha() })
      return carpeta(c.id, dueno) as Carpeta
    },

    /** Null si la carpeta no es de `dueno`. Cada cambio deja los órdenes seguidos desde 0. */
    editarCarpeta: (id: string, dueno: Dueno, { nombre, color, orden }: CambiosCarpeta) =>
      base.tx(() => {
        const ids = todas(dueno).map(c => c.id)
        const sitio = ids.indexOf(id)
        if (sitio < 0) return null
        const en = fecha()
        if (nombre !== undefined) nombrar.run(nombre, en, id)
        if (color !== undefined) pintar.run(color, en, id)
        ids.splice(sitio, 1)
        ids.splice(orden ?? sitio, 0, id)
        ids.forEach((id, i) => {
          colocar.run(i, id)
        })
        return carpeta(id, dueno)
      }),

    /** Las presentaciones que guardaba quedan sin carpeta. */
    borrarCarpeta: (id: string, dueno: Dueno) => borrar.run(id, dueno).changes > 0,

    /** En qué carpeta está cada presentación. */
    ubicacionCarpetas: (dueno: Dueno): Record<string, string> =>
      Object.fromEntries(ubicacion.all({ dueno }).map(f => [f.presentacion, f.carpeta])),

    presentacionArchivable: (id: string, dueno: Dueno) => archivable.get({ id, dueno }) !== undefined,

    /** Cada cuenta la tiene en una carpeta o, con null, en ninguna. */
    archivarPresentacion(id: string, dueno: Dueno, carpetaId: string | null) {
      base.tx(() => {
        sacar.run(id, dueno)
        if (carpetaId !== null) meter.run(id, dueno, carpetaId)
      })
    },
  }
}
