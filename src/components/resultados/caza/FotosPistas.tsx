/*
 * Lists the approved photos of a clue search as small stamped prints, each captioned with its
 * clue.
 */
import type { FotoPista } from '#shared/resultados'
import { contar } from '../cifras'
import { FotoPolaroid } from './FotoPolaroid'

/** Las fotos con que se han conseguido pistas. */
export function FotosPistas({ fotos }: { fotos: FotoPista[] }) {
  // Numbers are given after filtering, so the spoken labels have no gaps: if the second of three
  // photos is not approved, the third becomes number 2.
  const aprobadas = fotos.filter(f => f.estado === 'aprobada').map((f, i) => ({ ...f, n: i + 1 }))
  if (!aprobadas.length) return null
  return (
    <ul aria-label={contar(aprobadas.length, 'foto de pistas', 'fotos de pistas')} className="fotos-pistas">
      {aprobadas.map(f => (
        <li key={f.id}>
          <FotoPolaroid
            {...f}
            alt={`Foto n.º ${f.n}: ${f.pista}${f.apodo && `, de ${f.apodo}`}`}
            pie={f.pista}
            sello="conseguido"
            tamano="sm"
          />
        </li>
      ))}
    </ul>
  )
}
