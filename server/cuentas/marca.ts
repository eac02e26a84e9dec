/**
 * La marca que deja una cuenta en cada navegador en el que entra. Quien prueba contraseñas no la tiene: lo que falle desde
 * la misma dirección no le cierra la puerta a su dueño. Sigue ahí al salir, y no vale con otra contraseña.
 */
import { createHmac, timingSafeEqual } from 'node:crypto'
import type { Usuario } from '../db/cuentas'
import { hashToken } from './tokens'

/** En el ordenador de una sala de profesores entran muchos: cada cuenta deja la suya. */
export const cookieMarca = ({ correo }: Usuario): string => `vupa_conocido_${hashToken(correo).slice(0, 12)}`

/** Con la contraseña cifrada por llave: no sale de la base de datos, y cambia con ella. */
const firmar = ({ clave, correo }: Usuario, cual: string): string =>
  createHmac('sha256', clave).update(`${correo} ${cual}`).digest('base64url').slice(0, 22)

/** De un mismo acceso, la misma: con la cuenta abierta no se consiguen más intentos de adivinar su contraseña. */
export function marcaDe(u: Usuario, acceso: string): string {
  const cual = hashToken(acceso).slice(0, 12)
  return `${cual}.${firmar(u, cual)}`
}

/** Si es de esa cuenta, la misma marca. */
export function comprobarMarca(u: Usuario, marca: string): string | null {
  const buena = Buffer.from(firmar(u, marca.split('.', 1)[0] ?? ''))
  const dada = Buffer.from(marca.slice(marca.indexOf('.') + 1))
  return dada.length === buena.length && timingSafeEqual(dada, buena) ? marca : null
}
