import { ConexionPartida } from './ConexionPartida'
import { esPin } from './entrada/pin'
import { CodigoNoExiste } from './piezas/CodigoNoExiste'
import { useTextosMovil } from './useTextosMovil'

/** La página de una sala en el móvil. */
export function Juego({ pin }: { pin: string }) {
  const t = useTextosMovil()
  if (!esPin(pin)) return <CodigoNoExiste enlace={t.juego.escribirCodigo} />
  return <ConexionPartida pin={pin} />
}
