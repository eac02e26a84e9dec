/** Preguntas en CSV, una por fila: enunciado, opciones y, en la última celda, cuál es la correcta. */
import { pausa } from '../aforo/pausas'
import { comparable, type PreguntaLeida, separarAceptadas } from './pregunta'

const CABECERAS = ['pregunta', 'preguntas', 'question', 'titulo', 'enunciado']
const ENTRE_COLUMNAS = /\sy\s|[\s,;+/|&]/i
const TROZOS = /\r\n|["\r\n;,\t]|[^"\r\n;,\t]+/g
const SALTOS = ['\n', '\r\n', '\r']
type Separador = ';' | ',' | '\t'

interface Fila {
  /** Donde empieza, desde 1. */
  linea: number
  celdas: string[]
}
/** Ninguna pregunta tiene tantas. De más, solo cuenta la última, que dice la correcta. */
const MAX_CELDAS = 50
/** Se miran así de seguidos antes de preguntar si toca dejar pasar a las salas. */
const TROZOS_SEGUIDOS = 1000

/** De una en una: los avisos de cada pregunta van seguidos. */
export async function* leerPreguntasCsv(texto: string, avisos: string[]): AsyncIterable<PreguntaLeida> {
  let primera = true
  for await (const fila of leerCsv(texto, detectarSeparador(texto))) {
    const esCabecera = primera && CABECERAS.includes(comparable(fila.celdas[0] ?? ''))
    if (!esCabecera) yield leerFila(fila, avisos)
    primera = false
  }
}

function leerFila({ linea, celdas }: Fila, avisos: string[]): PreguntaLeida {
  const [titulo = '', ...resto] = celdas.map(c => c.trim())
  const correcta = resto.pop() ?? ''
  if (!resto.some(Boolean)) return { linea, titulo, opciones: [], aceptadas: separarAceptadas(correcta) }

  const avisar = (aviso: string) => avisos.push(`Línea ${linea}: ${aviso}`)
  const correctas = indicesCorrectas(correcta) ?? columnaDe(correcta, resto)
  if (!correctas)
    avisar(
      `no entendemos la correcta «${correcta}» (usa el número o la letra de la opción); se ha creado como sondeo.`,
    )
  for (const columna of correctas ?? [])
    if (!resto[columna - 1]) avisar(`la correcta ${columna} no corresponde a ninguna opción; se ignora.`)
  const opciones = resto.map((texto, i) => ({ texto, correcta: correctas?.includes(i + 1) ?? false }))
  return { linea, titulo, opciones, aceptadas: [] }
}

/** Las columnas que nombra una celda como «2», «b» o «1 y 3», desde 1; null si no se entiende. */
export function indicesCorrectas(celda: string): number[] | null {
  const piezas = celda.split(ENTRE_COLUMNAS).filter(Boolean)
  if (!piezas.every(p => /^[1-9a-f]$/i.test(p))) return null
  return [...new Set(piezas.map(p => (/\d/.test(p) ? Number(p) : p.toLowerCase().charCodeAt(0) - 96)))]
}

/** La columna en que está escrita la opción entera; null si en ninguna. */
function columnaDe(correcta: string, textos: string[]): number[] | null {
  const buscada = comparable(correcta)
  const i = textos.findIndex(texto => comparable(texto) === buscada)
  return i < 0 ? null : [i + 1]
}

/** El que más sale en la primera línea escrita, sin contar lo que va entre comillas. */
export function detectarSeparador(texto: string): Separador {
  const escrito = Math.max(0, texto.search(/\S/))
  const [primera = ''] = texto.slice(texto.lastIndexOf('\n', escrito) + 1).split('\n', 1)
  const cuenta = { ';': 0, ',': 0, '\t': 0 }
  let entreComillas = false
  for (const c of primera) {
    if (c === '"') entreComillas = !entreComillas
    else if (!entreComillas && (c === ';' || c === ',' || c === '\t')) cuenta[c]++
  }
  if (cuenta['\t'] > 0 && cuenta['\t'] >= Math.max(cuenta[';'], cuenta[','])) return '\t'
  return cuenta[','] > cuenta[';'] ? ',' : ';'
}

function poner({ celdas }: Fila, celda: string) {
  celdas[Math.min(celdas.length, MAX_CELDAS - 1)] = celda
}

/** Sin las filas en blanco. Entre comillas caben separadores, saltos de línea y, dobles, las propias comillas. */
export async function* leerCsv(texto: string, separador: Separador): AsyncIterable<Fila> {
  let linea = 1
  let fila: Fila = { linea, celdas: [] }
  let celda = ''
  let entreComillas = false
  let recienCerradas = false
  /** Nada escrito en la celda: aún pueden abrirse comillas. */
  let enBlanco = true
  let seguidos = 0

  for (const [trozo] of texto.replace(/^\uFEFF/, '').matchAll(TROZOS)) {
    if (++seguidos % TROZOS_SEGUIDOS === 0) await pausa()
    const comillas = trozo === '"'
    const dobles = comillas && recienCerradas
    recienCerradas = comillas && entreComillas
    if (recienCerradas) entreComillas = false
    else if (comillas && (dobles || enBlanco)) {
      celda = dobles ? `${celda}"` : ''
      enBlanco = !dobles
      entreComillas = true
    } else if (!entreComillas && (trozo === separador || SALTOS.includes(trozo))) {
      poner(fila, celda)
      celda = ''
      enBlanco = true
      if (trozo === separador) continue
      linea++
      if (fila.celdas.some(c => c.trim())) yield fila
      fila = { linea, celdas: [] }
    } else {
      if (trozo.endsWith('\n')) linea++
      celda += trozo
      enBlanco &&= !trozo.trim()
    }
  }
  poner(fila, celda)
  if (fila.celdas.some(c => c.trim())) yield fila
}
