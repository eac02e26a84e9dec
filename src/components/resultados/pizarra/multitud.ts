/** Una pizarra con más notas de las que se leen: de casi todas se ve solo dónde están, y ninguna tapa a otra. */
import { type Punto, type ZonaPizarra, zonaDe } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import { masVotadas } from '../cifras'
import { type Caja, cajaEn, sePisan } from '../huecos'
import { aPantalla, cajaDeZona, type Ejes } from './ejes'

/** Con más no se leen todas: se ve dónde se juntan, y con ellas, las más votadas; sin votos, las primeras. */
export const MULTITUD = 60
const LEGIBLES = 5
export const legiblesDe = (notas: NotaResultado[]) => new Set(masVotadas(notas).slice(0, LEGIBLES))

/** Lo que mide cada casilla, en partes del ancho de la pantalla. */
const LADOS = [3.6, 3, 2.5, 2.1, 1.8, 1.5, 1.25, 1, 0.8, 0.6, 0.45]
const ALTO = 0.72
/** Hasta la zona de al lado. */
const MARGEN = 0.4

export interface Menudas {
  notas: NotaResultado[]
  ocupadas: Caja[]
  casilla: Medida
  sitios: Map<string, Punto>
}

/** Cada una, en la casilla libre más cercana a su sitio. Por orden de llegada: una nueva no mueve a las de antes. */
export function colocarMenudas(
  notas: NotaResultado[],
  zonas: ZonaPizarra[],
  tablero: Medida,
  ejes: Ejes,
  ocupadas: Caja[],
  antes: Menudas | null,
): Menudas {
  // Un voto no mueve a ninguna: son miles, y los votos, más.
  if (
    antes?.notas.length === notas.length &&
    antes.ocupadas.length === ocupadas.length &&
    ocupadas.every((c, i) => c === antes.ocupadas[i]) &&
    notas.every((n, i) => esLaMisma(n, antes.notas[i]))
  )
    return antes
  const deZona = notas.map(n => zonaDe(zonas, n.x, n.y))
  const partes = [...zonas, null].map(zona => ({
    zona: cajaDeZona(zona, ejes, tablero),
    suyas: notas.filter((_, i) => deZona[i] === (zona?.id ?? null)),
    ocupadas: zona ? ocupadas : [...ocupadas, ...zonas.map(z => cajaDeZona(z, ejes, tablero))],
  }))
  let menudas: Menudas = { notas, ocupadas, casilla: { ancho: 0, alto: 0 }, sitios: new Map() }
  for (const lado of LADOS) {
    const casilla = { ancho: lado, alto: ALTO * lado }
    menudas = { ...menudas, casilla, sitios: new Map() }
    const caben = partes.every(({ zona, suyas, ocupadas }) => {
      if (!suyas.length) return true
      const libres = casillas(zona, casilla).filter(c => !ocupadas.some(o => sePisan(o, cajaEn(c, casilla))))
      if (libres.length < suyas.length) return false
      for (const { id, ...nota } of suyas) {
        const en = aPantalla(nota, ejes)
        menudas.sitios.set(id, sacarCercana(libres, { x: en.x * tablero.ancho, y: en.y * tablero.alto }))
      }
      return true
    })
    if (caben) break
  }
  return menudas
}

const esLaMisma = (a: NotaResultado, b?: NotaResultado) => a.id === b?.id && a.x === b.x && a.y === b.y

function casillas(zona: Caja, { ancho, alto }: Medida): Punto[] {
  const { arriba, abajo } = zona
  const [izquierda, derecha] = [zona.izquierda + MARGEN, zona.derecha - MARGEN]
  const [columnas, filas] = [Math.floor((derecha - izquierda) / ancho), Math.floor((abajo - arriba) / alto)]
  return Array.from({ length: Math.max(0, columnas * filas) }, (_, i) => ({
    x: izquierda + ((derecha - izquierda) * ((i % columnas) + 0.5)) / columnas,
    y: arriba + ((abajo - arriba) * (Math.floor(i / columnas) + 0.5)) / filas,
  }))
}

function sacarCercana(libres: Punto[], { x, y }: Punto): Punto {
  let [cual, menor] = [0, Number.POSITIVE_INFINITY]
  for (const [i, c] of libres.entries()) {
    const lejos = (c.x - x) ** 2 + (c.y - y) ** 2
    if (lejos < menor) [cual, menor] = [i, lejos]
  }
  const casilla = libres[cual] as Punto
  libres[cual] = libres.at(-1) as Punto
  libres.pop()
  return casilla
}
