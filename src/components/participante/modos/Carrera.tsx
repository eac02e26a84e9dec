/*
 * Draws one participant's race: their avatar on a track, placed by a percentage, with either their
 * finishing place or the points still missing underneath. Everything is worked out again on each
 * render from the view passed in, with no state of its own, and nothing appears when juegoDe finds
 * no race game. The place from lugarEnMeta decides the text: once it exists, the progress line and
 * the count of those who have arrived both disappear.
 */
import type { CSSProperties } from 'react'
import { lugarEnMeta } from '#shared/juego'
import { IconoModo } from '@/components/ui/iconos-juego'
import { Avatar } from '../piezas/Avatar'
import { useTextosMovil } from '../useTextosMovil'
import { animar, juegoDe, type PropsModo } from './juego'

export function VistaCarrera({ vista }: Pick<PropsModo, 'vista'>) {
  const { n, ordinal, modos: t } = useTextosMovil()
  const juego = juegoDe(vista, 'carrera')
  if (!juego) return null
  const { yo } = vista
  const { avance, llegados, meta } = juego
  // A missing entry counts as 0, and clamping to 0..1 before scaling keeps the track position
  // between 0% and 100%: 0.456 gives 46, 1.3 gives 100.
  const porcentaje = Math.round(100 * Math.min(1, Math.max(0, avance[yo.id] ?? 0)))
  const lugar = lugarEnMeta(juego, yo.id)
  // Rounding up keeps a last fraction of a point visible: a goal of 1000 with 999.4 points gives
  // 1. At 0 the text receives undefined instead of a number.
  const faltan = Math.max(0, Math.ceil(meta - yo.puntos))
  return (
    <div className="bg-limon text-left">
      <h2 className="titular text-2xl baja:text-xl">
        <IconoModo modo="carrera" />
        {t.tuCarrera}
      </h2>
      <div className="calle" aria-hidden="true">
        <div style={{ '--pct': `${porcentaje}%` } as CSSProperties}>
          <span className="corredor-movil">
            {vista.ambiente === 'pro' ? <Avatar persona={yo} pro className="size-10 text-2xl" /> : yo.avatar}
          </span>
        </div>
      </div>
      {lugar ? (
        <p className="titular text-2xl">{t.llegaste(ordinal(lugar))}</p>
      ) : (
        <p>{t.avance(porcentaje, faltan ? n(faltan) : undefined)}</p>
      )}
      {!lugar && llegados.length > 0 && <p className="mt-1">{animar(vista, t.llegados(llegados.length))}</p>}
    </div>
  )
}
