/*
 * Shows the tug of war from the viewer's side: the rope with its knot, the effect of the last pull
 * and who is ahead. The game stores signed numbers in which positive favours the team on the
 * right, so VistaTiraAfloja flips them for the texts but leaves the drawing in fixed coordinates.
 * FinalTiraAfloja puts the winner heading above that same view, which hides the last-pull line
 * once there is a winner.
 */
import { Trophy } from 'lucide-react'
import type { CSSProperties } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import { IconoEnLinea, IconoModo } from '@/components/ui/iconos-juego'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { Avatar } from '../piezas/Avatar'
import { useTextosMovil } from '../useTextosMovil'
import { animar, esLaUltima, juegoDe, type PropsModo } from './juego'

type Props = Pick<PropsModo, 'vista'>

export function VistaTiraAfloja({ vista }: Props) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'tira_afloja')
  if (!juego) return null
  const { equipo, yo, diapositiva: d } = vista
  // The second team in the list stands on the right. Anyone else, including a viewer without a
  // team, is drawn on the left.
  const aLaDerecha = juego.equipos[1] === equipo?.id
  // Positivo, hacia el equipo de la derecha.
  const aFavor = aLaDerecha ? 1 : -1
  // For the left team a pull of -12 becomes 12, a gain. Rounding before the comparisons makes a
  // pull of 0.4 count as no movement, so the text never announces a pull of 0.
  const tiron = Math.round(juego.ultimoTiron * aFavor)
  const ventaja = Math.round(juego.cuerda * aFavor)
  // Maps the rope from -100..100 to 0..100%, clamped at both ends: -40 gives 30 and 0 gives the
  // middle, 50. The sign is not flipped here because the teams' sides on screen are fixed.
  const nudo = Math.min(100, Math.max(0, (juego.cuerda + 100) / 2))
  // The two banners are placed through an array to set their order, so each needs its own key.
  const mia = (
    <p key="mia" className={equipo ? CLASES_FONDO[equipo.color] : ''}>
      <b className="titular">{equipo?.nombre}</b> {t.tu_}
    </p>
  )
  const rival = (
    <p key="rival" className="bg-linea">
      {t.rival}
    </p>
  )
  return (
    <div>
      <div className="orillas">
        {aLaDerecha ? [rival, mia] : [mia, rival]}
        <div className="cuerda-movil" aria-hidden="true" style={{ '--nudo': `${nudo}%` } as CSSProperties}>
          <Avatar
            persona={yo}
            pro={vista.ambiente === 'pro'}
            className={`absolute bottom-0 size-10 text-2xl ${aLaDerecha ? 'right-2' : 'left-2'}`}
          />
          <span className="redondo">
            <IconoModo modo="tira_afloja" className="size-5" />
          </span>
        </div>
      </div>
      {!juego.ganador && d && tienePuntos(d) && (
        <p className="titular mt-3 text-lg empty:hidden">
          {tiron > 0
            ? t.tirado(tiron)
            : tiron === 0
              ? animar(vista, t.noMovido)
              : !esLaUltima(vista) && t.recuperar(-tiron)}
        </p>
      )}
      <p className="mt-1">
        {ventaja > 0 ? t.ganandoPor(ventaja) : ventaja < 0 ? t.osSaca(-ventaja) : t.empatados}
      </p>
    </div>
  )
}

export function FinalTiraAfloja({ vista }: Props) {
  const t = useTextosMovil().modos
  const ganador = juegoDe(vista, 'tira_afloja')?.ganador
  // With no game and no team both sides are undefined and this is true; the ganador test around
  // the heading keeps a victory from being shown then.
  const gana = ganador === vista.equipo?.id
  return (
    <>
      {ganador && (
        <h2 className={`titular text-xl ${gana ? 'bg-limon' : ''}`}>
          {gana ? <IconoEnLinea icono={Trophy} /> : <IconoModo modo="tira_afloja" />}
          {gana ? t.tiraGana : t.tiraRival}
        </h2>
      )}
      <VistaTiraAfloja vista={vista} />
    </>
  )
}
