/*
 * Shows a vendor's commissions in a table that can be narrowed by state, with the count and the
 * sum of what is visible. The list comes whole from the parent; the chosen filter is the only
 * state, and both the summary and the rows are derived from it on each render.
 */
import { useState } from 'react'
import { formatearDinero, sumarDinero } from '#shared/moneda'
import type { ComisionPanel } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { fechaCorta } from '../fechas'
import { Tabla } from '../Tabla'
import { EstadoChip } from './EstadoChip'
import { enEstado, Filtro } from './Filtro'
import { Codigo } from './Licencias'

/**
 * The keys are the values the filter hands back and the labels are what it shows. They also define
 * the type of estado below, so adding a key here widens what can be chosen.
 */
const FILTROS_COMISION = {
  todas: 'Todas',
  pendiente: 'En garantía',
  lista: 'Listas para cobrar',
  solicitada: 'Cobro solicitado',
  pagada: 'Pagadas',
  anulada: 'Anuladas',
}

export function HistorialComisiones({ comisiones }: { comisiones: ComisionPanel[] }) {
  // Declared before the early return because hooks must run in the same order on each render,
  // including the one where the list stops being empty.
  const [estado, setEstado] = useState<keyof typeof FILTROS_COMISION>('todas')
  // Having no commissions at all is explained here, without filter or total; an empty result after
  // filtering has its own text further down.
  if (comisiones.length === 0)
    return (
      <p className="text-tinta-suave">
        Aún no hay comisiones. Aparecerán cuando alguien que trajiste pague un plan.
      </p>
    )
  // The count, the sum and the table all read this same array, so the total always matches the
  // rows on screen.
  const vistas = enEstado(comisiones, estado)
  // Filtro receives the full list, not the filtered one. Under the state, a pending commission
  // shows the day from which it can be claimed, and a paid one shows its payment date only if
  // pagadaEn has a value.
  return (
    <>
      <div className="mb-3 flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
        <Filtro
          nombre="Filtrar por estado"
          opciones={FILTROS_COMISION}
          filas={comisiones}
          elegido={estado}
          onElegir={setEstado}
        />
        <p role="status">
          {contar(vistas.length, 'comisión', 'comisiones')} ·{' '}
          <b>{formatearDinero(sumarDinero(vistas.map(c => c.importe)))}</b>
        </p>
      </div>
      {vistas.length === 0 ? (
        <p className="text-tinta-suave">No hay comisiones con ese estado.</p>
      ) : (
        <Tabla
          nombre="Historial de comisiones"
          columnas={['Fecha', 'Cliente', 'Plan', '→Cobro', '→Tu comisión', 'Estado']}
          filas={vistas}
          fila={c => (
            <tr key={c.id}>
              <td className="whitespace-nowrap">{fechaCorta(c.fecha)}</td>
              <td className="escrito">{c.cliente}</td>
              <td>
                {c.concepto}
                {c.promo && (
                  <small>
                    <Codigo antes="con el código">{c.promo}</Codigo>
                  </small>
                )}
              </td>
              <td className="cifra">{formatearDinero(c.venta)}</td>
              <td className="cifra">
                <b>{formatearDinero(c.importe)}</b>
              </td>
              <td>
                <EstadoChip estado={c.estado} />
                {c.estado === 'pendiente' && <small>Cobrable desde el {fechaCorta(c.disponibleEn)}</small>}
                {c.estado === 'pagada' && c.pagadaEn && <small>El {fechaCorta(c.pagadaEn)}</small>}
              </td>
            </tr>
          )}
        />
      )}
    </>
  )
}
