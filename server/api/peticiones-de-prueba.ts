/** Para las pruebas: peticiones HTTP con las cabeceras que haga falta, también las que `fetch` no deja poner. */
import { once } from 'node:events'
import {
  createServer,
  type IncomingHttpHeaders,
  type IncomingMessage,
  type RequestListener,
  request,
} from 'node:http'
import { type RequestOptions, request as requestHttps } from 'node:https'
import type { AddressInfo } from 'node:net'
import { json, text } from 'node:stream/consumers'
import { onTestFinished } from 'vitest'

export interface Contestacion {
  estado: number
  // biome-ignore lint/suspicious/noExplicitAny: cada ruta contesta lo suyo, y la prueba lo compara
  cuerpo: any
  cabeceras: IncomingHttpHeaders
}

/** Hasta que acabe la prueba, `atender` contesta en la dirección devuelta. */
export async function servir(atender: RequestListener): Promise<string> {
  const servidor = createServer(atender)
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => {
    servidor.closeAllConnections()
    servidor.close()
  })
  return `http://127.0.0.1:${(servidor.address() as AddressInfo).port}`
}

/** Al servidor de esa dirección. Un cuerpo de texto se manda tal cual; lo demás, como JSON. */
export function peticionesA(direccion: string, opciones: RequestOptions = {}) {
  const abrir = direccion.startsWith('https:') ? requestHttps : request
  return async (
    metodo: string,
    ruta: string,
    cuerpo?: unknown,
    cabeceras: Record<string, string> = {},
  ): Promise<Contestacion> => {
    const texto = typeof cuerpo === 'string' ? cuerpo : JSON.stringify(cuerpo)
    const deJson = texto !== undefined && {
      'content-type': 'application/json',
      'content-length': Buffer.byteLength(texto),
    }
    const headers = { ...deJson, ...cabeceras }
    // La ruta, como se escribió: lo que no es una dirección también se prueba.
    const req = abrir(direccion, { ...opciones, method: metodo, path: ruta, headers })
    req.end(texto)
    const [res] = (await once(req, 'response')) as [IncomingMessage]
    const esJson = res.headers['content-type']?.startsWith('application/json') && metodo !== 'HEAD'
    return {
      estado: res.statusCode ?? 0,
      cuerpo: await (esJson ? json(res) : text(res)),
      cabeceras: res.headers,
    }
  }
}

/** Lo que se pide desde un mismo navegador: guarda la cookie que le dan y la vuelve a mandar. */
export function navegadorEn(direccion: string, opciones?: RequestOptions) {
  const pedir = peticionesA(direccion, opciones)
  let cookie = ''
  return {
    cookie: () => cookie,
    async pedir(metodo: string, ruta: string, cuerpo?: unknown, cabeceras = {}): Promise<Contestacion> {
      const r = await pedir(metodo, ruta, cuerpo, { ...(cookie && { cookie }), ...cabeceras })
      cookie = r.cabeceras['set-cookie']?.[0]?.split(';', 1)[0] ?? cookie
      return r
    },
  }
}
