/** Todo lo que cuelga de /api, en el orden en que una petición lo recorre. */
import { Router } from 'express'
import { MAX_DOCUMENTO } from '#shared/limites'
import { CABECERA_JUGADOR_RETO } from '#shared/retos'
import { comoRegistro } from '#shared/textos'
import { entenderCuerpo, recibirCuerpos } from '../aforo/cuerpos'
import { esperarTurno } from '../aforo/entrada'
import type { Espacio } from '../aforo/espacio'
import { frenarEnlaces, ponerFrenos } from '../aforo/frenos-api'
import type { Autenticacion } from '../cuentas/autenticacion'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { type InfoRed, visitanteDe } from '../red'
import { Retos } from '../retos/retos'
import type { GestorSesiones } from '../sesiones/gestor'
import { crearVentas } from '../ventas/ventas'
import { crearAcceso } from './acceso'
import { rutasCarpetas } from './carpetas'
import { rutasCierre } from './cierre'
import { rutasCompartir } from './compartir'
import { rutasCopias } from './copias'
import { rutasCuenta } from './cuenta'
import { contestarATrozos } from './documentos'
import { responderFallo } from './fallos'
import { protegerCsrf, protegerHost } from './guardias'
import { rutasHistorial } from './historial'
import { rutasImportar } from './importar'
import { rutasPagos } from './pagos'
import { rutasPresentaciones } from './presentaciones'
import { rutasPromos } from './promos'
import { puerta } from './puerta'
import { rutasRetos } from './retos'
import { rutasSesiones } from './sesiones'
import { rutasTemas } from './temas'
import { rutasVendedores } from './vendedores'

interface PartesApi {
  db: BaseDatos
  gestor: GestorSesiones
  red: () => InfoRed
  espacio: Espacio
  /** Ausente en el servidor sin cuentas. */
  auth?: Autenticacion
}

/**
 * Express runs handlers in the order they are registered, so moving a line here changes what has
 * already been checked, read or limited by the time a route runs.
 */
export function crearApi({ db, gestor, red, espacio, auth }: PartesApi) {
  const api = Router()
  // Before any body is read: a request from a foreign page or host is refused without spending
  // memory on what it sends.
  api.use(protegerHost(), protegerCsrf())
  api.use((_req, res, siguiente) => {
    res.set('Cache-Control', 'no-store')
    siguiente()
  })
  api.use(contestarATrozos)
  // Las que llevan imágenes dentro. Lo que lee el primero ya no lo lee el segundo.
  const recibir = recibirCuerpos(auth)
  // Has to come before the general call, or documents would be held to its smaller limit.
  api.use(['/presentaciones', '/temas', '/importar'], recibir(MAX_DOCUMENTO))
  api.use(recibir())
  // Entenderlo y usarlo son dos turnos: entre uno y otro pasan las salas.
  api.use(esperarTurno)
  api.use('/importar', entenderCuerpo(Number.POSITIVE_INFINITY))
  api.use(entenderCuerpo(), esperarTurno)
  // Todas en un solo router: Express sale de cada uno en otra vuelta, y el turno ya habría pasado.
  const rutas = Router()
  api.use(rutas)
  rutas.use(espacio.medir)
  // One instance for both the limits and the challenge routes below.
  const retos = new Retos(db)
  const ventas = auth && crearVentas(db)
  // Ahead of the door, so requests from people without a session are limited as well.
  ponerFrenos(rutas, {
    navegador: req => auth?.navegadorConocido(req, comoRegistro(req.body).correo) ?? null,
    jugador: req =>
      retos.quienPide(String(req.params.token), req.get(CABECERA_JUGADOR_RETO), visitanteDe(req)),
    sala: pin => gestor.buscar(pin),
    // With no accounts there is no `ventas`, and the comparison turns that undefined into false.
    hayPromo: codigo => ventas?.promos.codigoEnUso(codigo) === true,
  })
  // `ventas` exists exactly when `auth` does; testing both lets TypeScript narrow both. The door
  // goes first, so it also covers the presentation, folder and history routes registered further
  // down. Without accounts there is no door and those routes are open to whoever reaches the
  // server.
  if (auth && ventas) {
    rutas.use(puerta(auth))
    rutasCuenta(rutas, auth, gestor, ventas)
    rutasVendedores(rutas, db, ventas)
    rutasPromos(rutas, ventas)
    rutasPagos(rutas, ventas)
  }
  const acceso = crearAcceso(db, auth)
  rutas.get('/red', (_req, res) => {
    res.json(red())
  })
  rutasPresentaciones(rutas, db, acceso)
  rutasCopias(rutas, db, acceso)
  rutasImportar(rutas)
  rutasCompartir(rutas, db, acceso)
  rutasSesiones(rutas, db, gestor)
  rutasHistorial(rutas, db, gestor, acceso, red)
  rutasCierre(rutas, db, gestor)
  rutasTemas(rutas, db, acceso)
  rutasCarpetas(rutas, db, acceso)
  rutasRetos(rutas, db, retos, acceso)
  rutas.use(espacio.alFallar)

  // Reached only when nothing above has answered. It throws instead of replying, so an unknown
  // route takes the same path as any other failure.
  api.use(() => {
    throw new ErrorHttp(404, 'no_encontrada', 'Esa ruta de la API no existe.', { campo: 'ruta' })
  })
  // Errors travel forward through the chain, so these two must stay last; anything registered
  // after them would fail without `responderFallo`.
  api.use(frenarEnlaces, responderFallo)
  return api
}
