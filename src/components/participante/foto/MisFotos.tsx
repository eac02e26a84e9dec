/*
 * Draws the participant's own photos in a three-column grid, each with the label of its state. It
 * keeps no state and shows what it is given in the order received.
 */
import type { FotoResultado } from '#shared/resultados'
import { useTextosBusqueda } from '../textosBusqueda'
import { EtiquetaEstadoFoto } from './EtiquetaEstadoFoto'
import { giroFoto, TarjetaFoto } from './TarjetaFoto'

/** Las propias, con lo que ha dicho de ellas quien presenta. */
export function MisFotos({ fotos }: { fotos: FotoResultado[] }) {
  const t = useTextosBusqueda().foto
  // The section and its heading are drawn even with an empty list, so whoever uses it decides when
  // it appears.
  return (
    <section className="cristal-claro rounded-tarjeta p-4">
      <h2 className="titular mb-3 text-lg">{t.tusFotos}</h2>
      <ul className="grid grid-cols-3 gap-3">
        {fotos.map(({ id, imagen, estado }, i) => (
          <li key={id}>
            <TarjetaFoto imagen={imagen} alt={t.tuFoto} giro={giroFoto(i)}>
              <EtiquetaEstadoFoto estado={estado} />
            </TarjetaFoto>
          </li>
        ))}
      </ul>
    </section>
  )
}
