/*
 * Draws the ranking shown between questions. A game with its own board takes over the whole
 * screen; otherwise teams fill it with a short personal list beside them, or, without teams,
 * people get rows whose width follows their points. The earlier ranking, when given, is the
 * starting point from which rows move and points count up. Just before a party podium the top
 * three places are held back.
 */
import { ArrowDown, ArrowUp } from 'lucide-react'
import { type CSSProperties, useState } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe } from '@/components/comun/ambiente'
import { ContadorAnimado } from '@/components/resultados/animacion'
import { formatearNumero } from '@/components/resultados/cifras'
import { seVeEnMarcador, VistaModoEscenario } from '../modos/VistaModoEscenario'
import { FilasEquipos } from './equipos'
import { Lienzo } from './Lienzo'
import { Cara } from './personas'
import { useAdelantos } from './useAdelantos'
import './marcador.css'

const FILAS = 8
/**
 * Rows shown under the held-back places: without ties, positions 4 to 9.
 */
const FILAS_EN_VILO = 6
const FILAS_AL_LADO = 5

interface Props {
  vista: VistaPresentador
  /** El de la pregunta anterior: las filas van de aquellos puestos a estos. */
  antes?: EntradaMarcador[]
}

/** La clasificación entre preguntas. Con equipos, las personas van al lado. */
export function PantallaMarcador({ vista, antes }: Props) {
  const { marcador, marcadorEquipos, juego } = vista
  // The mode's board replaces the visible ranking, and the points remain in a list for screen
  // readers.
  if (seVeEnMarcador(juego)) return <MarcadorDeModo vista={vista} />
  // This is false when there are no teams, which selects the personal rows further down.
  const equipos = marcadorEquipos.length > 0 && <FilasEquipos filas={marcadorEquipos} />
  // Tras este marcador viene el podio: quién sube a él no se dice todavía.
  const enVilo = vista.siguiente?.nombre === 'Podio' && ambienteDe(vista.presentacion) === 'fiesta'
  // Filtering goes by position, not by index, so people tied on third place are all withheld. In
  // that case the rows also get no earlier ranking.
  const filas = enVilo
    ? marcador.filter(f => f.posicion > 3).slice(0, FILAS_EN_VILO)
    : marcador.slice(0, FILAS)
  return (
    <Lienzo vista={vista} pie>
      <div className="escenario-columna marcador" style={{ '--filas': filas.length } as CSSProperties}>
        <h1 className="titulo-proyectado text-proyector-titulo-m">Marcador</h1>
        {equipos ? (
          <div className="marcador-partido">
            {equipos}
            <aside>
              <Mejores filas={marcador.slice(0, FILAS_AL_LADO)} />
            </aside>
          </div>
        ) : (
          <>
            {enVilo && <EnVilo />}
            <FilasMarcador filas={filas} antes={enVilo ? undefined : antes} />
          </>
        )}
      </div>
    </Lienzo>
  )
}

/** Quien juega a otra cosa ve su tablero; los puntos, quien lo escucha. */
const MarcadorDeModo = ({ vista }: { vista: VistaPresentador }) => (
  <Lienzo vista={vista} pie>
    <VistaModoEscenario juego={vista.juego} vista={vista} />
    <aside className="sr-only">
      <Mejores filas={vista.marcador.slice(0, FILAS)} />
      {vista.marcadorEquipos.length > 0 && <FilasEquipos filas={vista.marcadorEquipos} />}
    </aside>
  </Lienzo>
)

const EnVilo = () => (
  <p className="marcador-en-vilo pegatina-foco">
    ¿Quién gana?
    <span aria-hidden="true">
      <b>1</b>
      <b>2</b>
      <b>3</b>
    </span>
  </p>
)

/** Cada fila mide lo que sus puntos frente a los de quien va delante. */
function FilasMarcador({ filas, antes }: { filas: EntradaMarcador[]; antes?: EntradaMarcador[] }) {
  const lista = useAdelantos(filas, antes)
  // In suspense the first row is not in position 1, so nobody is highlighted even though the
  // widths still take that row as their measure.
  const [primera, segunda] = filas
  // Widths assume the first row has the most points. With 1000 in front, 500 points give 18 + 82 ×
  // 0.5 = 59%, and zero points still keep 18%. If the best is 0, the division is skipped and all
  // rows get 18%.
  const mejor = primera?.puntos ?? 0
  // Con un empate en cabeza nadie destaca.
  const lider = mejor > 0 && primera?.posicion === 1 && segunda?.posicion !== 1 ? primera : undefined
  return (
    <ol ref={lista} className="marcador-filas">
      {filas.map(f => (
        <li
          key={f.participanteId}
          className={f === lider ? 'pegatina-foco' : ''}
          style={{ width: `${18 + 82 * (mejor > 0 ? f.puntos / mejor : 0)}%` }}
        >
          <span className="marcador-puesto">{f.posicion}</span>
          <Cara persona={f} />
          <span className="marcador-apodo">{f.apodo}</span>
          <Cambio puestos={f.cambio} />
          <b>
            <Puntos entrada={f} antes={antes?.find(a => a.participanteId === f.participanteId)} />
          </b>
        </li>
      ))}
    </ol>
  )
}

/** Suben con su barra, desde los que tenía. */
function Puntos({ entrada, antes }: { entrada: EntradaMarcador; antes?: EntradaMarcador }) {
  // State keeps the points from the first render, so later changes to the earlier ranking don't
  // move the starting number. Someone without an earlier entry gets a plain figure, while a start
  // of 0 still counts up.
  const [desde] = useState(antes?.puntos)
  if (desde === undefined) return formatearNumero(entrada.puntos)
  return <ContadorAnimado valor={entrada.puntos} desde={desde} tarda={700} />
}

const Mejores = ({ filas }: { filas: EntradaMarcador[] }) => (
  <ol className="marcador-mejores" aria-label="Personas con más puntos">
    {filas.map(f => (
      <li key={f.participanteId}>
        <span>{f.posicion}</span>
        <Cara persona={f} />
        <span className="min-w-0 flex-1 truncate">{f.apodo}</span>
        <b>{formatearNumero(f.puntos)}</b>
      </li>
    ))}
  </ol>
)

function Cambio({ puestos }: { puestos: number }) {
  // No movement still returns an empty span, so the row keeps the same number of cells.
  if (!puestos) return <span />
  // Positive means up: 2 reads "Sube 2" and -3 reads "Baja 3", with the sign carried by the word
  // and the arrow.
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
