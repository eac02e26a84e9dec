import { useEffect, useState } from 'react'
import {
  acabaLaVotacion,
  DEMAS_OBRAS_MS,
  empiezaAlgo,
  jugadaMs,
  LUZ_MS,
  PODIO_MS,
  SELLO_MS,
  seVuelve,
  VENTAJA_MS,
  VUELTAS_MS,
} from '#shared/compas'
import { tienePuntos } from '#shared/diapositivas'
import { ganaUnEquipo } from '#shared/juego'
import type { VistaParticipante } from '#shared/vistas'

interface Espera {
  antes: VistaParticipante
  /** Sin él, se espera a que el servidor diga quién está en el podio. */
  hasta?: number
  /** En el podio, cuándo se enciende el escalón propio. */
  luz?: number
}

function esperaDe(antes: VistaParticipante, vista: VistaParticipante): Espera | null {
  const { fase, modo, ambiente, diapositiva, juego, miEscalon = 0 } = vista
  if (modo !== 'en_vivo') return null
  // En «pro» las obras están a la vista desde el principio.
  const seDescubren = ambiente === 'fiesta'
  if (acabaLaVotacion(antes, vista)) return seDescubren ? { antes, hasta: DEMAS_OBRAS_MS } : null
  if (fase === 'podio') {
    const luz = ambiente === 'fiesta' && !ganaUnEquipo(juego) ? LUZ_MS[miEscalon - 1] : undefined
    if (luz === undefined) return { antes }
    const empieza = jugadaMs(antes, juego)
    return { antes, luz: empieza + luz + VENTAJA_MS, hasta: empieza + PODIO_MS }
  }
  if (fase !== 'resultados' || antes.fase !== 'pregunta' || !diapositiva) return null
  if (tienePuntos(diapositiva)) return { antes, hasta: SELLO_MS + VENTAJA_MS }
  return seDescubren && seVuelve(diapositiva) ? { antes, hasta: VUELTAS_MS + VENTAJA_MS } : null
}

/**
 * En directo, el móvil no cuenta lo que la pantalla grande aún no ha enseñado: mientras tanto vale la vista de antes.
 * Quien sube al podio se enciende con su escalón, y hasta el final solo ve su puesto.
 */
export function useAlCompas(vista: VistaParticipante) {
  const [previa, setPrevia] = useState(vista)
  const [espera, setEspera] = useState<Espera | null>(null)
  const [luz, setLuz] = useState(false)
  if (vista !== previa) {
    setPrevia(vista)
    if (empiezaAlgo(previa, vista)) {
      setEspera(esperaDe(previa, vista))
      setLuz(false)
    }
  }
  useEffect(() => {
    const relojes = [
      espera?.luz !== undefined && setTimeout(() => setLuz(true), espera.luz),
      espera?.hasta !== undefined && setTimeout(() => setEspera(null), espera.hasta),
    ]
    return () => {
      for (const reloj of relojes) if (reloj) clearTimeout(reloj)
    }
  }, [espera])
  const enSecreto = vista.fase === 'podio' && vista.podio === null
  const esperando = enSecreto || espera?.hasta !== undefined
  return { vista: (esperando && espera?.antes) || vista, esperando, luz: luz && espera !== null }
}
