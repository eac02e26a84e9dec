import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { flushSync } from 'react-dom'
import type { Presentacion } from '#shared/presentaciones'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { Autoguardado } from './Autoguardado'

/**
 * Guarda la presentación mientras se edita. Empieza con ella recién leída; para editar otra, otra `key`.
 * `cambiar`, el de su `useState`, pone en ella los códigos que da el servidor y lo que se guarda desde otra página.
 */
export function useAutoguardado(
  presentacion: Presentacion,
  soloLectura: boolean,
  cambiar: (cambio: (p: Presentacion) => Presentacion) => void,
) {
  const [guardado] = useState(() => new Autoguardado(presentacion, que => flushSync(() => cambiar(que))))
  const estado = useSyncExternalStore(guardado.suscribir, guardado.leer, guardado.leer)
  const seMira = soloLectura || estado.soloLectura

  useEffect(() => (soloLectura ? undefined : guardado.abrir()), [guardado, soloLectura])
  // Antes de que se pinte: lo que llegue de otra página se junta con lo último de esta.
  useLayoutEffect(() => {
    if (!soloLectura) guardado.poner(presentacion)
  }, [guardado, soloLectura, presentacion])

  return {
    ...estado,
    soloLectura: seMira,
    guardarYa: async () => {
      // Antes llega aquí lo que ha cambiado el mismo clic.
      ponerseAlDia()
      await new Promise(sigue => setTimeout(sigue))
      return soloLectura || guardado.guardarYa()
    },
    leerGuardada: guardado.leerGuardada,
    quedarmeConLoMio: guardado.quedarmeConLoMio,
  }
}
