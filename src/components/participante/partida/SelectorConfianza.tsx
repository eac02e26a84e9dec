/*
 * Asks how sure the participant is of the answer they are about to send, and hands the chosen
 * level to the caller through elegir. It keeps no state of its own: the caller supplies the answer
 * summary and the sending flag, and cambiar lets the participant go back on the answer.
 */
import { Target } from 'lucide-react'
import { useEffect, useRef } from 'react'
import type { NivelConfianza } from '../almacenParticipante'
import { useTextosMovil } from '../useTextosMovil'

/**
 * The order matters: t.niveles and t.efectos are read by array index, so index 0 must hold the
 * texts for level 1, index 1 for level 2 and index 2 for level 3.
 */
const NIVELES: { nivel: NivelConfianza; color: string }[] = [
  { nivel: 1, color: 'bg-papel' },
  { nivel: 2, color: 'bg-cielo text-papel' },
  { nivel: 3, color: 'bg-chicle text-papel' },
]

interface Props {
  /**
   * When null or empty, a generic line takes the place of the quoted answer.
   */
  resumen: string | null
  /**
   * Disables the level buttons and the change button together, so no second choice can be made
   * while one is on its way.
   */
  enviando: boolean
  elegir: (nivel: NivelConfianza) => void
  cambiar: () => void
}

export function SelectorConfianza({ resumen, enviando, elegir, cambiar }: Props) {
  const t = useTextosMovil().confianza
  const titulo = useRef<HTMLHeadingElement>(null)
  // Runs once on mount and moves focus to the heading, so a screen reader starts there. The
  // heading needs its tabIndex of -1 to accept focus from code without joining the tab order.
  useEffect(() => titulo.current?.focus(), [])
  return (
    <section className="my-auto flex flex-col gap-3 tumbado:gap-1.5 text-center">
      <p className="wrap-anywhere text-lg text-tinta-suave">
        {resumen ? (
          <>
            {t.tuRespuesta} <b className="text-tinta">{resumen}</b>
          </>
        ) : (
          t.lista
        )}
      </p>
      <h2 ref={titulo} tabIndex={-1} className="titular text-2xl outline-none">
        <Target className="mr-[0.3em] inline size-[1em] align-[-0.125em]" aria-hidden="true" />
        {t.titulo}
      </h2>
      <p className="text-balance text-sm text-tinta-suave">{t.regla}</p>
      <div className="grid gap-3 tumbado:grid-cols-3">
        {NIVELES.map(({ nivel, color }, i) => (
          <button
            key={nivel}
            type="button"
            disabled={enviando}
            onClick={() => elegir(nivel)}
            className={`burbuja min-h-16 rounded-tarjeta px-4 py-2 active:translate-0.75 active:shadow-none disabled:opacity-60 ${color}`}
          >
            <span className="block font-display font-semibold text-xl">{t.niveles[i]}</span>
            <span className="text-sm">{t.efectos[i]}</span>
          </button>
        ))}
      </div>
      <button
        type="button"
        disabled={enviando}
        onClick={cambiar}
        className="mx-auto min-h-11 px-4 font-semibold text-primario underline underline-offset-4"
      >
        {t.cambiar}
      </button>
    </section>
  )
}
