/*
 * Draws the drawing toolbar: a row of paints, then two thicknesses and the eraser on one side,
 * undo and clear on the other. It keeps no state of its own. Each press on a paint, thickness or
 * eraser hands elegir a full copy of pincel with just the touched fields changed, and the pressed
 * marks are read back from the pincel prop, so the parent must store what it receives.
 */
import { Check, Eraser, Trash2, Undo2 } from 'lucide-react'
import type { ButtonHTMLAttributes } from 'react'
import { useTextosMovil } from '../useTextosMovil'
import { GROSORES_DIBUJO, PINTURAS_DIBUJO, type Pincel } from './trazos'

interface Props {
  pincel: Pincel
  elegir: (pincel: Pincel) => void
  /** Sin ellas, no hay nada que deshacer o que borrar. */
  deshacer?: () => void
  /**
   * Leaving out either callback greys its button through aria-disabled and gives it no click
   * handler. The native disabled attribute is not set, so the button can still take focus.
   */
  borrarTodo?: () => void
}

/** Los colores y, debajo, a un lado con qué se dibuja y al otro lo que deshace. */
export function UtilesDibujo({ pincel, elegir, deshacer, borrarTodo }: Props) {
  const t = useTextosMovil().dibujo
  // Builds one thickness button. It spreads pincel, so changing thickness keeps both the paint and
  // the eraser mode.
  const grosor = (cual: keyof typeof GROSORES_DIBUJO, tamano: string) => (
    <Util
      aria-label={t[cual]}
      aria-pressed={pincel.grosor === GROSORES_DIBUJO[cual]}
      onClick={() => elegir({ ...pincel, grosor: GROSORES_DIBUJO[cual] })}
    >
      <i className={`${tamano} rounded-full bg-current`} />
    </Util>
  )
  return (
    <div className="utiles-dibujo">
      {/* biome-ignore lint/a11y/useSemanticElements: botones, no campos de un formulario */}
      <div role="group" aria-label={t.colores} className="pinturas">
        {PINTURAS_DIBUJO.map(({ id, color }) => {
          // With the eraser on, no paint looks pressed, even though pincel.color still holds the
          // last one. Picking a paint is what sets goma back to false; pressing the eraser again
          // leaves it on.
          const puesta = !pincel.goma && pincel.color === color
          return (
            <Util
              key={id}
              aria-label={t.color(t.pinturas[id])}
              aria-pressed={puesta}
              className="pintura"
              style={{ background: color }}
              onClick={() => elegir({ ...pincel, color, goma: false })}
            >
              {puesta && <Check className={id === 'tinta' ? 'text-papel' : 'text-tinta'} />}
            </Util>
          )
        })}
      </div>
      <div className="flex flex-wrap justify-between gap-2">
        <div className="juego-utiles">
          {/* biome-ignore lint/a11y/useSemanticElements: botones, no campos de un formulario */}
          <div role="group" aria-label={t.grosor} className="flex">
            {grosor('fino', 'size-1.5')}
            {grosor('grueso', 'size-4')}
          </div>
          <Util
            aria-label={t.goma}
            aria-pressed={pincel.goma}
            onClick={() => elegir({ ...pincel, goma: true })}
          >
            <Eraser />
          </Util>
        </div>
        <div className="juego-utiles">
          <Util aria-label={t.deshacer} aria-disabled={!deshacer} onClick={deshacer}>
            <Undo2 />
          </Util>
          <Util aria-label={t.borrarTodo} aria-disabled={!borrarTodo} onClick={borrarTodo}>
            <Trash2 />
          </Util>
        </div>
      </div>
    </div>
  )
}

/**
 * className is taken out before the spread so that a caller's class is added to the shared ones;
 * left inside atributos, it would replace them.
 */
const Util = ({ className = '', ...atributos }: ButtonHTMLAttributes<HTMLButtonElement>) => (
  <button type="button" className={`redondo util aria-disabled:opacity-35 ${className}`} {...atributos} />
)
