import type { Response } from 'express'
import { sinTildes } from '#shared/textos'

/** Minúsculas, cifras y guiones: vale en cualquier sistema y no se sale de la cabecera. */
export const nombreArchivo = (texto: string): string =>
  sinTildes(texto)
    .replace(/[^a-zA-Z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .toLowerCase()

export const descargar = (res: Response, nombre: string) =>
  res.set('Content-Disposition', `attachment; filename="${nombre}"`)
