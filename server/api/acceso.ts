/** Qué puede hacer quien pide con cada presentación y con cada sesión, y cuánto le da su plan. */
import type { Request, Response } from 'express'
import { type LimitesPlan, type Plan, type PlanQueRige, planDe, planSugerido } from '#shared/cuentas'
import type { Presentacion, ResumenPresentacion } from '#shared/presentaciones'
import type { Autenticacion } from '../cuentas/autenticacion'
import { type Nivel, nivelDe, quienPaga } from '../cuentas/permisos'
import type { BaseDatos } from '../db/base-datos'
import type { Dueno } from '../db/conexion'
import { ErrorHttp, noAutenticado } from '../errores'
import { exigirCuenta, usuarioDe } from './puerta'

/** Sin `auth`, el servidor no tiene cuentas ni planes, y todo es de quien lo pide. */
export function crearAcceso(db: BaseDatos, auth?: Autenticacion) {
  /** Lo que dice la ficha de una presentación; null si no existe o es ajena. */
  function resumenAccesible(id: string, res: Response): { p: ResumenPresentacion; nivel: Nivel } | null {
    const p = db.resumenPresentacion(id)
    const nivel = p && (auth ? nivelDe(db, p, usuarioDe(res)) : 'dueno')
    return p && nivel ? { p, nivel } : null
  }

  /** De la presentación de la ruta. La que no existe y la ajena contestan lo mismo. */
  function resumenConAcceso(req: Request<{ id: string }>, res: Response) {
    const accesible = resumenAccesible(req.params.id, res)
    if (accesible) return accesible
    if (auth && !usuarioDe(res)) throw noAutenticado()
    throw presentacionNoEncontrada()
  }

  /** Si el plan de quien pide no cumple, lanza con el primero que sí. */
  function exigirPlan(
    res: Response,
    cumple: (limites: LimitesPlan) => boolean,
    mensaje: (plan: Plan) => string,
  ) {
    const usuario = usuarioDe(res)
    if (!auth || !usuario) return
    const plan = planDe(auth.planEfectivo(usuario))
    if (!cumple(plan.limites))
      throw new ErrorHttp(402, 'limite_plan', mensaje(plan), { plan: planSugerido(cumple, plan.id) })
  }

  return {
    conCuentas: auth !== undefined,
    exigirPlan,

    resumenAccesible,
    resumenConAcceso,

    /** La misma, entera. */
    presentacionConAcceso(req: Request<{ id: string }>, res: Response): { p: Presentacion; nivel: Nivel } {
      const { nivel } = resumenConAcceso(req, res)
      const p = db.obtenerPresentacion(req.params.id)
      if (!p) throw presentacionNoEncontrada()
      return { p, nivel }
    },

    /** El plan con que se presenta, y de quién es si es de otra persona. Sin cuentas no hay ninguno. */
    planQueRige(id: string, res: Response): PlanQueRige {
      if (!auth) return { plan: null }
      const usuario = usuarioDe(res)
      const paga = quienPaga(db, id, usuario)
      return {
        plan: paga ? auth.planEfectivo(paga) : 'gratis',
        ...(paga && paga.id !== usuario?.id && { de: paga.nombre }),
      }
    },

    /** Si en el plan de quien pide no cabe otra presentación, lanza. */
    cabeOtra(res: Response) {
      const usuario = usuarioDe(res)
      const tiene = usuario ? db.contarPresentacionesDe(usuario.id) : 0
      exigirPlan(
        res,
        l => l.presentaciones === null || l.presentaciones > tiene,
        ({ nombre, limites }) =>
          `Con el plan ${nombre} puedes guardar hasta ${limites.presentaciones} presentaciones. Borra alguna o cambia de plan para crear más.`,
      )
    },

    /** Una sesión ajena contesta como una que no existe. */
    sesionMia(res: Response, sesionId: string) {
      const usuario = usuarioDe(res)
      const [suya] = auth && !usuario ? [] : db.historial({ sesionId, usuarioId: usuario?.id })
      if (!suya) throw sesionNoEncontrada()
    },

    /** De quién son sus temas y sus carpetas: sin cuentas, de nadie. */
    duenoTemas: (res: Response): Dueno => (auth ? exigirCuenta(res).id : null),
  }
}
export type Acceso = ReturnType<typeof crearAcceso>

export const presentacionNoEncontrada = () =>
  new ErrorHttp(404, 'no_encontrada', 'No encontramos esa presentación.')
export const sesionNoEncontrada = () => new ErrorHttp(404, 'no_encontrada', 'No encontramos esa sesión.')
