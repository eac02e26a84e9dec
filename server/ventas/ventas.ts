/** El programa de vendedores, con sus piezas unidas. Solo lo hay donde hay cuentas. */
import type { BaseDatos } from '../db/base-datos'
import { crearCobros } from './cobros'
import { crearDescuentos } from './descuentos'
import { crearPagos } from './pagos'
import { crearPaneles } from './paneles'
import { crearPromos } from './promos'
import { crearRastro } from './rastro'
import { crearVendedores } from './vendedores'

export function crearVentas(db: BaseDatos) {
  const vendedores = crearVendedores(db)
  const rastro = crearRastro(db)
  const descuentos = crearDescuentos(db)
  const promos = crearPromos(db, vendedores, descuentos)
  const cobros = crearCobros(db, vendedores, rastro, descuentos)
  const pagos = crearPagos(db)
  const paneles = crearPaneles(db, vendedores, promos, pagos)
  return { vendedores, rastro, promos, cobros, pagos, paneles }
}
export type Ventas = ReturnType<typeof crearVentas>
