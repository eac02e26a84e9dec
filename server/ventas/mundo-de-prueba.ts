/**
 * Para las pruebas: cuentas, códigos y vendedores que viven en el programa y, a la vez, en una segunda cuenta, llevada
 * aparte y a lo simple. `comprobar` mira que las dos digan lo mismo.
 */
import { expect, vi } from 'vitest'
import type { Facturacion, IdPlan } from '#shared/cuentas'
import type { EstadoComision } from '#shared/ventas'
import { abrirBaseDatos } from '../db/base-datos'
import type { Usuario } from '../db/cuentas'
import { cuenta } from '../db/datos-de-prueba'
import { crearVentas } from './ventas'

/**
 * Written out here rather than imported from the shared constants, so a wrong value there shows up
 * as a mismatch instead of being copied.
 */
const DIA = 24 * 60 * 60_000
/**
 * Has to equal the guarantee the program reads from its rules; otherwise the states and
 * cancellations checked below stop matching.
 */
const GARANTIA = 30 * DIA
/**
 * Yearly prices are twelve months less 20 %: 12 × 12 × 0.8 = 115.2 and 29 × 12 × 0.8 = 278.4. A
 * plan with no entry, such as gratis or empresa, is not charged.
 */
const PRECIOS: Record<string, Record<Facturacion, number>> = {
  pro: { mensual: 12, anual: 115.2 },
  equipo: { mensual: 29, anual: 278.4 },
}
/**
 * The order is the rank: cambiarPlan compares positions to tell whether a plan already paid for
 * covers the new one.
 */
const NIVELES = ['gratis', 'pro', 'equipo', 'empresa']
export const VENDEDORES = ['luz', 'sol']
/**
 * Between them the codes cover a commission of their own, a fixed amount above the cheapest price,
 * a limit on uses, a payment reduced to zero and a term longer than a year.
 */
export const CODIGOS = [
  {
    codigo: 'CUARTO',
    tipo: 'porcentaje',
    descuento: 25,
    meses: 3,
    vendedorId: 'luz',
    comision: 30,
    maxUsos: null,
  },
  {
    codigo: 'VEINTE',
    tipo: 'importe',
    descuento: 20,
    meses: 2,
    vendedorId: 'sol',
    comision: null,
    maxUsos: 2,
  },
  {
    codigo: 'TODO',
    tipo: 'porcentaje',
    descuento: 100,
    meses: 1,
    vendedorId: null,
    comision: null,
    maxUsos: 1,
  },
  {
    codigo: 'LARGO',
    tipo: 'porcentaje',
    descuento: 5.5,
    meses: 24,
    vendedorId: null,
    comision: null,
    maxUsos: null,
  },
] as const

/**
 * What the second account knows of a user. Changed in place; atribuida, in milliseconds, starts
 * the year in which payments earn commission.
 */
interface Vida {
  id: string
  plan: IdPlan
  facturacion: Facturacion
  vendedor: string | null
  atribuida: number
  codigo: (typeof CODIGOS)[number] | null
}
/**
 * bruto is the charge before the code and importe what was paid. codigo is filled in when the code
 * did reduce this payment, not merely because the account has one.
 */
interface Cobro {
  de: string
  plan: string
  facturacion: Facturacion
  bruto: number
  importe: number
  en: number
  codigo: string | null
  anulado: boolean
}
/**
 * cobro points to the same object held in cobros, so cancelling the payment there is seen from
 * here.
 */
interface Comision {
  vendedor: string
  cobro: Cobro
  importe: number
  pagada: boolean
  anulada: boolean
  solicitud: string | null
}

const centimos = (x: number) => Math.round(x * 100) / 100
const sumar = (importes: number[]) => centimos(importes.reduce((a, b) => a + b, 0))
/**
 * Date.UTC carries days that don't exist into the next month: 31 January 2025 plus one month gives
 * 3 March. The time of day is added back as the remainder of the UTC day.
 */
function masMeses(en: number, meses: number): number {
  const d = new Date(en)
  return Date.UTC(d.getUTCFullYear(), d.getUTCMonth() + meses, d.getUTCDate()) + (en % DIA)
}
function unAnoDespues(en: number): number {
  const d = new Date(en)
  d.setFullYear(d.getFullYear() + 1)
  return d.getTime()
}

export function abrirMundo() {
  // The clock is set before the database opens, so the first rows are already dated by it.
  // Starting on the 31st makes the month overflow appear from the first sum.
  vi.setSystemTime(Date.UTC(2025, 0, 31, 12))
  const db = abrirBaseDatos(':memory:')
  const ventas = crearVentas(db)
  const vidas = new Map<string, Vida>()
  const cobros: Cobro[] = []
  const comisiones: Comision[] = []
  const activos = new Map(VENDEDORES.map(v => [v, true]))
  const usuario = (id: string) => db.usuarioPorId(id) as Usuario

  for (const id of ['admin', ...VENDEDORES])
    db.crearUsuario(cuenta(id, { creadoEn: new Date().toISOString() }))
  // These 20 points are the same rate cobrar falls back on; changing one means changing the other.
  for (const id of VENDEDORES) ventas.vendedores.darDeAlta(usuario(id), 20, null)
  for (const codigo of CODIGOS) ventas.promos.crear({ ...codigo, activo: true, caducaEn: null })

  // Counted from the accounts as they are now, so one that dies, losing its code in morir, gives
  // its use back.
  const usos = (codigo: string) => [...vidas.values()].filter(v => v.codigo?.codigo === codigo).length
  // The order decides: a paid commission stays paid even if it was also cancelled. At exactly 30
  // days it is already lista, matching the <= in SQL_ESTADO.
  const estadoDe = (c: Comision): EstadoComision => {
    if (c.pagada) return 'pagada'
    if (c.anulada) return 'anulada'
    if (c.solicitud) return 'solicitada'
    return Date.now() - c.cobro.en >= GARANTIA ? 'lista' : 'pendiente'
  }

  /** Lo que queda de un pago con el código de la cuenta, y si llegó a descontar. */
  function descontar(vida: Vida, bruto: number, facturacion: Facturacion): [number, boolean] {
    const { codigo } = vida
    if (!codigo) return [bruto, false]
    // Cancelled payments don't count, so the months they used become available again.
    const previos = cobros.filter(c => c.de === vida.id && c.codigo && !c.anulado)
    // With no earlier discounted payment the minimum is now, and the term starts with this charge.
    const fin = masMeses(Math.min(Date.now(), ...previos.map(c => c.en)), codigo.meses)
    if (previos.some(c => c.facturacion === 'anual') || Date.now() >= fin) return [bruto, false]
    // The floor matters for VEINTE on a month of pro: 12 − 20 becomes 0, and it still counts as
    // discounted.
    if (codigo.tipo === 'importe') return [Math.max(0, centimos(bruto - codigo.descuento)), true]
    if (facturacion === 'mensual') return [centimos(bruto * (1 - codigo.descuento / 100)), true]
    let meses = 1
    // Counts begun months one by one, up to twelve, where descuentoVigente divides and rounds up.
    // CUARTO used on 31 January ends on 1 May, 90 days away: 30.4 and 60.9 days fall short, so it
    // stops at 3. On 115.2 that takes off 115.2 × 25 × 3 / 1200 = 7.2, leaving 108.
    while (meses < Math.min(12, codigo.meses) && Date.now() + meses * (365.25 / 12) * DIA < fin) meses++
    return [centimos(bruto - centimos((bruto * codigo.descuento * meses) / 1200)), true]
  }

  function cobrar(vida: Vida, bruto: number) {
    const { id, plan, facturacion, vendedor, atribuida, codigo } = vida
    const [importe, descontado] = descontar(vida, bruto, facturacion)
    const en = Date.now()
    const cobro = {
      de: id,
      plan,
      facturacion,
      bruto,
      importe,
      en,
      codigo: descontado && codigo ? codigo.codigo : null,
    }
    // Recorded before the commission is considered, since a payment that earns nobody a commission
    // must still appear in the comparison.
    cobros.push({ ...cobro, anulado: false })
    // No commission on a payment of zero, for a vendor who is switched off, or once the year since
    // attribution has passed.
    if (!vendedor || !activos.get(vendedor) || !importe || en > unAnoDespues(atribuida)) return
    // The code's own rate needs both a real discount and a code belonging to the account's current
    // vendor. A month of pro with CUARTO: 12 becomes 9, and 30 % of it is 2.7.
    const porciento = descontado && codigo?.vendedorId === vendedor ? (codigo.comision ?? 20) : 20
    comisiones.push({
      vendedor,
      cobro: cobros.at(-1) as Cobro,
      importe: centimos((importe * porciento) / 100),
      pagada: false,
      anulada: false,
      solicitud: null,
    })
  }

  /** Si el código aún se podía usar. */
  function canjear(vida: Vida, codigo: (typeof CODIGOS)[number]): boolean {
    // An account takes one code in its life, so a second is refused even when the first has run
    // out. A null maxUsos means no limit.
    if (vida.codigo || (codigo.maxUsos && usos(codigo.codigo) >= codigo.maxUsos)) return false
    vida.codigo = codigo
    // A code from another active vendor moves the account to them and restarts the year. With the
    // same vendor the original date stays, so a code can't lengthen it.
    if (codigo.vendedorId && activos.get(codigo.vendedorId) && vida.vendedor !== codigo.vendedorId)
      Object.assign(vida, { vendedor: codigo.vendedorId, atribuida: Date.now() })
    return true
  }

  return {
    pasarDias: (dias: number) => void vi.setSystemTime(Date.now() + dias * DIA),

    nacer(ref: string | null) {
      // Numbered by the size of the map, which is why morir must leave an entry behind.
      const id = `c${vidas.size}`
      const vendedor = ventas.vendedores.atribuir(ref, `${id}@correo.es`)
      // An unknown or inactive vendor leaves the account without one.
      expect(vendedor).toBe(ref && activos.get(ref) ? ref : null)
      db.crearUsuario(cuenta(id, { creadoEn: new Date().toISOString(), referidoPor: vendedor }))
      vidas.set(id, {
        id,
        plan: 'gratis',
        facturacion: 'mensual',
        vendedor,
        atribuida: Date.now(),
        codigo: null,
      })
    },

    cambiarPlan(id: string, plan: IdPlan, facturacion: Facturacion, codigo: (typeof CODIGOS)[number] | null) {
      const vida = vidas.get(id)
      if (!vida) return
      // Read before the update, because alCambiarPlan needs the plan the account is leaving.
      const antes = usuario(id)
      if (codigo) {
        const puede = canjear(vida, codigo)
        expect(ventas.promos.canjear(id, codigo.codigo).ok).toBe(puede)
        // A refused code abandons the whole change, on both sides.
        if (!puede) return
      }
      db.actualizarUsuario(id, { plan, facturacion })
      ventas.cobros.alCambiarPlan(antes, plan, facturacion)

      // Compared before the next line overwrites the old plan.
      const igual = vida.plan === plan && vida.facturacion === facturacion
      Object.assign(vida, { plan, facturacion })
      const suyos = cobros.filter(c => c.de === id && !c.anulado)
      if (plan === 'gratis') {
        // Going back to gratis cancels payments less than 30 days old; older ones stand.
        for (const c of suyos) c.anulado = Date.now() - c.en < GARANTIA
        // A commission already paid or inside a request keeps its place even though its payment
        // fell.
        for (const c of comisiones) if (c.cobro.anulado && !c.pagada && !c.solicitud) c.anulada = true
      }
      const precio = PRECIOS[plan]?.[facturacion]
      if (!precio || igual) return
      // Payments whose month or year is still running on this date.
      const abiertos = suyos.filter(c => masMeses(c.en, c.facturacion === 'anual' ? 12 : 1) > Date.now())
      // A plan of equal or higher rank covers the new one, except that a monthly payment doesn't
      // cover a yearly plan.
      const cubierto = abiertos.some(
        c =>
          NIVELES.indexOf(c.plan) >= NIVELES.indexOf(plan) &&
          (c.facturacion === 'anual' || facturacion === 'mensual'),
      )
      // What is still running is subtracted at its price before discount, so the saving isn't
      // charged back later. From pro to equipo, both monthly: 29 − 12 = 17.
      const falta = centimos(precio - sumar(abiertos.map(c => c.bruto)))
      if (!cubierto && falta > 0) cobrar(vida, falta)
    },

    simularMes() {
      // Follows the order in which accounts were born; the program must charge in that same order,
      // because comprobar compares payments by number.
      const renuevan = [...vidas.values()].filter(v => PRECIOS[v.plan] && v.facturacion === 'mensual')
      expect(ventas.cobros.simularMes()).toBe(renuevan.length)
      for (const v of renuevan) cobrar(v, PRECIOS[v.plan]?.mensual ?? 0)
    },

    morir(id: string) {
      db.borrarUsuario(id)
      const vida = vidas.get(id)
      // Queda el hueco: los ids no se repiten, y lo que pagó sigue contando para quien lo trajo.
      if (vida) Object.assign(vida, { id: '', plan: 'gratis', vendedor: null, codigo: null })
      vidas.delete(id)
      // Keeps the map's size: after c0, c1 and c2, if c1 dies the next one is still c3.
      if (vida) vidas.set(`${id} borrada`, vida)
    },

    activar(id: string, activo: boolean) {
      ventas.vendedores.actualizar(id, { activo })
      activos.set(id, activo)
    },

    pedirCobro(vendedor: string) {
      const suyas = comisiones.filter(c => c.vendedor === vendedor)
      const listas = suyas.filter(c => estadoDe(c) === 'lista')
      const importe = sumar(listas.map(c => c.importe))
      ventas.pagos.guardarDatos(vendedor, { titular: 'X', metodo: 'paypal', dato: 'otro@sitio.es' })
      const pedir = () => ventas.pagos.solicitar(vendedor)
      // An open request is looked at before the minimum, as solicitar does; both can apply, and
      // the message expected depends on which comes first.
      if (suyas.some(c => estadoDe(c) === 'solicitada')) return expect(pedir).toThrow('en curso')
      if (importe < 100) return expect(pedir).toThrow('al menos')
      const s = pedir()
      expect(s).toMatchObject({ importe, comisiones: listas.length })
      for (const c of listas) c.solicitud = s.id
    },

    resolver(vendedor: string, pagar: boolean) {
      // One match is enough, since a vendor can't have two open requests.
      const s = ventas.pagos.solicitudesDe(vendedor).find(x => x.estado === 'solicitada')
      if (!s) return
      if (pagar) ventas.pagos.marcarPagada(s.id, new Date().toISOString().slice(0, 10), 'ref')
      else ventas.pagos.rechazar(s.id, 'motivo')
      // A rejected commission loses its request and estadoDe works out its state again from the
      // date and the cancellation.
      for (const c of comisiones.filter(x => x.solicitud === s.id)) {
        if (pagar) c.pagada = true
        else c.solicitud = null
      }
    },

    async comprobar() {
      const filas = (sql: string) => db.db.prepare(sql).raw().all()
      // Numbers must run from 1 without gaps, and cancelled payments stay in the list with their
      // flag.
      expect(
        filas(
          'SELECT numero, plan, facturacion, bruto, importe, anulado_en IS NOT NULL FROM cobros ORDER BY numero',
        ),
      ).toEqual(cobros.map((c, i) => [i + 1, c.plan, c.facturacion, c.bruto, c.importe, Number(c.anulado)]))
      for (const resumen of await ventas.paneles.resumenes()) {
        const id = resumen.usuarioId
        const panel = await ventas.paneles.panel(resumen)
        const suyas = comisiones.filter(c => c.vendedor === id)
        // The panel goes from newest to oldest and this account the other way round. It brings one
        // page, so the comparison holds up to 500 commissions per vendor.
        expect(panel.comisiones.map(c => [c.importe, c.estado]).reverse()).toEqual(
          suyas.map(c => [c.importe, estadoDe(c)]),
        )
        // Sales follow the account's current vendor, while commissions stay with whoever earned
        // them. After a move the two sets differ.
        const clientes = [...vidas.values()].filter(v => v.vendedor === id)
        const pagado = cobros.filter(c => !c.anulado && clientes.some(v => v.id === c.de))
        const ganado = (estado: EstadoComision) =>
          sumar(suyas.filter(c => estadoDe(c) === estado).map(c => c.importe))
        const cifras = {
          registros: clientes.length,
          clientesPago: clientes.filter(v => v.plan !== 'gratis').length,
          ventas: sumar(pagado.map(c => c.importe)),
          comisionPendiente: ganado('pendiente'),
          comisionLista: ganado('lista'),
          comisionSolicitada: ganado('solicitada'),
          comisionPagada: ganado('pagada'),
        }
        expect(resumen).toMatchObject(cifras)
        expect(panel.totales).toMatchObject(cifras)
        // The licence report counts just what this vendor earned from accounts they still have, so
        // commissions from accounts that moved away or were deleted drop out.
        const deAhora = suyas.filter(c => !c.anulada && clientes.some(v => v.id === c.cobro.de))
        expect(panel.licencias.totales).toEqual({
          licencias: clientes.length,
          activas: cifras.clientesPago,
          ingresos: cifras.ventas,
          comisiones: sumar(deAhora.map(c => c.importe)),
        })
      }
      for (const promo of ventas.promos.lista()) {
        const suyos = cobros.filter(c => c.codigo === promo.codigo && !c.anulado)
        const cuantos = usos(promo.codigo)
        // The codes are created active and without an expiry, so running out of uses is the one
        // thing that changes their state here.
        expect(promo).toMatchObject({
          usos: cuantos,
          estado: promo.maxUsos && cuantos >= promo.maxUsos ? 'agotado' : 'activo',
          ventas: sumar(suyos.map(c => c.importe)),
          descontado: sumar(suyos.map(c => c.bruto - c.importe)),
        })
      }
    },
    cerrar: () => db.cerrar(),
  }
}
