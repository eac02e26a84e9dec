/** La presentación abierta en el editor y lo que se ve de ella: todo cambio pasa por aquí. */
import { useMemo, useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import { anotar, deshacer, type Estado, empezar, enTodas, type Hoja, rehacer } from './historia'
import type { CambioLista } from './lista'

const con = (p: Presentacion, cambios: Partial<Presentacion>): Presentacion => ({
  ...p,
  ...cambios,
  actualizadaEn: new Date().toISOString(),
})

export function useEdicion(inicial: Presentacion) {
  const [{ ahora, hechos, deshechos }, setHistoria] = useState(() =>
    empezar({ presentacion: inicial, elegida: inicial.diapositivas[0]?.id ?? null, hoja: 'diapositiva' }),
  )
  /** Siempre las mismas: quien las recibe no se vuelve a pintar por ellas. */
  const acciones = useMemo(() => {
    const ver = (que: Partial<Estado>) => setHistoria(h => ({ ...h, ahora: { ...h.ahora, ...que } }))
    const cambiar = (que: (e: Estado) => Partial<Estado>) =>
      setHistoria(h => anotar(h, { ...h.ahora, ...que(h.ahora) }))
    const poner = (cambios: Partial<Presentacion>) =>
      cambiar(({ presentacion }) => ({ presentacion: con(presentacion, cambios) }))
    /** Sobre su última versión. */
    const retocar = (id: string, que: (d: Diapositiva) => Diapositiva) =>
      cambiar(({ presentacion: p }) => ({
        presentacion: con(p, { diapositivas: p.diapositivas.map(d => (d.id === id ? que(d) : d)) }),
      }))
    return {
      elegir: (elegida: string) => ver({ elegida }),
      abrirHoja: (hoja: Hoja) => ver({ hoja }),
      retocar,
      diapositiva: (d: Diapositiva) => retocar(d.id, () => d),
      lista: (que: (lista: Diapositiva[], elegida: string | null) => CambioLista) =>
        cambiar(({ presentacion: p, elegida: antes }) => {
          const { lista, elegida } = que(p.diapositivas, antes)
          return { presentacion: con(p, { diapositivas: lista }), elegida }
        }),
      titulo: (titulo: string) => poner({ titulo }),
      ajustes: (ajustes: AjustesPresentacion) => poner({ ajustes }),
      /** Por otra versión entera. */
      cambiarPor: (presentacion: Presentacion) => cambiar(() => ({ presentacion })),
      /** Lo que el servidor añade a lo escrito. */
      completar: (que: (p: Presentacion) => Presentacion) => setHistoria(h => enTodas(h, que)),
      deshacer: () => setHistoria(deshacer),
      rehacer: () => setHistoria(rehacer),
    }
  }, [])
  const { presentacion, elegida, hoja } = ahora
  const { diapositivas } = presentacion
  const actual = diapositivas.find(d => d.id === elegida) ?? diapositivas[0]
  return { presentacion, actual, hoja, acciones, hechos: hechos.length, deshechos: deshechos.length }
}
