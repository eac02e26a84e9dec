/*
 * Provides the two strips that go with the slide being edited: one moves between slides and says
 * what this one lacks, the other edits the presenter's notes. Neither changes the presentation
 * itself: the first reports the id of the slide to go to, the second a whole new slide with its
 * notes changed.
 */
import { ChevronLeft, ChevronRight, CircleAlert, Eye, type LucideIcon } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { useTecleado } from '@/components/ui/useTecleado'
import { faltaDe } from '../faltas'

/**
 * actual has to be the very object found in diapositivas, not a copy. menu is drawn here only on
 * windows narrower than 75rem.
 */
interface PropsPaso {
  diapositivas: Diapositiva[]
  actual: Diapositiva
  onElegir: (id: string) => void
  onVistaPrevia: () => void
  menu: ReactNode
}

/** Ir de una a otra, y lo que le falta a esta, junto a donde se arregla. */
export function PasoDiapositiva({ diapositivas, actual, onElegir, onVistaPrevia, menu }: PropsPaso) {
  // Found by identity. In a list of three, the first slide gives 0: the text reads "1 de 3",
  // diapositivas[-1] is undefined and the previous button is disabled. A copy would give -1 and
  // read "0 de 3".
  const i = diapositivas.indexOf(actual)
  // Its paragraph stays in place even when nothing is lacking, so that screen readers notice the
  // text when it appears.
  const falta = faltaDe(actual)
  return (
    <div className="flex flex-wrap items-center gap-x-1 gap-y-1 sm:grid sm:gap-x-4 sm:grid-cols-[1fr_auto_1fr]">
      <p role="status" className="min-w-0 max-sm:order-last max-sm:-mb-2 max-sm:min-h-5 max-sm:w-full">
        {falta && (
          <span className="flex items-center gap-2 font-medium text-sm/5">
            <CircleAlert className="size-4.5 shrink-0 text-error" aria-hidden="true" />
            {falta}
          </span>
        )}
      </p>
      <div className="flex items-center gap-2 font-semibold text-sm tabular-nums sm:gap-3">
        <Redondo
          icono={ChevronLeft}
          nombre="Diapositiva anterior"
          a={diapositivas[i - 1]}
          onElegir={onElegir}
        />
        {i + 1} de {diapositivas.length}
        <Redondo
          icono={ChevronRight}
          nombre="Diapositiva siguiente"
          a={diapositivas[i + 1]}
          onElegir={onElegir}
        />
      </div>
      <div className="flex items-center gap-1 max-sm:ml-auto sm:justify-self-end">
        <button
          type="button"
          aria-haspopup="dialog"
          onClick={onVistaPrevia}
          className="-mr-2 flex min-h-11 items-center gap-2 rounded-full px-3 font-display font-semibold text-base hover:bg-tinta/5 max-sm:px-2"
        >
          <Eye className="icono-boton size-4.5 max-sm:hidden" aria-hidden="true" />
          Vista previa
        </button>
        <span className="min-[75rem]:hidden">{menu}</span>
      </div>
    </div>
  )
}

interface PropsRedondo {
  icono: LucideIcon
  nombre: string
  /**
   * Where the button leads. Undefined at either end of the list, which disables it.
   */
  a?: Diapositiva
  onElegir: (id: string) => void
}
const Redondo = ({ icono: Icono, nombre, a, onElegir }: PropsRedondo) => (
  <button
    type="button"
    aria-label={nombre}
    disabled={!a}
    onClick={() => a && onElegir(a.id)}
    className="grid size-11 place-items-center rounded-full border border-linea bg-papel hover:border-tinta disabled:opacity-40"
  >
    <Icono className="size-4.5" aria-hidden="true" />
  </button>
)

interface PropsNotas {
  d: Diapositiva
  soloLectura: boolean
  onCambio: (d: Diapositiva) => void
}
/** Lo que solo lee quien presenta, en su mando. */
export function NotasDiapositiva({ d, soloLectura, onCambio }: PropsNotas) {
  const id = useId()
  // useTecleado gets the current notes, or an empty text if there are none, and the function that
  // receives what was typed.
  const campo = useTecleado(d.notas ?? '', notas => {
    // Emptied notes remove the property instead of leaving an empty text, so the slide ends up
    // like one that never had notes.
    const { notas: _, ...resto } = d
    onCambio(notas ? { ...d, notas } : (resto as Diapositiva))
  })
  // It comes after the hooks because React needs them called in the same order on each render.
  // With reading only and no notes, an empty box would serve nothing.
  if (soloLectura && !d.notas) return null
  return (
    <div className="relative">
      <label htmlFor={id} className="absolute top-3.5 left-5 font-semibold text-sm text-tinta-suave">
        Notas para ti
      </label>
      <textarea
        id={id}
        {...campo}
        readOnly={soloLectura}
        maxLength={2000}
        rows={4}
        placeholder="Las verás en tu móvil si lo usas como mando, nunca en la pantalla grande."
        className={`${CLASE_CAMPO} rounded-tarjeta! field-sizing-content min-h-34.5 px-5! pt-9 pb-3`}
      />
    </div>
  )
}
