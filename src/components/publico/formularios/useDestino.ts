import { useSyncExternalStore } from 'react'
import type { Destino } from './destino'

const sinAvisos = () => () => {}

/** Lo lee el navegador: la página es la misma para todos, y el servidor la pinta una vez. */
export function useDestino(): Destino {
  const consulta = useSyncExternalStore(
    sinAvisos,
    () => location.search,
    () => '',
  )
  const parametros = new URLSearchParams(consulta)
  const leer = (clave: string) => parametros.get(clave) ?? undefined
  return { volver: leer('volver'), plan: leer('plan') }
}
