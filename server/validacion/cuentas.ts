/** Lo que una persona escribe de su cuenta. */
import { correoValido, normalizarCorreo } from '#shared/correo'
import { MAX_CONTRASENA, MIN_CONTRASENA, USOS, type Uso } from '#shared/cuentas'
import { textoLimpio } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { unoDe } from './campos'

const MAX_NOMBRE = 80

export function leerNombre(x: unknown): string {
  const nombre = textoLimpio(x)
  if (!nombre || nombre.length > MAX_NOMBRE)
    throw new ErrorValidacion(`Escribe tu nombre (hasta ${MAX_NOMBRE} caracteres).`)
  return nombre
}

export function leerCorreo(x: unknown): string {
  const correo = normalizarCorreo(x)
  if (!correoValido(correo)) throw new ErrorValidacion('Ese correo no parece válido.')
  return correo
}

/** Una contraseña nueva. */
export function leerContrasena(x: unknown): string {
  if (typeof x !== 'string' || x.length < MIN_CONTRASENA)
    throw new ErrorValidacion(`La contraseña debe tener al menos ${MIN_CONTRASENA} caracteres.`)
  if (x.length > MAX_CONTRASENA) throw new ErrorValidacion('La contraseña es demasiado larga.')
  return x
}

export function leerUso(x: unknown): Uso {
  const uso = unoDe(USOS, x)
  if (!uso) throw new ErrorValidacion('Elige para qué vas a usar Velmot.')
  return uso
}
