/** Lo que se pregunta con un PIN, con el código de una pista o para probar la demo. */
import type { Router } from 'express'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { sembrar } from '../semillas/sembrar'
import type { GestorSesiones } from '../sesiones/gestor'
import { imagenesDe } from '../sesiones/pantallas/imagenes'

export function rutasSesiones(rutas: Router, db: BaseDatos, gestor: GestorSesiones) {
  rutas.get('/sesiones/:pin', (req, res) => {
    const s = gestor.buscar(req.params.pin)
    if (!s) throw new ErrorHttp(404, 'pin_no_existe', 'No hay ninguna sesión con ese código.')
    // El logo, por su dirección: mil móviles preguntan a la vez.
    res.json(imagenesDe(s).aligerarVista(s.info()))
  })

  rutas.get('/pista/:codigo', (req, res) => {
    const pista = db.buscarPista(req.params.codigo.trim().toLowerCase())
    if (!pista)
      throw new ErrorHttp(
        404,
        'no_encontrada',
        'Esta pista no existe o ya no forma parte de ninguna búsqueda.',
      )
    res.json(pista)
  })

  rutas.get('/demo', (_req, res) => {
    if (!db.idDemo()) sembrar(db)
    const presentacionId = db.idDemo()
    if (!presentacionId) throw new ErrorHttp(500, 'error_interno', 'No se pudo cargar la demo.')
    res.json({ presentacionId })
  })
}
