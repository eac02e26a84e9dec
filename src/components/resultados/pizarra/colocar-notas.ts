/** Dónde y cómo de grande se ve cada nota sin tapar a otra: quien la pega desde su móvil no sabe dónde están las demás. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import { acotar } from '../cifras'
import { medioAlto, sitioVisible } from './notas'

type Nota = Pick<NotaResultado, 'id' | 'x' | 'y' | 'texto' | 'zonaId'>
interface Colocadas {
  aumento: number
  sitios: Map<string, Punto>
}

/** Pocas notas se escriben más grandes: tanto como puedan sin moverse ni tapar el nombre de su zona. */
const GRANDES = [2, 1.75, 1.5, 1.25]
/** Las demás se apartan, y si ni así caben, encogen. */
const NORMALES = [1, 0.9, 0.8, 0.7, 0.6]

const ANCHO = 0.15
/** Lo que ocupa el nombre de una zona, encima de sus notas, y cada una de sus letras. */
const NOMBRE = 0.1
const LETRA = 0.016
/** De borde a borde de una zona, entre cuántos sitios se busca uno libre. */
const COLUMNAS = 25
const FILAS = 17
/** Tapar una nota entera es peor que llevarla de punta a punta. */
const TAPAR = 20

export function colocarNotas(notas: Nota[], zonas: ZonaPizarra[], puedenCrecer = true): Colocadas {
  const masAlta = Math.max(0, ...notas.map(n => medioAlto(n.texto)))
  const enZona = Math.min(...zonas.map(z => Math.min(z.ancho / 0.2, (z.alto / 2 - 0.12) / masAlta)))
  if (puedenCrecer)
    for (const aumento of GRANDES.filter(a => a <= enZona)) {
      const { sitios, apartadas } = repartir(notas, zonas, aumento)
      if (!apartadas) return { aumento, sitios }
    }
  let ultimo: Colocadas = { aumento: 1, sitios: new Map() }
  for (const aumento of NORMALES) {
    const { sitios, tapado } = repartir(notas, zonas, aumento)
    ultimo = { aumento, sitios }
    if (tapado < 0.2) break
  }
  return ultimo
}

/**
 * Cada una, en su sitio o en el más cercano de su zona en que tape menos. Van por orden de llegada: una nota nueva no
 * mueve las que ya se están leyendo.
 */
function repartir(notas: Nota[], zonas: ZonaPizarra[], aumento: number) {
  const ancho = ANCHO * aumento
  const puestas = nombresEntreNotas(zonas)
  /** Cuántas notas enteras haría lo que tapa y lo que le tapan. */
  const tapa = (x: number, y: number, alto: number) => {
    let parte = 0
    for (const p of puestas) {
      const [dx, dy] = [p.ancho + ancho / 2 - Math.abs(p.x - x), p.alto + alto - Math.abs(p.y - y)]
      if (dx > 0 && dy > 0) parte += (dx * dy) / (ancho * 2 * alto)
    }
    return parte
  }
  const sitios = new Map<string, Punto>()
  let [apartadas, tapado] = [0, 0]
  for (const { id, texto, zonaId, ...nota } of notas) {
    const alto = medioAlto(texto) * aumento
    const suyo = sitioVisible(nota, texto, aumento)
    let sitio: Punto = suyo
    let menor = TAPAR * tapa(suyo.x, suyo.y, alto)
    if (menor > 0) {
      apartadas++
      const zona = zonas.find(z => z.id === zonaId) ?? { x: 0, y: 0, ancho: 1, alto: 1 }
      const nombre = Math.min(NOMBRE, zona.alto / 4)
      for (let i = 0; i < COLUMNAS * FILAS; i++) {
        const x = entre(zona.x, zona.ancho, ancho / 2, (i % COLUMNAS) / (COLUMNAS - 1))
        const y = entre(zona.y + nombre, zona.alto - nombre, alto, Math.floor(i / COLUMNAS) / (FILAS - 1))
        const lejos = Math.hypot(x - suyo.x, y - suyo.y)
        if (lejos >= menor) continue
        const coste = lejos + TAPAR * tapa(x, y, alto)
        if (coste < menor) [sitio, menor] = [{ x, y }, coste]
      }
      tapado += tapa(sitio.x, sitio.y, alto)
    }
    puestas.push({ ...sitio, ancho: ancho / 2, alto })
    sitios.set(id, sitio)
  }
  return { sitios, apartadas, tapado }
}

/** Los de las zonas de abajo tapan lo que tengan debajo; los demás quedan fuera del tablero. Por su centro, y la mitad de lo que miden. */
const nombresEntreNotas = (zonas: ZonaPizarra[]) =>
  zonas
    .filter(z => z.y > 0 && z.nombre)
    .map(z => {
      const [ancho, alto] = [Math.min(z.ancho, LETRA * z.nombre.length) / 2, Math.min(NOMBRE, z.alto / 4) / 2]
      return { x: z.x + ancho, y: z.y + alto, ancho, alto }
    })

/** Un punto entre dos bordes; lo que mide dos veces `medio` no se sale de ellos, si cabe. */
const entre = (desde: number, largo: number, medio: number, parte: number) =>
  desde + acotar(medio, 0, largo / 2) + parte * Math.max(0, largo - 2 * medio)
