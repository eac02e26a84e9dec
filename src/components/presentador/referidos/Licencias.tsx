/** Las cuentas que trajeron los vendedores, con lo que han pagado. */
import { TicketPercent } from 'lucide-react'
import { useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import type { InformeLicencias } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { fechaCorta } from '../fechas'
import { Tabla } from '../Tabla'
import { Correo } from './Correo'
import { EstadoChip } from './EstadoChip'
import { enEstado, Filtro } from './Filtro'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'

/**
 * The keys double as the type of the chosen state, so the options shown by Filtro and the values
 * estado accepts cannot drift apart.
 */
const FILTROS_LICENCIA = { todas: 'Todas', activa: 'Activas', cancelada: 'Canceladas', gratis: 'Gratis' }

/**
 * The same view serves the administrator and the vendor; admin changes the wording and adds one
 * column, but filters no data by itself.
 */
interface Props {
  /**
   * Brings the totals already worked out next to the rows, and nothing here adds the rows up
   * again.
   */
  datos: InformeLicencias
  /** Con el vendedor de cada una. */
  admin?: boolean
}
/**
 * Leaving admin out gives the vendor's view, so whoever wants the vendor column has to ask for it,
 * as GestionLicencias does.
 */
export function Licencias({ datos: { totales, filas }, admin = false }: Props) {
  // The filter is local: changing it sends no request and is not reported to the parent.
  const [estado, setEstado] = useState<keyof typeof FILTROS_LICENCIA>('todas')
  // Only the table uses the filtered rows. The cards read totales, so choosing "Canceladas" leaves
  // their figures as they were.
  const vistas = enEstado(filas, estado)
  // The heading "Vendedor" and its cell depend on the same admin flag and must change together: 8
  // columns with it, 7 without; changing just one would shift every later cell under the wrong
  // heading. The headings that begin with → are those whose cells carry the cifra class. A free
  // account shows no billing period; in the others, whatever is not 'anual' reads as "Mensual". A
  // row without codigo is put down to the link, and one without primerCobro says "Aún no". No rows
  // at all and no rows for the chosen state have separate texts.
  return (
    <div className="grid gap-4">
      <Metricas cuantas={3}>
        <TarjetaMetrica
          destacada
          titulo="Licencias activas"
          valor={`${totales.activas}`}
          detalle={`De ${contar(totales.licencias, 'cuenta')} en total`}
        />
        <TarjetaMetrica
          titulo="Ingresos generados"
          valor={formatearDinero(totales.ingresos)}
          detalle="Cobros con el descuento aplicado"
        />
        <TarjetaMetrica
          titulo={admin ? 'Comisiones' : 'Tus comisiones'}
          valor={formatearDinero(totales.comisiones)}
          detalle="Todas: en garantía, listas y pagadas"
        />
      </Metricas>
      {filas.length === 0 ? (
        <p className="text-tinta-suave">
          Todavía no hay licencias. Aparecerán cuando alguien cree su cuenta con{' '}
          {admin ? 'el enlace o un código de un vendedor' : 'tu enlace o tus códigos'}.
        </p>
      ) : (
        <>
          <Filtro
            nombre="Filtrar licencias por estado"
            opciones={FILTROS_LICENCIA}
            filas={filas}
            elegido={estado}
            onElegir={setEstado}
          />
          {vistas.length === 0 ? (
            <p className="text-tinta-suave">No hay licencias con ese estado.</p>
          ) : (
            <Tabla
              nombre="Licencias vendidas"
              columnas={[
                'Cliente',
                ...(admin ? ['Vendedor'] : []),
                'Plan',
                'Código',
                'Primer cobro',
                'Estado',
                '→Cobrado',
                admin ? '→Comisión' : '→Tu comisión',
              ]}
              filas={vistas}
              fila={f => (
                <tr key={f.id}>
                  <th scope="row">
                    {f.cliente}
                    <small>
                      <Correo>{f.correo}</Correo>
                    </small>
                  </th>
                  {admin && <td className="escrito">{f.vendedorNombre}</td>}
                  <td>
                    {f.plan}
                    {f.estado !== 'gratis' && (
                      <small>{f.facturacion === 'anual' ? 'Anual' : 'Mensual'}</small>
                    )}
                  </td>
                  <td className="escrito">{f.codigo ? <Codigo>{f.codigo}</Codigo> : <i>Enlace</i>}</td>
                  <td>{f.primerCobro ? fechaCorta(f.primerCobro) : <i>Aún no</i>}</td>
                  <td>
                    <EstadoChip estado={f.estado} />
                  </td>
                  <td className="cifra">{formatearDinero(f.cobrado)}</td>
                  <td className="cifra">
                    <b>{formatearDinero(f.comision)}</b>
                  </td>
                </tr>
              )}
            />
          )}
        </>
      )}
    </div>
  )
}

/** El de una promoción, como se escribe. */
export const Codigo = ({ antes, children }: { antes?: string; children: string }) => (
  <span className="wrap-anywhere">
    <TicketPercent className="mr-1 inline size-[1em] align-[-0.125em]" aria-hidden="true" />
    {antes} <code>{children}</code>
  </span>
)
