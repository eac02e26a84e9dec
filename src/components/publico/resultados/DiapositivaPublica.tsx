/*
 * Shows one question of a published report: its type, title, number of answers and chart. The
 * results first pass through resultadosAnonimos, and that copy, not the original, decides whether
 * a chart is possible and feeds it. As the component is memoised, a parent that renders again with
 * the same diapositiva object does not redraw it.
 */
import { memo } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { InformePublico } from '#shared/informes'
import type { Resultados } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { diapositivaParaResultados } from '@/components/resultados/deducida'
import { useIdiomaGraficos } from '@/components/resultados/idioma'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { useTextos } from '../idioma'
import { resultadosAnonimos } from './anonimos'
import '@/components/resultados/en-pagina.css'

/** Sin la diapositiva faltan los ejes, la escala o la imagen. Las fotos de la gente no se publican. */
const seDibuja = (r: Resultados) =>
  r.tipo === 'fotos'
    ? r.fotos.some(f => f.imagen)
    : r.tipo !== 'escalas' && r.tipo !== 'cuadrante' && r.tipo !== 'pines'

interface Props {
  diapositiva: InformePublico['diapositivas'][number]
}
/** Una pregunta con lo que respondió la sala. */
export const DiapositivaPublica = memo(function DiapositivaPublica({ diapositiva }: Props) {
  const { resultados: t } = useTextos()
  const graficos = useIdiomaGraficos()
  const { indice, titulo, tipo, respuestas, acierto, jugada } = diapositiva
  // The second argument writes the label for a position n, in the page's language.
  const resultados = resultadosAnonimos(diapositiva.resultados, n => rellenar(t.puesto, { n }))
  // Undefined for an unknown type: the icon is then left out and the raw type is written instead
  // of a name.
  const nombre = nombreTipo(t.tipos, tipo)
  // Ties the article to its heading, so indice must be unique on the page. It counts from zero,
  // and the visible number adds one.
  const id = `d-${indice}`
  // An acierto of 0 is still shown, since only null hides it. A jugada gets its chart whatever the
  // type; otherwise seDibuja decides, and a message takes the chart's place when it says no. With
  // 0 answers, personas is passed as undefined.
  return (
    <article aria-labelledby={id} data-tipo={tipo}>
      <p className="flex items-center gap-2.5">
        {nombre && <IconoTipo tipo={tipo} tamano="sm" />}
        {rellenar(t.diapositivaN, { n: indice + 1, tipo: nombre ?? tipo })}
      </p>
      <h2 id={id}>{titulo || t.sinTitulo}</h2>
      <p>
        {graficos.contar(respuestas, graficos.t.respuestas)}
        {acierto !== null && rellenar(t.aciertoN, { pct: graficos.porCiento(Math.round(acierto)) })}
      </p>
      <div className="grafico-publico en-pagina">
        {jugada || seDibuja(resultados) ? (
          <ResultadosDiapositiva
            diapositiva={diapositivaParaResultados({ ...diapositiva, resultados })}
            resultados={resultados}
            tema="crema"
            personas={respuestas || undefined}
          />
        ) : (
          <p>{t.sinGrafico}</p>
        )}
      </div>
    </article>
  )
})

/** Ninguno, si la sesión es de una versión con otros tipos. */
const nombreTipo = (nombres: Record<TipoDiapositiva, string>, tipo: string): string | undefined =>
  Object.hasOwn(nombres, tipo) ? nombres[tipo as TipoDiapositiva] : undefined
