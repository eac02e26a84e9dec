/**
 * Dónde va el nombre de cada cosa de un cuadrante: pegado a su media o, si ahí no cabe, cerca y con un hilo. Ninguno tapa
 * a otro, ni una media, ni el nombre de un eje. Todo en centésimas del ancho de la pantalla.
 */
import type { Punto } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { acotar, suma } from '../cifras'
import { type Caja, cajaEn, ocupar, sitioLibre } from '../huecos'
import { enLineas, trozosDe } from '../lineas'

/** Cada letra, con lo más largo que puede ser un hilo antes de probar la siguiente. */
const LETRAS = [
  [4.4, 2],
  [3.4, 4],
  [2.7, 7],
  [2.1, 99],
  [1.9, 99],
  [1.75, 99],
  [1.6, 99],
  [1.4, 99],
  [1.2, 99],
  [1, 99],
] as const
/** De una media a su nombre. */
const RADIO = 1.3
/** Más ancho, en partes de su letra, pasa a otra línea. */
const ANCHO = 11
const RENGLON = 1.08
const BORDE: Medida = { ancho: 0.55, alto: 0.28 }
const AIRE = 0.3
/** Lo que cuesta un hilo que pasa por encima de otro nombre, que no se sigue con la vista, y cada paso de una mudanza. */
const CRUCE = 6
const MUDANZA = 0.06

export interface Cosa extends Punto {
  id: string
  texto: string
}
export interface Nombre extends Punto {
  lineas: string[]
  /** Hasta dónde llega el hilo que lo une a su media. */
  cabo: Punto
  media: Punto
}
export interface Nombres {
  letra: number
  de: Map<string, Nombre>
}

/** `antes`: dónde estaban. Cuando una media se mueve, su nombre va con ella. */
export function colocarNombres(
  cosas: Cosa[],
  plano: Medida,
  ejes: Caja[],
  medir: MedirTexto,
  antes?: Nombres['de'],
): Nombres {
  const espacio = medir(' ')
  const medias = cosas.map(c => cajaEn(c, { ancho: 2 * RADIO, alto: 2 * RADIO }))
  const entero = { izquierda: 0, arriba: 0, derecha: plano.ancho, abajo: plano.alto }
  const vacio = [...medias, ...ejes].reduce(ocupar, [entero])
  const escritas = cosas.map(c => {
    const trozos = trozosDe(c.texto, medir)
    let escrita = enLineas(trozos, 1, espacio)
    for (let n = 2; escrita.largo > ANCHO && n <= trozos.length; n++) escrita = enLineas(trozos, n, espacio)
    return { ...c, ...escrita }
  })

  /** Uno tras otro, en el sitio libre más cercano. Null: alguno no cabe, o queda demasiado lejos. */
  function probar(orden: typeof escritas, letra: number, hilo: number) {
    const puestos: { caja: Caja; media: Punto; cabo: Punto }[] = []
    let coste = 0
    const de: Nombres['de'] = new Map()
    let huecos = vacio
    for (const { id, x, y, lineas, largo } of orden) {
      const papel = {
        ancho: letra * (largo + 2 * BORDE.ancho),
        alto: letra * (RENGLON * lineas.length + 2 * BORDE.alto),
      }
      const conAire = { ancho: papel.ancho + AIRE * letra, alto: papel.alto + AIRE * letra }
      const media = { x, y }
      const previo = antes?.get(id)
      const donde = previo ? { x: x + previo.x - previo.media.x, y: y + previo.y - previo.media.y } : media
      const caboDe = (s: Punto) => orilla(cajaEn(s, papel), media)
      const cuesta = (s: Punto) => distancia(caboDe(s), media) + MUDANZA * distancia(s, donde)
      const sitio = sitioLibre(huecos, conAire, donde, cuesta)
      if (!sitio) return null
      const cabo = caboDe(sitio)
      if (distancia(cabo, media) > RADIO + hilo) return null
      huecos = ocupar(huecos, cajaEn(sitio, conAire))
      puestos.push({ caja: cajaEn(sitio, papel), media, cabo })
      coste += cuesta(sitio)
      de.set(id, { ...sitio, lineas, cabo, media })
    }
    const cruces = puestos.flatMap(p =>
      [...puestos.map(otro => otro.caja), ...medias].filter(c => pisa(p, c)),
    )
    return { letra, de, coste: coste + CRUCE * cruces.length }
  }

  const centro = { x: suma(cosas.map(c => c.x)) / cosas.length, y: suma(cosas.map(c => c.y)) / cosas.length }
  const lejos = (p: Punto) => distancia(p, centro)
  const colas = [lejos, (p: Punto) => p.x, (p: Punto) => p.y].flatMap(clave => {
    const cola = escritas.toSorted((a, b) => clave(a) - clave(b))
    return [cola, cola.toReversed()]
  })
  for (const [letra, hilo] of LETRAS) {
    const intentos = colas.flatMap(cola => probar(cola, letra, hilo) ?? [])
    if (intentos.length) return intentos.reduce((a, b) => (b.coste < a.coste ? b : a))
  }
  // Ni así caben: cada uno, sobre su media.
  return { letra: 1, de: new Map(escritas.map(e => [e.id, { ...e, cabo: e, media: e }])) }
}

const distancia = (a: Punto, b: Punto) => Math.hypot(a.x - b.x, a.y - b.y)

/** El punto de la caja más cercano a otro. */
const orilla = (c: Caja, { x, y }: Punto): Punto => ({
  x: acotar(x, c.izquierda, c.derecha),
  y: acotar(y, c.arriba, c.abajo),
})

/** Si el hilo pasa por encima de una caja que no es la suya. */
const pisa = ({ media, cabo }: { media: Punto; cabo: Punto }, c: Caja) =>
  [0.3, 0.5, 0.7, 0.9].some(t => {
    const [x, y] = [media.x + t * (cabo.x - media.x), media.y + t * (cabo.y - media.y)]
    const [dx, dy] = [Math.min(x - c.izquierda, c.derecha - x), Math.min(y - c.arriba, c.abajo - y)]
    const esLaSuya = Math.abs((c.izquierda + c.derecha) / 2 - media.x) < 0.01
    return dx > 0 && dy > 0 && !esLaSuya
  })
