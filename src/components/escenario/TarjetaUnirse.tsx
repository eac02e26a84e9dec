/*
 * Draws the card that tells people how to get in, with the QR, the address and the code side by
 * side with a title. One optional object carries all the room data; without it the same layout
 * stays up with filler texts, so the editor can preview it.
 */
import { contar } from '@/components/resultados/cifras'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cabe } from './Cabe'
import { CodigoQR } from './CodigoQR'
import { CodigoSala, direccionSala } from './codigo'
import './paneles.css'

export interface DatosUnirse {
  /** La dirección que abren los participantes. */
  url: string
  /**
   * Text and not a number, so that leading zeros survive.
   */
  pin: string
  participantes: number
}

interface Props {
  titulo: string
  subtitulo?: string
  /** En el editor aún no hay sala. */
  unirse?: DatosUnirse
}

/** Invita a entrar en la sala: el QR, la dirección y el PIN. */
export function TarjetaUnirse({ titulo, subtitulo, unirse }: Props) {
  // The head count appears only with a room, and aria-live makes screen readers announce its
  // changes. An empty title falls back to a general invitation.
  return (
    <div className="tarjeta-unirse">
      <CodigoQR
        url={unirse?.url}
        etiqueta={`Código QR para unirse: ${unirse?.url ?? 'aparecerá al presentar'}`}
      />
      <div className="tarjeta-textos">
        <Cabe className="tarjeta-titulo">
          <h2 className="titulo-proyectado">
            <PalabrasEnteras texto={titulo || '¡Únete!'} />
          </h2>
          {subtitulo && <p className="text-chicle-claro">{subtitulo}</p>}
        </Cabe>
        <p>
          Escanea el QR o entra en{' '}
          <b className="text-foco">
            {unirse ? `${direccionSala(unirse.url)}/unirse` : 'la dirección de la sala'}
          </b>{' '}
          y escribe:
        </p>
        <p className="tarjeta-pin">
          <span className="sr-only">Código Velmot </span>
          <CodigoSala pin={unirse?.pin ?? '000000'} />
        </p>
        {unirse && (
          <p className="text-suave" aria-live="polite">
            {contar(unirse.participantes, 'persona dentro', 'personas dentro')}
          </p>
        )}
      </div>
    </div>
  )
}
