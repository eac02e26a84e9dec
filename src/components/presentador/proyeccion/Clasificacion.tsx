/*
 * Draws a ranking of people or teams as a list whose rows can travel from their previous places.
 * `prepararCarrera` joins the current and earlier scores into rows, `medir` gives the sizes and
 * centres, and `filaDe` turns each row into class names and custom properties for the stylesheet.
 * The throne is a separate element behind the same measurements, drawn only when people lead.
 */
import { ArrowDown, ArrowUp } from 'lucide-react'
import { type CSSProperties, useMemo } from 'react'
import type { EntradaMarcador, Equipo } from '#shared/puntuacion'
import { formatearNumero } from '@/components/resultados/cifras'
import { CifraQueCorre } from './CifraQueCorre'
import { type Fila, medir, prepararCarrera } from './carrera'
import { FormaEquipo, fondoEquipo } from './equipos'
import { Cara } from './personas'
import { useLargos } from './useLargos'
import './clasificacion.css'

interface Props {
  /** Personas o, con `equipos`, equipos. */
  filas: EntradaMarcador[]
  /**
   * Its presence alone switches to team mode, which removes the throne and labels the list.
   */
  equipos?: Equipo[]
  /** El marcador de la pregunta anterior, mientras las filas van de aquellos puestos a estos. */
  antes?: EntradaMarcador[]
  /** Lo que ocupa, en partes del ancho del lienzo. */
  alto?: number
}

/** Cada fila mide lo que sus puntos frente a los de quien va delante; quien va en cabeza tiene un trono. */
export function Clasificacion({ filas, equipos, antes, alto }: Props) {
  // Recomputed only when either array changes identity, so callers should keep the same arrays
  // between renders.
  const carrera = useMemo(() => prepararCarrera(filas, antes), [filas, antes])
  const { reinaba, primera } = carrera
  // El trono es de una persona: los equipos ya llevan su color.
  const lideres = equipos ? 0 : carrera.lideres
  // Only a sole leader counts here. A tie still draws the throne element, stretched over the tied
  // rows.
  const conTrono = lideres === 1
  const medidas = medir(filas.length, conTrono, alto)
  const { centro, igual } = medidas
  // The largest gain of any row, used to scale the others: gains of 300, 150 and 0 become 1, 0.5
  // and 0. The floor of 1 avoids dividing by zero when nobody scores or the list is empty.
  const gana = Math.max(1, ...carrera.filas.map(f => f.entrada.puntos - f.desde))
  const lista = useLargos(carrera.filas)

  const filaDe = (f: Fila) => {
    const { entrada: e, venia } = f
    // In team mode `participanteId` carries the team's id, which is why it is compared with
    // `x.id`.
    const equipo = equipos?.find(x => x.id === e.participanteId)
    const manda = !f.sale && f.sitio < lideres
    // Whoever held first place alone and no longer leads. It needs a new sole leader, so a tie at
    // the top dethrones nobody.
    const destronada = conTrono && reinaba && venia === 0 && !manda
    // Del trono nadie se va tapado: baja hasta salir de la lista.
    const sitio = destronada && f.sale ? filas.length : f.sitio
    const queda = centro(sitio)
    // A newcomer has no earlier place and starts one position past the last row: with five rows,
    // at index 5 when the last is 4.
    const salia = venia === undefined ? centro(filas.length) : primera ? igual(venia) : centro(venia)
    // The keys become the class names of the row, so renaming one means changing the stylesheet
    // too.
    const marcas = {
      lider: manda,
      sigue: manda && conTrono && reinaba && venia === 0,
      suma: e.puntos > f.desde,
      nueva: venia === undefined,
      sale: f.sale && !destronada,
      adelanta: !f.sale && (venia === undefined || f.sitio < venia),
      destronada,
      'de-equipo': equipo !== undefined,
    }
    // `--viene` is the distance from the resting place back to the start, so it is zero for a row
    // that doesn't move.
    const estilo = {
      '--sitio': queda,
      '--viene': salia - queda,
      '--pie': centro(Math.min(1, filas.length - 1)) - queda,
      '--orden': f.sitio,
      '--gana': (e.puntos - f.desde) / gana,
      '--ficha': equipo && fondoEquipo(equipo),
    }
    return (
      <li
        key={e.participanteId}
        className={Object.entries(marcas)
          .flatMap(([marca, si]) => (si ? marca : []))
          .join(' ')}
        aria-hidden={f.sale || undefined}
        style={estilo as CSSProperties}
      >
        {!f.sale && <span className="marcador-puesto">{e.posicion}</span>}
        <div className="marcador-fila">
          <p>
            {equipo ? <FormaEquipo equipo={equipo} /> : <Cara persona={e} />}
            <span>{e.apodo}</span>
            {!primera && !f.sale && <Cambio puestos={e.cambio} />}
          </p>
          <div>
            <div className="marcador-barra">
              <b>
                {f.desde === e.puntos ? (
                  formatearNumero(e.puntos)
                ) : (
                  <CifraQueCorre desde={f.desde} hasta={e.puntos} gana={gana} />
                )}
              </b>
            </div>
          </div>
        </div>
      </li>
    )
  }

  // The throne runs from half its height above the first centre to half below the last leader's.
  // `Math.max(0, lideres - 1)` avoids asking for position -1 when nobody leads. `--trono-gana`
  // follows the row that came from first place, and is 0 if there is none.
  const estilo = {
    '--alto': `${medidas.alto}cqw`,
    '--letra': `${medidas.letra}cqw`,
    '--letra-lider': `${medidas.letraLider}cqw`,
    '--trono-y': `${centro(0) - medidas.trono / 2}cqw`,
    '--trono': `${centro(Math.max(0, lideres - 1)) - centro(0) + medidas.trono}cqw`,
    '--lideres': lideres,
    '--trono-gana':
      Math.max(0, ...carrera.filas.flatMap(f => (f.venia === 0 ? f.entrada.puntos - f.desde : []))) / gana,
    height: alto && `${alto}cqw`,
  }
  // The `data-` values fall back to undefined so that the attribute disappears instead of reading
  // "false".
  return (
    <div
      ref={lista}
      className="clasificacion"
      data-cabeza={lideres > 1 ? 'empate' : undefined}
      data-empatan={lideres > 1 && lideres === filas.length ? 'todos' : undefined}
      data-primera={primera || undefined}
      data-vacante={!reinaba || undefined}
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
      <ol aria-label={equipos && 'Equipos'}>{carrera.filas.map(filaDe)}</ol>
    </div>
  )
}

function Cambio({ puestos }: { puestos: number }) {
  // Zero places moved draws nothing; otherwise the sign picks the arrow and the spoken word, and
  // the number is shown without it.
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
