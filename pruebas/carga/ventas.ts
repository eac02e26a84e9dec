/** Lo que tardan las páginas de un programa de vendedores con años de historia. */
import { pathToFileURL } from 'node:url'
import { DIA_MS } from '#shared/dias'
import type { Vendedor } from '#shared/ventas'
import { abrirBaseDatos, type BaseDatos } from '../../server/db/base-datos'
import { cuenta } from '../../server/db/datos-de-prueba'
import { crearVentas } from '../../server/ventas/ventas'
import { medir } from './almacen'
import { imprimirMedidas, type Medida } from './medidas'

const VENDEDORES = 20
const CODIGOS = 200
const CUENTAS = 5000
const PAGOS_POR_CUENTA = 20
const VISITAS = 200_000

const haceDias = (dias: number) => new Date(Date.now() - dias * DIA_MS).toISOString()

/** Cada vendedor trae a 250 cuentas, que le dan 5000 comisiones. */
function llenar(db: BaseDatos) {
  const preparar = (tabla: string, campos: string) =>
    db.db.prepare(
      `INSERT INTO ${tabla} (${campos}) VALUES (${campos
        .split(', ')
        .map(() => '?')
        .join()})`,
    )
  const vendedor = preparar('vendedores', 'usuario_id, codigo, comision, creado_en')
  const promo = preparar('promos', 'id, codigo, descuento, meses, vendedor_id, creado_en')
  const canje = preparar('canjes_promo', 'usuario_id, promo_id, fecha')
  const cobro = preparar(
    'cobros',
    'id, usuario_id, plan, facturacion, importe, bruto, promo_id, fecha, numero',
  )
  const comision = preparar('comisiones', 'id, vendedor_id, cobro_id, cliente_id, importe, fecha, pagada_en')
  const visita = preparar('visitas_ref', 'codigo, fecha')

  for (let v = 0; v < VENDEDORES; v++) {
    db.crearUsuario(cuenta(`v${v}`))
    vendedor.run(`v${v}`, `VENDE${v}`, 20, haceDias(800))
  }
  for (let p = 0; p < CODIGOS; p++) promo.run(`p${p}`, `CODIGO${p}`, 20, 3, `v${p % VENDEDORES}`, haceDias(p))
  for (let c = 0; c < CUENTAS; c++) {
    const [id, suyo, codigo] = [`c${c}`, `v${c % VENDEDORES}`, `p${c % CODIGOS}`]
    const plan = (['gratis', 'pro', 'equipo'] as const)[c % 3]
    const alta = haceDias(30 * PAGOS_POR_CUENTA + (c % 300))
    db.crearUsuario(cuenta(id, { nombre: `Persona Número ${c}`, plan, referidoPor: suyo, creadoEn: alta }))
    canje.run(id, codigo, alta)
    for (let n = 0; n < PAGOS_POR_CUENTA; n++) {
      const [pago, en] = [`${id}-${n}`, haceDias(30 * n + (c % 30))]
      cobro.run(pago, id, 'pro', 'mensual', 9.6, 12, codigo, en, c * PAGOS_POR_CUENTA + n + 1)
      comision.run(pago, suyo, pago, id, 1.92, en, n > 2 ? en : null)
    }
  }
  for (let n = 0; n < VISITAS; n++) visita.run(`VENDE${n % VENDEDORES}`, haceDias(n % 700))
}

export function medirVentas(): Medida[] {
  const db = abrirBaseDatos(':memory:')
  const { vendedores, paneles, promos, pagos, cobros } = crearVentas(db)
  db.tx(() => llenar(db))
  for (const { usuarioId } of vendedores.vendedores()) {
    pagos.guardarDatos(usuarioId, { titular: 'Luz Sol', metodo: 'paypal', dato: 'luz@banco.es' })
    pagos.solicitar(usuarioId)
  }
  const alguien = vendedores.vendedor('v7') as Vendedor
  const pagina = (que: string, datos: () => unknown) => medir(que, 100, () => JSON.stringify(datos()))
  const medidas = [
    pagina('panel de un vendedor con 5000 comisiones', () => paneles.panel(alguien)),
    pagina(`la lista de ${VENDEDORES} vendedores`, paneles.resumenes),
    pagina(`las licencias de ${CUENTAS} cuentas`, () => paneles.licencias(null)),
    pagina(`${CODIGOS} códigos con 100.000 pagos`, promos.lista),
    pagina(`${VENDEDORES} solicitudes de cobro con todas sus comisiones`, pagos.lista),
    pagina('las facturas de una cuenta', () => cobros.facturas('c7')),
  ]
  db.cerrar()
  return medidas
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(medirVentas()) ? 0 : 1
