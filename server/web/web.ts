/** Lo que contesta el servidor HTTP, en orden: archivos, móviles, salud, API, imágenes de las salas y páginas. */
import type { IncomingMessage, RequestListener } from 'node:http'
import { join } from 'node:path'
import express, { type ErrorRequestHandler, type RequestHandler } from 'express'
import { parseAndValidateFlightRouterState } from 'next/dist/server/app-render/parse-and-validate-flight-router-state.js'
import { cortarParadas, deUnaEnUna } from '../aforo/conexiones'
import { type Atender, esperarTurno, pocasALaVez } from '../aforo/entrada'
import { reconocer } from '../aforo/quien'
import { cabecerasSeguridad } from '../cabeceras'
import type { Autenticacion } from '../cuentas/autenticacion'
import { leerEntorno } from '../entorno'
import { urlPublica } from '../red'
import type { GestorSesiones } from '../sesiones/gestor'
import { type Archivos, servirArchivos, servirMoviles } from './estaticos'
import { volverAlIdioma } from './idioma-elegido'
import { rutasImagenes } from './imagenes'
import { type Pintor, recordarPaginas } from './paginas-en-memoria'
import { protegerPaginas } from './paginas-protegidas'

/** Pintar una ocupa el hilo un buen rato: entre una y otra pasan las salas. */
const PAGINAS_A_LA_VEZ = 1
const MAX_PAGINA_MS = 300

interface Partes {
  api: RequestHandler
  gestor: GestorSesiones
  /** Ausente en el servidor sin cuentas. */
  auth?: Autenticacion
}

/** `archivos` es lo que ya está hecho, con la página de los móviles; `pintar` contesta con cualquier otra. */
export function crearWeb({ api, gestor, auth }: Partes, pintar: Pintor, archivos: Archivos = new Map()) {
  const { prueba, produccion, carpeta } = leerEntorno()
  const web = express().disable('x-powered-by').disable('etag')
  // En internet hay delante un solo proxy: la dirección del visitante es la última que él anotó.
  web.set('trust proxy', (_ip: string, salto: number) => salto === 0 && urlPublica() !== null)
  web.use(cabecerasSeguridad())
  if (prueba)
    web.get('/robots.txt', (_req, res) => {
      res.type('text/plain').send('User-agent: *\nDisallow: /\n')
    })
  web.use(servirMoviles(archivos))
  web.get('/api/salud', (_req, res) => {
    res.json({ ok: true })
  })
  web.use('/api', api)
  web.use(rutasImagenes(gestor))
  // Los instaladores se copian con el servidor en marcha: no están entre lo ya leído.
  web.get(/\.(dmg|exe)$/, express.static(join(carpeta, 'public')))
  web.use((req, res, siguiente) => {
    if (sePinta(req)) siguiente()
    else res.sendStatus(400)
  })
  if (auth) web.use(protegerPaginas(auth))
  web.use((req, _res, siguiente) => {
    // Un «%» suelto es un enlace mal copiado, no un fallo: la página dirá que no lleva a nada.
    if (!seLee(() => decodeURIComponent(req.path))) req.url = req.url.replaceAll('%', '%25')
    siguiente()
  })
  web.use(volverAlIdioma())
  // Al desarrollar, las páginas también hablan con Next.
  if (produccion) web.use(soloLeer, recordarPaginas(pintar))
  web.use(pocasALaVez(PAGINAS_A_LA_VEZ, MAX_PAGINA_MS), (req, res) => pintar(req, res))
  web.use(ultimoRecurso)
  return enOrden(
    deUnaEnUna(),
    cortarParadas(),
    servirArchivos(archivos),
    (req, res, siguiente) => {
      reconocer(req, auth)
      esperarTurno(req, res, siguiente)
    },
    (req, res) => web(req, res),
  )
}

const enOrden = (...pasos: Atender[]) =>
  pasos.reduceRight<RequestListener>(
    (despues, paso) => (req, res) => paso(req, res, () => despues(req, res)),
    () => {},
  )

/** Las páginas no reciben nada: eso es de la API. */
const soloLeer: RequestHandler = (req, res, siguiente) => {
  if (req.method === 'GET' || req.method === 'HEAD') siguiente()
  else res.set('Allow', 'GET, HEAD').sendStatus(405)
}

/** Pintar cuesta el cuadrado de cada uno. Nuestras páginas no piden con más de diez parámetros ni de 500 letras. */
const MAX_PARAMETROS = 50
const MAX_ARBOL = 1000

/** Si Next sabrá leer lo que se le pide, y pronto. */
function sePinta({ url, headers }: IncomingMessage): boolean {
  const arbol = headers['next-router-state-tree']
  const tarda = (url ?? '').split('&').length > MAX_PARAMETROS || (arbol?.length ?? 0) > MAX_ARBOL
  return !tarda && seLee(() => parseAndValidateFlightRouterState(arbol))
}

function seLee(leer: () => unknown): boolean {
  try {
    leer()
    return true
  } catch {
    return false
  }
}

const ultimoRecurso: ErrorRequestHandler = (e, _req, res, _siguiente) => {
  // Una dirección que no se entiende no es un fallo nuestro.
  if (e?.status === 400) return void res.sendStatus(400)
  console.error('[Velmot] Error sin controlar:', e)
  if (!res.headersSent)
    res.status(500).type('text/plain').send('Algo ha fallado en Velmot. Inténtalo de nuevo.')
}
