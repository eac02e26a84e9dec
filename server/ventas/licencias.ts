/** Las cuentas que trajeron los vendedores, y las licencias que han pagado. */
import { leerFacturacion, nombrePlan } from '#shared/cuentas'
import { redondearCentimos, sumarDinero } from '#shared/moneda'
import type { FilaLicencia, InformeLicencias } from '#shared/ventas'
import { juntar } from '../aforo/listas'
import type { BaseDatos } from '../db/base-datos'
import { deUnaEnUna } from '../db/conexion'

/** Una cuenta que alguien trajo, con lo que sigue en pie de lo que pagó. */
export interface Cliente {
  nombre: string
  correo: string
  plan: string
  facturacion: string
  registradoEn: string
  vendedorId: string
  codigo: string | null
  /** Lo último que pagó, si ha vuelto al plan gratis. */
  planUltimo: string | null
  facturacionUltima: string | null
  primerCobro: string | null
  cobrado: number
  /** Lo ganado con ella por quien la tiene ahora. */
  comision: number
}

const licencia = (c: Cliente, i: number, nombres?: Map<string, string>): FilaLicencia => ({
  id: `l${i + 1}`,
  cliente: c.nombre,
  correo: c.correo,
  plan: nombrePlan(c.planUltimo ?? c.plan),
  facturacion: leerFacturacion(c.facturacionUltima ?? c.facturacion),
  codigo: c.codigo,
  registradoEn: c.registradoEn,
  primerCobro: c.primerCobro,
  estado: c.plan !== 'gratis' ? 'activa' : c.primerCobro ? 'cancelada' : 'gratis',
  cobrado: redondearCentimos(c.cobrado),
  comision: redondearCentimos(c.comision),
  ...(nombres && { vendedorId: c.vendedorId, vendedorNombre: nombres.get(c.vendedorId) }),
})

/** Los nombres de los vendedores solo van en el de quien administra. */
export function informeLicencias(clientes: Cliente[], nombres?: Map<string, string>): InformeLicencias {
  const filas = clientes.map((c, i) => licencia(c, i, nombres))
  return {
    totales: {
      licencias: filas.length,
      activas: filas.filter(f => f.estado === 'activa').length,
      ingresos: sumarDinero(filas.map(f => f.cobrado)),
      comisiones: sumarDinero(filas.map(f => f.comision)),
    },
    filas,
  }
}

export function crearClientes(base: BaseDatos) {
  const { db } = base
  // Llevan todo lo que se suma: sin ir a cada fila, tarda la mitad.
  base.indice('cobros_sumas', 'cobros(usuario_id, anulado_en, fecha, importe)')
  base.indice('comisiones_sumas', 'comisiones(cliente_id, vendedor_id, anulada_en, importe)')
  const cliente = db.prepare<[number], Cliente>(
    `SELECT u.nombre, u.correo, u.plan, u.facturacion, u.creado_en AS registradoEn,
       v.usuario_id AS vendedorId, p.codigo, ultimo.plan AS planUltimo, ultimo.facturacion AS facturacionUltima,
       (SELECT min(fecha) FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL) AS primerCobro,
       (SELECT coalesce(sum(importe), 0) FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL) AS cobrado,
       (SELECT coalesce(sum(importe), 0) FROM comisiones
        WHERE cliente_id = u.id AND vendedor_id = v.usuario_id AND anulada_en IS NULL) AS comision
     FROM vendedores v JOIN usuarios u ON u.referido_por = v.usuario_id
     LEFT JOIN canjes_promo k ON k.usuario_id = u.id LEFT JOIN promos p ON p.id = k.promo_id
     LEFT JOIN cobros ultimo ON u.plan = 'gratis' AND ultimo.rowid =
       (SELECT rowid FROM cobros WHERE usuario_id = u.id AND anulado_en IS NULL ORDER BY fecha DESC)
     WHERE u.rowid = ?`,
  )
  const traidos = db
    .prepare<{ vendedorId: string | null }, number>(
      `SELECT u.rowid FROM vendedores v JOIN usuarios u ON u.referido_por = v.usuario_id
       WHERE @vendedorId IS NULL OR v.usuario_id = @vendedorId ORDER BY u.creado_en DESC, u.rowid DESC`,
    )
    .pluck()

  /** De un vendedor o, sin él, de todos; primero, los nuevos. */
  return (vendedorId: string | null, mostrar = (c: Cliente) => c): Promise<Cliente[]> =>
    juntar(
      deUnaEnUna(traidos.all({ vendedorId }), fila => {
        const c = cliente.get(fila)
        return c && mostrar(c)
      }),
    )
}
