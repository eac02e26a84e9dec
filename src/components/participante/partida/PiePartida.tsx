/*
 * Draws the participant's bottom bar and, on request, the dialog for asking the room's questions.
 * What it shows comes from the vista: phase, mode and active features decide which buttons exist,
 * and respondiendo makes room for the answer button. That button is not drawn here: the phase's
 * screen puts it into the div handed out through sitio. CSS then reacts to whether that div is
 * empty, so part of the layout changes without any React state. The only local state is whether
 * the dialog is open.
 */
import { Hand } from 'lucide-react'
import { type Ref, useState } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import type { AccionesParticipante } from '../conexion/partida'
import { medirAlto } from '../piezas/medirAlto'
import { DialogoPreguntas } from '../respuestas/PreguntasPublico'
import { useTextosMovil } from '../useTextosMovil'
import { BarraReacciones } from './BarraReacciones'
import { BotonSiguiente } from './BotonSiguiente'

/**
 * Created once at module level so the footer keeps the same ref across renders; a new one on each
 * render would make React detach and attach it again.
 */
const medirPie = medirAlto('--pie')

interface Props {
  vista: VistaParticipante
  acciones: AccionesParticipante
  /** Hay algo que enviar. */
  respondiendo: boolean
  /** Donde la pantalla de cada fase pone su botón. */
  sitio: Ref<HTMLDivElement>
}

/** Lo que queda siempre bajo el pulgar. */
export function PiePartida({ vista, acciones, respondiendo, sitio }: Props) {
  const t = useTextosMovil()
  const [preguntando, setPreguntando] = useState(false)
  const { fase, diapositiva } = vista
  // A 'preguntas' slide in phase 'pregunta' already shows the questions as its own panel, so the
  // button would duplicate it; in another phase except 'cerrada' that slide does get the button.
  const puedePreguntar =
    vista.preguntasActivas &&
    fase !== 'cerrada' &&
    !(fase === 'pregunta' && diapositiva?.tipo === 'preguntas')
  // Si no, se abriría solo, encima de otra pregunta.
  if (preguntando && !puedePreguntar) setPreguntando(false)
  // Hidden questions don't count: three questions with one 'oculta' give a badge of 2, and zero
  // gives no badge.
  const visibles = vista.preguntas.filter(p => p.estado !== 'oculta').length
  // The sitio div has to stay ahead of its siblings, because the peer classes only reach elements
  // that come after it. The footer stays hidden until one of its inner blocks has content.
  return (
    <>
      <footer
        ref={medirPie}
        className="pie-a-mano z-10 hidden bg-linear-to-t from-80% from-crema to-transparent pt-4 pb-[max(1.25rem,env(safe-area-inset-bottom))] baja:pt-3 baja:pb-[max(0.75rem,env(safe-area-inset-bottom))] has-[>div>:not(:empty)]:block"
      >
        <div
          className={`pie-partida mx-auto flex w-full max-w-xl flex-col gap-2.5 px-5 ${respondiendo ? 'pie-respondiendo' : ''}`}
        >
          <div ref={sitio} className="peer empty:hidden" />
          {vista.modo === 'a_tu_ritmo' && <BotonSiguiente vista={vista} siguiente={acciones.siguiente} />}
          {vista.reaccionesActivas && fase !== 'cerrada' && !respondiendo && (
            // Con algo que enviar, nada más estorba bajo el pulgar
            <div className="peer-[:not(:empty)]:hidden">
              <BarraReacciones reaccionar={acciones.reaccionar} />
            </div>
          )}
          {puedePreguntar && (
            <Boton
              type="button"
              variante={respondiendo ? 'fantasma' : 'secundario'}
              tamano={respondiendo ? 'sm' : 'md'}
              className="w-full peer-has-[.botones-a-solas]:hidden"
              onClick={() => setPreguntando(true)}
            >
              <Hand className="size-5" aria-hidden="true" />
              {t.partida.preguntar}
              {visibles > 0 && <span className="etiqueta">{visibles}</span>}
            </Boton>
          )}
        </div>
      </footer>
      {preguntando && (
        <DialogoPreguntas vista={vista} acciones={acciones} alCerrar={() => setPreguntando(false)} />
      )}
    </>
  )
}
