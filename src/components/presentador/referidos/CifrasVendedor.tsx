/*
 * Lays out a seller's figures in two blocks: the money earned, split by how far each commission
 * has got, and the results of their link from visits to paying customers. Everything is read from
 * one datos object and only formatted here, apart from the overall total, which is added up from
 * the ready, pending and paid commissions. The waiting days and commission months in the texts
 * come from the same data, so the explanation follows the rules in force.
 */
import { formatearDinero, sumarDinero } from '#shared/moneda'
import type { DatosPanelVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import { nombreMes } from './GraficoComisiones'
import { Seccion } from './Seccion'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'

/**
 * Keeps a rate that does not exist apart from a real zero: null gives "— de las visitas", while 0
 * goes through the percentage format.
 */
const textoPorcentaje = (x: number | null) => (x === null ? '—' : porCiento(x))

/** Lo que ha ganado, y lo que ha traído su enlace. */
export function CifrasVendedor({ datos }: { datos: DatosPanelVendedor }) {
  const { reglas, totales: t } = datos
  // The seller's own percentage, not a general one from the rules, so the sentence about earnings
  // is right for each person.
  const { comision } = datos.vendedor
  // Takes the last entry as the current month, so meses must come oldest first. With an empty list
  // it is undefined: the card then shows zero money and no detail line. The first four characters
  // of its mes field are printed as the year.
  const mes = datos.meses.at(-1)
  return (
    <>
      <Seccion
        titulo="Lo que has ganado"
        extra={
          <p>
            Total:{' '}
            <b>{formatearDinero(sumarDinero([t.comisionLista, t.comisionPendiente, t.comisionPagada]))}</b>
          </p>
        }
      >
        <Metricas cuantas={4}>
          <TarjetaMetrica
            titulo="Este mes"
            valor={formatearDinero(mes?.comision ?? 0)}
            detalle={mes && `Comisiones de ${nombreMes(mes.mes)} ${mes.mes.slice(0, 4)}`}
          />
          <TarjetaMetrica
            titulo="En garantía"
            valor={formatearDinero(t.comisionPendiente)}
            detalle={`Esperan ${reglas.diasGarantia} días`}
          />
          <TarjetaMetrica
            destacada
            titulo="Lista para cobrar"
            valor={formatearDinero(t.comisionLista)}
            detalle={
              t.comisionSolicitada
                ? `+ ${formatearDinero(t.comisionSolicitada)} en un cobro solicitado`
                : 'Ya pasó la garantía'
            }
          />
          <TarjetaMetrica
            titulo="Ya cobrado"
            valor={formatearDinero(t.comisionPagada)}
            detalle="Marcado como pagado"
          />
        </Metricas>
        <p className="mt-3 text-tinta-suave">
          Ganas el {porCiento(comision)} de cada pago de tus clientes durante sus primeros{' '}
          {reglas.mesesComision} meses; cada comisión espera {reglas.diasGarantia} días de garantía (por si
          hay una devolución) y después queda lista para cobrar.
        </p>
      </Seccion>
      <Seccion titulo="Tu enlace en cifras">
        <Metricas cuantas={4}>
          <TarjetaMetrica titulo="Visitas a tu enlace" valor={`${t.visitas}`} />
          <TarjetaMetrica
            titulo="Cuentas creadas"
            valor={`${t.registros}`}
            detalle={`${textoPorcentaje(t.conversionRegistro)} de las visitas`}
          />
          <TarjetaMetrica
            titulo="Clientes de pago"
            valor={`${t.clientesPago}`}
            detalle={`${textoPorcentaje(t.conversionPago)} de las cuentas`}
          />
          <TarjetaMetrica
            titulo="Ingreso mensual que traes"
            valor={formatearDinero(t.ingresoMensual)}
            detalle={`Cobros totales ${formatearDinero(t.ventas)}`}
          />
        </Metricas>
      </Seccion>
    </>
  )
}
