import { useState, useSyncExternalStore } from 'react'
import { ahora } from '#shared/ahora'

/** Un solo reloj por página: todas las cuentas atrás cambian de segundo a la vez. */
const lectores = new Set<() => void>()
let tic = 0
let intervalo: ReturnType<typeof setInterval> | undefined

function suscribir(lector: () => void) {
  lectores.add(lector)
  if (!intervalo) {
    tic = ahora()
    intervalo = setInterval(() => {
      tic = ahora()
      for (const avisar of lectores) avisar()
    }, 250)
  }
  return () => {
    lectores.delete(lector)
    if (lectores.size) return
    clearInterval(intervalo)
    intervalo = undefined
  }
}

/** La hora del último tic; 0 en el servidor y hasta que el reloj anda. */
export const useAhora = () =>
  useSyncExternalStore(
    suscribir,
    () => tic,
    () => 0,
  )

/**
 * Segundos enteros hasta un plazo del servidor, sin fiarse de la hora de este aparato:
 * `ahoraServidor` es la de la vista y `recibidoEn` la de aquí al llegar.
 */
export function segundosRestantes(
  terminaEn: number | null | undefined,
  ahoraServidor: number,
  recibidoEn: number,
) {
  if (terminaEn === null || terminaEn === undefined) return null
  const restan = terminaEn - (ahora() + ahoraServidor - recibidoEn)
  return Math.max(0, Math.ceil(restan / 1000))
}

/**
 * Tanto no tarda ninguna vista, ni a una página dormida, porque antes se corta la conexión: el servidor ha dormido, y su
 * reloj con él.
 */
const SUENO_MS = 45_000

/**
 * Cuándo habría llegado la vista si hubiera tardado lo que la más rápida: con una lenta parecería que queda más, y la
 * cuenta atrás retrocedería.
 */
export function useLlegada(ahoraServidor: number, recibidoEn: number) {
  const desfase = recibidoEn - ahoraServidor
  const [menor, setMenor] = useState(desfase)
  const vale = desfase > menor + SUENO_MS ? desfase : Math.min(desfase, menor)
  if (vale !== menor) setMenor(vale)
  return ahoraServidor + vale
}

const sinReloj = () => () => {}

/** Lo mismo, al día: quien lo usa solo se redibuja cuando cambia. */
export const useSegundosRestantes = (terminaEn: number | null, ahoraServidor: number, recibidoEn: number) =>
  useSyncExternalStore(
    terminaEn === null ? sinReloj : suscribir,
    () => segundosRestantes(terminaEn, ahoraServidor, recibidoEn),
    () => null,
  )

/** 65 segundos son «1:05». */
export const formatoMinutos = (segundos: number) =>
  `${Math.floor(segundos / 60)}:${String(segundos % 60).padStart(2, '0')}`

/** Desde 100, en minutos: «7199» no le dice nada a nadie. */
export const escribirSegundos = (segundos: number) =>
  segundos < 100 ? String(segundos) : formatoMinutos(segundos)
