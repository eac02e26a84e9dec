/** Todas las salas del servidor, por su PIN. */
import type { CuentaSala } from '#shared/cuentas'
import type { InfoSesion } from '#shared/sesion'
import type { Registro } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import type { Emisor, Sesion } from './sesion'

export declare class GestorSesiones {
  constructor(db: BaseDatos, emisor: Emisor, urlBase: () => string)
  crear(datos: Registro, cuenta?: CuentaSala): Sesion
  /** Lanza «pin_no_existe». */
  obtener(pin: unknown): Sesion
  buscar(pin: unknown): Sesion | undefined
  info(pin: unknown): InfoSesion | null
  todas(): Sesion[]
  /** Cierra las salas que presenta esa cuenta, antes de borrarla. */
  cerrarDe(propietario: string): void
  destruir(): void
}
