/** Un reto en este móvil: lo último que ha dicho el servidor y lo que se le puede pedir. */
import { nanoid } from 'nanoid'
import { useCallback, useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { ahora } from '#shared/ahora'
import type { Respuesta } from '#shared/respuestas'
import {
  type EquipoReto,
  type EstadoReto,
  MARGEN_RESPUESTA_RETO_MS,
  type MiPartidaReto,
  type PreguntaPublicaReto,
  type ResultadoRespuestaReto,
  type RetoCreado,
  rutaReto,
} from '#shared/retos'
import { guardarJugadorReto, guardarNombreReto, leerJugadorReto } from '../almacenParticipante'
import { ErrorApiReto, pedirReto } from './pedirReto'
import { haAcabado } from './veredictoReto'

const ENTRE_CONSULTAS_MS = 5000
const ENTRE_INTENTOS_MS = 500
/** Para repetir que se acabó el tiempo, si no llegó; después, siempre la última. */
const ESPERAS_MS = [2000, 4000, 8000, 15_000]
const CADUCADO = 410
/** El reto no está como este móvil creía. */
const HA_CAMBIADO = [403, 409, CADUCADO]

export interface Contestada {
  pregunta: PreguntaPublicaReto
  resultado: ResultadoRespuestaReto
}
/** Lo que ve quien está en el reto y no tiene una pregunta delante. */
export interface SinPregunta {
  estado: EstadoReto
  yo: MiPartidaReto
  ultima: Contestada | null
  ocupado: boolean
  aviso: string
}
export interface Recibido {
  estado: EstadoReto
  /** En la hora de este móvil: con `estado.ahora`, lo que se llevan los dos relojes. */
  recibidoEn: number
  /** La pregunta que se acaba de cerrar, hasta que se pide otra. */
  ultima: Contestada | null
}

function suscribirRed(aviso: () => void) {
  window.addEventListener('online', aviso)
  window.addEventListener('offline', aviso)
  return () => {
    window.removeEventListener('online', aviso)
    window.removeEventListener('offline', aviso)
  }
}
const useHayRed = () => useSyncExternalStore(suscribirRed, () => navigator.onLine)

export function useReto(token: string) {
  const ruta = `/retos/${encodeURIComponent(token)}`
  const [recibido, setRecibido] = useState<Recibido | null>(null)
  const [errorCarga, setErrorCarga] = useState<ErrorApiReto | null>(null)
  const [aviso, setAviso] = useState('')
  const [ocupado, setOcupado] = useState(false)
  /** Respuestas que no han entrado: tras cada una, la pregunta empieza de nuevo en la pantalla. */
  const [fallos, setFallos] = useState(0)
  /** Veces seguidas que no ha llegado que se acabó el tiempo. */
  const [sinLlegar, setSinLlegar] = useState(0)
  const jugador = useRef(leerJugadorReto(token))
  /** Si la contestación se pierde, la plaza que ocupó sigue siendo de este móvil. */
  const intento = useRef(nanoid())
  const ultimo = useRef<Recibido | null>(null)

  const recibir = useCallback((estado: EstadoReto, recibidoEn: number) => {
    const previo = ultimo.current
    // Se haya cerrado como se haya cerrado: también si lo que se contestó se perdió por el camino.
    const abierta = previo?.estado.yo?.abierta
    const resultado = abierta && estado.yo?.resultados[abierta.indice]
    if (resultado) {
      setAviso('')
      setSinLlegar(0)
    }
    ultimo.current = {
      estado,
      recibidoEn,
      ultima: resultado ? { pregunta: abierta.pregunta, resultado } : (previo?.ultima ?? null),
    }
    setRecibido(ultimo.current)
    setErrorCarga(null)
  }, [])

  /** Lo que ya se sabe sin que el servidor lo repita. */
  function retocar(saber: (previo: Recibido) => Partial<Recibido>) {
    if (!ultimo.current) return
    ultimo.current = { ...ultimo.current, ...saber(ultimo.current) }
    setRecibido(ultimo.current)
  }

  const cargar = useCallback(async () => {
    const alSalir = ultimo.current
    const enviado = jugador.current
    try {
      const { datos, recibidoEn } = await pedirReto<EstadoReto>(ruta, enviado)
      // Mientras venía ha llegado otra cosa: esto ya es viejo.
      if (ultimo.current !== alSalir) return
      if (enviado && !datos.yo) {
        jugador.current = null
        guardarJugadorReto(token)
      }
      recibir(datos, recibidoEn)
    } catch (e) {
      setErrorCarga(e as ErrorApiReto)
    }
  }, [ruta, token, recibir])

  useEffect(() => {
    cargar()
    // El reloj de un móvil dormido se para; el de la pregunta, no.
    const alDespertar = () => void (document.hidden || cargar())
    document.addEventListener('visibilitychange', alDespertar)
    return () => document.removeEventListener('visibilitychange', alDespertar)
  }, [cargar])

  const estado = recibido?.estado
  const espera = estado && !haAcabado(estado) && (!estado.yo || estado.yo.terminado)
  useEffect(() => {
    if (!espera) return
    const reloj = setInterval(cargar, ENTRE_CONSULTAS_MS)
    return () => clearInterval(reloj)
  }, [espera, cargar])

  /** False si no ha podido ser; la pantalla dice por qué. */
  async function hacer(paso: () => Promise<void>): Promise<boolean> {
    setOcupado(true)
    setAviso('')
    try {
      await paso()
      return true
    } catch (e) {
      const fallo = e as ErrorApiReto
      setAviso(fallo.message)
      if (fallo.estado === CADUCADO) retocar(({ estado }) => ({ estado: { ...estado, caducado: true } }))
      if (HA_CAMBIADO.includes(fallo.estado)) await cargar()
      return false
    } finally {
      setOcupado(false)
    }
  }
  const mandar = <T>(accion: string, cuerpo: object = {}) =>
    pedirReto<T>(`${ruta}/${accion}`, jugador.current, cuerpo)

  const unirse = (nombre: string, equipo: EquipoReto | null) =>
    hacer(async () => {
      const cuerpo = { nombre, equipo, intento: intento.current }
      const { datos, recibidoEn } = await mandar<{ jugador: string; estado: EstadoReto }>('unirse', cuerpo)
      jugador.current = datos.jugador
      guardarJugadorReto(token, datos.jugador)
      guardarNombreReto(token, nombre)
      recibir(datos.estado, recibidoEn)
    })

  const seguir = () =>
    hacer(async () => {
      retocar(() => ({ ultima: null }))
      const { datos, recibidoEn } = await mandar<EstadoReto>('abrir')
      recibir(datos, recibidoEn)
    })

  /** Null: se acabó el tiempo. */
  async function responder(respuesta: Respuesta | null) {
    const abierta = estado?.yo?.abierta
    if (!recibido || !abierta) return
    const cuerpo = { indice: abierta.indice, respuesta }
    const plazo = recibido.recibidoEn + abierta.terminaEn - recibido.estado.ahora + MARGEN_RESPUESTA_RETO_MS
    const ha = await hacer(async () => {
      const { datos, recibidoEn } = await insistir(
        () => mandar<{ estado: EstadoReto }>('responder', cuerpo),
        respuesta ? plazo : 0,
        setAviso,
      )
      recibir(datos.estado, recibidoEn)
    })
    // Si al final sí había llegado, no hay nada que repetir: la que se abra ahora es otra.
    if (ha || ultimo.current?.estado.yo?.abierta?.indice !== abierta.indice) return
    if (respuesta) setFallos(n => n + 1)
    else setSinLlegar(n => n + 1)
  }

  const repetir = useEffectEvent(() => responder(null))
  const hayRed = useHayRed()
  const quedaAbierta = Boolean(estado?.yo?.abierta) && !estado?.caducado
  useEffect(() => {
    if (!sinLlegar || !hayRed || !quedaAbierta) return
    const reloj = setTimeout(repetir, ESPERAS_MS[sinLlegar - 1] ?? ESPERAS_MS.at(-1))
    return () => clearTimeout(reloj)
  }, [sinLlegar, hayRed, quedaAbierta])

  const revancha = () =>
    hacer(async () => {
      const { datos } = await mandar<RetoCreado>('revancha')
      if (estado?.yo) guardarNombreReto(datos.token, estado.yo.nombre)
      location.assign(rutaReto(datos.token))
    })

  return { recibido, errorCarga, aviso, ocupado, fallos, cargar, unirse, seguir, responder, revancha }
}

/** Sin red, lo elegido sale otra vez mientras pueda llegar a tiempo: nadie lo tiene que volver a tocar. */
async function insistir<T>(
  pedir: () => Promise<T>,
  plazo: number,
  alFallar: (mensaje: string) => void,
): Promise<T> {
  for (;;)
    try {
      return await pedir()
    } catch (e) {
      if (!(e instanceof ErrorApiReto) || e.estado || ahora() > plazo) throw e
      alFallar(e.message)
      await new Promise(seguir => setTimeout(seguir, ENTRE_INTENTOS_MS))
    }
}
