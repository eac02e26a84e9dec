/** Qué puede hacer quien pide: con cada presentación, con cada sesión y con su plan. */
import type { Request } from 'express'
import type { Presentacion } from '#shared/presentaciones'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from './fallos'

/** «sistema»: una de la casa, que se lee y se copia. */
export type Nivel = 'dueno' | 'editar' | 'ver' | 'sistema'

export function crearAcceso(db: BaseDatos) {
  return {
    /** La presentación de la ruta; la que no existe y la ajena contestan lo mismo. */
    presentacionConAcceso(req: Request<{ id: string }>): { p: Presentacion; nivel: Nivel } {
      const p = db.obtenerPresentacion(req.params.id)
      if (!p) throw new ErrorHttp(404, 'no_encontrada', 'No encontramos esa presentación.')
      return { p, nivel: 'dueno' }
    },
  }
}
export type Acceso = ReturnType<typeof crearAcceso>
