import type { MarcaPresentacion, TemaPropio } from '#shared/temas'
import { type Conexion, type Dueno, deUnaEnUna } from './conexion'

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
  const listar = db
    .prepare<[Dueno], string>('SELECT id FROM temas WHERE usuario_id IS ? ORDER BY creado DESC, rowid DESC')
    .pluck()
  const ver = db.prepare<[string, Dueno], Omit<TemaPropio, 'marca'> & { marca: string }>(
    `SELECT id, nombre, marca, creado AS creadoEn, actualizado AS actualizadoEn
     FROM temas WHERE id = ? AND usuario_id IS ?`,
  )
  const contar = db.prepare<[Dueno], number>('SELECT count(*) FROM temas WHERE usuario_id IS ?').pluck()
  const guardar = db.prepare(
    `INSERT INTO temas (id, usuario_id, nombre, marca, creado, actualizado)
     VALUES (@id, @dueno, @nombre, @marca, @creadoEn, @actualizadoEn)
     ON CONFLICT (id) DO UPDATE SET nombre = excluded.nombre, marca = excluded.marca,
       actualizado = excluded.actualizado`,
  )
  const borrar = db.prepare('DELETE FROM temas WHERE id = ? AND usuario_id IS ?')
  function tema(id: string, dueno: Dueno): TemaPropio | null {
    const fila = ver.get(id, dueno)
    return fila ? { ...fila, marca: leerMarca(fila.marca) } : null
  }

  return {
    /** Del más nuevo al más antiguo: los logos pueden pesar megas. */
    temas: (dueno: Dueno): Generator<TemaPropio> => deUnaEnUna(listar.all(dueno), id => tema(id, dueno)),
    tema,
    contarTemas: (dueno: Dueno) => contar.get(dueno) as number,

    guardarTema(tema: TemaPropio, dueno: Dueno) {
      guardar.run({ ...tema, marca: JSON.stringify(tema.marca), dueno })
    },

    borrarTema: (id: string, dueno: Dueno) => borrar.run(id, dueno).changes > 0,
  }
}
