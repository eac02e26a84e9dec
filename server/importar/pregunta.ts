/** De una pregunta leída, venga de un texto o de un CSV, a la diapositiva que le toca. */
import { nanoid } from 'nanoid'
import { MAX_LETRAS, MAX_OPCIONES } from '#shared/limites'
import { cortar, normalizarTexto, type Registro } from '#shared/textos'
import type { OpcionLeida } from '#shared/vinetas'

const VERDADERO = ['verdadero', 'true', 'v', 'cierto', 'si']
const FALSO = ['falso', 'false', 'f', 'no']

/** Señalan una respuesta correcta de una forma que aquí no se lee. */
const OTRAS_MARCAS = [
  /[✓✔✅☑√]|\*$/, // «Lima ✓», «Lima*»
  /[([{>→←–-]\s*(?:(?:es|la|respuesta)\s+)*correct/i, // «Lima (correcta)», «Lima <-- es la correcta»
  /\S\s*(?:<-+|←)\s*(?:$|est?[ae]?\b|la\b)/i, // «Lima ←», «Lima <-- esta»
  /^(?:r\.?\s*|(?:rp?ta|resp(?:uestas?)?|sol(?:uci[oó]n(?:es)?)?|correct[ao]?s?|ans(?:wers?)?|clave)\b[^:]{0,20}):/i, // «R: b»
  /^la (?:respuesta|correcta)\b.*\bes\b/i, // «La respuesta correcta es la b»
]
/** Encabeza las de todo un examen, vayan en su línea o debajo. */
const SOLUCIONES =
  /^(?:soluciones|solucionario|respuestas|answers|claves?)(?: correctas| de respuestas)?\s*(?::|\d|$)/i

export interface PreguntaLeida {
  /** Donde empieza, desde 1. */
  linea: number
  titulo: string
  opciones: OpcionLeida[]
  /** Lo que se da por bueno cuando hay que escribir. */
  aceptadas: string[]
  /** Entre sus opciones hay una que parece otra pregunta. */
  otraDentro?: boolean
}

/** Lo que se da por bueno, con «|» entre una forma de escribirlo y otra. */
export const separarAceptadas = (texto: string): string[] =>
  texto
    .split('|')
    .map(a => a.trim())
    .filter(Boolean)

/** Para comparar celdas y opciones. De más allá no se guarda nada, y medio millón de letras tardan. */
export const comparable = (texto: string): string => normalizarTexto(texto.slice(0, MAX_LETRAS.titulo))

/** Sin normalizar aún; null si no hay pregunta. Lo que cambia o se pierde queda en `avisos`. */
export function construir(p: PreguntaLeida, avisos: string[]): Registro | null {
  const avisar = (aviso: string) => avisos.push(`Línea ${p.linea}: ${aviso}`)
  const titulo = p.titulo.trim()
  if (!titulo) {
    avisar('falta el texto de la pregunta; se ha saltado.')
    return null
  }
  if (titulo.length > MAX_LETRAS.titulo)
    avisar(`la pregunta era muy larga y se ha recortado a ${MAX_LETRAS.titulo} caracteres.`)
  if (p.otraDentro) avisar('parece llevar dentro otra pregunta. Deja una línea en blanco entre una y otra.')

  const opciones = p.opciones.map(o => ({ texto: o.texto.trim(), correcta: o.correcta })).filter(o => o.texto)
  if (p.aceptadas.length) {
    if (opciones.length)
      avisar('mezcla opciones y respuestas «=»; se usan las respuestas «=» (pregunta para escribir).')
    return escribir(titulo, p.aceptadas)
  }
  const [unica] = opciones
  if (unica?.correcta && opciones.length === 1) return escribir(titulo, [unica.texto])
  // Tras una línea en blanco, la solución parece otra pregunta.
  const escritas = opciones.length || titulo.includes('?') ? opciones.map(o => o.texto) : [titulo]
  const delatora = SOLUCIONES.test(titulo)
    ? titulo
    : escritas.find(texto => OTRAS_MARCAS.some(marca => marca.test(texto)))
  if (delatora)
    avisar(
      `«${cortar(delatora, 60)}» parece decir cuál es la correcta, y la sala lo leería. Quítalo y pon «*» delante de la buena.`,
    )
  if (opciones.length < 2) {
    if (unica) avisar('solo tiene una opción; se ha creado como pregunta abierta.')
    return { tipo: 'abierta', titulo }
  }
  if (opciones.length > MAX_OPCIONES)
    avisar(`tiene ${opciones.length} opciones y el máximo es ${MAX_OPCIONES}; se han quitado las últimas.`)
  return elegir(titulo, opciones.slice(0, MAX_OPCIONES))
}

const escribir = (titulo: string, aceptadas: string[]): Registro => ({
  tipo: 'escribe',
  titulo,
  aceptadas,
  maxCaracteres: aceptadas.reduce((largo, a) => Math.max(largo, a.length), 20),
})

function elegir(titulo: string, leidas: OpcionLeida[]): Registro {
  const correcta = leidas.length === 2 ? verdaderoOFalso(leidas) : null
  if (correcta !== null) return { tipo: 'verdadero_falso', titulo, correcta }
  const opciones = leidas.map(({ texto, correcta }) => ({ id: nanoid(8), texto, correcta }))
  const correctas = opciones.filter(o => o.correcta).map(o => o.id)
  return correctas.length
    ? { tipo: 'eleccion', titulo, opciones, correctas, multiple: correctas.length > 1 }
    : { tipo: 'sondeo', titulo, opciones, multiple: false }
}

/** Cuál es la buena entre «sí» y «no», o como se hayan escrito; null si no es eso. */
function verdaderoOFalso(opciones: OpcionLeida[]): boolean | null {
  const buena = opciones.find(o => o.correcta)
  const mala = opciones.find(o => !o.correcta)
  if (!buena || !mala) return null
  const [dicho, otro] = [comparable(buena.texto), comparable(mala.texto)]
  if (VERDADERO.includes(dicho) && FALSO.includes(otro)) return true
  return FALSO.includes(dicho) && VERDADERO.includes(otro) ? false : null
}
