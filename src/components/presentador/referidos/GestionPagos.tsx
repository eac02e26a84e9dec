'use client'
import { Download } from 'lucide-react'
import { useState } from 'react'
import { formatearDinero, sumarDinero } from '#shared/moneda'
import type { SolicitudAdmin, SolicitudCobro } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { BOTON_SECUNDARIO, Cargando, EstadoVacio } from '../CabeceraSeccion'
import { fechaCorta } from '../fechas'
import { Resultado } from '../Resultado'
import { Tabla } from '../Tabla'
import { useEnvio } from '../useEnvio'
import { useVentas } from './api'
import { type Decision, DialogoPago } from './DialogoPago'
import { CeldasSolicitud } from './EstadoChip'
import { Nota, PaginaVentas } from './PaginaVentas'
import { AvisosPago, ReciboPago } from './ReciboPago'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'

/** Las comisiones que hay que pagar, y las que ya se pagaron o se rechazaron. */
export function GestionPagos() {
  // The cards, the CSV link and both lists are derived from lista on each render, so one recargar
  // brings all of them up to date together.
  const {
    datos: lista,
    error,
    recargar,
  } = useVentas<SolicitudAdmin[]>('/admin/pagos', 'No se ha podido cargar la lista.')
  // ReciboPago sets this through onDecidir and DialogoPago receives it; null means that no
  // decision is under way, and both closing and finishing go back to it.
  const [decision, setDecision] = useState<Decision | null>(null)
  const { final, enviar } = useEnvio()
  // Falls back to an empty array while lista has not loaded, so the cards can call it on the first
  // render and get zero rows instead of failing.
  const en = (estado: SolicitudCobro['estado']) => (lista ?? []).filter(s => s.estado === estado)
  // Takes any subset, so "Por pagar" and "Ya pagado" are added and formatted in the same way. It
  // also receives an empty array, both before loading and when no request has that state.
  const total = (solicitudes: SolicitudAdmin[]) =>
    formatearDinero(sumarDinero(solicitudes.map(s => s.importe)))
  // These requests feed the "Por pagar" card, the pending list and the CSV link, so the three
  // cannot disagree within one render.
  const abiertas = en('solicitada')
  // Defined as everything that is not 'solicitada' rather than as a list of final states. Each
  // request therefore falls in exactly one of the two lists: with one solicitada, one pagada and
  // one rechazada, abiertas holds 1 and resueltas holds 2. A new state would show up in the
  // history without touching this line.
  const resueltas = (lista ?? []).filter(s => s.estado !== 'solicitada')

  // The CSV link is a plain anchor with download, so the browser fetches the file itself and no
  // state here changes; it is hidden when nothing is pending. The cards are drawn even before
  // lista arrives, while the two lists wait behind Cargando.
  return (
    <PaginaVentas
      titulo="Pagos a vendedores"
      subtitulo="Solicitudes de cobro de comisiones: paga fuera de Velmot y anótalo aquí."
      accion={
        abiertas.length > 0 && (
          <a href="/api/admin/pagos.csv" download className={BOTON_SECUNDARIO}>
            <Download className="icono-boton size-4.5" aria-hidden="true" />
            Exportar pendientes (CSV)
          </a>
        )
      }
      actual="pagos"
      error={error}
    >
      <Nota>
        <b>Velmot no mueve dinero.</b> Paga tú cada solicitud por transferencia bancaria, TWINT, PayPal u otro
        método desde tu banco o tu app, y después pulsa «Marcar como pagada» con la fecha y la referencia del
        pago. Si rechazas una solicitud, sus comisiones vuelven a «Lista para cobrar».
      </Nota>
      <section aria-label="Resumen">
        <Metricas cuantas={3}>
          <TarjetaMetrica
            destacada
            titulo="Por pagar"
            valor={total(abiertas)}
            detalle={contar(abiertas.length, 'solicitud', 'solicitudes')}
          />
          <TarjetaMetrica titulo="Ya pagado" valor={total(en('pagada'))} detalle="Con solicitud de cobro" />
          <TarjetaMetrica titulo="Rechazadas" valor={`${en('rechazada').length}`} />
        </Metricas>
      </section>
      <Resultado {...final} />
      {lista ? (
        <>
          <section>
            <h2>
              Pendientes de pago <span>({abiertas.length})</span>
            </h2>
            {abiertas.length === 0 ? (
              <EstadoVacio
                titulo="No hay cobros pendientes"
                texto="Cuando un vendedor solicite el cobro de sus comisiones, aparecerá aquí con sus datos de cobro."
              />
            ) : (
              <ul className="recibos">
                {abiertas.map(s => (
                  <ReciboPago key={s.id} solicitud={s} onDecidir={setDecision} />
                ))}
              </ul>
            )}
          </section>
          <section>
            <h2>Historial</h2>
            {resueltas.length === 0 ? (
              <p className="text-tinta-suave">Aún no hay pagos ni rechazos anotados.</p>
            ) : (
              <Tabla
                nombre="Solicitudes resueltas"
                columnas={['Vendedor', 'Solicitada', '→Importe', 'Método', 'Estado']}
                filas={resueltas}
                fila={s => (
                  <tr key={s.id}>
                    <th scope="row">
                      {s.vendedorNombre}
                      <AvisosPago solicitud={s} />
                    </th>
                    <td>{fechaCorta(s.creadaEn)}</td>
                    <td className="cifra">
                      <b>{formatearDinero(s.importe)}</b>
                    </td>
                    <CeldasSolicitud solicitud={s} />
                  </tr>
                )}
              />
            )}
          </section>
        </>
      ) : (
        <Cargando />
      )}
      <DialogoPago
        decision={decision}
        onCerrar={() => setDecision(null)}
        onHecho={texto => {
          // Clearing the decision first closes the dialog without waiting for the reload that
          // follows.
          setDecision(null)
          // The dialog has already produced texto, so the only work handed to enviar is the
          // reload. The promise resolves to texto once recargar has finished, which means the
          // message comes after the reload has ended and not before.
          enviar(() => recargar().then(() => texto))
        }}
      />
    </PaginaVentas>
  )
}
