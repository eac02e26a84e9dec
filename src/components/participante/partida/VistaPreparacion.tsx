/*
 * Fills the seconds before a question with its number, a countdown and a notice when it is worth
 * double. If the mode supplies a Preparacion component, that takes the main area and the countdown
 * shrinks into a corner; otherwise a full-size countdown is drawn.
 */
import { PUNTOS_DOBLES } from '#shared/puntuacion'
import { useSegundosRestantes } from '@/components/comun/reloj'
import type { PropsModo } from '../modos/juego'
import { ranurasDe } from '../modos/ranuras'
import { useTextosMovil } from '../useTextosMovil'

/** Los segundos antes de una pregunta. Algunos modos los aprovechan con su propia pantalla. */
export function VistaPreparacion(props: PropsModo) {
  const t = useTextosMovil()
  const { vista, recibidoEn } = props
  const { Preparacion } = ranurasDe(vista)
  // No remaining time to report is treated as 0, which hides the number in both layouts.
  const segundos = useSegundosRestantes(vista.terminaEn, vista.ahora, recibidoEn) ?? 0
  // Keeps a single h1 of its own per layout: the default one has a heading below, so there the
  // question number is a plain paragraph.
  const Numero = Preparacion ? 'h1' : 'p'
  const numero = (
    <Numero className="etiqueta px-4 py-1.5 text-base">
      {t.preparacion.preguntaNdeM(vista.indice + 1, vista.total)}
    </Numero>
  )
  // The notice depends on an exact match with PUNTOS_DOBLES, and does not appear without a slide.
  const dobles = vista.diapositiva?.puntos === PUNTOS_DOBLES && (
    <p className="pastilla bg-limon text-xl">{t.preparacion.dobles}</p>
  )
  if (Preparacion)
    return (
      <>
        <div data-voz="1" className="flex items-center justify-between gap-3">
          {numero}
          {segundos > 0 && (
            <span
              aria-hidden="true"
              className="redondo cifra size-12 border-[2.5px] border-tinta bg-papel text-2xl"
            >
              {segundos}
            </span>
          )}
        </div>
        {dobles}
        <Preparacion {...props} />
      </>
    )
  // Keying the number by its value remounts it on every change, which replays the entrance
  // animation. At zero the circle is left empty and pulses. It is aria-hidden, so Voz leaves the
  // countdown out.
  return (
    <section data-voz="1" className="m-auto flex flex-col items-center gap-6 text-center tumbado:gap-3">
      {numero}
      {vista.eliminado ? (
        <h1 className="titular text-2xl">{t.pregunta.espectador}</h1>
      ) : (
        <h1 className="titular text-titular">{t.preparacion.preparate}</h1>
      )}
      <div
        aria-hidden="true"
        className={`burbuja grid size-48 tumbado:size-34 place-items-center rounded-full bg-limon ${segundos ? '' : 'animate-latir'}`}
      >
        {segundos > 0 && (
          <span key={segundos} className="cifra animate-entrar text-[7.5rem] tumbado:text-8xl">
            {segundos}
          </span>
        )}
      </div>
      {dobles}
    </section>
  )
}
