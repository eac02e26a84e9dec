import type { DibujoResultado } from '#shared/resultados'
import { AvisoVacio } from './AvisoVacio'
import { Barra } from './Barra'
import { contar, porcentaje, suma } from './cifras'
import { medidasGaleria } from './galeria'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

/** Todos los dibujos de la sala, con sus votos si se votan. */
export function GaleriaDibujos({ dibujos, tema }: { dibujos: DibujoResultado[]; tema: TemaResultado }) {
  if (!dibujos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay dibujos. Llegarán desde los móviles." />
  const estilo = ESTILOS_RESULTADO[tema]
  const total = suma(dibujos.map(d => d.votos))
  const masVotos = Math.max(1, ...dibujos.map(d => d.votos))
  return (
    <ol
      aria-label={`${contar(dibujos.length, 'dibujo')}, ${contar(total, 'voto')}`}
      className="galeria"
      {...medidasGaleria(dibujos.length, 1, 0.42)}
    >
      {dibujos.map(({ id, imagen, apodo, votos }, i) => (
        <li key={id} className={`overflow-clip rounded-boton ${estilo.tarjeta} ${estilo.texto}`}>
          <div className="relative">
            <img
              src={imagen}
              alt={`Dibujo n.º ${i + 1}, ${contar(votos, 'voto')}${apodo ? `, de ${apodo}` : ''}`}
              className="aspect-4/3 w-full bg-papel object-contain"
            />
            <span className="absolute top-1.5 left-1.5 rounded-full bg-tinta px-2 font-display text-papel text-xs">
              n.º {i + 1}
            </span>
          </div>
          <p className="galeria-pie">
            {apodo && <span className="truncate">{apodo}</span>}
            <span>
              {contar(votos, 'voto')}
              <span className={estilo.suave}> · {porcentaje(votos, total)}%</span>
            </span>
          </p>
          <Barra
            parte={votos / masVotos}
            color="var(--color-chicle-claro)"
            tema={tema}
            className="galeria-barra"
          />
        </li>
      ))}
    </ol>
  )
}
