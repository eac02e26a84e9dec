/** Lo que comparten las vistas de los modos de juego. */
import type { LucideIcon } from 'lucide-react'
import type { VistaParticipante } from '#shared/vistas'
import { textosActuales } from '../useTextosMovil'

const SIN_CARA = '❔'

/** Quien ya no está en la sala se llama como diga `reserva`. */
export function buscarPersona(
  { yo, personas }: VistaParticipante,
  id: string | null,
  reserva = textosActuales().generico.otraPersona,
) {
  if (id === yo.id) return { apodo: textosActuales().generico.tu, avatar: yo.avatar, yo: true }
  const persona = id !== null && Object.hasOwn(personas, id) ? personas[id] : undefined
  return { apodo: persona?.apodo ?? reserva, avatar: persona?.avatar ?? SIN_CARA, yo: false }
}

interface Props {
  /** En el centro del disco: un dibujo o una cara. */
  icono?: LucideIcon
  avatar?: string
  color: string
  titulo: string
  texto?: string
}

/** Mientras no toca hacer nada: cómo está la partida. Es plana, que no se pulsa. */
export const TarjetaEstadoModo = ({ icono: Icono, avatar, color, titulo, texto }: Props) => (
  <div key={titulo} data-voz="2" className="centro-modo">
    <div className={`disco-modo ${color}`} aria-hidden="true">
      {Icono ? <Icono strokeWidth={1.5} /> : <span className="emoji">{avatar}</span>}
    </div>
    <div className="max-w-72 tableta:max-w-lg">
      <h2 className="titular text-[2rem] baja:text-2xl">{titulo}</h2>
      <p className="mt-1.5 text-balance text-tinta-suave empty:hidden">{texto}</p>
    </div>
  </div>
)
