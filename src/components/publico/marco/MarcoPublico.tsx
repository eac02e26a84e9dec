import type { ReactNode } from 'react'
import { Cabecera } from './Cabecera'
import { Pie } from './Pie'
import './marco.css'

/** La cabecera, lo que toque y el pie. */
export const MarcoPublico = ({ children }: { children: ReactNode }) => (
  <div className="marco-web relative isolate flex min-h-dvh grow flex-col overflow-x-clip">
    <Cabecera />
    {children}
    <Pie />
  </div>
)
