/*
 * Connects one `pin` to the screen: the session state sets the ambience, the languages and the
 * brand, and goes down whole to `EstadoPartida`. The participant's `vista` wins over the general
 * `info`, which serves until there is one.
 */
import { useClaseAmbientePro } from '@/components/comun/ambiente'
import { usePartidaParticipante } from './conexion/usePartidaParticipante'
import { usePistaPendiente } from './conexion/usePistaPendiente'
import { EstadoPartida } from './EstadoPartida'
import { ProveedorMarca } from './marca/ProveedorMarca'
import { useIdiomasSala } from './usePreferenciasMovil'

export function ConexionPartida({ pin }: { pin: string }) {
  const partida = usePartidaParticipante(pin)
  const pista = usePistaPendiente()
  const sala = partida.vista ?? partida.info
  useClaseAmbientePro(sala?.ambiente)
  useIdiomasSala(pin, sala?.idiomas)
  return (
    <ProveedorMarca marca={partida.vista?.marca ?? partida.info?.marca}>
      <EstadoPartida pin={pin} s={partida} pista={pista} />
    </ProveedorMarca>
  )
}
