/*
 * Shows a seller's promotional codes in a table, one row per code, or a short text on how to get
 * one when the list is empty.
 */
import { descripcionPromo, type PromoDeVendedor } from '#shared/promos'
import { porCiento } from '@/components/resultados/cifras'
import { Tabla } from '../Tabla'
import { EstadoPromoChip } from './EstadoChip'
import { fechaDia } from './formatos'

export function PromosVendedor({ promos }: { promos: PromoDeVendedor[] }) {
  if (promos.length === 0)
    return (
      <p className="text-tinta-suave">
        Aún no tienes códigos promocionales. Si te viene bien uno para una campaña, pídeselo a quien
        administra Velmot.
      </p>
    )
  // The limit is compared with null, so a limit of 0 would still be written: 3 uses with a limit
  // of 10 read "3 de 10", and with null just "3". The code is the row key and must not repeat in
  // the list.
  return (
    <Tabla
      nombre="Tus códigos promocionales"
      columnas={['Código', 'Descuento para tu cliente', 'Tu comisión', 'Usos', 'Caduca', 'Estado']}
      filas={promos}
      fila={p => (
        <tr key={p.codigo}>
          <th scope="row">
            <code>{p.codigo}</code>
          </th>
          <td>{descripcionPromo(p)}</td>
          <td>{porCiento(p.comision)}</td>
          <td>
            {p.usos}
            {p.maxUsos !== null && ` de ${p.maxUsos}`}
          </td>
          <td>{p.caducaEn ? fechaDia(p.caducaEn) : 'Sin fecha'}</td>
          <td>
            <EstadoPromoChip estado={p.estado} />
          </td>
        </tr>
      )}
    />
  )
}
