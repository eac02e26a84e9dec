/*
 * Resolves the code on a clue card to a game the person can claim it in. It looks the clue up,
 * then checks which of the rooms stored on this device are still open. One open room redirects at
 * once, several show a list to choose from, and none asks for a room code. Whichever way the room
 * is found, the clue travels in the address as the pista parameter.
 */
import { Map as Mapa, ScanQrCode, SearchX } from 'lucide-react'
import { useEffect, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { InfoSesion } from '#shared/sesion'
import { llamarApi } from '@/components/comun/api'
import { Boton } from '@/components/ui/Boton'
import { leerPinBusqueda, leerTokenParticipante, pinesGuardados } from '../almacenParticipante'
import { buscarPista } from '../conexion/buscarPista'
import { EntradaCodigo } from '../entrada/EntradaCodigo'
import { EnlaceUnirse } from '../piezas/EnlaceUnirse'
import { PantallaAviso } from '../piezas/PantallaAviso'
import { PantallaCarga } from '../piezas/PantallaCarga'
import { useTextosBusqueda } from '../textosBusqueda'
import { useTextosMovil } from '../useTextosMovil'

/** Las salas en las que esta persona puede estar jugando esa búsqueda y que siguen abiertas. */
async function salasAbiertas(diapositivaId: string): Promise<string[]> {
  const suya = leerPinBusqueda(diapositivaId)
  // The room remembered for this hunt counts only if a participant token is stored for it; then it
  // is the sole candidate. Otherwise every saved PIN is tried.
  const candidatas = suya && leerTokenParticipante(suya) ? [suya] : pinesGuardados()
  const abiertas = await Promise.all(
    candidatas.map(async pin => {
      // A failed request becomes null and drops that room, because a single rejection would make
      // Promise.all reject and lose the other rooms as well.
      const info = await llamarApi<InfoSesion>(`/sesiones/${pin}`).catch(() => null)
      return info && info.fase !== 'cerrada' ? [pin] : []
    }),
  )
  // Each candidate gave either a one-element list or an empty one, so flattening keeps just the
  // open PINs. Sorting them gives the buttons a fixed order.
  return abiertas.flat().sort()
}

/** La partida, con la pista esperando en la dirección. */
const destino = (codigo: string) => (pin: string) =>
  `${RUTAS_APP.unirse(pin)}?pista=${encodeURIComponent(codigo)}`

/** Adonde lleva el QR de una tarjeta: busca en qué sala se está jugando, y allí la pista se cobra sola. */
export function PaginaPista({ codigo }: { codigo: string }) {
  const t = useTextosBusqueda().pista
  const textos = useTextosMovil()
  /** Null mientras se averigua. */
  const [salas, setSalas] = useState<string[] | 'no_existe' | null>(null)

  useEffect(() => {
    // The cleanup clears this flag when the code changes or the page unmounts, so a late answer
    // can neither set state nor redirect to the room of an older code.
    let vigente = true
    const averiguar = async () => {
      const info = await buscarPista(codigo)
      if (!info) return vigente && setSalas('no_existe')
      const abiertas = await salasAbiertas(info.diapositivaId)
      if (!vigente) return
      setSalas(abiertas)
      const [primera, ...otras] = abiertas
      // Using replace keeps this page out of the history, so going back from the game does not
      // land here and redirect again.
      if (primera && !otras.length) location.replace(destino(codigo)(primera))
    }
    averiguar()
    return () => {
      vigente = false
    }
  }, [codigo])

  // Only null gets caught here: an empty array is truthy and goes on to the last return, where the
  // person is asked for a room.
  if (!salas) return <PantallaCarga texto={t.comprobando} />
  if (salas === 'no_existe')
    return (
      <PantallaAviso vivo icono={<SearchX className="size-20" strokeWidth={1.5} />} titulo={t.noExiste}>
        <EnlaceUnirse texto={textos.juego.escribirCodigo} />
      </PantallaAviso>
    )
  if (salas.length === 1) return <PantallaCarga texto={t.llevando} />
  if (salas.length)
    return (
      <PantallaAviso icono={<Mapa className="size-20" strokeWidth={1.5} />} titulo={t.elegir}>
        <ul className="flex w-full flex-col gap-3">
          {salas.map(pin => (
            <li key={pin}>
              <Boton
                type="button"
                tamano="lg"
                className="w-full"
                onClick={() => location.replace(destino(codigo)(pin))}
              >
                {t.partida(pin)}
              </Boton>
            </li>
          ))}
        </ul>
      </PantallaAviso>
    )
  return (
    <EntradaCodigo destino={destino(codigo)}>
      <div role="status" className="mb-10 flex flex-col items-center gap-3">
        <ScanQrCode className="size-20 text-primario" strokeWidth={1.5} aria-hidden="true" />
        <h1 className="titular text-[2rem]">{t.unete}</h1>
        <p className="text-balance text-lg text-tinta-suave">{t.uneteTexto}</p>
      </div>
    </EntradaCodigo>
  )
}
