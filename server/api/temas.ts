/** Los temas que cada cuenta guarda para sus presentaciones. */
import type { Response, Router } from 'express'
import { nanoid } from 'nanoid'
import { MAX_TEMAS_PROPIOS, type TemaPropio } from '#shared/temas'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp, ErrorVupa } from '../errores'
import { normalizarTema } from '../validacion/temas'
import type { Acceso } from './acceso'

/**
 * The owner goes along with each database call, so an id is looked up, saved or deleted together
 * with the account it should belong to.
 */
export function rutasTemas(rutas: Router, db: BaseDatos, { duenoTemas, exigirPlan }: Acceso) {
  /** Ver y borrar los que se tienen se puede con cualquier plan. */
  const puedeTemasPropios = (res: Response) =>
    exigirPlan(
      res,
      l => l.marcaPropia,
      ({ nombre }) =>
        `Con el plan ${nombre} puedes usar los temas de Velmot. Para crear y guardar los tuyos, mejora tu plan.`,
    )

  rutas.get('/temas', (_req, res) => {
    res.json(db.temas(duenoTemas(res)))
  })

  rutas.post('/temas', (req, res) => {
    const dueno = duenoTemas(res)
    puedeTemasPropios(res)
    // The new theme is not saved yet, so reaching the maximum is already enough to refuse.
    if (db.contarTemas(dueno) >= MAX_TEMAS_PROPIOS)
      throw new ErrorVupa(
        'demasiados',
        `Puedes guardar hasta ${MAX_TEMAS_PROPIOS} temas. Borra alguno para crear otro.`,
      )
    // One reading of the clock serves both dates, so a new theme starts with them equal.
    const ahora = new Date().toISOString()
    const tema: TemaPropio = {
      id: nanoid(10),
      ...normalizarTema(req.body),
      creadoEn: ahora,
      actualizadoEn: ahora,
    }
    db.guardarTema(tema, dueno)
    res.status(201).json(tema)
  })

  rutas.patch('/temas/:id', (req, res) => {
    const dueno = duenoTemas(res)
    const previo = db.tema(req.params.id, dueno)
    if (!previo) throw noEncontrado()
    // Checked after the lookup: a theme that does not exist gives 404 whatever the plan.
    puedeTemasPropios(res)
    // Later spreads win: stored fields stay unless the normalised body brings them, and the update
    // date goes last so that it is always the server's.
    const tema = { ...previo, ...normalizarTema(req.body, true), actualizadoEn: new Date().toISOString() }
    db.guardarTema(tema, dueno)
    res.json(tema)
  })

  rutas.delete('/temas/:id', (req, res) => {
    // No plan check here, so an account that changed plan can still delete its themes.
    if (!db.borrarTema(req.params.id, duenoTemas(res))) throw noEncontrado()
    res.json({ ok: true })
  })
}

/**
 * Declared after its uses, which works because the handlers run once the module has loaded.
 */
const noEncontrado = () => new ErrorHttp(404, 'no_encontrado', 'No encontramos ese tema.')
