/** Todo lo que cuelga de /api, en el orden en que una petición lo recorre. */
import { Router } from 'express'
import type { Autenticacion } from '../cuentas/autenticacion'
import type { BaseDatos } from '../db/base-datos'
import type { InfoRed } from '../red'
import type { GestorSesiones } from '../sesiones/gestor'
import { crearAcceso } from './acceso'
import { rutasCarpetas } from './carpetas'
import { rutasCierre } from './cierre'
import { rutasCompartir } from './compartir'
import { rutasCopias } from './copias'
import { crearRutasCuenta } from './cuenta'
import { leerCuerpo } from './documentos'
import { ErrorHttp, responderFallo } from './fallos'
import { frenos } from './frenos'
import { protegerCsrf, protegerHost } from './guardias'
import { rutasHistorial } from './historial'
import { rutasImportar } from './importar'
import { rutasPresentaciones } from './presentaciones'
import { puerta } from './puerta'
import { rutasSesiones } from './sesiones'
import { rutasTemas } from './temas'

interface PartesApi {
  db: BaseDatos
  gestor: GestorSesiones
  red: () => InfoRed
  /** Ausente en el servidor sin cuentas. */
  auth?: Autenticacion
}

export function crearApi({ db, gestor, red, auth }: PartesApi) {
  const api = Router()
  api.use(protegerHost(), protegerCsrf())
  api.use((_req, res, siguiente) => {
    res.set('Cache-Control', 'no-store')
    siguiente()
  })
  // Las que llevan imágenes dentro. Lo que lee el primero ya no lo lee el segundo.
  api.use(['/presentaciones', '/temas', '/importar'], leerCuerpo('8mb'))
  api.use(leerCuerpo('1mb'))
  api.use(frenos())

  if (auth) api.use(puerta(auth), crearRutasCuenta(auth, gestor))

  const acceso = crearAcceso(db, auth)
  api.get('/red', (_req, res) => {
    res.json(red())
  })
  api.use(rutasPresentaciones(db, acceso))
  api.use(rutasCopias(db, acceso))
  api.use(rutasImportar())
  api.use(rutasCompartir(db, acceso))
  api.use(rutasSesiones(db, gestor))
  api.use(rutasHistorial(db, acceso, red))
  api.use(rutasCierre(db, gestor))
  api.use(rutasTemas(db, acceso))
  api.use(rutasCarpetas(db, acceso))

  api.use(() => {
    throw new ErrorHttp(404, 'no_encontrada', 'Esa ruta de la API no existe.', { campo: 'ruta' })
  })
  api.use(responderFallo)
  return api
}
