import type { PistaEncontrada } from '#shared/presentaciones'
import { llamarApi } from '@/components/comun/api'

const INTENTOS = 3
const ENTRE_INTENTOS_MS = 1500
const ESPERA_MS = 6000

/**
 * De qué pista es un código; null si de ninguna, o si no hay manera de saberlo. Al aire libre la red va y viene: se
 * insiste un poco.
 */
export async function buscarPista(codigo: string): Promise<PistaEncontrada | null> {
  for (let intento = 1; ; intento++)
    try {
      const signal = AbortSignal.timeout(ESPERA_MS)
      return await llamarApi<PistaEncontrada>(`/pista/${encodeURIComponent(codigo)}`, { signal })
    } catch (e) {
      const haContestado = typeof (e as Error).cause === 'number'
      if (haContestado || intento === INTENTOS) return null
      await new Promise(sigue => setTimeout(sigue, ENTRE_INTENTOS_MS))
    }
}
