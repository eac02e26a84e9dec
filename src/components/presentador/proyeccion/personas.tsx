import type { CSSProperties } from 'react'
import { AVATARES, type ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { inicial } from '@/components/comun/inicial'

export const personasDentro = ({ participantes }: VistaPresentador) => participantes.filter(p => p.conectado)

interface PropsCara {
  persona: Pick<ParticipantePublico, 'apodo' | 'avatar'>
  /** Solo variables: dónde está, cuánto mide. */
  estilo?: Record<`--${string}`, string | number>
}

/** La cara de una persona: su emoji o, en «pro», su inicial. */
export function Cara({ persona, estilo }: PropsCara) {
  const { ambiente } = useAmbiente()
  return (
    <span
      className={ambiente === 'pro' ? 'cara cara-inicial' : 'cara'}
      style={estilo as CSSProperties}
      aria-hidden="true"
    >
      {ambiente === 'pro' ? inicial(persona.apodo) : persona.avatar || AVATARES[0]}
    </span>
  )
}
