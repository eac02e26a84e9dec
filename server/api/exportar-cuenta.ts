import type { Autenticacion } from '../cuentas/autenticacion'
import type { Usuario } from '../db/cuentas'

/** El documento con todo lo de una cuenta, a trozos: pueden ser cientos de megas. Aquí no se vuelve a leer. */
export function* exportarCuenta(auth: Autenticacion, u: Usuario): Generator<Buffer> {
  const exportadoEn = new Date().toISOString()
  const cabeza = { formato: 'vupa-cuenta', version: 1, exportadoEn, cuenta: auth.publico(u) }
  yield Buffer.from(`${JSON.stringify(cabeza).slice(0, -1)},"presentaciones":[`)
  let separador = ''
  for (const p of auth.db.presentacionesDe(u.id)) {
    yield Buffer.from(separador)
    yield p
    separador = ','
  }
  yield Buffer.from(`],"sesiones":${JSON.stringify(auth.db.historial({ usuarioId: u.id }))}}`)
}
