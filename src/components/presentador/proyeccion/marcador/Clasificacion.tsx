/*
 * Draws the ranking, of people or of teams, and the move from the previous one. prepararCarrera
 * joins the current and earlier entries into rows, medir turns the number of rows and the height
 * into sizes, and colocar gives each row its place and marks. The results go out as CSS custom
 * properties, while CifraQueCorre runs the figures in step with the bars.
 */
import { ArrowDown, ArrowUp } from 'lucide-react'
import { type CSSProperties, useMemo } from 'react'
import { puestoPorPuntos } from '#shared/puestos'
import type { EntradaMarcador, Equipo } from '#shared/puntuacion'
import { FormaEquipo, fondoEquipo } from '../../sala/equipos'
import { Cara } from '../../sala/personas'
import { CifraQueCorre } from './CifraQueCorre'
import { colocar, type Fila, medir, prepararCarrera } from './carrera'
import { useLargos } from './useLargos'
import './clasificacion.css'

interface Props {
  /** Personas o, con `equipos`, equipos. */
  filas: EntradaMarcador[]
  /**
   * Each team is matched by comparing its id with the participanteId of an entry, so team entries
   * must carry the team's id there.
   */
  equipos?: Equipo[]
  /** El marcador de la pregunta anterior, mientras las filas van de aquellos puestos a estos. */
  antes?: EntradaMarcador[]
  /** Lo que ocupa, en partes del ancho del lienzo. */
  alto: number
}

/** Cada fila mide lo que sus puntos frente a los de quien va delante; quien va en cabeza tiene un trono. */
export function Clasificacion({ filas, equipos, antes, alto }: Props) {
  // The memo depends on the identity of both arrays: a parent that builds new ones on each render
  // makes it compute the race again.
  const carrera = useMemo(() => prepararCarrera(filas, antes), [filas, antes])
  // El trono es de una persona: los equipos ya llevan su color.
  const lideres = equipos ? 0 : carrera.lideres
  const medidas = medir(filas.length, lideres === 1, alto)
  const { centro, trono } = medidas
  // Accepts undefined because the search for the row that came from place 0 may find none; it then
  // counts as having gained nothing.
  const ganado = (f?: Fila) => (f ? f.entrada.puntos - f.desde : 0)
  // The 1 avoids dividing by zero when nobody gains, and gives a value for an empty list. With
  // gains of 300 and 600, --gana is 0.5 and 1, and the first figure stops halfway through the run.
  const masGanado = Math.max(1, ...carrera.filas.map(ganado))
  const lista = useLargos(carrera.filas)
  // The throne starts half its height above the centre of the first row and reaches the last of
  // the leaders: with three it measures centro(2) - centro(0) + trono. Its --trono-gana follows
  // the row that was in front before, not the one that leads now.
  const estilo = {
    '--alto': `${medidas.alto}cqw`,
    '--letra': `${medidas.letra}cqw`,
    '--letra-lider': `${medidas.letraLider}cqw`,
    '--lideres': lideres,
    '--trono-y': `${centro(0) - trono / 2}cqw`,
    '--trono': `${centro(Math.max(0, lideres - 1)) - centro(0) + trono}cqw`,
    '--trono-gana': ganado(carrera.filas.find(f => f.venia === 0)) / masGanado,
    height: `${alto}cqw`,
  }
  // The `|| undefined` makes React leave the attribute out; a plain false would be written as
  // "false" and would still match a selector that only asks whether it is there.
  return (
    <div
      ref={lista}
      className="clasificacion"
      data-cabeza={lideres > 1 ? 'empate' : undefined}
      data-empatan={lideres > 1 && lideres === filas.length ? 'todos' : undefined}
      data-primera={carrera.primera || undefined}
      data-vacante={!carrera.reinaba || undefined}
      style={estilo as CSSProperties}
    >
      {lideres > 0 && (
        <div className="marcador-trono" aria-hidden="true">
          <div>
            <i />
          </div>
          <div>
            <i />
          </div>
        </div>
      )}
      <ol aria-label={equipos && 'Equipos'}>
        {carrera.filas.map(f => (
          <FilaClasificacion
            key={f.entrada.participanteId}
            fila={f}
            colocada={colocar(f, carrera, lideres, medidas)}
            equipo={equipos?.find(e => e.id === f.entrada.participanteId)}
            masGanado={masGanado}
            conCambio={!carrera.primera && !f.sale}
          />
        ))}
      </ol>
    </div>
  )
}

interface PropsFila {
  fila: Fila
  colocada: ReturnType<typeof colocar>
  equipo?: Equipo
  masGanado: number
  /**
   * False on the first ranking, where there is nothing to compare with, and for a row that is
   * leaving.
   */
  conCambio: boolean
}

/**
 * A row that leaves is still drawn, but without its place number and hidden from screen readers.
 */
function FilaClasificacion({ fila, colocada, equipo, masGanado, conCambio }: PropsFila) {
  const { entrada: e, desde, sitio, sale } = fila
  const { queda, viene, pie, marcas } = colocada
  // Joins the marks from colocar with the team one, and keeps as class names just the keys whose
  // value is true.
  const clases = Object.entries({ ...marcas, 'fila-equipo': equipo !== undefined })
  const estilo = {
    '--sitio': queda,
    '--viene': viene,
    '--pie': pie,
    '--orden': sitio,
    '--gana': (e.puntos - desde) / masGanado,
    '--ficha': equipo && fondoEquipo(equipo),
  }
  return (
    <li
      className={clases.flatMap(([clase, si]) => (si ? clase : [])).join(' ')}
      aria-hidden={sale || undefined}
      style={estilo as CSSProperties}
    >
      {!sale && <span className="marcador-puesto">{puestoPorPuntos(e)}</span>}
      <div className="marcador-fila">
        <p>
          {equipo ? <FormaEquipo equipo={equipo} /> : <Cara persona={e} />}
          <span className="marcador-apodo">{e.apodo}</span>
          {conCambio && <Cambio puestos={e.cambio} />}
        </p>
        <div>
          <div className="marcador-barra">
            <b>
              <CifraQueCorre desde={desde} hasta={e.puntos} gana={masGanado} />
            </b>
          </div>
        </div>
      </div>
    </li>
  )
}

function Cambio({ puestos }: { puestos: number }) {
  // Zero means the place is unchanged and draws nothing. Positive is up: 2 gives an up arrow and a
  // 2, and -1 a down arrow and a 1, with the direction also in words for screen readers.
  if (!puestos) return null
  const sube = puestos > 0
  const Flecha = sube ? ArrowUp : ArrowDown
  return (
    <span className="marcador-cambio" data-sube={sube || undefined}>
      <Flecha strokeWidth={2.25} aria-hidden="true" />
      <span className="sr-only">{sube ? 'Sube' : 'Baja'} </span>
      {Math.abs(puestos)}
    </span>
  )
}
