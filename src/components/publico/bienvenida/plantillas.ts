/** Con qué se empieza: las plantillas de la casa, la elegida y su copia. */
import { useRef, useState } from 'react'
import type { Uso } from '#shared/cuentas'
import type { ResumenPresentacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'
import { useCarga } from '@/components/comun/useCarga'
import { tipoPortada } from '@/components/ui/IconoPresentacion'
import { ErrorApi, pedirApi } from '../api'

export const BLANCO = '__blanco__'
const A_LA_VISTA = 6
const AMBIENTE_DE: Partial<Record<Uso, Ambiente>> = { familia: 'fiesta', empresa: 'pro', eventos: 'pro' }

/** Las que más encajan, delante; entre iguales, en su orden. */
export function plantillasPara<P extends Pick<ResumenPresentacion, 'ambiente'>>(uso: Uso, todas: P[]): P[] {
  const ambiente = AMBIENTE_DE[uso]
  return todas
    .toSorted((a, b) => Number(b.ambiente === ambiente) - Number(a.ambiente === ambiente))
    .slice(0, A_LA_VISTA)
}

export function usePlantillas() {
  const { datos, error } = useCarga<ResumenPresentacion[]>('/presentaciones?plantillas=1')
  /** Null mientras llegan. */
  const plantillas = error ? [] : (datos?.filter(p => p.plantilla && !p.plantillaPropia) ?? null)
  const [id, setElegida] = useState(BLANCO)
  /** Las que ya están en la biblioteca: si falla lo que viene después, al repetir no se copian otra vez. */
  const copiadas = useRef(new Set([BLANCO]))
  const sinRespuesta = useRef(false)

  const plantilla = plantillas?.find(p => p.id === id)

  /** La copia pudo hacerse aunque se perdiera la respuesta. */
  async function yaEsta() {
    if (!sinRespuesta.current) return false
    return (await pedirApi<ResumenPresentacion[]>('/presentaciones')).some(
      p => !p.plantilla && p.titulo === plantilla?.titulo,
    )
  }

  async function copiar() {
    if (copiadas.current.has(id)) return
    try {
      if (!(await yaEsta())) await pedirApi(`/presentaciones/${encodeURIComponent(id)}/duplicar`, 'POST')
      copiadas.current.add(id)
    } catch (error) {
      if (error instanceof ErrorApi && error.estado === 0) sinRespuesta.current = true
      throw error
    }
  }

  return {
    plantillas,
    elegida: { id, portada: plantilla ? tipoPortada(plantilla) : ('eleccion' as const) },
    setElegida,
    copiar,
  }
}
