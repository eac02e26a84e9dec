/*
 * Opens a rehearsal room over the socket when the component mounts and exposes its pin or an error
 * message, plus a function that closes it. Unmounting, a change of id and the pagehide event all
 * reach the same closing function, and vigente lets it act once per room.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { emitir } from '@/components/comun/socket'
import { olvidarParticipante } from '@/components/participante/almacenParticipante'
import { guardarCredencialEnsayo, olvidarSala } from '../sala/credenciales'

const ESPERA_FIN_MS = 3000

/** Una sala de ensayo, que no guarda nada y se cierra al irse. */
export function useSalaEnsayo(id: string) {
  const [sala, setSala] = useState<{ pin?: string; problema?: string }>({})
  const acabar = useRef(async () => {})
  useEffect(() => {
    const creada = emitir('presentador:crear', {
      presentacionId: id,
      modo: 'en_vivo',
      ensayo: true,
    })
    let vigente = true
    creada.then(acuse => {
      // Whoever left before the answer came gets no credential stored and no state set.
      if (!vigente) return
      if (acuse.ok) guardarCredencialEnsayo(acuse.pin, acuse.tokenPresentador)
      setSala(acuse.ok ? { pin: acuse.pin } : { problema: acuse.mensaje })
    })
    const terminar = async () => {
      if (!vigente) return
      vigente = false
      // The pin is needed to close the room, so leaving early still waits for the creation to be
      // answered.
      const acuse = await creada
      if (!acuse.ok) return
      // Sent first and awaited last, so forgetting the local data does not depend on the reply.
      const fin = emitir('presentador:terminar', { pin: acuse.pin }, ESPERA_FIN_MS)
      olvidarSala(id, acuse.pin)
      olvidarParticipante(acuse.pin)
      await fin
    }
    acabar.current = terminar
    addEventListener('pagehide', terminar)
    return () => {
      removeEventListener('pagehide', terminar)
      terminar()
    }
  }, [id])
  return { ...sala, terminar: useCallback(() => acabar.current(), []) }
}
