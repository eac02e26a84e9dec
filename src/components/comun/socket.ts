/** La conexión en tiempo real de la página: una sola, que vuelve siempre, y las peticiones que van por ella. */
import { io, type Manager, type Socket } from 'socket.io-client'
import type { Acuse, AcuseFallido } from '#shared/sesion'
import { recibirVistas } from './receptor'

const ESPERA_MS = 10_000
/** El servidor se hace oír cada 5 s. Quien calla tanto ya no está, aunque nadie haya cerrado la conexión. */
const SILENCIO_MS = 12_000

let compartido: Socket | undefined
/** Peticiones hechas sin conexión. */
const enEspera = new Set<() => void>()

export function socketCompartido(): Socket {
  if (compartido) return compartido
  compartido = io({
    auth: { cambios: 1 },
    // Directo por WebSocket: la mitad de peticiones al entrar. Donde no lo dejan pasar, se prueba lo otro.
    transports: ['websocket', 'polling'],
    tryAllTransports: true,
    reconnectionDelay: 500,
    reconnectionDelayMax: 3000,
  })
  recibirVistas(compartido)
  vigilarSilencio(compartido.io)
  compartido.on('connect', () => {
    // Detrás de los oyentes de «connect», que vuelven a entrar en la sala: antes se rechazarían.
    queueMicrotask(() => {
      for (const enviar of enEspera) enviar()
      enEspera.clear()
    })
  })
  return compartido
}

function vigilarSilencio(red: Manager) {
  let reloj: ReturnType<typeof setTimeout> | undefined
  const esperar = () => {
    clearTimeout(reloj)
    reloj = setTimeout(() => red.engine.close(), SILENCIO_MS)
  }
  red.on('open', esperar)
  red.on('ping', esperar)
  red.on('close', () => clearTimeout(reloj))
}

/** Nadie contestó a tiempo: puede que la petición no haya llegado. */
type SinConexion = AcuseFallido & { sinConexion: true }

/**
 * Pide algo al servidor. Nunca falla: si no hay acuse a tiempo, lo dice el resultado. Lo que vale una vez aunque
 * llegue dos es `repetible`: si se corta la conexión antes del acuse, sale de nuevo al volver.
 */
export function emitir<T extends object = object>(
  evento: string,
  datos: object = {},
  esperaMs = ESPERA_MS,
  repetible = false,
): Promise<Acuse<T> | SinConexion> {
  const socket = socketCompartido()
  return new Promise(resolver => {
    const acabar = (acuse: Acuse<T> | SinConexion) => {
      clearTimeout(reloj)
      socket.off('disconnect', dejarParaLuego)
      enEspera.delete(enviar)
      resolver(acuse)
    }
    const enviar = () => socket.emit(evento, datos, acabar)
    const dejarParaLuego = () => enEspera.add(enviar)
    const sinConexion: SinConexion = {
      ok: false,
      sinConexion: true,
      error: 'sin_conexion',
      mensaje: 'No hay conexión con Velmot. Inténtalo de nuevo.',
    }
    const reloj = setTimeout(acabar, esperaMs, sinConexion)
    if (repetible) socket.on('disconnect', dejarParaLuego)
    if (socket.connected) enviar()
    else dejarParaLuego()
  })
}
