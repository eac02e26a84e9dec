import { useEffect, useState } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import type { VistaParticipante } from '#shared/vistas'

/** Cuándo pone su sello la pantalla grande, y cuándo llega su luz a cada puesto del podio. */
const SELLO_MS = 1600
const LUZ_MS: Record<number, number> = { 1: 4600, 2: 2600, 3: 1200 }
const PODIO_MS = 5550

function esperaDe(antes: VistaParticipante, { fase, modo, ambiente, diapositiva, yo }: VistaParticipante) {
  if (modo !== 'en_vivo' || ambiente === 'pro') return 0
  if (fase === 'resultados')
    return antes.fase === 'pregunta' && diapositiva && tienePuntos(diapositiva) ? SELLO_MS : 0
  if (fase === 'podio') return antes.fase === 'cerrada' ? 0 : (LUZ_MS[yo.posicion ?? 0] ?? PODIO_MS)
  return 0
}

/**
 * En directo, el móvil no cuenta lo que la pantalla grande aún no ha enseñado: mientras tanto vale la vista de antes.
 * Quien recarga no vio cambiar la fase, y no espera.
 */
export function useAlCompas(vista: VistaParticipante) {
  const [previa, setPrevia] = useState(vista)
  const [espera, setEspera] = useState<{ antes: VistaParticipante; ms: number } | null>(null)
  if (vista !== previa) {
    setPrevia(vista)
    if (vista.fase !== previa.fase || vista.indice !== previa.indice) {
      const ms = esperaDe(previa, vista)
      setEspera(ms ? { antes: previa, ms } : null)
    }
  }
  useEffect(() => {
    if (!espera) return
    const reloj = setTimeout(() => setEspera(null), espera.ms)
    return () => clearTimeout(reloj)
  }, [espera])
  return { vista: espera?.antes ?? vista, esperando: espera !== null }
}
