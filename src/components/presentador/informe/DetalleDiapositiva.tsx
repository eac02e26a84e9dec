/*
 * Renders one slide of the report as a list item: its position and type, its title, a line of
 * figures and the results of the room. Whether the slide was played is checked first, since an
 * unplayed one gets a label and an explanation in place of figures. Played slides then split into
 * those that collect no answers and those whose results are drawn by the shared component. The
 * label is exported because the summary table uses it too.
 */
import { type CSSProperties, memo } from 'react'
import type { DiapositivaInforme } from '#shared/informes'
import { AvisoErrorComun } from '@/components/resultados/AvisoErrorComun'
import { contar } from '@/components/resultados/cifras'
import { diapositivaParaResultados } from '@/components/resultados/deducida'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
import { textoPorcentaje } from '../historial/formatos'
import { nombreTipo, participacionDiapositiva } from './diapositiva'
import '@/components/resultados/en-pagina.css'

export const EtiquetaNoJugada = () => (
  <span className="inline-block self-start rounded-full border border-borde px-2.5 py-0.5 font-medium text-sm text-tinta-suave">
    No se jugó
  </span>
)

/**
 * `participantes` is the audience of the whole session, needed to turn the slide's answers into a
 * participation percentage.
 */
interface Props {
  d: DiapositivaInforme
  participantes: number
}

/** Una diapositiva con lo que respondió la sala. */
export const DetalleDiapositivaInforme = memo(function DetalleDiapositivaInforme({
  d,
  participantes,
}: Props) {
  const { resultados: r, respuestas, noJugada } = d
  // Not every kind of result has this property, so `in` narrows the type before reading it. When
  // it is missing or empty, the value is falsy and no warning is shown.
  const error = 'errorComun' in r && r.errorComun
  // The id is the target of the links in `PorDiapositiva`, so both must be built from the same
  // index. The visible number is one higher, because indices start at 0. With 0 answers,
  // `personas` is passed as undefined instead of 0.
  return (
    <li
      id={`diapo-${d.indice}`}
      className="informe-detalle"
      data-tipo={d.tipo}
      data-sin-jugar={noJugada}
      style={{ '--letras': d.titulo.length } as CSSProperties}
    >
      <p className="text-sm text-tinta-suave">
        Diapositiva {d.indice + 1} · {nombreTipo(d.tipo)}
      </p>
      <h3>{d.titulo || 'Sin título'}</h3>
      {noJugada ? (
        <EtiquetaNoJugada />
      ) : (
        <p className="text-sm text-tinta-suave *:inline-block">
          <span>{contar(respuestas, 'respuesta')} ·</span>{' '}
          <span>
            participación {textoPorcentaje(participacionDiapositiva(d, participantes))}
            {d.acierto !== null && ' ·'}
          </span>{' '}
          {d.acierto !== null && <span>acierto {textoPorcentaje(d.acierto)}</span>}
        </p>
      )}
      {error && <AvisoErrorComun error={error} tema="crema" />}
      <div className="informe-resultados en-pagina">
        {noJugada ? (
          <p className="text-tinta-suave">
            La sesión terminó antes de llegar aquí. No cuenta en las medias de acierto ni de participación.
          </p>
        ) : r.tipo === 'ninguno' ? (
          <p className="text-tinta-suave">Diapositiva sin respuestas.</p>
        ) : (
          <ResultadosDiapositiva
            diapositiva={diapositivaParaResultados(d)}
            resultados={r}
            tema="crema"
            personas={respuestas || undefined}
          />
        )}
      </div>
    </li>
  )
})
