/** Cuánto se descuenta de un pago a quien usó un código promocional, y hasta cuándo. */
import type { Facturacion } from '#shared/cuentas'
import { DIA_MS } from '#shared/dias'
import { redondearCentimos } from '#shared/moneda'
import { aplicarPromo, type Descuento, type Promocion } from '#shared/promos'
import type { BaseDatos } from '../db/base-datos'

const MES_MEDIO_MS = (365.25 / 12) * DIA_MS

/** El mismo día y hora de UTC; el 31 de enero más un mes es el 3 de marzo. */
export function sumarMeses(en: string, meses: number): string {
  const dia = new Date(en)
  dia.setUTCMonth(dia.getUTCMonth() + meses)
  return dia.toISOString()
}

/** Un año pagado de golpe solo se descuenta por los meses que le quedan al código. */
export function importeConPromo(
  bruto: number,
  promo: Descuento & { mesesRestantes: number },
  facturacion: Facturacion,
): number {
  if (facturacion !== 'anual' || promo.tipo === 'importe') return aplicarPromo(bruto, promo)
  const meses = Math.min(12, promo.mesesRestantes)
  const menos = redondearCentimos((bruto * promo.descuento * meses) / 1200)
  return Math.max(0, redondearCentimos(bruto - menos))
}

/** El código que usó una cuenta, con lo que ya descontó. */
interface Canje extends Promocion {
  promoId: string
  codigo: string
  vendedorId: string | null
  comision: number | null
  /** El primer pago con descuento que sigue en pie. */
  desde: string | null
  anual: number
}
export interface DescuentoVigente extends Canje {
  mesesRestantes: number
}

export function crearDescuentos({ db }: BaseDatos) {
  const canje = db.prepare<[string], Canje>(
    `SELECT p.id AS promoId, p.codigo, iif(p.tipo = 'importe', 'importe', 'porcentaje') AS tipo, p.descuento,
       p.meses, p.vendedor_id AS vendedorId, p.comision, min(c.fecha) FILTER (WHERE c.promo_id = p.id) AS desde,
       count(*) FILTER (WHERE c.promo_id = p.id AND c.facturacion = 'anual') AS anual
     FROM canjes_promo k JOIN promos p ON p.id = k.promo_id
     LEFT JOIN cobros c ON c.usuario_id = k.usuario_id AND c.anulado_en IS NULL
     WHERE k.usuario_id = ? GROUP BY k.usuario_id`,
  )
  const canjeDe = (usuarioId: string) => canje.get(usuarioId)

  return {
    canjeDe,

    /** Lo que hay que descontar de un pago. Da igual que el código ya no admita a nadie más. */
    descuentoVigente(usuarioId: string, en: string): DescuentoVigente | null {
      const usado = canjeDe(usuarioId)
      // Un pago anual gasta la promoción entera.
      if (!usado || usado.anual) return null
      const queda = Date.parse(sumarMeses(usado.desde ?? en, usado.meses)) - Date.parse(en)
      if (queda <= 0) return null
      const meses = Math.ceil(queda / MES_MEDIO_MS - 1e-9)
      return { ...usado, mesesRestantes: Math.min(usado.meses, Math.max(1, meses)) }
    },
  }
}
export type Descuentos = ReturnType<typeof crearDescuentos>
