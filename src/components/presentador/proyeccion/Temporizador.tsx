import { type CSSProperties, useEffect, useState } from 'react'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { sonarTic } from '@/components/comun/sonidos'
import { contar, formatoMinutos } from '@/components/resultados/cifras'
import './temporizador.css'

interface Props {
  terminaEn: number
  /** Cuándo empezó; si no se sabe, el anillo empieza entero. */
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
  const tic = acaba && !silencio ? quedan : 0
  useEffect(() => {
    if (tic) sonarTic()
  }, [tic])

  const largo = quedan > 99
  const [alEmpezar] = useState(quedan)
  const total = Math.max(1, abiertaEn ? (terminaEn - abiertaEn) / 1000 : alEmpezar)
  return (
    <div
      role="timer"
      aria-label={`Quedan ${contar(quedan, 'segundo')}`}
      className="temporizador"
      data-acaba={acaba || undefined}
      data-largo={largo || undefined}
      style={{ '--queda': Math.min(1, quedan / total) } as CSSProperties}
    >
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle cx="50" cy="50" r="44" />
        <circle cx="50" cy="50" r="44" pathLength="1" />
      </svg>
      <b key={acaba ? quedan : 'lejos'} className={acaba ? 'contador-tic' : ''} aria-hidden="true">
        {largo ? formatoMinutos(quedan) : quedan}
      </b>
    </div>
  )
}
