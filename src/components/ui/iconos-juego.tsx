/** Qué icono de línea representa a cada modo de juego, comodín, insignia y puesto del podio. */
import {
  Award,
  BadgeCheck,
  Cable,
  Castle,
  CircleDot,
  Dices,
  Flag,
  Flame,
  LifeBuoy,
  type LucideIcon,
  Map as Mapa,
  Palette,
  Rocket,
  Scissors,
  Snowflake,
  Sparkles,
  Swords,
  Target,
  Trophy,
  Zap,
} from 'lucide-react'
import type { IdComodin, IdInsignia, IdModo } from '#shared/modos'
import { COLORES_PUESTO } from './paleta'

export const ICONOS_MODO: Record<IdModo, LucideIcon> = {
  clasico: Trophy,
  carrera: Flag,
  supervivencia: LifeBuoy,
  tira_afloja: Cable,
  duelos: Swords,
  conquista: Mapa,
  pulsador: CircleDot,
  mas_cercano: Target,
  apuesta: Dices,
  torre: Castle,
  dibuja_vota: Palette,
}
const ICONOS_INSIGNIA: Record<IdInsignia, LucideIcon> = {
  racha_3: Flame,
  racha_5: Sparkles,
  rayo: Zap,
  remontada: Rocket,
  pleno: BadgeCheck,
  superviviente: LifeBuoy,
  primero_meta: Flag,
}

/** Dentro de un texto: del alto de una letra y sobre su misma línea. */
export const CLASE_ICONO = 'inline-block size-[1em] shrink-0 align-[-0.125em]'
const ANTES_DE_TEXTO = `${CLASE_ICONO} mr-[0.3em]`

interface PropsEnLinea {
  icono: LucideIcon
  className?: string
}
export const IconoEnLinea = ({ icono: Icono, className = '' }: PropsEnLinea) => (
  <Icono className={`${ANTES_DE_TEXTO} ${className}`} strokeWidth={2} aria-hidden="true" />
)

export function IconoModo({ modo, className = ANTES_DE_TEXTO }: { modo: IdModo; className?: string }) {
  const Icono = ICONOS_MODO[modo]
  return <Icono className={className} strokeWidth={2} aria-hidden="true" />
}

export function IconoComodin({
  comodin,
  className = CLASE_ICONO,
}: {
  comodin: IdComodin
  className?: string
}) {
  if (comodin === 'doble')
    return (
      <span
        className="inline-block font-display font-extrabold text-[0.8em] leading-none after:content-['×2']"
        aria-hidden="true"
      />
    )
  const Icono = comodin === 'mitad' ? Scissors : Snowflake
  return <Icono className={className} strokeWidth={2} aria-hidden="true" />
}

/** Una insignia que aún no tiene dibujo es una medalla. */
export function IconoInsignia({
  insignia,
  className = CLASE_ICONO,
}: {
  insignia: string
  className?: string
}) {
  const Icono = Object.hasOwn(ICONOS_INSIGNIA, insignia) ? ICONOS_INSIGNIA[insignia as IdInsignia] : Award
  return <Icono className={className} strokeWidth={2} aria-hidden="true" />
}

/** Del cuarto en adelante no hay medalla. */
export function MedallaPuesto({
  puesto,
  className = 'size-[1.15em]',
}: {
  puesto: number
  className?: string
}) {
  const color = COLORES_PUESTO[puesto - 1]
  if (!color) return null
  return (
    <span
      className={`inline-grid shrink-0 place-items-center rounded-full border-[0.08em] border-tinta align-middle text-tinta ${className}`}
      style={{ background: color }}
      aria-hidden="true"
    >
      <Award className="size-[62%]" strokeWidth={2.25} />
    </span>
  )
}
