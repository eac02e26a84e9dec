/*
 * Draws the side navigation: the link home, the button for something new, the main sections and a
 * foot with the app download, help and the brand. The same bar serves as a fixed column or inside
 * a drawer, and enCajon changes just how «Nueva» opens. The current path comes in as a prop and
 * decides which section is marked. Links and dialog buttons tell the owner through onNavegar,
 * while the dialogs themselves are opened by the shared frame from useMarco.
 */
import {
  CircleQuestionMark,
  Heart,
  History,
  House,
  Laptop,
  LayoutTemplate,
  type LucideIcon,
  Presentation,
  Trophy,
} from 'lucide-react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { Logo } from '@/components/ui/Logo'
import { Enlace } from '../Enlace'
import { useMarco } from '../marco'
import { CLASE_NUEVA, MenuNueva, RotuloNueva } from './MenuNueva'

interface Entrada {
  ruta: string
  texto: string
  icono: LucideIcon
}
/** «Inicio» es solo su página; las demás, también lo que cuelga de ellas. */
const ENTRADAS_NAV: Entrada[] = [
  { ruta: RUTAS_CUENTA.panel, texto: 'Inicio', icono: House },
  { ruta: '/app/presentaciones', texto: 'Mis presentaciones', icono: Presentation },
  { ruta: '/plantillas', texto: 'Plantillas', icono: LayoutTemplate },
  { ruta: '/historial', texto: 'Historial', icono: History },
  { ruta: '/ligas', texto: 'Ligas', icono: Trophy },
]
/**
 * A path such as '/ligas/7' marks Ligas, because it starts with that route. Inicio asks for an
 * exact match, so a page below it doesn't light it up as well.
 */
const esActual = (ruta: string, camino: string) =>
  ruta === RUTAS_CUENTA.panel ? camino === ruta : camino.startsWith(ruta)

/**
 * Shared by the foot's links and its help button; w-full makes the button fill the row as the
 * links do.
 */
const FILA_PIE = `flex min-h-10 w-full items-center gap-3 rounded-xl px-3 font-medium text-sm text-tinta-suave hover:bg-tinta/5
  hover:text-tinta`
const IconoPie = ({ icono: Icono }: { icono: LucideIcon }) => (
  <Icono className="size-4.5 shrink-0" strokeWidth={2} aria-hidden="true" />
)

/**
 * The logo is hidden from screen readers and the sr-only text names the link, so the name is heard
 * once. The top bar uses it too.
 */
export const EnlaceInicio = ({ onClick }: { onClick?: () => void }) => (
  <Enlace
    href={RUTAS_CUENTA.panel}
    onClick={onClick}
    className="inline-flex min-h-11 items-center self-start"
  >
    <span className="sr-only">Velmot · Inicio</span>
    <span aria-hidden="true">
      <Logo tamano="sm" />
    </span>
  </Enlace>
)

interface Props {
  camino: string
  /** En el cajón no cabe un menú: «Nueva» abre el diálogo. */
  enCajon?: boolean
  /** Antes de ir a cualquier sitio. */
  onNavegar?: () => void
}
export function BarraLateral({ camino, enCajon, onNavegar }: Props) {
  const { abrirNueva, abrirAyuda } = useMarco()
  // Builds a click handler that notifies onNavegar first and then opens the dialog. Without
  // onNavegar the optional call does nothing and the dialog still opens.
  const tras = (hacer: () => void) => () => {
    onNavegar?.()
    hacer()
  }
  // A plain function called while rendering, not a component, so it can read onNavegar directly.
  // Unlike the sections above, these links don't get aria-current.
  const alPie = (ruta: string, icono: LucideIcon, texto: string) => (
    <li>
      <Enlace href={ruta} onClick={onNavegar} className={FILA_PIE}>
        <IconoPie icono={icono} />
        {texto}
      </Enlace>
    </li>
  )

  // The column is at least as tall as its container, and mb-auto on the nav takes up the spare
  // height, which pushes the foot to the bottom.
  return (
    <div className="flex min-h-full flex-col px-5 pt-3.5 pb-5">
      <EnlaceInicio onClick={onNavegar} />
      <div className="mt-5 mb-6">
        {enCajon ? (
          <button type="button" aria-haspopup="dialog" onClick={tras(abrirNueva)} className={CLASE_NUEVA}>
            <RotuloNueva />
          </button>
        ) : (
          <MenuNueva />
        )}
      </div>
      <nav aria-label="Panel" className="mb-auto">
        <ul className="grid gap-0.5">
          {ENTRADAS_NAV.map(({ ruta, texto, icono: Icono }) => (
            <li key={ruta}>
              <Enlace
                href={ruta}
                onClick={onNavegar}
                aria-current={esActual(ruta, camino) ? 'page' : undefined}
                className="group flex min-h-11 items-center gap-3 rounded-xl px-3 font-medium hover:bg-tinta/5 aria-[current=page]:bg-limon aria-[current=page]:font-semibold"
              >
                <Icono
                  className="size-5 shrink-0 text-tinta-suave group-aria-[current=page]:text-tinta"
                  strokeWidth={2}
                  aria-hidden="true"
                />
                {texto}
              </Enlace>
            </li>
          ))}
        </ul>
      </nav>
      <ul className="mt-6">
        {alPie('/descarga', Laptop, 'Descargar la app')}
        <li>
          <button type="button" aria-haspopup="dialog" onClick={tras(abrirAyuda)} className={FILA_PIE}>
            <IconoPie icono={CircleQuestionMark} />
            Ayuda
          </button>
        </li>
        {alPie('/mascota', Heart, 'La marca Velmot')}
      </ul>
    </div>
  )
}
