/*
 * Follows a referral through the sales modules: attribution, charges, commissions, payouts and the
 * seller's panels, on an in-memory database. Accounts are born at the fake current time, so irA
 * decides when someone registers, pays or leaves, and the calls in each test must run in that
 * order. Only Date is faked, which leaves real timers working for the panels that are awaited.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { correoOculto, nombreCorto } from '../cuentas/nombres'
import { abrirBaseDatos } from '../db/base-datos'
import type { Usuario } from '../db/cuentas'
import { cuenta } from '../db/datos-de-prueba'
import { crearVentas } from './ventas'

const irA = (en: Date | string) => vi.setSystemTime(new Date(en))
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-15T10:00:00Z') }))
afterEach(() => void vi.useRealTimers())

function abrir() {
  const db = abrirBaseDatos(':memory:')
  const ventas = crearVentas(db)
  const nacer = (id: string, nombre = id, referidoPor: string | null = null): Usuario => {
    db.crearUsuario(cuenta(id, { nombre, referidoPor, creadoEn: new Date().toISOString() }))
    return db.usuarioPorId(id) as Usuario
  }
  const vender = (id: string, nombre = id) => ventas.vendedores.darDeAlta(nacer(id, nombre), 20, null)
  // The account is read before the update because alCambiarPlan compares the plan it had with the
  // new one; read afterwards, both would be the same and no change would be seen.
  const cambiarPlan = (id: string, plan: string, facturacion: 'mensual' | 'anual' = 'mensual') => {
    const antes = db.usuarioPorId(id) as Usuario
    db.actualizarUsuario(id, { plan: plan as Usuario['plan'], facturacion })
    ventas.cobros.alCambiarPlan(antes, plan, facturacion)
  }
  const comisiones = (id: string) => {
    const v = ventas.vendedores.vendedor(id)
    return v ? ventas.paneles.paginaComisiones(v).comisiones : []
  }
  return { ...ventas, db, nacer, vender, cambiarPlan, comisiones }
}

test('cada vendedor tiene su código, y su nombre no se repite', () => {
  const { vender, vendedores, db } = abrir()
  // Each name covers one rule: accents are dropped and repeats get a number, Al is padded to three
  // letters, a first word without letters becomes VENDE, and the long one is cut to twelve.
  const nombres = ['Ana Gil', 'ána', 'Ana', 'Al', '🦊 Zorro', '!', 'Maximilianovich']
  expect(nombres.map((nombre, i) => vender(`v${i}`, nombre).codigo)).toEqual(
    'ANA ANA2 ANA3 ALX VENDE VENDE2 MAXIMILIANOV'.split(' '),
  )
  expect(['v0', 'v1'].map(id => db.usuarioPorId(id)?.rol)).toEqual(['admin', 'vendedor'])
  // The seller's own email, even with spaces and capitals, cannot be attributed to the seller; the
  // next line shows the same code working for somebody else.
  expect(vendedores.atribuir('ana', ' V0@correo.ES ')).toBe(null)
  expect(vendedores.atribuir('áNa', 'otra@correo.es')).toBe('v0')
  vendedores.actualizar('v0', { activo: false })
  expect([vendedores.atribuir('ANA', 'otra@correo.es'), vendedores.visita('ANA', true)]).toEqual([null, null])
  // The initial is a whole character, so the emoji survives instead of being split into half of a
  // surrogate pair.
  expect(['Ana María Gil', ' ana  gil', 'Ana', 'Ana 🦊'].map(nombreCorto)).toEqual([
    'Ana M.',
    'ana G.',
    'Ana',
    'Ana 🦊.',
  ])
  expect(correoOculto('ana@correo.es')).toBe('a***@correo.es')
})

test('quien se trae a sí mismo no gana, y quien lo parece se revisa antes de pagar', () => {
  const { db, rastro, pagos, nacer, vender, cambiarPlan, comisiones } = abrir()
  vender('luz')
  // The payout address equals the email of the account doble, which is what links that client to
  // the seller.
  pagos.guardarDatos('luz', { titular: 'Luz', metodo: 'paypal', dato: 'doble@correo.es' })
  for (const id of ['doble', 'vecina', 'otra']) nacer(id, id, 'luz')
  // The first call sets both the registration and the last address, the second only the last. The
  // third is loopback written as IPv6 and is ignored, so it does not overwrite the second.
  rastro.anotarIp('luz', '203.0.113.7', true)
  rastro.anotarIp('luz', '203.0.113.9', false)
  rastro.anotarIp('luz', '::ffff:127.0.0.1', false)
  rastro.anotarIp('vecina', '203.0.113.7', false)
  rastro.anotarIp('otra', '203.0.113.8', true)
  const ips = db.db.prepare(`SELECT ip_registro, ip_ultima FROM usuarios WHERE id = ?`).raw()
  const [registro, ultima] = ips.get('luz') as string[]
  expect([registro, ultima]).toEqual([
    expect.stringMatching(/^[\da-f]{32}$/),
    expect.not.stringMatching(registro ?? ''),
  ])
  // The digest is the same for the same address in any account, which makes vecina's last address
  // match the one luz registered from. Its registration stays null because it was noted with
  // false.
  expect([ips.get('vecina'), ips.get('doble')]).toEqual([
    [null, registro],
    [null, null],
  ])

  for (const id of ['doble', 'vecina', 'otra']) cambiarPlan(id, 'equipo', 'anual')
  // doble earns luz nothing, since it shares the payout data. vecina shares only an address, so
  // the commission exists and the payout is marked for checking instead.
  expect(comisiones('luz').map(c => c.cliente)).toEqual(['otra', 'vecina'])
  // Exactly 30 days after the charges, when their commissions can be requested.
  irA('2026-04-14T10:00:00Z')
  const { id } = pagos.solicitar('luz')
  expect([...pagos.lista()]).toMatchObject([{ id, revisar: ['misma_ip'] }])
  // El aviso mira también lo que ha cambiado desde entonces.
  db.db.exec(`UPDATE usuarios SET correo = 'Doble@Correo.es' WHERE id = 'otra'`)
  expect([...pagos.lista()][0]?.revisar).toEqual(['misma_ip', 'mismos_datos_cobro'])
  db.borrarUsuario('luz')
  // The payout outlives its seller: it stays listed as rejected with the payout data masked, and
  // with no account left to compare there is nothing in revisar.
  const [borrada] = pagos.lista()
  expect(borrada).toMatchObject({
    estado: 'rechazada',
    dato: '•••',
    vendedorCorreo: '',
    cuentaEliminada: true,
  })
  expect(borrada?.revisar).toBeUndefined()
})

test('se gana comisión durante doce meses de calendario, con el último instante dentro', () => {
  const { nacer, vender, cambiarPlan, comisiones } = abrir()
  vender('luz')
  irA(new Date(2026, 2, 15, 10))
  nacer('ana', 'ana', 'luz')
  irA(new Date(2027, 2, 15, 10))
  cambiarPlan('ana', 'pro')
  // One millisecond past the twelve months. The upgrade still charges ana 17, but no commission
  // joins the earlier 2.4, which is 20 % of 12.
  irA(new Date(2027, 2, 15, 10, 0, 0, 1))
  cambiarPlan('ana', 'equipo')
  expect(comisiones('luz').map(c => c.importe)).toEqual([2.4])
})

test.each([
  ['pro mensual', 10, 'equipo mensual', 17],
  ['pro mensual', 10, 'pro anual', 103.2],
  ['equipo mensual', 10, 'pro anual', 86.2],
  ['pro anual', 10, 'equipo anual', 163.2],
  ['pro anual', 10, 'pro mensual', null],
  ['pro anual', 10, 'equipo mensual', null],
  ['equipo anual', 10, 'pro anual', null],
  ['equipo mensual', 10, 'pro mensual', null],
  ['pro mensual', 40, 'equipo mensual', 29],
  ['pro mensual', 40, 'pro mensual', null],
  ['pro mensual', 10, 'empresa mensual', null],
])('de %s, a los %d días, a %s se cobra %s', (antes, dias, despues, cobrado) => {
  // What was already paid for the current period is subtracted from the new price: 29 - 12 is 17,
  // 115.2 - 29 is 86.2 and 278.4 - 115.2 is 163.2. If nothing remains to pay there is no invoice.
  // After 40 days the paid month is over, so the full 29 is due; the same plan, or one without a
  // price, charges nothing.
  const { nacer, cambiarPlan, cobros } = abrir()
  nacer('ana')
  const cambiar = (a: string) => cambiarPlan('ana', ...(a.split(' ') as [string, 'mensual' | 'anual']))
  cambiar(antes)
  irA(new Date(Date.now() + dias * 24 * 60 * 60_000))
  cambiar(despues)
  // Invoices come newest first, so dropping the last one removes the charge for the starting plan
  // and leaves only what the change produced.
  expect(
    cobros
      .facturas('ana')
      .slice(0, -1)
      .map(f => f.total),
  ).toEqual(cobrado === null ? [] : [cobrado])
})

test('volver al plan gratis dentro de la garantía devuelve lo pagado, y la factura queda', async () => {
  const { nacer, vender, cambiarPlan, comisiones, cobros, paneles, vendedores } = abrir()
  vender('luz')
  for (const id of ['ana', 'eva']) nacer(id, id, 'luz')
  cambiarPlan('ana', 'pro')
  irA('2026-04-10T10:00:00Z')
  cambiarPlan('eva', 'pro')
  irA('2026-04-20T10:00:00Z')
  // ana paid 36 days ago and eva 10, so only eva's payment is returned. That is why ana appears
  // below as baja with her 12 still counted, and eva as gratis with 0.
  for (const id of ['ana', 'eva']) cambiarPlan(id, 'gratis')
  expect(comisiones('luz').map(c => c.estado)).toEqual(['anulada', 'lista'])
  expect(cobros.facturas('eva')).toMatchObject([
    { numero: 'SIM-2026-0002', anuladaEn: '2026-04-20T10:00:00.000Z' },
  ])
  const luz = vendedores.vendedor('luz')
  const { referidos, totales } = luz ? await paneles.panel(luz) : { referidos: [], totales: null }
  expect(referidos.map(r => [r.nombre, r.estado, r.plan])).toEqual([
    ['eva', 'gratis', 'Gratis'],
    ['ana', 'baja', 'Gratis'],
  ])
  expect((await paneles.licencias('luz')).filas.map(f => [f.estado, f.plan, f.cobrado])).toEqual([
    ['gratis', 'Gratis', 0],
    ['cancelada', 'Pro', 12],
  ])
  expect(totales).toMatchObject({ ventas: 12, conversionRegistro: null, conversionPago: 0 })
})

test('las comisiones de años llegan por partes, sin que falte ni se repita ninguna', async () => {
  const { db, paneles, nacer, vender, cambiarPlan } = abrir()
  const luz = vender('luz')
  nacer('ana', 'ana', 'luz')
  cambiarPlan('ana', 'pro', 'mensual')
  // Muchas del mismo momento: entre dos partes también cae un empate.
  db.db.exec(`WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 1200)
    INSERT INTO comisiones (id, vendedor_id, cobro_id, cliente_id, importe, fecha)
    SELECT 'c' || i, vendedor_id, cobro_id, cliente_id, 1, '2020-01-0' || (1 + i / 400) FROM n, comisiones`)
  const una = await paneles.panel(luz)
  // The id of the last commission received is the cursor for the next part.
  const otra = paneles.paginaComisiones(luz, una.comisiones.at(-1)?.id)
  const partes = [una, otra, paneles.paginaComisiones(luz, otra.comisiones.at(-1)?.id)]
  // There are 1201 rows, the real one plus 1200 inserted. The parts end at c702 and c202, both in
  // the middle of a run of equal dates, so a cursor based on the date alone would skip or repeat
  // rows.
  expect(partes.map(p => [p.comisiones.length, p.quedan])).toEqual([
    [500, true],
    [500, true],
    [201, undefined],
  ])
  const ids = partes.flatMap(p => p.comisiones.map(c => c.id))
  // The first id is the real commission, the most recent of all. Among equal dates the last
  // inserted comes first, so the rest count down from c1200 to c1.
  expect(ids.slice(1)).toEqual(Array.from({ length: 1200 }, (_, i) => `c${1200 - i}`))
})
