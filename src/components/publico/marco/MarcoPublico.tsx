import type { ReactNode } from 'react'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { Cabecera } from './Cabecera'
import { Pie } from './Pie'

/** La cabecera, lo que toque y el pie, sobre el papel con las formas de la casa marcadas junto a los bordes; si la página trae
 * sus pegatinas, solo ellas. */
export const MarcoPublico = ({ children }: { children: ReactNode }) => (
  <div className="group/marco relative isolate flex min-h-dvh grow flex-col overflow-x-clip">
    <div
      className="pointer-events-none absolute inset-0 -z-10 overflow-hidden opacity-4 group-has-[.pegatinas]/marco:hidden"
      aria-hidden="true"
    >
      <FormaFicha forma="rayo" className="absolute top-16 -left-36 hidden size-112 -rotate-12 lg:block" />
      <FormaFicha forma="nube" className="absolute top-96 -right-32 hidden size-112 rotate-12 lg:block" />
    </div>
    <Cabecera />
    {children}
    <Pie />
  </div>
)
