/** Preguntas pegadas como texto: un bloque de líneas por pregunta, con la primera como enunciado. */
import { leerOpcion } from '#shared/vinetas'
import { type PreguntaLeida, separarAceptadas } from './pregunta'

/** «3.», «3.-», «3:» o «3 -», pero no el principio de una cuenta: «12 - 5 = ?» y «10: 2 = ?» son preguntas enteras. */
const NUMERO = /^\s*\d{1,3}(?:\s*[).]-?|[:-](?!\s+\d+\s*=)|\s+[:-](?!\s+\d))\s+/

export function* leerTexto(texto: string): Iterable<PreguntaLeida> {
  let actual: PreguntaLeida | undefined
  for (const [i, linea] of texto.split(/\r\n?|\n/).entries()) {
    const limpia = linea.trim()
    if (!limpia) {
      if (actual) yield actual
      actual = undefined
    } else if (!actual)
      actual = { linea: i + 1, titulo: linea.replace(NUMERO, ''), opciones: [], aceptadas: [] }
    else if (limpia.startsWith('='))
      for (const aceptada of separarAceptadas(limpia.slice(1))) actual.aceptadas.push(aceptada)
    else actual.opciones.push(leerOpcion(limpia))
  }
  if (actual) yield actual
}
