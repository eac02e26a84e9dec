import { type KeyboardEvent, useRef, useState } from 'react'
import { createPortal, flushSync } from 'react-dom'
import type { Opcion } from '#shared/diapositivas'
import { nuevoId } from '@/components/comun/diapos'
import { Confirmar } from '@/components/ui/Confirmar'
import { type Campo, usePegarLista } from './usePegarLista'

/**
 * Cambiar, quitar y añadir entradas de una lista; se sigue escribiendo en la nueva, o en la de al lado. Con el teclado,
 * una lista se escribe de corrido: Intro lleva a la siguiente, o la añade, y Retroceso quita una vacía.
 */
export function useListaEditable(
  lista: Opcion[],
  [min, max]: readonly [min: number, max: number],
  onCambio: (lista: Opcion[]) => void,
  /** Lo que cabe en una entrada nueva. */
  letras: number,
) {
  const caja = useRef<HTMLDivElement>(null)
  const [porQuitar, setPorQuitar] = useState<Opcion | null>(null)
  const campos = () => [...(caja.current?.querySelectorAll<Campo>('input[type="text"], textarea') ?? [])]
  const quitar = ({ id }: Opcion) => {
    const i = lista.findIndex(o => o.id === id)
    campos()[i ? i - 1 : 1]?.focus()
    onCambio(lista.filter(o => o.id !== id))
  }
  /** Lo siguiente que se teclee ya cae en la entrada `i`. */
  function seguirEn(i: number, nueva: Opcion[]) {
    flushSync(() => onCambio(nueva))
    campos()[i]?.focus()
  }
  const pegar = usePegarLista(lista, { max, letras, campos, seguirEn })
  const anadir = (escritas = lista) => seguirEn(lista.length, [...escritas, { id: nuevoId('o'), texto: '' }])
  return {
    caja,
    alTeclear(e: KeyboardEvent<Campo>) {
      const i = campos().indexOf(e.currentTarget)
      const o = lista[i]
      if (!o || e.nativeEvent.isComposing) return
      // La última letra puede no haber llegado a la lista.
      const texto = e.currentTarget.value
      if (e.key === 'Backspace' && !e.repeat && !texto && !o.imagen && lista.length > min) {
        e.preventDefault()
        quitar(o)
      } else if (e.key === 'Enter') {
        e.preventDefault()
        e.stopPropagation()
        if (i + 1 < lista.length) campos()[i + 1]?.focus()
        else if (texto.trim() && lista.length < max) anadir(lista.with(i, { ...o, texto }))
      }
    },
    alPegar: pegar.alPegar,
    texto: (id: string, texto: string) => onCambio(lista.map(o => (o.id === id ? { ...o, texto } : o))),
    /** Lo escrito no se pierde de un clic. */
    quitar: (o: Opcion) => (o.texto.trim() || o.imagen ? setPorQuitar(o) : quitar(o)),
    anadir: () => anadir(),
    // Fuera del lienzo, que dibuja todo a su tamaño.
    avisos: createPortal(
      <>
        {pegar.aviso}
        <Confirmar
          abierto={porQuitar !== null}
          titulo={
            porQuitar?.texto.trim() ? `¿Quitar «${porQuitar.texto}»?` : '¿Quitar esta opción con su imagen?'
          }
          texto="No se podrá recuperar."
          confirmar="Quitar"
          peligro
          onCancelar={() => setPorQuitar(null)}
          onConfirmar={() => {
            // Cerrada, deja llevar el foco a la de al lado.
            flushSync(() => setPorQuitar(null))
            if (porQuitar) quitar(porQuitar)
          }}
        />
      </>,
      document.body,
    ),
  }
}
