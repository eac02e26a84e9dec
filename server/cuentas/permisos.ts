/** Qué puede hacer cada cuenta con cada presentación, y con los límites de qué plan se presenta. */
import { esDeLaCasa, type ResumenPresentacion, type RolCompartido } from '#shared/presentaciones'
import type { BaseDatos } from '../db/base-datos'
import type { Usuario } from '../db/cuentas'
import { ErrorVupa } from '../errores'
import type { Autenticacion } from './autenticacion'

/** «sistema»: una de la casa, que se lee, se copia y se presenta. */
export type Nivel = 'dueno' | RolCompartido | 'sistema'

export function nivelDe(db: BaseDatos, p: ResumenPresentacion, usuario: Usuario | null): Nivel | null {
  const dueno = db.propietarioDe(p.id)
  if (!dueno && esDeLaCasa(p)) return 'sistema'
  if (!usuario) return null
  return dueno === usuario.id ? 'dueno' : db.rolCompartido(p.id, usuario.id)
}

/** Rige el plan del dueño, también cuando presenta alguien con quien la comparte. */
export function quienPaga(db: BaseDatos, id: string, usuario: Usuario | null): Usuario | null {
  const dueno = db.propietarioDe(id)
  return (dueno && db.usuarioPorId(dueno)) || usuario
}

const noEncontrada = () => new ErrorVupa('no_encontrada', 'No encontramos esa presentación.')

/** Quién puede abrir una sala. Sin cuentas, cualquiera y sin límites. */
export function permisoDeCrear(db: BaseDatos, auth?: Autenticacion) {
  if (!auth) return () => ({})
  return (cookie: string | undefined, presentacionId: unknown) => {
    // En cada petición: la conexión sigue abierta cuando se entra en una cuenta o se sale de ella.
    const usuario = auth.usuarioDeCookie(cookie)
    const p = typeof presentacionId === 'string' ? db.resumenPresentacion(presentacionId) : null
    if (!p) throw noEncontrada()
    const nivel = nivelDe(db, p, usuario)
    if (!usuario && !(nivel === 'sistema' && p.demo))
      throw new ErrorVupa('no_autorizado', 'Entra en tu cuenta para presentar.')
    if (!nivel) throw noEncontrada()
    return { propietario: usuario?.id ?? null, limites: auth.limitesDe(quienPaga(db, p.id, usuario)) }
  }
}
