/** La conexión en tiempo real de la página: una sola, que vuelve siempre, y las peticiones que van por ella. */
import { io, type Manager, type Socket } from 'socket.io-client'
import { ahora } from '#shared/ahora'
import type { CodigoFallo } from '#shared/api'
import type { AcuseDe, Datos, Evento } from '#shared/peticiones'
import type { Acuse, AcuseFallido } from '#shared/sesion'
import { recibirVistas } from './receptor'

const ESPERA_MS = 10_000
/** El servidor se hace oír cada 5 s. Quien calla tanto ya no está, aunque nadie haya cerrado la conexión. */
const SILENCIO_MS = 12_000

let compartido: Socket | undefined
/** Lo que toca hacer al volver la conexión con cada petición sin contestar. */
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
  vigilarRelojes(recibirVistas(compartido))
  vigilarSilencio(compartido.io)
  compartido.on('connect', () => {
    // Detrás de los oyentes de «connect», que vuelven a entrar en la sala: antes se rechazarían.
    queueMicrotask(() => {
      for (const seguir of enEspera) seguir()
      enEspera.clear()
    })
  })
  return compartido
}

function vigilarSilencio(red: Manager) {
  let reloj: ReturnType<typeof setTimeout> | undefined
  // Antes del primer latido no: viene detrás de la vista entera, que con la Wi‑Fi llena puede tardar.
  red.on('ping', () => {
    clearTimeout(reloj)
    reloj = setTimeout(() => red.engine.close(), SILENCIO_MS)
  })
  red.on('close', () => clearTimeout(reloj))
}

/**
 * Un aparato tiene dos relojes: el de `ahora` puede pararse mientras duerme, y el del calendario, corregirse. Si se
 * separan, no se sabe cuál ha sido, y solo una vista nueva dice qué hora es en la sala. También si la página ha dormido:
 * lo que esperaba en la red llega como si fuera de ahora. Tras más de 50 s, la conexión es otra, y la vista también.
 */
function vigilarRelojes(alSepararse: () => void) {
  const desfase = () => Date.now() - ahora()
  let sabido = desfase()
  let mirado = ahora()
  setInterval(() => {
    const pausa = ahora() - mirado
    mirado += pausa
    const haDormido = pausa >= 5000 && pausa <= 50_000
    if (!haDormido && Math.abs(desfase() - sabido) <= 1000) return
    sabido = desfase()
    alSepararse()
  }, 1000)
}

/** Nadie contestó a tiempo: puede que la petición no haya llegado. */
export type SinConexion = AcuseFallido & { sinConexion: true }
export const esSinConexion = (acuse: Acuse): acuse is SinConexion =>
  !acuse.ok && 'sinConexion' in acuse && acuse.sinConexion === true

const PASAJEROS: CodigoFallo[] = ['sin_conexion', 'error_interno', 'demasiado_rapido']
/** No dice nada de lo pedido ni de la credencial: solo que ahora no ha podido ser. */
export const esPasajero = ({ error }: AcuseFallido): boolean => PASAJEROS.includes(error)

/**
 * Pide algo al servidor. Nunca falla: si no hay acuse a tiempo, o se corta la conexión y vuelve, lo dice el
 * resultado. Lo que vale una vez aunque llegue dos es `repetible`: tras un corte sale de nuevo.
 */
export function emitir<E extends Evento>(
  evento: E,
  datos: Datos<E>,
  esperaMs = ESPERA_MS,
  repetible = false,
): Promise<AcuseDe<E> | SinConexion> {
  const socket = socketCompartido()
  return new Promise(resolver => {
    const acabar = (acuse: AcuseDe<E> | SinConexion) => {
      clearTimeout(reloj)
      socket.off('disconnect', alCortarse)
      enEspera.delete(enviar)
      enEspera.delete(rendirse)
      resolver(acuse)
    }
    const enviar = () => socket.emit(evento as string, datos, acabar)
    const rendirse = () =>
      acabar({
        ok: false,
        sinConexion: true,
        error: 'sin_conexion',
        mensaje: 'No hay conexión con Velmot. Inténtalo de nuevo.',
      })
    // Al volver y no antes: con la vista nueva se ve si la orden llegó a contar, y no se repite a ciegas.
    const alCortarse = () => enEspera.add(repetible ? enviar : rendirse)
    const reloj = setTimeout(rendirse, esperaMs)
    socket.on('disconnect', alCortarse)
    if (socket.connected) enviar()
    else enEspera.add(enviar)
  })
}
