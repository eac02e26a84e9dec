import { useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'

export interface AjusteMuro {
  /** De 1 a 5; null, la que trae la diapositiva. */
  velocidad: number | null
  pausado: boolean
}
const SIN_TOCAR: AjusteMuro = { velocidad: null, pausado: false }

/** Velocidad y pausa del muro que se ve ahora, si hay alguno; se olvidan al irse. */
export function useMuro({ diapositiva: d, fase, resultadosOcultos }: VistaPresentador) {
  const [ajuste, setAjuste] = useState<{ id?: string; muro: AjusteMuro }>({ muro: SIN_TOCAR })
  const seVe =
    d?.tipo === 'abierta' &&
    d.muro?.modo === 'desplazamiento' &&
    (fase === 'pregunta' || fase === 'resultados') &&
    !resultadosOcultos
  if (!seVe) return null
  const muro = ajuste.id === d.id ? ajuste.muro : SIN_TOCAR
  return {
    ...muro,
    deOrigen: d.muro?.velocidad ?? 3,
    cambiar: (cambios: Partial<AjusteMuro>) => setAjuste({ id: d.id, muro: { ...muro, ...cambios } }),
  }
}
export type MuroEnPantalla = NonNullable<ReturnType<typeof useMuro>>
