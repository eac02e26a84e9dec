/** Lo que el programa de vendedores cuenta de sí: las cifras de cada vendedor, su panel y las licencias vendidas. */
import { type Facturacion, nombrePlan, precioAlMes } from '#shared/cuentas'
import { redondearCentimos } from '#shared/moneda'
import { REGLAS_REFERIDOS, RUTAS_REFERIDOS } from '#shared/referidos'
import type {
  ComisionPanel,
  DatosPanelVendedor,
  EstadoComision,
  FilaLicencia,
  InformeLicencias,
  MesPanel,
  ReferidoPanel,
  ResumenVendedor,
  TotalesVendedor,
  Vendedor,
} from '#shared/ventas'
import type { BaseDatos } from '../db/base-datos'
import type { Pagos } from '../pagos/pagos'
import type { Promos } from '../promos/promos'
import { corteGarantia, GARANTIA_MS, SQL_ESTADO } from './comisiones'
import { correoOculto, nombreCorto } from './nombres'
import type { Vendedores } from './vendedores'

const MESES = 6

/** Una cuenta que alguien trajo, con lo que sigue en pie de lo que pagó. */
interface Cliente {
  nombre: string
  correo: string
  plan: string
  facturacion: string
  registradoEn: string
  vendedorId: string
  vendedorNombre: string
  codigo: string | null
  /** Lo último que pagó, si ha vuelto al plan gratis. */
  planUltimo: string | null
  facturacionUltima: string | null
  primerCobro: string | null
  cobrado: number
  /** Lo ganado con ella por quien la tiene ahora. */
  comision: number
}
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

const sumar = <T>(lista: T[], importe: (x: T) => number) =>
  redondearCentimos(lista.reduce((suma, x) => suma + importe(x), 0))
const porCiento = (parte: number, todo: number) => (todo ? Math.round((parte / todo) * 10_000) / 100 : null)
const leerFacturacion = (x: string): Facturacion => (x === 'anual' ? 'anual' : 'mensual')
const disponibleEn = (fecha: string) => new Date(Date.parse(fecha) + GARANTIA_MS).toISOString()

/** Los últimos meses de UTC, AAAA-MM; el de ahora, al final. */
function ultimosMeses(): string[] {
  const hoy = new Date()
  return Array.from({ length: MESES }, (_, i) =>
    new Date(Date.UTC(hoy.getUTCFullYear(), hoy.getUTCMonth() - (MESES - 1 - i))).toISOString().slice(0, 7),
  )
}

function licencia(c: Cliente, i: number, oculta: boolean): FilaLicencia {
  const pago = c.plan !== 'gratis'
  return {
    id: `l${i + 1}`,
    cliente: oculta ? nombreCorto(c.nombre) : c.nombre,
    correo: oculta ? correoOculto(c.correo) : c.correo,
    plan: nombrePlan(c.planUltimo ?? c.plan),
    facturacion: leerFacturacion(c.facturacionUltima ?? c.facturacion),
    codigo: c.codigo,
    registradoEn: c.registradoEn,
    primerCobro: c.primerCobro,
    estado: pago ? 'activa' : c.primerCobro ? 'cancelada' : 'gratis',
    cobrado: redondearCentimos(c.cobrado),
    comision: redondearCentimos(c.comision),
    ...(!oculta && { vendedorId: c.vendedorId, vendedorNombre: c.vendedorNombre }),
  }
}

function informe(clientes: Cliente[], oculto: boolean): InformeLicencias {
  const filas = clientes.map((c, i) => licencia(c, i, oculto))
  return {
    totales: {
      licencias: filas.length,
      activas: filas.filter(f => f.estado === 'activa').length,
      ingresos: sumar(filas, f => f.cobrado),
      comisiones: sumar(filas, f => f.comision),
    },
    filas,
  }
}

const referido = (c: Cliente, i: number): ReferidoPanel => ({
  id: `r${i + 1}`,
  nombre: nombreCorto(c.nombre),
  correo: correoOculto(c.correo),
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
  base.indice('cobros_en_pie', 'cobros(usuario_id, fecha, importe) WHERE anulado_en IS NULL')
  base.indice('comisiones_cliente', 'comisiones(cliente_id, vendedor_id, importe) WHERE anulada_en IS NULL')
  base.indice('visitas_ref_fecha', 'visitas_ref(codigo, fecha)')
  const visitas = db.prepare<[string], number>('SELECT count(*) FROM visitas_ref WHERE codigo = ?').pluck()
  const planes = db.prepare<[string], { plan: string; facturacion: string; cuentas: number }>(
    `SELECT plan, facturacion, count(*) AS cuentas FROM usuarios WHERE referido_por = ?
     GROUP BY plan, facturacion`,
  )
  const ventas = db
    .prepare<[string], number>(
      `SELECT coalesce(sum(c.importe), 0) FROM usuarios u CROSS JOIN cobros c
       WHERE u.referido_por = ? AND c.usuario_id = u.id AND c.anulado_en IS NULL`,
    )
    .pluck()
  const ganado = db.prepare<{ id: string; corte: string }, { estado: EstadoComision; importe: number }>(
    `SELECT ${SQL_ESTADO} AS estado, sum(importe) AS importe FROM comisiones WHERE vendedor_id = @id GROUP BY 1`,
  )
  const clientes = db.prepare<{ id: string | null }, Cliente>(
    `SELECT u.nombre, u.correo, u.plan, u.facturacion, u.creado_en AS registradoEn, v.usuario_id AS vendedorId,
       s.nombre AS vendedorNombre, p.codigo, ultimo.plan AS planUltimo, ultimo.facturacion AS facturacionUltima,
       (SELECT min(fecha) FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL) AS primerCobro,
       (SELECT coalesce(sum(importe), 0) FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL) AS cobrado,
       (SELECT coalesce(sum(importe), 0) FROM comisiones
        WHERE cliente_id = u.id AND vendedor_id = v.usuario_id AND anulada_en IS NULL) AS comision
     FROM vendedores v JOIN usuarios s ON s.id = v.usuario_id JOIN usuarios u ON u.referido_por = v.usuario_id
     LEFT JOIN canjes_promo k ON k.usuario_id = u.id LEFT JOIN promos p ON p.id = k.promo_id
     LEFT JOIN cobros ultimo ON u.plan = 'gratis' AND ultimo.rowid =
       (SELECT rowid FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL ORDER BY fecha DESC, rowid DESC)
     WHERE @id IS NULL OR v.usuario_id = @id ORDER BY u.creado_en DESC, u.rowid DESC`,
  )
  const comisiones = db.prepare<{ id: string; corte: string }, FilaComision>(
    `SELECT comisiones.id, comisiones.fecha, u.nombre AS cliente, c.plan, c.facturacion, c.importe AS venta,
       p.codigo AS promo, comisiones.importe, ${SQL_ESTADO} AS estado, pagada_en AS pagadaEn
     FROM comisiones JOIN cobros c ON c.id = cobro_id LEFT JOIN usuarios u ON u.id = cliente_id
     LEFT JOIN promos p ON p.id = c.promo_id
     WHERE comisiones.vendedor_id = @id ORDER BY comisiones.fecha DESC, comisiones.rowid DESC`,
  )
  const porMes = (suma: string, de: string, donde: string) =>
    db.prepare<[string, string], { mes: string; suma: number }>(
      `SELECT substr(fecha, 1, 7) AS mes, ${suma} AS suma FROM ${de} WHERE ${donde} = ? AND fecha >= ? GROUP BY 1`,
    )
  const visitasPorMes = porMes('count(*)', 'visitas_ref', 'codigo')
  const ventasPorMes = porMes(
    'sum(importe)',
    'usuarios u CROSS JOIN cobros c ON c.usuario_id = u.id AND anulado_en IS NULL',
    'referido_por',
  )

  function totales({ usuarioId: id, codigo }: Vendedor): TotalesVendedor {
    const cuentas = planes.all(id)
    const contar = (lista: typeof cuentas) => lista.reduce((suma, c) => suma + c.cuentas, 0)
    const registros = contar(cuentas)
    const clientesPago = contar(cuentas.filter(c => c.plan !== 'gratis'))
    const porEstado = new Map(ganado.all({ id, corte: corteGarantia() }).map(g => [g.estado, g.importe]))
    const comision = (estado: EstadoComision) => redondearCentimos(porEstado.get(estado) ?? 0)
    const vistas = visitas.get(codigo) as number
    return {
      visitas: vistas,
      registros,
      clientesPago,
      conversionRegistro: porCiento(registros, vistas),
      conversionPago: porCiento(clientesPago, registros),
      ventas: redondearCentimos(ventas.get(id) as number),
      ingresoMensual: sumar(cuentas, c => c.cuentas * precioAlMes(c.plan, leerFacturacion(c.facturacion))),
      comisionPendiente: comision('pendiente'),
      comisionLista: comision('lista'),
      comisionSolicitada: comision('solicitada'),
      comisionPagada: comision('pagada'),
    }
  }

  function meses({ usuarioId, codigo }: Vendedor, traidos: Cliente[], ganadas: FilaComision[]): MesPanel[] {
    const lista = ultimosMeses()
    const desde = lista[0] as string
    const delMes = (filas: { mes: string; suma: number }[], mes: string) =>
      filas.find(f => f.mes === mes)?.suma ?? 0
    const [visto, vendido] = [visitasPorMes.all(codigo, desde), ventasPorMes.all(usuarioId, desde)]
    return lista.map(mes => ({
      mes,
      visitas: delMes(visto, mes),
      registros: traidos.filter(c => c.registradoEn.startsWith(mes)).length,
      altasPago: traidos.filter(c => c.primerCobro?.startsWith(mes)).length,
      ventas: redondearCentimos(delMes(vendido, mes)),
      comision: sumar(
        ganadas.filter(c => c.estado !== 'anulada' && c.fecha.startsWith(mes)),
        c => c.importe,
      ),
    }))
  }

  return {
    /** Con las personas a medio nombrar: lo ve el vendedor. */
    panel(vendedor: Vendedor): DatosPanelVendedor {
      const id = vendedor.usuarioId
      const traidos = clientes.all({ id })
      const ganadas = comisiones.all({ id, corte: corteGarantia() })
      return {
        vendedor,
        enlace: RUTAS_REFERIDOS.enlace(vendedor.codigo),
        reglas: REGLAS_REFERIDOS,
        totales: totales(vendedor),
        meses: meses(vendedor, traidos, ganadas),
        referidos: traidos.map(referido),
        comisiones: ganadas.map(comision),
        promos: promos.deVendedor(id, vendedor.comision),
        licencias: informe(traidos, true),
        datosCobro: pagos.vista(id),
        solicitudes: pagos.solicitudesDe(id),
      }
    },

    /** Con todos los nombres: lo ve quien administra. Sin vendedor, las de todos. */
    licencias: (vendedorId: string | null): InformeLicencias =>
      informe(clientes.all({ id: vendedorId }), false),

    resumenes: (): ResumenVendedor[] =>
      vendedores().map(v => {
        const { conversionRegistro: _r, conversionPago: _p, ingresoMensual: _i, ...cifras } = totales(v)
        return { ...v, ...cifras }
      }),
  }
}
export type Paneles = ReturnType<typeof crearPaneles>
