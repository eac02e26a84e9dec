/*
 * Draws one payment request as a list item: any warnings first, then the amount and the seller,
 * the payment details, and the two decisions. Nothing is sent from here. Each button hands the
 * chosen decision and the whole request to the parent through onDecidir. The warnings are a
 * separate component that takes the same request and renders nothing when there is no reason to
 * stop.
 */
import { Check, TriangleAlert, UserX, X } from 'lucide-react'
import { formatearDinero } from '#shared/moneda'
import type { AvisoPago, SolicitudAdmin } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { fechaCorta } from '../fechas'
import { Correo } from './Correo'
import type { Decision } from './DialogoPago'
import { Chip } from './EstadoChip'
import { nombreMetodo } from './formatos'
import './cobros.css'

interface Props {
  solicitud: SolicitudAdmin
  /**
   * Called on the click itself, before any confirmation; both buttons announce that a dialog
   * follows. The value says which decision it is, 'pagar' or 'rechazar', and carries the request
   * it applies to.
   */
  onDecidir: (decision: Decision) => void
}
/** Cuánto y a quién, adónde, hecho. */
export function ReciboPago({ solicitud: s, onDecidir }: Props) {
  // Several receipts in a list repeat the same two button labels, so screen readers also hear
  // whose request it is, as in "Rechazar la de Ana". The leading space keeps the name apart from
  // the label.
  const cual = <span className="sr-only"> la de {s.vendedorNombre}</span>
  return (
    <li>
      <AvisosPago solicitud={s} />
      <div>
        <p className="recibo-importe">{formatearDinero(s.importe)}</p>
        <p>
          <b>{s.vendedorNombre}</b>
          {s.vendedorCorreo && (
            <span className="text-tinta-suave">
              {' '}
              · <Correo>{s.vendedorCorreo}</Correo>
            </span>
          )}
        </p>
        <p className="text-sm text-tinta-suave">
          Solicitada el {fechaCorta(s.creadaEn)} · {contar(s.comisiones, 'comisión', 'comisiones')}
        </p>
      </div>
      <dl>
        <dt>Método</dt>
        <dd>{nombreMetodo(s.metodo)}</dd>
        <dt>Titular</dt>
        <dd>{s.titular}</dd>
        <dt>Dato</dt>
        <dd>
          <code className="break-all">{s.dato}</code>
        </dd>
      </dl>
      <div className="recibo-botones">
        <Boton
          type="button"
          tamano="sm"
          aria-haspopup="dialog"
          onClick={() => onDecidir({ que: 'pagar', solicitud: s })}
        >
          <Check className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" />
          <span>Marcar como pagada{cual}</span>
        </Boton>
        <Boton
          type="button"
          variante="fantasma"
          tamano="sm"
          aria-haspopup="dialog"
          onClick={() => onDecidir({ que: 'rechazar', solicitud: s })}
          className="text-error"
        >
          <X className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" />
          <span>Rechazar{cual}</span>
        </Boton>
      </div>
    </li>
  )
}

/**
 * The Record type makes the compiler ask for a text whenever AvisoPago gains a value. At run time
 * AvisosPago still copes with a code that has no entry here, showing "Revisar: " followed by the
 * code itself.
 */
const AVISOS: Record<AvisoPago, string> = {
  misma_ip: 'Revisar: un cliente usó la misma conexión que el vendedor',
  mismos_datos_cobro: 'Revisar: un cliente comparte datos de cobro con el vendedor',
}

/** Lo que hay que mirar antes de pagarla. */
export const AvisosPago = ({ solicitud: { revisar = [], cuentaEliminada } }: { solicitud: SolicitudAdmin }) =>
  (revisar.length > 0 || cuentaEliminada) && (
    <span className="avisos-pago">
      {revisar.map(a => (
        <Chip key={a} aspecto={[AVISOS[a] ?? `Revisar: ${a}`, TriangleAlert, 'error']} />
      ))}
      {cuentaEliminada && <Chip aspecto={['Cuenta eliminada', UserX, 'quieto']} />}
    </span>
  )
