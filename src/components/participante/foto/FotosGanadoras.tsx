/*
 * Shows the room's photos in a grid once uploading and voting are over. With votes they are
 * ranked, with place and count under each one; without votes it is a plain gallery and the heading
 * is left to screen readers.
 */
import { puestos } from '#shared/puestos'
import type { FotoResultado } from '#shared/resultados'
import { useTextosBusqueda } from '../textosBusqueda'
import { useTextosMovil } from '../useTextosMovil'
import { giroFoto, TarjetaFoto } from './TarjetaFoto'

interface Props {
  fotos: FotoResultado[]
  /** Ganan las más votadas. */
  votos: boolean
}

/** Las fotos de la sala, cuando ya no se suben ni se votan. */
export function FotosGanadoras({ fotos, votos }: Props) {
  const t = useTextosBusqueda().foto
  const { votosN, ordinal } = useTextosMovil()
  // Rejected photos never appear. A pending one is shown only to its owner, and only when there
  // are no votes.
  const visibles = fotos.filter(f => f.estado === 'aprobada' || (!votos && f.mia && f.estado === 'pendiente'))
  if (!visibles.length) return <p className="my-auto text-balance text-center text-lg">{t.espera}</p>
  // Votes are negated so that more votes rank first: 5 and 2 become -5 and -2. Without votes every
  // photo gets the same 0.
  const orden = puestos(visibles, f => (votos ? -f.votos : 0))
  // A photo with no votes gets neither ordinal nor winner's mark, even if its place is 1.
  return (
    <section className="flex flex-col gap-3">
      <h2 data-voz="2" className={votos ? 'titular text-xl' : 'sr-only'}>
        {t.ganadora}
      </h2>
      <ul className="grid grid-cols-2 gap-4">
        {orden.map(([f, puesto], i) => (
          <li key={f.id} data-voz={votos && f.votos > 0 && puesto === 1 ? '3' : undefined}>
            <TarjetaFoto
              imagen={f.imagen}
              alt={f.apodo ? t.fotoDe(f.apodo) : ''}
              nombre={f.mia ? t.tuFoto : f.apodo}
              avatar={f.avatar}
              giro={giroFoto(i)}
              marcada={f.mia}
            >
              {votos && (
                <p className="text-sm text-tinta-suave tabular-nums">
                  {f.votos > 0 && `${ordinal(puesto)} · `}
                  {votosN(f.votos)}
                </p>
              )}
            </TarjetaFoto>
          </li>
        ))}
      </ul>
    </section>
  )
}
