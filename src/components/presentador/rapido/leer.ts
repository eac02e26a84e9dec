/** De un archivo elegido a su texto. */

export const esHojaDeCalculo = (nombre: string) => /\.(xlsx|xls|ods|numbers)$/i.test(nombre)

/** Lo que no es UTF-8 lo ha guardado una hoja de cálculo de Windows, con sus propias tildes. */
export function decodificar(datos: ArrayBuffer): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(datos)
  } catch {
    return new TextDecoder('windows-1252').decode(datos)
  }
}
