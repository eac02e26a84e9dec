/** El servidor HTTPS, que también entiende a quien teclea la dirección como se ve en la pantalla, sin «https://». */
import { createServer, type RequestListener } from 'node:http'
import type { Socket } from 'node:net'
import { Duplex } from 'node:stream'
import { createSecureContext, type SecureContextOptions, TLSSocket } from 'node:tls'
import { cifrarSobre } from '../aforo/conexiones'

/** El primer byte de una conexión cifrada. */
const SALUDO_TLS = 0x16
const MAX_SILENCIO_MS = 60_000

export function crearServidorCifrado(certificado: SecureContextOptions, atender: RequestListener) {
  const secureContext = createSecureContext(certificado)
  const servidor = createServer(atender)
  const hablar = servidor.listeners('connection')
  servidor.removeAllListeners('connection')
  servidor.on('connection', (conexion: Socket) => {
    conexion.on('error', () => conexion.destroy())
    conexion.setTimeout(MAX_SILENCIO_MS, () => conexion.destroy())
    conexion.once('data', (inicio: Buffer) => {
      if (inicio[0] !== SALUDO_TLS) return void conexion.end(desvio(`${inicio}`))
      const cifrada = new TLSSocket(new Conducto(conexion, inicio) as Duplex as Socket, {
        isServer: true,
        secureContext,
      })
      cifrarSobre(conexion, cifrada)
      cifrada.on('error', () => cifrada.destroy())
      cifrada.once('secure', () => {
        conexion.setTimeout(0)
        for (const paso of hablar) paso.call(servidor, cifrada)
      })
    })
  })
  return servidor
}

/**
 * Lo cifrado, por donde lo lee todo el servidor. De la conexión misma lo leería Node por su cuenta, y saludar cuesta tanto
 * que mil a la vez detendrían a las salas dos segundos.
 */
class Conducto extends Duplex {
  private readonly conexion: Socket

  constructor(conexion: Socket, inicio: Buffer) {
    super()
    this.conexion = conexion
    // Vuelve a esperar su turno, ya con quien lo descifre.
    conexion.pause().unshift(inicio)
    conexion
      .on('data', trozo => void (this.push(trozo) || conexion.pause()))
      .on('end', () => this.push(null))
      .on('close', () => this.destroy())
  }

  override _read() {
    this.conexion.resume()
  }

  override _write(trozo: Buffer, _: BufferEncoding, listo: (e?: Error | null) => void) {
    this.conexion.write(trozo, listo)
  }

  override _final(listo: () => void) {
    this.conexion.end(listo)
  }

  override _destroy(e: Error | null, listo: (e: Error | null) => void) {
    this.conexion.destroy()
    listo(e)
  }
}

/** La misma dirección, cifrada. */
function desvio(peticion: string): string {
  const [, ruta] = /^[A-Z]+ (\/\S*) HTTP/.exec(peticion) ?? []
  const [, host] = /^host: *(\S+)/im.exec(peticion) ?? []
  const respuesta =
    ruta && host ? `307 Temporary Redirect\r\nLocation: https://${host}${ruta}` : '400 Bad Request'
  return `HTTP/1.1 ${respuesta}\r\nContent-Length: 0\r\nConnection: close\r\n\r\n`
}
