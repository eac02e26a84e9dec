import type { Plan } from '#shared/cuentas'
import { formatearDineroExacto } from '#shared/moneda'
import type { Factura } from '#shared/ventas'
import '../panel.css'

const CORTA = new Intl.DateTimeFormat('es-ES')
const escribir = (fecha: string) => CORTA.format(new Date(fecha))

export function Facturas({ facturas, plan }: { facturas?: Factura[]; plan: Plan }) {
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
    <div className="hoja">
      <table className="tabla">
        <caption className="sr-only">Facturas simuladas</caption>
        <thead>
          <tr>
            <th scope="col">Número</th>
            <th scope="col">Fecha</th>
            <th scope="col">Concepto</th>
            <th scope="col" className="text-right!">
              Total
            </th>
            <th scope="col">Estado</th>
          </tr>
        </thead>
        <tbody>
          {facturas.map(f => (
            <tr key={f.numero}>
              <td className="whitespace-nowrap font-mono text-sm">{f.numero}</td>
              <td>{escribir(f.fecha)}</td>
              <td>{f.concepto}</td>
              <td className="whitespace-nowrap text-right!">
                {f.anuladaEn ? <s>{formatearDineroExacto(f.total)}</s> : formatearDineroExacto(f.total)}
              </td>
              <td className="text-tinta-suave">
                {f.anuladaEn ? `Anulada el ${escribir(f.anuladaEn)}` : 'Simulada · nada cobrado'}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
