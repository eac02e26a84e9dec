import type { Presentacion } from '#shared/presentaciones'
import type { Conexion } from './conexion'

export function presentaciones(base: Conexion) {
  const { db } = base
  const leer = db.prepare<[string], string>('SELECT datos FROM presentaciones WHERE id = ?').pluck()
  const guardar = db.prepare(
    `INSERT INTO presentaciones (id, titulo, tipo, emoji, datos, plantilla, demo, creada_en, actualizada_en,
       propietario)
     VALUES (@id, @titulo, @tipo, @emoji, @datos, @plantilla, @demo, @creadaEn, @actualizadaEn, @propietario)
     ON CONFLICT (id) DO UPDATE SET titulo = excluded.titulo, tipo = excluded.tipo, emoji = excluded.emoji,
       datos = excluded.datos, plantilla = excluded.plantilla, demo = excluded.demo,
       actualizada_en = excluded.actualizada_en`,
  )

  return {
    obtenerPresentacion(id: string): Presentacion | null {
      const datos = leer.get(id)
      return datos ? JSON.parse(datos) : null
    },

    /** El propietario solo cuenta la primera vez. */
    guardarPresentacion(p: Presentacion, propietario: string | null = null) {
      guardar.run({
        id: p.id,
        titulo: p.titulo,
        tipo: p.tipo,
        emoji: p.emoji,
        datos: JSON.stringify(p),
        plantilla: Number(p.plantilla ?? false),
        demo: Number(p.demo ?? false),
        creadaEn: p.creadaEn,
        actualizadaEn: p.actualizadaEn,
        propietario,
      })
    },
  }
}
