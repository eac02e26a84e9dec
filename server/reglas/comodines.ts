/** Lo que hace cada comodín; si se puede usar lo decide la sala. */
import { barajarCon } from '#shared/azar'
import type { Diapositiva } from '#shared/diapositivas'
import { COMODINES, type IdComodin } from '#shared/modos'
import type { ResultadoPersonal } from '#shared/puntuacion'

export const TODOS_COMODINES = Object.keys(COMODINES) as IdComodin[]
export const SEGUNDOS_CONGELAR = 10

export const esComodin = (x: unknown): x is IdComodin => typeof x === 'string' && Object.hasOwn(COMODINES, x)

/** La mitad de las opciones malas, al azar; null si «Mitad fuera» no sirve en esta diapositiva. */
export function opcionesAQuitar(d: Diapositiva, azar: () => number = Math.random): string[] | null {
  if (d.tipo !== 'eleccion' || d.opciones.length < 3) return null
  const malas = d.opciones.map(o => o.id).filter(id => !d.correctas.includes(id))
  const cuantas = Math.floor(malas.length / 2)
  return cuantas ? barajarCon(malas, azar).slice(0, cuantas) : null
}

/** Un acierto vale el doble, menos lo que es por racha. */
export const aplicarDoble = (res: ResultadoPersonal): ResultadoPersonal =>
  res.correcta && res.puntosGanados > 0
    ? { ...res, puntosGanados: (res.puntosGanados - res.bonusRacha) * 2 + res.bonusRacha }
    : res
