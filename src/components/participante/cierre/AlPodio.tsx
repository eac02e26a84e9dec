import type { CSSProperties } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { COLORES_PUESTO } from '@/components/ui/paleta'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  vista: VistaParticipante
  /** La pantalla grande acaba de encender el escalón de esta persona. */
  luz: boolean
}

/** Mientras se descubre el podio: la propia cara y, al llegarle la luz, el puesto a toda pantalla en su color. */
export function AlPodio({ vista, luz }: Props) {
  const t = useTextosMovil()
  const { yo, miEscalon } = vista
  if (luz && miEscalon)
    return (
      <div
        key="luz"
        data-voz="1"
        className="luz-podio"
        style={{ '--luz': COLORES_PUESTO[miEscalon - 1] } as CSSProperties}
      >
        <p className="emoji" aria-hidden="true">
          {yo.avatar}
        </p>
        <Cifra texto={t.ordinal(miEscalon)} maximo={10.5} />
        <h1 className="titular text-[2rem]">{t.final.enPodio}</h1>
      </div>
    )
  return (
    <div data-voz="1" className="m-auto flex flex-col items-center gap-6 text-center">
      {vista.ambiente !== 'pro' && (
        <p
          aria-hidden="true"
          className="emoji redondo size-56 animate-latir bg-lavanda text-[6.5rem] baja:size-40 baja:text-7xl"
        >
          {yo.avatar}
        </p>
      )}
      <h1 className="titular text-balance text-titular baja:text-3xl">{t.resultados.miraPantalla}</h1>
    </div>
  )
}
