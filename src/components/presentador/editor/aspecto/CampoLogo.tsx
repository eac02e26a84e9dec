/*
 * Lets the user add, replace or remove the logo of a brand. One main button serves for adding and
 * replacing, and draws the current logo with the brand's own classes and variables. Picking and
 * reading the file belongs to useElegirImagen, which reports through the same onCambio that the
 * remove button calls with undefined.
 */
import { ImagePlus, Trash2 } from 'lucide-react'
import { useRef } from 'react'
import { MAX_BYTES_LOGO } from '#shared/limites'
import type { MarcaPresentacion } from '#shared/temas'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { clasesMarca, variablesLegibles } from '@/components/comun/marca'
import { BOTON_PANEL } from '../panel/piezas'
import { useElegirImagen } from '../panel/useElegirImagen'
import { TITULO_MUESTRAS } from './Muestras'

interface Props {
  marca: MarcaPresentacion
  /**
   * The new logo, or undefined to leave the brand without one.
   */
  onCambio: (logo: string | undefined) => void
}

/** El logo, sobre el fondo en el que se proyectará. */
export function CampoLogo({ marca, onCambio }: Props) {
  // leyendo is null while no file is being read; anything else marks the button as busy. resto has
  // to be rendered too, and goes at the end of the section.
  const { elegir, leyendo, resto } = useElegirImagen(onCambio, MAX_BYTES_LOGO)
  // Needed to give the focus somewhere to go when the logo is removed.
  const boton = useRef<HTMLButtonElement>(null)
  const { logo } = marca
  return (
    <section>
      <h2 className={`mb-2 ${TITULO_MUESTRAS}`}>Logo</h2>
      <div className="flex items-center gap-1">
        <button
          ref={boton}
          type="button"
          aria-label={logo ? 'Cambiar el logo' : 'Añadir un logo'}
          aria-busy={leyendo !== null || undefined}
          onClick={() => elegir()}
          style={logo ? variablesLegibles(marca) : undefined}
          className={
            logo
              ? `tema-noche ${clasesMarca(marca)} grid h-16 min-w-0 flex-1 place-items-center rounded-boton border border-linea bg-noche px-3 aria-busy:opacity-60`
              : `${BOTON_PANEL} h-16 flex-1 justify-center`
          }
        >
          {logo ? (
            <LogoMarca marca={marca} className="h-10 max-w-full!" />
          ) : (
            <>
              <ImagePlus className="icono-boton size-4.5" aria-hidden="true" />
              {leyendo === null ? 'Añadir' : 'Leyendo…'}
            </>
          )}
        </button>
        {logo && (
          <button
            type="button"
            aria-label="Quitar el logo"
            title="Quitar el logo"
            onClick={() => {
              // Before the change, because the remove button exists only while there is a logo: it
              // would vanish with the focus on it. The main button stays in both cases.
              boton.current?.focus()
              onCambio(undefined)
            }}
            className="grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/10"
          >
            <Trash2 className="size-4.5" aria-hidden="true" />
          </button>
        )}
      </div>
      {resto}
    </section>
  )
}
