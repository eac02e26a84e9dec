import { Conexion } from './conexion'

/** La memoria del servidor: la conexión y, en el mismo objeto, los métodos de cada grupo de tablas. */
export function abrirBaseDatos(ruta: string) {
  return new Conexion(ruta)
}
export interface BaseDatos extends ReturnType<typeof abrirBaseDatos> {}
