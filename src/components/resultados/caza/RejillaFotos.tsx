import type { DiapositivaFoto } from '#shared/diapositivas'
import type { EtapaFoto, FotoResultado } from '#shared/resultados'
import { AvisoVacio } from '../AvisoVacio'
import { contar } from '../cifras'
import { medidasGaleria } from '../galeria'
import type { TemaResultado } from '../tema'
import { FotoPolaroid } from './FotoPolaroid'
import { masVotadas, numerosFotos, textoFoto } from './fotos'
import '../resultados.css'
import '../imagenes.css'

interface Props {
  fotos: FotoResultado[]
  tema: TemaResultado
  ganar: DiapositivaFoto['ganar']
  etapa: EtapaFoto
  ocultarPendientes?: boolean
  max?: number
  /** Las que ya se ven en otro sitio. */
  menos?: FotoResultado[]
  /** Las partes del lienzo que ocupa. */
  ancho?: number
}

/** Las fotos de la sala; si se votan, de más a menos. */
export function RejillaFotos({
  fotos,
  tema,
  ganar,
  etapa,
  ocultarPendientes,
  max,
  menos,
  ancho = 92,
}: Props) {
  const conVotos = ganar === 'votos' && etapa !== 'subiendo'
  const numeros = numerosFotos(fotos)
  const validas = fotos.filter(
    f => f.estado !== 'rechazada' && !(ocultarPendientes && f.estado === 'pendiente'),
  )
  const visibles = (conVotos ? masVotadas(validas) : validas).slice(0, max).filter(f => !menos?.includes(f))
  const masVotos = Math.max(...validas.map(f => f.votos))
  if (!visibles.length)
    return <AvisoVacio tema={tema} texto="Aún no hay fotos. Llegarán desde los móviles." />
  return (
    <ul
      aria-label={contar(visibles.length, 'foto')}
      className="galeria fotos"
      {...medidasGaleria(visibles.length, conVotos ? 1.1 : 1.35, 37 / ancho, ancho)}
    >
      {visibles.map(f => (
        <li key={f.id}>
          <FotoPolaroid
            id={f.id}
            imagen={f.imagen}
            alt={textoFoto(f, numeros.get(f.id), conVotos)}
            nombre={f.apodo}
            avatar={f.avatar}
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
