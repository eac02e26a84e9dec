import type { UsuarioPublico } from '#shared/cuentas'
import type { HistorialEntrada } from '#shared/historial'
import type { Presentacion } from '#shared/presentaciones'
import type { Autenticacion } from '../cuentas/autenticacion'
import type { Usuario } from '../db/cuentas'

/** Todo lo que el servidor guarda de una cuenta, para llevárselo. Aquí no se vuelve a leer. */
export interface ExportacionCuenta {
  formato: 'vupa-cuenta'
  version: 1
  exportadoEn: string
  cuenta: UsuarioPublico
  presentaciones: Presentacion[]
  sesiones: HistorialEntrada[]
}

export const exportarCuenta = (auth: Autenticacion, u: Usuario): ExportacionCuenta => ({
  formato: 'vupa-cuenta',
  version: 1,
  exportadoEn: new Date().toISOString(),
  cuenta: auth.publico(u),
  presentaciones: auth.db.presentacionesDe(u.id),
  sesiones: auth.db.historial({ usuarioId: u.id }),
})
