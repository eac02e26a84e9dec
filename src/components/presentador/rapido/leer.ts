/** De lo que alguien trae, pegado o en un archivo, a lo que se puede importar. */

export const esHojaDeCalculo = (nombre: string) => /\.(xlsx|xls|ods|numbers)$/i.test(nombre)

/**
 * Lo que no es UTF-8 lo ha guardado una hoja de cálculo de Windows: como «texto Unicode», o con sus propias tildes.
 * Lo que no es texto, como un documento de Word, no se lee.
 */
export function decodificar(datos: ArrayBuffer): string {
  const [primero, segundo] = new Uint8Array(datos)
  const texto =
    primero === 0xff && segundo === 0xfe ? new TextDecoder('utf-16le').decode(datos) : deUnByte(datos)
  if (texto.includes('\0')) throw new Error('binario')
  return texto
}

function deUnByte(datos: ArrayBuffer): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(datos)
  } catch {
    return new TextDecoder('windows-1252').decode(datos)
  }
}

/** Celdas copiadas de una hoja de cálculo. En un documento, el tabulador solo va tras el número o la viñeta. */
export function esTabla(texto: string): boolean {
  const lineas = texto.split(/\r?\n/).filter(linea => linea.trim())
  return lineas.length > 0 && lineas.every(linea => /^.{4,}\t|\t.*\t/.test(linea))
}

const NUMERADA = /^\s*\d{1,3}\s*[).:-]\s/

/** Un examen copiado de un documento no deja líneas en blanco, pero numera sus preguntas: se separan por el número. */
export function separarPreguntas(texto: string): string {
  const lineas = texto.trim().split(/\r?\n/)
  const numeradas = lineas.flatMap((linea, i) => (NUMERADA.test(linea) ? [i] : []))
  // Dos números seguidos son opciones, no preguntas
  const conOpciones = numeradas.every((i, k) => i !== (numeradas[k - 1] ?? -2) + 1)
  if (numeradas[0] !== 0 || !numeradas[1] || !conOpciones || lineas.some(l => !l.trim())) return texto
  return lineas.map((linea, i) => (i && NUMERADA.test(linea) ? `\n${linea}` : linea)).join('\n')
}
