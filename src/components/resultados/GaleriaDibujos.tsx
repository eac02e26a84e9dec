import type { DibujoResultado } from '#shared/resultados'
import { AvisoVacio } from './AvisoVacio'
import { Barra } from './Barra'
import { contar, porcentaje, suma } from './cifras'
import { cuantos } from './galeria'
import type { TemaResultado } from './tema'
import './resultados.css'
import './imagenes.css'

/** Todos los dibujos de la sala, con sus votos si se votan. */
export function GaleriaDibujos({ dibujos, tema }: { dibujos: DibujoResultado[]; tema: TemaResultado }) {
  if (!dibujos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay dibujos. Llegarán desde los móviles." />
  const total = suma(dibujos.map(d => d.votos))
  const masVotos = Math.max(1, ...dibujos.map(d => d.votos))
  return (
    <ol
      aria-label={`${contar(dibujos.length, 'dibujo')}, ${contar(total, 'voto')}`}
      className="galeria"
      data-cuantos={cuantos(dibujos.length)}
    >
      {dibujos.map(({ id, imagen, apodo, votos }, i) => (
        <li key={id} className="hoja-dibujo">
          <img
            src={imagen}
            alt={`Dibujo n.º ${i + 1}, ${contar(votos, 'voto')}${apodo ? `, de ${apodo}` : ''}`}
          />
          <p>
            <span>n.º {i + 1}</span>
            {apodo && <span className="truncate">{apodo}</span>}
            <span>
              {contar(votos, 'voto')} · {porcentaje(votos, total)}%
            </span>
          </p>
          <Barra
            parte={votos / masVotos}
            color="var(--color-chicle)"
            tema={tema}
            className="hoja-votos"
            suelta
          />
        </li>
      ))}
    </ol>
  )
}
