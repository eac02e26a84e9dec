/** La presentación abierta en el editor y la diapositiva elegida: todo cambio pasa por aquí. */
import { useCallback, useMemo, useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import type { CambioLista } from './lista'

interface Estado {
  presentacion: Presentacion
  elegida: string | null
}

export function useEdicion(inicial: Presentacion) {
  const [{ presentacion, elegida }, setEstado] = useState<Estado>({
    presentacion: inicial,
    elegida: inicial.diapositivas[0]?.id ?? null,
  })
  const cambiar = useCallback(
    (que: (p: Presentacion) => Partial<Presentacion>) =>
      setEstado(e => ({
        ...e,
        presentacion: { ...e.presentacion, ...que(e.presentacion), actualizadaEn: new Date().toISOString() },
      })),
    [],
  )
  /** Siempre las mismas: quien las recibe no se vuelve a pintar por ellas. */
  const acciones = useMemo(
    () => ({
      elegir: (id: string) => setEstado(e => ({ ...e, elegida: id })),
      diapositiva: (d: Diapositiva) =>
        cambiar(p => ({ diapositivas: p.diapositivas.map(x => (x.id === d.id ? d : x)) })),
      lista(que: (lista: Diapositiva[]) => CambioLista) {
        setEstado(e => {
          const { lista, elegida } = que(e.presentacion.diapositivas)
          const actualizadaEn = new Date().toISOString()
          return { presentacion: { ...e.presentacion, diapositivas: lista, actualizadaEn }, elegida }
        })
      },
      titulo: (titulo: string) => cambiar(() => ({ titulo })),
      ajustes: (ajustes: AjustesPresentacion) => cambiar(() => ({ ajustes })),
      /** Lo que no ha cambiado quien edita, sino el servidor u otra persona. */
      poner: (que: (p: Presentacion) => Presentacion) =>
        setEstado(e => {
          const presentacion = que(e.presentacion)
          if (presentacion === e.presentacion) return e
          const { diapositivas } = presentacion
          if (diapositivas.some(d => d.id === e.elegida)) return { ...e, presentacion }
          // Otra persona la ha borrado: queda elegida la que ocupa su sitio.
          const sitio = e.presentacion.diapositivas.findIndex(d => d.id === e.elegida)
          return { presentacion, elegida: (diapositivas[sitio] ?? diapositivas.at(-1))?.id ?? null }
        }),
    }),
    [cambiar],
  )
  const { diapositivas } = presentacion
  const actual = diapositivas.find(d => d.id === elegida) ?? diapositivas[0]
  return { presentacion, actual, acciones }
}
