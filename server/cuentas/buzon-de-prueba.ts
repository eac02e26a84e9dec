/** Para las pruebas: un servicio de correo de verdad, por HTTP, que guarda lo que le mandan. */
import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { json } from 'node:stream/consumers'
import { onTestFinished, vi } from 'vitest'

export interface CartaRecibida {
  from: string
  to: string[]
  subject: string
  text: string
  html: string
}

const aceptar = (res: ServerResponse) => void res.end('{"id":"1"}')

export async function abrirBuzon(contestar = aceptar) {
  const cartas: CartaRecibida[] = []
  const peticiones: IncomingMessage[] = []
  const servidor = createServer(async (req, res) => {
    peticiones.push(req)
    cartas.push((await json(req)) as CartaRecibida)
    contestar(res)
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  vi.stubEnv('VUPA_CORREO_API', `http://127.0.0.1:${(servidor.address() as AddressInfo).port}`)
  vi.stubEnv('VUPA_CORREO_DE', 'Velmot <hola@velmot.test>')
  vi.stubEnv('RESEND_API_KEY', ' clave ')
  onTestFinished(() => {
    vi.unstubAllEnvs()
    servidor.closeAllConnections()
    servidor.close()
  })
  return { cartas, peticiones }
}
