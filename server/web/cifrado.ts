/** El servidor HTTPS, que también entiende a quien teclea la dirección como se ve en la pantalla, sin «https://». */
import type { RequestListener } from 'node:http'
import { createServer, type ServerOptions } from 'node:https'
import type { Socket } from 'node:net'

/** El primer byte de una conexión cifrada. */
const SALUDO_TLS = 0x16
const MAX_SILENCIO_MS = 60_000

export function crearServidorCifrado(opciones: ServerOptions, atender: RequestListener) {
  const servidor = createServer(opciones, atender)
  const cifrar = servidor.listeners('connection')
  servidor.removeAllListeners('connection')
  servidor.on('connection', (conexion: Socket) => {
    conexion.on('error', () => conexion.destroy())
    conexion.setTimeout(MAX_SILENCIO_MS, () => conexion.destroy())
    conexion.once('readable', () => {
      conexion.setTimeout(0)
      const inicio: Buffer | null = conexion.read()
      if (inicio?.[0] !== SALUDO_TLS) return void conexion.end(desvio(`${inicio ?? ''}`))
      conexion.unshift(inicio)
      for (const paso of cifrar) paso.call(servidor, conexion)
    })
  })
  return servidor
}

/** La misma dirección, cifrada. */
function desvio(peticion: string): string {
  const [, ruta] = /^[A-Z]+ (\/\S*) HTTP/.exec(peticion) ?? []
  const [, host] = /^host: *(\S+)/im.exec(peticion) ?? []
  const respuesta =
    ruta && host ? `307 Temporary Redirect\r\nLocation: https://${host}${ruta}` : '400 Bad Request'
  return `HTTP/1.1 ${respuesta}\r\nContent-Length: 0\r\nConnection: close\r\n\r\n`
}
