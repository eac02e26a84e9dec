/** Quién puede abrir una sala con una presentación, y con los límites de qué plan. */
import { esDeLaCasa } from '#shared/presentaciones'
import type { Autenticacion } from './cuentas/autenticacion'
import type { BaseDatos } from './db/base-datos'
import { ErrorVupa } from './errores'
import type { AlCrear } from './sesiones/eventos'

const noEncontrada = () => new ErrorVupa('no_encontrada', 'No encontramos esa presentación.')

export function permisoDeCrear(db: BaseDatos, auth?: Autenticacion): AlCrear {
  if (!auth) return () => ({})
  return (cookie, presentacionId) => {
    // En cada petición: la conexión sigue abierta cuando se entra en una cuenta o se sale de ella.
    const usuario = auth.usuarioDeCookie(cookie)
    const p = typeof presentacionId === 'string' ? db.obtenerPresentacion(presentacionId) : null
    if (!p) throw noEncontrada()
    const dueno = db.propietarioDe(p.id)
    const deSistema = !dueno && esDeLaCasa(p)
    if (deSistema && p.demo) return { propietario: usuario?.id ?? null, limites: auth.limitesDe(usuario) }
    if (!usuario) throw new ErrorVupa('no_autorizado', 'Entra en tu cuenta para presentar.')
    if (!deSistema && dueno !== usuario.id && !db.rolCompartido(p.id, usuario.id)) throw noEncontrada()
    // Rige el plan del dueño, también cuando presenta alguien con quien la comparte.
    const paga = (dueno && db.usuarioPorId(dueno)) || usuario
    return { propietario: usuario.id, limites: auth.limitesDe(paga) }
  }
}
