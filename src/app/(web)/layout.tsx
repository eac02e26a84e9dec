import type { ReactNode } from 'react'
import { Marco } from '../marco'

export { metadata, viewport } from '../marco'

/** El marco de la web y del panel: es el único que sabe en qué idioma se pidió la página. */
export default function MarcoWeb({ children }: { children: ReactNode }) {
  return <Marco>{children}</Marco>
}
