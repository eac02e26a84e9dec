/*
 * Reads the name and look of a custom theme, throwing at the first one that is wrong, and can also
 * read just the changes to an existing theme.
 */
import { MAX_NOMBRE_TEMA, type TemaPropio } from '#shared/temas'
import { comoRegistro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { falta } from './campos'
import { normalizarMarca } from './marca'

/** Un tema nuevo lleva nombre y aspecto; con `parcial`, lo que falta en `x` no cambia. */
export function normalizarTema(x: unknown, parcial?: false): Pick<TemaPropio, 'nombre' | 'marca'>
/**
 * With `parcial` the result may lack either key, so the caller has to merge it with the stored
 * theme.
 */
export function normalizarTema(x: unknown, parcial: true): Partial<Pick<TemaPropio, 'nombre' | 'marca'>>
export function normalizarTema(x: unknown, parcial = false) {
  const { nombre, marca } = comoRegistro(x)
  // Spreading false adds nothing: a field that did not arrive leaves no key behind, not even an
  // undefined one that could overwrite the stored value.
  return {
    ...((!parcial || nombre !== undefined) && { nombre: leerNombre(nombre) }),
    ...((!parcial || marca !== undefined) && { marca: leerMarca(marca) }),
  }
}

function leerNombre(x: unknown): string {
  const nombre = typeof x === 'string' ? x.trim() : ''
  if (!nombre) throw new ErrorValidacion('Ponle un nombre al tema.')
  // `length` counts UTF-16 units, so many emoji count as two.
  if (nombre.length > MAX_NOMBRE_TEMA)
    throw new ErrorValidacion(`El nombre del tema puede tener hasta ${MAX_NOMBRE_TEMA} letras.`)
  return nombre
}

function leerMarca(x: unknown): TemaPropio['marca'] {
  // Checked here because the next line turns a null result into an empty look, and a missing one
  // must be an error.
  if (falta(x)) throw new ErrorValidacion('Falta el aspecto del tema («marca»).')
  return normalizarMarca(x) ?? {}
}
