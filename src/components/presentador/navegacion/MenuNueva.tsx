/*
 * Puts the creation options in a panel that drops from a button. The open state comes from
 * useDesplegable, which also receives the refs of the box and the button; choosing an option that
 * finishes closes the panel through onCerrar.
 */
import { Plus } from 'lucide-react'
import { useEffect, useId, useRef } from 'react'
import { useDesplegable } from '@/components/ui/useDesplegable'
import { OpcionesNueva } from './OpcionesNueva'

/** El botón que crea: el único lima del panel. */
export const CLASE_NUEVA = `flex min-h-12 w-full items-center justify-center gap-2 rounded-full border-2 border-tinta bg-mango-claro
  font-display font-semibold text-lg shadow-pegatina-sm transition-[translate,box-shadow] duration-150 hover:brightness-105
  active:translate-0.5 active:shadow-none`
export const RotuloNueva = () => (
  <>
    <Plus className="icono-boton size-5" strokeWidth={2.5} aria-hidden="true" />
    Nueva
  </>
)

export function MenuNueva() {
  const { abierto, setAbierto, caja, boton } = useDesplegable()
  const panel = useRef<HTMLFieldSetElement>(null)
  const id = useId()
  // The fieldset exists only while open, so its ref is filled by the time this effect runs. Focus
  // goes to the first match in document order, whatever the order of the selectors.
  useEffect(() => {
    if (abierto) panel.current?.querySelector<HTMLElement>('input, button:enabled, a')?.focus()
  }, [abierto])

  // The button names the panel in aria-controls just while open, since with it closed no element
  // has that id.
  return (
    <div ref={caja}>
      <button
        ref={boton}
        type="button"
        aria-expanded={abierto}
        aria-controls={abierto ? id : undefined}
        onClick={() => setAbierto(!abierto)}
        className={CLASE_NUEVA}
      >
        <RotuloNueva />
      </button>
      {abierto && (
        // Fijo, para que no lo recorte la barra en la que está
        <fieldset
          ref={panel}
          id={id}
          aria-label="Crear nueva presentación"
          className="llega fixed z-30 mt-2 w-[min(33rem,100vw-2rem)] rounded-tarjeta border-2 border-tinta bg-crema p-5 shadow-pegatina"
        >
          <OpcionesNueva onCerrar={() => setAbierto(false)} />
        </fieldset>
      )}
    </div>
  )
}
