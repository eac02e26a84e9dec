/*
 * Places the room's pins over an image and says the same in words. PinesResultados works out the
 * share of pins inside the correct zone once, then uses it both in the caption and in the label
 * that describirPines composes, so the two agree. Positions are fractions of the image, turned
 * into CSS percentages when drawn.
 */
import type { CSSProperties } from 'react'
import type { Punto, ZonaCorrecta } from '#shared/geometria'
import { pinDentro } from '#shared/geometria'
import { interpolarNodos, rellenar } from '@/components/comun/rellenar'
import { porcentaje } from './cifras'
import { type IdiomaGraficos, useIdiomaGraficos } from './idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './imagenes.css'

/**
 * Only the latest 1500 pins are drawn, while counts and percentages use them all: with 2000 pins,
 * the first 500 are left out of the picture.
 */
const MAX_PINES = 1500

interface Props {
  imagen: string
  /**
   * A zero here makes the frame fall back to 16/9.
   */
  proporcion: number
  titulo: string
  pines: Punto[]
  /**
   * Its x and y are fractions of the image, and radio is a fraction of the width: 0.1 gives a ring
   * 20% wide.
   */
  zonaCorrecta?: ZonaCorrecta
  /**
   * A percentage from 0 to 100, not a number of pins, because the share outside is taken as 100
   * minus this. When present, even as 0, it replaces the local calculation.
   */
  aciertos?: number
  tema: TemaResultado
  /** Ni pines ni zona: la pregunta sigue abierta. */
  soloImagen?: boolean
  /** Qué hay que hacer, mientras se responde. */
  tarea?: string
}

const parteDentro = (pines: Punto[], zona: ZonaCorrecta, proporcion: number) =>
  porcentaje(pines.filter(p => pinDentro(p, zona, proporcion)).length, pines.length)

/** Lo que se ve, para quien no lo ve. */
function describirPines(
  { t, contar, porCiento }: IdiomaGraficos,
  pines: Punto[],
  dentro: number | undefined,
) {
  // Returning here keeps the quarter percentages from being worked out over zero pins.
  if (!pines.length) return t.sinPines
  // The < comparisons bind before ===, so each pin matches exactly one quarter. A coordinate of
  // 0.5 falls to the bottom or right: x 0.5, y 0.2 counts as top right.
  const cuarto = (arriba: boolean, izquierda: boolean) =>
    porCiento(
      porcentaje(pines.filter(p => p.y < 0.5 === arriba && p.x < 0.5 === izquierda).length, pines.length),
    )
  // An undefined share leaves false in the list, which the filter removes before joining. A share
  // of 0 is still described.
  return [
    `${contar(pines.length, t.pines)}.`,
    dentro !== undefined &&
      rellenar(t.zonaCorrecta, { dentro: porCiento(dentro), fuera: porCiento(100 - dentro) }),
    rellenar(t.cuartos, {
      a: cuarto(true, true),
      b: cuarto(true, false),
      c: cuarto(false, true),
      d: cuarto(false, false),
    }),
  ]
    .filter(Boolean)
    .join(' ')
}

/** Dónde tocó la sala la imagen: dentro del aro estaba lo que se buscaba. */
export function PinesResultados({
  imagen,
  proporcion,
  titulo,
  pines,
  zonaCorrecta,
  aciertos,
  tema,
  soloImagen,
  tarea,
}: Props) {
  const idioma = useIdiomaGraficos()
  const { t, segun, porCiento } = idioma
  const estilo = ESTILOS_RESULTADO[tema]
  const conParte = zonaCorrecta && pines.length > 0
  // Stays undefined without a zone or without pins, and that is what hides the inside and outside
  // figures.
  const dentro = conParte ? (aciertos ?? parteDentro(pines, zonaCorrecta, proporcion)) : undefined
  // Pins shrink as they crowd: 80 pins use 0.75, 81 use 0.45 and 301 use 0.3.
  const lado = pines.length > 300 ? 0.3 : pines.length > 80 ? 0.45 : 0.75
  // An empty title yields an empty name. If the description is also left out, the label falls back
  // to t.imagen so the image still has a name.
  const nombre = titulo && `${rellenar(t.imagenDe, { titulo })} `
  return (
    <figure
      className={`pines ${estilo.texto}`}
      style={{ '--proporcion': proporcion || 16 / 9, '--pin': lado } as CSSProperties}
    >
      <div className="pines-hueco">
        <div
          role="img"
          aria-label={
            `${nombre}${soloImagen ? '' : describirPines(idioma, pines, dentro)}`.trim() || t.imagen
          }
          className="lamina pines-imagen"
        >
          <img src={imagen} alt="" draggable={false} />
          {!soloImagen && zonaCorrecta && (
            <span
              className="pines-zona"
              data-secreto
              style={{
                left: `${zonaCorrecta.x * 100}%`,
                top: `${zonaCorrecta.y * 100}%`,
                width: `${zonaCorrecta.radio * 200}%`,
              }}
            />
          )}
          {!soloImagen &&
            pines.slice(-MAX_PINES).map((p, i) => (
              <span
                // biome-ignore lint/suspicious/noArrayIndexKey: los pines llegan en orden y solo se añaden
                key={i}
                className="pines-pin"
                style={{ left: `${p.x * 100}%`, top: `${p.y * 100}%` }}
              />
            ))}
        </div>
      </div>
      {(tarea || !soloImagen) && (
        <figcaption>
          {tarea && <span className="pines-tarea">{tarea}</span>}
          {!soloImagen && (
            <span>{interpolarNodos(segun(pines.length, t.pines), { n: <b>{pines.length}</b> })}</span>
          )}
          {dentro !== undefined && (
            <>
              <span className="pines-dentro pegatina-foco">
                {interpolarNodos(t.dentro, { parte: <b>{porCiento(dentro)}</b> })}
              </span>
              <span className={`pines-fuera ${estilo.suave}`} data-secreto>
                · {rellenar(t.fuera, { parte: porCiento(100 - dentro) })}
              </span>
            </>
          )}
        </figcaption>
      )}
    </figure>
  )
}
