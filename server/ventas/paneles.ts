/** Lo que el programa de vendedores cuenta de sí: las cifras de cada vendedor y su panel. */
import { leerFacturacion, nombrePlan, precioAlMes } from '#shared/cuentas'
import { redondearCentimos, sumarDinero } from '#shared/moneda'
import { REGLAS_REFERIDOS, RUTAS_REFERIDOS } from '#shared/referidos'
import type {
  ComisionPanel,
  DatosPanelVendedor,
  EstadoComision,
  InformeLicencias,
  MesPanel,
  PaginaComisiones,
  ReferidoPanel,
  ResumenVendedor,
  TotalesVendedor,
  Vendedor,
} from '#shared/ventas'
import { pausa } from '../aforo/pausas'
import { correoOculto, nombreCorto } from '../cuentas/nombres'
import type { BaseDatos } from '../db/base-datos'
import { corteGarantia, GARANTIA_MS, SQL_ESTADO } from './comisiones'
import { type Cliente, crearClientes, informeLicencias } from './licencias'
import type { Pagos } from './pagos'
import type { Promos } from './promos'
import type { Vendedores } from './vendedores'

const MESES = 6
/** Cuántas comisiones salen de una vez: escribir las de años detendría a las salas. */
const PAGINA = 500

/**
 * cliente is null when the account no longer exists; the commission outlives it.
 */
interface FilaComision {
  id: string
  fecha: string
  cliente: string | null
  plan: string
  facturacion: string
  venta: number
  promo: string | null
  importe: number
  estado: EstadoComision
  pagadaEn: string | null
}

/**
 * A percentage with two decimals: 1 of 3 gives 33.33. With nothing to divide by it is null, which
 * is not the same as 0 %.
 */
const porCiento = (parte: number, todo: number) => (todo ? Math.round((parte / todo) * 10_000) / 100 : null)
/**
 * The other side of corteGarantia: fecha plus the guarantee is now or earlier exactly when fecha
 * is at or before the cutoff.
 */
const disponibleEn = (fecha: string) => new Date(Date.parse(fecha) + GARANTIA_MS).toISOString()

/** Los últimos meses de UTC, AAAA-MM; el de ahora, al final. */
function ultimosMeses(): string[] {
  const hoy = new Date()
  // Negative months roll back into the previous year: in February 2025 the first is 1 − 5 = −4,
  // September 2024. With no day given it uses the 1st, so the 31st can't skip a month.
  return Array.from({ length: MESES }, (_, i) =>
    new Date(Date.UTC(hoy.getUTCFullYear(), hoy.getUTCMonth() - (MESES - 1 - i))).toISOString().slice(0, 7),
  )
}

/**
 * The id is the position in the list, not the account's, so it changes when newer accounts arrive.
 * Someone on gratis counts as baja if a payment of theirs still stands, and as gratis if none
 * does.
 */
const referido = (c: Cliente, i: number): ReferidoPanel => ({
  id: `r${i + 1}`,
  nombre: c.nombre,
  correo: c.correo,
  registradoEn: c.registradoEn,
  plan: nombrePlan(c.plan),
  facturacion: leerFacturacion(c.facturacion),
  estado: c.plan !== 'gratis' ? 'pago' : c.primerCobro ? 'baja' : 'gratis',
  ventas: redondearCentimos(c.cobrado),
  comision: redondearCentimos(c.comision),
})

const comision = (c: FilaComision): ComisionPanel => ({
  id: c.id,
  fecha: c.fecha,
  cliente: c.cliente === null ? 'Cuenta borrada' : nombreCorto(c.cliente),
  concepto: `${nombrePlan(c.plan)} · ${leerFacturacion(c.facturacion)}`,
  venta: c.venta,
  promo: c.promo,
  importe: c.importe,
  estado: c.estado,
  disponibleEn: disponibleEn(c.fecha),
  pagadaEn: c.pagadaEn,
})

export function crearPaneles(base: BaseDatos, { vendedores }: Vendedores, promos: Promos, pagos: Pagos) {
  const { db } = base
  const clientes = crearClientes(base)
  // Llevan todo lo que se suma: sin ir a cada fila, tarda la mitad.
  base.indice(
    'comisiones_estados',
    'comisiones(vendedor_id, pagada_en, anulada_en, solicitud_id, fecha, importe)',
  )
  // Gives paginaComisiones its order without sorting; SQLite adds the rowid at the end of an
  // index, which settles equal dates.
  base.indice('comisiones_fechas', 'comisiones(vendedor_id, fecha)')
  base.indice('visitas_ref_fecha', 'visitas_ref(codigo, fecha)')
  const visitas = db.prepare<[string], number>('SELECT count(*) FROM visitas_ref WHERE codigo = ?').pluck()
  // One row per combination of plan and billing, from which totales gets sign-ups, paying clients
  // and monthly income in a single read.
  const planes = db.prepare<[string], { plan: string; facturacion: string; cuentas: number }>(
    `SELECT plan, facturacion, count(*) AS cuentas FROM usuarios WHERE referido_por = ?
     GROUP BY plan, facturacion`,
  )
  // Goes by the account's current vendor: if it moves, its past sales move with it. The
  // commissions below go by vendedor_id and stay where they were.
  const ventas = db
    .prepare<[string], number>(
      `SELECT coalesce(sum(c.importe), 0) FROM usuarios u JOIN cobros c ON c.usuario_id = u.id
       WHERE u.referido_por = ? AND c.anulado_en IS NULL`,
    )
    .pluck()
  // A commission paid and later cancelled still counts, as in SQL_ESTADO, where pagada comes
  // first. total gives 0 with no rows, where sum would give null.
  const cobrado = db
    .prepare<[string], number>(
      'SELECT total(importe) FROM comisiones WHERE vendedor_id = ? AND pagada_en IS NOT NULL',
    )
    .pluck()
  // Leaves out the paid ones, which cobrado already adds up. Cancelled ones come back as a group
  // of their own that totales doesn't read.
  const porCobrar = db.prepare<{ id: string; corte: string }, { estado: EstadoComision; importe: number }>(
    `SELECT ${SQL_ESTADO} AS estado, sum(importe) AS importe FROM comisiones
     WHERE vendedor_id = @id AND pagada_en IS NULL GROUP BY 1`,
  )
  // Continues from the date and rowid of tras instead of skipping rows, so commissions that arrive
  // while someone pages neither repeat nor hide others. An id that doesn't exist compares with
  // null and gives an empty page. The limit is applied before the joins, so names are looked up
  // just for the page. The subquery is called comisiones because SQL_ESTADO refers to that name.
  const comisiones = db.prepare<
    { id: string; tras: string | null; cuantas: number; corte: string },
    FilaComision
  >(
    `SELECT comisiones.id, comisiones.fecha, u.nombre AS cliente, c.plan, c.facturacion, c.importe AS venta,
       p.codigo AS promo, comisiones.importe, ${SQL_ESTADO} AS estado, pagada_en AS pagadaEn
     FROM (SELECT rowid AS orden, * FROM comisiones WHERE vendedor_id = @id AND (@tras IS NULL
         OR (fecha, rowid) < (SELECT fecha, rowid FROM comisiones WHERE id = @tras))
       ORDER BY fecha DESC, rowid DESC LIMIT @cuantas) AS comisiones
     JOIN cobros c ON c.id = cobro_id LEFT JOIN usuarios u ON u.id = cliente_id
     LEFT JOIN promos p ON p.id = c.promo_id
     ORDER BY comisiones.fecha DESC, orden DESC`,
  )
  // Dates are ISO text, so the month is a range: 2025-01-31T… falls between 2025-01 and 2025-01~,
  // because ~ sorts after the hyphen. This form can use the index, unlike cutting the text of each
  // row.
  const visitasDelMes = db
    .prepare<{ codigo: string; mes: string }, number>(
      `SELECT count(*) FROM visitas_ref WHERE codigo = @codigo AND fecha >= @mes AND fecha < @mes || '~'`,
    )
    .pluck()
  const ventasDelMes = db
    .prepare<{ id: string; mes: string }, number>(
      `SELECT total(c.importe) FROM usuarios u JOIN cobros c ON c.usuario_id = u.id
       WHERE u.referido_por = @id AND c.anulado_en IS NULL AND c.fecha >= @mes AND c.fecha < @mes || '~'`,
    )
    .pluck()
  // Keeps out cancelled commissions unless they were paid, the same precedence the states follow.
  const ganadoDelMes = db
    .prepare<{ id: string; mes: string }, number>(
      `SELECT total(importe) FROM comisiones WHERE vendedor_id = @id AND fecha >= @mes AND fecha < @mes || '~'
         AND (anulada_en IS NULL OR pagada_en IS NOT NULL)`,
    )
    .pluck()

  // The queries are synchronous and hold up the process while they run; the pauses between them
  // let other work in. In exchange, the figures may belong to slightly different moments.
  async function totales({ usuarioId: id, codigo }: Vendedor): Promise<TotalesVendedor> {
    const cuentas = planes.all(id)
    const contar = (lista: typeof cuentas) => lista.reduce((suma, c) => suma + c.cuentas, 0)
    const registros = contar(cuentas)
    const clientesPago = contar(cuentas.filter(c => c.plan !== 'gratis'))
    const vistas = visitas.get(codigo) as number
    await pausa()
    const vendido = ventas.get(id) as number
    await pausa()
    const pagada = cobrado.get(id) as number
    await pausa()
    const porEstado = new Map(porCobrar.all({ id, corte: corteGarantia() }).map(g => [g.estado, g.importe]))
    // A state with no commissions has no group, so it becomes 0.
    const comision = (estado: EstadoComision) => redondearCentimos(porEstado.get(estado) ?? 0)
    return {
      visitas: vistas,
      registros,
      clientesPago,
      conversionRegistro: porCiento(registros, vistas),
      conversionPago: porCiento(clientesPago, registros),
      ventas: redondearCentimos(vendido),
      ingresoMensual: sumarDinero(
        cuentas.map(c => c.cuentas * precioAlMes(c.plan, leerFacturacion(c.facturacion))),
      ),
      comisionPendiente: comision('pendiente'),
      comisionLista: comision('lista'),
      comisionSolicitada: comision('solicitada'),
      comisionPagada: redondearCentimos(pagada),
    }
  }

  // Sign-ups and first payments come from the accounts already loaded, sales and commissions from
  // queries. A first payment that was cancelled doesn't count: primerCobro looks at those still
  // standing.
  async function meses({ usuarioId: id, codigo }: Vendedor, traidos: Cliente[]): Promise<MesPanel[]> {
    const meses = []
    for (const mes of ultimosMeses()) {
      await pausa()
      meses.push({
        mes,
        visitas: visitasDelMes.get({ codigo, mes }) as number,
        registros: traidos.filter(c => c.registradoEn.startsWith(mes)).length,
        altasPago: traidos.filter(c => c.primerCobro?.startsWith(mes)).length,
        ventas: redondearCentimos(ventasDelMes.get({ id, mes }) as number),
        comision: redondearCentimos(ganadoDelMes.get({ id, mes }) as number),
      })
    }
    return meses
  }

  /** Las que siguen a `tras`, de la última a la primera. */
  function paginaComisiones({ usuarioId: id }: Vendedor, tras: string | null = null): PaginaComisiones {
    // Asks for one more than fits. If 501 come back there are more, and the last is dropped;
    // exactly 500 means this is the end.
    const filas = comisiones.all({ id, tras, cuantas: PAGINA + 1, corte: corteGarantia() })
    return {
      comisiones: filas.slice(0, PAGINA).map(comision),
      ...(filas.length > PAGINA && { quedan: true }),
    }
  }

  return {
    paginaComisiones,

    /** Lo ve el vendedor: de las personas que trajo, nada sale de aquí con su nombre ni su correo enteros. */
    async panel(vendedor: Vendedor): Promise<DatosPanelVendedor> {
      const id = vendedor.usuarioId
      // Masked while loading, before anything else touches the list, so the referrals and the
      // licences below both receive names and emails already shortened. Anything new built from
      // traidos inherits that.
      const traidos = await clientes(id, c => ({
        ...c,
        nombre: nombreCorto(c.nombre),
        correo: correoOculto(c.correo),
      }))
      // The properties are worked out in order, so the months don't start until the totals are
      // done.
      const cifras = { totales: await totales(vendedor), meses: await meses(vendedor, traidos) }
      await pausa()
      // Called without names, so the rows carry no vendor fields.
      const licencias = informeLicencias(traidos)
      await pausa()
      // Brings the first page of commissions, and quedan if there are more; the rest are requested
      // through paginaComisiones with the id of the last one received.
      return {
        vendedor,
        enlace: RUTAS_REFERIDOS.enlace(vendedor.codigo),
        reglas: REGLAS_REFERIDOS,
        ...cifras,
        referidos: traidos.map(referido),
        ...paginaComisiones(vendedor),
        promos: promos.deVendedor(id, vendedor.comision),
        licencias,
        datosCobro: pagos.vista(id),
        solicitudes: pagos.solicitudesDe(id),
      }
    },

    /** Lo ve quien administra. Sin vendedor, las de todos. */
    licencias: async (vendedorId: string | null): Promise<InformeLicencias> =>
      informeLicencias(await clientes(vendedorId), new Map(vendedores().map(v => [v.usuarioId, v.nombre]))),

    async resumenes(): Promise<ResumenVendedor[]> {
      const lista = []
      for (const v of vendedores()) {
        // The rates and monthly income are taken out by name so that the rest can be spread: a
        // figure added to totales will also reach this summary unless it is removed here.
        const { conversionRegistro: _r, conversionPago: _p, ingresoMensual: _i, ...cifras } = await totales(v)
        lista.push({ ...v, ...cifras })
        // Vendors are handled one after another, with a pause after each, so a long list doesn't
        // hold the process in one stretch.
        await pausa()
      }
      return lista
    },
  }
}
