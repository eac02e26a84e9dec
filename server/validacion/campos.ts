/** Los campos sueltos de un documento que llega de fuera: lo que tiene arreglo se arregla sin preguntar. */
import { nanoid } from 'nanoid'
import { leerNumero } from '#shared/numeros'
import { cortar, textoLimpio } from '#shared/textos'

const MAX_ID = 40

/** No llegó, o llegó como null. */
export const falta = (x: unknown): x is undefined | null => x === undefined || x === null
/** Falta o se dejó en blanco. */
export const vacio = (x: unknown): x is undefined | null | '' => falta(x) || x === ''

export const esFinito = (x: unknown): x is number => typeof x === 'number' && Number.isFinite(x)

export const estaEntre = (x: unknown, min: number, max: number): x is number =>
  esFinito(x) && x >= min && x <= max

/** El más cercano a `x` que cabe; sumar 0 quita el signo a -0, que no sobrevive al JSON. */
export const acotar = (x: number, min: number, max: number): number => Math.min(max, Math.max(min, x)) + 0

export const numeroEntre = (x: unknown, min: number, max: number, siNo: number): number =>
  acotar(esFinito(x) ? x : siNo, min, max)

export const enteroEntre = (x: unknown, min: number, max: number, siNo: number): number =>
  acotar(Math.round(esFinito(x) ? x : siNo), min, max)

export const unoDe = <T>(lista: readonly T[], x: unknown): T | undefined => lista.find(v => v === x)

export const booleano = <T>(x: unknown, siNo: T): boolean | T => (typeof x === 'boolean' ? x : siNo)

/** Un número, o el texto de una casilla donde se escribió uno; NaN si no lo es. */
export const aNumero = (x: unknown): number =>
  typeof x === 'number' ? x : typeof x === 'string' ? leerNumero(x) : Number.NaN

/** Lo que no es una lista cuenta como una vacía. */
export const comoLista = (x: unknown): unknown[] => (Array.isArray(x) ? x : [])

/** Tal como se escribió, con sus blancos. */
export const textoHasta = (x: unknown, maximo: number, siNo = ''): string =>
  typeof x === 'string' ? cortar(x, maximo) : siNo

export function textoConAlgo(x: unknown, maximo: number): string | undefined {
  const texto = textoHasta(x, maximo)
  return texto.trim() ? texto : undefined
}

/** Con los blancos justos. */
export const lineaHasta = (x: unknown, maximo: number): string => cortar(textoLimpio(x), maximo).trimEnd()

/** Vacío si no se dio ninguno. */
export const idDado = (x: unknown): string => textoHasta(x, MAX_ID)

/** Marca una petición: el móvil la sortea, y la repite si no le llegó el acuse. Una corta la acertaría cualquiera. */
export const leerIntento = (x: unknown): string | null =>
  typeof x === 'string' && x.length >= 16 && x.length <= 64 ? x : null

/** El id dado o, si falta o ya es de otro de su lista, uno nuevo. */
export function idPropio(x: unknown, usados: Set<string>): string {
  const dado = idDado(x)
  const id = dado && !usados.has(dado) ? dado : nanoid(8)
  usados.add(id)
  return id
}

/** El mismo registro sin los campos `undefined`, que el JSON tampoco guarda. */
export const sinAusentes = <T extends object>(x: T): T =>
  Object.fromEntries(Object.entries(x).filter(([, v]) => v !== undefined)) as T
