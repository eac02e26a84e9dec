import { EstadoPartida } from '../EstadoPartida'
import { ProveedorMarca } from '../marca/ProveedorMarca'
import { usarAmbiente, usarIdiomasSala } from '../usarPreferencias'
import { usarPartidaParticipante } from './usarPartidaParticipante'
import { usarPistaPendiente } from './usarPistaPendiente'

export function ConexionPartida({ pin }: { pin: string }) {
  const partida = usarPartidaParticipante(pin)
  const pista = usarPistaPendiente()
  const sala = partida.vista ?? partida.info
  usarAmbiente(sala?.ambiente)
  usarIdiomasSala(pin, sala?.idiomas)
  return (
    <ProveedorMarca marca={partida.vista?.marca ?? partida.info?.marca}>
      <EstadoPartida pin={pin} s={partida} pista={pista} />
    </ProveedorMarca>
  )
}
