/*
 * Draws the two-axis plane for the large screen, with votes as faint dots and each mean as a dot
 * joined by a thread to its name. The element is measured first, then colocar turns values into
 * plane units and has the names placed, and the render reads everything from that one result. SVG
 * shapes and HTML labels share those units: the SVG through its viewBox, the labels through CSS
 * variables. The whole drawing is hidden from screen readers, so the caller must supply the text.
 */
import { type CSSProperties, useRef } from 'react'
import type { DiapositivaCuadrante, Opcion } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import type { ResultadosDe } from '#shared/resultados'
import { type Medida, useMedida } from '@/components/ui/useMedida'
import { type MedirTexto, useMedirTexto } from '@/components/ui/useMedirTexto'
import { acotar } from '../cifras'
import { type Caja, cajaEn } from '../huecos'
import { useColocado } from '../useColocado'
import { colocarNombres, type Nombres } from './colocar-nombres'
import { enCapas } from './votos'
import './cuadrante.css'

interface Props extends Pick<ResultadosDe<'cuadrante'>, 'medias' | 'puntos'> {
  diapositiva: DiapositivaCuadrante
  /**
   * ficha is the position in the full list of elements, kept so that colours do not shift when
   * some are filtered out.
   */
  elementos: (Opcion & { ficha: number })[]
}

/** Hasta el borde, para que lo de las puntas quepa. Como todo aquí, en centésimas del ancho de la pantalla. */
const MARGEN = 2
const LETRA_EJE = 2.1

/** El nombre de cada eje va en su punta, dentro del plano. */
function cajasDeEjes(
  { ejeX, ejeY }: DiapositivaCuadrante,
  { ancho, alto }: Medida,
  medir: MedirTexto,
): Caja[] {
  // The measured width is scaled by the letter size and capped at half the plane less 2. With a
  // width of 100, a text measuring 10 takes 21 units, and a very long one stops at 48, so neither
  // name crosses the vertical axis.
  const [x, y] = [`${ejeX} →`, `↑ ${ejeY}`].map(t => Math.min(LETRA_EJE * medir(t), ancho / 2 - 2)) as [
    number,
    number,
  ]
  // Boxes are given by their centre. The horizontal name ends 1.2 units from the right edge, just
  // above its axis: 21 units wide on a plane of 100, it runs from 77.8 to 98.8. The vertical name
  // starts 1 unit to the right of its axis, at the top. The order matters, since the render takes
  // index 0 as the horizontal axis.
  return [
    cajaEn({ x: ancho - 1.2 - x / 2, y: alto / 2 - 1.9 }, { ancho: x, alto: LETRA_EJE }),
    cajaEn({ x: ancho / 2 + 1 + y / 2, y: 2.1 }, { ancho: y, alto: LETRA_EJE }),
  ]
}

interface Plano extends Pick<Props, 'elementos' | 'medias'> {
  d: DiapositivaCuadrante
  plano: Medida
  medir: MedirTexto
}
/**
 * Keeps the plane and the conversion with the names they produced, so votes, dots and labels are
 * drawn to the same scale.
 */
interface PlanoPuesto extends Nombres {
  plano: Medida
  en: (p: Punto) => Punto
  ejes: Caja[]
}

/**
 * Pure layout step run through useColocado; the earlier result goes on to colocarNombres.
 */
function colocar({ d, elementos, medias, plano, medir }: Plano, antes: PlanoPuesto | null): PlanoPuesto {
  const { min, max } = d
  // With a length of 100 and values from 0 to 10, 0 lands on 2, 5 on 50 and 10 on 98. The floor on
  // the divisor covers min equal to max.
  const tramo = (v: number, largo: number) =>
    MARGEN + ((v - min) / Math.max(1e-9, max - min)) * (largo - 2 * MARGEN)
  // Each axis uses its own length, so the plane need not be square. Height is subtracted because y
  // grows downwards on screen.
  const en = (p: Punto) => ({ x: tramo(p.x, plano.ancho), y: plano.alto - tramo(p.y, plano.alto) })
  // Lo que nadie ha puesto aún espera en el centro.
  const centro = { x: (min + max) / 2, y: (min + max) / 2 }
  // The coordinates are in plane units, not in the values of the axes.
  const cosas = elementos.map(e => ({ ...e, ...en(medias[e.id] ?? centro) }))
  const ejes = cajasDeEjes(d, plano, medir)
  return { plano, en, ejes, ...colocarNombres(cosas, plano, ejes, medir, antes) }
}

/** El plano de la pantalla grande: cada voto, un punto callado; la media, uno con el nombre a su lado. */
export function PlanoSala({ diapositiva: d, elementos, medias, puntos }: Props) {
  const caja = useRef<HTMLDivElement>(null)
  const plano = useMedida(caja, '.escenario-lienzo')
  const medir = useMedirTexto(600, '.cuadrante-sala')
  const puesto = useColocado({ d, elementos, medias, plano, medir }, colocar)
  const { ancho, alto } = puesto?.plano ?? { ancho: 100, alto: 40 }
  // Cuantos más votos, más callado cada uno.
  const votos = Object.values(puntos).flat().length
  // The variables carry plain numbers in plane units, with no CSS unit attached.
  const enSitio = ({ x, y }: Punto) => ({ '--x': x, '--y': y }) as CSSProperties
  // Vote opacity is 4.5 divided by the square root of the total votes, kept between 0.1 and 0.4:
  // 100 votes would give 0.45 and stay at 0.4, 900 give 0.15, and from 2025 on it rests at 0.1.
  // With no votes the division gives Infinity, which is also held at 0.4.
  return (
    <div
      ref={caja}
      className="cuadrante-sala"
      aria-hidden="true"
      style={{ '--parte': `${100 / ancho}cqw` } as CSSProperties}
    >
      {puesto && (
        <>
          <svg viewBox={`0 0 ${ancho} ${alto}`} aria-hidden="true">
            <path className="cuadrante-ejes" d={`M${ancho / 2} 0v${alto}M0 ${alto / 2}h${ancho}`} />
            {elementos.map(({ id, ficha }) => (
              <g
                key={id}
                className="cuadrante-votos"
                data-ficha={ficha % 6}
                strokeOpacity={acotar(4.5 / Math.sqrt(votos), 0.1, 0.4)}
              >
                {enCapas((puntos[id] ?? []).map(puesto.en)).map((trazo, capa) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: las capas no cambian de sitio
                  <path key={capa} d={trazo} />
                ))}
              </g>
            ))}
            {elementos.map(({ id, ficha }) => {
              // The dot and thread need a real mean as well as a placed name; otherwise the
              // central waiting point would look like a result.
              const nombre = medias[id] && puesto.de.get(id)
              if (!nombre) return null
              // The thread runs from the mean to the position chosen for the name.
              const { x, y } = nombre.media
              return (
                <g key={id} data-ficha={ficha % 6}>
                  <path className="cuadrante-hilo" d={`M${x} ${y}L${nombre.x} ${nombre.y}`} />
                  <circle className="cuadrante-punto" cx={x} cy={y} r={1} />
                </g>
              )
            })}
          </svg>
          {puesto.ejes.map(({ izquierda: x, arriba: y }, i) => (
            <span key={i ? 'y' : 'x'} className="cuadrante-eje" style={enSitio({ x, y })}>
              {i ? `↑ ${d.ejeY}` : `${d.ejeX} →`}
            </span>
          ))}
          {elementos.map(({ id, ficha }) => {
            // Unlike the dot, the name is drawn even without a mean, and data-espera then marks it
            // as waiting.
            const nombre = puesto.de.get(id)
            return (
              nombre && (
                <b
                  key={id}
                  className="cuadrante-nombre"
                  data-ficha={ficha % 6}
                  data-espera={!medias[id] || undefined}
                  style={{ ...enSitio(nombre), '--letra': puesto.letra } as CSSProperties}
                >
                  {nombre.lineas.join('\n')}
                </b>
              )
            )
          })}
        </>
      )}
    </div>
  )
}
