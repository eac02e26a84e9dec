/** Para las pruebas: el servidor entero, por HTTP, en un puerto libre y con la base de datos en memoria. */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { onTestFinished } from 'vitest'
import type { IdPlan } from '#shared/cuentas'
import { DURACION_RECORDAR_MS } from '../cuentas/autenticacion'
import { cifrarClave } from '../cuentas/claves'
import { hashToken, tokenAleatorio } from '../cuentas/tokens'
import { cuenta } from '../db/datos-de-prueba'
import { crearServidorTiempoReal } from '../nucleo'
import type { Pintor } from '../web/pagina-sala'
import { crearWeb } from '../web/web'
import { peticionesA } from './peticiones-de-prueba'

export const CONTRASENA = 'una contraseña larga'
/** Cifrarla cuesta: todas las personas de un archivo de pruebas comparten la misma. */
let cifrada: Promise<string> | undefined
function clave(): Promise<string> {
  cifrada ??= cifrarClave(CONTRASENA)
  return cifrada
}

interface Opciones {
  sinAuth?: boolean
  pintar?: Pintor
}

const decirRuta: Pintor = (req, res) => res.end(`página ${req.url}`)

export async function abrirServidor({ sinAuth, pintar = decirRuta }: Opciones = {}) {
  const http = createServer((req, res) => web(req, res))
  const puerto = () => (http.address() as AddressInfo).port
  const nucleo = crearServidorTiempoReal({ httpServer: http, puerto, rutaDb: ':memory:', sinAuth })
  const web = crearWeb(nucleo, pintar)
  await once(http.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => nucleo.cerrar())

  const pedir = peticionesA(`http://localhost:${puerto()}`)

  /** Alguien con cuenta, que ya ha entrado; la primera administra. Su id es su nombre. */
  async function persona(id: string, plan: IdPlan = 'gratis') {
    const token = tokenAleatorio()
    const datos = cuenta(id, { plan, clave: await clave() })
    nucleo.db.crearUsuario(datos)
    nucleo.db.crearAcceso(hashToken(token), id, new Date(Date.now() + DURACION_RECORDAR_MS).toISOString())
    const cookie = `vupa_sesion=${token}`
    const suyo = (metodo: string, ruta: string, con?: unknown) => pedir(metodo, ruta, con, { cookie })
    return { id, correo: datos.correo, cookie, pedir: suyo }
  }
  return { ...nucleo, puerto: puerto(), pedir, persona }
}
