/*
 * Draws the slides as an ordered list that can be walked with the keyboard and reordered by
 * dragging. It keeps no copy of the slides: choosing goes out through onElegir and changes through
 * onLista, and the new order comes back as props. Its only state is the drag in progress, born on
 * dragstart, updated on dragover, read on drop and cleared on dragend. Key and drag events are
 * handled once on the ol, which finds the row from the event target.
 */
import { type DragEvent, type KeyboardEvent, memo, type ReactNode, useEffect, useRef, useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { faltaDe } from '../faltas'
import { type CambioLista, mover } from './lista'
import { MenuDiapositiva } from './MenuDiapositiva'

interface Props {
  diapositivas: Diapositiva[]
  actual?: Diapositiva
  soloLectura: boolean
  onElegir: (id: string) => void
  /**
   * Takes a function from list to change rather than a finished list, so the move is worked out on
   * the list that the owner holds when applying it.
   */
  onLista: (que: (lista: Diapositiva[]) => CambioLista) => void
  tieneContenido: (d: Diapositiva) => boolean
}

/** La que se arrastra y el hueco en el que caería: el 0 va antes de la primera. */
interface Arrastre {
  id: string
  /**
   * Null from the start of the drag until the pointer passes over a row. A drop while it is null
   * changes nothing.
   */
  hueco: number | null
}

/** Las diapositivas, en orden. Las flechas van de una a otra; el tabulador solo para en la elegida. */
export function ListaDiapositivas({
  diapositivas,
  actual,
  soloLectura,
  onElegir,
  onLista,
  tieneContenido,
}: Props) {
  const [arrastre, setArrastre] = useState<Arrastre | null>(null)
  const lista = useRef<HTMLOListElement>(null)
  const idActual = actual?.id

  useEffect(() => {
    // 'nearest' scrolls only if the row is out of view, so choosing one already visible doesn't
    // make the list jump.
    if (idActual) lista.current?.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest' })
  }, [idActual])

  function alTeclear(e: KeyboardEvent) {
    const i = diapositivas.findIndex(d => d.id === idActual)
    const destinos: Record<string, number> = {
      ArrowUp: i - 1,
      ArrowDown: i + 1,
      ArrowLeft: i - 1,
      ArrowRight: i + 1,
      Home: 0,
      End: diapositivas.length - 1,
    }
    // Positions outside the list give undefined and the key does nothing: up from the first is -1,
    // down from the last is the length, and any other key falls to -1. With none chosen i is -1,
    // so down goes to 0.
    const d = diapositivas[destinos[e.key] ?? -1]
    // Only keys pressed on the row's button count. Those from the menu inside the chosen row keep
    // their own meaning.
    if (!d || !(e.target as Element).matches('[data-fila]')) return
    e.preventDefault()
    onElegir(d.id)
    // Every row is already in the DOM, and tabIndex -1 still accepts focus from code, so there is
    // no need to wait for the redraw.
    lista.current?.querySelector<HTMLElement>(`[data-fila="${d.id}"]`)?.focus()
  }

  /** La fila que hay bajo el puntero: un solo oyente vale para cien. */
  const filaDe = ({ target }: DragEvent) => (target as Element).closest<HTMLElement>('li')
  function alPasar(e: DragEvent) {
    const fila = filaDe(e)
    // If the drag didn't start in this list, dragover isn't cancelled and the list doesn't offer
    // itself as a target.
    if (!arrastre || !fila) return
    e.preventDefault()
    const i = [...(lista.current?.children ?? [])].indexOf(fila)
    const { top, height } = fila.getBoundingClientRect()
    // The upper half means before the row and the lower half after it. On row 2, with top 100 and
    // height 40, a pointer at 110 gives gap 2 and one at 130 gives gap 3.
    const hueco = e.clientY < top + height / 2 ? i : i + 1
    // dragover keeps firing even with the pointer still; state changes only when the gap does.
    if (hueco !== arrastre.hueco) setArrastre({ ...arrastre, hueco })
  }
  function alSoltar() {
    if (!arrastre || arrastre.hueco === null) return
    const { id, hueco } = arrastre
    // Al salir ella de su sitio, las de detrás suben una.
    const desde = diapositivas.findIndex(d => d.id === id)
    // Row 1 dropped in gap 3 ends at index 2, and in gap 0 at index 0. Gaps 1 and 2, on either
    // side of it, both give 1, its own place.
    onLista(l => mover(l, id, hueco > desde ? hueco - 1 : hueco))
  }

  return (
    <ol
      ref={lista}
      aria-label="Diapositivas"
      onKeyDown={alTeclear}
      onDragStart={e => {
        const id = filaDe(e)?.querySelector<HTMLElement>('[data-fila]')?.dataset.fila
        e.dataTransfer.effectAllowed = 'move'
        if (id) setArrastre({ id, hueco: null })
      }}
      onDragOver={alPasar}
      onDrop={alSoltar}
      onDragEnd={() => setArrastre(null)}
      className="lista-diapositivas"
    >
      {diapositivas.map((d, i) => {
        const elegida = d.id === idActual
        return (
          <Fila
            key={d.id}
            d={d}
            i={i}
            elegida={elegida}
            seMueve={!soloLectura}
            caeria={arrastre?.hueco === i}
            arrastrada={arrastre?.id === d.id}
            onElegir={onElegir}
          >
            {elegida && !soloLectura && (
              <MenuDiapositiva
                d={d}
                indice={i}
                total={diapositivas.length}
                onLista={onLista}
                tieneContenido={tieneContenido}
              />
            )}
          </Fila>
        )
      })}
      {arrastre?.hueco === diapositivas.length && <li data-caeria aria-hidden="true" />}
    </ol>
  )
}

interface PropsFila {
  /**
   * memo compares by reference, so an unchanged slide has to remain the same object between
   * renders. The same goes for onElegir: a new function each time would redraw every row.
   */
  d: Diapositiva
  i: number
  elegida: boolean
  seMueve: boolean
  /**
   * The list passes plain booleans instead of the whole drag, so moving the pointer redraws only
   * the rows whose value changes.
   */
  caeria: boolean
  arrastrada: boolean
  onElegir: (id: string) => void
  /** El menú, en la elegida. */
  children: ReactNode
}
/** Con cien filas, escribir en una diapositiva no vuelve a pintar las demás. */
const Fila = memo(function Fila({
  d,
  i,
  elegida,
  seMueve,
  caeria,
  arrastrada,
  onElegir,
  children,
}: PropsFila) {
  const falta = faltaDe(d)
  return (
    <li data-caeria={caeria || undefined} data-arrastrada={arrastrada || undefined} draggable={seMueve}>
      <button
        type="button"
        data-fila={d.id}
        aria-current={elegida || undefined}
        tabIndex={elegida ? undefined : -1}
        title={falta ?? undefined}
        onClick={() => onElegir(d.id)}
      >
        <span className="numero">{i + 1}</span>
        <span className="relative">
          <IconoTipo tipo={d.tipo} tamano="sm" />
          {falta && (
            <i className="le-falta">
              <span className="sr-only">Le falta algo.</span>
            </i>
          )}
        </span>
        <span className={`texto ${d.titulo ? '' : 'text-tinta-suave'}`}>
          {d.titulo || TIPOS_DIAPOSITIVA[d.tipo].nombre}
        </span>
      </button>
      {children}
    </li>
  )
})
