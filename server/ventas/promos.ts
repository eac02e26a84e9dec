/** Los códigos promocionales: quién los puede usar, quién los usó y qué han dado. Una cuenta usa uno en su vida. */
import { nanoid } from 'nanoid'
import type { CodigoFallo } from '#shared/api'
import { normalizarCorreo } from '#shared/correo'
import { type Facturacion, importeCobro, leerFacturacion, nombrePlan } from '#shared/cuentas'
import { diaUtc } from '#shared/dias'
import { redondearCentimos } from '#shared/moneda'
import {
  type EstadoPromo,
  normalizarCodigo,
  type Promo,
  type PromoAdmin,
  type PromoDeVendedor,
  type PromoMia,
  type PromoValida,
  type UsoPromo,
  type ValidacionPromo,
} from '#shared/promos'
import { nombreDePila } from '../cuentas/nombres'
import type { BaseDatos } from '../db/base-datos'
import { deUnaEnUna, fecha } from '../db/conexion'
import type { EntradaPromo } from '../validacion/promos'
import { type Descuentos, importeConPromo, sumarMeses } from './descuentos'
import type { Vendedores } from './vendedores'

/** Quien quiere usar un código: una cuenta que ya existe, o el correo de la que se va a crear. */
interface Quien {
  id?: string
  correo?: string
}
export type Comprobacion =
  | { ok: true; promo: Promo; vendedorNombre: string | null }
  | { ok: false; error: CodigoFallo; mensaje: string }

/**
 * The row as SQLite returns it: activo is a number, and usos is counted by the query instead of
 * being stored with the code. It has to go through aPromo before it is used as a Promo.
 */
type Fila = Omit<Promo, 'activo'> & { activo: number; usos: number }
type FilaAdmin = Fila & Pick<PromoAdmin, 'vendedorNombre' | 'ventas' | 'descontado'>

/**
 * promo_caducada is absent because its text needs the expiry date; comprobar builds that answer
 * itself, and the keyof in rechazar keeps anyone from asking for it here.
 */
const MENSAJES = {
  promo_no_valida: 'Ese código no tiene el formato correcto: son de 3 a 20 letras o números.',
  promo_no_existe: 'No encontramos ese código. Revisa que esté bien escrito.',
  promo_ya_usada: 'Tu cuenta ya usó un código promocional. Solo se puede usar uno por cuenta.',
  promo_pausada: 'Este código está en pausa ahora mismo. Prueba más tarde o pide otro.',
  promo_agotada: 'Este código ya se ha usado todas las veces permitidas.',
  promo_propia: 'No puedes usar un código promocional ligado a ti.',
}
const rechazar = (error: keyof typeof MENSAJES) => ({ ok: false, error, mensaje: MENSAJES[error] }) as const

const diaLargo = new Intl.DateTimeFormat('es-ES', { dateStyle: 'long', timeZone: 'UTC' })

/**
 * The order decides what is reported when several apply: a paused code that has also expired is
 * pausado. Days are compared as text and only a later day expires the code, so caducaEn itself is
 * valid to its end in UTC. A null maxUsos means no limit.
 */
function estadoPromo({ activo, caducaEn, maxUsos }: Promo, usos: number): EstadoPromo {
  if (!activo) return 'pausado'
  if (caducaEn && diaUtc() > caducaEn) return 'caducado'
  return maxUsos !== null && usos >= maxUsos ? 'agotado' : 'activo'
}

/**
 * Works out the example price for someone who has not paid yet, so every month of the code is
 * still unspent. With 25 % for 3 months on an annual price of 115.2 the total is 108 and the
 * discount 7.2. A plan that is not text or has no price gives no example.
 */
function primerPago(promo: Promo, plan: unknown, facturacion: Facturacion): PromoValida['ejemplo'] {
  const bruto = typeof plan === 'string' ? importeCobro(plan, facturacion) : null
  if (bruto === null) return
  const total = importeConPromo(bruto, { ...promo, mesesRestantes: promo.meses }, facturacion)
  return { bruto, descuento: redondearCentimos(bruto - total), total }
}

/**
 * Prepares the statements once and returns the operations that share them. Seller lookups and the
 * redemption of an account come from the two sibling modules, so those must be created first. The
 * readers build on a few helpers: rows pass through aPromo, the state is computed on each read by
 * estadoPromo, and comprobar is the single gate for both validar and canjear.
 */
export function crearPromos(base: BaseDatos, { vendedor }: Vendedores, { canjeDe }: Descuentos) {
  const { db } = base
  // Holds every cobros column that conVentas reads, so its sums can be answered from the index
  // alone.
  base.indice('cobros_codigo', 'cobros(promo_id, anulado_en, importe, bruto)')
  // Uses are counted in a subquery rather than a join, so joining cobros in conVentas cannot
  // multiply them. Any tipo other than importe is read as porcentaje.
  const CAMPOS = `p.id, p.codigo, iif(p.tipo = 'importe', 'importe', 'porcentaje') AS tipo, p.descuento, p.meses,
    p.vendedor_id AS vendedorId, p.comision, p.activo, p.caduca_en AS caducaEn, p.max_usos AS maxUsos,
    p.creado_en AS creadoEn, (SELECT count(*) FROM canjes_promo WHERE promo_id = p.id) AS usos`
  const porCodigo = db.prepare<[string], Fila>(`SELECT ${CAMPOS} FROM promos p WHERE p.codigo = ?`)
  const deVendedor = db.prepare<[string], Fila>(
    `SELECT ${CAMPOS} FROM promos p WHERE p.vendedor_id = ? ORDER BY p.creado_en DESC, p.rowid DESC`,
  )
  const todos = db.prepare<[], string>('SELECT id FROM promos ORDER BY creado_en DESC, rowid DESC').pluck()
  // The condition on anulado_en sits in the join, not in WHERE, so a code whose charges were all
  // voided still appears, with sums of 0. GROUP BY matters too: without it an unknown id would
  // produce one row of nulls instead of no row, and admin could not return null.
  const conVentas = db.prepare<[string], FilaAdmin>(
    `SELECT ${CAMPOS}, u.nombre AS vendedorNombre, coalesce(sum(c.importe), 0) AS ventas,
       coalesce(sum(c.bruto - c.importe), 0) AS descontado
     FROM promos p LEFT JOIN usuarios u ON u.id = p.vendedor_id
     LEFT JOIN cobros c ON c.promo_id = p.id AND c.anulado_en IS NULL
     WHERE p.id = ? GROUP BY p.rowid`,
  )
  const insertar = db.prepare(
    `INSERT INTO promos (id, codigo, tipo, descuento, meses, vendedor_id, comision, activo, caduca_en, max_usos,
       creado_en)
     VALUES (@id, @codigo, @tipo, @descuento, @meses, @vendedorId, @comision, @activo, @caducaEn, @maxUsos,
       @creadoEn)`,
  )
  const cambiar = db.prepare(
    `UPDATE promos SET codigo = @codigo, tipo = @tipo, descuento = @descuento, meses = @meses,
       vendedor_id = @vendedorId, comision = @comision, activo = @activo, caduca_en = @caducaEn,
       max_usos = @maxUsos WHERE id = @id`,
  )
  const usos = db.prepare<[string], UsoPromo>(
    `SELECT k.fecha, u.nombre, u.correo, u.plan FROM canjes_promo k JOIN usuarios u ON u.id = k.usuario_id
     WHERE k.promo_id = ? ORDER BY k.fecha DESC, k.rowid DESC`,
  )
  const gastar = db.prepare('INSERT INTO canjes_promo (usuario_id, promo_id, fecha) VALUES (?, ?, ?)')
  // IS NOT also matches accounts with no referrer, where a plain <> would compare with NULL and
  // update nothing. An account that already belongs to this seller keeps its original referido_en.
  const atribuir = db.prepare(
    `UPDATE usuarios SET referido_por = @vendedorId, referido_en = @en
     WHERE id = @usuarioId AND referido_por IS NOT @vendedorId`,
  )

  const aPromo = ({ usos: _, ...fila }: Fila): Promo => ({ ...fila, activo: fila.activo === 1 })

  function aAdmin({ vendedorNombre, usos, ventas, descontado, ...fila }: FilaAdmin): PromoAdmin {
    const promo = aPromo({ ...fila, usos })
    return {
      ...promo,
      vendedorNombre,
      usos,
      estado: estadoPromo(promo, usos),
      ventas: redondearCentimos(ventas),
      descontado: redondearCentimos(descontado),
    }
  }

  function admin(id: string): PromoAdmin | null {
    const fila = conVentas.get(id)
    return fila ? aAdmin(fila) : null
  }

  /** Sin gastarlo. */
  function comprobar(escrito: unknown, quien: Quien): Comprobacion {
    const codigo = normalizarCodigo(escrito)
    if (!codigo) return rechazar('promo_no_valida')
    const fila = porCodigo.get(codigo)
    if (!fila) return rechazar('promo_no_existe')
    // Checked before the state of the code, so whoever took the last use hears that they already
    // used one and not that the code ran out. Without an id there is no account to look up.
    if (quien.id && canjeDe(quien.id)) return rechazar('promo_ya_usada')
    const promo = aPromo(fila)
    const estado = estadoPromo(promo, fila.usos)
    if (estado === 'pausado') return rechazar('promo_pausada')
    if (estado === 'caducado') {
      // Noon UTC, formatted in UTC, keeps the printed day equal to caducaEn. The state caducado
      // guarantees that the date is not null.
      const dia = diaLargo.format(new Date(`${promo.caducaEn}T12:00:00Z`))
      return { ok: false, error: 'promo_caducada', mensaje: `Este código caducó el ${dia}.` }
    }
    if (estado === 'agotado') return rechazar('promo_agotada')
    const dueno = promo.vendedorId ? vendedor(promo.vendedorId) : null
    // An existing account is recognised by its id, and one about to be created by its email. Both
    // emails are normalised, so spaces or capitals do not hide the owner.
    const esSuyo =
      dueno &&
      (dueno.usuarioId === quien.id || normalizarCorreo(quien.correo) === normalizarCorreo(dueno.correo))
    if (esSuyo) return rechazar('promo_propia')
    return { ok: true, promo, vendedorNombre: dueno && nombreDePila(dueno.nombre) }
  }

  return {
    comprobar,
    admin,
    // Only the ids are read up front; admin then runs its own query for each code.
    lista: (): Generator<PromoAdmin> => deUnaEnUna(todos.all(), admin),

    /** Lo que se contesta a quien pregunta por un código antes de usarlo. */
    validar(escrito: unknown, quien: Quien, plan: unknown, facturacion: unknown): ValidacionPromo {
      const resultado = comprobar(escrito, quien)
      if (!resultado.ok) return { valido: false, error: resultado.error, mensaje: resultado.mensaje }
      // Picks out the public fields one by one, so vendedorId, comision and the limits of the code
      // do not leave with the answer.
      const { codigo, tipo, descuento, meses } = resultado.promo
      const ejemplo = primerPago(resultado.promo, plan, leerFacturacion(facturacion))
      return { valido: true, codigo, tipo, descuento, meses, vendedor: resultado.vendedorNombre, ejemplo }
    },

    /** Lo gasta, si aún se puede. Con él la cuenta pasa a ser del vendedor al que está ligado. */
    canjear: (usuarioId: string, escrito: unknown): Comprobacion =>
      base.tx(() => {
        // Checks again inside the transaction, whatever validar answered earlier, because the last
        // use may have gone in between. The insert below depends on this result still holding.
        const resultado = comprobar(escrito, { id: usuarioId })
        if (!resultado.ok) return resultado
        const { id, vendedorId } = resultado.promo
        const en = fecha()
        gastar.run(usuarioId, id, en)
        // An inactive seller does not block the discount; the account is just not attributed. An
        // active one replaces any earlier referrer.
        if (vendedorId && vendedor(vendedorId)?.activo) atribuir.run({ usuarioId, vendedorId, en })
        return resultado
      }),

    mia(usuarioId: string): PromoMia | null {
      const usado = canjeDe(usuarioId)
      if (!usado) return null
      const { codigo, tipo, descuento, meses, desde } = usado
      const hasta = desde && sumarMeses(desde, meses)
      // Until the first payment desde and hasta are null and the discount waits, so it counts as
      // vigente. Afterwards the end is exclusive: with hasta at 10:00:00.000 it is over at that
      // very instant.
      return { codigo, tipo, descuento, meses, desde, hasta, vigente: !hasta || fecha() < hasta }
    },

    // The code is looked up as given, so the caller has to normalise it first. Passing the id
    // being edited as menos lets a promo keep its own code.
    codigoEnUso(codigo: string, menos?: string): boolean {
      const fila = porCodigo.get(codigo)
      return fila !== undefined && fila.id !== menos
    },

    crear(entrada: EntradaPromo): PromoAdmin {
      const id = nanoid(12)
      // The id, flag and date come after the spread so that nothing in entrada can replace them.
      // The flag is stored as 0 or 1, the form aPromo reads back.
      insertar.run({ ...entrada, id, activo: Number(entrada.activo), creadoEn: fecha() })
      return admin(id) as PromoAdmin
    },

    actualizar(id: string, entrada: EntradaPromo): PromoAdmin {
      cambiar.run({ ...entrada, id, activo: Number(entrada.activo) })
      return admin(id) as PromoAdmin
    },

    usosDe: (id: string): UsoPromo[] => usos.all(id).map(u => ({ ...u, plan: nombrePlan(u.plan) })),

    /** `comision` es la del vendedor, para los códigos que no fijan otra. */
    deVendedor: (vendedorId: string, comision: number): PromoDeVendedor[] =>
      deVendedor.all(vendedorId).map(fila => {
        // The fallback on comision below applies only to null, so a code that sets 0 really pays
        // 0.
        const promo = aPromo(fila)
        return {
          codigo: promo.codigo,
          tipo: promo.tipo,
          descuento: promo.descuento,
          meses: promo.meses,
          comision: promo.comision ?? comision,
          estado: estadoPromo(promo, fila.usos),
          usos: fila.usos,
          maxUsos: promo.maxUsos,
          caducaEn: promo.caducaEn,
        }
      }),
  }
}
export type Promos = ReturnType<typeof crearPromos>
