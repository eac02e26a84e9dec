/*
 * Draws the template categories as a strip of radio buttons. It keeps no choice of its own: a
 * change rewrites the address, Plantillas reads the category from there and passes it back as
 * `elegida`.
 */
import { useId } from 'react'
import { conCarpetaAbierta } from '../carpeta-abierta'
import { useElegidaALaVista } from '../Pestanas'
import { CATEGORIAS_PLANTILLA, type CategoriaPlantilla } from './catalogo'

const TODAS = { id: 'todas', nombre: 'Todas' } as const

/** La categoría es un sitio: está en la dirección, y elegir otra no deja rastro en el historial del navegador. */
export function FiltroCategoria({ elegida }: { elegida: CategoriaPlantilla | 'todas' }) {
  // A name unique to this instance, so its radios do not join another group on the page.
  const grupo = useId()
  const tira = useElegidaALaVista<HTMLDivElement>(elegida)
  return (
    <div
      ref={tira}
      role="radiogroup"
      aria-label="Categoría"
      className="tira gap-0! [scrollbar-width:none] sm:flex sm:overflow-x-auto sm:pr-8 sm:[mask-image:linear-gradient(to_left,transparent,#000_2.5rem)]"
    >
      {[TODAS, ...CATEGORIAS_PLANTILLA].map(({ id, nombre }) => (
        <label
          key={id}
          className="relative flex min-h-11 cursor-pointer items-center whitespace-nowrap rounded-full px-3 shrink-0 font-semibold text-sm text-tinta-suave hover:text-tinta has-checked:bg-limon has-checked:text-tinta has-focus-visible:outline-3 has-focus-visible:outline-offset-[-3px]"
        >
          <input
            type="radio"
            name={grupo}
            checked={id === elegida}
            onChange={() => {
              // Built from the gallery's path and not from the current address, whose own
              // parameters are therefore not copied; location.href just supplies the origin.
              const ruta = new URL(conCarpetaAbierta('/plantillas'), location.href)
              // «Todas» is written as the absence of the parameter, which Plantillas reads back as
              // 'todas'.
              if (id !== 'todas') ruta.searchParams.set('categoria', id)
              history.replaceState(null, '', ruta)
            }}
            className="absolute inset-0 cursor-pointer rounded-full opacity-0"
          />
          {nombre}
        </label>
      ))}
    </div>
  )
}
