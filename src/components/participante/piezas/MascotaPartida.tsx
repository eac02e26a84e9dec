import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import { type ExpresionMascota, Mascota } from '@/components/ui/Mascota'

interface Props {
  expresion: ExpresionMascota
  pro?: boolean
  tamano?: number
  className?: string
}

/** En «pro» no hay mascota. */
export const MascotaPartida = ({ expresion, pro, tamano = 104, className = '' }: Props) =>
  pro ? null : (
    <Mascota
      expresion={expresion}
      tamano={tamano}
      className={`animate-entrar motion-reduce:animate-none ${className}`}
    />
  )

/** Siluetas de las fichas, sin hueco: encima se posa lo que se mira. */
const SILUETAS = {
  flor: {
    marco: '0 0 24 24',
    clase: 'max-w-[min(19rem,42cqh)] baja:max-w-[34cqh] tumbado:max-w-[42cqh]',
    trazo:
      'M12 2a3.6 3.6 0 0 1 3.4 4.6A3.6 3.6 0 1 1 19.4 12a3.6 3.6 0 1 1-4 5.4A3.6 3.6 0 1 1 8.6 17.4 3.6 3.6 0 1 1 4.6 12a3.6 3.6 0 1 1 4-5.4A3.6 3.6 0 0 1 12 2z',
  },
  nube: {
    marco: '1.6 4.2 21.5 14.9',
    clase: 'max-w-[min(16.75rem,38cqh)] tumbado:max-w-[52cqh]',
    trazo: 'M7 19a5 5 0 0 1-.6-10A6 6 0 0 1 18 8.5a4.5 4.5 0 0 1-.5 10.5z',
  },
}

interface PropsEscena {
  silueta: keyof typeof SILUETAS
  /** Color de la silueta. */
  color: string
  pro: boolean
  /** La pegatina de su esquina. */
  insignia: ReactNode
  children: ReactNode
}

/** Lo único que se mira en una pantalla de espera; en «pro», que todo va bien. */
export function Escena({ silueta, color, pro, insignia, children }: PropsEscena) {
  if (pro)
    return (
      <span className="redondo size-20 bg-primario text-4xl text-papel" aria-hidden="true">
        <Check className="size-[1em]" strokeWidth={3} />
      </span>
    )
  const { marco, clase, trazo } = SILUETAS[silueta]
  return (
    <div className={`relative grid w-full tumbado:shrink-0 place-items-center ${clase}`} aria-hidden="true">
      <svg aria-hidden="true" viewBox={marco} className={`w-full fill-current ${color}`}>
        <path d={trazo} />
      </svg>
      <div className="absolute">
        {children}
        <div className="absolute right-0 bottom-0">{insignia}</div>
      </div>
    </div>
  )
}
