/**
 * El nombre de cada cosa de un cuadrante va pegado a su media o, si ahí no cabe, cerca y con un hilo: no tapa a otro, ni
 * una media, ni el nombre de un eje. Todo en centésimas del ancho de la pantalla.
 */
import type { Punto } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { acotar } from '../cifras'
import { acomodar, type Caja, cajaEn, ocupar } from '../huecos'
import { enLineas, trozosDe } from '../lineas'

/** La misma para todos: la mayor con que caben. */
const LETRAS = [4.4, 3.4, 2.7, 2.1, 1.9, 1.75, 1.6, 1.4, 1.2, 1]
/** Con las primeras, lo más lejos que puede quedar un nombre del centro de su media. */
const HILOS = [2.7, 4.8, 7.9]
/** De una media a su nombre. */
const RADIO = 1.3
/** Más ancho, en partes de su letra, pasa a otra línea. */
const ANCHO = 11
const RENGLON = 1.08
/** Entre lo escrito y lo que tenga al lado. */
const BORDE: Medida = { ancho: 0.7, alto: 0.43 }
/** Se mudan todos si así la letra crece tantas veces, o el hilo más largo mengua tanto. */
const MUDANZA = { letra: 1.4, hilo: 5 }

export interface Cosa extends Punto {
  id: string
  texto: string
}
export interface Nombre extends Punto {
  lineas: string[]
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

  /** Null: alguno no cabe. */
  function probar(orden: typeof escritas, letra: number, previos?: Nombres['de']) {
    const sueltos = orden.map(({ id, x, y, lineas, largo }) => {
      const previo = previos?.get(id)
      return {
        id,
        lineas,
        media: { x, y },
        ancho: letra * (largo + 2 * BORDE.ancho),
        alto: letra * (RENGLON * lineas.length + 2 * BORDE.alto),
        suyo: previo ? { x: x + previo.x - previo.media.x, y: y + previo.y - previo.media.y } : { x, y },
      }
    })
    const hiloEn = (sitio: Punto, suelto: (typeof sueltos)[number]) =>
      distancia(suelto.media, cajaEn(sitio, suelto))
    const sitios = acomodar(sueltos, vacio, previos ? undefined : hiloEn)
    return (
      sitios && {
        letra,
        de: new Map([...sitios].map(([suelto, sitio]) => [suelto.id, { ...suelto, ...sitio }])),
        hilo: Math.max(...[...sitios].map(([suelto, sitio]) => hiloEn(sitio, suelto))),
      }
    )
  }

  for (const [i, letra] of LETRAS.entries()) {
    const [nuevos] = [escritas, escritas.toReversed()]
      .flatMap(orden => probar(orden, letra) ?? [])
      .filter(p => p.hilo < (HILOS[i] ?? 99))
      .sort((a, b) => a.hilo - b.hilo)
    if (!nuevos) continue
    const quietos = antes && letra < MUDANZA.letra * antes.letra && probar(escritas, antes.letra, antes.de)
    return quietos && quietos.hilo < nuevos.hilo + MUDANZA.hilo ? quietos : nuevos
  }
  // Ni así caben: cada uno, sobre su media.
  return { letra: 1, de: new Map(escritas.map(e => [e.id, { ...e, media: e }])) }
}

const distancia = ({ x, y }: Punto, c: Caja) =>
  Math.hypot(x - acotar(x, c.izquierda, c.derecha), y - acotar(y, c.arriba, c.abajo))
