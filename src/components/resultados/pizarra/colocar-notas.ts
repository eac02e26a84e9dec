/** Cada nota va al sitio libre más cercano al que le dieron, que quien la pega desde su móvil no ve las demás; y todas, con la mayor letra con que caben. */
import { type Punto, type ZonaPizarra, zonaDe } from '#shared/geometria'
import type { Medida } from '@/components/ui/useMedida'
import { suma } from '../cifras'
import { acomodar, type Caja, cajaEn, ocupar, type Suelta, sitioLibre } from '../huecos'
import { aPantalla, cajaDeZona, type Ejes, ejesIguales, ejesSegun } from './ejes'
import type { EnLetras } from './papel'

/** Una nota o un grupo de ellas: dónde la dejó su gente, de 0 a 1, y lo que ocupa. */
export interface Pieza extends Punto, EnLetras {
  id: string
}
interface Puesta {
  pieza: Pieza
  /** Su centro y, con el aire que la separa de las demás, su tamaño: en partes del ancho de la pantalla, como todo aquí. */
  sitio: Punto
  caja: Caja
}
export interface Colocadas {
  letra: number
  ejes: Ejes
  puestas: Map<string, Puesta>
}

/** La misma para toda la pizarra: la mayor con la que caben todas. */
const LETRAS = [3.4, 3, 2.7, 2.4, 2.1, 2, 1.9, 1.8, 1.7, 1.6, 1.5, 1.4, 1.3, 1.2, 1.1, 1, 0.85] as const
/** Entre tantas que no se leen, las que sí no necesitan más, ni deciden lo que mide su zona. */
const ENTRE_MUCHAS = 2.7
/** Hasta aquí se lee desde la última fila: antes de que nadie cambie de sitio, encoge la letra. Más abajo, las zonas miden lo que piden sus notas. */
export const SE_LEE = 2.1

/** Cuántas maneras de repartir el sitio entre las zonas se prueban con cada letra. */
const REPARTOS = 5
/** Más llena no se consigue. */
const LLENA = 0.92

/** Entre dos notas: ahí cuelgan los votos, que crecen con la letra, y cabe el marco de la primera. */
const aireCon = (letra: number): Medida => ({
  ancho: 0.7,
  alto: Math.max(0.8, 0.5 * letra),
})
const conSuAire = ({ ancho, alto }: Pieza, letra: number): Medida => {
  const aire = aireCon(letra)
  return { ancho: letra * ancho + aire.ancho, alto: letra * alto + aire.alto }
}

/**
 * Las que ya estaban se quedan donde se están leyendo, y las nuevas van al sitio libre más cercano al suyo. Si no lo hay,
 * encogen todas donde están; y solo cuando ya no se leerían, se reparten otra vez. Null: no caben ni con la menor letra.
 */
export function colocarNotas(
  piezas: Pieza[],
  zonas: ZonaPizarra[],
  tablero: Medida,
  antes: Colocadas | null = null,
  entreMuchas = false,
): Colocadas | null {
  const llegan = antes !== null && piezas.length > antes.puestas.size
  if (antes) {
    const { ejes } = antes
    for (const letra of LETRAS.filter(l => l === antes.letra || (llegan && l < antes.letra && l >= SE_LEE))) {
      // Mover una nota, o juntarla con otra, solo descoloca, si acaso, su zona.
      const { puestas, faltan } = colocar(
        piezas,
        zonas,
        tablero,
        { letra, ejes },
        encoger(antes, letra),
        !llegan,
      )
      if (!faltan) return { letra, ejes, puestas }
    }
  }
  const todas = llegan ? [...piezas, ...porLlegar(piezas)] : piezas
  const iguales = ejesIguales(zonas)
  const mayor = antes?.letra ?? (entreMuchas ? ENTRE_MUCHAS : LETRAS[0])
  for (const letra of LETRAS.filter(l => l <= mayor)) {
    const ocupan = todas.map(p => {
      const { ancho, alto } = conSuAire(p, letra)
      return { ...p, ocupa: ancho * alto }
    })
    if (suma(ocupan.map(p => p.ocupa)) > LLENA * tablero.ancho * tablero.alto) continue
    for (let vez = 0; vez < (letra > SE_LEE ? 1 : REPARTOS); vez++) {
      const ejes = vez ? ejesSegun(ocupan, iguales) : iguales
      const { puestas, faltan } = colocar(todas, zonas, tablero, { letra, ejes })
      if (!faltan) {
        for (const { id } of todas.slice(piezas.length)) puestas.delete(id)
        return { letra, ejes, puestas }
      }
      // A la zona que no da para más, la próxima vez le toca más sitio.
      if (vez) for (const p of ocupan) if (faltan.some(f => f.id === p.id)) p.ocupa *= 1.2
    }
  }
  return llegan ? colocarNotas(piezas, zonas, tablero, null, entreMuchas) : null
}

/** Cada papel, alrededor de su centro: ninguno pisa a otro que no pisara ya. */
const encoger = ({ letra: antes, puestas }: Colocadas, letra: number): Colocadas['puestas'] =>
  letra === antes
    ? puestas
    : new Map([...puestas].map(([id, p]) => [id, { ...p, caja: cajaEn(p.sitio, conSuAire(p.pieza, letra)) }]))

/** Por cada tantas notas se guarda sitio para otra, tan grande como la mayor. */
const CADA = 6

/** Donde hay notas caerán más: si se les deja sitio ahora, no habrá que mover a todas con cada una. */
function porLlegar(piezas: Pieza[]): Pieza[] {
  const { ancho, alto } = piezas.reduce((a, b) => (b.ancho * b.alto > a.ancho * a.alto ? b : a))
  const algunas = piezas.toReversed().filter((_, i) => i % CADA === 0)
  return algunas.map(p => ({ ...p, ancho, alto, id: `${p.id} ` }))
}

interface Libre extends Suelta {
  pieza: Pieza
}

/** Con `quietas`, las que siguen igual se quedan donde están, salvo en la zona en que otra no cabría y se puede `ordenar`. Null: no caben todas. */
function colocar(
  piezas: Pieza[],
  zonas: ZonaPizarra[],
  tablero: Medida,
  { letra, ejes }: Pick<Colocadas, 'letra' | 'ejes'>,
  quietas: Colocadas['puestas'] = new Map(),
  ordenar = true,
): { puestas: Colocadas['puestas']; faltan?: Pieza[] } {
  const puestas: Colocadas['puestas'] = new Map()
  const medir = (pieza: Pieza): Libre => {
    const { x, y } = aPantalla(pieza, ejes)
    return { pieza, ...conSuAire(pieza, letra), suyo: { x: x * tablero.ancho, y: y * tablero.alto } }
  }
  const enZona = piezas.map(p => zonaDe(zonas, p.x, p.y))
  // Las que no están en ninguna, al final: caben donde las demás dejen.
  for (const zona of [...zonas, null]) {
    const suyas = piezas.filter((_, i) => enZona[i] === (zona?.id ?? null))
    let vacia = [subir(cajaDeZona(zona, ejes, tablero), aireCon(letra).alto / 2)]
    if (!zona) for (const { caja } of puestas.values()) vacia = ocupar(vacia, caja)
    const siguen = suyas.flatMap(p => {
      const quieta = quietas.get(p.id)
      return quieta && esIgual(quieta.pieza, p) ? [quieta] : []
    })
    const nuevas = suyas.filter(p => !siguen.some(q => q.pieza.id === p.id)).map(medir)
    const alLado = acomodar(
      nuevas.toSorted(lasGrandesPrimero),
      siguen.reduce((huecos, q) => ocupar(huecos, q.caja), vacia),
    )
    if (alLado) for (const quieta of siguen) puestas.set(quieta.pieza.id, quieta)
    const sitios = alLado ?? (ordenar ? apretadas(suyas.map(medir), vacia) : null)
    if (!sitios) return { puestas, faltan: suyas }
    for (const [{ pieza, ...libre }, sitio] of sitios)
      puestas.set(pieza.id, { pieza, sitio, caja: cajaEn(sitio, libre) })
  }
  return { puestas }
}

const esIgual = (a: Pieza, b: Pieza) => a.x === b.x && a.y === b.y && a.ancho === b.ancho && a.alto === b.alto

/** Todo el aire de las notas queda debajo de la última, donde cuelgan sus votos. */
const subir = (zona: Caja, y: number): Caja => ({ ...zona, arriba: zona.arriba - y, abajo: zona.abajo - y })

/** Las pequeñas caben en los huecos que dejan. */
const lasGrandesPrimero = (a: Libre, b: Libre) => b.ancho * b.alto - a.ancho * a.alto

/** En una zona llena se apilan desde arriba, y luego cada una va al hueco más cercano a su sitio que dejan las demás. */
function apretadas(libres: Libre[], huecos: Caja[]): Map<Libre, Punto> | null {
  const esquina = { x: 0, y: 0 }
  const apiladas = acomodar(
    libres.toSorted(lasGrandesPrimero).map(libre => ({ ...libre, suyo: esquina, libre })),
    huecos,
    ({ x, y }, { alto }) => 1000 * (y + alto / 2) + x,
  )
  if (!apiladas) return null
  const sitios = new Map([...apiladas].map(([{ libre }, sitio]) => [libre, sitio]))
  // Dos vueltas: las últimas dejan sitio a las primeras, y la que se suelta y vuelve encuentra el suyo.
  for (const libre of [...libres, ...libres]) {
    let quedan = huecos
    for (const [otra, sitio] of sitios) if (otra !== libre) quedan = ocupar(quedan, cajaEn(sitio, otra))
    const sitio = sitioLibre(quedan, libre)
    if (sitio) sitios.set(libre, sitio)
  }
  return sitios
}
