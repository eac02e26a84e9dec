/** Lo que quien administra escribe de un código promocional y de las comisiones. */
import { fechaDiaValida } from '#shared/dias'
import { formatearDinero, redondearCentimos } from '#shared/moneda'
import {
  type Descuento,
  IMPORTE_MAX_PROMO,
  LIMITES_PROMO,
  normalizarCodigo,
  type Promo,
} from '#shared/promos'
import { esRegistro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { aNumero, estaEntre } from './campos'

/**
 * What an administrator can set on a code. The exclusion of id and creadoEn is in the type alone:
 * when normalizarEntradaPromo starts from `previa`, both still travel in the object it returns.
 */
export type EntradaPromo = Omit<Promo, 'id' | 'creadoEn'>

/**
 * One decimal: 12.34 becomes 123.4, then 123, then 12.3.
 */
const redondearDecimas = (n: number) => Math.round(n * 10) / 10
/**
 * Null and strings of nothing but spaces count as an emptied field. Undefined does not, and needs
 * no case here because the callers run only once `llega` has said the field is present.
 */
const enBlanco = (x: unknown) => x === null || (typeof x === 'string' && !x.trim())
const enteroDe1A = (max: number, x: number) => Number.isInteger(x) && estaEntre(x, 1, max)

/**
 * The range is checked on the number as typed and rounding comes after, so 0.04 passes and is kept
 * as 0, while -0.04 is refused.
 */
export function leerComision(x: unknown): number {
  const n = aNumero(x)
  if (!estaEntre(n, 0, LIMITES_PROMO.comisionMax))
    throw new ErrorValidacion(`La comisión debe ser un número entre 0 y ${LIMITES_PROMO.comisionMax} (%).`)
  return redondearDecimas(n)
}

/**
 * Returns nothing and throws when the number does not suit its kind. The same number can be valid
 * as a percentage and not as an amount, so it has to run again whenever either of the two changes.
 */
export function comprobarDescuentoPromo(tipo: Descuento['tipo'], n: number) {
  const { importeMin, descuentoMin, descuentoMax } = LIMITES_PROMO
  if (tipo === 'importe' && !estaEntre(n, importeMin, IMPORTE_MAX_PROMO))
    throw new ErrorValidacion(
      `El importe fijo debe estar entre ${formatearDinero(importeMin)} y ${formatearDinero(IMPORTE_MAX_PROMO)} (el pago más caro).`,
    )
  if (tipo === 'porcentaje' && !estaEntre(n, descuentoMin, descuentoMax))
    throw new ErrorValidacion(`El descuento debe ser un número entre ${descuentoMin} y ${descuentoMax} (%).`)
}

/** Un código nuevo, o `previa` con los cambios que llegan. Un campo que llega como null también ha llegado. */
export function normalizarEntradaPromo(x: unknown, previa?: Promo): EntradaPromo {
  if (!esRegistro(x)) throw new ErrorValidacion('Faltan los datos del código.')
  // A missing key and an explicit undefined are the same here: neither touches what `previa` had.
  const llega = (campo: keyof Promo) => x[campo] !== undefined
  // The spread goes last so that a stored code wins over the defaults. In a new code the empty
  // codigo and the zeros in descuento and meses are only placeholders, since the lines below read
  // those three fields even when they did not arrive.
  const promo: EntradaPromo = {
    codigo: '',
    tipo: 'porcentaje',
    descuento: 0,
    meses: 0,
    vendedorId: null,
    comision: null,
    activo: true,
    caducaEn: null,
    maxUsos: null,
    ...previa,
  }
  if (!previa || llega('codigo')) promo.codigo = leerCodigo(x.codigo)
  if (llega('tipo')) promo.tipo = leerTipo(x.tipo)
  if (!previa || llega('descuento')) {
    promo.descuento = aNumero(x.descuento)
    if (!Number.isFinite(promo.descuento)) throw new ErrorValidacion('El descuento debe ser un número.')
    // With a new code or a tipo in the request, the full range can be checked now. If only the
    // discount arrives, this step asks just that it be positive, and the check further down
    // measures it against the stored tipo.
    if (!previa || llega('tipo')) comprobarDescuentoPromo(promo.tipo, promo.descuento)
    else if (promo.descuento <= 0) throw new ErrorValidacion('El descuento debe ser mayor que 0.')
  }
  if (!previa || llega('meses')) promo.meses = leerMeses(x.meses)
  if (llega('vendedorId')) promo.vendedorId = leerVendedorId(x.vendedorId)
  // Null and 0 are different here: null means no rate was agreed, while 0 is a rate like the
  // others.
  if (llega('comision')) promo.comision = enBlanco(x.comision) ? null : leerComision(x.comision)
  if (llega('activo')) promo.activo = leerActivo(x.activo)
  if (llega('caducaEn')) promo.caducaEn = leerCaducidad(x.caducaEn)
  if (llega('maxUsos')) promo.maxUsos = leerMaxUsos(x.maxUsos)

  // El tipo puede haber cambiado sin el descuento, o al revés: lo que queda también tiene que valer.
  if (!previa || llega('tipo') || llega('descuento')) {
    comprobarDescuentoPromo(promo.tipo, promo.descuento)
    // Rounding follows the final tipo and waits until the range has been checked. A percentage of
    // 12.34 is kept as 12.3.
    promo.descuento = (promo.tipo === 'importe' ? redondearCentimos : redondearDecimas)(promo.descuento)
  }
  // A commission makes no sense without a seller. Emptying vendedorId therefore clears the stored
  // one, and a new code without a seller drops whatever comision was sent.
  if (!promo.vendedorId && (!previa || llega('vendedorId'))) promo.comision = null
  return promo
}

/**
 * Returns the normalized code, not the text as typed, so comparisons and storage should use this
 * result.
 */
export function leerCodigo(x: unknown): string {
  const codigo = normalizarCodigo(x)
  if (!codigo) throw new ErrorValidacion('El código debe tener de 3 a 20 letras o números.')
  return codigo
}

function leerTipo(x: unknown): Promo['tipo'] {
  if (x !== 'porcentaje' && x !== 'importe') throw new ErrorValidacion('Elige «Porcentaje» o «Importe fijo».')
  return x
}

/**
 * Zero is refused, so the 0 that a new code starts with never gets out of normalizarEntradaPromo.
 */
function leerMeses(x: unknown): number {
  const meses = aNumero(x)
  if (!enteroDe1A(LIMITES_PROMO.mesesMax, meses))
    throw new ErrorValidacion(
      `Los meses con descuento deben ser un número entero entre 1 y ${LIMITES_PROMO.mesesMax}.`,
    )
  return meses
}

/**
 * Blank means that nobody sells with this code. Otherwise only the type and the length are
 * checked, with 40 characters still accepted; no seller is looked up here.
 */
function leerVendedorId(x: unknown): string | null {
  if (enBlanco(x)) return null
  if (typeof x !== 'string' || x.length > 40) throw new ErrorValidacion('Ese vendedor no existe.')
  return x
}

/**
 * No conversion on purpose of type: the string 'false' would count as true if it were coerced, so
 * it is refused.
 */
export function leerActivo(x: unknown): boolean {
  if (typeof x !== 'boolean') throw new ErrorValidacion('«activo» debe ser sí o no.')
  return x
}

function leerCaducidad(x: unknown): string | null {
  if (enBlanco(x)) return null
  if (!fechaDiaValida(x))
    throw new ErrorValidacion('La fecha de caducidad no es válida (usa el formato AAAA-MM-DD).')
  return x
}

/**
 * Blank is handled before the conversion to a number because it means no limit. A 0 does not mean
 * that and is refused.
 */
function leerMaxUsos(x: unknown): number | null {
  if (enBlanco(x)) return null
  const usos = aNumero(x)
  if (!enteroDe1A(LIMITES_PROMO.usosMax, usos))
    throw new ErrorValidacion(
      'El máximo de usos debe ser un número entero mayor que 0 (o vacío para no poner límite).',
    )
  return usos
}
