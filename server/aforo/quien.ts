/**
 * A cuenta de quién va lo que se pide: de la cuenta que ha entrado o, sin ella, de la dirección de donde llega. Un colegio
 * entero puede tener una sola dirección: lo que gaste en ella un alumno no se lo quita a quien tiene cuenta.
 */
import type { IncomingMessage } from 'node:http'
import { visitanteDe } from '../red'

/** Quién ha entrado en su cuenta. */
export interface Cuentas {
  usuarioDe(req: IncomingMessage): { id: string } | null
}

const cuentas = new WeakMap<IncomingMessage, string>()

/** Antes de que la petición espere en ninguna cola. */
export function reconocer(req: IncomingMessage, auth?: Cuentas) {
  const usuario = auth?.usuarioDe(req)
  if (usuario) cuentas.set(req, usuario.id)
}

export const quienPide = (req: IncomingMessage): string => cuentas.get(req) ?? visitanteDe(req)
