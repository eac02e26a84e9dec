import { AVATARES, type ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { inicial } from '@/components/comun/inicial'

export const personasDentro = ({ participantes }: VistaPresentador) => participantes.filter(p => p.conectado)

/** La cara de una persona: su emoji o, en «pro», su inicial. */
export function Cara({ persona }: { persona: Pick<ParticipantePublico, 'apodo' | 'avatar'> }) {
  const { ambiente } = useAmbiente()
  return (
    <span className={ambiente === 'pro' ? 'cara cara-inicial' : 'cara'} aria-hidden="true">
      {ambiente === 'pro' ? inicial(persona.apodo) : persona.avatar || AVATARES[0]}
    </span>
  )
}
