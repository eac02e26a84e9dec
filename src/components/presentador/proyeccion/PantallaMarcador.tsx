import { ArrowDown, ArrowUp } from 'lucide-react'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { Lienzo } from './Lienzo'
import { Cara } from './personas'

const FILAS = 8

/** La clasificación entre preguntas. */
export function PantallaMarcador({ vista }: { vista: VistaPresentador }) {
  const { marcador } = vista
  return (
    <Lienzo vista={vista} pie>
      <div className="escenario-columna marcador">
        <h1 className="titulo-proyectado text-proyector-titulo-m">Marcador</h1>
        <FilasMarcador filas={marcador.slice(0, FILAS)} />
      </div>
    </Lienzo>
  )
}

/** Cada fila mide lo que sus puntos frente a los de quien va delante. */
function FilasMarcador({ filas }: { filas: EntradaMarcador[] }) {
  const mejor = filas[0]?.puntos ?? 0
  return (
    <ol className="marcador-filas">
      {filas.map(f => (
        <li
          key={f.participanteId}
          data-primera={(f.posicion === 1 && f.puntos > 0) || undefined}
          style={{ width: `${18 + 82 * (mejor > 0 ? f.puntos / mejor : 0)}%` }}
        >
          <span className="marcador-puesto">{f.posicion}</span>
          <Cara persona={f} />
          <span className="marcador-apodo">{f.apodo}</span>
          <Cambio puestos={f.cambio} />
          <b>{f.puntos}</b>
        </li>
      ))}
    </ol>
  )
}

function Cambio({ puestos }: { puestos: number }) {
  if (!puestos) return <span />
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
