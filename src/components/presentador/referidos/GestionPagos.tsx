'use client'
import { Check, Download, TriangleAlert, UserX, X } from 'lucide-react'
import { useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import type { AvisoPago, SolicitudAdmin, SolicitudCobro } from '#shared/ventas'
import { contar, suma } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { fechaCorta } from '../biblioteca/fechas'
import { BOTON_SECUNDARIO, EstadoVacio, ICONO_BOTON } from '../CabeceraSeccion'
import { Resultado } from '../cuenta/piezas'
import { Tabla } from '../Tabla'
import { useVentas } from './api'
import { Correo } from './Correo'
import { type Decision, DialogoPago } from './DialogoPago'
import { CeldasSolicitud, Chip } from './EstadoChip'
import { nombreMetodo } from './formatos'
import { Cargando, Nota, PaginaVentas } from './PaginaVentas'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'
import './cobros.css'

/** Las comisiones que hay que pagar, y las que ya se pagaron o se rechazaron. */
export function GestionPagos() {
  const {
    datos: lista,
    error,
    recargar,
  } = useVentas<SolicitudAdmin[]>('/admin/pagos', 'No se ha podido cargar la lista.')
  const [decision, setDecision] = useState<Decision | null>(null)
  const [hecho, setHecho] = useState<string>()
  const en = (estado: SolicitudCobro['estado']) => (lista ?? []).filter(s => s.estado === estado)
  const total = (solicitudes: SolicitudAdmin[]) => formatearDinero(suma(solicitudes.map(s => s.importe)))
  const abiertas = en('solicitada')
  const resueltas = (lista ?? []).filter(s => s.estado !== 'solicitada')

  return (
    <PaginaVentas
      titulo="Pagos a vendedores"
      subtitulo="Solicitudes de cobro de comisiones: paga fuera de Velmot y anótalo aquí."
      accion={
        abiertas.length > 0 && (
          <a href="/api/admin/pagos.csv" download className={BOTON_SECUNDARIO}>
            <Download className={`size-4.5 ${ICONO_BOTON}`} aria-hidden="true" />
            Exportar pendientes (CSV)
          </a>
        )
      }
      actual="pagos"
      error={error}
    >
      <Nota>
        <b>Velmot no mueve dinero.</b> Paga cada solicitud tú misma por transferencia bancaria, TWINT, PayPal
        u otro método desde tu banco o tu app, y después pulsa «Marcar como pagada» con la fecha y la
        referencia del pago. Si rechazas una solicitud, sus comisiones vuelven a «Lista para cobrar».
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
      <Resultado ok={hecho} />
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
                  <Recibo key={s.id} solicitud={s} onDecidir={setDecision} />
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
                      <Avisos solicitud={s} />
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
          setDecision(null)
          setHecho(texto)
          recargar()
        }}
      />
    </PaginaVentas>
  )
}

interface PropsRecibo {
  solicitud: SolicitudAdmin
  onDecidir: (decision: Decision) => void
}
/** Cuánto y a quién, adónde, hecho. */
function Recibo({ solicitud: s, onDecidir }: PropsRecibo) {
  const cual = <span className="sr-only"> la de {s.vendedorNombre}</span>
  return (
    <li>
      <Avisos solicitud={s} />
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
          <Check className={`size-4.5 ${ICONO_BOTON}`} strokeWidth={2.5} aria-hidden="true" />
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
          <X className={`size-4.5 ${ICONO_BOTON}`} strokeWidth={2.5} aria-hidden="true" />
          <span>Rechazar{cual}</span>
        </Boton>
      </div>
    </li>
  )
}

const AVISOS: Record<AvisoPago, string> = {
  misma_ip: 'Revisar: un cliente usó la misma conexión que el vendedor',
  mismos_datos_cobro: 'Revisar: un cliente comparte datos de cobro con el vendedor',
}

const Avisos = ({ solicitud: { revisar = [], cuentaEliminada } }: { solicitud: SolicitudAdmin }) =>
  (revisar.length > 0 || cuentaEliminada) && (
    <span className="avisos-pago">
      {revisar.map(a => (
        <Chip key={a} aspecto={[AVISOS[a] ?? `Revisar: ${a}`, TriangleAlert, 'error']} />
      ))}
      {cuentaEliminada && <Chip aspecto={['Cuenta eliminada', UserX, 'quieto']} />}
    </span>
  )
