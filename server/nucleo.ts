/** Las partes del servidor unidas: base de datos, salas, tiempo real y API sobre un servidor HTTP dado. */
import type { IncomingMessage, ServerResponse, Server as ServidorHttp } from 'node:http'
import { Server } from 'socket.io'
import type { IdPlan } from '#shared/cuentas'
import { vigilarConexiones } from './aforo/conexiones'
import { Espacio } from './aforo/espacio'
import { esJsonp, rechazarEnredos, recibirJuntos, UnoPorVuelta } from './aforo/mensajes'
import { quienPide, reconocer } from './aforo/quien'
import { turnos } from './aforo/turnos'
import { crearApi } from './api/api'
import { hostPermitido, origenPermitido } from './api/guardias'
import { CABECERAS_SEGURIDAD } from './cabeceras'
import { Autenticacion } from './cuentas/autenticacion'
import { permisoDeCrear } from './cuentas/permisos'
import { abrirBaseDatos } from './db/base-datos'
import { volcarAparte } from './db/volcado'
import { infoRed } from './red'
import { sembrar } from './semillas/sembrar'
import { registrarSockets } from './sesiones/eventos'
import { GestorSesiones } from './sesiones/gestor'
import { crearEmisor } from './sesiones/pantallas/emisor'

/** Sitio para una foto de 600 KB en base64 y poco más. */
const MAX_MENSAJE = 1_000_000
/**
 * A menudo, para que nuestras páginas noten pronto una conexión muerta. Con paciencia, porque la contestación va
 * detrás de lo que el móvil esté mandando, y una foto con mala Wi‑Fi tarda.
 */
const LATIDO = { pingInterval: 5000, pingTimeout: 40_000 }

interface OpcionesNucleo {
  httpServer: ServidorHttp
  puerto: number | (() => number)
  rutaDb: string
  /** Sin cuentas: todo es de todos. */
  sinAuth?: boolean
  /** El plan de todas las cuentas, si no vale el de los ajustes. */
  planLocal?: IdPlan
}

export function crearServidorTiempoReal({ httpServer, puerto, rutaDb, sinAuth, planLocal }: OpcionesNucleo) {
  const db = abrirBaseDatos(rutaDb)
  volcarAparte(db)
  sembrar(db)
  const auth = sinAuth ? undefined : new Autenticacion(db, planLocal)
  const red = () => infoRed(typeof puerto === 'function' ? puerto() : puerto)

  const io = new Server(httpServer, {
    ...LATIDO,
    maxHttpBufferSize: MAX_MENSAJE,
    perMessageDeflate: false,
    serveClient: false,
    wsEngine: UnoPorVuelta,
    allowRequest: (req, admitir) => {
      const { headers, socket } = req
      const vale =
        hostPermitido(headers.host, socket.localPort, headers) &&
        origenPermitido(headers.origin, headers) &&
        !esJsonp(req)
      reconocer(req, auth)
      turnos.visitar(quienPide(req), () => admitir(null, vale))
    },
  })
  // Detrás de socket.io, que se queda con quien ya escuchase las peticiones y no le pasa las suyas.
  vigilarConexiones(httpServer)
  io.engine.on('connection', rechazarEnredos)
  const recibir = recibirJuntos(MAX_MENSAJE)
  io.engine.use((req: IncomingMessage, res: ServerResponse, seguir: () => void) => {
    for (const [nombre, valor] of Object.entries(CABECERAS_SEGURIDAD)) res.setHeader(nombre, valor)
    if (req.method === 'POST') recibir(req, res, seguir)
    else seguir()
  })

  const espacio = new Espacio(db)
  const emisor = crearEmisor(io)
  const gestor = new GestorSesiones(db, emisor, () => red().base)
  registrarSockets(io, gestor, emisor, espacio, permisoDeCrear(db, auth))
  const api = crearApi({ db, gestor, red, espacio, auth })

  async function cerrar() {
    // Antes que las conexiones: si no, cada una que se va cerraría preguntas y escribiría.
    gestor.destruir()
    await io.close()
    db.cerrar()
  }
  return { db, io, gestor, api, red, cerrar, auth }
}
