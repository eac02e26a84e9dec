/** Borrar una sesión pasada: los nombres y las respuestas que guarda son de otras personas, y pueden pedirlo. */
import { useCallback, useMemo, useState } from 'react'
import type { HistorialEntrada } from '#shared/historial'
import { apiPresentador } from '@/components/comun/api-presentador'
import { rutaInforme } from '@/components/comun/lanzar'
import { contar } from '@/components/resultados/cifras'
import { Confirmar } from '@/components/ui/Confirmar'
import { fechaHora } from '../fechas'

export interface PropsBorrar {
  /**
   * The session whose deletion is being asked about; null keeps the dialog closed.
   */
  porBorrar: HistorialEntrada | null
  /** Con null, se queda. */
  preguntar: (sesion: HistorialEntrada | null) => void
  borrar: () => void
  error: string | null
}

/** Las que quedan, y cómo se borra una. */
export function useBorrarSesion(todas: HistorialEntrada[] | undefined) {
  // Deleted ids are kept apart from the loaded list, so a session disappears without loading
  // everything again.
  const [borradas, setBorradas] = useState<string[]>([])
  const [porBorrar, setPorBorrar] = useState<HistorialEntrada | null>(null)
  const [error, setError] = useState<string | null>(null)
  // Stays undefined while the list loads, which lets the page tell loading from having no
  // sessions.
  const sesiones = useMemo(() => todas?.filter(s => !borradas.includes(s.sesionId)), [todas, borradas])
  // Opening or closing the question clears the previous error. Its identity never changes, so
  // passing it down does not by itself redraw the memoized groups.
  const preguntar = useCallback((sesion: HistorialEntrada | null) => {
    setError(null)
    setPorBorrar(sesion)
  }, [])
  async function borrar() {
    if (!porBorrar) return
    // The id is taken out first because the dialog closes before the request is sent.
    const { sesionId } = porBorrar
    setPorBorrar(null)
    try {
      await apiPresentador(rutaInforme(sesionId), { method: 'DELETE' })
      // Reached when the request succeeds; a failure leaves the session in the list. The updater
      // form keeps both ids if two deletions overlap.
      setBorradas(b => [...b, sesionId])
    } catch (e) {
      setError(`No pudimos borrar la sesión: ${(e as Error).message}`)
    }
  }
  return { sesiones, porBorrar, preguntar, borrar, error }
}

/**
 * The error is not shown here, since by the time it exists the dialog is closed; whoever draws the
 * list shows it.
 */
export const BorrarSesion = ({ porBorrar, preguntar, borrar }: PropsBorrar) => (
  <Confirmar
    abierto={porBorrar !== null}
    titulo={porBorrar && `¿Borrar la sesión del ${fechaHora(porBorrar.empezadaEn)}?`}
    texto={porBorrar && loQueSeBorra(porBorrar)}
    confirmar="Borrar sesión"
    peligro
    onConfirmar={borrar}
    onCancelar={() => preguntar(null)}
  />
)

/**
 * Sentences that do not apply become false or empty and are filtered out: a finished session
 * without a group leaves just the first one.
 */
const loQueSeBorra = ({ participantes, grupo, terminadaEn }: HistorialEntrada) =>
  [
    `Se borrará para siempre, con los nombres y las respuestas de ${contar(participantes, 'participante')}.`,
    grupo && `Sus puntos dejarán de contar en la Liga «${grupo}».`,
    !terminadaEn && 'Si la sala sigue abierta, se cerrará.',
  ]
    .filter(Boolean)
    .join(' ')
