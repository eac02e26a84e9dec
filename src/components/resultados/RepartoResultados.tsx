/*
 * Draws how the room split its points as a strip of proportional segments, curved shapes falling
 * from them, and a legend with one column per option. All three walk the same sorted filas, which
 * keeps segment, shape and card aligned and in the same colour. Horizontal positions are
 * percentages of the full width, matching the 100-unit SVG box.
 */
import type { CSSProperties } from 'react'
import type { Opcion } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { porcentaje, suma } from './cifras'
import { useIdiomaGraficos } from './idioma'
import { letraQueCabe } from './letra'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './reparto.css'

interface Props extends Pick<ResultadosDe<'reparto'>, 'totales' | 'medias'> {
  opciones: Opcion[]
  tema: TemaResultado
}

/** El hueco entre dos tarjetas y el ancho de todas, en partes del lienzo. */
const HUECO = 1.6
const ANCHO = 92

/**
 * Todo lo que la sala repartió, de lado a lado, y cada parte cae en su tarjeta. Los anchos son los puntos exactos: los
 * tantos por ciento redondeados no suman cien.
 */
export function RepartoResultados({ opciones, totales, medias, tema }: Props) {
  const { t, formatearNumero, porCiento } = useIdiomaGraficos()
  const estilo = ESTILOS_RESULTADO[tema]
  // Adds up only the options received, so points under an unknown id do not distort the shares.
  const total = suma(opciones.map(o => totales[o.id] ?? 0))
  // The colour index is set before filtering and sorting, so an option keeps its colour when its
  // rank changes; a seventh option repeats the first colour. Options without an entry in totales
  // are dropped, but those with an explicit 0 stay.
  const filas = opciones
    .map((o, i) => ({ ...o, ficha: i % 6, puntos: totales[o.id] ?? 0 }))
    .filter(({ id }) => Object.hasOwn(totales, id))
    .toSorted((a, b) => b.puntos - a.puntos)
  const textos = filas.map(f => f.texto)
  // The gap becomes a percentage of the card row: 100 × 1.6 / 92 ≈ 1.74. Four cards leave (100 − 3
  // × 1.74) / 4 ≈ 23.7 each, with a step of about 25.4, so the last one ends at 100.
  const columna = (100 - ((filas.length - 1) * 100 * HUECO) / ANCHO) / filas.length
  const paso = columna + (100 * HUECO) / ANCHO
  // Running left edge of the strip, advanced inside the map, so the shapes must be built in the
  // order the segments are drawn.
  let hasta = 0
  const caidas = filas.map(({ id, ficha, puntos }, i) => {
    // Top span of the shape: 30 and 10 points give 0–75 and 75–100. Math.max avoids dividing by
    // zero when nobody has given points.
    const [a, b] = [hasta, hasta + (100 * puntos) / Math.max(1, total)]
    // Bottom span, the card's own column. The path curves down from a to c, crosses to d and
    // curves back up to b.
    const [c, d] = [i * paso, i * paso + columna]
    hasta = b
    return (
      puntos > 0 && (
        <path
          key={id}
          data-ficha={ficha}
          d={`M${a} 0C${a} 60 ${c} 40 ${c} 100H${d}C${d} 40 ${b} 60 ${b} 0z`}
        />
      )
    )
  })
  return (
    <div className={`reparto ${estilo.texto}`} data-muchas={filas.length > 4 || undefined}>
      <div className={`reparto-tira ${estilo.pista}`} aria-hidden="true">
        {filas.map(({ id, ficha, puntos }) => {
          // Used for the label and its letter size; the width below uses the exact quotient.
          // Segments under 8% carry no label.
          const parte = porcentaje(puntos, total)
          return (
            <span
              key={id}
              className="vupa-barra vupa-barra-reparto"
              data-ficha={ficha}
              style={
                {
                  width: `${(100 * puntos) / Math.max(1, total)}%`,
                  '--letra': letraQueCabe(porCiento(parte), 0.7 * parte, filas.length > 4 ? 4.4 : 12),
                } as CSSProperties
              }
            >
              {parte >= 8 && porCiento(parte)}
            </span>
          )
        })}
      </div>
      <svg className="reparto-caidas" viewBox="0 0 100 100" preserveAspectRatio="none" aria-hidden="true">
        {caidas}
      </svg>
      <ol className="reparto-leyenda" style={{ '--columnas': filas.length } as CSSProperties}>
        {filas.map(({ id, texto, ficha, puntos }) => (
          <li key={id} data-ficha={ficha} data-vacia={puntos === 0 || undefined}>
            <PalabrasEnteras texto={texto} junto={textos} />
            <b>{formatearNumero(medias[id] ?? 0)}</b>
            <small>{rellenar(t.delTotal, { parte: porCiento(porcentaje(puntos, total)) })}</small>
          </li>
        ))}
      </ol>
    </div>
  )
}
