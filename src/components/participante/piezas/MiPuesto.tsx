import type { ReactNode } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  titulo: string
  vista: VistaParticipante
  className: string
  /** Quién soy, delante de la cifra. */
  children: ReactNode
}

/** En qué puesto he quedado y con cuántos puntos. Si nadie tiene puntos, nadie tiene puesto. */
export function MiPuesto({ titulo, vista: { yo, escalones }, className, children }: Props) {
  const t = useTextosMovil()
  const puesto = escalones?.length === 0 ? null : yo.posicion
  return (
    <div className={`flex w-full items-center gap-3 whitespace-nowrap px-4 py-4 text-left ${className}`}>
      {children}
      <div className="grow">
        <p>{titulo}</p>
        <p className="mt-1 flex flex-wrap items-baseline justify-between gap-x-3">
          <span className="cifra text-[2.5rem]">{puesto ? t.ordinal(puesto) : '—'}</span>
          <span className="titular text-lg">{t.puntosN(yo.puntos)}</span>
        </p>
      </div>
    </div>
  )
}
