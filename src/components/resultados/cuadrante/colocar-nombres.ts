/**
 * Dónde va el nombre de cada cosa de un cuadrante: pegado a su media o, si ahí no cabe, cerca y con un hilo. Ninguno tapa
 * a otro, ni una media, ni el nombre de un eje. Todo en centésimas del ancho de la pantalla.
 */
import type { Punto } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { acotar, suma } from '../cifras'
import { acomodar, type Caja, cajaEn, ocupar } from '../huecos'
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
/** Se mudan todos si así la letra crece tantas veces, o el hilo más largo mengua tanto. */
const MUDANZA = { letra: 1.4, hilo: 5 }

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

/** `antes`: cómo estaban. Cuando una media se mueve, su nombre va con ella. */
export function colocarNombres(
  cosas: Cosa[],
  plano: Medida,
  ejes: Caja[],
  medir: MedirTexto,
  antes: Nombres | null = null,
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

  /** Null: alguno no cabe, o queda demasiado lejos. */
  function probar(orden: typeof escritas, letra: number, hilo: number, previos?: Nombres['de']) {
    const sueltos = orden.map(({ id, x, y, lineas, largo }) => {
      const previo = previos?.get(id)
      const papel = {
        ancho: letra * (largo + 2 * BORDE.ancho),
        alto: letra * (RENGLON * lineas.length + 2 * BORDE.alto),
      }
      return {
        id,
        lineas,
        media: { x, y },
        papel,
        ancho: papel.ancho + AIRE * letra,
        alto: papel.alto + AIRE * letra,
        suyo: previo ? { x: x + previo.x - previo.media.x, y: y + previo.y - previo.media.y } : { x, y },
      }
    })
    type Suelto = (typeof sueltos)[number]
    const cabo = (sitio: Punto, { papel, media }: Suelto) => orilla(cajaEn(sitio, papel), media)
    const hiloEn = (sitio: Punto, suelto: Suelto) => distancia(cabo(sitio, suelto), suelto.media)
    const sitios = acomodar(sueltos, vacio, previos ? undefined : hiloEn)
    if (!sitios) return null
    const masLargo = Math.max(...[...sitios].map(([suelto, sitio]) => hiloEn(sitio, suelto)))
    if (masLargo > RADIO + hilo) return null
    const de = new Map([...sitios].map(([s, sitio]) => [s.id, { ...s, ...sitio, cabo: cabo(sitio, s) }]))
    return { letra, de, hilo: masLargo }
  }

  const centro = {
    x: suma(cosas.map(c => c.x)) / cosas.length,
    y: suma(cosas.map(c => c.y)) / cosas.length,
  }
  const deFuera = escritas.toSorted((a, b) => distancia(b, centro) - distancia(a, centro))
  for (const [letra, hilo] of LETRAS) {
    const [uno, otro] = [deFuera, deFuera.toReversed()].map(orden => probar(orden, letra, hilo))
    const nuevos = uno && otro ? (uno.hilo < otro.hilo ? uno : otro) : (uno ?? otro)
    if (!nuevos) continue
    const quietos = antes && letra < MUDANZA.letra * antes.letra && probar(deFuera, antes.letra, 99, antes.de)
    return quietos && quietos.hilo < nuevos.hilo + MUDANZA.hilo ? quietos : nuevos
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
