/** Las zonas de la pizarra, en la pantalla, se reparten el ancho y el alto según lo que tienen dentro: entre lo que la sala sabe de un punto y dónde se ve. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import { suma } from '../cifras'
import type { Caja } from '../huecos'

/** Los bordes de las zonas a lo largo de un lado, de 0 a 1: dónde están en la sala y dónde se ven. */
interface Eje {
  sala: number[]
  pantalla: number[]
}
export interface Ejes {
  x: Eje
  y: Eje
}

export const aPantalla = ({ x, y }: Punto, ejes: Ejes): Punto => ({
  x: estirar(x, ejes.x.sala, ejes.x.pantalla),
  y: estirar(y, ejes.y.sala, ejes.y.pantalla),
})
export const aSala = ({ x, y }: Punto, ejes: Ejes): Punto => ({
  x: estirar(x, ejes.x.pantalla, ejes.x.sala),
  y: estirar(y, ejes.y.pantalla, ejes.y.sala),
})
function estirar(v: number, de: number[], a: number[]): number {
  const i = tramoDe(v, de)
  const [desde = 0, hasta = 1, nuevoDesde = 0, nuevoHasta = 1] = [de[i], de[i + 1], a[i], a[i + 1]]
  return nuevoDesde + ((v - desde) / (hasta - desde)) * (nuevoHasta - nuevoDesde)
}
const tramoDe = (v: number, bordes: number[]) =>
  Math.max(
    0,
    bordes.findLastIndex((b, i) => b <= v && i < bordes.length - 1),
  )

/** Lo que ocupa el nombre de una zona que tiene otras encima; el de las demás queda fuera de donde se pega. */
const NOMBRE = 5

/** Donde caben las notas de una zona; sin ella, las que no están en ninguna. */
export function cajaDeZona(zona: ZonaPizarra | null, ejes: Ejes, tablero: Medida): Caja {
  const { x, y, ancho, alto, nombre } = zona ?? { x: 0, y: 0, ancho: 1, alto: 1 }
  const [a, b] = [aPantalla({ x, y }, ejes), aPantalla({ x: x + ancho, y: y + alto }, ejes)]
  return {
    izquierda: a.x * tablero.ancho,
    arriba: a.y * tablero.alto + (nombre && y > 0.01 ? NOMBRE : 0),
    derecha: b.x * tablero.ancho,
    abajo: b.y * tablero.alto,
  }
}

const bordesDe = (puntos: number[]) =>
  [0, 1, ...puntos].toSorted((a, b) => a - b).filter((p, i, todos) => !i || p - (todos[i - 1] ?? 0) > 0.002)

/** Cada zona mide lo que dice la sala. */
export function ejesIguales(zonas: ZonaPizarra[]): Ejes {
  const x = bordesDe(zonas.flatMap(z => [z.x, z.x + z.ancho]))
  const y = bordesDe(zonas.flatMap(z => [z.y, z.y + z.alto]))
  return { x: { sala: x, pantalla: x }, y: { sala: y, pantalla: y } }
}

/** Ni la más vacía se queda en menos que esta parte de lo que le tocaría. */
const MINIMO = 0.6

/** Nadie encoge porque su zona esté llena y la de al lado, vacía. */
export function ejesSegun(cosas: (Punto & { ocupa: number })[], iguales: Ejes): Ejes {
  const repartir = (lado: 'x' | 'y'): Eje => {
    const { sala } = iguales[lado]
    const mide = (i: number) => (sala[i + 1] ?? 1) - (sala[i] ?? 0)
    const llenos = sala.slice(1).map(() => 0)
    for (const c of cosas) llenos[tramoDe(c[lado], sala)] = (llenos[tramoDe(c[lado], sala)] ?? 0) + c.ocupa
    const total = suma(llenos) || 1
    const partes = llenos.map((l, i) => Math.max(MINIMO * mide(i), l / total))
    const pantalla = [0]
    for (const parte of partes) pantalla.push((pantalla.at(-1) ?? 0) + parte / suma(partes))
    return { sala, pantalla }
  }
  return { x: repartir('x'), y: repartir('y') }
}
