/** Un dibujo es la lista de sus trazos: de ella sale igual a cualquier tamaño, en el móvil y en la sala. */
import { COLORES_BASE, COLORES_FICHA } from '@/components/ui/paleta'

/** Con qué se dibuja. */
export interface Pincel {
  color: string
  goma: boolean
  /** En anchos del lienzo. */
  grosor: number
}
export interface Trazo extends Pincel {
  /** En partes del ancho y del alto. */
  puntos: [x: number, y: number][]
}

const claro = <Id extends keyof typeof COLORES_FICHA>(id: Id) => ({ id, color: COLORES_FICHA[id].claro })
export const PINTURAS_DIBUJO = [
  { id: 'tinta', color: COLORES_BASE.tinta },
  claro('chicle'),
  claro('mango'),
  claro('menta'),
  claro('uva'),
  claro('cielo'),
] as const
export const GROSORES_DIBUJO = { fino: 0.012, grueso: 0.035 }
/** La goma borra algo más de lo que se toca. */
const ANCHURA_GOMA = 1.6

/** El trazo desde su punto `desde`: mientras se dibuja, solo hace falta lo nuevo. */
export function pintarTrazo(
  lienzo: CanvasRenderingContext2D,
  ancho: number,
  alto: number,
  { color, goma, grosor, puntos }: Trazo,
  desde = 0,
) {
  const [primero, ...resto] = puntos.slice(desde)
  if (!primero) return
  const tinta = goma ? COLORES_BASE.papel : color
  const grueso = Math.max(1, grosor * ancho * (goma ? ANCHURA_GOMA : 1))
  const [x, y] = [primero[0] * ancho, primero[1] * alto]
  lienzo.beginPath()
  if (resto.length) {
    lienzo.moveTo(x, y)
    for (const [px, py] of resto) lienzo.lineTo(px * ancho, py * alto)
    Object.assign(lienzo, { strokeStyle: tinta, lineWidth: grueso, lineCap: 'round', lineJoin: 'round' })
    lienzo.stroke()
  } else {
    lienzo.arc(x, y, grueso / 2, 0, 2 * Math.PI)
    lienzo.fillStyle = tinta
    lienzo.fill()
  }
}

export function pintarTrazos(lienzo: CanvasRenderingContext2D, ancho: number, alto: number, trazos: Trazo[]) {
  lienzo.fillStyle = COLORES_BASE.papel
  lienzo.fillRect(0, 0, ancho, alto)
  for (const trazo of trazos) pintarTrazo(lienzo, ancho, alto, trazo)
}

const [ANCHO, ALTO] = [480, 360]
const LIGERO = 200_000

/** La imagen que se envía, como dirección de datos; vacía si el navegador no deja pintarla. */
export function exportarDibujo(trazos: Trazo[]): string {
  const hoja = document.createElement('canvas')
  hoja.width = ANCHO
  hoja.height = ALTO
  const lienzo = hoja.getContext('2d')
  if (!lienzo) return ''
  pintarTrazos(lienzo, ANCHO, ALTO, trazos)
  let imagen = hoja.toDataURL('image/png')
  for (const calidad of [0.85, 0.7, 0.55, 0.4, 0.25])
    if (imagen.length >= LIGERO) imagen = hoja.toDataURL('image/jpeg', calidad)
  return imagen
}
