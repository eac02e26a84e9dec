/** Un sí o un no que este navegador recuerda: los controles de una página que enseñan el mismo cambian a la vez. */
import { useCallback, useSyncExternalStore } from 'react'
import { escribir, leer } from './almacen'

/** Lo elegido en esta página manda sobre lo guardado: así vale también donde no se puede guardar. */
const elegidos = new Map<string, string>()
const oyentes = new Set<() => void>()

function suscribir(avisar: () => void) {
  oyentes.add(avisar)
  return () => void oyentes.delete(avisar)
}
const sinSaber = () => null

export function usePreferenciaBooleana(clave: string, porDefecto: boolean) {
  const guardado = useSyncExternalStore(suscribir, () => elegidos.get(clave) ?? leer(clave), sinSaber)
  const cambiar = useCallback(
    (valor: boolean) => {
      const texto = valor ? '1' : '0'
      elegidos.set(clave, texto)
      escribir(clave, texto)
      for (const avisar of oyentes) avisar()
    },
    [clave],
  )
  return [guardado === null ? porDefecto : guardado === '1', cambiar] as const
}
