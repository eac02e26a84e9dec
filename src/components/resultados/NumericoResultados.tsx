import { AvisoVacio } from './AvisoVacio'
import { acotar, contar, formatearNumero } from './cifras'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

interface Props {
  valores: number[]
  media: number | null
  correcto?: number
  tolerancia?: number
  min: number
  max: number
  unidad?: string
  tema: TemaResultado
}

/** Cuántos valores caen en cada tramo; el máximo cuenta en el último. */
function repartirEnTramos(valores: number[], min: number, max: number) {
  const rango = Math.max(1e-9, max - min)
  const tramos = Array<number>(acotar(Math.round(rango), 4, 12)).fill(0)
  for (const v of valores) {
    const i = Math.floor(((v - min) / rango) * tramos.length)
    const tramo = acotar(i, 0, tramos.length - 1)
    tramos[tramo] = (tramos[tramo] ?? 0) + 1
  }
  return tramos
}

/** Las respuestas de un deslizador, repartidas por tramos, con su media y la diana. */
export function NumericoResultados({
  valores,
  media,
  correcto,
  tolerancia = 0,
  min,
  max,
  unidad,
  tema,
}: Props) {
  if (!valores.length)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Mueve el deslizador desde el móvil." />
  const estilo = ESTILOS_RESULTADO[tema]
  const tramos = repartirEnTramos(valores, min, max)
  const masAlto = Math.max(1, ...tramos)
  const en = (v: number) => ((v - min) / Math.max(1e-9, max - min)) * 100
  const conUnidad = (v: number) => `${formatearNumero(v)}${unidad ? ` ${unidad}` : ''}`
  const enDiana = valores.filter(v => correcto !== undefined && Math.abs(v - correcto) <= tolerancia).length

  const diana = correcto !== undefined && {
    left: `${en(Math.max(min, correcto - tolerancia))}%`,
    right: `${100 - en(Math.min(max, correcto + tolerancia))}%`,
  }
  return (
    <>
      <div className={`histograma ${estilo.texto}`}>
        <div className="histograma-grafico" aria-hidden="true">
          {diana && <span className="histograma-diana" style={diana} />}
          {tramos.map((n, i) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: un tramo es su posición
              key={i}
              className="histograma-columna"
              data-vacia={n === 0 || undefined}
              style={{ height: `${(n / masAlto) * 100}%` }}
            />
          ))}
          {media !== null && (
            <span className="histograma-media" style={{ left: `${en(media)}%` }}>
              <span>Media</span>
            </span>
          )}
        </div>
        <p className={`flex justify-between text-base ${estilo.suave}`}>
          <span>{conUnidad(min)}</span>
          <span>{conUnidad(max)}</span>
        </p>
        <p className="histograma-pie">
          <span>
            Media: <b>{media === null ? '—' : conUnidad(media)}</b>
          </span>
          {correcto !== undefined && (
            <span>
              Correcto: <b>{conUnidad(correcto)}</b>
              {tolerancia > 0 && ` (± ${formatearNumero(tolerancia)})`}
            </span>
          )}
        </p>
      </div>
      <p className={`nota-resultado ${estilo.suave}`}>
        {contar(valores.length, 'respuesta')}
        {correcto !== undefined && ` · ${enDiana} en la diana`}
      </p>
    </>
  )
}
