/*
 * A split button for adding slides: the large half adds one of the suggested type at once, and the
 * arrow opens a panel with the quick creation and the types by group. It creates nothing itself;
 * it reports the choice through onTipo or onRapido and the owner does the rest. Opening and
 * closing belong to useDesplegable, which also supplies the refs for the box and the arrow. When
 * there is no room left, a notice replaces the whole control.
 */
import { ChevronDown, Plus, Zap } from 'lucide-react'
import { useEffect, useId, useRef } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { MAX_DIAPOSITIVAS } from '#shared/presentaciones'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { GRUPOS_TIPOS, IconoTipo } from '@/components/ui/IconoTipo'
import { useDesplegable } from '@/components/ui/useDesplegable'

interface Props {
  /** El tipo que repite el botón grande. */
  siguiente: TipoDiapositiva
  /** No cabe ninguna más. */
  llena: boolean
  /**
   * Serves both the large button, with siguiente, and each entry of the panel, with its own type.
   */
  onTipo: (tipo: TipoDiapositiva) => void
  /** Crear varias pegando una lista. */
  onRapido: () => void
}

/**
 * Shared by the two halves so that they keep the same height and colour. The z-index on focus
 * lifts the focused half over its neighbour, which would otherwise cover part of its outline.
 */
const MITAD =
  'flex min-h-12 items-center justify-center hover:brightness-105 bg-mango-claro focus-visible:z-1'

/** «Nueva pregunta» repite el tipo de la elegida, que es lo más frecuente; la flecha abre todos los tipos. */
export function MenuAnadir({ siguiente, llena, onTipo, onRapido }: Props) {
  // caja wraps the buttons and the panel together, and boton is the arrow alone. Both refs must
  // stay attached to those elements for the hook to know them.
  const { abierto, setAbierto, caja, boton } = useDesplegable()
  const panel = useRef<HTMLDivElement>(null)
  // Ties the arrow to its panel through aria-controls, which is set only while open because the
  // panel doesn't exist the rest of the time.
  const id = useId()
  useEffect(() => {
    // The panel is mounted only while open, so the focus has to wait for this effect. It lands on
    // the first button in DOM order, the quick creation; putting another one before it would
    // change where the keyboard starts.
    if (abierto) panel.current?.querySelector('button')?.focus()
  }, [abierto])

  // Every choice in the panel goes through here, so that none leaves it open. Closing comes first
  // and then the action, which may move the focus elsewhere or open a dialog. The large button
  // doesn't need it, as it calls onTipo directly.
  const elegir = (hacer: () => void) => {
    setAbierto(false)
    hacer()
  }

  // This return has to stay below the hooks: React needs them called in the same order on every
  // render, and llena can change while the component is mounted. In this branch the element with
  // id 'nueva-pregunta' doesn't exist, so code that looks for it must accept null.
  if (llena)
    return (
      <p
        role="status"
        className="rounded-2xl border border-borde border-dashed px-2 py-3 text-center font-medium text-sm text-tinta-suave"
      >
        Hay {MAX_DIAPOSITIVAS}
        <span className="max-xl:lg:hidden"> diapositivas</span>, el máximo
      </p>
    )
  return (
    <div ref={caja} className="relative">
      <div className="flex rounded-full border-2 border-tinta font-display font-semibold text-lg shadow-pegatina-sm max-xl:lg:flex-col max-xl:lg:rounded-2xl">
        <button
          type="button"
          id="nueva-pregunta"
          onClick={() => onTipo(siguiente)}
          title={`Nueva pregunta · ${TIPOS_DIAPOSITIVA[siguiente].nombre}`}
          className={`${MITAD} grow gap-2 rounded-l-full pl-3 pr-2 max-xl:lg:rounded-none max-xl:lg:rounded-t-xl max-xl:lg:px-0`}
        >
          <Plus className="icono-boton size-5 shrink-0" strokeWidth={2.5} aria-hidden="true" />
          <span className="whitespace-nowrap max-xl:lg:sr-only">Nueva pregunta</span>
        </button>
        <button
          ref={boton}
          type="button"
          aria-label="Elegir el tipo de diapositiva"
          title="Elegir el tipo"
          aria-expanded={abierto}
          aria-controls={abierto ? id : undefined}
          onClick={() => setAbierto(!abierto)}
          className={`${MITAD} w-12 shrink-0 rounded-r-full border-tinta border-l-2 max-xl:lg:w-full max-xl:lg:rounded-none max-xl:lg:rounded-b-xl max-xl:lg:border-t-2 max-xl:lg:border-l-0`}
        >
          <ChevronDown className="size-5" aria-hidden="true" />
        </button>
      </div>
      {abierto && (
        <div
          ref={panel}
          id={id}
          role="dialog"
          aria-label="Nueva diapositiva"
          // Se abre sobre la flecha: quien le da dos veces no elige el tipo que le queda debajo
          onClickCapture={e => e.detail > 1 && e.stopPropagation()}
          className="llega fixed inset-x-3 bottom-3 z-30 flex max-h-[min(44rem,100dvh-5.5rem)] flex-col gap-4 overflow-y-auto rounded-tarjeta border-2 border-tinta bg-papel p-4 shadow-pegatina lg:right-auto lg:left-5 lg:w-[min(62rem,100vw-2.5rem)]"
        >
          {/* Lo que más ahorra, lo primero */}
          <button
            type="button"
            aria-haspopup="dialog"
            onClick={() => elegir(onRapido)}
            className="flex min-h-11 items-center gap-2.5 rounded-xl px-3 text-left font-display font-semibold text-primario hover:bg-limon focus-visible:bg-limon"
          >
            <Zap className="icono-boton size-5 shrink-0" aria-hidden="true" />
            Crear rápido: pega varias preguntas de golpe
          </button>
          {GRUPOS_TIPOS.map(g => (
            <section key={g.id} aria-label={g.titulo}>
              <h3 className="px-3 font-semibold text-sm text-tinta-suave">{g.titulo}</h3>
              <div className="mt-1 grid gap-0.5 sm:grid-cols-2 lg:grid-cols-3">
                {g.tipos.map(t => (
                  <button
                    key={t}
                    type="button"
                    onClick={() => elegir(() => onTipo(t))}
                    className="group flex min-h-13 items-center gap-3 rounded-xl px-3 py-1.5 text-left hover:bg-limon focus-visible:bg-limon"
                  >
                    <IconoTipo tipo={t} tamano="sm" />
                    <span className="min-w-0">
                      <b className="block font-semibold text-base/5">{TIPOS_DIAPOSITIVA[t].nombre}</b>
                      <span className="block text-sm/5 text-tinta-suave">{TIPOS_DIAPOSITIVA[t].ayuda}</span>
                    </span>
                  </button>
                ))}
              </div>
            </section>
          ))}
        </div>
      )}
    </div>
  )
}
