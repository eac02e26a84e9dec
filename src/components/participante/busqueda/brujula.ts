/** Las cuentas de la brújula: a cuánto está la pista y hacia dónde. Todo se hace en el móvil. */
import type { UbicacionPista } from '#shared/diapositivas'

export interface Posicion {
  lat: number
  lng: number
}

const DIAMETRO_TIERRA_M = 12_742_000
const radianes = (grados: number) => (grados * Math.PI) / 180

/** En metros. */
export function distancia(desde: Posicion, hasta: Posicion): number {
  const [phi1, phi2] = [radianes(desde.lat), radianes(hasta.lat)]
  const alto = Math.sin((phi2 - phi1) / 2) ** 2
  const ancho = Math.sin(radianes(hasta.lng - desde.lng) / 2) ** 2
  return DIAMETRO_TIERRA_M * Math.asin(Math.min(1, Math.sqrt(alto + Math.cos(phi1) * Math.cos(phi2) * ancho)))
}

/** Grados hacia la derecha desde donde se mira (`rumbo`) o, si no se sabe, desde el norte. */
export function anguloHacia(desde: Posicion, hasta: Posicion, rumbo = 0): number {
  const [phi1, phi2, giro] = [radianes(desde.lat), radianes(hasta.lat), radianes(hasta.lng - desde.lng)]
  const este = Math.sin(giro) * Math.cos(phi2)
  const norte = Math.cos(phi1) * Math.sin(phi2) - Math.sin(phi1) * Math.cos(phi2) * Math.cos(giro)
  const azimut = (Math.atan2(este, norte) * 180) / Math.PI
  return Math.round(azimut - rumbo + 720) % 360
}

/** El mismo ángulo por el lado corto: a la izquierda, menos de cero. */
export const ladoCorto = (grados: number): number => 180 - ((((180 - grados) % 360) + 360) % 360)

/** De más lejos a más cerca. */
export const NIVELES = ['frio', 'templado', 'caliente', 'quemando'] as const
export type Nivel = (typeof NIVELES)[number]

export function nivelA(metros: number, ubicacion: Pick<UbicacionPista, 'radio'>): Nivel {
  const radio = Math.max(5, ubicacion.radio)
  if (metros <= radio) return 'quemando'
  if (metros <= 3 * radio) return 'caliente'
  return metros <= Math.max(8 * radio, 100) ? 'templado' : 'frio'
}

/** Hacia dónde mira el móvil, si ese aviso lo dice. El iPhone lo cuenta a su manera. */
export function rumboDe(aviso: {
  webkitCompassHeading?: unknown
  absolute: boolean
  alpha: number | null
}): number | undefined {
  if (typeof aviso.webkitCompassHeading === 'number') return aviso.webkitCompassHeading
  return aviso.absolute && aviso.alpha !== null ? (360 - aviso.alpha) % 360 : undefined
}
