/** Quien no recoge lo que se le manda lo deja en nuestra memoria: a los veinte segundos se corta. */
import type { Socket } from 'node:net'

const CADA_MS = 5000
const VECES = 4

/** Lo que el sistema aún no ha aceptado de lo último escrito. Node lo mira igual para sus propias esperas. */
const porSalir = (conexion: Socket): number =>
  (conexion as unknown as { _handle?: { writeQueueSize: number } })._handle?.writeQueueSize ?? 0

export function cortarSorda(conexion: Socket) {
  let antes = 0
  let iguales = 0
  const reloj = setInterval(() => {
    const ahora = porSalir(conexion)
    iguales = ahora && ahora === antes ? iguales + 1 : 0
    antes = ahora
    if (iguales === VECES) conexion.destroy()
  }, CADA_MS)
  reloj.unref()
  conexion.once('close', () => clearInterval(reloj))
}
