/*
 * Shows the approved photos as a grid of prints, sorted by votes once voting counts and left in
 * their given order otherwise. The same conVotos flag decides the order, the badge, the spoken
 * votes and the highlight, so these cannot disagree.
 */
import type { DiapositivaFoto } from '#shared/diapositivas'
import type { EtapaFoto, FotoResultado } from '#shared/resultados'
import { numeradas } from '@/components/comun/numeradas'
import { AvisoVacio } from '../AvisoVacio'
import { contar, masVotadas } from '../cifras'
import { cuantos } from '../galeria'
import type { TemaResultado } from '../tema'
import { FotoPolaroid } from './FotoPolaroid'
import { textoFoto } from './fotos'
import '../resultados.css'
import '../imagenes.css'

interface Props {
  fotos: FotoResultado[]
  tema: TemaResultado
  ganar: DiapositivaFoto['ganar']
  etapa: EtapaFoto
}

/** Las fotos de la sala; si se votan, de más a menos. */
export function RejillaFotos({ fotos, tema, ganar, etapa }: Props) {
  const conVotos = ganar === 'votos' && etapa !== 'subiendo'
  // Numbering comes before the filter, so a photo that is not approved leaves a gap instead of
  // renumbering those after it.
  const validas = numeradas(fotos).filter(f => f.estado === 'aprobada')
  const visibles = conVotos ? masVotadas(validas) : validas
  // On an empty list this is -Infinity, which is never used because the next line returns. Leaders
  // that tie are all highlighted.
  const masVotos = Math.max(...validas.map(f => f.votos))
  if (!visibles.length) return <AvisoVacio tema={tema} texto="Esta vez no hay fotos." />
  return (
    <ul
      aria-label={contar(visibles.length, 'foto')}
      className="galeria fotos"
      data-cuantos={cuantos(visibles.length)}
    >
      {visibles.map(f => (
        <li key={f.id}>
          <FotoPolaroid
            {...f}
            alt={textoFoto(f, conVotos)}
            sello={ganar === 'validacion' && f.estado === 'aprobada' ? 'conseguido' : undefined}
            votos={conVotos ? f.votos : undefined}
            destacada={conVotos && f.votos > 0 && f.votos === masVotos}
            tamano={visibles.length <= 3 ? 'md' : 'sm'}
          />
        </li>
      ))}
    </ul>
  )
}
