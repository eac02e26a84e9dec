/*
 * Draws, inside a button, the shapes of the options still below the visible part of a list. An
 * IntersectionObserver keeps a set of hidden positions, and each batch of changes is copied into
 * state to redraw. With none left the button is hidden but stays mounted.
 */
import { ArrowDown } from 'lucide-react'
import { type RefObject, useEffect, useRef, useState } from 'react'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'

/** Va en el pie, sobre el botón: las formas de las opciones que aún quedan debajo. Tocarlo las sube. */
export function OpcionesDebajo({ lista }: { lista: RefObject<HTMLElement | null> }) {
  const aviso = useRef<HTMLButtonElement>(null)
  const [debajo, setDebajo] = useState<number[]>([])
  useEffect(() => {
    const opciones = [...(lista.current?.children ?? [])]
    // Taken off the observed area, so an option behind the footer counts as not visible; 0 without
    // such a footer.
    const pie = aviso.current?.closest<HTMLElement>('.pie-a-mano')?.offsetHeight ?? 0
    // Kept between calls, because the observer reports only the options that have just crossed the
    // threshold.
    const escondidas = new Set<number>()
    const observador = new IntersectionObserver(
      cambios => {
        for (const { target, intersectionRatio, boundingClientRect, rootBounds } of cambios) {
          const i = opciones.indexOf(target)
          // An option scrolled off the top is also under half visible; its bottom edge tells the
          // two cases apart.
          if (intersectionRatio < 0.5 && boundingClientRect.bottom > (rootBounds?.bottom ?? 0))
            escondidas.add(i)
          else escondidas.delete(i)
        }
        setDebajo([...escondidas].sort())
      },
      { rootMargin: `0px 0px -${pie}px`, threshold: 0.5 },
    )
    for (const opcion of opciones) observador.observe(opcion)
    return () => observador.disconnect()
  }, [lista])
  return (
    <button
      ref={aviso}
      type="button"
      // Quien no ve la pantalla las tiene todas en la lista
      aria-hidden="true"
      tabIndex={-1}
      hidden={!debajo.length}
      className="opciones-debajo"
      onClick={() => lista.current?.lastElementChild?.scrollIntoView({ block: 'end', behavior: 'smooth' })}
    >
      {debajo.map(i => (
        <span key={i} data-ficha={i % 6} className="redondo size-6 bg-ficha text-ficha-texto">
          <FormaFicha forma={fichaDe(i).forma} className="size-4" />
        </span>
      ))}
      <ArrowDown className="size-5" strokeWidth={2.5} />
    </button>
  )
}
