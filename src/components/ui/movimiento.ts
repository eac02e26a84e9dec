import { useSyncExternalStore } from 'react'

const CONSULTA = '(prefers-reduced-motion: reduce)'

function suscribir(avisar: () => void) {
  const consulta = matchMedia(CONSULTA)
  consulta.addEventListener('change', avisar)
  return () => consulta.removeEventListener('change', avisar)
}

export const quiereMenosMovimiento = () => matchMedia(CONSULTA).matches

/** Si el sistema pide menos movimiento, al día; en el servidor, no. */
export const useMovimientoReducido = () => useSyncExternalStore(suscribir, quiereMenosMovimiento, () => false)
