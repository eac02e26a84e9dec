/** Qué puede hacer quien pide con cada presentación y con cada sesión, y cuánto le cabe en su plan. */
import type { Request, Response } from 'express'
import { type LimitesPlan, planDe, planSugerido } from '#shared/cuentas'
import { esDeLaCasa, type Presentacion, type RolCompartido } from '#shared/presentaciones'
import type { Autenticacion } from '../cuentas/autenticacion'
import type { BaseDatos } from '../db/base-datos'
import type { Dueno } from '../db/conexion'
import type { Usuario } from '../db/cuentas'
import { ErrorHttp } from './fallos'
import { exigirCuenta, noAutenticado, usuarioDe } from './puerta'

/** «sistema»: una de la casa, que se lee y se copia. */
export type Nivel = 'dueno' | RolCompartido | 'sistema'

/** Sin `auth`, el servidor no tiene cuentas y todo es de quien lo pide. */
export function crearAcceso(db: BaseDatos, auth?: Autenticacion) {
  function acceso(res: Response, p: Presentacion): Nivel | null {
    if (!auth) return 'dueno'
    const propietario = db.propietarioDe(p.id)
    if (!propietario && esDeLaCasa(p)) return 'sistema'
    const usuario = usuarioDe(res)
    if (!usuario) return null
    return propietario === usuario.id ? 'dueno' : db.rolCompartido(p.id, usuario.id)
  }

  /** El rechazo de lo que el plan de `u` no da, con el primero que sí. */
  function faltaPlan(u: Usuario, mensaje: (plan: string) => string, cumple: (l: LimitesPlan) => boolean) {
    const plan = auth?.planEfectivo(u) ?? u.plan
    return new ErrorHttp(402, 'limite_plan', mensaje(planDe(plan).nombre), planSugerido(cumple, plan))
  }

  return {
    conCuentas: auth !== undefined,
    acceso,
    faltaPlan,

    /** La presentación de la ruta. La que no existe y la ajena contestan lo mismo. */
    presentacionConAcceso(req: Request<{ id: string }>, res: Response): { p: Presentacion; nivel: Nivel } {
      const p = db.obtenerPresentacion(req.params.id)
      const nivel = p && acceso(res, p)
      if (p && nivel) return { p, nivel }
      if (auth && !usuarioDe(res)) throw noAutenticado()
      throw new ErrorHttp(404, 'no_encontrada', 'No encontramos esa presentación.')
    },

    /** Si el plan de quien pide no admite otra presentación, lanza. */
    cabeOtra(res: Response) {
      const usuario = usuarioDe(res)
      const limite = usuario && auth?.limitesDe(usuario).presentaciones
      if (!usuario || typeof limite !== 'number' || db.contarPresentacionesDe(usuario.id) < limite) return
      throw faltaPlan(
        usuario,
        plan =>
          `Con el plan ${plan} puedes guardar hasta ${limite} presentaciones. Borra alguna o cambia de plan para crear más.`,
        l => l.presentaciones === null || l.presentaciones > limite,
      )
    },

    /** Una sesión ajena contesta como una que no existe. */
    sesionMia(res: Response, sesionId: string) {
      const usuario = usuarioDe(res)
      const suya = auth && !usuario ? false : db.historial({ sesionId, usuarioId: usuario?.id }).length > 0
      if (!suya) throw sesionNoEncontrada()
    },

    /** De quién son sus temas y sus carpetas: sin cuentas, de nadie. */
    duenoTemas: (res: Response): Dueno => (auth ? exigirCuenta(res).id : null),
  }
}
export type Acceso = ReturnType<typeof crearAcceso>

export const sesionNoEncontrada = () => new ErrorHttp(404, 'no_encontrada', 'No encontramos esa sesión.')
