/** Lo que se pregunta con un PIN, con el código de una pista o para probar la demo. */
import type { Router } from 'express'
import type { SalaAbierta } from '#shared/sesion'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { sembrar } from '../semillas/sembrar'
import type { GestorSesiones } from '../sesiones/gestor'
import { imagenesDe } from '../sesiones/pantallas/imagenes'
import type { Acceso } from './acceso'
import { usuarioDe } from './puerta'

export function rutasSesiones(rutas: Router, db: BaseDatos, gestor: GestorSesiones, acceso: Acceso) {
  /** Las que alguien usa, para quien las abrió y para quienes pueden editar la presentación; la más reciente, antes. */
  rutas.get('/presentaciones/:id/salas', (req, res) => {
    const { p, nivel } = acceso.resumenConAcceso(req, res)
    const edita = nivel === 'dueno' || nivel === 'editar'
    const suya = (propietario: string | null) => propietario !== null && propietario === usuarioDe(res)?.id
    const salas: SalaAbierta[] = gestor
      .todas()
      .filter(
        s =>
          s.presentacion.id === p.id &&
          !s.cerrada &&
          !s.opciones.ensayo &&
          // A su ritmo se entra cuando se quiere, y puede que aún no haya venido nadie
          (s.porSocket.size > 0 || (s.modo === 'a_tu_ritmo' && s.fase === 'pregunta')) &&
          (edita || suya(s.opciones.propietario)),
      )
      .map(({ pin, tokenPresentador, modo, porSocket, participantes }) => ({
        pin,
        tokenPresentador,
        modo,
        personas: modo === 'a_tu_ritmo' ? participantes.size : new Set(porSocket.values()).size,
      }))
    res.json(salas.reverse())
  })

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
