import type { ReactNode } from 'react'
import { Marco } from '../marco'

export { metadata, viewport } from '../marco'

/** El marco de los móviles: no lee nada de la petición, y así su página sale ya hecha. */
export default function MarcoParticipante({ children }: { children: ReactNode }) {
  return <Marco>{children}</Marco>
}
