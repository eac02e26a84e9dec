'use client'

import { ConexionPartida } from './conexion/ConexionPartida'
import { esPin } from './entrada/pin'
import { CodigoNoExiste } from './piezas/CodigoNoExiste'
import { PantallaCarga } from './piezas/PantallaCarga'
import { usarMontado } from './piezas/usarMontado'
import { usarTextos } from './usarTextos'

/** La página de una sala en el móvil. */
export function Juego({ pin }: { pin: string }) {
  const t = usarTextos()
  const montado = usarMontado()
  if (!esPin(pin)) return <CodigoNoExiste enlace={t.juego.escribirCodigo} />
  return montado ? <ConexionPartida key={pin} pin={pin} /> : <PantallaCarga />
}
