/*
 * Shows an account's invoices as a table, or a sentence when there is nothing to list. Dates and
 * totals are formatted per row, and a cancelled invoice keeps its amount, struck through, with its
 * cancellation date as its state.
 */
import type { Plan } from '#shared/cuentas'
import { formatearDineroExacto } from '#shared/moneda'
import type { Factura } from '#shared/ventas'
import { Tabla } from '../Tabla'

/**
 * Built once and shared, since creating an Intl formatter costs far more than using it.
 */
const CORTA = new Intl.DateTimeFormat('es-ES')
const escribir = (fecha: string) => CORTA.format(new Date(fecha))

export function Facturas({ facturas, plan }: { facturas?: Factura[]; plan: Plan }) {
  // undefined means still loading and an empty list means loaded with none. This test must come
  // first, because the next one reads length.
  if (!facturas) return <p role="status">Cargando facturas…</p>
  if (facturas.length === 0)
    return (
      <p>
        {plan.precioMes === null
          ? `No hay facturas: el plan ${plan.nombre} tiene precio a medida y se factura aparte, según lo acordado.`
          : plan.precioMes === 0
            ? 'No hay facturas: tu plan es gratuito.'
            : 'Aún no hay facturas.'}
      </p>
    )
  return (
    <Tabla
      nombre="Facturas simuladas"
      columnas={['Número', 'Fecha', 'Concepto', '→Total', 'Estado']}
      filas={facturas}
      fila={f => (
        <tr key={f.numero}>
          <td className="whitespace-nowrap font-mono">{f.numero}</td>
          <td>{escribir(f.fecha)}</td>
          <td>{f.concepto}</td>
          <td className="cifra">
            {f.anuladaEn ? <s>{formatearDineroExacto(f.total)}</s> : formatearDineroExacto(f.total)}
          </td>
          <td className="text-tinta-suave">
            {f.anuladaEn ? `Anulada el ${escribir(f.anuladaEn)}` : 'Simulada · nada cobrado'}
          </td>
        </tr>
      )}
    />
  )
}
