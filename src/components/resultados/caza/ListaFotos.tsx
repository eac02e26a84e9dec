/*
 * Lists photos as text, with the author or, failing that, the photo number, and the votes when
 * conVotos is set.
 */
import type { FotoResultado } from '#shared/resultados'
import { numeradas } from '@/components/comun/numeradas'
import { contar, masVotadas } from '../cifras'
import './caza.css'

/** De una caza de la que no quedan las imágenes: quién hizo cada foto y, si se votaron, cuánto gustó. */
export function ListaFotos({ fotos, conVotos }: { fotos: FotoResultado[]; conVotos: boolean }) {
  // Numbering comes before sorting, so an anonymous photo keeps its number wherever its votes put
  // it.
  const todas = numeradas(fotos)
  // Photos tied at this maximum are all marked as winners, but a maximum of 0 marks none.
  const masVotos = Math.max(...fotos.map(f => f.votos))
  return (
    <ul aria-label={contar(fotos.length, 'foto')} className="lista-fotos">
      {(conVotos ? masVotadas(todas) : todas).map(f => (
        <li key={f.id} data-ganadora={(conVotos && f.votos > 0 && f.votos === masVotos) || undefined}>
          <span className="wrap-anywhere">
            {f.apodo ? `${f.avatar ?? ''} ${f.apodo}` : `Foto n.º ${f.numero}`}
          </span>
          {conVotos && (
            <span className="whitespace-nowrap">
              <span aria-hidden="true">♥ {f.votos}</span>
              <span className="sr-only">{contar(f.votos, 'voto')}</span>
            </span>
          )}
        </li>
      ))}
    </ul>
  )
}
