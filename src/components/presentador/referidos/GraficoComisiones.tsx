/*
 * Draws the commission of each month as bars, with a button that swaps them for a table of the
 * same months. GraficoComisiones only keeps which view is on; Barras works out the heights and
 * remembers the month being looked at, whose figures appear in a shared balloon. Both views name
 * the months with the helpers below, which expect «AAAA-MM». Nothing is requested here: the months
 * come from the parent and are drawn in the order received.
 */
import { ChartColumn, Table2 } from 'lucide-react'
import { type CSSProperties, useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import { conMayuscula } from '#shared/textos'
import type { MesPanel } from '#shared/ventas'
import { Boton } from '@/components/ui/Boton'
import { Tabla } from '../Tabla'
import './grafico-comisiones.css'

/**
 * Created once for the module and reused by every label. It sets no time zone, so dates are read
 * in the local one; that is why nombreMes uses noon UTC on day 1. Midnight UTC would fall on the
 * last day of the previous month anywhere west of Greenwich, and March would be labelled as
 * February.
 */
const MES = new Intl.DateTimeFormat('es-ES', { month: 'short' })
/** «AAAA-MM», abreviado y sin punto. */
export const nombreMes = (mes: string) => MES.format(new Date(`${mes}-01T12:00:00Z`)).replace('.', '')
/**
 * The year is cut from the text and not taken from a date: "2025-03" gives 2025 by its first four
 * characters.
 */
const mesYAnio = (mes: string) => `${conMayuscula(nombreMes(mes))} ${mes.slice(0, 4)}`

/** Lo ganado cada mes, dibujado o en una tabla. */
export function GraficoComisiones({ meses }: { meses: MesPanel[] }) {
  // Switching to the table unmounts Barras, so the month it was showing is forgotten on return.
  const [enTabla, setEnTabla] = useState(false)
  return (
    <section aria-label="Evolución de los últimos 6 meses" className="grafico-ventas">
      <header>
        <h2>Comisión por mes</h2>
        <Boton
          type="button"
          variante="secundario"
          tamano="sm"
          aria-pressed={enTabla}
          onClick={() => setEnTabla(!enTabla)}
        >
          {enTabla ? (
            <ChartColumn className="icono-boton size-4.5" aria-hidden="true" />
          ) : (
            <Table2 className="icono-boton size-4.5" aria-hidden="true" />
          )}
          {enTabla ? 'Ver gráfico' : 'Ver como tabla'}
        </Boton>
      </header>
      {enTabla ? (
        <Tabla
          nombre="Comisión por mes"
          columnas={['Mes', '→Visitas', '→Registros', '→Altas de pago', '→Ventas', '→Comisión']}
          filas={meses}
          fila={m => (
            <tr key={m.mes}>
              <th scope="row">{mesYAnio(m.mes)}</th>
              <td className="cifra">{m.visitas}</td>
              <td className="cifra">{m.registros}</td>
              <td className="cifra">{m.altasPago}</td>
              <td className="cifra">{formatearDinero(m.ventas)}</td>
              <td className="cifra">
                <b>{formatearDinero(m.comision)}</b>
              </td>
            </tr>
          )}
        />
      ) : (
        <Barras meses={meses} />
      )}
    </section>
  )
}

/**
 * Mouse and keyboard share one state: entering or focusing a bar shows its month, and leaving the
 * group or losing focus clears it.
 */
function Barras({ meses }: { meses: MesPanel[] }) {
  // Holds the month object itself, and the bar is marked by comparing identity with m === visto.
  const [visto, setVisto] = useState<MesPanel | null>(null)
  // The 1 keeps the divisor above zero when every commission is 0, and gives a finite result when
  // meses is empty.
  const escala = Math.max(1, ...meses.map(m => m.comision))
  // A percentage of the tallest bar, with a floor of 4 so that small amounts remain visible. With
  // commissions of 200, 50 and 2 the scale is 200 and the heights are 100, 25 and 4, the last one
  // raised from 1. Zero gets no height at all.
  const alto = (m: MesPanel) => (m.comision > 0 ? Math.max(4, (m.comision / escala) * 100) : 0)
  // The amount is written only over the last month and over those that reach the scale, so tied
  // maximums are all labelled and a month at 0 is not. The status element stays mounted and is
  // merely hidden, with its contents changing inside it.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: salir con el ratón solo quita el globo
    <div className="meses-venta" onMouseLeave={() => setVisto(null)}>
      {meses.map((m, i) => (
        <button
          key={m.mes}
          type="button"
          aria-label={`${nombreMes(m.mes)} ${m.mes.slice(0, 4)}: comisión ${formatearDinero(m.comision)}, ${m.registros} registros, ${m.altasPago} altas de pago`}
          data-visto={m === visto || undefined}
          onMouseEnter={() => setVisto(m)}
          onFocus={() => setVisto(m)}
          onBlur={() => setVisto(null)}
        >
          <span style={{ '--alto': `${alto(m)}%` } as CSSProperties}>
            {m.comision > 0 && (i === meses.length - 1 || m.comision === escala) && (
              <strong>{formatearDinero(m.comision)}</strong>
            )}
            <i />
          </span>
          {conMayuscula(nombreMes(m.mes))}
        </button>
      ))}
      <div role="status" className="globo-mes" hidden={!visto}>
        {visto && (
          <>
            <p>{mesYAnio(visto.mes)}</p>
            <p>
              {visto.visitas} visitas · {visto.registros} registros · {visto.altasPago} altas de pago
            </p>
            <p>
              Ventas {formatearDinero(visto.ventas)} · <b>Comisión {formatearDinero(visto.comision)}</b>
            </p>
          </>
        )}
      </div>
    </div>
  )
}
