/*
 * Renders the payout section of a seller's panel in two modes: with editable the seller can enter
 * payout data and request a payout, without it the same figures are read-only. What it shows comes
 * from datos, which is never changed here; after a write the component awaits recargar, so new
 * figures have to return through the props. The payout request is posted here, while payout data
 * is saved inside FormDatosCobro, which reports back through onGuardado. Both paths use the same
 * useEnvio, so their outcome appears in the one Resultado below the cards.
 */
import { HandCoins, Pencil, ShieldCheck } from 'lucide-react'
import { useId, useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import type { DatosPanelVendedor, SolicitudCobro, VistaDatosCobro } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { fechaCorta } from '../fechas'
import { Resultado } from '../Resultado'
import { Tabla } from '../Tabla'
import { useEnvio } from '../useEnvio'
import { pedirVentas } from './api'
import { CeldasSolicitud } from './EstadoChip'
import { FormDatosCobro } from './FormDatosCobro'
import { nombreMetodo } from './formatos'
import { Nota } from './PaginaVentas'
import './cobros.css'

interface Props {
  datos: DatosPanelVendedor
  /** Es su propio panel. */
  editable: boolean
  /**
   * Both success messages are returned after this promise resolves, so a rejection keeps them from
   * being returned even though the write itself went through.
   */
  recargar: () => Promise<void>
}

/** Con qué datos se le paga a un vendedor, cuánto puede pedir y lo que ya pidió. */
export function CobroComisiones({ datos, editable, recargar }: Props) {
  const { datosCobro, solicitudes, reglas, totales } = datos
  // Matters only when payout data exists: while datosCobro is null the form is shown to the seller
  // whatever this says, and without a cancel button.
  const [editando, setEditando] = useState(false)
  const { enviando, final, enviar } = useEnvio()
  const id = useId()
  const minimo = formatearDinero(reglas.minimoSolicitud)
  const saldo = formatearDinero(totales.comisionLista)
  // The first reason that applies wins: an open request, then absent payout data, then too small a
  // balance. With a minimum of 50 and 30 ready, 30 < 50 gives the message; with exactly 50 the
  // comparison is false, so impedimento is false and the button is enabled. The same value
  // disables the button and supplies its description.
  const impedimento = solicitudes.some(s => s.estado === 'solicitada')
    ? 'Ya tienes un cobro solicitado. Cuando se resuelva podrás pedir el siguiente.'
    : !datosCobro
      ? 'Guarda primero tus datos de cobro.'
      : totales.comisionLista < reglas.minimoSolicitud &&
        `Podrás pedirlo cuando tengas al menos ${minimo} listos (ahora ${saldo}).`

  // Declining the confirm stops the && chain, so nothing is posted. The request carries no amount:
  // the text tells the seller that all ready commissions go in.
  const solicitar = () =>
    confirm(`¿Solicitar el cobro de ${saldo}? Entran todas tus comisiones listas para cobrar.`) &&
    enviar(async () => {
      // The message quotes the importe from the response rather than the saldo on screen, which
      // dates from the last load.
      const { importe } = await pedirVentas<SolicitudCobro>(
        'No se ha podido solicitar. Vuelve a intentarlo.',
        '/vendedor/solicitudes',
        'POST',
      )
      await recargar()
      return `Cobro solicitado: ${formatearDinero(importe)}. Te avisaremos aquí cuando esté pagado.`
    })

  return (
    <section>
      <h2>{editable ? 'Cobrar tus comisiones' : 'Cobros del vendedor'}</h2>
      <Nota>
        Velmot no mueve dinero.{' '}
        {editable ? 'Al solicitar el cobro, quien administra Velmot te paga' : 'Quien administra Velmot paga'}{' '}
        por transferencia, TWINT, PayPal u otro método fuera de la app y lo anota aquí con la fecha y la
        referencia.
      </Nota>
      <div className="cobro-tarjetas">
        <div>
          <h3>Datos de cobro</h3>
          {editable && (editando || !datosCobro) ? (
            <FormDatosCobro
              actuales={datosCobro}
              onCancelar={datosCobro ? () => setEditando(false) : undefined}
              onGuardado={() => {
                // On a first save this changes nothing visible, because datosCobro stays null and
                // keeps the form up until recargar brings the new data.
                setEditando(false)
                // Uses this component's enviar, not the form's: the form and its own Resultado
                // disappear, so the confirmation has to live out here.
                enviar(async () => {
                  await recargar()
                  return 'Datos de cobro guardados.'
                })
              }}
            />
          ) : datosCobro ? (
            <>
              <DatosGuardados {...datosCobro} />
              <Nota icono={ShieldCheck}>
                {editable
                  ? 'Por seguridad lo mostramos oculto. Solo quien administra Velmot lo ve completo, para pagarte.'
                  : 'Los datos completos salen en la pestaña Pagos cuando hay un cobro solicitado.'}
              </Nota>
              {editable && (
                <Boton type="button" variante="secundario" tamano="sm" onClick={() => setEditando(true)}>
                  <Pencil className="icono-boton size-4.5" aria-hidden="true" />
                  Cambiar datos
                </Boton>
              )}
            </>
          ) : (
            <p className="text-tinta-suave">Aún no ha guardado sus datos de cobro.</p>
          )}
        </div>
        <div>
          <h3>Saldo para cobrar</h3>
          <p className="cobro-saldo">{saldo}</p>
          <p className="text-tinta-suave">
            Comisiones que ya pasaron los {reglas.diasGarantia} días de garantía. Mínimo para pedir el cobro:{' '}
            {minimo}.
          </p>
          {editable && (
            <>
              <Boton
                type="button"
                tamano="sm"
                disabled={Boolean(impedimento)}
                cargando={enviando}
                aria-describedby={impedimento ? id : undefined}
                onClick={solicitar}
              >
                <HandCoins className="icono-boton size-4.5" aria-hidden="true" />
                Solicitar cobro
              </Boton>
              {impedimento && (
                <p id={id} className="text-sm text-tinta-suave">
                  {impedimento}
                </p>
              )}
            </>
          )}
        </div>
      </div>
      <Resultado {...final} />
      <h3 className="mt-6 mb-3">Solicitudes de cobro</h3>
      {solicitudes.length === 0 ? (
        <p className="text-tinta-suave">Todavía no hay solicitudes de cobro.</p>
      ) : (
        <TablaSolicitudes filas={solicitudes} />
      )}
    </section>
  )
}

/**
 * Shows datoOculto exactly as received; no masking happens here.
 */
const DatosGuardados = ({ titular, metodo, datoOculto }: VistaDatosCobro) => (
  <dl>
    <dt>Titular</dt>
    <dd>{titular}</dd>
    <dt>Método</dt>
    <dd>{nombreMetodo(metodo)}</dd>
    <dt>Dato</dt>
    <dd>
      <code>{datoOculto}</code>
    </dd>
  </dl>
)

/**
 * The four headings must match the cells in number and order: two are written here and the other
 * two come from CeldasSolicitud.
 */
const TablaSolicitudes = ({ filas }: { filas: SolicitudCobro[] }) => (
  <Tabla
    nombre="Solicitudes de cobro"
    columnas={['Solicitada', 'Importe', 'Método', 'Estado']}
    filas={filas}
    fila={s => (
      <tr key={s.id}>
        <td>{fechaCorta(s.creadaEn)}</td>
        <td>
          <b>{formatearDinero(s.importe)}</b>
          <small>{contar(s.comisiones, 'comisión', 'comisiones')}</small>
        </td>
        <CeldasSolicitud solicitud={s} />
      </tr>
    )}
  />
)
