import { baja } from './baja'
import { carpetas } from './carpetas'
import { compartidos } from './compartidos'
import { Conexion } from './conexion'
import { cuentas } from './cuentas'
import { informes } from './informes'
import { ligas } from './ligas'
import { opiniones } from './opiniones'
import { participantes } from './participantes'
import { presentaciones } from './presentaciones'
import { respuestas } from './respuestas'
import { retos } from './retos'
import { sesiones } from './sesiones'
import { temas } from './temas'

/** La memoria del servidor: la conexión y, en el mismo objeto, los métodos de cada grupo de tablas. */
export function abrirBaseDatos(ruta: string) {
  const base = new Conexion(ruta)
  return Object.assign(base, {
    ...presentaciones(base),
    ...sesiones(base),
    ...participantes(base),
    ...respuestas(base),
    ...informes(base),
    ...ligas(base),
    ...opiniones(base),
    ...cuentas(base),
    ...baja(base),
    ...compartidos(base),
    ...temas(base),
    ...carpetas(base),
    ...retos(base),
  })
}
export interface BaseDatos extends ReturnType<typeof abrirBaseDatos> {}
