import { useSyncExternalStore } from 'react'
import { useMedio } from './medio'

const CONSULTA = '(prefers-reduced-motion: reduce)'

export const quiereMenosMovimiento = () => matchMedia(CONSULTA).matches

/** Si el sistema pide menos movimiento, al día; en el servidor, no. */
export const useMovimientoReducido = () => useMedio(CONSULTA)

const sinAvisos = () => () => {}
const paginaQuieta = () => document.documentElement.classList.contains('sin-animaciones')

/** Si aquí nada debe moverse solo: lo pide el sistema o la página entera está sin animaciones. */
export function useQuieto() {
  const reducido = useMovimientoReducido()
  return useSyncExternalStore(sinAvisos, paginaQuieta, () => false) || reducido
}
