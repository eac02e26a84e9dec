/** Cómo cobran los vendedores. El dinero se mueve fuera: aquí se pide, y se anota que se pagó o por qué no. */
import { nanoid } from 'nanoid'
import { diaUtc } from '#shared/dias'
import { formatearDinero, MONEDA, redondearCentimos } from '#shared/moneda'
import { metodoCobro, REGLAS_REFERIDOS } from '#shared/referidos'
import type { AvisoPago, SolicitudAdmin, SolicitudCobro, VistaDatosCobro } from '#shared/ventas'
import { aCsv } from '../csv/csv'
import type { BaseDatos } from '../db/base-datos'
import { deUnaEnUna, fecha } from '../db/conexion'
import { ErrorHttp, ErrorValidacion, ErrorVupa } from '../errores'
import type { DatosCobro } from '../validacion/pagos'
import { corteGarantia, SQL_ESTADO } from './comisiones'
import { ocultar } from './ocultar'

/** Lo que va Honolulú por detrás: el día del pago lo escribe quien paga, con su calendario. */
const MAS_AL_OESTE_MS = 10 * 3_600_000

/** Como está guardada: `dato` es el sitio entero donde se cobra. */
interface Fila extends Omit<SolicitudCobro, 'datoOculto'> {
  titular: string
  dato: string
}
/**
 * The flags come as 0 or 1, because SQLite has no boolean type.
 */
interface FilaAdmin extends Fila {
  vendedorId: string
  vendedorNombre: string
  vendedorCorreo: string
  eliminada: number
  mismaIp: number
  mismosDatos: number
}

/**
 * Copies field by field, so titular and the whole dato stay behind. A column added to Fila doesn't
 * get out until it is named here too.
 */
function aSolicitud(s: Fila): SolicitudCobro {
  return {
    id: s.id,
    creadaEn: s.creadaEn,
    importe: s.importe,
    comisiones: s.comisiones,
    estado: s.estado,
    metodo: s.metodo,
    datoOculto: ocultar(s.metodo, s.dato),
    pagadaEl: s.pagadaEl,
    referencia: s.referencia,
    motivo: s.motivo,
    resueltaEn: s.resueltaEn,
  }
}

/**
 * The whole dato is shown while there is still something to pay; once resolved, the masked one
 * takes its place. The warnings and the deleted-account mark are left out when they don't apply,
 * rather than sent as false.
 */
function aAdmin(s: FilaAdmin): SolicitudAdmin {
  const solicitud = aSolicitud(s)
  const revisar: AvisoPago[] = []
  if (s.mismaIp) revisar.push('misma_ip')
  if (s.mismosDatos) revisar.push('mismos_datos_cobro')
  return {
    ...solicitud,
    vendedorId: s.vendedorId,
    vendedorNombre: s.vendedorNombre,
    vendedorCorreo: s.eliminada ? '' : s.vendedorCorreo,
    titular: s.titular,
    dato: s.estado === 'solicitada' ? s.dato : solicitud.datoOculto,
    ...(revisar.length && { revisar }),
    ...(s.eliminada && { cuentaEliminada: true }),
  }
}

export function crearPagos(base: BaseDatos) {
  const { db } = base
  const datos = db.prepare<[string], DatosCobro & { actualizadoEn: string }>(
    'SELECT titular, metodo, dato, actualizado_en AS actualizadoEn FROM datos_cobro WHERE vendedor_id = ?',
  )
  // One row per vendor: saving again replaces the previous details.
  const guardar = db.prepare(
    `INSERT INTO datos_cobro (vendedor_id, titular, metodo, dato, actualizado_en)
     VALUES (@vendedorId, @titular, @metodo, @dato, @en)
     ON CONFLICT (vendedor_id) DO UPDATE SET titular = @titular, metodo = @metodo, dato = @dato,
       actualizado_en = @en`,
  )
  // Expects the requests table under the alias s in whichever query includes it.
  const CAMPOS = `s.id, s.creada_en AS creadaEn, s.importe, s.comisiones, s.estado, s.metodo, s.titular, s.dato,
    s.pagada_el AS pagadaEl, s.referencia, s.motivo, s.resuelta_en AS resueltaEn`
  const suyas = db.prepare<[string], Fila>(
    `SELECT ${CAMPOS} FROM solicitudes_cobro s WHERE s.vendedor_id = ? ORDER BY s.creada_en DESC, s.rowid DESC`,
  )
  // donde is pasted into the SQL as it comes, so it must be fixed text, with values going through
  // parameters. mismosDatos looks for a client in the request whose email or own payment details
  // match the vendor's, ignoring case; the LEFT JOINs let a client with no account or no details
  // count as no match. Sorting by the comparison puts open requests first, since true is 1.
  const paraAdmin = (donde: string) =>
    `SELECT ${CAMPOS}, s.vendedor_id AS vendedorId, v.nombre AS vendedorNombre, v.correo AS vendedorCorreo,
       v.eliminada_en IS NOT NULL AS eliminada,
       EXISTS (SELECT 1 FROM comisiones WHERE solicitud_id = s.id AND revisar = 'misma_ip') AS mismaIp,
       s.dato <> '' AND EXISTS (
         SELECT 1 FROM comisiones c LEFT JOIN usuarios u ON u.id = c.cliente_id
         LEFT JOIN datos_cobro d ON d.vendedor_id = c.cliente_id
         WHERE c.solicitud_id = s.id AND lower(s.dato) IN (lower(u.correo), lower(d.dato))) AS mismosDatos
     FROM solicitudes_cobro s JOIN usuarios v ON v.id = s.vendedor_id ${donde}
     ORDER BY s.estado = 'solicitada' DESC, s.creada_en DESC, s.rowid DESC`
  // Just the ids, in the same order as paraAdmin; lista then reads the rows one at a time.
  const todas = db
    .prepare<[], string>(
      `SELECT id FROM solicitudes_cobro ORDER BY estado = 'solicitada' DESC, creada_en DESC, rowid DESC`,
    )
    .pluck()
  const abiertas = db.prepare<[], FilaAdmin>(paraAdmin(`WHERE s.estado = 'solicitada'`))
  const una = db.prepare<[string], FilaAdmin>(paraAdmin('WHERE s.id = ?'))

  // Shared by the sum and the update so both pick the same rows. SQL_ESTADO names
  // comisiones.fecha, so the table can't be given an alias in these queries.
  const LISTAS = `vendedor_id = @vendedorId AND ${SQL_ESTADO} = 'lista'`
  const reunir = db.prepare<object, { importe: number; comisiones: number }>(
    `SELECT coalesce(sum(importe), 0) AS importe, count(*) AS comisiones FROM comisiones WHERE ${LISTAS}`,
  )
  // Copies the payment details into the request, which is what keeps it unchanged when the vendor
  // edits theirs.
  const pedir = db.prepare(
    `INSERT INTO solicitudes_cobro (id, vendedor_id, importe, comisiones, estado, titular, metodo, dato, creada_en)
     VALUES (@id, @vendedorId, @importe, @comisiones, 'solicitada', @titular, @metodo, @dato, @en)`,
  )
  // Filling in solicitud_id turns the state into solicitada, so these rows no longer meet the
  // condition and can't enter another request.
  const apartar = db.prepare(`UPDATE comisiones SET solicitud_id = @id WHERE ${LISTAS}`)
  const pagar = db.prepare(
    `UPDATE solicitudes_cobro SET estado = 'pagada', pagada_el = @dia, referencia = @referencia, resuelta_en = @en
     WHERE id = @id`,
  )
  // Leaves alone a commission that already has a payment date.
  const pagarComisiones = db.prepare(
    'UPDATE comisiones SET pagada_en = ? WHERE solicitud_id = ? AND pagada_en IS NULL',
  )
  const rechazar = db.prepare(
    `UPDATE solicitudes_cobro SET estado = 'rechazada', motivo = @motivo, resuelta_en = @en WHERE id = @id`,
  )
  // Without a request, SQL_ESTADO works the state out afresh: lista once the guarantee is over, or
  // anulada if it was cancelled in the meantime.
  const soltarComisiones = db.prepare(
    'UPDATE comisiones SET solicitud_id = NULL WHERE solicitud_id = ? AND pagada_en IS NULL',
  )

  function vista(vendedorId: string): VistaDatosCobro | null {
    const d = datos.get(vendedorId)
    if (!d) return null
    const { titular, metodo, dato, actualizadoEn } = d
    return { titular, metodo, datoOculto: ocultar(metodo, dato), actualizadoEn }
  }
  const solicitudesDe = (vendedorId: string) => suyas.all(vendedorId).map(aSolicitud)
  // The cast relies on the caller having found the row with abierta in the same transaction.
  const paraQuienPaga = (id: string) => aAdmin(una.get(id) as FilaAdmin)

  // Both ways of resolving go through here first, so a request can't be paid after being rejected,
  // or the reverse.
  function abierta(id: string): FilaAdmin {
    const solicitud = una.get(id)
    if (!solicitud) throw new ErrorHttp(404, 'no_encontrada', 'Esa solicitud de cobro no existe.')
    if (solicitud.estado !== 'solicitada')
      throw new ErrorHttp(409, 'ya_resuelta', 'Esa solicitud ya está resuelta.')
    return solicitud
  }

  return {
    vista,
    solicitudesDe,

    /** Una solicitud en curso conserva los que tenía. */
    guardarDatos(vendedorId: string, nuevos: DatosCobro): VistaDatosCobro {
      guardar.run({ vendedorId, ...nuevos, en: fecha() })
      return vista(vendedorId) as VistaDatosCobro
    },

    /** Pide todo lo que ya se puede cobrar. */
    solicitar: (vendedorId: string): SolicitudCobro =>
      base.tx(() => {
        const cuenta = datos.get(vendedorId)
        if (!cuenta)
          throw new ErrorVupa(
            'sin_datos_cobro',
            'Primero guarda tus datos de cobro: así sabremos cómo pagarte.',
          )
        // Without this check a vendor could have several requests open as new commissions come out
        // of guarantee.
        if (suyas.all(vendedorId).some(s => s.estado === 'solicitada'))
          throw new ErrorHttp(
            409,
            'solicitud_abierta',
            'Ya tienes una solicitud de cobro en curso. Espera a que se resuelva para pedir otra.',
          )
        // One cutoff for the sum and the update. Worked out twice, a commission whose guarantee
        // ended in between would be set apart without being in the amount.
        const listas = { vendedorId, corte: corteGarantia() }
        const { comisiones, ...suma } = reunir.get(listas) as { importe: number; comisiones: number }
        // Adding decimals leaves traces: 99.99999999999999 must count as 100 against the minimum
        // and be stored that way.
        const importe = redondearCentimos(suma.importe)
        const { minimoSolicitud } = REGLAS_REFERIDOS
        if (importe < minimoSolicitud)
          throw new ErrorVupa(
            'bajo_minimo',
            `Puedes solicitar el cobro cuando tengas al menos ${formatearDinero(minimoSolicitud)} listos para cobrar (ahora: ${formatearDinero(importe)}).`,
          )
        const id = nanoid(12)
        pedir.run({ id, vendedorId, importe, comisiones, ...cuenta, en: fecha() })
        // The request was inserted with the count from the sum. If the update touches a different
        // number of rows, throwing undoes both within the transaction.
        if (apartar.run({ id, ...listas }).changes !== comisiones)
          throw new ErrorHttp(
            409,
            'conflicto',
            'Las comisiones han cambiado mientras tanto. Vuelve a intentarlo.',
          )
        // Read back from the table, so it comes out with the details masked.
        return solicitudesDe(vendedorId).find(s => s.id === id) as SolicitudCobro
      }),

    lista: (): Generator<SolicitudAdmin> =>
      deUnaEnUna(todas.all(), id => {
        // The ids were read beforehand, so a row may be gone when its turn comes.
        const fila = una.get(id)
        return fila && aAdmin(fila)
      }),

    /** `dia` es el del pago, AAAA-MM-DD. */
    marcarPagada: (id: string, dia: string, referencia: string): SolicitudAdmin =>
      base.tx(() => {
        // A request made on 2 March at 08:00 UTC gives 1 March at 22:00 after the ten hours, so a
        // payment dated 1 March is accepted.
        const pedida = diaUtc(Date.parse(abierta(id).creadaEn) - MAS_AL_OESTE_MS)
        // Comparing as text works because AAAA-MM-DD sorts by date.
        if (dia < pedida)
          throw new ErrorValidacion(`La fecha del pago no puede ser anterior a la solicitud (${pedida}).`)
        pagar.run({ id, dia, referencia, en: fecha() })
        // Midday UTC keeps the day written by the payer when it is shown in time zones from eleven
        // hours ahead to twelve behind.
        pagarComisiones.run(`${dia}T12:00:00.000Z`, id)
        return paraQuienPaga(id)
      }),

    /** Sus comisiones se pueden volver a pedir en seguida. */
    rechazar: (id: string, motivo: string): SolicitudAdmin =>
      base.tx(() => {
        // Called for its errors; the row itself isn't needed.
        abierta(id)
        rechazar.run({ id, motivo, en: fecha() })
        soltarComisiones.run(id)
        return paraQuienPaga(id)
      }),

    // Starts from the stored rows and not from the masked view, because whoever makes the
    // transfers needs the whole dato. The concept carries the request's id, so a transfer can be
    // matched to it.
    csvPendientes: (): string =>
      aCsv([
        [
          'Solicitud',
          'Fecha',
          'Vendedor',
          'Correo del vendedor',
          'Titular',
          'Método',
          'Dato de cobro',
          `Importe (${MONEDA})`,
          'Comisiones',
          'Concepto',
        ],
        ...abiertas
          .all()
          .map(s => [
            s.id,
            s.creadaEn.slice(0, 10),
            s.vendedorNombre,
            s.vendedorCorreo,
            s.titular,
            metodoCobro(s.metodo)?.nombre ?? s.metodo,
            s.dato,
            s.importe.toFixed(2),
            s.comisiones,
            `Comisiones Velmot ${s.id}`,
          ]),
      ]),
  }
}
export type Pagos = ReturnType<typeof crearPagos>
