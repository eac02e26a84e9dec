/*
 * Draws the summary table with one row per slide: answers, participation and, if any slide was
 * scored, the score. The scores are gathered first to decide whether that column exists and which
 * slide did worst. Each title links to the detailed entry further down the report. Slides that
 * were not played replace their figures with a label.
 */
import type { InformeSesion } from '#shared/informes'
import { EtiquetaNoJugada } from './DetalleDiapositiva'
import { nombreTipo, participacionDiapositiva } from './diapositiva'
import { BarraPorcentaje, TablaInforme } from './TablaInforme'

/** Qué preguntas se entendieron y cuáles no. */
export function PorDiapositiva({ diapositivas, participantes }: InformeSesion) {
  // A null score becomes an empty array, which `flatMap` flattens away, whereas a 0 stays in the
  // list.
  const aciertos = diapositivas.flatMap(d => d.acierto ?? [])
  const conPuntos = aciertos.length > 0
  // With no scores this is Infinity, which does no harm: `hayPeor` is then false and the column is
  // not drawn.
  const peor = Math.min(...aciertos)
  // The worst is marked only if some slide did better. Scores of 80, 40 and 40 mark both 40s,
  // while 70 and 70 mark none.
  const hayPeor = aciertos.some(a => a > peor)
  // The label of an unplayed slide spans all the figure columns, so its `colSpan` has to follow
  // `cifras`: 3 with the score column and 2 without it.
  return (
    <section>
      <h2>Por diapositiva</h2>
      <TablaInforme
        titulo="Por diapositiva"
        textos={['#', 'Diapositiva', 'Tipo']}
        cifras={['Respuestas', 'Partici\u00ADpación', ...(conPuntos ? ['Acierto'] : [])]}
        filas={diapositivas.length}
        className="informe-preguntas"
      >
        {diapositivas.map(d => (
          <tr key={d.indice}>
            <td className="text-tinta-suave">{d.indice + 1}</td>
            <th scope="row">
              <a href={`#diapo-${d.indice}`}>{d.titulo || 'Sin título'}</a>
            </th>
            <td className="text-tinta-suave">{nombreTipo(d.tipo)}</td>
            {d.noJugada ? (
              <td colSpan={conPuntos ? 3 : 2} className="text-right">
                <EtiquetaNoJugada />
              </td>
            ) : (
              <>
                <td data-columna="Respuestas" className="text-right">
                  {d.respuestas}
                </td>
                <td data-columna="Participación" className="text-right">
                  <BarraPorcentaje valor={participacionDiapositiva(d, participantes)} />
                </td>
                {conPuntos &&
                  (d.acierto === null ? (
                    <td data-columna="Acierto" className="text-right">
                      —
                    </td>
                  ) : (
                    <td
                      className="informe-acierto text-right"
                      data-peor={(hayPeor && d.acierto === peor) || undefined}
                    >
                      <BarraPorcentaje valor={d.acierto} />
                    </td>
                  ))}
              </>
            )}
          </tr>
        ))}
      </TablaInforme>
    </section>
  )
}
