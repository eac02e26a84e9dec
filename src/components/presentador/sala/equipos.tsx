import type { CSSProperties } from 'react'
import type { Equipo } from '#shared/puntuacion'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { COLORES_FICHA, formaDeColor } from '@/components/ui/paleta'
import './equipos.css'

export const FormaEquipo = ({ equipo }: { equipo: Equipo }) => (
  <FormaFicha forma={formaDeColor(equipo.color)} className="forma-equipo" />
)
/** Los equipos son siempre del mismo color, diga lo que diga la marca. */
export const fondoEquipo = ({ color }: Equipo) => COLORES_FICHA[color].fondo
/** Su color y, para escribir en «pro», el mismo a oscuras. */
export const conSuColor = (equipo?: Equipo) =>
  equipo &&
  ({ '--ficha': fondoEquipo(equipo), '--hondo': COLORES_FICHA[equipo.color].oscuro } as CSSProperties)
