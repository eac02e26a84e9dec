import type { Autenticacion } from '../cuentas/autenticacion'
import type { Usuario } from '../db/cuentas'

/** El documento con todo lo de una cuenta. Aquí no se vuelve a leer. */
export const exportarCuenta = (auth: Autenticacion, u: Usuario) => ({
  formato: 'vupa-cuenta',
  version: 1,
  exportadoEn: new Date().toISOString(),
  cuenta: auth.publico(u),
  presentaciones: auth.db.presentacionesDe(u.id),
  sesiones: auth.db.historial({ usuarioId: u.id }),
})
