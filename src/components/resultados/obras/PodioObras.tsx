import type { CSSProperties } from 'react'
import { puestos } from '#shared/puestos'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { FICHAS_PUESTO } from '@/components/ui/paleta'
import { masVotadas } from '../cifras'
import { DORSOS, dorso } from './dorso'
import { Firma } from './Firma'
import { type Obra, Obras } from './Obras'
import './obras.css'
import './espectaculo.css'

interface Props {
  obras: Obra[]
  clase: 'dibujo' | 'foto'
  etiqueta: string
}

/** Lo que ocupa una obra en cada escalón, entre el alto del podio, y lo que caben en total. */
const ANCHOS = [0.62, 0.43, 0.38]
const CABE = 2.1
/** Si ocupan más, a las demás no les queda sitio. */
const CON_PARED = 1.7
const EN_EL_PODIO = 5
const EN_LA_PARED = 12

/** Un escalón por puesto. Los de abajo que no caben se quedan en la pared. */
function subir(obras: Obra[]): [puesto: number, obras: Obra[]][] {
  const votadas = puestos(
    obras.filter(o => o.votos > 0),
    o => -o.votos,
  )
  const escalones: [number, Obra[]][] = []
  let suben = 0
  for (const puesto of [1, 2, 3]) {
    const suyas = votadas.filter(([, p]) => p === puesto).map(([o]) => o)
    suben += suyas.length
    if (suyas.length && (puesto === 1 || suben <= EN_EL_PODIO)) escalones.push([puesto, suyas])
  }
  return escalones
}

/** Las más votadas, y las que les siguen, en la pared. */
export function PodioObras({ obras, clase, etiqueta }: Props) {
  const escalones = subir(obras)
  const suben = escalones.flatMap(([, suyas]) => suyas)
  if (suben.length > EN_EL_PODIO) return <Obras obras={suben} clase={clase} etiqueta={etiqueta} />
  const ocupan = escalones.reduce(
    (suma, [puesto, { length }]) => suma + length * (ANCHOS[puesto - 1] ?? 0),
    0,
  )
  const resto = ocupan > CON_PARED ? [] : masVotadas(obras.filter(o => !suben.includes(o)))
  /** Lo que ocupan las demás: una o dos van en una columna; más, en tres o cuatro. */
  const pared = resto.length > 2 ? 0.67 : resto.length && 0.2
  return (
    <>
      {/* Fuera del podio: llenan la pared entera, por detrás de todo */}
      {escalones.map(([puesto]) => (
        <i key={puesto} className="luz-obra" data-puesto={puesto} data-ficha={FICHAS_PUESTO[puesto - 1]} />
      ))}
      <div
        className="podio-obras"
        data-clase={clase}
        style={{ ...DORSOS, '--ocupan': Math.min(CABE, ocupan + pared) } as CSSProperties}
      >
        <ol aria-label={etiqueta}>
          {escalones.map(([puesto, suyas]) => (
            <li
              key={puesto}
              data-puesto={puesto}
              data-ficha={FICHAS_PUESTO[puesto - 1]}
              style={
                {
                  ...dorso(FICHAS_PUESTO[puesto - 1] as number),
                  '--ancho': (ANCHOS[puesto - 1] ?? 0) * Math.min(1, CABE / ocupan),
                } as CSSProperties
              }
            >
              <div>
                {suyas.map(obra => (
                  <figure key={obra.id} className="obra">
                    <img src={obra.imagen} alt={obra.alt} />
                    {obra.autor && (
                      <figcaption aria-hidden="true">
                        <Firma autor={obra.autor} avatar={obra.avatar} />
                      </figcaption>
                    )}
                    <span className="obra-votos" aria-hidden="true">
                      ♥ {obra.votos}
                    </span>
                  </figure>
                ))}
              </div>
              <p>
                <MedallaPuesto puesto={puesto} />
                <b aria-hidden="true">{puesto}</b>
                <span className="sr-only">{puesto}.º puesto</span>
              </p>
            </li>
          ))}
        </ol>
        {resto.length > 0 && (
          <ul aria-label="Las demás">
            {resto.slice(0, EN_LA_PARED).map(({ id, imagen, alt, votos }, i) => (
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
