/** Cuentas con colores escritos «#rrggbb»: contraste, mezclas y parecido. */
import { COLORES_BASE } from '../ui/paleta'

export const CONTRASTE_MINIMO = 4.5
const NEGRO = '#000000'
const BLANCO = '#ffffff'

export const esHex = (x: unknown): x is string => typeof x === 'string' && /^#[0-9a-f]{6}$/i.test(x)

const canales = (color: string) => [1, 3, 5].map(i => Number.parseInt(color.slice(i, i + 2), 16))

/** Rojo, verde y azul en proporción de luz. El umbral es 0,03928 para el contraste y 0,04045 en CIELAB. */
const aLuz = (color: string, umbral: number) =>
  canales(color).map(c => {
    const s = c / 255
    return s <= umbral ? s / 12.92 : ((s + 0.055) / 1.055) ** 2.4
  }) as [number, number, number]

function luminancia(color: string) {
  const [r, g, b] = aLuz(color, 0.03928)
  return 0.2126 * r + 0.7152 * g + 0.0722 * b
}

/** De 1 (iguales) a 21 (negro sobre blanco). */
export function relacionContraste(a: string, b: string) {
  const [la, lb] = [luminancia(a), luminancia(b)]
  return (Math.max(la, lb) + 0.05) / (Math.min(la, lb) + 0.05)
}
export const seLee = (texto: string, fondo: string) => relacionContraste(texto, fondo) >= CONTRASTE_MINIMO

const aHex = (rgb: number[]) =>
  `#${rgb
    .map(c =>
      Math.min(255, Math.max(0, Math.round(c)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`

/** `t` = 0 es `a` y 1 es `b`. */
export function mezclarColores(a: string, b: string, t: number) {
  const destino = canales(b)
  return aHex(canales(a).map((c, i) => c + ((destino[i] as number) - c) * t))
}

export const esColorClaro = (color: unknown) =>
  esHex(color) && relacionContraste(color, NEGRO) > relacionContraste(color, BLANCO)

/** Papel o tinta, lo que más contraste. */
export const textoSobre = (fondo: string) =>
  relacionContraste(fondo, COLORES_BASE.papel) >= relacionContraste(fondo, COLORES_BASE.tinta)
    ? COLORES_BASE.papel
    : COLORES_BASE.tinta

/** El texto preferido si se lee; si no, papel o tinta; y en los tonos medios, donde ninguno llega, blanco o negro. */
export const textoLegible = (fondo: string, preferido = textoSobre(fondo) as string) =>
  [preferido, textoSobre(fondo), NEGRO].find(texto => seLee(texto, fondo)) ?? BLANCO

/** Con `t` = 1 es negro. Tan vivo como era: mezclado con negro, un color claro queda pardo. */
function oscurecer(color: string, t: number) {
  const rgb = canales(color)
  const luz = (Math.max(...rgb) + Math.min(...rgb)) / 510
  const hasta = luz * (1 - t)
  const viveza = (1 - Math.abs(2 * hasta - 1)) / Math.max(0.01, 1 - Math.abs(2 * luz - 1))
  return aHex(rgb.map(c => 255 * hasta + (c - 255 * luz) * viveza))
}

/** El mismo tono, aclarado u oscurecido lo justo para leerse sobre `fondo`; `desde` es la mezcla mínima, en veinteavos. */
export function tonoLegible(color: string, fondo: string, desde = 0) {
  const enClaro = esColorClaro(fondo)
  let tono = color
  for (let i = desde; i < 20; i++) {
    tono = enClaro ? oscurecer(color, i / 20) : mezclarColores(color, BLANCO, i / 20)
    if (seLee(tono, fondo)) break
  }
  return tono
}

/** El color más cercano a `color` que llega al contraste pedido; a igual distancia, el oscuro. */
export function colorConContraste(color: string, sobre: string, objetivo = CONTRASTE_MINIMO) {
  if (relacionContraste(color, sobre) >= objetivo) return color
  for (let i = 1; i <= 50; i++)
    for (const extremo of [NEGRO, BLANCO]) {
      const mezcla = mezclarColores(color, extremo, i / 50)
      if (relacionContraste(mezcla, sobre) >= objetivo) return mezcla
    }
  return NEGRO
}

type Lab = readonly [l: number, a: number, b: number]

/** El color en CIELAB, donde la distancia entre dos es lo distintos que se ven. */
function aLab(color: string): Lab {
  const [r, g, b] = aLuz(color, 0.04045)
  const f = (t: number) => (t > 0.008856 ? Math.cbrt(t) : 7.787 * t + 16 / 116)
  const x = f((0.4124 * r + 0.3576 * g + 0.1805 * b) / 0.95047)
  const y = f(0.2126 * r + 0.7152 * g + 0.0722 * b)
  const z = f((0.0193 * r + 0.1192 * g + 0.9505 * b) / 1.08883)
  return [116 * y - 16, 500 * (x - y), 200 * (y - z)]
}
const seParecen = ([l, a, b]: Lab, [l2, a2, b2]: Lab) => Math.hypot(l - l2, a - a2, b - b2) < 20

/** Las parejas que la sala confundiría, por sus sitios en la lista. */
export function coloresParecidos(colores: string[]): [number, number][] {
  const vistos = colores.map(aLab)
  const parejas: [number, number][] = []
  for (const [i, uno] of vistos.entries())
    for (const [j, otro] of vistos.entries()) if (i < j && seParecen(uno, otro)) parejas.push([i, j])
  return parejas
}

/** Si alguna ficha o barra no se distinguiría de lo que tiene detrás. */
export const seConfunden = (fichas: string[], detras: string[]) =>
  fichas.some(ficha => detras.some(fondo => seParecen(aLab(ficha), aLab(fondo))))
