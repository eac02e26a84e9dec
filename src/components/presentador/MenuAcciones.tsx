import { Ellipsis, type LucideIcon } from 'lucide-react'
import { type KeyboardEvent, type ReactNode, useId, useLayoutEffect, useRef } from 'react'
import { useDesplegable } from '@/components/ui/useDesplegable'

export interface Accion {
  /** También la distingue de las demás. */
  texto: string
  icono: LucideIcon
  ayuda?: string
  /** Abre un diálogo: el foco es suyo. */
  dialogo?: boolean
  peligro?: boolean
  hacer: () => void
}
interface Props {
  /** De qué son las acciones, para quien no lo ve. */
  titulo: string
  acciones: Accion[]
  /** En lugar de «⋯». */
  boton?: { nombre: string; clase: string; contenido: ReactNode }
}

/**
 * El botón «⋯» junto a una cosa, con lo que se hace menos a menudo con ella. El menú va por encima de todo: no lo
 * recorta la lista en la que está.
 */
export function MenuAcciones({ titulo, acciones, boton: otro }: Props) {
  const { abierto, setAbierto, caja, boton } = useDesplegable()
  const menu = useRef<HTMLDivElement>(null)
  const id = useId()

  useLayoutEffect(() => {
    if (!abierto) return
    const colocar = () => ponerJunto(menu.current, boton.current)
    menu.current?.showPopover()
    colocar()
    entradas(menu.current)[0]?.focus({ preventScroll: true })
    document.addEventListener('scroll', colocar, true)
    addEventListener('resize', colocar)
    return () => {
      document.removeEventListener('scroll', colocar, true)
      removeEventListener('resize', colocar)
    }
  }, [abierto, boton])

  function elegir({ dialogo, hacer }: Accion) {
    setAbierto(false)
    if (dialogo) recuperarFoco(boton.current)
    else boton.current?.focus()
    hacer()
  }

  function alTeclear(e: KeyboardEvent) {
    if (e.key === 'Tab') return setAbierto(false)
    if (e.key === 'Escape') {
      setAbierto(false)
      boton.current?.focus()
      e.stopPropagation()
    } else if (!moverFoco(e.key, entradas(menu.current))) return
    e.preventDefault()
  }

  return (
    <div ref={caja} className="shrink-0">
      <button
        ref={boton}
        type="button"
        aria-label={otro?.nombre ?? `Más acciones para ${titulo}`}
        aria-haspopup="menu"
        aria-expanded={abierto}
        aria-controls={abierto ? id : undefined}
        onClick={() => setAbierto(!abierto)}
        onKeyDown={e => {
          if (e.key !== 'ArrowDown' || abierto) return
          e.preventDefault()
          setAbierto(true)
        }}
        className={
          otro?.clase ??
          'relative grid size-10 place-items-center rounded-full after:absolute after:-inset-0.5 hover:bg-tinta/10 aria-expanded:bg-tinta aria-expanded:text-papel'
        }
      >
        {otro?.contenido ?? <Ellipsis className="size-5" aria-hidden="true" />}
      </button>
      {abierto && (
        <div
          ref={menu}
          id={id}
          popover="manual"
          role="menu"
          aria-label={`Acciones de ${titulo}`}
          onKeyDown={alTeclear}
          className="llega inset-auto max-h-[calc(100dvh-1rem)] w-max min-w-56 max-w-[calc(100vw-1rem)] overflow-y-auto rounded-boton border-2 border-tinta bg-papel p-1.5 text-tinta shadow-pegatina"
        >
          {acciones.map(a => (
            <button
              key={a.texto}
              type="button"
              role="menuitem"
              tabIndex={-1}
              title={a.ayuda}
              aria-haspopup={a.dialogo ? 'dialog' : undefined}
              onClick={() => elegir(a)}
              onMouseEnter={e => e.currentTarget.focus({ preventScroll: true })}
              className={`flex min-h-10 w-full items-center gap-3 rounded-lg px-3 text-left font-medium outline-offset-[-2px] focus:bg-limon focus:outline-2 focus:outline-tinta ${a.peligro ? 'text-error' : ''}`}
            >
              <a.icono className="icono-boton size-4.5 shrink-0" strokeWidth={2} aria-hidden="true" />
              {a.texto}
            </button>
          ))}
        </div>
      )}
    </div>
  )
}

const entradas = (menu: HTMLElement | null) => [
  ...(menu?.querySelectorAll<HTMLElement>('[role="menuitem"]') ?? []),
]

/** Las flechas dan la vuelta. */
function moverFoco(tecla: string, lista: HTMLElement[]): boolean {
  const i = lista.indexOf(document.activeElement as HTMLElement)
  const destinos: Record<string, number> = { ArrowDown: i + 1, ArrowUp: i - 1, Home: 0, End: -1 }
  const destino = destinos[tecla]
  if (destino === undefined) return false
  lista.at(destino % lista.length)?.focus()
  return true
}

/** Bajo el botón, o encima si no cabe. */
function ponerJunto(menu: HTMLElement | null, boton: HTMLElement | null) {
  if (!menu || !boton) return
  const { top, bottom, right } = boton.getBoundingClientRect()
  const { offsetWidth: ancho, offsetHeight: alto } = menu
  const debajo = bottom + 4
  menu.style.left = `${Math.max(8, right - ancho)}px`
  menu.style.top = `${debajo + alto + 8 <= innerHeight ? debajo : Math.max(8, top - alto - 6)}px`
}

/** El diálogo que abre una entrada no sabe a quién devolver el foco: cuando se cierra, ella ya no está. */
const recuperarFoco = (boton: HTMLElement | null) =>
  document.addEventListener(
    'close',
    ({ target }) => {
      const perdido = document.activeElement === document.body
      if (perdido || (target as Node).contains(document.activeElement)) boton?.focus()
    },
    { capture: true, once: true },
  )
