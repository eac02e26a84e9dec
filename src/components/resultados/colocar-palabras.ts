/**
 * De la más repetida a la menos, cada palabra de la nube ocupa el hueco libre más cercano al centro o, si ya estaba, a
 * donde estaba. Todo en centésimas del ancho de la nube, desde su centro.
 */
import type { Punto } from '#shared/geometria'
import type { Palabra } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { acomodar, type Caja, cajaEn } from './huecos'
import { numeroDeTexto } from './numeroDeTexto'

const ANCHO = 100
/** La más repetida, entre muchas y ella sola. */
const GIGANTE = 13
const GIGANTE_SOLA = 20
const LETRA_MINIMA = 1.8
/** Las demás se quedan por debajo de esta parte de la gigante, o no se vería cuál manda. */
const SEGUNDA = 0.72

/** Lo que cada palabra aparta a las demás: ahí se mece, y dos grandes seguidas no se leen como una frase. */
const aireCon = (letra: number): Medida => ({ ancho: 0.3 + 0.08 * letra, alto: 0.4 + 0.03 * letra })
/** Lo que se acercan sus letras al pintarla. */
const JUNTAS = 0.025
/** De la línea de base al centro del renglón, en partes de la letra. */
const BASE = 0.37

interface PalabraColocada extends Punto {
  letra: number
}
type Posiciones = Map<string, PalabraColocada>
interface Nube {
  posiciones: Posiciones
  /** Cuántas no caben. */
  ocultas: number
}

/** De él salen su color y su vaivén: los conserva mientras llegan otras. */
export const hashPalabra = (texto: string): number => numeroDeTexto(texto)

/** Cuánto pesa una palabra entre la menos repetida (0) y la que más (1). */
export const pesoPalabra = (veces: number, min: number, max: number) =>
  max === min ? 1 : (veces - min) / (max - min)

/** Lo que sube y baja la tinta desde la línea de base: «calma» no necesita el alto de «lágrima». */
const trazos = (texto: string) => ({
  sube: /^[acemnorsuvwxz\s]*$/.test(texto) ? 0.54 : /^[a-zà-ÿ\s'’-]*$/.test(texto) ? 0.77 : 0.96,
  baja: /^[a-fhik-orstu-xzà-æè-ÿA-PR-Z0-9\s'’-]*$/.test(texto) ? 0.03 : 0.25,
})

/** Las palabras vienen de más a menos repetidas. */
export function colocarPalabras(
  { palabras, alto, medir }: { palabras: Palabra[]; alto: number; medir: MedirTexto },
  antes: Nube | null = null,
): Nube {
  const max = palabras[0]?.veces ?? 0
  const min = palabras.at(-1)?.veces ?? 0
  const medidas = palabras.map(({ texto, veces }) => ({
    texto,
    peso: pesoPalabra(veces, min, max),
    largo: Math.max(0.01, medir(texto) - JUNTAS * texto.length),
    ...trazos(texto),
  }))

  /** `crecen`, de 0 a 1: cuánto se acercan las demás a la gigante. Null: no caben todas. */
  function colocar(gigante: number, crecen: number, desde: Posiciones): Posiciones | null {
    let letra = gigante
    const cajas = medidas.map(({ texto, peso, largo, sube, baja }) => {
      const parte = peso === 1 ? 1 : SEGUNDA * (0.3 + 0.7 * peso) ** (2 - 1.8 * crecen)
      // Una larga encoge hasta caber, y quien tiene menos votos nunca la adelanta.
      letra = Math.min(letra, Math.max(parte * gigante, LETRA_MINIMA), (ANCHO - 0.6) / (largo + 0.16))
      const aire = aireCon(letra)
      // La tinta no está centrada en su renglón.
      const sesgo = (BASE + (baja - sube) / 2) * letra
      const previa = desde.get(texto)
      return {
        texto,
        letra,
        sesgo,
        ancho: largo * letra + 2 * aire.ancho,
        alto: (sube + baja) * letra + 2 * aire.alto,
        suyo: previa ? { x: previa.x, y: previa.y + sesgo } : { x: 0, y: 0 },
      }
    })
    // A lo ancho hay más sitio: la nube crece con la forma de su hueco.
    const sitios = acomodar(cajas, [cajaEn({ x: 0, y: 0 }, { ancho: ANCHO, alto })], ({ x, y }, { suyo }) =>
      Math.hypot((x - suyo.x) / ANCHO, (y - suyo.y) / alto),
    )
    if (!sitios) return null
    const centro = desde.size
      ? { x: 0, y: 0 }
      : centroDe([...sitios].map(([caja, sitio]) => cajaEn(sitio, caja)))
    return new Map(
      [...sitios].map(([{ texto, letra, sesgo }, { x, y }]) => [
        texto,
        { x: x - centro.x, y: y - sesgo - centro.y, letra },
      ]),
    )
  }

  /** De la mayor a la menor, la primera gigante con que caben todas; y con ella, todo lo que puedan crecer las demás. */
  function probar(desde: Posiciones, mayor: number, menor: number) {
    for (let gigante = mayor; gigante >= menor; gigante *= 0.93)
      for (let crecen = colocar(gigante, 0, desde) ? 1 : -1; crecen >= 0; crecen -= 0.0625) {
        const posiciones = colocar(gigante, crecen, desde)
        if (posiciones) return { gigante, posiciones }
      }
    return null
  }

  const nueva = probar(new Map(), Math.max(GIGANTE, GIGANTE_SOLA - 0.5 * (palabras.length - 1)), LETRA_MINIMA)
  if (!nueva) {
    const menos = colocarPalabras({ palabras: palabras.slice(0, -1), alto, medir }, antes)
    return { ...menos, ocultas: menos.ocultas + 1 }
  }
  // Con cada una en su sitio la letra puede salir algo menor. Si sale mucho menor, por una vez se barajan.
  const quieta = antes && probar(antes.posiciones, nueva.gigante, 0.84 * nueva.gigante)
  return { posiciones: (quieta || nueva).posiciones, ocultas: 0 }
}

/** El de todas, y no el de la gigante. */
const centroDe = (cajas: Caja[]): Punto => ({
  x: (Math.min(...cajas.map(c => c.izquierda)) + Math.max(...cajas.map(c => c.derecha))) / 2,
  y: (Math.min(...cajas.map(c => c.arriba)) + Math.max(...cajas.map(c => c.abajo))) / 2,
})
