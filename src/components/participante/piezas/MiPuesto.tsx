import type { ReactNode } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  titulo: string
  yo: VistaParticipante['yo']
  className: string
  /** Quién soy, delante de la cifra. */
  children: ReactNode
}

/** En qué puesto he quedado y con cuántos puntos. */
export function MiPuesto({ titulo, yo, className, children }: Props) {
  const t = useTextosMovil()
  return (
    <div className={`flex w-full items-center gap-3 whitespace-nowrap px-4 py-4 text-left ${className}`}>
      {children}
      <div className="grow">
        <p>{titulo}</p>
        <p className="mt-1 flex flex-wrap items-baseline justify-between gap-x-3">
          <span className="cifra text-[2.5rem]">{yo.posicion ? t.ordinal(yo.posicion) : '—'}</span>
          <span className="titular text-lg">{t.puntosN(yo.puntos)}</span>
        </p>
      </div>
    </div>
  )
}
