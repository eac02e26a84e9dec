/*
 * Shows the photos in a two-column grid where a tap casts, moves or removes the participant's
 * vote. The tap sends the photo's id and waits for the acknowledgement; the marks on the cards
 * aren't touched here, since they follow `votadaPorMi` in the `fotos` received. Local state holds
 * just the vote in flight and the last error.
 */
import { Check, Vote } from 'lucide-react'
import { useState } from 'react'
import type { FotoResultado } from '#shared/resultados'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import type { AccionesParticipante } from '../conexion/partida'
import { useTextosBusqueda } from '../textosBusqueda'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { giroFoto, TarjetaFoto } from './TarjetaFoto'

interface Props {
  fotos: FotoResultado[]
  acciones: AccionesParticipante
}

/** Cada persona tiene un voto, que se mueve o se quita tocando. */
export function VotacionFotos({ fotos, acciones }: Props) {
  const t = useTextosBusqueda().foto
  const { votosN, yaNoVotas } = useTextosMovil()
  // Id of the photo whose vote is in flight, or null. One value serves the whole grid: that
  // photo's button is busy and all the buttons are aria-disabled until the answer arrives.
  const [votando, setVotando] = useState<string | null>(null)
  const [error, setError] = useState('')

  // Voting and taking the vote back are the same call: only the id goes out, with no word on which
  // of the two is meant.
  const votar = async (id: string) => {
    // `aria-disabled` doesn't stop clicks, so this check is what drops a tap while another vote is
    // pending.
    if (votando) return
    setVotando(id)
    setError('')
    const acuse = await acciones.votarFoto(id)
    // Released before the answer is looked at, so a refused vote leaves the grid usable and its
    // reason in the alert.
    setVotando(null)
    if (!acuse.ok) setError(textoError(acuse, { no_disponible: yaNoVotas }))
  }
  return (
    <section className="flex flex-col gap-3">
      <h2 data-voz="2" className="titular text-xl">
        <IconoEnLinea icono={Vote} />
        {t.votaFavorita}
      </h2>
      <p data-voz="2" className="text-tinta-suave">
        {t.tocaParaVotar}
      </p>
      <p role="alert" className="font-semibold text-error empty:hidden">
        {error}
      </p>
      <ul className="grid grid-cols-2 gap-4">
        {fotos
          .filter(f => f.estado !== 'rechazada')
          // Llegan por votos, y lo que se va a tocar no cambia de sitio.
          .sort((a, b) => (a.numero ?? 0) - (b.numero ?? 0))
          .map(({ id, numero = 0, imagen, apodo, avatar, votos, mia, votadaPorMi }) => {
            // The card is the same for everyone; below, one's own goes in bare and the others
            // inside a button. The tilt follows the photo's number, not its place in the list:
            // number 7 takes 7 % 6 = 1, so 1.5 degrees.
            const tarjeta = (
              <TarjetaFoto
                imagen={imagen}
                numero={numero}
                alt={apodo ? t.fotoDe(apodo) : ''}
                nombre={mia ? t.tuFoto : apodo}
                avatar={avatar}
                giro={giroFoto(numero)}
                marcada={votadaPorMi}
              >
                <p className="text-sm text-tinta-suave tabular-nums">{votosN(votos)}</p>
                {votadaPorMi && (
                  <span className="voto-foto">
                    <IconoEnLinea icono={Check} />
                    {t.votada}
                  </span>
                )}
              </TarjetaFoto>
            )
            return (
              <li key={id} className={mia ? 'opacity-80' : ''}>
                {mia ? (
                  tarjeta
                ) : (
                  <button
                    type="button"
                    aria-pressed={votadaPorMi === true}
                    aria-label={votadaPorMi ? t.quitarVoto(numero) : t.votarFoto(numero)}
                    aria-busy={votando === id || undefined}
                    // Sin apagarse de verdad: quien va con el teclado perdería el sitio.
                    aria-disabled={votando !== null || undefined}
                    onClick={() => votar(id)}
                    className="block w-full text-left transition-transform active:scale-97"
                  >
                    {tarjeta}
                  </button>
                )}
              </li>
            )
          })}
      </ul>
    </section>
  )
}
