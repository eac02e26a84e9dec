/*
 * Paper for one note, with its text on top and whatever the caller adds underneath, used both for
 * a person's own notes and for the room's.
 */
import type { ReactNode } from 'react'
import type { NotaPizarra } from '#shared/respuestas'
import { colorNota } from '@/components/ui/paleta'

interface Props {
  nota: Pick<NotaPizarra, 'texto' | 'color'>
  /**
   * Keeps the notes straight; otherwise `indice` decides the tilt, so 0 leans left and 1 leans
   * right.
   */
  pro: boolean
  /** Las pares se inclinan a un lado, y las impares al otro. */
  indice: number
  children: ReactNode
}

export const MarcoNota = ({ nota, pro, indice, children }: Props) => (
  <li
    className={`marco-nota flex flex-col justify-between gap-2 rounded-lg p-3 ${pro ? '' : indice % 2 ? 'rotate-1' : '-rotate-1'}`}
    style={colorNota(nota.color)}
  >
    <p className="font-display font-semibold text-lg/tight wrap-anywhere">{nota.texto}</p>
    {children}
  </li>
)
