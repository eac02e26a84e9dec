import { once } from 'node:events'
import { createServer } from 'node:net'

/**
 * El primer puerto, desde ese, en el que nadie escucha. También en ::1: «localhost» lleva allí primero, y en la ventana
 * saldría otro programa.
 */
export async function puertoLibre(desde: number): Promise<number> {
  for (let puerto = desde; puerto <= 65535; puerto++)
    if ((await sePuedeAbrir(puerto, '0.0.0.0')) && (await sePuedeAbrir(puerto, '::1'))) return puerto
  throw new Error('No queda ningún puerto libre en este ordenador.')
}

async function sePuedeAbrir(puerto: number, host: string): Promise<boolean> {
  const oyente = createServer()
  try {
    await once(oyente.listen({ port: puerto, host, ipv6Only: host === '::1' }), 'listening')
    oyente.close()
    await once(oyente, 'close')
    return true
  } catch (e) {
    // Sin esa versión de la red, nadie puede estar en ella.
    return ['EADDRNOTAVAIL', 'EAFNOSUPPORT'].includes((e as NodeJS.ErrnoException).code ?? '')
  }
}
