/** Las carpetas con que cada cuenta ordena su biblioteca. */
import type { Request, Response, Router } from 'express'
import { nanoid } from 'nanoid'
import { MAX_CARPETAS } from '#shared/carpetas'
import type { Presentacion } from '#shared/presentaciones'
import { comoRegistro } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp, ErrorValidacion, ErrorVupa } from '../errores'
import { normalizarCarpeta } from '../validacion/carpetas'
import { type Acceso, presentacionNoEncontrada } from './acceso'
import { usuarioDe } from './puerta'

/**
 * Handlers work out the owner with duenoDe and pass it to the database beside the folder id, so
 * lookups, edits and deletions depend on both. Keep that pair together when adding a route.
 */
export function rutasCarpetas(rutas: Router, db: BaseDatos, { duenoTemas: duenoDe }: Acceso) {
  rutas.get('/carpetas', (_req, res) => {
    const dueno = duenoDe(res)
    res.json({ carpetas: db.carpetas(dueno), ubicacion: db.ubicacionCarpetas(dueno) })
  })

  rutas.post('/carpetas', (req, res) => {
    const dueno = duenoDe(res)
    // The count is checked before the body is read, so an account already at the limit gets this
    // error even if its request is malformed. With >=, the last folder that fits is created when
    // the count is MAX_CARPETAS - 1.
    if (db.contarCarpetas(dueno) >= MAX_CARPETAS)
      throw new ErrorVupa(
        'demasiadas',
        `Puedes tener hasta ${MAX_CARPETAS} carpetas. Borra alguna para crear otra.`,
      )
    const { nombre = '', color = null } = normalizarCarpeta(req.body)
    res.status(201).json(db.crearCarpeta({ id: nanoid(10), nombre, color }, dueno))
  })

  rutas.patch('/carpetas/:id', (req, res) => {
    const carpeta = db.editarCarpeta(req.params.id, duenoDe(res), normalizarCarpeta(req.body, true))
    if (!carpeta) throw noEncontrada()
    res.json(carpeta)
  })

  rutas.delete('/carpetas/:id', (req, res) => {
    if (!db.borrarCarpeta(req.params.id, duenoDe(res))) throw noEncontrada()
    res.json({ ok: true })
  })

  rutas.patch('/presentaciones/:id/carpeta', (req, res) => {
    const dueno = duenoDe(res)
    const { id } = req.params
    if (!db.presentacionArchivable(id, dueno)) throw presentacionNoEncontrada()
    const { carpetaId } = comoRegistro(req.body)
    // A missing carpetaId is undefined and fails here, so leaving the field out can't be mistaken
    // for the explicit null that takes the presentation out of its folder.
    if (carpetaId !== null && typeof carpetaId !== 'string')
      throw new ErrorValidacion('Indica la carpeta («carpetaId») o null para sacarla de su carpeta.')
    // An empty string skips this lookup and is filed as null below, the same as taking it out.
    if (carpetaId && !db.carpeta(carpetaId, dueno)) throw noEncontrada()
    db.archivarPresentacion(id, dueno, carpetaId || null)
    res.json({ ok: true, carpetaId: carpetaId || null })
  })
}

/** Contesta con una presentación recién hecha, que ya está en la carpeta que se tenía abierta o en la de `original`. */
export function estrenar(db: BaseDatos, req: Request, res: Response, p: Presentacion, original?: string) {
  // Without a signed-in user the owner is null, and the same null is used for saving, for the
  // folder map and for filing.
  const dueno = usuarioDe(res)?.id ?? null
  const guardada = db.guardarPresentacion(p, dueno)
  // The folder in the query wins. The original's folder is consulted only when the query has none,
  // by looking its id up in the owner's map.
  const carpeta = req.query.carpeta ?? (original && db.ubicacionCarpetas(dueno)[original])
  // A repeated query parameter can arrive as an array, and the folder may not be this owner's. In
  // both cases the presentation stays saved but unfiled, with no error.
  if (typeof carpeta === 'string' && db.carpeta(carpeta, dueno)) db.archivarPresentacion(p.id, dueno, carpeta)
  res.status(201).json(guardada)
}

const noEncontrada = () => new ErrorHttp(404, 'no_encontrada', 'No encontramos esa carpeta.')
