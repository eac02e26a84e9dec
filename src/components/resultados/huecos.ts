/** Lo que queda libre en una nube de palabras o en una zona de la pizarra, como los rectángulos más grandes que caben en ello: unos pisan a otros. */
import type { Punto } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import { acotar } from './cifras'

export interface Caja {
  izquierda: number
  arriba: number
  derecha: number
  abajo: number
}

export const cajaEn = ({ x, y }: Punto, { ancho, alto }: Medida): Caja => ({
  izquierda: x - ancho / 2,
  arriba: y - alto / 2,
  derecha: x + ancho / 2,
  abajo: y + alto / 2,
})

/** Medir con decimales no es exacto: tocarse no es pisarse. */
const ROCE = 1e-6
export const sePisan = (a: Caja, b: Caja) =>
  a.izquierda < b.derecha - ROCE &&
  b.izquierda < a.derecha - ROCE &&
  a.arriba < b.abajo - ROCE &&
  b.arriba < a.abajo - ROCE
const contiene = (a: Caja, b: Caja) =>
  a.izquierda <= b.izquierda && a.derecha >= b.derecha && a.arriba <= b.arriba && a.abajo >= b.abajo

/** En menos no cabe ninguna nota, ni la palabra más pequeña. */
const MINIMO = 1

export function ocupar(huecos: Caja[], c: Caja): Caja[] {
  const enteros = huecos.filter(h => !sePisan(h, c))
  const trozos = huecos
    .filter(h => sePisan(h, c))
    .flatMap(h => [
      { ...h, derecha: c.izquierda },
      { ...h, izquierda: c.derecha },
      { ...h, abajo: c.arriba },
      { ...h, arriba: c.abajo },
    ])
    .filter(t => t.derecha - t.izquierda > MINIMO && t.abajo - t.arriba > MINIMO)
  const sobra = (t: Caja, i: number) =>
    enteros.some(e => contiene(e, t)) ||
    trozos.some((otro, j) => i !== j && contiene(otro, t) && (j < i || !contiene(t, otro)))
  return [...enteros, ...trozos.filter((t, i) => !sobra(t, i))]
}

/** Una cosa con su tamaño y el punto en que querría estar. */
export interface Suelta extends Medida {
  suyo: Punto
}
type Coste<T> = (sitio: Punto, cosa: T) => number
const lejosDeSuSitio: Coste<Suelta> = ({ x, y }, { suyo }) => Math.hypot(x - suyo.x, y - suyo.y)

/** El centro del mejor sitio: en cada hueco, el más cercano al suyo; entre ellos, el que menos cuesta. */
export function sitioLibre<T extends Suelta>(huecos: Caja[], cosa: T, coste: Coste<T> = lejosDeSuSitio) {
  const { ancho, alto, suyo } = cosa
  let mejor: Punto | null = null
  let menor = Number.POSITIVE_INFINITY
  for (const h of huecos) {
    if (h.derecha - h.izquierda < ancho - ROCE || h.abajo - h.arriba < alto - ROCE) continue
    const sitio = {
      x: acotar(suyo.x, h.izquierda + ancho / 2, h.derecha - ancho / 2),
      y: acotar(suyo.y, h.arriba + alto / 2, h.abajo - alto / 2),
    }
    const cuesta = coste(sitio, cosa)
    if (cuesta < menor) [mejor, menor] = [sitio, cuesta]
  }
  return mejor
}

/** Cada cosa, en el mejor sitio que le dejan las de antes. Null: alguna no cabe. */
export function acomodar<T extends Suelta>(cosas: T[], huecos: Caja[], coste?: Coste<T>) {
  const sitios = new Map<T, Punto>()
  let quedan = huecos
  for (const cosa of cosas) {
    const sitio = sitioLibre(quedan, cosa, coste)
    if (!sitio) return null
    sitios.set(cosa, sitio)
    quedan = ocupar(quedan, cajaEn(sitio, cosa))
  }
  return sitios
}
