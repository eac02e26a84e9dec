/*
 * Buttons for sharing, rehearsing and presenting, plus a menu with the less common ways.
 * Everything that changes page goes through onIr with a route built from the id, so the owner can
 * finish saving before leaving. Sharing and saving as a template stay on the page and only tell
 * the owner which dialog to open.
 */
import { ChevronDown, LayoutTemplate, Play, RotateCcw, Share2, Smartphone } from 'lucide-react'
import { RUTAS_APP } from '#shared/api'
import type { Presentacion } from '#shared/presentaciones'
import { rutaEnsayo, rutaLanzarNueva, TEXTO_ENSAYO, TEXTO_LANZAR } from '@/components/comun/lanzar'
import { claseBoton } from '@/components/ui/Boton'
import { MenuAcciones } from '../MenuAcciones'
import { relevo } from '../sala/relevo'

interface Props {
  presentacion: Presentacion
  /** Con todo guardado. */
  onIr: (ruta: string) => void
  /**
   * Opens a dialog over the editor, so it doesn't pass through onIr. The same holds for
   * onPlantilla.
   */
  onCompartir: () => void
  onPlantilla: () => void
}

/**
 * Common look of the two buttons without a background; each adds its own rules for narrow screens.
 */
const LIGERO = 'min-h-11 rounded-full px-4 font-display font-semibold hover:bg-tinta/5'

/** Adonde se va con la presentación guardada. */
export function MenuPresentar({ presentacion: { id }, onIr: ir, onCompartir, onPlantilla }: Props) {
  // Used twice: by the visible button, which is hidden on narrow screens, and by 'Modo ensayo' in
  // the menu, which keeps the action within reach there.
  const ensayar = () => ir(rutaEnsayo(id))
  return (
    <>
      <button
        type="button"
        aria-haspopup="dialog"
        onClick={onCompartir}
        className={`${LIGERO} max-sm:grid max-sm:size-11 max-sm:place-items-center max-sm:p-0`}
      >
        <Share2 className="size-5 sm:hidden" aria-hidden="true" />
        <span className="max-sm:sr-only">Compartir</span>
      </button>
      <button type="button" onClick={ensayar} title={TEXTO_ENSAYO} className={`${LIGERO} max-md:hidden`}>
        Ensayar con el móvil
      </button>
      <div className="ml-1 flex">
        <button
          type="button"
          ref={relevo}
          onClick={() => ir(RUTAS_APP.presentar(id))}
          title="Abre la pantalla grande. Si ya tienes una sala abierta, vuelve a ella."
          className={`${claseBoton('primario', 'sm')} rounded-r-none! pr-4! max-sm:px-3!`}
        >
          <Play className="icono-boton size-3.5 fill-current max-sm:hidden" aria-hidden="true" />
          Presentar
        </button>
        <MenuAcciones
          titulo="presentar"
          boton={{
            nombre: 'Otras formas de presentar',
            clase: `${claseBoton('primario', 'sm')} rounded-l-none! border-papel/25 border-l px-3! max-sm:px-2!`,
            contenido: <ChevronDown className="size-4.5" aria-hidden="true" />,
          }}
          acciones={[
            {
              texto: 'Lanzar de nuevo',
              icono: RotateCcw,
              ayuda: TEXTO_LANZAR,
              // A different route from the main button's, whose title promises to return to a room
              // that is already open.
              hacer: () => ir(rutaLanzarNueva(id)),
            },
            { texto: 'Modo ensayo', icono: Smartphone, ayuda: TEXTO_ENSAYO, hacer: ensayar },
            {
              texto: 'Guardar como plantilla',
              icono: LayoutTemplate,
              ayuda: 'Una copia en «Mis plantillas».',
              dialogo: true,
              hacer: onPlantilla,
            },
          ]}
        />
      </div>
    </>
  )
}
