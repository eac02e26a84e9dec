/**
 * Dónde va cada palabra de la nube. De la más repetida a la menos, cada una ocupa el hueco libre más cercano al centro o,
 * si ya estaba, a donde estaba. Todo en centésimas del ancho de la nube, desde su centro.
 */
import type { Punto } from '#shared/geometria'
import type { Palabra } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { suma } from './cifras'
import { type Caja, cajaEn, ocupar, sitioLibre } from './huecos'
import { numeroDeTexto } from './numeroDeTexto'

const ANCHO = 100
/** La más repetida. Entre pocas es aún mayor, y solo una multitud la baja de la justa. */
const GIGANTE = { sola: 20, normal: 13, justa: 10 }
const LETRA_MINIMA = 1.8
/** Las demás se quedan por debajo de esta parte de la gigante, o no se vería cuál manda. */
const SEGUNDA = 0.72
/** Más llena no se consigue. */
const LLENA = 0.94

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

/** Cuánto pesa una palabra entre la menos repetida (0) y la que más (1). */
export const pesoPalabra = (veces: number, min: number, max: number) =>
  max === min ? 1 : (veces - min) / (max - min)

/** Fija el color, la inclinación y el vaivén de una palabra de una vista a la siguiente. */
export const hashPalabra = (texto: string) => numeroDeTexto(texto)

/** Lo que sube y baja la tinta desde la línea de base: «calma» no necesita el alto de «lágrima». */
const trazos = (texto: string) => ({
  sube: /^[acemnorsuvwxz\s]*$/.test(texto) ? 0.54 : /^[a-zà-ÿ\s'’-]*$/.test(texto) ? 0.77 : 0.96,
  baja: /^[a-fhik-orstu-xzà-æè-ÿA-PR-Z0-9\s'’-]*$/.test(texto) ? 0.03 : 0.25,
})

/** `palabras`, de más a menos repetidas; `alto`, el de la nube; `antes`, dónde estaban. */
export function colocarPalabras(
  palabras: Palabra[],
  alto: number,
  medir: MedirTexto,
  antes: Posiciones = new Map(),
): { posiciones: Posiciones; ocultas: number } {
  const max = palabras[0]?.veces ?? 0
  const min = palabras.at(-1)?.veces ?? 0
  const empate = max === min
  const orden = palabras
    .map(({ texto, veces }) => ({
      texto,
      peso: pesoPalabra(veces, min, max),
      largo: Math.max(0.01, medir(texto) - JUNTAS * texto.length),
      ...trazos(texto),
    }))
    // Las que ya estaban eligen antes que las nuevas de su mismo tamaño.
    .sort((a, b) => b.peso - a.peso || Number(antes.has(b.texto)) - Number(antes.has(a.texto)))

  /** `crecen`, de 0 a 1: cuánto se acercan las demás a la gigante. */
  function letras(gigante: number, crecen: number): number[] {
    const minima = Math.min(gigante, LETRA_MINIMA)
    const pequena = Math.min(gigante, LETRA_MINIMA + crecen * (0.5 * gigante - LETRA_MINIMA))
    let tope = gigante
    return orden.map(({ peso, largo }) => {
      const letra = pequena + (SEGUNDA * gigante - pequena) * peso ** (1.7 - 1.1 * crecen)
      // Una larga encoge hasta caber, y quien tiene menos votos nunca la adelanta.
      tope = Math.min(tope, peso === 1 ? gigante : Math.max(letra, minima), (ANCHO - 0.6) / (largo + 0.16))
      return tope
    })
  }

  /** Null: alguna no cabe, y se quieren todas. */
  function colocar(tamanos: number[], desde: Posiciones, algunas = false): Posiciones | null {
    const cajas = orden.map((palabra, i) => {
      const letra = tamanos[i] as number
      const aire = aireCon(letra)
      return {
        ...palabra,
        letra,
        ancho: palabra.largo * letra + 2 * aire.ancho,
        alto: (palabra.sube + palabra.baja) * letra + 2 * aire.alto,
      }
    })
    if (!algunas && suma(cajas.map(c => c.ancho * c.alto)) > LLENA * ANCHO * alto) return null
    const posiciones: Posiciones = new Map()
    const ocupadas: Caja[] = []
    let huecos = [cajaEn({ x: 0, y: 0 }, { ancho: ANCHO, alto })]
    for (const { texto, letra, sube, baja, ...caja } of cajas) {
      // La tinta no está centrada en su renglón.
      const sesgo = (BASE + (baja - sube) / 2) * letra
      const previa = desde.get(texto)
      const suyo = previa ? { x: previa.x, y: previa.y + sesgo } : { x: 0, y: 0 }
      // A lo ancho hay más sitio: la nube crece con la forma de su hueco.
      const sitio = sitioLibre(huecos, caja, suyo, s =>
        Math.hypot((s.x - suyo.x) / ANCHO, (s.y - suyo.y) / alto),
      )
      if (sitio) {
        const ocupada = cajaEn(sitio, caja)
        ocupadas.push(ocupada)
        huecos = ocupar(huecos, ocupada)
        posiciones.set(texto, { x: sitio.x, y: sitio.y - sesgo, letra })
      } else if (!algunas) return null
    }
    if (!desde.size) centrar(posiciones, ocupadas)
    return posiciones
  }

  /** De la mayor a la menor, la primera gigante con que caben todas; y con ella, todo lo que puedan crecer las demás. */
  function probar(desde: Posiciones, mayor: number, menor: number, crecen: number) {
    for (let gigante = mayor; gigante >= menor; gigante *= 0.93) {
      let posiciones = colocar(letras(gigante, crecen), desde)
      if (!posiciones) continue
      let alcanzan = crecen
      for (let paso = 0.5; !empate && paso > 0.05; paso /= 2) {
        const mayores = alcanzan + paso <= 1 && colocar(letras(gigante, alcanzan + paso), desde)
        if (mayores) [posiciones, alcanzan] = [mayores, alcanzan + paso]
      }
      return { gigante, posiciones }
    }
    return null
  }

  const nadie: Posiciones = new Map()
  const mayor = Math.max(GIGANTE.normal, GIGANTE.sola - 0.5 * (palabras.length - 1))
  // Antes cede un poco la gigante que del todo las demás.
  const nueva =
    (!empate && probar(nadie, mayor, GIGANTE.justa, 0.25)) ||
    probar(nadie, empate ? mayor : 1.08 * GIGANTE.justa, LETRA_MINIMA, 0)
  if (!nueva) {
    const posiciones = colocar(letras(LETRA_MINIMA, 0), nadie, true) ?? nadie
    return { posiciones, ocultas: palabras.length - posiciones.size }
  }
  // Con cada una en su sitio la letra puede salir algo menor. Si sale mucho menor, por una vez se barajan.
  const quieta = antes.size > 0 && probar(antes, nueva.gigante, 0.84 * nueva.gigante, 0)
  return { posiciones: (quieta || nueva).posiciones, ocultas: 0 }
}

/** El centro es el de todas, y no el de la gigante. */
function centrar(posiciones: Posiciones, ocupadas: Caja[]) {
  const medio = (a: number[], b: number[]) => (Math.min(...a) + Math.max(...b)) / 2
  const x = medio(
    ocupadas.map(c => c.izquierda),
    ocupadas.map(c => c.derecha),
  )
  const y = medio(
    ocupadas.map(c => c.arriba),
    ocupadas.map(c => c.abajo),
  )
  for (const p of posiciones.values()) [p.x, p.y] = [p.x - x, p.y - y]
}
