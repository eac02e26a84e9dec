/*
 * Draws slider answers as a histogram over the range, with a sign above the line that points to
 * the correct value or, without one, to the mean. Every position goes through the same conversion
 * from value to fraction of the range, so columns, target zone, sign and mean marker line up.
 * Whether `correcto` is present decides the rest: it turns on the target zone, the count of hits
 * and the separate mark for the mean.
 */
import type { CSSProperties } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { anchoPalabra } from '@/components/ui/PalabrasEnteras'
import { AvisoVacio } from './AvisoVacio'
import { acotar } from './cifras'
import { useIdiomaGraficos } from './idioma'
import { letraQueCabe } from './letra'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './numerico.css'

interface Props {
  valores: number[]
  /**
   * Null is shown as a dash and draws no mark on the axis.
   */
  media: number | null
  correcto?: number
  /**
   * Margin accepted on each side of `correcto`, both ends included. Without it only an exact match
   * counts.
   */
  tolerancia?: number
  min: number
  max: number
  unidad?: string
  tema: TemaResultado
}

/** Las respuestas de un deslizador, repartidas por tramos. Sobre su sitio de la recta, la buena o, si no la hay, la media. */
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
  const { t, contar, formatearValor } = useIdiomaGraficos()
  // With a correct value the chart is drawn even when nobody has answered. The hook stays above
  // this return so that it runs on every render.
  if (!valores.length && correcto === undefined)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Mueve el deslizador desde el móvil." />
  const estilo = ESTILOS_RESULTADO[tema]
  // Keeps the division below finite when `min` and `max` are equal.
  const rango = Math.max(1e-9, max - min)
  // Values outside the range stick to the nearest end: on a line from 0 to 10, a 12 gives 1.
  const en = (v: number) => acotar((v - min) / rango, 0, 1)
  const valor = (v: number) => `${formatearValor(v)}${unidad ? ` ${unidad}` : ''}`
  const laMedia = media === null ? '—' : valor(media)

  // About one bin per unit, between 4 and 12: a range of 2 gives 4 bins, one of 10 gives 10 and
  // one of 100 gives 12.
  const cuantos = acotar(Math.round(rango), 4, 12)
  /** El tramo de un valor; el máximo cuenta en el último. */
  const tramoDe = (v: number) => Math.min(cuantos - 1, Math.floor(en(v) * cuantos))
  const tramos = Array<number>(cuantos).fill(0)
  // With 10 bins from 0 to 10, a 3.5 falls in bin 3. A 10 would give index 10 and is brought back
  // to 9.
  for (const v of valores) tramos[tramoDe(v)] = (tramos[tramoDe(v)] ?? 0) + 1
  const masAlto = Math.max(1, ...tramos)

  // False without a correct value, so it also serves as the flag for everything about the target.
  // For 80 with a tolerance of 5 it is 75 to 85.
  const diana = correcto !== undefined && [correcto - tolerancia, correcto + tolerancia]
  // Without `correcto` this compares against 0, but the count is shown only when there is a
  // target.
  const enDiana = valores.filter(v => Math.abs(v - (correcto ?? 0)) <= tolerancia).length
  // The correct value comes first, then the mean, then the start of the line. The result reaches
  // the style sheet as `--x`.
  const sitio = en(correcto ?? media ?? min)
  const cifra = correcto === undefined ? laMedia : valor(correcto)
  // Junto a un extremo, el nombre de la media taparía el de la recta: queda su marca
  const letras = (v: number) => 0.05 + 0.018 * valor(v).length
  // The room for each end grows with its label's length. From 0 to 100 without a unit, the name
  // fits between about 0.07 and 0.90, so a mean of 95 keeps only its mark.
  const cabeNombre = media !== null && en(media) > letras(min) && en(media) < 1 - letras(max)
  // Built once and placed on the side of the sign with more room: left from 0.5 on, right below
  // it.
  const resumen = (
    <div className={`numerico-resumen ${estilo.suave}`} data-secreto>
      <p>{contar(valores.length, t.respuestas)}</p>
      {diana && (
        <>
          <p>
            <b className={estilo.texto}>{rellenar(t.enDiana, { n: enDiana })}</b>
          </p>
          <p>
            {t.mediaEs} {laMedia}
          </p>
        </>
      )}
    </div>
  )
  return (
    <div className={`numerico ${estilo.texto}`} style={{ '--x': sitio } as CSSProperties}>
      {/* Lo que queda a cada lado guarda la proporción de la recta: el cartel cae siempre sobre su sitio y nunca se sale */}
      <div className="numerico-arriba">
        <div>{sitio >= 0.5 && resumen}</div>
        <p className="numerico-cartel pegatina-foco">
          {diana ? t.correcto : t.mediaEs}
          <span>
            <b
              style={
                { '--letra': letraQueCabe(cifra, 50), '--palabra': anchoPalabra(cifra) } as CSSProperties
              }
            >
              {cifra}
            </b>
            {diana && tolerancia > 0 && ` (± ${formatearValor(tolerancia)})`}
          </span>
        </p>
        <div>{sitio < 0.5 && resumen}</div>
      </div>
      <div className="numerico-grafico" aria-hidden="true">
        {diana && tolerancia > 0 && (
          <span
            className="numerico-diana"
            data-secreto
            style={{ left: `${100 * en(diana[0] ?? min)}%`, right: `${100 - 100 * en(diana[1] ?? max)}%` }}
          />
        )}
        {tramos.map((n, i) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: un tramo es su posición
            key={i}
            className="histograma-columna"
            data-vacia={n === 0 || undefined}
            data-fuera={
              (diana && (i < tramoDe(diana[0] ?? min) || i > tramoDe(diana[1] ?? max))) || undefined
            }
            style={{ '--parte': n / masAlto } as CSSProperties}
          />
        ))}
        <span className="numerico-asta" data-secreto />
      </div>
      <p className={`numerico-eje ${estilo.suave}`}>
        <span>{valor(min)}</span>
        {diana && media !== null && (
          <span
            className={`numerico-media ${estilo.texto}`}
            data-secreto
            style={{ left: `${100 * en(media)}%` }}
            aria-hidden="true"
          >
            {cabeNombre && <span>{t.media}</span>}
          </span>
        )}
        <span>{valor(max)}</span>
      </p>
    </div>
  )
}
