import { type CambiosCarpeta, COLORES_CARPETA, type ColorCarpeta, MAX_NOMBRE_CARPETA } from '#shared/carpetas'
import { contarLetras, esRegistro, textoLimpio } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { unoDe } from './campos'

/** Una carpeta nueva exige nombre y va al final; con `parcial`, lo que falta en `x` no cambia. */
export function normalizarCarpeta(x: unknown, parcial = false): CambiosCarpeta {
  if (!esRegistro(x)) throw new ErrorValidacion('Faltan los datos de la carpeta.')
  const cambios: CambiosCarpeta = {}
  if (!parcial || 'nombre' in x) cambios.nombre = leerNombre(x.nombre)
  if ('color' in x) cambios.color = leerColor(x.color)
  if (parcial && 'orden' in x) cambios.orden = leerOrden(x.orden)
  return cambios
}

function leerNombre(x: unknown): string {
  const nombre = textoLimpio(x)
  if (!nombre) throw new ErrorValidacion('Ponle un nombre a la carpeta.')
  if (contarLetras(nombre, MAX_NOMBRE_CARPETA) > MAX_NOMBRE_CARPETA)
    throw new ErrorValidacion(`El nombre de la carpeta puede tener hasta ${MAX_NOMBRE_CARPETA} letras.`)
  return nombre
}

function leerColor(x: unknown): ColorCarpeta | null {
  if (x === null || x === '') return null
  const color = unoDe(COLORES_CARPETA, x)
  if (!color) throw new ErrorValidacion('Ese color de carpeta no existe.')
  return color
}

function leerOrden(x: unknown): number {
  if (typeof x !== 'number' || !Number.isSafeInteger(x) || x < 0)
    throw new ErrorValidacion('El orden debe ser un número entero desde 0.')
  return x
}
