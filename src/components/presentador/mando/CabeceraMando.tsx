/*
 * Sums up the room at the top of the remote: a bold status, a short text beside it and, when a
 * question has a deadline, its timer. The phase and the slide decide together, because a slide
 * shown during 'pregunta' may take no answers.
 */
import { admiteRespuestas } from '#shared/diapositivas'
import type { Fase } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { contar } from '@/components/resultados/cifras'
import { Temporizador } from '../proyeccion/Temporizador'
import { cuantasResponden, personasDentro } from '../sala/personas'
import './mando.css'

/**
 * Record makes the compiler ask for a label for each Fase. The one for 'pregunta' appears only
 * when there is no slide.
 */
const FASES: Record<Fase, string> = {
  sala: 'Sala abierta',
  preparacion: 'Preparados',
  pregunta: 'Respondiendo',
  resultados: 'Resultados',
  marcador: 'Marcador',
  podio: 'Podio',
  cerrada: 'Sesión terminada',
}

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** De un vistazo: cuántos faltan y cuánto queda. */
export function CabeceraMando({ vista, recibidoEn }: Props) {
  const { fase, diapositiva: d, respondidas, abiertaEn, terminaEn, ahora } = vista
  const dentro = personasDentro(vista).length
  // Holds the slide itself, not true, so the next line can pass d already narrowed. With 7 answers
  // out of 12 the header reads «7 de 12 han respondido»; a slide without answers reads «En
  // pantalla» and the head count.
  const enPantalla = fase === 'pregunta' && d
  const respondiendo = enPantalla && admiteRespuestas(d)
  return (
    <header>
      <p>
        <b className="mando-estado">
          {respondiendo
            ? `${respondidas} de ${cuantasResponden(vista)}`
            : enPantalla
              ? 'En pantalla'
              : FASES[fase]}
        </b>
        {respondiendo ? 'han respondido' : contar(dentro, 'persona')}
      </p>
      {respondiendo && terminaEn !== null && (
        <Temporizador
          terminaEn={terminaEn}
          cierraEn={vista.cierraEn}
          abiertaEn={abiertaEn}
          ahora={ahora}
          recibidoEn={recibidoEn}
          silencio // ya suena en la pantalla grande
        />
      )}
    </header>
  )
}
