import type { CSSProperties } from 'react'
import { puestos } from '#shared/puestos'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { masVotadas } from '../cifras'
import { DORSOS, dorso } from './dorso'
import { Firma } from './Firma'
import type { Obra } from './Obras'
import './obras.css'
import './espectaculo.css'

interface Props {
  obras: Obra[]
  clase: 'dibujo' | 'foto'
  etiqueta: string
}

/** El color de cada puesto es el de su ficha. */
const FICHA = [5, 3, 4]
const EN_LA_PARED = 12

/** Las tres más votadas, cada una en su escalón, y las que les siguen, en la pared. */
export function PodioObras({ obras, clase, etiqueta }: Props) {
  const porVotos = masVotadas(obras)
  const podio = porVotos.filter(o => o.votos > 0).slice(0, 3)
  // Dos dibujos con los mismos votos comparten puesto; de dos fotos, gana la que llegó antes.
  const numeros = clase === 'dibujo' ? puestos(podio, o => -o.votos).map(([, n]) => n) : [1, 2, 3]
  const resto = porVotos.slice(podio.length, podio.length + EN_LA_PARED)
  return (
    <>
      {/* Fuera del podio: llenan la pared entera, por detrás de todo */}
      {podio.map(({ id }, i) => (
        <i key={id} className="luz-obra" data-puesto={i + 1} data-ficha={FICHA[i]} />
      ))}
      <div className="podio-obras" data-clase={clase} style={DORSOS as CSSProperties}>
        <ol aria-label={etiqueta}>
          {podio.map((obra, i) => (
            <li
              key={obra.id}
              data-puesto={i + 1}
              data-ficha={FICHA[i]}
              style={dorso(FICHA[i] as number) as CSSProperties}
            >
              <figure className="obra">
                <img src={obra.imagen} alt={obra.alt} />
                {obra.autor && (
                  <figcaption aria-hidden="true">
                    <Firma autor={obra.autor} avatar={obra.avatar} />
                  </figcaption>
                )}
              </figure>
              <span className="obra-votos" aria-hidden="true">
                ♥ {obra.votos}
              </span>
              <p>
                <MedallaPuesto puesto={numeros[i] as number} />
                <b aria-hidden="true">{numeros[i]}</b>
                <span className="sr-only">{numeros[i]}.º puesto</span>
              </p>
            </li>
          ))}
        </ol>
        {resto.length > 0 && (
          <ul aria-label="Las demás">
            {resto.map(({ id, imagen, alt, votos }, i) => (
              <li key={id} className="obra" style={{ '--i': i } as CSSProperties}>
                <img src={imagen} alt={alt} />
                {votos > 0 && (
                  <span className="obra-votos" aria-hidden="true">
                    ♥ {votos}
                  </span>
                )}
              </li>
            ))}
          </ul>
        )}
      </div>
    </>
  )
}
