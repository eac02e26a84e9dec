'use client'
import type { ReactNode } from 'react'
import { RUTAS_REFERIDOS } from '#shared/referidos'
import type { DatosPanelVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import { CabeceraSeccion, Cargando, CONTENEDOR_PAGINA, EstadoVacio } from '../CabeceraSeccion'
import { Volver } from '../Enlace'
import { useComisiones, useVentas } from './api'
import { CifrasVendedor } from './CifrasVendedor'
import { CobroComisiones } from './CobroComisiones'
import { EnlaceReferido } from './EnlaceReferido'
import { GraficoComisiones } from './GraficoComisiones'
import { HistorialComisiones } from './HistorialComisiones'
import { Licencias } from './Licencias'
import { Nota, SinVentas } from './PaginaVentas'
import { PromosVendedor } from './PromosVendedor'
import { PrimerosPasos, ReglasVendedor } from './ReglasVendedor'
import { Seccion } from './Seccion'
import '../panel.css'

/**
 * Besides being the default route, this value marks the panel as the seller's own: Contenido
 * compares api with it to decide whether CobroComisiones is editable. The comparison is exact, so
 * the same route written another way would show the panel without editing.
 */
const MI_PANEL = '/vendedor/panel'

interface Props {
  /** De dónde sale; solo en el propio se puede pedir el cobro. */
  api?: string
  titulo?: string
  antes?: ReactNode
}

/** Lo que ha traído un vendedor, lo que ha ganado y cómo lo cobra. */
export function PanelVendedor({ api = MI_PANEL, titulo = 'Mis referidos', antes }: Props) {
  // A load that fails leaves only the error, so SinVentas then replaces the whole panel, even one
  // already on screen. While a reload is under way the earlier datos stay, and Cargando shows only
  // before the first answer. The message must keep the same text between renders, because
  // useVentas fetches again whenever the route or that text changes.
  const { datos, error, recargar } = useVentas<DatosPanelVendedor>(api, 'No se ha podido cargar el panel.')
  return (
    <main className={`${CONTENEDOR_PAGINA} ventas panel-vendedor`}>
      {error ? (
        <SinVentas titulo={titulo} antes={antes} error={error} />
      ) : datos ? (
        <Contenido datos={datos} api={api} recargar={recargar} titulo={titulo} antes={antes} />
      ) : (
        <>
          <CabeceraSeccion dentro antes={antes} titulo={titulo} accion={null} />
          <Cargando>Cargando el panel…</Cargando>
        </>
      )}
    </main>
  )
}

/**
 * The id is encoded so that it stays a single path segment: "a/b" becomes "a%2Fb". The resulting
 * route differs from MI_PANEL, so the collection part is not editable here, and useComisiones
 * appends its own /comisiones path to it.
 */
export const PanelDeVendedor = ({ id }: { id: string }) => (
  <PanelVendedor
    api={`/admin/vendedores/${encodeURIComponent(id)}/panel`}
    titulo="Panel del vendedor"
    antes={<Volver href={RUTAS_REFERIDOS.vendedores}>Todos los vendedores</Volver>}
  />
)

/**
 * The title is optional for callers but required here, because PanelVendedor has already applied
 * its default.
 */
interface PropsContenido extends Required<Pick<Props, 'titulo'>> {
  datos: DatosPanelVendedor
  antes?: ReactNode
  api: string
  /**
   * A successful reload brings a new datos object, which also makes useComisiones start again from
   * the first page.
   */
  recargar: () => Promise<void>
}
/**
 * Mounted only once datos exists. The empty state needs both lists to be empty: one referral
 * without commissions (1 + 0) already shows the history, chart and licences. That test reads
 * datos.comisiones, since the full list may still be undefined while later pages arrive.
 */
function Contenido({ datos, api, recargar, titulo, antes }: PropsContenido) {
  const { vendedor, reglas, meses, referidos, licencias, promos } = datos
  // Pass datos itself, not a copy made while rendering: the hook compares it by identity, and a
  // fresh object each time would restart the download. With nothing left to fetch it returns the
  // commissions in datos at once; otherwise the list stays undefined until the last page is in. An
  // error here affects only the history section.
  const { comisiones, error } = useComisiones(api, datos)
  const { comision } = vendedor
  return (
    <>
      <CabeceraSeccion
        dentro
        antes={antes}
        titulo={titulo}
        subtitulo={
          <>
            {vendedor.nombre} · comisión del <b>{porCiento(comision)}</b>
            {!vendedor.activo && (
              <span className="ml-2 rounded-full bg-error px-2.5 py-0.5 font-semibold text-papel text-sm">
                Desactivado
              </span>
            )}
          </>
        }
        accion={null}
      />
      <Nota>
        Versión local: los cobros de los planes son <b>simulados</b>, así que estas comisiones también lo son.
        Velmot no mueve dinero: cuando pides el cobro, quien administra Velmot te paga por su cuenta
        (transferencia, TWINT, PayPal…) y lo anota aquí.
      </Nota>
      <EnlaceReferido enlace={datos.enlace} codigo={vendedor.codigo} />
      <CifrasVendedor datos={datos} />
      {referidos.length + datos.comisiones.length === 0 ? (
        <EstadoVacio
          titulo="Aún no has traído a nadie"
          texto={<PrimerosPasos conCodigos={promos.length > 0} />}
        />
      ) : (
        <>
          <Seccion titulo="Historial de comisiones">
            {comisiones ? (
              <HistorialComisiones comisiones={comisiones} />
            ) : (
              <Cargando fallo={error}>Cargando las comisiones…</Cargando>
            )}
          </Seccion>
          <GraficoComisiones meses={meses} />
          <Seccion
            titulo="Licencias vendidas"
            texto="Cada cuenta que llegó por tu enlace o con uno de tus códigos, con lo que ha pagado y tu comisión."
          >
            <Licencias datos={licencias} />
          </Seccion>
        </>
      )}
      <CobroComisiones datos={datos} editable={api === MI_PANEL} recargar={recargar} />
      <Seccion
        titulo="Tus códigos promocionales"
        texto="Quien escriba uno de tus códigos al crear su cuenta o al cambiar de plan tiene el descuento y pasa a ser cliente tuyo, aunque antes hubiera llegado por el enlace de otra persona."
      >
        <PromosVendedor promos={promos} />
      </Seccion>
      <Seccion titulo="Cómo se calcula">
        <ReglasVendedor {...reglas} comision={comision} />
      </Seccion>
    </>
  )
}
