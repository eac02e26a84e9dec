/*
 * Draws the links offered at the end of a game: a shared anchor with icon and text, and one built
 * on it that leads to the summary of a room.
 */
import { type LucideIcon, NotebookText } from 'lucide-react'
import { RUTAS_APP } from '#shared/api'
import { useTextosMovil } from '../useTextosMovil'

/** Lo que queda por ver cuando la partida acaba. */
export const EnlaceFinal = ({
  icono: Icono,
  ...a
}: {
  icono: LucideIcon
  href: string
  children: string
}) => (
  <a
    href={a.href}
    className="titular flex min-h-11 items-center gap-2 text-lg text-primario underline underline-offset-4"
  >
    <Icono className="size-5" aria-hidden="true" />
    {a.children}
  </a>
)

export function EnlaceInforme({ pin }: { pin: string }) {
  const t = useTextosMovil()
  // The address hangs from the room's joining route, so it follows whatever RUTAS_APP.unirse gives
  // for that PIN.
  return (
    <EnlaceFinal icono={NotebookText} href={`${RUTAS_APP.unirse(pin)}/informe`}>
      {t.juego.verResumen}
    </EnlaceFinal>
  )
}
