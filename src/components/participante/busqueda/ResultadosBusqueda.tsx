/*
 * Closes the hunt for a participant: how many clues were found out of the total, the scoreboard
 * and the approved photos. All of it derives from the slide and the current view, with no state of
 * its own. The scoreboard appears only if the view carries results of a hunt, and the gallery only
 * if at least one photo was approved.
 */
import { Trophy } from 'lucide-react'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import { giroFoto, TarjetaFoto } from '../foto/TarjetaFoto'
import { useTextosBusqueda } from '../textosBusqueda'
import { cuantasEncontradas, estadoPistas, resultadosBusqueda } from './estadoPistas'
import { MarcadorBusqueda } from './MarcadorBusqueda'

interface Props {
  d: DiapositivaPublicaDe<'busqueda'>
  vista: VistaParticipante
}

/** El final de la búsqueda: lo que encontré, quién ganó y las fotos que valieron. */
export function ResultadosBusqueda({ d, vista }: Props) {
  const { busqueda: t, foto } = useTextosBusqueda()
  const r = resultadosBusqueda(vista)
  const fotos = r?.fotos?.filter(f => f.estado === 'aprobada') ?? []
  // No set of sent photos is passed, so only what the view reports counts. The figure is the
  // larger of the clues marked as found and the count in the viewer's scoreboard row: 3 marked
  // clues against a row that says 4 gives 4.
  const encontradas = cuantasEncontradas(estadoPistas(d, vista), vista)
  return (
    <section aria-live="polite" className="flex flex-col gap-6">
      <div className="burbuja flex flex-col items-center gap-2 bg-menta-claro p-6 text-center">
        <Trophy className="size-16" strokeWidth={1.5} aria-hidden="true" />
        <h1 className="titular text-[2rem]">{t.resultadoTitulo}</h1>
        <p className="text-lg font-semibold">{t.resultadoTexto(encontradas, d.pistas.length)}</p>
      </div>
      {r && <MarcadorBusqueda res={r} vista={vista} />}
      {fotos.length > 0 && (
        <section>
          <h2 className="titular mb-3 text-xl">{t.fotosCazadas}</h2>
          <ul className="grid grid-cols-2 gap-4">
            {fotos.map((f, i) => (
              <li key={f.id}>
                <TarjetaFoto
                  imagen={f.imagen}
                  nombre={f.mia ? foto.tuFoto : f.apodo}
                  avatar={f.avatar}
                  alt={`${f.pista} · ${foto.fotoDe(f.apodo)}`}
                  giro={giroFoto(i)}
                  marcada={f.mia}
                >
                  <p className="truncate text-sm text-tinta-suave">{f.pista}</p>
                </TarjetaFoto>
              </li>
            ))}
          </ul>
        </section>
      )}
    </section>
  )
}
