/*
 * Shows the audience's questions as a ranked list, or an invitation to write one when none can be
 * shown. The list is rebuilt from the props on each render: filter by state, sort, then cut.
 */
import { MessageCircleQuestionMark, Star } from 'lucide-react'
import type { CSSProperties } from 'react'
import type { PreguntaPublico } from '#shared/sesion'
import { suma } from '@/components/resultados/cifras'
import { IndicacionEscenario } from './IndicacionEscenario'
import './paneles.css'

/**
 * Applied after sorting, so the cut drops the questions with the lowest rank.
 */
const MAX_PREGUNTAS = 6

/** Lo que la sala pregunta: primero la que se está respondiendo y después las más votadas. */
export function PreguntasEscenario({ preguntas }: { preguntas: PreguntaPublico[] }) {
  // The highlighted state is compared first and votes only break its ties: a highlighted question
  // with 2 votes goes ahead of a visible one with 9. Equal votes keep their incoming order, since
  // the sort is stable.
  const visibles = preguntas
    .filter(p => p.estado === 'visible' || p.estado === 'destacada')
    .toSorted(
      (a, b) => Number(b.estado === 'destacada') - Number(a.estado === 'destacada') || b.votos - a.votos,
    )
    .slice(0, MAX_PREGUNTAS)
  if (!visibles.length)
    return (
      <IndicacionEscenario grande icono={<MessageCircleQuestionMark />}>
        Aún no hay preguntas. Escribe la tuya desde el móvil.
      </IndicacionEscenario>
    )
  // Estimates the total lines at 80 characters each, for the stylesheet: texts of 81 and 40
  // characters give 2 + 1 = 3.
  const renglones = suma(visibles.map(p => Math.ceil(p.texto.length / 80)))
  return (
    <ol className="preguntas-escenario" style={{ '--renglones': renglones } as CSSProperties}>
      {visibles.map(({ id, texto, apodo, votos, estado }) => (
        <li key={id} data-destacada={estado === 'destacada' || undefined}>
          <p className="preguntas-votos">
            <b>{votos}</b> {votos === 1 ? 'voto' : 'votos'}
          </p>
          <div className="min-w-0 flex-1">
            {estado === 'destacada' && (
              <p className="preguntas-ahora">
                <Star fill="currentColor" aria-hidden="true" /> Ahora respondiendo
              </p>
            )}
            <p className="text-balance wrap-anywhere">{texto}</p>
          </div>
          <p className="preguntas-autor">{apodo ?? 'Anónimo'}</p>
        </li>
      ))}
    </ol>
  )
}
