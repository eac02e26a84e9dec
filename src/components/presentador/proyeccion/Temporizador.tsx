import { type CSSProperties, useEffect, useState } from 'react'
import { useAmbiente } from '@/components/comun/ambiente'
import { escribirSegundos, segundosRestantes, useAhora } from '@/components/comun/reloj'
import { sonarTic } from '@/components/comun/sonidos'
import { contar } from '@/components/resultados/cifras'
import './temporizador.css'

interface Props {
  terminaEn: number
  /** Cuándo acaba del todo, si a alguien le queda más tiempo. */
  cierraEn?: number
  /** Cuándo empezó; si no se sabe, el anillo empieza entero. */
  abiertaEn?: number | null
  /** Los dos relojes de la vista: el del servidor y el de este aparato. */
  ahora: number
  recibidoEn: number
  silencio?: boolean
}

const ULTIMOS = 5

/** Los segundos que quedan, con el último tramo en voz alta: el anillo se abre en una margarita que pierde un pétalo con cada uno. */
export function Temporizador({ terminaEn, cierraEn, abiertaEn, ahora, recibidoEn, silencio }: Props) {
  useAhora()
  const { ambiente } = useAmbiente()
  const quedan = segundosRestantes(terminaEn, ahora, recibidoEn) ?? 0
  const acaba = quedan <= ULTIMOS
  const tic = acaba && !silencio ? quedan : 0
  useEffect(() => {
    if (tic) sonarTic()
  }, [tic])

  const deMas = quedan ? 0 : segundosRestantes(cierraEn, ahora, recibidoEn)
  const [alEmpezar] = useState(quedan)
  const total = Math.max(1, abiertaEn ? (terminaEn - abiertaEn) / 1000 : alEmpezar)
  const enFlor = acaba && !silencio && ambiente === 'fiesta'
  if (deMas)
    return (
      <p role="timer" className="temporizador-de-mas">
        <b>{deMas}</b> Alguien aún tiene tiempo
      </p>
    )
  return (
    <div
      role="timer"
      aria-label={`Quedan ${contar(quedan, 'segundo')}`}
      className="temporizador"
      data-acaba={acaba ? (enFlor ? 'flor' : 'anillo') : undefined}
      data-largo={quedan > 99 || undefined}
      style={{ '--queda': Math.min(1, quedan / total), '--crece': ULTIMOS - quedan } as CSSProperties}
    >
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle cx="50" cy="50" r="44" />
        <circle cx="50" cy="50" r="44" pathLength="1" />
      </svg>
      {enFlor && <Petalos quedan={quedan} deSalida={Math.min(ULTIMOS, alEmpezar)} />}
      <b key={acaba ? quedan : 'lejos'} aria-hidden="true">
        {escribirSegundos(quedan)}
      </b>
    </div>
  )
}

/** Uno por segundo. El que sobra cae por detrás de las fichas. */
const Petalos = ({ quedan, deSalida }: { quedan: number; deSalida: number }) => (
  <span className="petalos" aria-hidden="true">
    {Array.from({ length: deSalida }, (_, k) => (
      <i
        // biome-ignore lint/suspicious/noArrayIndexKey: el lugar de cada pétalo es quien es
        key={k}
        data-suelto={k >= quedan || undefined}
        style={{ '--k': k } as CSSProperties}
      />
    ))}
  </span>
)
