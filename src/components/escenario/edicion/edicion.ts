/** Escribir sobre la propia diapositiva, tal como se proyectará: lo que comparten sus campos. */
import { type ComponentType, type KeyboardEvent, type ReactNode, useRef } from 'react'
import type { Diapositiva, Opcion } from '#shared/diapositivas'
import { nuevoId } from '@/components/comun/diapos'

/** Cada cambio es una diapositiva nueva, entera. */
export interface PropsEdicion<D extends Diapositiva = Diapositiva> {
  d: D
  onCambio: (diapositiva: Diapositiva) => void
}
/** Con qué se escribe. El escenario no lo trae: la pantalla de la sala no lo necesita. */
export interface EdicionEscenario extends Pick<PropsEdicion, 'onCambio'> {
  Titulo: ComponentType<PropsEdicion & { clase: string }>
  Opciones: ComponentType<PropsEdicion & { siNoSeEdita: ReactNode }>
}

/** Cuántas entradas se pueden dejar, de menos a más. */
export const LIMITES_EDICION = {
  eleccion: [2, 6],
  sondeo: [2, 6],
  ranking: [2, 6],
  reparte100: [2, 6],
  ordenar: [3, 6],
  escala: [1, 6],
  cuadrante: [1, 6],
} as const

/**
 * Cambiar, quitar y añadir entradas de una lista; se sigue escribiendo en la nueva, o en la de al lado. Con el teclado,
 * una vacía se quita con Retroceso: los botones de quitar no están en el camino de quien escribe una tras otra.
 */
export function useListaEditable(lista: Opcion[], min: number, onCambio: (lista: Opcion[]) => void) {
  const caja = useRef<HTMLDivElement>(null)
  const campos = () => [
    ...(caja.current?.querySelectorAll<HTMLElement>('input[type="text"], textarea') ?? []),
  ]
  const quitar = (i: number) => {
    campos()[i ? i - 1 : 1]?.focus()
    onCambio(lista.toSpliced(i, 1))
  }
  return {
    caja,
    alTeclear(e: KeyboardEvent) {
      const i = campos().indexOf(e.target as HTMLElement)
      if (e.key !== 'Backspace' || e.repeat || !lista[i] || lista[i].texto || lista.length <= min) return
      e.preventDefault()
      quitar(i)
    },
    texto: (id: string, texto: string) => onCambio(lista.map(o => (o.id === id ? { ...o, texto } : o))),
    quitar: (id: string) => quitar(lista.findIndex(o => o.id === id)),
    anadir: () => {
      onCambio([...lista, { id: nuevoId('o'), texto: '' }])
      requestAnimationFrame(() => campos().at(-1)?.focus())
    },
  }
}
