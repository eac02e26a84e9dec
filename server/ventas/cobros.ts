/**
 * Los pagos simulados de cada cuenta, que son también sus facturas, y la comisión de quien la trajo. Un pago no se
 * borra nunca: como mucho, se anula.
 */
import { nanoid } from 'nanoid'
import { type Facturacion, importeCobro, nombrePlan, PLANES } from '#shared/cuentas'
import { redondearCentimos } from '#shared/moneda'
import { REGLAS_REFERIDOS } from '#shared/referidos'
import type { Factura } from '#shared/ventas'
import type { BaseDatos } from '../db/base-datos'
import { fecha } from '../db/conexion'
import type { Usuario } from '../db/cuentas'
import { corteGarantia } from './comisiones'
import { type Descuentos, importeConPromo, sumarMeses } from './descuentos'
import type { Rastro } from './rastro'
import type { Vendedores } from './vendedores'

/**
 * `bruto` is the price charged before the promotional discount; what was really paid is `importe`,
 * in FilaFactura.
 */
interface Cobro {
  plan: string
  facturacion: Facturacion
  bruto: number
  fecha: string
}
interface FilaFactura extends Cobro {
  numero: number | null
  importe: number
  anuladaEn: string | null
  promo: string | null
}

/**
 * The rank of a plan is its position in PLANES, so reordering that list changes which plan covers
 * which. An unknown plan gets -1, below them all.
 */
const nivel = (plan: string) => PLANES.findIndex(p => p.id === plan)

/**
 * Number 7 with a date in 2024 gives SIM-2024-0007. The year is only decoration: the count does
 * not start again in January. From 10000 on, the number simply takes more digits.
 */
const numeroFactura = ({ numero, fecha }: FilaFactura) =>
  `SIM-${fecha.slice(0, 4)}-${numero === null ? '----' : String(numero).padStart(4, '0')}`

function concepto({ plan, facturacion, bruto, promo }: FilaFactura): string {
  const partes = [`Plan ${nombrePlan(plan)}`, facturacion]
  // A gross amount below the plan's price means that earlier payments covered the rest.
  if (bruto < (importeCobro(plan, facturacion) ?? 0)) partes.push('diferencia del cambio de plan')
  if (promo) partes.push(`código ${promo}`)
  return partes.join(' · ')
}

/** Hasta cuándo gana comisión quien trajo una cuenta, por el calendario de este servidor. */
function finComisiones(atribuida: string): number {
  const dia = new Date(atribuida)
  // setMonth returns the timestamp directly. If the day does not exist in the target month it runs
  // over into the next: one month after 31 January falls in early March.
  return dia.setMonth(dia.getMonth() + REGLAS_REFERIDOS.mesesComision)
}

export function crearCobros(
  base: BaseDatos,
  { vendedor }: Vendedores,
  { parecido }: Rastro,
  { descuentoVigente }: Descuentos,
) {
  const { db } = base
  base.indice('comisiones_cobro', 'comisiones(cobro_id)')
  // The number is worked out inside the insert itself, as the highest plus one, and the first
  // payment gets 1. Cancelled payments keep their row, so their numbers are not given out again.
  const insertar = db.prepare(
    `INSERT INTO cobros (id, usuario_id, plan, facturacion, importe, fecha, bruto, promo_id, numero)
     VALUES (@id, @usuarioId, @plan, @facturacion, @importe, @en, @bruto, @promoId,
       (SELECT coalesce(max(numero), 0) + 1 FROM cobros))`,
  )
  // If no referral date was stored, the commission period counts from the creation of the account.
  const atribucion = db.prepare<[string], { vendedorId: string | null; desde: string }>(
    `SELECT referido_por AS vendedorId, coalesce(referido_en, creado_en) AS desde FROM usuarios WHERE id = ?`,
  )
  const premiar = db.prepare(
    `INSERT INTO comisiones (id, vendedor_id, cobro_id, cliente_id, importe, fecha, revisar)
     VALUES (@id, @vendedorId, @cobroId, @usuarioId, @importe, @en, @revisar)`,
  )
  // Payments without a stored gross amount use what was paid. Dates are compared as text, so they
  // must all share one format.
  const enPie = db.prepare<{ usuarioId: string; en: string }, Cobro>(
    `SELECT plan, facturacion, coalesce(bruto, importe) AS bruto, fecha FROM cobros
     WHERE usuario_id = @usuarioId AND anulado_en IS NULL AND fecha <= @en`,
  )
  // Commissions already paid, or already included in a request, are left as they are.
  const anularComisiones = db.prepare(
    `UPDATE comisiones SET anulada_en = @en
     WHERE anulada_en IS NULL AND pagada_en IS NULL AND solicitud_id IS NULL AND cobro_id IN
       (SELECT id FROM cobros WHERE usuario_id = @usuarioId AND anulado_en IS NULL AND fecha > @corte)`,
  )
  const anularCobros = db.prepare(
    `UPDATE cobros SET anulado_en = @en WHERE usuario_id = @usuarioId AND anulado_en IS NULL AND fecha > @corte`,
  )
  const facturas = db.prepare<[string], FilaFactura>(
    `SELECT c.numero, c.fecha, c.plan, c.facturacion, c.importe, coalesce(c.bruto, c.importe) AS bruto,
       c.anulado_en AS anuladaEn, p.codigo AS promo
     FROM cobros c LEFT JOIN promos p ON p.id = c.promo_id
     WHERE c.usuario_id = ? ORDER BY c.numero DESC, c.fecha DESC`,
  )
  // An account whose facturacion is null stays out too, because in SQL comparing null with <> is
  // not true.
  const mensuales = db.prepare<[], Pick<Usuario, 'id' | 'plan'>>(
    `SELECT id, plan FROM usuarios WHERE plan IN ('pro', 'equipo') AND facturacion <> 'anual'`,
  )

  /** El pago, su descuento y su comisión, dentro de una transacción. Sin `bruto`, lo que cuesta el plan. */
  function cobrar(
    usuarioId: string,
    plan: string,
    facturacion: Facturacion,
    en: string,
    bruto = importeCobro(plan, facturacion),
  ) {
    // Null means that the plan has no price, so there is nothing to record.
    if (bruto === null) return
    const id = nanoid(12)
    const promo = descuentoVigente(usuarioId, en)
    const importe = promo ? importeConPromo(bruto, promo, facturacion) : bruto
    insertar.run({ id, usuarioId, plan, facturacion, importe, en, bruto, promoId: promo?.promoId ?? null })

    const { vendedorId, desde } = atribucion.get(usuarioId) ?? { vendedorId: null, desde: en }
    const quien = vendedorId ? vendedor(vendedorId) : null
    // The payment is already recorded at this point; leaving here only means no commission. That
    // happens without an active seller, when the discount left nothing to pay, or once the
    // commission period is over.
    if (!quien?.activo || importe <= 0 || Date.parse(en) > finComisiones(desde)) return
    // Matching payment details rule out the commission. Any other result is stored with it in
    // `revisar`.
    const revisar = parecido(quien.usuarioId, usuarioId)
    if (revisar === 'mismos_datos_cobro') return
    // The rate agreed in the code applies only if the code belongs to the seller who brought the
    // account; otherwise the seller's own rate is used. An agreed 0 is respected, since only null
    // falls back. The base is what was paid after the discount: 20 at 15 % gives 3.
    const pactada = promo?.vendedorId === vendedorId ? promo?.comision : null
    premiar.run({
      id: nanoid(12),
      vendedorId,
      cobroId: id,
      usuarioId,
      importe: redondearCentimos((importe * (pactada ?? quien.comision)) / 100),
      en,
      revisar,
    })
  }

  /** Lo pagado que aún no ha terminado. */
  const vigentes = (usuarioId: string, en: string) =>
    enPie.all({ usuarioId, en }).filter(c => sumarMeses(c.fecha, c.facturacion === 'anual' ? 12 : 1) > en)

  /** Como una devolución: lo pagado en los últimos días y las comisiones que dio. */
  function anularEnGarantia(usuarioId: string) {
    base.tx(() => {
      const pasos = { usuarioId, en: fecha(), corte: corteGarantia() }
      // Commissions go first: their query looks for payments not yet cancelled, and after the next
      // step it would find none of these.
      anularComisiones.run(pasos)
      anularCobros.run(pasos)
    })
  }

  return {
    /** Cobra lo que el plan nuevo no tenga ya pagado. `antes` es la cuenta como estaba. */
    alCambiarPlan(antes: Usuario, plan: string, facturacion: Facturacion) {
      // Moving to the free plan charges nothing; it only undoes the recent payments.
      if (plan === 'gratis') return anularEnGarantia(antes.id)
      const precio = importeCobro(plan, facturacion)
      if (precio === null || (plan === antes.plan && facturacion === antes.facturacion)) return
      const en = fecha()
      const pagado = vigentes(antes.id, en)
      // A payment covers the new plan if its level is equal or higher and, when paying by the
      // year, if it was annual as well.
      const cubre = (c: Cobro) =>
        nivel(c.plan) >= nivel(plan) && (facturacion === 'mensual' || c.facturacion === 'anual')
      // With a price of 30 and 10 still running, 20 is charged.
      const bruto = redondearCentimos(precio - pagado.reduce((suma, c) => suma + c.bruto, 0))
      // Both conditions are needed. After that charge of 20, the earlier 10 may run out first; the
      // sum would then leave 10 to pay although the plan is still covered.
      if (bruto > 0 && !pagado.some(cubre)) base.tx(() => cobrar(antes.id, plan, facturacion, en, bruto))
    },

    /** También las anuladas, que conservan su número. */
    facturas: (usuarioId: string): Factura[] =>
      facturas.all(usuarioId).map(f => ({
        numero: numeroFactura(f),
        fecha: f.fecha,
        concepto: concepto(f),
        total: f.importe,
        anuladaEn: f.anuladaEn,
      })),

    /** Renueva todas las cuentas que pagan por meses, aunque acaben de pagar. */
    simularMes: (): number =>
      base.tx(() => {
        const cuentas = mensuales.all()
        // One date for the whole round, so all the charges of a simulated month carry the same
        // one.
        const en = fecha()
        // No gross amount is passed, so the full price of the plan is charged without subtracting
        // payments still running.
        for (const { id, plan } of cuentas) cobrar(id, plan, 'mensual', en)
        return cuentas.length
      }),
  }
}
