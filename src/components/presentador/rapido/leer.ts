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
export const esTabla = (texto: string) =>
  texto
    .split('\n')
    .filter(linea => linea.trim())
    .every(linea => linea.lastIndexOf('\t') > 3)
