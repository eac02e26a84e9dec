import { ChartNoAxesColumn } from 'lucide-react'
import type { ReactNode } from 'react'
import { RUTAS_APP } from '#shared/api'
import { usarTextos } from '../usarTextos'

/** Siempre `<a>`: al cambiar de sala, la página y su conexión empiezan de nuevo. */
export const EnlaceBoton = ({ href, children }: { href: string; children: ReactNode }) => (
  <a
    href={href}
    className="boton min-h-12 border border-tinta/15 bg-papel px-6 text-lg text-tinta shadow-pop-sm hover:bg-lavanda"
  >
    {children}
  </a>
)

export function EnlaceInforme({ pin }: { pin: string }) {
  const t = usarTextos()
  return (
    <EnlaceBoton href={`${RUTAS_APP.unirse(pin)}/informe`}>
      <ChartNoAxesColumn className="size-5" aria-hidden="true" />
      {t.juego.verResumen}
    </EnlaceBoton>
  )
}

export const EnlaceUnirse = ({ texto }: { texto: string }) => (
  <EnlaceBoton href="/unirse">{texto}</EnlaceBoton>
)
