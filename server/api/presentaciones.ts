/** La biblioteca: ver, crear, guardar y borrar presentaciones. */
import { Router } from 'express'
import type { BaseDatos } from '../db/base-datos'
import { normalizarPresentacion } from '../validacion/presentaciones'
import type { Acceso } from './acceso'
import { ErrorHttp } from './fallos'

export function rutasPresentaciones(db: BaseDatos, { presentacionConAcceso }: Acceso) {
  const rutas = Router()

  rutas.get('/presentaciones', (req, res) => {
    const { plantillas } = req.query
    res.json(db.listarPresentaciones(plantillas === '1' || plantillas === 'true'))
  })

  rutas.post('/presentaciones', (req, res) => {
    const p = normalizarPresentacion(req.body ?? {})
    db.guardarPresentacion(p)
    res.status(201).json(p)
  })

  rutas.get('/presentaciones/:id', (req, res) => {
    res.json(presentacionConAcceso(req).p)
  })

  rutas.put('/presentaciones/:id', (req, res) => {
    const { p } = presentacionConAcceso(req)
    if (p.plantilla && !p.plantillaPropia)
      throw new ErrorHttp(403, 'solo_lectura', 'Las plantillas no se editan: duplícala para hacerla tuya.')
    if (p.demo) throw new ErrorHttp(403, 'solo_lectura', 'La demo no se edita: duplícala para hacerla tuya.')
    const guardada = normalizarPresentacion(req.body ?? {}, p)
    db.guardarPresentacion(guardada)
    res.json(guardada)
  })

  rutas.delete('/presentaciones/:id', (req, res) => {
    const { p } = presentacionConAcceso(req)
    if (p.demo || (p.plantilla && !p.plantillaPropia))
      throw new ErrorHttp(403, 'solo_lectura', 'Las plantillas y la demo no se pueden borrar.')
    db.borrarPresentacion(p.id)
    res.json({ ok: true })
  })

  return rutas
}
