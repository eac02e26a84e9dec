import { useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'

interface AjusteMuro {
  /** De 1 a 5; null, la que trae la diapositiva. */
  velocidad: number | null
  pausado: boolean
}
const SIN_TOCAR: AjusteMuro = { velocidad: null, pausado: false }

/** Velocidad y pausa del muro que se ve ahora, si hay alguno; se olvidan al irse. */
export function useMuro({ diapositiva: d, fase, resultadosOcultos }: VistaPresentador, animar: boolean) {
  const seVe =
    animar &&
    d?.tipo === 'abierta' &&
    d.muro?.modo === 'desplazamiento' &&
    (fase === 'pregunta' || fase === 'resultados') &&
    !resultadosOcultos
  const id = seVe ? d.id : null
  const [ajuste, setAjuste] = useState({ id, ...SIN_TOCAR })
  if (ajuste.id !== id) setAjuste({ id, ...SIN_TOCAR })
  if (!seVe) return null
  return {
    ...ajuste,
    deOrigen: d.muro?.velocidad ?? 3,
    cambiar: (cambios: Partial<AjusteMuro>) => setAjuste({ ...ajuste, ...cambios }),
  }
}
export type MuroEnPantalla = NonNullable<ReturnType<typeof useMuro>>
