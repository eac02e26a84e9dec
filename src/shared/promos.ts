/** Los códigos promocionales: sus topes, cuánto descuentan y cómo se cuentan. */
import { importeCobro, PLANES } from './cuentas'
import { formatearDinero, redondearCentimos } from './moneda'
import { sinTildes } from './textos'

export interface Descuento {
  tipo: 'porcentaje' | 'importe'
  /** Un porcentaje, o dólares que se quitan de cada pago. */
  descuento: number
}
export interface Promocion extends Descuento {
  /** Cuántos meses dura; 1, solo el primer pago. */
  meses: number
}

export type EstadoPromo = 'activo' | 'pausado' | 'caducado' | 'agotado'
export interface Promo extends Promocion {
  id: string
  codigo: string
  vendedorId: string | null
  /** El porcentaje que gana su vendedor con este código; null, el suyo de siempre. */
  comision: number | null
  activo: boolean
  /** El último día en que se puede usar, AAAA-MM-DD en UTC. */
  caducaEn: string | null
  maxUsos: number | null
  creadoEn: string
}
/** Como la ve quien administra. */
export interface PromoAdmin extends Promo {
  vendedorNombre: string | null
  usos: number
  estado: EstadoPromo
  /** Lo cobrado con el código, ya descontado. */
  ventas: number
  descontado: number
}
/** Como la ve el vendedor a quien está ligada. */
export interface PromoDeVendedor extends Promocion {
  codigo: string
  comision: number
  estado: EstadoPromo
  usos: number
  maxUsos: number | null
  caducaEn: string | null
}
/** Alguien que usó un código. */
export interface UsoPromo {
  fecha: string
  nombre: string
  correo: string
  /** El nombre de su plan de ahora. */
  plan: string
}
export interface PromoValida extends Promocion {
  codigo: string
  /** El nombre de pila de su vendedor. */
  vendedor: string | null
  /** Lo que costaría el primer pago del plan por el que se preguntó. */
  ejemplo?: { bruto: number; descuento: number; total: number }
}
export type ValidacionPromo =
  ({ valido: true } & PromoValida) | { valido: false; error: string; mensaje: string }
/** El código que usó la propia cuenta. */
export interface PromoMia extends Promocion {
  codigo: string
  /** El primer pago con descuento; null si aún no hubo ninguno. */
  desde: string | null
  hasta: string | null
  vigente: boolean
}

export const LIMITES_PROMO = {
  descuentoMin: 1,
  descuentoMax: 100,
  importeMin: 0.5,
  mesesMax: 24,
  comisionMax: 60,
  usosMax: 100_000,
} as const
/** El mayor pago que existe: descontar más no tiene sentido. */
export const IMPORTE_MAX_PROMO = Math.max(
  ...PLANES.flatMap(({ id }) => [importeCobro(id, 'mensual') ?? 0, importeCobro(id, 'anual') ?? 0]),
)
export const RUTAS_PROMOS = { admin: '/app/vendedores/promociones' } as const

/** Lo que de un texto puede ir en un código. */
export const letrasDeCodigo = (texto: string): string =>
  sinTildes(texto)
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '')

/** El código de una promoción o de un vendedor, se escriba como se escriba; null si no puede serlo. */
export function normalizarCodigo(x: unknown): string | null {
  if (typeof x !== 'string') return null
  const codigo = letrasDeCodigo(x)
  return codigo.length >= 3 && codigo.length <= 20 ? codigo : null
}

// El orden de las cuentas decide los céntimos: 29 con un 5,5 % menos son 27,40.
export const aplicarDescuento = (importe: number, porcentaje: number): number =>
  Math.round(importe * (1 - porcentaje / 100) * 100) / 100
export const aplicarPromo = (importe: number, { tipo, descuento }: Descuento): number =>
  tipo === 'importe'
    ? Math.max(0, redondearCentimos(importe - descuento))
    : aplicarDescuento(importe, descuento)

const escribir = ({ tipo, descuento }: Descuento) =>
  tipo === 'importe' ? formatearDinero(descuento) : `${descuento}\u00A0%`

/** Con el signo menos de verdad, no un guion. */
export const etiquetaPromo = (p: Descuento): string => `\u2212${escribir(p)}`

export function descripcionPromo(p: Promocion): string {
  const unaVez = p.meses === 1
  if (p.tipo === 'importe')
    return `${escribir(p)} menos en ${unaVez ? 'el primer pago' : `cada pago de los ${p.meses} primeros meses`}`
  return `${escribir(p)} ${unaVez ? 'el primer mes' : `durante ${p.meses} meses`}`
}
