/** El marco de las cuatro páginas con las que se administran las ventas. */
import { HandCoins, Info, type LucideIcon, ReceiptText, TicketPercent, Users } from 'lucide-react'
import type { ReactNode } from 'react'
import { RUTAS_PROMOS } from '#shared/promos'
import { RUTAS_REFERIDOS, RUTAS_VENTAS } from '#shared/referidos'
import { AvisoError, CabeceraSeccion, CONTENEDOR_PAGINA } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import '../panel.css'
import './ventas.css'

/**
 * The order of the entries is the order of the tabs. satisfies checks each tuple but keeps the
 * exact keys, which an annotation of Record<string, …> would widen to any string.
 */
const PESTANAS = {
  vendedores: ['Vendedores', RUTAS_REFERIDOS.vendedores, Users],
  promos: ['Códigos promocionales', RUTAS_PROMOS.admin, TicketPercent],
  licencias: ['Licencias vendidas', RUTAS_VENTAS.licencias, ReceiptText],
  pagos: ['Pagos', RUTAS_VENTAS.pagos, HandCoins],
} satisfies Record<string, [texto: string, ruta: string, icono: LucideIcon]>
/**
 * Taken from the keys above, so a page can only name a tab that exists.
 */
type Pestana = keyof typeof PESTANAS

/**
 * The tab whose id equals actual gets aria-current; in the others undefined leaves the attribute
 * out.
 */
const NavVentas = ({ actual }: { actual: Pestana }) => (
  <nav aria-label="Ventas" className="pestanas ventas-pestanas no-imprimir">
    {Object.entries(PESTANAS).map(([id, [texto, ruta, Icono]]) => (
      <Enlace key={id} href={ruta} aria-current={id === actual ? 'page' : undefined}>
        <Icono className="icono-boton size-4.5" aria-hidden="true" /> {texto}
      </Enlace>
    ))}
  </nav>
)

/**
 * What each page hands over to the frame; the filters, dialogs and data stay in the page itself.
 */
interface Props {
  titulo: string
  subtitulo: string
  accion?: ReactNode
  /**
   * Required even though it goes unused while there is an error, since the tabs are not drawn
   * then.
   */
  actual: Pestana
  /** Por qué no hay nada que enseñar. */
  error?: string
  children: ReactNode
}
/**
 * A non-empty error takes the place of the header action, the tabs and the children, so pages can
 * pass their content without checking for failure themselves.
 */
export const PaginaVentas = ({ titulo, subtitulo, accion = null, actual, error, children }: Props) => (
  <main className={`${CONTENEDOR_PAGINA} ventas`}>
    {error ? (
      <SinVentas titulo={titulo} error={error} />
    ) : (
      <>
        <CabeceraSeccion dentro titulo={titulo} subtitulo={subtitulo} accion={accion} />
        <NavVentas actual={actual} />
        {children}
      </>
    )}
  </main>
)

/**
 * Exported apart from the frame and without a main of its own; antes lets the caller put something
 * into the header.
 */
export const SinVentas = ({ titulo, antes, error }: { titulo: string; antes?: ReactNode; error: string }) => (
  <>
    <CabeceraSeccion dentro antes={antes} titulo={titulo} accion={null} />
    <AvisoError>{error}</AvisoError>
    <Enlace href="/app" className="w-fit font-semibold text-primario underline">
      Volver a mis presentaciones
    </Enlace>
  </>
)

/**
 * The prop is renamed to Icono because JSX reads a lowercase name as an HTML tag and not as a
 * component.
 */
export const Nota = ({ children, icono: Icono = Info }: { children: ReactNode; icono?: LucideIcon }) => (
  <p className="nota-ventas">
    <Icono aria-hidden="true" />
    <span>{children}</span>
  </p>
)
