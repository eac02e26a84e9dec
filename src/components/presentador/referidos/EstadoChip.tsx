/** En qué está una comisión, un cobro, una cuenta vendida o un código. */
import {
  ArrowDown,
  Ban,
  CalendarX,
  Check,
  Circle,
  DollarSign,
  Hourglass,
  type LucideIcon,
  Pause,
  Send,
  Star,
  X,
} from 'lucide-react'
import type { EstadoPromo } from '#shared/promos'
import type { EstadoComision, FilaLicencia, ReferidoPanel, SolicitudCobro } from '#shared/ventas'
import { fechaDia, nombreMetodo } from './formatos'
import './ventas.css'

/**
 * Joins the states of four kinds of record in one type, so a word that occurs in more than one of
 * them has a single label, icon and tone.
 */
type Estado = EstadoComision | SolicitudCobro['estado'] | FilaLicencia['estado'] | ReferidoPanel['estado']
/**
 * Order matters, as Chip unpacks it by position. The tone is not a colour but the value of
 * data-tono, left for the stylesheet to interpret.
 */
type Aspecto = [rotulo: string, icono: LucideIcon, tono: string]

/**
 * Record makes the table complete: a state added to any of the four source types fails to compile
 * until it has an entry here, so the lookup in EstadoChip needs no fallback.
 */
const ESTADOS: Record<Estado, Aspecto> = {
  pendiente: ['En garantía', Hourglass, 'limon'],
  lista: ['Lista para cobrar', Check, 'exito'],
  solicitada: ['Cobro solicitado', Send, 'menta'],
  pagada: ['Pagada', DollarSign, 'lavanda'],
  rechazada: ['Rechazada', X, 'error'],
  anulada: ['Anulada (devolución)', X, 'quieto'],
  gratis: ['Gratis', Circle, 'quieto'],
  pago: ['De pago', Star, 'firme'],
  activa: ['Activa', Star, 'firme'],
  cancelada: ['Cancelada', ArrowDown, 'quieto'],
  baja: ['Volvió a Gratis', ArrowDown, 'quieto'],
}
/**
 * Kept apart from ESTADOS because promo states are not part of Estado; the same completeness check
 * applies to EstadoPromo.
 */
const ESTADOS_PROMO: Record<EstadoPromo, Aspecto> = {
  activo: ['Activo', Check, 'exito'],
  pausado: ['En pausa', Pause, 'quieto'],
  caducado: ['Caducado', CalendarX, 'error'],
  agotado: ['Agotado', Ban, 'limon'],
}

/**
 * Icono is capitalised while unpacking because JSX reads a lowercase tag as an HTML element. It is
 * hidden from assistive technology, so the label has to carry the meaning alone.
 */
export function Chip({ aspecto: [rotulo, Icono, tono] }: { aspecto: Aspecto }) {
  return (
    <span className="chip-venta" data-tono={tono}>
      <Icono strokeWidth={2.5} aria-hidden="true" />
      {rotulo}
    </span>
  )
}
/**
 * Takes just the state word, so callers cannot pick a label or tone that disagrees with the table.
 */
export const EstadoChip = ({ estado }: { estado: Estado }) => <Chip aspecto={ESTADOS[estado]} />
export const EstadoPromoChip = ({ estado }: { estado: EstadoPromo }) => (
  <Chip aspecto={ESTADOS_PROMO[estado]} />
)

/** Cómo se paga una solicitud y en qué quedó: las dos últimas celdas de su fila. */
export const CeldasSolicitud = ({ solicitud: s }: { solicitud: SolicitudCobro }) => (
  <>
    <td>
      {nombreMetodo(s.metodo)}
      <small>
        <code>{s.datoOculto}</code>
      </small>
    </td>
    <td className="escrito">
      <EstadoChip estado={s.estado} />
      <small>
        {s.estado === 'pagada' ? (
          <>
            El {s.pagadaEl ? fechaDia(s.pagadaEl) : '—'} · ref. <code>{s.referencia}</code>
          </>
        ) : s.estado === 'rechazada' ? (
          `Motivo: ${s.motivo}`
        ) : (
          'Pendiente de pago'
        )}
      </small>
    </td>
  </>
)
