/*
 * Draws a person's emoji, or the initial of their apodo in 'pro', always hidden from screen
 * readers, so the name has to appear as text beside it.
 */
import { inicial } from '@/components/comun/inicial'

interface Props {
  persona: { apodo: string; avatar: string }
  pro?: boolean
  className?: string
}

/** El emoji de una persona; en «pro», su inicial. */
export const Avatar = ({ persona, pro, className = '' }: Props) => (
  <span
    aria-hidden="true"
    className={`emoji grid shrink-0 place-items-center bg-papel ${
      pro ? 'rounded-boton border border-linea font-sans font-semibold' : 'rounded-full border-2 border-tinta'
    } ${className}`}
  >
    {pro ? <span className="text-[0.75em]">{inicial(persona.apodo)}</span> : persona.avatar}
  </span>
)
