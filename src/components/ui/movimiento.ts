import { useMedio } from './medio'

const CONSULTA = '(prefers-reduced-motion: reduce)'

export const quiereMenosMovimiento = () => matchMedia(CONSULTA).matches

/** Si el sistema pide menos movimiento, al día; en el servidor, no. */
export const useMovimientoReducido = () => useMedio(CONSULTA)
