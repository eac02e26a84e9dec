import { type CSSProperties, useEffect } from 'react'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { sonarTic } from '@/components/comun/sonidos'

interface Props {
  terminaEn: number
  /** Cuándo empezó: sin ella, el anillo está entero. */
  abiertaEn?: number | null
  /** Los dos relojes de la vista: el del servidor y el de este aparato. */
  ahora: number
  recibidoEn: number
  silencio?: boolean
}

const ULTIMOS = 5

/** Los segundos que quedan, con el último tramo en voz alta. */
export function Temporizador({ terminaEn, abiertaEn, ahora, recibidoEn, silencio }: Props) {
  useAhora()
  const quedan = segundosRestantes(terminaEn, ahora, recibidoEn) ?? 0
  const acaba = quedan > 0 && quedan <= ULTIMOS
  useEffect(() => {
    if (acaba && !silencio && quedan) sonarTic()
  }, [acaba, silencio, quedan])

  const total = abiertaEn ? Math.max(1, (terminaEn - abiertaEn) / 1000) : quedan
  return (
    <div
      role="timer"
      aria-label={`Quedan ${quedan} ${quedan === 1 ? 'segundo' : 'segundos'}`}
      className="temporizador"
      data-acaba={acaba || undefined}
      style={{ '--queda': Math.min(1, total && quedan / total) } as CSSProperties}
    >
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle cx="50" cy="50" r="44" />
        <circle cx="50" cy="50" r="44" pathLength="1" />
      </svg>
      <b key={acaba ? quedan : 'lejos'} className={acaba ? 'contador-tic' : ''} aria-hidden="true">
        {quedan}
      </b>
    </div>
  )
}
