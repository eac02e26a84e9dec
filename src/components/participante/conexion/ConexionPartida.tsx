/*
 * Joins one room's live connection to its screen, passing on the game state and any pending clue,
 * and applies the room's look and languages around it.
 */
import { useClaseAmbientePro } from '@/components/comun/ambiente'
import { EstadoPartida } from '../EstadoPartida'
import { ProveedorMarca } from '../marca/ProveedorMarca'
import { useIdiomasSala } from '../usePreferenciasMovil'
import { usePartidaParticipante } from './usePartidaParticipante'
import { usePistaPendiente } from './usePistaPendiente'

export function ConexionPartida({ pin }: { pin: string }) {
  const partida = usePartidaParticipante(pin)
  const pista = usePistaPendiente()
  // Before there is a view, the room's public info already gives ambiente and languages.
  const sala = partida.vista ?? partida.info
  useClaseAmbientePro(sala?.ambiente)
  useIdiomasSala(pin, sala?.idiomas)
  return (
    <ProveedorMarca marca={partida.vista?.marca ?? partida.info?.marca}>
      <EstadoPartida pin={pin} s={partida} pista={pista} />
    </ProveedorMarca>
  )
}
