/*
 * Lays out the statement of a question: title and clock, a row of badges, subtitle, image and the
 * double points notice. All but the title depend on the slide or the view, and the badge row takes
 * no space when neither the mode nor the power-up draws anything.
 */
import type { ReactNode } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import { PUNTOS_DOBLES } from '#shared/puntuacion'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { RanuraModo } from '../modos/ranuras'
import { useLengua } from '../piezas/lengua'
import { TituloPregunta } from '../piezas/TituloPregunta'
import { useTextosMovil } from '../useTextosMovil'
import { ComodinActivo } from './comodines'

interface Props {
  d: DiapositivaPublica
  vista: VistaParticipante
  reloj: ReactNode
  /**
   * Removes the active power-up; the badge of the mode stays.
   */
  espectador: boolean
}
export function Enunciado({ d, vista, reloj, espectador }: Props) {
  const t = useTextosMovil()
  // Goes on the subtitle as `lang`, so that a screen reader pronounces it in its own language.
  const lengua = useLengua()
  return (
    <div className="flex flex-col gap-3">
      <TituloPregunta titulo={d.titulo} reloj={reloj} />
      <div className="flex flex-wrap items-center gap-2 empty:hidden">
        <RanuraModo vista={vista} nombre="Pregunta" />
        {!espectador && <ComodinActivo vista={vista} />}
      </div>
      {d.subtitulo && (
        <p data-voz="1" lang={lengua} className="text-lg text-tinta-suave">
          {d.subtitulo}
        </p>
      )}
      {d.imagen && <img src={d.imagen} alt="" className="imagen-pregunta" />}
      {tienePuntos(d) && d.puntos === PUNTOS_DOBLES && (
        <p className="pastilla self-start bg-limon text-sm">{t.pregunta.dobles}</p>
      )}
    </div>
  )
}
