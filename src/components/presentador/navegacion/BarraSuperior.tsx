/*
 * Lays out the strip above the page: search in the middle, the plan and the account on the right.
 * On large screens the menu button and the home link disappear, since the side bar is there. The
 * menu is opened through the shared frame and the plan is read from the account, so the bar itself
 * takes no props.
 */
import { Menu, Sparkles } from 'lucide-react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { useCuenta } from '@/components/comun/cuenta'
import { CONTENEDOR_PAGINA } from '../CabeceraSeccion'
import { MenuCuenta } from '../cuenta/MenuCuenta'
import { Enlace } from '../Enlace'
import { useMarco } from '../marco'
import { EnlaceInicio } from './BarraLateral'
import { BuscadorPresentaciones } from './BuscadorPresentaciones'

/** Buscar y la cuenta; sin sitio para la barra lateral, también el menú. En un móvil, el buscador baja de fila. */
export const BarraSuperior = () => (
  <header className={`no-imprimir ${CONTENEDOR_PAGINA}`}>
    <div className="flex min-h-18 flex-wrap items-center gap-x-6 gap-y-1 max-sm:py-2">
      <div className="-ml-3 flex items-center gap-0.5 lg:hidden">
        <BotonMenu />
        <EnlaceInicio />
      </div>
      <BuscadorPresentaciones className="max-sm:order-last max-sm:w-full sm:min-w-0 sm:max-w-140 sm:flex-1" />
      <div className="ml-auto flex items-center gap-3 font-medium text-sm">
        <ChipPlan />
        <MenuCuenta />
      </div>
    </div>
  </header>
)

/**
 * The icon carries no text, so aria-label is the button's name; aria-haspopup announces that a
 * dialog will open.
 */
function BotonMenu() {
  const { abrirMenu } = useMarco()
  return (
    <button
      type="button"
      aria-label="Abrir menú"
      aria-haspopup="dialog"
      onClick={abrirMenu}
      className="grid size-11 place-items-center rounded-full hover:bg-tinta/5"
    >
      <Menu className="size-5" strokeWidth={2} aria-hidden="true" />
    </button>
  )
}

function ChipPlan() {
  const { plan } = useCuenta()
  // While the account brings no plan there is nothing to name, so the chip takes no room.
  if (!plan) return null
  // Both links lead to the plan page. The one for upgrading is left out on the 'empresa' plan, and
  // narrow screens hide the two together.
  return (
    <div className="flex items-center gap-3 max-md:hidden">
      <Enlace
        href={RUTAS_CUENTA.plan}
        title="Ver tu plan"
        className="inline-flex min-h-11 items-center px-1 hover:underline"
      >
        Plan {plan.nombre}
      </Enlace>
      {plan.id !== 'empresa' && (
        <Enlace
          href={RUTAS_CUENTA.plan}
          className="inline-flex min-h-10 items-center gap-1.5 rounded-full border border-linea bg-papel px-3.5 font-semibold shadow-pop-sm hover:bg-lavanda"
        >
          <Sparkles className="icono-boton size-4" strokeWidth={2} aria-hidden="true" />
          Mejorar plan
        </Enlace>
      )}
    </div>
  )
}
