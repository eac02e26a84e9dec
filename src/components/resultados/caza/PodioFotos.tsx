/*
 * Builds the podium from the approved photos that have votes, as chosen and ranked by
 * fotosDelPodio. The winner stands in the middle with a larger print, and the place of each step
 * is also given as hidden text for screen readers.
 */
import type { FotoResultado } from '#shared/resultados'
import { numeradas } from '@/components/comun/numeradas'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { AvisoVacio } from '../AvisoVacio'
import type { TemaResultado } from '../tema'
import { FotoPolaroid } from './FotoPolaroid'
import { fotosDelPodio, textoFoto } from './fotos'

/** Las tres fotos más votadas, cada una en el escalón de su puesto: segunda, primera y tercera. */
export function PodioFotos({ fotos, tema }: { fotos: FotoResultado[]; tema: TemaResultado }) {
  const votadas = fotosDelPodio(numeradas(fotos))
  if (!votadas.length) return <AvisoVacio tema={tema} texto="Aún no hay votos." />
  return (
    <ol aria-label="Las 3 fotos más votadas" className="podio-fotos">
      {[1, 0, 2].map(i => {
        // The order 1, 0, 2 is the left-to-right layout. With a single voted photo, positions 1
        // and 2 fall back to an empty pair, foto is undefined and those steps are skipped.
        const [foto, puesto = 1] = votadas[i] ?? []
        return (
          foto && (
            <li key={foto.id} data-puesto={puesto}>
              <FotoPolaroid
                {...foto}
                alt={textoFoto(foto, true)}
                destacada={puesto === 1}
                tamano={puesto === 1 ? 'lg' : 'md'}
              />
              <span className="escalon">
                <MedallaPuesto puesto={puesto} />
                <b aria-hidden="true">{puesto}</b>
                <span className="sr-only">{puesto}.º puesto</span>
              </span>
            </li>
          )
        )
      })}
    </ol>
  )
}
