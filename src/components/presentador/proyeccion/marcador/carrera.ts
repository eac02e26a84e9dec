/** La carrera del marcador: qué filas hay, dónde están y de dónde viene cada una. Mide partes del ancho del lienzo. */
import type { EntradaMarcador } from '#shared/puntuacion'

export const FILAS = 8
/** Lo que ocupa la lista entera. */
export const ALTO = 39.3
/** Donde esperan, y adonde caen, quienes no están en la lista. */
const FUERA = 5

export interface Fila {
  entrada: EntradaMarcador
  /** Su sitio en la lista, desde 0. Quien la deja sigue en el que tenía hasta que lo tapan. */
  sitio: number
  /** Sin él, no estaba. */
  venia: number | undefined
  /** Los puntos que tenía. */
  desde: number
  sale: boolean
}

export interface Carrera {
  filas: Fila[]
  /** Cuántos van en cabeza: si nadie tiene puntos, ninguno. */
  lideres: number
  /** Quien iba en cabeza ya lo hacía en solitario. */
  reinaba: boolean
  /** La primera de la partida: todos salen de la misma línea, por orden alfabético. */
  primera: boolean
}

export function prepararCarrera(ahora: EntradaMarcador[], antes: EntradaMarcador[] = ahora): Carrera {
  const mejor = ahora[0]?.puntos ?? 0
  const lideres = mejor > 0 && ahora[0]?.posicion === 1 ? ahora.filter(f => f.puntos === mejor).length : 0
  const primera = !antes.some(f => f.puntos > 0)
  const todosEmpatan = ahora.every(f => f.puntos === mejor)
  const previas = todosEmpatan
    ? ahora
    : primera
      ? ahora.toSorted((a, b) => a.apodo.localeCompare(b.apodo, 'es'))
      : antes.slice(0, FILAS)
  const puntosDe = new Map(antes.map(f => [f.participanteId, f.puntos]))
  const venianDe = new Map(previas.map((f, i) => [f.participanteId, i]))
  const siguen = new Set(ahora.map(f => f.participanteId))
  const fila = (entrada: EntradaMarcador, sitio: number, sale = false): Fila => {
    const venia = venianDe.get(entrada.participanteId)
    // Quien llega de fuera lo hace ya con sus puntos: nadie los vio crecer.
    const desde = venia === undefined ? entrada.puntos : (puntosDe.get(entrada.participanteId) ?? 0)
    return { entrada, sitio, venia, desde, sale }
  }
  const salen = previas.flatMap((f, i) => (siguen.has(f.participanteId) ? [] : fila(f, i, true)))
  const reinaba = !primera && antes[0]?.posicion === 1 && antes[0].puntos > (antes[1]?.puntos ?? 0)
  return { filas: [...ahora.map((f, i) => fila(f, i)), ...salen], lideres, reinaba, primera }
}

interface Medidas {
  alto: number
  trono: number
  letra: number
  letraLider: number
  /** El centro de cada sitio. */
  centro: (sitio: number) => number
  /** Y el de las filas que salen iguales, sin trono. */
  igual: (sitio: number) => number
}

/** Pocas personas llenan la pared como muchas. Quien va en cabeza en solitario tiene un trono, más alto que las demás. */
export function medir(n: number, conTrono: boolean, total: number): Medidas {
  const entre = n < 4 ? 1.5 : n < 6 ? 1 : 0.6
  const libre = total - entre * (n - 1)
  const crece = Math.min(1.4, Math.max(1, total / ALTO))
  const mayor = crece * (n > 2 ? 10.6 : conTrono ? 14 : 19)
  const demas = conTrono ? Math.max((libre - 2.8) / n, Math.min(5, libre / (n + 0.56))) : libre / n
  const alto = Math.min(mayor, demas)
  const trono = conTrono ? alto + Math.min(2.8, 0.56 * alto) : alto
  const usado = trono + (n - 1) * (alto + entre)
  const arriba = (total - usado) / 2
  const letras = [2.7, 3.4, 4.4, 5.6, 7]
  const tamano = alto < 5 ? 0 : alto < 8 ? 1 : alto < 12 ? 2 : 3
  const fuera = total + FUERA
  return {
    alto,
    trono,
    letra: letras[tamano] ?? 0,
    letraLider: letras[conTrono ? tamano + 1 : tamano] ?? 0,
    centro(sitio) {
      if (sitio >= n) return fuera
      return arriba + (sitio ? trono + entre + (sitio - 1) * (alto + entre) + alto / 2 : trono / 2)
    },
    igual: sitio => arriba + ((sitio + 0.5) * usado) / n,
  }
}

/** Dónde queda una fila, de dónde viene y qué le pasa por el camino. `lideres` son quienes comparten el trono. */
export function colocar(f: Fila, { reinaba, primera, filas }: Carrera, lideres: number, medidas: Medidas) {
  const { centro, igual } = medidas
  const n = filas.filter(x => !x.sale).length
  const { venia, sale } = f
  const lider = !sale && f.sitio < lideres
  const deReinar = lideres === 1 && reinaba && venia === 0
  const destronada = deReinar && !lider
  // Del trono nadie se va tapado: baja hasta salir de la lista.
  const queda = centro(destronada && sale ? n : f.sitio)
  const salia = venia === undefined ? centro(n) : primera ? igual(venia) : centro(venia)
  return {
    queda,
    /** Desde donde queda hasta donde estaba, y hasta el pie del trono. */
    viene: salia - queda,
    pie: centro(Math.min(1, n - 1)) - queda,
    marcas: {
      lider,
      sigue: deReinar && lider,
      suma: f.entrada.puntos > f.desde,
      nueva: venia === undefined,
      sale: sale && !destronada,
      adelanta: !sale && (venia === undefined || f.sitio < venia),
      destronada,
    },
  }
}

/** Hasta esta diferencia, en partes de la fila más larga, dos barras miden lo mismo: menos parece una errata. */
const PARECIDAS = 0.03

/**
 * Lo que mide cada barra, en partes de la más larga posible. En todas caben su nombre y su cifra, y nadie que tenga
 * menos puntos tiene más barra.
 */
export function largos(filas: { puntos: number; cabe: number }[], tope: number): number[] {
  const medidas = filas.map(({ puntos }) => {
    const cabe = Math.max(...filas.filter(f => f.puntos <= puntos).map(f => f.cabe))
    return Math.min(1, Math.max(cabe, tope > 0 ? puntos / tope : 1))
  })
  let ultima = Number.POSITIVE_INFINITY
  const iguales = new Map<number, number>()
  for (const medida of medidas.toSorted((a, b) => b - a)) {
    if (ultima - medida >= PARECIDAS) ultima = medida
    iguales.set(medida, ultima)
  }
  return medidas.map(medida => iguales.get(medida) ?? medida)
}
