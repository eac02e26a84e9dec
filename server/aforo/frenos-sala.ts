/** Frena a quien pide demasiado en tiempo real, antes de mirar qué pide. */
import type { Server, Socket } from 'socket.io'
import type { Acuse } from '#shared/sesion'
import { ErrorVupa } from '../errores'
import { tieneTextoLargo } from '../json'
import { visitanteDe } from '../red'
import { Abiertas } from './conexiones'
import { MAX_LETRAS } from './cuerpos'
import { type Conocida, exentaDeLimites, nuevoLimitador, pinesMalos } from './limites'

const MENSAJE = 'Vas demasiado rápido. Espera un momento y vuelve a intentarlo.'
const DEMASIADO_RAPIDO: Acuse = { ok: false, error: 'demasiado_rapido', mensaje: MENSAJE }

type Conexion = Socket['conn']

/** Peticiones seguidas sin recoger ninguna contestación: todas esperan en la memoria. */
const MAX_SIN_RECOGER = 1000

/** Una conexión ocupa memoria aunque no entre en ninguna sala. Caben las de una de miles que llega a la vez. */
const MAX_FUERA = 6000

/** Devuelve cómo decir que una ya ha entrado. */
export function contarDeFuera(motor: Server['engine'], maximo = MAX_FUERA) {
  const deFuera = new Abiertas<Conexion>(maximo, conexion => conexion.close(true))
  motor.on('connection', (conexion: Conexion) => {
    const visitante = visitanteDe(conexion.request)
    if (exentaDeLimites(visitante)) return
    conexion.once('close', () => deFuera.soltar(conexion))
    deFuera.abrir(visitante, conexion)
  })
  return (conexion: Conexion) => deFuera.soltar(conexion)
}

/** Los de cada dirección, entre todas sus conexiones. */
export function crearFrenos() {
  const creadas = nuevoLimitador(300, 10 * 60_000)
  const probar = pinesMalos(300, 60_000)

  return {
    /** Vigila una conexión nueva. Quien presenta puede pedir cuanto quiera. */
    vigilar(socket: Socket, presenta: (datos: unknown) => boolean) {
      const fichas = new Fichas(40, 20)
      const avisos = new Fichas(100, 20)
      const { conn } = socket
      let sinRecoger = 0
      conn.on('drain', () => {
        sinRecoger = 0
      })
      socket.use(([evento, ...resto], seguir) => {
        if (++sinRecoger > MAX_SIN_RECOGER || tieneTextoLargo(resto, MAX_LETRAS)) return conn.close(true)
        // También se puede mandar un número por nombre, y nadie lo atiende.
        if (typeof evento !== 'string') return
        if (presenta(resto[0]) || fichas.gastar()) return seguir()
        // Decírselo también cuesta, y quien no hace caso no es ninguna de nuestras páginas.
        if (!avisos.gastar()) return conn.close(true)
        // Un error dado a `seguir` no llegaría al móvil.
        const acusar = resto.at(-1)
        if (typeof acusar === 'function') acusar(DEMASIADO_RAPIDO)
      })
    },

    /** Con cuenta gasta las suyas: si no, un alumno dejaría sin abrir salas a todo el colegio. */
    abrir(visitante: string, cuenta: string | null | undefined) {
      if (!exentaDeLimites(visitante) && !creadas.permitir(cuenta ?? visitante))
        throw new ErrorVupa('demasiado_rapido', MENSAJE)
    },

    entrar(visitante: string, pin: unknown, sala: Conocida | undefined) {
      if (probar(visitante, pin, sala)) throw new ErrorVupa('demasiado_rapido', MENSAJE)
    },
  }
}

/** Lo que se puede hacer seguido: hasta `max` veces, y otras tantas `porSegundo`. */
class Fichas {
  private readonly max: number
  private readonly porSegundo: number
  private quedan: number
  private ultimo = performance.now()

  constructor(max: number, porSegundo: number) {
    this.max = max
    this.porSegundo = porSegundo
    this.quedan = max
  }

  gastar(): boolean {
    // No la hora: si el ordenador la atrasa, callaría a toda la sala.
    const ahora = performance.now()
    this.quedan = Math.min(this.max, this.quedan + ((ahora - this.ultimo) / 1000) * this.porSegundo)
    this.ultimo = ahora
    if (this.quedan < 1) return false
    this.quedan--
    return true
  }
}
