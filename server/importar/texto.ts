/** Preguntas pegadas como texto: un bloque de líneas por pregunta, con la primera como enunciado. */
import { leerOpcion } from '#shared/vinetas'
import { type PreguntaLeida, separarAceptadas } from './pregunta'

/** «3.», «3.-», «3:» o «3 -», pero no el principio de una cuenta: «12 - 5 = ?» y «10: 2 = ?» son preguntas enteras. */
const NUMERO = /^\s*\d{1,3}(?:\s*[).]-?|[:-](?!\s+\d+\s*=)|\s+[:-](?!\s+\d))\s+/
/** «2. ¿…?» o «2) ¿…?», pero no «2.5». */
const CON_NUMERO = /^\d{1,3}[).](?!\d)/
const CON_LETRA_O_GUION = /^([a-f][).]|[-–•])/i

export function* leerTexto(texto: string): Iterable<PreguntaLeida> {
  let actual: PreguntaLeida | undefined
  let conLetraOGuion = false
  for (const [i, linea] of texto.split(/\r\n?|\n/).entries()) {
    const limpia = linea.trim()
    if (!limpia) {
      if (actual) yield actual
      actual = undefined
    } else if (!actual) {
      actual = { linea: i + 1, titulo: linea.replace(NUMERO, ''), opciones: [], aceptadas: [] }
      conLetraOGuion = false
    } else if (limpia.startsWith('='))
      for (const aceptada of separarAceptadas(limpia.slice(1))) actual.aceptadas.push(aceptada)
    else {
      if (conLetraOGuion && CON_NUMERO.test(limpia)) actual.otraDentro = true
      conLetraOGuion ||= CON_LETRA_O_GUION.test(limpia)
      actual.opciones.push(leerOpcion(limpia))
    }
  }
  if (actual) yield actual
}
