/*
 * Shows an ordered list in which one element at most is open, and lets it be added to, reordered
 * and trimmed. It keeps no copy of the list: it sends functions to `cambiar`, which the owner
 * applies to the current one, and finds each element there by its id. Its own state is just which
 * id is open. After each add, move or removal, the focus is placed once the new list has been
 * drawn.
 */
import { ChevronDown, Plus } from 'lucide-react'
import { type ReactNode, useId, useRef, useState } from 'react'
import { Confirmar } from '@/components/ui/Confirmar'
import { BOTON_PANEL } from './piezas'

/**
 * `children` receives a function that merges a few fields into its element, so the fields it does
 * not mention are kept.
 */
interface Props<T> {
  elementos: T[]
  max: number
  /** Sobre la lista que haya en ese momento. */
  cambiar: (que: (lista: T[]) => T[]) => void
  /**
   * Has to give an id not yet in the list: it serves as React key, as the open mark and to find
   * the element.
   */
  nuevo: () => T
  textoAnadir: string
  nombre: (x: T, i: number) => string
  /** Lo que se lee a la derecha del nombre. */
  dato: (x: T) => ReactNode
  /** Lo que se pierde al quitar una. */
  alQuitar?: string
  /** Junto al de añadir. */
  botones?: ReactNode
  /** Lo de dentro de una abierta. */
  children: (x: T, cambiar: (cambios: Partial<T>) => void) => ReactNode
}

/** Cosas en orden, plegadas menos una: se añaden, se mueven y se quitan sin soltar el teclado. */
export function ListaPlegable<T extends { id: string }>({
  elementos,
  max,
  cambiar,
  nuevo,
  textoAnadir,
  nombre,
  dato,
  alQuitar,
  botones,
  children,
}: Props<T>) {
  // Decided only on the first render: a single element starts open, several start folded. An id
  // that has left the list matches nothing, so nothing looks open.
  const [abierta, abrir] = useState(elementos.length === 1 ? elementos[0]?.id : undefined)
  const lista = useRef<HTMLOListElement>(null)
  const anadir = useRef<HTMLButtonElement>(null)
  /** Lo que se mueve conserva el foco, y lo que se va lo deja al lado. */
  const enfocar = (i: number, control: string, antes?: HTMLElement) =>
    requestAnimationFrame(() => {
      // Waits for the next frame because the list is redrawn after the click. The pressed button
      // keeps the focus if it is still on the page; if not, the first match in row `i` takes it,
      // or else the add button. Moving the second element to the top removes its «Subir», so its
      // heading gets the focus.
      const suyo = lista.current?.children[i]?.querySelector<HTMLElement>(control)
      ;(antes?.isConnected ? antes : (suyo ?? anadir.current))?.focus()
    })
  const conUna = (id: string, hacer: (lista: T[], i: number) => T[]) =>
    cambiar(actuales => {
      // The position is looked up again in the current list, which may differ from the rendered
      // one. If the element has gone, the list returns untouched.
      const i = actuales.findIndex(x => x.id === id)
      return i < 0 ? actuales : hacer(actuales, i)
    })
  return (
    <>
      {elementos.length > 0 && (
        <ol ref={lista} className="mt-1 border-linea border-b">
          {elementos.map((x, i) => (
            <Elemento
              key={x.id}
              n={i + 1}
              ultimo={i === elementos.length - 1}
              nombre={nombre(x, i)}
              dato={dato(x)}
              abierto={x.id === abierta}
              alQuitar={alQuitar}
              onAbrir={() => abrir(x.id === abierta ? undefined : x.id)}
              onMover={(a, boton) => {
                // Takes it out and puts it back one place away: from [A, B, C], moving B with -1
                // gives [A, C] and then [B, A, C].
                conUna(x.id, (actuales, j) => actuales.toSpliced(j, 1).toSpliced(j + a, 0, actuales[j] as T))
                enfocar(i + a, 'button', boton)
              }}
              onQuitar={() => {
                conUna(x.id, (actuales, j) => actuales.toSpliced(j, 1))
                // The row that fills the gap, or the previous one if the last was removed: of
                // three, removing index 2 focuses 1. With none left the index is -1 and the add
                // button takes the focus.
                enfocar(Math.min(i, elementos.length - 2), 'button')
              }}
            >
              {children(x, cambios =>
                conUna(x.id, (actuales, j) => actuales.with(j, { ...(actuales[j] as T), ...cambios })),
              )}
            </Elemento>
          ))}
        </ol>
      )}
      <div className="flex flex-wrap gap-2 py-3">
        <button
          ref={anadir}
          type="button"
          disabled={elementos.length >= max}
          className={`${BOTON_PANEL} disabled:opacity-60`}
          onClick={() => {
            // Created outside the function given to `cambiar`, so the element added and the one
            // opened share the same id.
            const x = nuevo()
            cambiar(actuales => [...actuales, x])
            abrir(x.id)
            // `elementos` is still the list before adding, so its length is the index of the new
            // row.
            enfocar(elementos.length, 'input')
          }}
        >
          <Plus className="icono-boton size-4.5" aria-hidden="true" />
          {textoAnadir}
        </button>
        {botones}
      </div>
    </>
  )
}

interface PropsElemento {
  n: number
  ultimo: boolean
  nombre: string
  dato: ReactNode
  abierto: boolean
  alQuitar?: string
  onAbrir: () => void
  onMover: (a: 1 | -1, boton: HTMLElement) => void
  onQuitar: () => void
  children: ReactNode
}
function Elemento({ n, ultimo, nombre, dato, abierto, alQuitar, children, ...p }: PropsElemento) {
  // Links the heading to its panel for screen readers; the panel is only on the page while open.
  const id = useId()
  // Only asks: the element is removed when `Confirmar` confirms, and cancelling just closes the
  // question.
  const [quitando, setQuitando] = useState(false)
  return (
    <li className="border-linea border-t">
      <button
        type="button"
        aria-expanded={abierto}
        aria-controls={id}
        onClick={p.onAbrir}
        className="flex min-h-12 w-full items-center gap-3 text-left font-medium"
      >
        <span className="w-5 text-right text-tinta-suave tabular-nums">{n}</span>
        <span className="min-w-0 flex-1 truncate">{nombre}</span>
        <span className="text-sm text-tinta-suave tabular-nums">{dato}</span>
        <ChevronDown className={`size-4.5 ${abierto ? 'rotate-180' : ''}`} aria-hidden="true" />
      </button>
      {abierto && (
        <div id={id} className="pb-3">
          {children}
          <div className="flex flex-wrap gap-2 pt-2">
            {n > 1 && (
              <button type="button" className={BOTON_PANEL} onClick={e => p.onMover(-1, e.currentTarget)}>
                Subir
              </button>
            )}
            {!ultimo && (
              <button type="button" className={BOTON_PANEL} onClick={e => p.onMover(1, e.currentTarget)}>
                Bajar
              </button>
            )}
            <button
              type="button"
              className={`${BOTON_PANEL} ml-auto text-error`}
              onClick={() => setQuitando(true)}
            >
              Quitar
            </button>
            <Confirmar
              abierto={quitando}
              titulo={`¿Quitar «${nombre}»?`}
              texto={alQuitar}
              confirmar="Quitar"
              peligro
              onConfirmar={p.onQuitar}
              onCancelar={() => setQuitando(false)}
            />
          </div>
        </div>
      )}
    </li>
  )
}
