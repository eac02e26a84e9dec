import { ChartNoAxesColumn } from 'lucide-react'
import type { ReactNode } from 'react'
import { claseBoton } from '@/components/ui/Boton'

/** Siempre `<a>`: al cambiar de sala, la página y su conexión empiezan de nuevo. */
export const EnlaceBoton = ({ href, children }: { href: string; children: ReactNode }) => (
  <a href={href} className={claseBoton('secundario', 'md')}>
    {children}
  </a>
)

/** Una salida que no compite con lo que se mira. */
export const EnlaceDiscreto = ({ href, children }: { href: string; children: ReactNode }) => (
  <a
    href={href}
    className="titular flex min-h-11 items-center gap-2 text-lg text-primario underline underline-offset-4"
  >
    <ChartNoAxesColumn className="size-5" aria-hidden="true" />
    {children}
  </a>
)

export const EnlaceUnirse = ({ texto }: { texto: string }) => (
  <EnlaceBoton href="/unirse">{texto}</EnlaceBoton>
)
