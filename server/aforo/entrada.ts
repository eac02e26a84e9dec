/** Por dónde pasa todo lo que se pide por HTTP antes de saber qué es: una ruta nueva no tiene que pensar en los demás. */
import { once } from 'node:events'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as esperar } from 'node:timers/promises'
import { Cola } from './cola'
import { quienPide } from './quien'
import { turnos } from './turnos'

/** Antes de Express, que a cada petición le cuesta más que un archivo. */
export type Atender = (req: IncomingMessage, res: ServerResponse, siguiente: () => void) => void

const yaEmpezadas = new WeakSet<IncomingMessage>()

export const esperarTurno: Atender = (req, res, siguiente) => {
  const seguir = () => {
    yaEmpezadas.add(req)
    // Quien ya se ha ido no espera nada.
    if (!res.destroyed) siguiente()
  }
  turnos.visitar(quienPide(req), seguir, yaEmpezadas.has(req))
}

/** Unos pocos sitios, cada uno hasta que acaba lo que se hace en él. Quien no tiene espera, visitante a visitante. */
export function sitios(cuantos: number) {
  const cola = new Cola()
  let libres = cuantos
  const seguir = () => {
    while (libres > 0 && cola.seguir());
  }

  return {
    seEspera: () => !cola.vacia,
    ocupar(req: IncomingMessage, res: ServerResponse, hacer: () => Promise<unknown>) {
      cola.poner(quienPide(req), async () => {
        // Quien ya se ha ido no espera nada.
        if (res.destroyed) return
        libres--
        await hacer()
        libres++
        // En otra vuelta: si no, una empieza donde acaba otra, y las salas esperan a todas.
        setImmediate(seguir)
      })
      seguir()
    },
  }
}

/**
 * Deja seguir a pocas peticiones a la vez; las demás esperan. El sitio queda libre cuando acaba la respuesta, y como
 * mucho tras `maxMs`: la que tarda más ya no ocupa el hilo, sino que espera algo.
 */
export function pocasALaVez(cuantas: number, maxMs: number): Atender {
  const { ocupar } = sitios(cuantas)
  return (req, res, siguiente) =>
    ocupar(req, res, () => {
      // Una respuesta que falla también acaba.
      const acabada = once(res, 'close').catch(() => {})
      siguiente()
      return Promise.race([acabada, esperar(maxMs, undefined, { ref: false })])
    })
}
