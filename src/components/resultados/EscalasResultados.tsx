import type { DiapositivaEscala } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { contar, formatearNumero, suma } from './cifras'
import { colorOpcion, ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

interface Props extends Pick<ResultadosDe<'escalas'>, 'medias' | 'distribucion'> {
  diapositiva: DiapositivaEscala
  tema: TemaResultado
}

/** Cada afirmación con su media y cuántas personas dieron cada nota. */
export function EscalasResultados({ diapositiva, medias, distribucion, tema }: Props) {
  const { afirmaciones, min, max, etiquetaMin, etiquetaMax } = diapositiva
  const estilo = ESTILOS_RESULTADO[tema]
  return (
    <div className={`flex flex-1 flex-col gap-3 font-display ${estilo.texto}`}>
      <p className={`flex justify-between gap-6 text-sm ${estilo.suave}`}>
        <span>
          {min} · {etiquetaMin}
        </span>
        <span className="text-right">
          {etiquetaMax} · {max}
        </span>
      </p>
      <ul className="escalas" data-muchas={afirmaciones.length > 4 || undefined}>
        {afirmaciones.map(({ id, texto }, i) => {
          const votos = distribucion[id] ?? []
          const total = suma(votos)
          // Sin votos la media llega como 0, que no está en la escala.
          const media = total ? medias[id] : undefined
          const masAlto = Math.max(1, ...votos)
          const { fondo } = colorOpcion(i)
          return (
            <li key={id} className="flex flex-col">
              <p className="mb-1 flex items-baseline gap-4 text-lg leading-tight">
                <span className="min-w-0 flex-1 font-medium wrap-anywhere">{texto}</span>
                <span className="flex-none">
                  <b className="font-semibold">{media === undefined ? '—' : formatearNumero(media)}</b>
                  <span className={`text-sm ${estilo.suave}`}>
                    {' '}
                    / {max} · {contar(total, 'voto')}
                  </span>
                </span>
              </p>
              <span className="escala-columnas" aria-hidden="true">
                {votos.map((n, valor) => (
                  <span
                    // biome-ignore lint/suspicious/noArrayIndexKey: cada columna es un valor de la escala
                    key={valor}
                    style={{
                      height: `${(n / masAlto) * 100}%`,
                      background: `color-mix(in srgb, ${fondo} 60%, transparent)`,
                    }}
                  />
                ))}
              </span>
              {/* Del centro de la primera columna al de la última: la media cae sobre su nota */}
              <span
                className={`escala-pista ${estilo.pista}`}
                style={{ marginInline: `${50 / (max - min + 1)}%` }}
                aria-hidden="true"
              >
                {media !== undefined && (
                  <span
                    className={tema === 'noche' ? 'border-crema' : 'border-tinta'}
                    style={{
                      left: `${max === min ? 50 : ((media - min) / (max - min)) * 100}%`,
                      background: fondo,
                    }}
                  />
                )}
              </span>
              <span className="sr-only">
                Distribución: {votos.map((n, valor) => `${min + valor}: ${n}`).join(', ')}
              </span>
            </li>
          )
        })}
      </ul>
    </div>
  )
}
