/*
 * Checks promo codes from price arithmetic up to redeeming and billing, on an in-memory database
 * and a clock the tests move by hand. The helper abrir wires the sales modules to four accounts,
 * one of them a seller, and returns shortcuts to create a code or charge a plan. A code has to be
 * redeemed before the payment it discounts, and the time set with irA decides expiry and the end
 * of the discounted months.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos } from '../db/base-datos'
import type { Usuario } from '../db/cuentas'
import { cuenta } from '../db/datos-de-prueba'
import { normalizarEntradaPromo } from '../validacion/promos'
import { importeConPromo, sumarMeses } from './descuentos'
import { crearVentas } from './ventas'

const irA = (en: string) => vi.setSystemTime(new Date(en))
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-01-31T10:00:00Z') }))
afterEach(() => void vi.useRealTimers())

function abrir() {
  const db = abrirBaseDatos(':memory:')
  for (const id of ['admin', 'luz', 'ana', 'eva']) db.crearUsuario(cuenta(id))
  const ventas = crearVentas(db)
  ventas.vendedores.darDeAlta(db.usuarioPorId('luz') as Usuario, 20, null)
  const { promos, cobros } = ventas
  const crear = (datos: object) =>
    promos.crear(normalizarEntradaPromo({ codigo: 'VERANO', descuento: 25, meses: 3, ...datos }))
  // The account row is not touched: the earlier plan is passed as gratis so that a repeated pro
  // still counts as a change and gets charged. The total is read from the first invoice, which is
  // the newest.
  const pagar = (id: string, plan = 'pro', facturacion: 'mensual' | 'anual' = 'mensual') => {
    cobros.alCambiarPlan({ ...(db.usuarioPorId(id) as Usuario), plan: 'gratis' }, plan, facturacion)
    return cobros.facturas(id)[0]?.total
  }
  return { ...ventas, db, crear, pagar }
}

test.each([
  [25, 3, [9, 108, 21.75, 261]],
  [20, 3, [9.6, 109.44, 23.2, 264.48]],
  [100, 24, [0, 0, 0, 0]],
])('un %d %% durante %d meses', (descuento, mesesRestantes, totales) => {
  const promo = { tipo: 'porcentaje', descuento, mesesRestantes } as const
  const pagos = [12, 115.2, 29, 278.4] as const
  // Odd positions are annual. 25 % during 3 of 12 months takes 6.25 % off 115.2 and leaves 108; 24
  // months at 100 % stop at the whole year, so the total is 0 and not negative.
  expect(pagos.map((bruto, i) => importeConPromo(bruto, promo, i % 2 ? 'anual' : 'mensual'))).toEqual(totales)
  const fijo = { ...promo, tipo: 'importe', descuento: 20 } as const
  // A fixed amount comes off an annual payment once, not once per month: 115.2 - 20 is 95.2, while
  // 12 - 20 stays at 0.
  expect(pagos.map((bruto, i) => importeConPromo(bruto, fijo, i % 2 ? 'anual' : 'mensual'))).toEqual([
    0, 95.2, 9, 258.4,
  ])
})

test('un código vale hasta el final de su último día, y hasta que se agota', () => {
  const { promos, crear, db } = abrir()
  const { id } = crear({ caducaEn: '2026-03-05', maxUsos: 1 })
  const error = (quien: object = {}, codigo: unknown = 'vérano') => {
    const r = promos.comprobar(codigo, quien)
    return r.ok ? null : [r.error, r.mensaje]
  }
  expect(error({}, 'ab')?.[0]).toBe('promo_no_valida')
  expect(error({}, { length: 5 })?.[0]).toBe('promo_no_valida')
  irA('2026-03-05T23:59:59Z')
  expect(error()).toBe(null)
  irA('2026-03-06T00:00:00Z')
  expect(error()).toEqual(['promo_caducada', 'Este código caducó el 5 de marzo de 2026.'])
  promos.actualizar(
    id,
    normalizarEntradaPromo({ caducaEn: '', activo: false }, promos.admin(id) ?? undefined),
  )
  expect(error()?.[0]).toBe('promo_pausada')
  promos.actualizar(
    id,
    normalizarEntradaPromo({ activo: true, vendedorId: 'luz' }, promos.admin(id) ?? undefined),
  )
  expect(error({ correo: ' LUZ@correo.es' })?.[0]).toBe('promo_propia')
  expect(promos.canjear('ana', 'VERANO').ok).toBe(true)
  expect(db.usuarioPorId('ana')?.referidoPor).toBe('luz')
  // One use was allowed, so a stranger finds the code exhausted; ana is told she already used one,
  // because comprobar looks at the account before the state of the code.
  expect([error()?.[0], error({ id: 'ana' })?.[0]]).toEqual(['promo_agotada', 'promo_ya_usada'])
  expect(promos.usosDe(id)).toEqual([
    { fecha: '2026-03-06T00:00:00.000Z', nombre: 'ana', correo: 'ana@correo.es', plan: 'Gratis' },
  ])
  db.borrarUsuario('ana')
  expect(error()).toBe(null)
})

test('los meses de un código empiezan con el primer pago, y uno anual los gasta todos', () => {
  const { promos, crear, pagar, cobros } = abrir()
  crear({})
  for (const id of ['ana', 'eva']) promos.canjear(id, 'VERANO')
  expect(promos.mia('ana')).toMatchObject({ desde: null, hasta: null, vigente: true })
  expect(pagar('ana')).toBe(9)
  expect(promos.mia('ana')).toMatchObject({ hasta: sumarMeses('2026-01-31T10:00:00.000Z', 3), vigente: true })
  expect(pagar('eva', 'pro', 'anual')).toBe(108)
  // El 31 de abril es el 1 de mayo.
  irA('2026-05-01T09:59:59.999Z')
  // One millisecond before the end ana still pays 9. The annual payment used up eva's three
  // months, so she pays 278.4 less 115.2, the undiscounted price of her earlier year rather than
  // the 108 she was charged.
  expect([pagar('ana'), pagar('eva', 'equipo', 'anual')]).toEqual([9, 163.2])
  irA('2026-06-02T10:00:00Z')
  expect(pagar('ana')).toBe(12)
  expect(cobros.facturas('ana').map(f => f.numero)).toEqual([
    'SIM-2026-0005',
    'SIM-2026-0003',
    'SIM-2026-0001',
  ])
})
