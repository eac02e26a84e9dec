/** Lo que se pone delante de un Velmot publicado en internet: recibe las visitas y dice de dónde vienen. */
import { once } from 'node:events'
import { createServer, type IncomingMessage, request } from 'node:http'
import { createServer as createServerHttps } from 'node:https'
import type { AddressInfo, Socket } from 'node:net'
import { pipeline } from 'node:stream'

interface Opciones {
  certificado?: { cert: string; key: string }
  /** Si llama al servidor por su nombre interno y aparte dice el que usó la visita. */
  cambiaHost?: boolean
}

export async function abrirProxy({ certificado, cambiaHost }: Opciones) {
  const servidor = certificado ? createServerHttps(certificado) : createServer()
  const protocolo = certificado ? 'https' : 'http'
  const proxy = {
    direccion: '',
    /** El puerto interno del servidor. */
    destino: 0,
    /** Desde dónde ve llegar las visitas. */
    visitante: '203.0.113.1',
    cerrar() {
      servidor.closeAllConnections()
      servidor.close()
    },
  }
  const reenviar = ({ method, url, headers }: IncomingMessage) =>
    request({
      port: proxy.destino,
      method,
      path: url,
      headers: {
        ...headers,
        ...(cambiaHost && { host: `127.0.0.1:${proxy.destino}`, 'x-forwarded-host': headers.host }),
        // Detrás de lo que la visita diga de sí misma.
        'x-forwarded-for': [headers['x-forwarded-for'], proxy.visitante].filter(Boolean).join(', '),
        'x-forwarded-proto': protocolo,
      },
    })
  const cortar = () => {}

  servidor.on('request', (req, res) => {
    const dentro = reenviar(req)
    dentro.on('response', r => {
      res.writeHead(r.statusCode ?? 502, r.rawHeaders)
      pipeline(r, res, cortar)
    })
    pipeline(req, dentro, cortar)
  })
  servidor.on('upgrade', (req, fuera: Socket, deFuera) => {
    const dentro = reenviar(req)
    dentro.on('response', () => fuera.destroy())
    dentro.on('upgrade', (r, tunel, deDentro) => {
      // Lo que ya venía detrás de las cabeceras.
      fuera.unshift(deFuera)
      tunel.unshift(deDentro)
      const cabeceras = Object.entries(r.headers).map(([nombre, valor]) => `${nombre}: ${valor}\r\n`)
      fuera.write(`HTTP/1.1 101 Switching Protocols\r\n${cabeceras.join('')}\r\n`)
      pipeline(fuera, tunel, fuera, cortar)
    })
    dentro.end()
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  proxy.direccion = `${protocolo}://localhost:${(servidor.address() as AddressInfo).port}`
  return proxy
}
