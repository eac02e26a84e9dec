/** Los ocho estilos de celebración: cómo nace cada pieza, cómo se mueve y qué se dibuja de ella. */
import type { Celebracion } from '#shared/presentaciones'
import { NOMBRE } from './nombre'
import { COLORES_BASE, COLORES_FICHA } from './paleta'
import type { Pincel } from './pincel'

export type EstiloCelebracion = Exclude<Celebracion, 'ninguna'>

/** Distancias en píxeles del lienzo; velocidades, por fotograma de los de 60 por segundo. */
interface Particula {
  x: number
  y: number
  vx: number
  vy: number
  giro: number
  vg: number
  t: number
  color: string
  variante: number
  /** Milisegundos desde el comienzo; antes no existe. */
  nace: number
  /** Para que no se balanceen todas a la vez. */
  fase: number
}

/** El lienzo y el tamaño de una pieza en él. */
interface Espacio {
  ancho: number
  alto: number
  pieza: number
}
interface Estilo {
  /** En un lienzo de 1400 píxeles de ancho. */
  cuantas: number
  nacer: (e: Espacio, i: number) => Partial<Particula>
  mover: (p: Particula, f: number, ms: number, ancho: number, alto: number) => void
  /** Ya cuenta con el alto del lienzo al moverse; lo demás cae más deprisa en los altos. */
  aSuRitmo?: true
  /** Cómo se aplasta al girar en el aire: [ancho, alto]. */
  aplastar?: (ms: number, fase: number) => [number, number]
  dibujar: (pincel: Pincel, p: Particula) => void
}

const entre = (min: number, max: number) => min + Math.random() * (max - min)
const alguno = (...colores: (keyof typeof COLORES_FICHA)[]) =>
  COLORES_FICHA[colores[Math.floor(Math.random() * colores.length)] as keyof typeof COLORES_FICHA].fondo

/* Los contornos, en una caja de 24 alrededor del origen */
const CIRCULO = 'M11 0A11 11 0 1 1-11 0A11 11 0 1 1 11 0z'
const PENTAGONO = 'M0-4.6L4.4-1.4 2.7 3.7-2.7 3.7-4.4-1.4z'
const COSTURAS_FUTBOL = 'M0-4.6V-11M4.4-1.4L10.4-3.4M2.7 3.7L6.4 8.9M-2.7 3.7L-6.4 8.9M-4.4-1.4L-10.4-3.4'
const COSTURAS_TENIS = 'M-9.5-5.5C-3.5-3.5-3.5 3.5-9.5 5.5M9.5-5.5C3.5-3.5 3.5 3.5 9.5 5.5'
const COSTURAS_BALONCESTO = 'M0-11V11M-11 0H11M-7.8-7.8C-3-3-3 3-7.8 7.8M7.8-7.8C3-3 3 3 7.8 7.8'
const CARAMELO = 'M-6.5 0L-12-4.5V4.5zM6.5 0L12-4.5V4.5zM6.5 0A6.5 5 0 1 1-6.5 0A6.5 5 0 1 1 6.5 0z'
const RAYAS_CARAMELO = 'M-2.5-4.6L-.5 4.6M2-4.8L4 4.4'
const BILLETE = 'M-12-6.5H12V6.5H-12z'
const MARCO_BILLETE = 'M-9.5-4H9.5V4H-9.5z'
const HILO = 'M0 11Q3 18-1 26'
const GLOBO = 'M0 8.5C-5 5.5-8.5 2-8.5-2.5A8.5 8.5 0 0 1 8.5-2.5C8.5 2 5 5.5 0 8.5zM0 8.5L-2 11H2z'
const ESTRELLA = 'M0-11L3.2-3.6 10.5-3.4 4.8 1.6 6.5 8.9 0 4.9-6.5 8.9-4.8 1.6-10.5-3.4-3.2-3.6z'
const PAPELES = ['M-2.5-6H2.5V6H-2.5z', 'M0-5L4 0 0 5-4 0z', 'M4 0A4 4 0 1 1-4 0A4 4 0 1 1 4 0z']

/** Una pelota cae, bota con `bote` de su fuerza y rueda. */
const pelota = (cuantas: number, tamano: number, bote: number, dibujar: Estilo['dibujar']): Estilo => ({
  cuantas,
  nacer: ({ ancho, pieza }) => ({
    x: entre(0.05, 0.95) * ancho,
    y: -2 * tamano * pieza,
    vx: entre(-3, 3),
    vy: entre(0, 2),
    t: tamano * pieza * entre(0.9, 1.1),
    nace: entre(0, 1300),
  }),
  aSuRitmo: true,
  mover(p, f, _ms, ancho, alto) {
    const r = p.t / 2
    p.vy += (0.55 * f * alto) / 900
    p.x += p.vx * f
    p.y += p.vy * f
    if (p.y + r > alto) {
      p.y = alto - r
      p.vy = -Math.abs(p.vy) * bote
      p.vx *= 0.9
    }
    // Hacia dentro, no «al revés»: una pelota nacida en el borde temblaría pegada a él
    if (p.x < r) p.vx = Math.abs(p.vx)
    if (p.x > ancho - r) p.vx = -Math.abs(p.vx)
    p.giro += (p.vx / r) * f
  },
  dibujar,
})

const caer: Estilo['mover'] = (p, f, ms) => {
  p.x += (p.vx + 0.6 * Math.sin(ms / 600 + p.fase)) * f
  p.y += p.vy * f
  p.giro += p.vg * f
}

export const ESTILOS: Record<EstiloCelebracion, Estilo> = {
  confeti: {
    cuantas: 150,
    nacer: ({ ancho, alto, pieza }, i) => ({
      x: entre(0, ancho),
      y: entre(-0.5 * alto, -10),
      vx: entre(-1, 1),
      vy: entre(2.2, 4.2),
      vg: entre(-0.15, 0.15),
      t: pieza * entre(0.9, 1.3),
      nace: entre(0, 900),
      variante: i % 3,
    }),
    mover: caer,
    aplastar: (ms, fase) => [1, Math.cos(ms / 180 + fase)],
    dibujar: (pincel, p) => pincel.pegatina(PAPELES[p.variante] as string, p.color),
  },
  futbol: pelota(14, 2.6, 0.62, pincel => {
    pincel.pegatina(CIRCULO, COLORES_BASE.papel)
    pincel.rellenar(PENTAGONO, COLORES_BASE.tinta)
    pincel.trazar(COSTURAS_FUTBOL)
  }),
  tenis: pelota(22, 1.6, 0.72, pincel => {
    pincel.pegatina(CIRCULO, COLORES_FICHA.mango.fondo)
    pincel.trazar(COSTURAS_TENIS, COLORES_BASE.papel, 1.6)
  }),
  baloncesto: pelota(14, 2.6, 0.55, pincel => {
    pincel.pegatina(CIRCULO, COLORES_FICHA.limon.fondo)
    pincel.trazar(COSTURAS_BALONCESTO)
  }),
  caramelos: {
    cuantas: 46,
    nacer: ({ ancho, alto, pieza }) => ({
      x: entre(0, ancho),
      y: entre(-0.4 * alto, -20),
      vx: entre(-1.5, 1.5),
      vy: entre(2.5, 4.5),
      vg: entre(-0.22, 0.22),
      t: pieza * entre(1.5, 1.9),
      nace: entre(0, 900),
    }),
    mover: caer,
    dibujar(pincel, p) {
      pincel.pegatina(CARAMELO, p.color)
      pincel.trazar(RAYAS_CARAMELO, COLORES_BASE.papel, 1.4)
    },
  },
  billetes: {
    cuantas: 30,
    nacer: ({ ancho, alto, pieza }) => ({
      x: entre(0, ancho),
      y: entre(-0.5 * alto, -30),
      vx: entre(-0.6, 0.6),
      vy: entre(2.4, 3.6),
      giro: entre(-0.5, 0.5),
      vg: entre(-0.03, 0.03),
      t: pieza * entre(2.2, 2.6),
      color: alguno('mango', 'menta'),
      nace: entre(0, 1100),
    }),
    mover(p, f, ms) {
      p.y += p.vy * f
      p.x += (p.vx + 1.6 * Math.sin(ms / 380 + p.fase)) * f
      p.giro += p.vg * f + 0.01 * Math.sin(ms / 300 + p.fase)
    },
    aplastar: (ms, fase) => [Math.cos(ms / 420 + fase), 1],
    dibujar(pincel, p) {
      pincel.pegatina(BILLETE, p.color)
      pincel.trazar(MARCO_BILLETE)
      pincel.letra(NOMBRE[0] as string)
    },
  },
  globos: {
    cuantas: 24,
    nacer: ({ ancho, alto, pieza }) => ({
      x: entre(0.04, 0.96) * ancho,
      y: alto + 3 * pieza,
      vy: -entre(2.6, 4.2),
      t: pieza * entre(2.4, 3.2),
      nace: entre(0, 1200),
    }),
    mover(p, f, ms) {
      p.y += p.vy * f
      p.x += 0.7 * Math.sin(ms / 520 + p.fase) * f
      p.giro = 0.12 * Math.sin(ms / 640 + p.fase)
    },
    dibujar(pincel, p) {
      pincel.trazar(HILO)
      pincel.pegatina(GLOBO, p.color)
    },
  },
  estrellas: {
    cuantas: 66,
    nacer({ ancho, alto, pieza }, i) {
      const [x, y] = [
        [0.5, 0.45],
        [0.2, 0.6],
        [0.8, 0.6],
      ][i % 3] as [number, number]
      const angulo = entre(0, 2 * Math.PI)
      const rapidez = entre(3, 9) * (ancho / 1400 + 0.3)
      return {
        x: x * ancho,
        y: y * alto,
        vx: rapidez * Math.cos(angulo),
        vy: rapidez * Math.sin(angulo) - 2,
        vg: entre(-0.1, 0.1),
        t: pieza * entre(1, 1.8),
        color: alguno('limon', 'mango', 'chicle', 'menta'),
        nace: (i % 3) * 350,
      }
    },
    mover(p, f) {
      p.vy += 0.18 * f
      p.vx *= 0.985
      p.x += p.vx * f
      p.y += p.vy * f
      p.giro += p.vg * f
    },
    aplastar(ms, fase) {
      const brillo = 0.85 + 0.15 * Math.sin(ms / 120 + fase)
      return [brillo, brillo]
    },
    dibujar: (pincel, p) => pincel.pegatina(ESTRELLA, p.color),
  },
}

const QUIETA = { x: 0, y: 0, vx: 0, vy: 0, giro: 0, vg: 0, t: 0, variante: 0, nace: 0 }

export function nacer(estilo: EstiloCelebracion, ancho: number, alto: number): Particula[] {
  const { cuantas, nacer } = ESTILOS[estilo]
  const espacio = { ancho, alto, pieza: Math.max(14, ancho / 48) }
  const n = Math.round(cuantas * Math.min(1.4, Math.max(0.5, ancho / 1400)))
  return Array.from({ length: n }, (_, i) => ({
    ...QUIETA,
    color: alguno('mango', 'menta', 'chicle', 'uva', 'limon'),
    fase: entre(0, 2 * Math.PI),
    ...nacer(espacio, i),
  }))
}

/** `k` es 1 a 60 fotogramas por segundo. */
export function mover(
  estilo: EstiloCelebracion,
  p: Particula,
  k: number,
  ms: number,
  ancho: number,
  alto: number,
) {
  const { aSuRitmo, mover } = ESTILOS[estilo]
  mover(p, aSuRitmo ? k : k * Math.max(0.6, alto / 900), ms, ancho, alto)
}
