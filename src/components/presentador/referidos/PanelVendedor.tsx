'use client'
import { ChevronLeft } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { formatearDinero } from '#shared/moneda'
import { RUTAS_REFERIDOS } from '#shared/referidos'
import type { DatosPanelVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import { CabeceraSeccion, CONTENEDOR_PAGINA, EstadoVacio } from '../CabeceraSeccion'
import { Enlace } from '../navegacion/Enlace'
import { useVentas } from './api'
import { CobroComisiones } from './CobroComisiones'
import { EnlaceReferido } from './EnlaceReferido'
import { GraficoComisiones, nombreMes } from './GraficoComisiones'
import { HistorialComisiones } from './HistorialComisiones'
import { Licencias } from './Licencias'
import { Cargando, Nota, SinVentas } from './PaginaVentas'
import { PromosVendedor } from './PromosVendedor'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'
import '../panel.css'

const MI_PANEL = '/vendedor/panel'

interface Props {
  /** De dónde sale; solo en el propio se puede pedir el cobro. */
  api?: string
  titulo?: string
  antes?: ReactNode
}

/** Lo que ha traído un vendedor, lo que ha ganado y cómo lo cobra. */
export function PanelVendedor({ api = MI_PANEL, titulo = 'Mis referidos', antes }: Props) {
  const { datos, error, recargar } = useVentas<DatosPanelVendedor>(api, 'No se ha podido cargar el panel.')
  return (
    <main className={`${CONTENEDOR_PAGINA} ventas panel-vendedor`}>
      {error ? (
        <SinVentas titulo={titulo} antes={antes} error={error} />
      ) : datos ? (
        <Contenido
          datos={datos}
          editable={api === MI_PANEL}
          recargar={recargar}
          titulo={titulo}
          antes={antes}
        />
      ) : (
        <>
          <CabeceraSeccion dentro antes={antes} titulo={titulo} accion={null} />
          <Cargando>Cargando el panel…</Cargando>
        </>
      )}
    </main>
  )
}

export const PanelDeVendedor = ({ id }: { id: string }) => (
  <PanelVendedor
    api={`/admin/vendedores/${encodeURIComponent(id)}/panel`}
    titulo="Panel del vendedor"
    antes={
      <Enlace
        href={RUTAS_REFERIDOS.vendedores}
        className="-ml-1 inline-flex min-h-11 items-center gap-1 font-semibold text-primario hover:underline"
      >
        <ChevronLeft className="size-5" aria-hidden="true" />
        Todos los vendedores
      </Enlace>
    }
  />
)

const textoPorcentaje = (x: number | null) => (x === null ? '—' : porCiento(x))

interface PropsContenido extends Required<Pick<Props, 'titulo'>> {
  datos: DatosPanelVendedor
  antes?: ReactNode
  editable: boolean
  recargar: () => Promise<void>
}
function Contenido({ datos, editable, recargar, titulo, antes }: PropsContenido) {
  const { vendedor, reglas, totales: t, meses, referidos, comisiones, licencias, promos } = datos
  const mes = meses.at(-1)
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
      <Seccion
        titulo="Lo que has ganado"
        extra={
          <p>
            Total: <b>{formatearDinero(t.comisionLista + t.comisionPendiente + t.comisionPagada)}</b>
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
      {referidos.length + comisiones.length === 0 ? (
        <EstadoVacio
          titulo="Aún no has traído a nadie"
          texto={<PrimerosPasos conCodigos={promos.length > 0} />}
        />
      ) : (
        <>
          <Seccion titulo="Historial de comisiones">
            <HistorialComisiones comisiones={comisiones} />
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
      <CobroComisiones datos={datos} editable={editable} recargar={recargar} />
      <Seccion
        titulo="Tus códigos promocionales"
        texto="Quien escriba uno de tus códigos al crear su cuenta o al cambiar de plan tiene el descuento y pasa a ser cliente tuyo, aunque antes hubiera llegado por el enlace de otra persona."
      >
        <PromosVendedor promos={promos} />
      </Seccion>
      <Seccion titulo="Cómo se calcula">
        <Reglas {...reglas} comision={comision} />
      </Seccion>
    </>
  )
}

interface PropsSeccion {
  titulo: string
  texto?: string
  /** Al otro lado del título. */
  extra?: ReactNode
  children: ReactNode
}
function Seccion({ titulo, texto, extra, children }: PropsSeccion) {
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <div className="mb-3 flex flex-wrap items-baseline justify-between gap-x-4">
        <h2 id={id} className="mb-0!">
          {titulo}
        </h2>
        {extra}
      </div>
      {texto && <p className="-mt-2 mb-3 max-w-4xl text-tinta-suave">{texto}</p>}
      {children}
    </section>
  )
}

const PrimerosPasos = ({ conCodigos }: { conCodigos: boolean }) => (
  <ol className="mt-2 list-decimal space-y-1 pl-5 text-left">
    <li>Copia tu enlace o descarga el QR de arriba.</li>
    <li>
      Compártelo con formadores, academias o empresas que puedan usar Velmot
      {conCodigos && ', o dales uno de tus códigos promocionales'}.
    </li>
    <li>Cuando creen su cuenta aparecerán aquí; cuando paguen un plan, verás tu comisión.</li>
  </ol>
)

const Reglas = (r: DatosPanelVendedor['reglas'] & { comision: number }) => (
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
