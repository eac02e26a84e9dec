import type { MarcaPresentacion, TemaPropio } from '#shared/temas'
import type { Conexion, Dueno } from './conexion'

/** Una marca que no se puede leer deja el tema con el aspecto de siempre. */
function leerMarca(marca: string): MarcaPresentacion {
  try {
    return JSON.parse(marca) ?? {}
  } catch {
    return {}
  }
}

/** Los temas que guarda cada cuenta. */
export function temas(base: Conexion) {
  const { db } = base
  const listar = db.prepare<[Dueno], Omit<TemaPropio, 'marca'> & { marca: string }>(
    `SELECT id, nombre, marca, creado AS creadoEn, actualizado AS actualizadoEn
     FROM temas WHERE usuario_id IS ? ORDER BY creado DESC, rowid DESC`,
  )
  const contar = db.prepare<[Dueno], number>('SELECT count(*) FROM temas WHERE usuario_id IS ?').pluck()
  const guardar = db.prepare(
    `INSERT INTO temas (id, usuario_id, nombre, marca, creado, actualizado)
     VALUES (@id, @dueno, @nombre, @marca, @creadoEn, @actualizadoEn)
     ON CONFLICT (id) DO UPDATE SET nombre = excluded.nombre, marca = excluded.marca,
       actualizado = excluded.actualizado`,
  )
  const borrar = db.prepare('DELETE FROM temas WHERE id = ? AND usuario_id IS ?')
  const todos = (dueno: Dueno): TemaPropio[] =>
    listar.all(dueno).map(fila => ({ ...fila, marca: leerMarca(fila.marca) }))

  return {
    /** Del más nuevo al más antiguo. */
    temas: todos,
    tema: (id: string, dueno: Dueno) => todos(dueno).find(t => t.id === id) ?? null,
    contarTemas: (dueno: Dueno) => contar.get(dueno) as number,

    guardarTema(tema: TemaPropio, dueno: Dueno) {
      guardar.run({ ...tema, marca: JSON.stringify(tema.marca), dueno })
    },

    borrarTema: (id: string, dueno: Dueno) => borrar.run(id, dueno).changes > 0,
  }
}
