/** Lo que escribe quien reta y quien acepta el reto. */
import {
  EQUIPOS_RETO,
  type EquipoReto,
  FORMATOS_RETO,
  type FormatoReto,
  MAX_NOMBRE_RETO,
} from '#shared/retos'
import { contarLetras, esRegistro, textoLimpio } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { limpiarApodo } from '../seguro/apodos'
import { apodoMalsonante } from '../seguro/malsonantes'
import { unoDe } from './campos'

const MAX_ID_PRESENTACION = 64
/**
 * The list comes from the keys of FORMATOS_RETO, so a format added there is accepted here at once.
 */
const FORMATOS = Object.keys(FORMATOS_RETO) as FormatoReto[]

/**
 * Stops at the first problem, with the presentation before the format. The id is trimmed and its
 * length limited, but whether that presentation exists is not checked here.
 */
export function normalizarNuevoReto(x: unknown): { presentacionId: string; formato: FormatoReto } {
  if (!esRegistro(x)) throw new ErrorValidacion('Faltan los datos del reto.')
  const presentacionId = typeof x.presentacionId === 'string' ? x.presentacionId.trim() : ''
  if (!presentacionId || presentacionId.length > MAX_ID_PRESENTACION)
    throw new ErrorValidacion('Elige la presentación del reto.')
  const formato = unoDe(FORMATOS, x.formato)
  if (!formato) throw new ErrorValidacion('Elige «Cara a cara» o «Por parejas».')
  return { presentacionId, formato }
}

/** En 1v1 no hay equipos, diga lo que diga `x`. */
export function normalizarUnirseReto(
  x: unknown,
  formato: FormatoReto,
): { nombre: string; equipo: EquipoReto | null } {
  // The name is read before looking at the format, so its rules apply to both kinds of challenge.
  const nombre = leerNombre(esRegistro(x) ? x.nombre : '')
  if (formato === '1v1') return { nombre, equipo: null }
  const equipo = unoDe(EQUIPOS_RETO, esRegistro(x) && x.equipo)
  if (!equipo) throw new ErrorValidacion('Elige «Equipo A» o «Equipo B».')
  return { nombre, equipo }
}

function leerNombre(x: unknown): string {
  const dado = textoLimpio(x)
  // The length is measured before limpiarApodo, on the text with its spaces already tidied.
  if (contarLetras(dado, MAX_NOMBRE_RETO) > MAX_NOMBRE_RETO)
    throw new ErrorValidacion(`Tu nombre puede tener hasta ${MAX_NOMBRE_RETO} letras.`)
  // Uno hecho solo de letras que no se ven también está en blanco.
  const nombre = limpiarApodo(dado)
  if (!nombre) throw new ErrorValidacion('Escribe tu nombre para entrar.')
  // The check uses the cleaned name, which is the same one that is returned and shown.
  if (apodoMalsonante(nombre)) throw new ErrorValidacion('Ese nombre no vale aquí. ¡Prueba con otro!')
  return nombre
}
