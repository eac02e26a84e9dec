/** Anotar un pago que ya se hizo, o rechazar la solicitud. */
import { type FormEvent, useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import type { SolicitudAdmin } from '#shared/ventas'
import { Boton } from '@/components/ui/Boton'
import { CampoConEtiqueta, CampoTexto, CLASE_CAMPO } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { horaLocal, hoyLocal } from '../fechas'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { pedirVentas } from './api'
import { nombreMetodo } from './formatos'

/**
 * Pairs the action with its request so that the two change together; a single object picks the
 * title, the fields, the endpoint and the final message.
 */
export interface Decision {
  /**
   * These words are also the last segment of the request path, so renaming one changes the
   * endpoint called: 'pagar' posts to /admin/pagos/, the request id, then /pagar.
   */
  que: 'pagar' | 'rechazar'
  solicitud: SolicitudAdmin
}
interface Props {
  /**
   * Null means closed. It also unmounts Formulario, which is what discards the typed date,
   * reference and reason.
   */
  decision: Decision | null
  onCerrar: () => void
  /**
   * Receives the finished sentence to display, since the form returns no text of its own on
   * success.
   */
  onHecho: (texto: string) => void
}

/** Lo escrito se va con el diálogo. */
export const DialogoPago = ({ decision, ...resto }: Props) => (
  <Dialogo
    abierto={decision !== null}
    titulo={decision?.que === 'rechazar' ? 'Rechazar la solicitud' : 'Marcar como pagada'}
    onCerrar={resto.onCerrar}
    ancho="32rem"
  >
    {decision && <Formulario decision={decision} {...resto} />}
  </Dialogo>
)

/**
 * Relies on being mounted with a decision already set, so it needs no null checks and its state
 * starts fresh on opening.
 */
function Formulario({ decision: { que, solicitud }, onCerrar, onHecho }: Props & { decision: Decision }) {
  // Worked out on each render for the upper limit of the date field, whereas the fecha state takes
  // only the first value. The lower limit is the local day the request was created, so the field
  // accepts a payment from that day up to today.
  const hoy = hoyLocal()
  const [fecha, setFecha] = useState(hoy)
  const [referencia, setReferencia] = useState('')
  const [motivo, setMotivo] = useState('')
  const { enviando, final, enviar } = useEnvio()
  const { vendedorNombre, importe, metodo } = solicitud

  function alEnviar(e: FormEvent) {
    e.preventDefault()
    enviar(async () => {
      // Sends just the fields of the chosen branch: date and reference for a payment, reason for a
      // rejection. The id is encoded so that it stays a single path segment.
      await pedirVentas(
        'No se ha podido guardar. Vuelve a intentarlo.',
        `/admin/pagos/${encodeURIComponent(solicitud.id)}/${que}`,
        'POST',
        que === 'pagar' ? { fecha, referencia } : { motivo },
      )
      // Reached only if the request did not throw, so on a failure the parent is not told and the
      // typed text stays in the form.
      onHecho(
        que === 'pagar'
          ? `Anotado: ${formatearDinero(importe)} pagados a ${vendedorNombre}. Ya lo ve en su panel.`
          : `Solicitud de ${vendedorNombre} rechazada. Sus comisiones vuelven a estar listas para cobrar.`,
      )
      return undefined // lo dice la página
    })
  }

  return (
    <form onSubmit={alEnviar} className="grid gap-4">
      <p>
        {vendedorNombre} · <b>{formatearDinero(importe)}</b> por {nombreMetodo(metodo)}
      </p>
      {que === 'pagar' ? (
        <>
          <p className="text-tinta-suave">
            Anótalo solo cuando ya hayas hecho el pago desde tu banco o tu app: Velmot no envía dinero.
          </p>
          <CampoTexto
            etiqueta="Fecha del pago"
            type="date"
            required
            min={horaLocal(Date.parse(solicitud.creadaEn)).slice(0, 10)}
            max={hoy}
            valor={fecha}
            onCambio={setFecha}
          />
          <CampoTexto
            etiqueta="Referencia del pago"
            ayuda="Por ejemplo, la referencia de la transferencia o el identificador de TWINT o PayPal."
            required
            maxLength={80}
            autoComplete="off"
            valor={referencia}
            onCambio={setReferencia}
            className="font-mono"
          />
        </>
      ) : (
        <CampoConEtiqueta
          etiqueta="Motivo"
          ayuda="Lo verá el vendedor. Sus comisiones vuelven a «Lista para cobrar»."
          control={unido => (
            <textarea
              {...unido}
              required
              rows={3}
              maxLength={300}
              value={motivo}
              onChange={e => setMotivo(e.target.value)}
              className={CLASE_CAMPO}
            />
          )}
        />
      )}
      <Resultado {...final} />
      <div className="flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="fantasma" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton tamano="sm" cargando={enviando}>
          {que === 'pagar' ? 'Anotar el pago' : 'Rechazar'}
        </Boton>
      </div>
    </form>
  )
}
