/** Una pizarra con más notas de las que se leen: de casi todas se ve solo dónde están, y ninguna tapa a otra. */
import { type Punto, type ZonaPizarra, zonaDe } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import { acotar, masVotadas } from '../cifras'
import { type Caja, cajaEn, sePisan } from '../huecos'
import { aPantalla, cajaDeZona, type Ejes } from './ejes'

/** Con más no se leen todas: se ve dónde se juntan, y con ellas, las más votadas; sin votos, las primeras. */
export const MULTITUD = 60
const LEGIBLES = 5
export const legiblesDe = (notas: NotaResultado[]) => new Set(masVotadas(notas).slice(0, LEGIBLES))

/** Lo que mide cada casilla, en partes del ancho de la pantalla. */
const LADOS = [3.6, 3, 2.5, 2.1, 1.8, 1.5, 1.25, 1, 0.8, 0.6, 0.45, 0.3, 0.2]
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
    const rejillas = partes.map(({ zona, suyas, ocupadas }) => ({
      suyas,
      ...enRejilla(zona, casilla, ocupadas),
    }))
    if (rejillas.some(({ suyas, libres }) => suyas.length > libres.size)) continue
    for (const { suyas, sacarCercana } of rejillas)
      for (const { id, ...nota } of suyas) {
        const { x, y } = aPantalla(nota, ejes)
        menudas.sitios.set(id, sacarCercana({ x: x * tablero.ancho, y: y * tablero.alto }))
      }
    break
  }
  return menudas
}

const esLaMisma = (a: NotaResultado, b?: NotaResultado) => a.id === b?.id && a.x === b.x && a.y === b.y

/** Las casillas libres de una zona, cada una con su número y su centro. */
function enRejilla(zona: Caja, casilla: Medida, ocupadas: Caja[]) {
  const [izquierda, arriba] = [zona.izquierda + MARGEN, zona.arriba]
  const [largo, alto] = [zona.derecha - MARGEN - izquierda, zona.abajo - arriba]
  const columnas = Math.max(0, Math.floor(largo / casilla.ancho))
  const filas = Math.max(0, Math.floor(alto / casilla.alto))
  const libres = new Map<number, Punto>()
  for (let i = 0; i < columnas * filas; i++) {
    const x = izquierda + (largo * ((i % columnas) + 0.5)) / columnas
    const y = arriba + (alto * (Math.floor(i / columnas) + 0.5)) / filas
    const caja = cajaEn({ x, y }, casilla)
    if (!ocupadas.some(o => sePisan(o, caja))) libres.set(i, { x, y })
  }

  /** Alrededor de ese punto, en vueltas cada vez mayores. */
  function sacarCercana({ x, y }: Punto): Punto {
    const columna = acotar(Math.floor((columnas * (x - izquierda)) / largo), 0, columnas - 1)
    const fila = acotar(Math.floor((filas * (y - arriba)) / alto), 0, filas - 1)
    for (let vuelta = 0; ; vuelta++)
      for (let f = Math.max(0, fila - vuelta); f <= Math.min(filas - 1, fila + vuelta); f++) {
        const paso = Math.abs(f - fila) === vuelta ? 1 : 2 * vuelta
        for (let c = columna - vuelta; c <= columna + vuelta; c += paso) {
          const centro = c >= 0 && c < columnas && libres.get(f * columnas + c)
          if (!centro) continue
          libres.delete(f * columnas + c)
          return centro
        }
      }
  }
  return { libres, sacarCercana }
}
