/** Cómo se empieza a vender y cómo se calcula lo que se gana. */
import { formatearDinero } from '#shared/moneda'
import type { DatosPanelVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import './ventas.css'

/**
 * The wording depends on where the list is placed: "de arriba" points to the link and QR that the
 * panel shows above its empty state. The panel passes conCodigos as true when the seller has at
 * least one code. The full stop sits outside the condition, so the second step ends properly
 * either way.
 */
export const PrimerosPasos = ({ conCodigos }: { conCodigos: boolean }) => (
  <ol className="mt-2 list-decimal space-y-1 pl-5 text-left">
    <li>Copia tu enlace o descarga el QR de arriba.</li>
    <li>
      Compártelo con formadores, academias o empresas que puedan usar Velmot
      {conCodigos && ', o dales uno de tus códigos promocionales'}.
    </li>
    <li>Cuando creen su cuenta aparecerán aquí; cuando paguen un plan, verás tu comisión.</li>
  </ol>
)

/**
 * Takes the panel's reglas spread as props, plus the seller's own rate, which the panel adds
 * separately. The percentage, periods and minimum come from that data, so a change in them reaches
 * the text by itself; mesesComision appears in two of the rules. The conditions around the figures
 * are fixed prose and must be edited by hand if the way of calculating changes.
 */
export const ReglasVendedor = (r: DatosPanelVendedor['reglas'] & { comision: number }) => (
  <ul className="reglas-venta">
    <li>
      Ganas el {porCiento(r.comision)} de cada pago de las personas que traes, durante sus primeros{' '}
      {r.mesesComision} meses.
    </li>
    <li>
      Una persona es tuya si crea su cuenta en los {r.diasAtribucion} días siguientes a entrar por tu enlace
      (cuenta el primer enlace que usó), salvo que después use el código promocional de otra persona.
    </li>
    <li>
      Con un código promocional tuyo, la persona paga menos y la comisión se calcula sobre lo que paga de
      verdad (con la comisión del código, si tiene una propia). El código manda: la persona pasa a ser tuya
      aunque viniera por el enlace de otra, y tus {r.mesesComision} meses empiezan ese día.
    </li>
    <li>
      Cada comisión espera {r.diasGarantia} días de garantía antes de poder cobrarse, por si hay una
      devolución.
    </li>
    <li>
      Cuando tengas al menos {formatearDinero(r.minimoSolicitud)} listos para cobrar, pide el cobro: entran
      todas tus comisiones listas. Se te paga fuera de Velmot con los datos de cobro que guardes.
    </li>
    <li>Por privacidad, solo ves el nombre de pila y el correo parcial de tus clientes.</li>
  </ul>
)
