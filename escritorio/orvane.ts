/** Los datos de cuando la aplicación se llamaba Orvane pasan a la de ahora una vez, enteros o nada. */
import { closeSync, copyFileSync, existsSync, fsyncSync, openSync, renameSync, rmSync } from 'node:fs'
import { join } from 'node:path'

/** El archivo principal va el último: mientras falte, no se ha traído nada. */
const PARTES = ['-wal', '-shm', '']

export function traerDatosDeOrvane(programas: string, datos: string) {
  const antes = join(programas, 'Orvane', 'orvane.db')
  const ahora = join(datos, 'velmot.db')
  if (existsSync(ahora) || !existsSync(antes)) return
  const copia = (parte: string) => `${ahora}${parte}.copia`
  const traidas = PARTES.filter(parte => existsSync(antes + parte))
  try {
    for (const parte of traidas) copiar(antes + parte, copia(parte))
    // Uno de una vez que quedó a medias estropearía el archivo al que no pertenece.
    for (const parte of PARTES) rmSync(ahora + parte, { force: true })
    for (const parte of traidas) renameSync(copia(parte), ahora + parte)
  } catch (e) {
    throw new Error(`No se han podido traer los datos de Orvane: ${(e as Error).message}`)
  } finally {
    for (const parte of PARTES) rmSync(copia(parte), { force: true })
  }
}

/** Hasta el disco, para que un corte de luz no deje uno vacío con su nombre definitivo. */
function copiar(de: string, a: string) {
  copyFileSync(de, a)
  const archivo = openSync(a, 'r+')
  fsyncSync(archivo)
  closeSync(archivo)
}
