/** Lo que las vistas de una pizarra saben de sus notas: sitio, letra y marco de su grupo. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import { NOTA } from '#shared/pizarra'
import type { NotaResultado } from '#shared/resultados'
import { acotar, masVotadas, redondear } from '../cifras'
import { numeroDeTexto } from '../numeroDeTexto'

/** Una nota se coloca por su centro. */
const MEDIO_ANCHO = NOTA.ancho / 2
const MEDIO_ALTO = NOTA.alto / 2

export const nombreZona = (zonas: ZonaPizarra[], zonaId: string | null, sinZona: string) =>
  zonas.find(z => z.id === zonaId)?.nombre ?? sinZona

export const enCss = (parte: number) => `${parte * 100}%`

/** Hasta donde se puede llevar una nota sin que se salga. */
export const dentroDelTablero = ({ x, y }: Punto): Punto => ({
  x: acotar(x, MEDIO_ANCHO, 1 - MEDIO_ANCHO),
  y: acotar(y, MEDIO_ALTO, 1 - MEDIO_ALTO),
})

/** Lo que una nota ocupa por encima de su centro: más, si su texto pide más de dos líneas. */
export const medioAlto = ({ length }: string) => (length > 32 ? 0.16 : length > 20 ? 0.13 : 0.1)

/** Donde se pinta: algo más adentro, que la nota va girada. */
export function sitioVisible({ x, y }: Punto, texto: string, aumento: number): Punto {
  const [ancho, alto] = [0.085 * aumento, medioAlto(texto) * aumento]
  return { x: acotar(x, ancho, 1 - ancho), y: acotar(y, alto, 1 - alto) }
}

export const enMilesimas = ({ x, y }: Punto): Punto => ({
  x: redondear(x, 3),
  y: redondear(y, 3),
})

/** Si soltar una nota en `a` es ponerla encima de la que está en `b`. */
export const estaEncima = (a: Punto, b: Punto, aumento: number) =>
  Math.abs(a.x - b.x) < 1.2 * MEDIO_ANCHO * aumento && Math.abs(a.y - b.y) < 1.2 * MEDIO_ALTO * aumento

/** El rectángulo que abraza unas notas y deja sitio arriba para el nombre del grupo. */
export function marcoGrupo(notas: Punto[]) {
  const [xs, ys] = [notas.map(n => n.x), notas.map(n => n.y)]
  return {
    x1: Math.max(0, Math.min(...xs) - MEDIO_ANCHO - 0.03),
    x2: Math.min(1, Math.max(...xs) + MEDIO_ANCHO + 0.03),
    y1: Math.max(0, Math.min(...ys) - MEDIO_ALTO - 0.08),
    y2: Math.min(1, Math.max(...ys) + MEDIO_ALTO + 0.05),
  }
}

export const estaDentro = ({ x, y }: Punto, { x1, x2, y1, y2 }: ReturnType<typeof marcoGrupo>) =>
  x >= x1 && x <= x2 && y >= y1 && y <= y2

/** Con más no se leen todas: se ve dónde se juntan, y encima, las más votadas. */
const MULTITUD = 60
const LEGIBLES = 5
/** Lo que mide una que no se lee, en partes de una que sí. */
export const MENUDA = 0.25
export function esMenuda(notas: NotaResultado[]): (nota: NotaResultado) => boolean {
  if (notas.length <= MULTITUD) return () => false
  const legibles = new Set(masVotadas(notas).slice(0, LEGIBLES))
  return nota => !nota.votos || !legibles.has(nota)
}

/** Cada nota, un poco torcida y siempre igual: de -3 a 3 grados. */
export const anguloNota = (id: string) => (Math.abs(numeroDeTexto(id) | 0) % 7) - 3

/** La letra mayor con que el texto cabe en cuatro líneas sin partir palabras, en partes del ancho de la pizarra. */
export function letraNota(texto: string) {
  const palabraLarga = Math.max(1, ...texto.split(/\s+/).map(p => p.length))
  return acotar(Math.min(22 / palabraLarga, 68 / texto.length), 1.5, 2.5)
}
