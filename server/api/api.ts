/** Todo lo que cuelga de /api, en el orden en que una petición lo recorre. */
import express, { Router } from 'express'
import type { BaseDatos } from '../db/base-datos'
import type { InfoRed } from '../red'
import type { GestorSesiones } from '../sesiones/gestor'
import { crearAcceso } from './acceso'
import { rutasCierre } from './cierre'
import { ErrorHttp, responderFallo } from './fallos'
import { protegerCsrf, protegerHost } from './guardias'
import { rutasPresentaciones } from './presentaciones'
import { rutasSesiones } from './sesiones'

export interface PartesApi {
  db: BaseDatos
  gestor: GestorSesiones
  red: () => InfoRed
}

export function crearApi({ db, gestor, red }: PartesApi) {
  const api = Router()
  api.use(protegerHost(), protegerCsrf())
  api.use((_req, res, siguiente) => {
    res.set('Cache-Control', 'no-store')
    siguiente()
  })
  // Las que llevan imágenes dentro. Lo que lee el primero ya no lo lee el segundo.
  api.use(['/presentaciones', '/temas', '/importar'], express.json({ limit: '8mb' }))
  api.use(express.json({ limit: '1mb' }))

  const acceso = crearAcceso(db)
  api.get('/red', (_req, res) => {
    res.json(red())
  })
  api.use(rutasPresentaciones(db, acceso))
  api.use(rutasSesiones(db, gestor))
  api.use(rutasCierre(db, gestor))

  api.use(() => {
    throw new ErrorHttp(404, 'no_encontrada', 'Esa ruta de la API no existe.')
  })
  api.use(responderFallo)
  return api
}
