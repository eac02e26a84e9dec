/** Las imágenes de las salas abiertas, por la dirección con que las nombran sus vistas. */
import { Router } from 'express'
import { CABECERAS_IMAGEN } from '../cabeceras'
import type { GestorSesiones } from '../sesiones/gestor'
import { imagenesDe } from '../sesiones/pantallas/imagenes'

const CABECERAS = { ...CABECERAS_IMAGEN, 'Cache-Control': 'public, max-age=31536000, immutable' }

export function rutasImagenes(gestor: Pick<GestorSesiones, 'todas'>) {
  const rutas = Router()
  rutas.get('/imagenes/:huella', (req, res) => {
    const s = gestor.todas().find(s => imagenesDe(s).tiene(req.params.huella))
    if (!s) return void res.status(404).set('Cache-Control', 'no-store').end()
    // Treinta fotos pedidas a la vez esperan su turno, como todo lo de su sala.
    s.pedirTurno(() => {
      const imagen = imagenesDe(s).leer(req.params.huella)
      if (imagen) res.set(CABECERAS).type(imagen.tipo).send(imagen.contenido)
      else res.status(404).end()
    })
  })
  return rutas
}
