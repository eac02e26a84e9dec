import type { CSSProperties } from 'react'
import type { IdInsignia } from '#shared/modos'
import { AVATARES, type ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { inicial } from '@/components/comun/inicial'

export const personasDentro = ({ participantes }: VistaPresentador) => participantes.filter(p => p.conectado)

/** Quienes han respondido, aunque después se hayan ido, y quienes aún pueden. */
export const cuantasResponden = ({ respondidas, faltan = 0 }: VistaPresentador) => respondidas + faltan

/** En el podio basta una insignia de cada cual: la que menos gente tiene. */
export function masRara({ participantes }: VistaPresentador, id: string): IdInsignia[] {
  const cuantosLaTienen = (i: IdInsignia) => participantes.filter(p => p.insignias.includes(i)).length
  const suyas = participantes.find(p => p.id === id)?.insignias ?? []
  return suyas.toSorted((a, b) => cuantosLaTienen(a) - cuantosLaTienen(b)).slice(0, 1)
}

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
