/*
 * Lets a participant upload photos up to a maximum, showing those already sent and the places
 * left. `CapturaFoto` calls `enviar`, which answers the slide and notes the image locally until
 * `misFotos` catches up. From the resulting list come the count, the remaining places and whether
 * the capture is still offered.
 */
import { Check, Info } from 'lucide-react'
import { useState } from 'react'
import type { EstadoFoto } from '#shared/respuestas'
import type { FotoResultado } from '#shared/resultados'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'
import { useTextosBusqueda } from '../textosBusqueda'
import { textoError } from '../useTextosMovil'
import { CapturaFoto } from './CapturaFoto'
import { EtiquetaEstadoFoto } from './EtiquetaEstadoFoto'
import { giroFoto, TarjetaFoto } from './TarjetaFoto'

interface Props {
  d: DiapositivaPublicaDe<'foto'>
  vista: VistaParticipante
  acciones: AccionesParticipante
  misFotos: FotoResultado[]
}

/** Las que se llevan enviadas, y la siguiente. */
export function SubidaFotos({ d, vista, acciones, misFotos }: Props) {
  const t = useTextosBusqueda().foto
  /** Cubren lo que tarda en llegar la vista. */
  const [enviadas, setEnviadas] = useState<string[]>([])
  // At least one photo is allowed even if the slide says 0. The list below prefers `misFotos` once
  // it is as long as the local one: with 2 sent and 1 received, the 2 local images are drawn,
  // without a state.
  const maximo = Math.max(1, d.maxFotos)
  const fotos: { imagen: string; estado?: EstadoFoto }[] =
    misFotos.length >= enviadas.length ? misFotos : enviadas.map(imagen => ({ imagen }))
  /** La que no ha valido deja su sitio a otra. */
  const valen = fotos.filter(f => f.estado !== 'rechazada').length
  // With a maximum of 3 and three photos, one of them rejected, `valen` is 2 and one place is
  // left. It stops at 0 if there are more valid photos than the maximum.
  const quedan = Math.max(0, maximo - valen)
  // Added both to the advice and to the sent notice, hence the leading space.
  const luego = vista.modoSeguro ? ` ${t.seAprobara}` : ''

  // Follows the contract of `CapturaFoto`: a text is the error to show, and null means sent, which
  // clears its draft. The image is noted only after a successful reply, so a failed upload takes
  // up no place.
  const enviar = async (imagen: string) => {
    const acuse = await acciones.responder(d.id, { tipo: 'foto', imagen })
    if (!acuse.ok) return textoError(acuse)
    // The updater form adds to the latest list, not to the one captured when the upload began.
    setEnviadas(antes => [...antes, imagen])
    return null
  }
  // Appears only after something has been sent since this component mounted, and goes away if the
  // last photo in the list is rejected. A local image has no state yet, so it counts as sent.
  const enviada = enviadas.length > 0 && fotos.at(-1)?.estado !== 'rechazada' && (
    <p
      role="status"
      className="mb-2.5 flex items-center gap-2 rounded-boton bg-menta-claro px-4 py-2 font-semibold"
    >
      <Check className="size-5 shrink-0" aria-hidden="true" />
      <span>
        {t.enviada}
        {luego}
      </span>
    </p>
  )
  // The capture is unmounted when no places are left and comes back if a rejection frees one.
  // Photos use keys 0, 1, 2 and empty places -1, -2, so the two groups never clash in the same
  // list.
  return (
    <section className="subida-fotos">
      <p aria-live="polite">{t.cuenta(valen, maximo)}</p>
      {quedan > 0 ? (
        <>
          <p className="flex items-center gap-2 text-sm text-tinta-suave">
            <Info className="size-4 shrink-0" aria-hidden="true" />
            <span>
              {t.caras}
              {luego}
            </span>
          </p>
          {/* Con los botones: debajo de ellos no se leería */}
          <CapturaFoto de={d.id} enviar={enviar}>
            {enviada}
          </CapturaFoto>
        </>
      ) : (
        <>
          {enviada}
          <p className="titular py-2 text-center text-2xl baja:py-0 baja:text-xl">{t.limite}</p>
        </>
      )}
      {fotos.length > 0 && (
        <div className="tus-fotos">
          <h2 className="titular text-lg">{t.tusFotos}</h2>
          <ul className="grid grid-cols-3 gap-3">
            {fotos.map(({ imagen, estado }, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: su número es su sitio
              <li key={i}>
                <TarjetaFoto
                  imagen={imagen}
                  alt={t.tuFoto}
                  nombre={vista.yo.apodo}
                  avatar={vista.yo.avatar}
                  giro={giroFoto(i)}
                >
                  {estado && estado !== 'aprobada' && <EtiquetaEstadoFoto estado={estado} />}
                </TarjetaFoto>
              </li>
            ))}
            {Array.from({ length: quedan }, (_, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: todos los huecos son iguales
              <li key={-1 - i} className="hueco-foto" aria-hidden="true" />
            ))}
          </ul>
        </div>
      )}
    </section>
  )
}
