/** El plazo común de una sala a tu ritmo. */
import { ahora } from '#shared/ahora'
import { acabar } from './cierre'
import type { Sesion } from './sesion'
import { temporizar } from './temporizador'

const MIRAR_CALENDARIO_MS = 60_000

/** El plazo común es una fecha: lo dice el calendario. Puede llegar con la sala aún sin empezar. */
export function programarPlazo(s: Sesion) {
  const { plazo } = s
  if (plazo === null) return
  temporizar(s, Math.min(plazo - Date.now(), MIRAR_CALENDARIO_MS), () => {
    if (Date.now() >= plazo) return acabar(s)
    programarPlazo(s)
    return false
  })
}

/** El plazo en la hora de las vistas; en segundos enteros, para que no cambie de una a otra. */
export const plazoEnVista = ({ plazo }: Sesion): number | null =>
  plazo && Math.round((plazo - Date.now() + ahora()) / 1000) * 1000
