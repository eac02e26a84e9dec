/** Con quién comparte cada presentación su dueño. */
import type { Compartido, RolCompartido } from '#shared/presentaciones'
import { ErrorVupa } from '../errores'
import { type Conexion, fecha } from './conexion'

/** De una persona a otra. Cada una está en la biblioteca de quien la recibe, y no las ha pedido. */
const MAX_CON_UNA = 500

export function compartidos({ db }: Conexion) {
  const rol = db
    .prepare<[string, string], RolCompartido>(
      'SELECT rol FROM compartidos WHERE presentacion_id = ? AND usuario_id = ?',
    )
    .pluck()
  const listar = db.prepare<[string], Compartido>(
    `SELECT c.presentacion_id AS presentacionId, c.usuario_id AS usuarioId, u.nombre, u.correo, c.rol
     FROM compartidos c JOIN usuarios u ON u.id = c.usuario_id
     WHERE c.presentacion_id = ? ORDER BY c.creado_en, u.nombre`,
  )
  const porPresentacion = db
    .prepare<[string], number>(
      `SELECT count(*) FROM compartidos c JOIN presentaciones p ON p.id = c.presentacion_id
       WHERE p.propietario = ? AND p.plantilla = 0 GROUP BY p.id ORDER BY 1 DESC LIMIT 1`,
    )
    .pluck()
  const cuantasCon = db
    .prepare<[string, string], number>(
      `SELECT count(*) FROM compartidos c JOIN presentaciones p ON p.id = c.presentacion_id
       WHERE c.usuario_id = ? AND p.propietario = (SELECT propietario FROM presentaciones WHERE id = ?)`,
    )
    .pluck()
  const compartir = db.prepare(
    `INSERT INTO compartidos (presentacion_id, usuario_id, rol, creado_en) VALUES (?, ?, ?, ?)
     ON CONFLICT (presentacion_id, usuario_id) DO UPDATE SET rol = excluded.rol`,
  )
  const dejar = db.prepare('DELETE FROM compartidos WHERE presentacion_id = ? AND usuario_id = ?')

  return {
    rolCompartido: (presentacionId: string, usuarioId: string) => rol.get(presentacionId, usuarioId) ?? null,

    compartidos: (presentacionId: string) => listar.all(presentacionId),

    /** Con cuántas personas comparte la que más. */
    masColaboradores: (usuarioId: string) => porPresentacion.get(usuarioId) ?? 0,

    compartir(presentacionId: string, usuarioId: string, papel: RolCompartido) {
      const yaEsta = rol.get(presentacionId, usuarioId)
      if (!yaEsta && Number(cuantasCon.get(usuarioId, presentacionId)) >= MAX_CON_UNA)
        throw new ErrorVupa(
          'demasiadas',
          'Ya compartes muchas presentaciones con esa persona. Deja de compartir alguna para añadir otra.',
        )
      compartir.run(presentacionId, usuarioId, papel, fecha())
    },

    dejarDeCompartir: (presentacionId: string, usuarioId: string) =>
      dejar.run(presentacionId, usuarioId).changes > 0,
  }
}
