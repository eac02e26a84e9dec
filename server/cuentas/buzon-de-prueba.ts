/** Para las pruebas: un servicio de correo de verdad, por HTTP, que guarda lo que le mandan. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { json } from 'node:stream/consumers'
import { onTestFinished, vi } from 'vitest'
import { servir } from '../api/peticiones-de-prueba'

interface CartaRecibida {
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
  const direccion = await servir(async (req, res) => {
    peticiones.push(req)
    cartas.push((await json(req)) as CartaRecibida)
    contestar(res)
  })
  vi.stubEnv('VUPA_CORREO_API', direccion)
  vi.stubEnv('VUPA_CORREO_DE', 'Velmot <hola@velmot.test>')
  vi.stubEnv('RESEND_API_KEY', ' clave ')
  onTestFinished(() => void vi.unstubAllEnvs())
  return { cartas, peticiones }
}
