/*
 * Shows a row of reaction buttons and limits how often they can be used. A tap goes through
 * `tocar`, which locks the whole row, remembers the reaction, hands it to the parent and starts
 * the timer that unlocks it. While locked, the tapped button also shows a flying copy of its
 * emoji, and a hidden live region tells screen readers what was sent.
 */
import { useEffect, useRef, useState } from 'react'
import { type IdReaccion, REACCIONES } from '#shared/sesion'
import { useTextosMovil } from '../useTextosMovil'

/** Un poco más que el segundo que la sala exige entre reacciones. */
const PAUSA_MS = 1200
const IDS = Object.keys(REACCIONES) as IdReaccion[]

export function BarraReacciones({ reaccionar }: { reaccionar: (id: IdReaccion) => void }) {
  const t = useTextosMovil()
  // `vez` goes 1, 2, 3 with each accepted tap and is the key of the flying copy.
  const [ultima, setUltima] = useState<{ id: IdReaccion; vez: number } | null>(null)
  const [bloqueada, setBloqueada] = useState(false)
  const reloj = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Leaving the screen during the pause cancels the pending unlock.
  useEffect(() => () => clearTimeout(reloj.current), [])
  const tocar = (id: IdReaccion) => {
    // The buttons carry `aria-disabled`, which leaves them focusable but does not stop clicks, so
    // this check is what holds back a second reaction.
    if (bloqueada) return
    setBloqueada(true)
    setUltima({ id, vez: (ultima?.vez ?? 0) + 1 })
    reaccionar(id)
    reloj.current = setTimeout(() => setBloqueada(false), PAUSA_MS)
  }
  return (
    <div>
      {/* biome-ignore lint/a11y/useSemanticElements: son botones, no campos de un formulario */}
      <div role="group" aria-label={t.reacciones.grupo} className="flex justify-between">
        {IDS.map(id => (
          <button
            key={id}
            type="button"
            aria-label={t.reacciones.nombres[id]}
            aria-disabled={bloqueada}
            onClick={() => tocar(id)}
            className="emoji relative size-12 rounded-full bg-papel text-2xl [.letra-grande_&]:size-[48px] shadow-pop-sm ring-1 ring-tinta/12 active:translate-y-0.5 active:shadow-none"
          >
            <span className={`block transition-opacity ${bloqueada ? 'opacity-50' : ''}`}>
              {REACCIONES[id]}
            </span>
            {bloqueada && ultima?.id === id && (
              <span
                key={ultima.vez}
                aria-hidden="true"
                className="reaccion-al-vuelo pointer-events-none absolute inset-0 grid place-items-center text-4xl"
              >
                {REACCIONES[id]}
              </span>
            )}
          </button>
        ))}
      </div>
      <p className="sr-only" aria-live="polite">
        {ultima && t.reacciones.enviada(t.reacciones.nombres[ultima.id])}
      </p>
    </div>
  )
}
