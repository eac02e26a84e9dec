/*
 * Draws one small column chart per statement of a scale, with its mean and its number of votes.
 * The slide gives the statements and the limits of the scale, while means and votes are looked up
 * by statement id. Position n of a vote list stands for the note `min + n`, and the columns, the
 * mean marker and the text for screen readers all depend on that order.
 */
import type { DiapositivaEscala } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { suma } from './cifras'
import { useIdiomaGraficos } from './idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './escalas.css'

/**
 * Both records are keyed by statement id. A statement missing from `distribucion` is drawn as one
 * without votes.
 */
interface Props extends Pick<ResultadosDe<'escalas'>, 'medias' | 'distribucion'> {
  diapositiva: DiapositivaEscala
  tema: TemaResultado
}

/** Cada afirmación, con cuántas personas dieron cada nota y su media. La escala está una vez, debajo de todas. */
export function EscalasResultados({ diapositiva, medias, distribucion, tema }: Props) {
  const { t, contar, formatearNumero } = useIdiomaGraficos()
  const { afirmaciones, min, max, etiquetaMin, etiquetaMax } = diapositiva
  const estilo = ESTILOS_RESULTADO[tema]
  // Every statement receives the full list of texts, not only its own.
  const textos = afirmaciones.map(a => a.texto)
  // Both ends are included: from 1 to 5 gives five notes. The marker uses the same count, so a
  // mean of 3 falls at 100 × 2.5 / 5 = 50 %, the centre of the third column.
  const notas = Array.from({ length: max - min + 1 }, (_, i) => min + i)
  return (
    <div className={`escalas ${estilo.texto}`} data-muchas={afirmaciones.length > 4 || undefined}>
      <p className={`escalas-extremos ${estilo.suave}`}>
        <span>
          {min} · {etiquetaMin}
        </span>
        <span>
          {etiquetaMax} · {max}
        </span>
      </p>
      <ul>
        {afirmaciones.map(({ id, texto }, i) => {
          const votos = distribucion[id] ?? []
          const total = suma(votos)
          // Sin votos la media llega como 0, que no está en la escala.
          const media = total ? medias[id] : undefined
          // Heights are relative to this statement's most frequent note: votes of 0, 2 and 4 give
          // 0 %, 50 % and 100 %. Columns of different statements therefore do not share a scale.
          // The minimum of 1 avoids dividing by zero.
          const masAlto = Math.max(1, ...votos)
          return (
            <li key={id} data-ficha={i % 6}>
              <p className="escala-texto">
                <PalabrasEnteras texto={texto} junto={textos} />
              </p>
              <p className={`escala-media ${estilo.suave}`}>
                {media !== undefined && (
                  <>
                    <b>{formatearNumero(media)}</b> / {max} ·{' '}
                  </>
                )}
                {contar(total, t.votos)}
              </p>
              <span className="escala-columnas" aria-hidden="true">
                {notas.map((nota, n) => (
                  <span key={nota} style={{ height: `${(100 * (votos[n] ?? 0)) / masAlto}%` }} />
                ))}
                {media !== undefined && (
                  <span
                    className="escala-marca"
                    // Del centro de la primera columna al de la última: cae sobre su nota
                    style={{ left: `${(100 * (media - min + 0.5)) / notas.length}%` }}
                  />
                )}
              </span>
              <span className="sr-only">
                {rellenar(t.distribucion, {
                  notas: votos.map((n, valor) => `${min + valor}: ${n}`).join(', '),
                })}
              </span>
            </li>
          )
        })}
      </ul>
      <p className={`escalas-eje ${estilo.suave}`} aria-hidden="true">
        {notas.map(nota => (
          <span key={nota}>{nota}</span>
        ))}
      </p>
    </div>
  )
}
