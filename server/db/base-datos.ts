import { Conexion } from './conexion'
import { ligas } from './ligas'
import { presentaciones } from './presentaciones'
import { sesiones } from './sesiones'

/** La memoria del servidor: la conexión y, en el mismo objeto, los métodos de cada grupo de tablas. */
export function abrirBaseDatos(ruta: string) {
  const base = new Conexion(ruta)
  return Object.assign(base, { ...presentaciones(base), ...sesiones(base), ...ligas(base) })
}
export interface BaseDatos extends ReturnType<typeof abrirBaseDatos> {}
