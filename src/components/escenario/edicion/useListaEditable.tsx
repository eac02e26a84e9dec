import { type ClipboardEvent, type KeyboardEvent, useRef, useState } from 'react'
import { createPortal, flushSync } from 'react-dom'
import type { Opcion } from '#shared/diapositivas'
import { cortar } from '#shared/textos'
import { nuevoId } from '@/components/comun/diapos'
import { Confirmar } from '@/components/ui/Confirmar'

type Campo = HTMLTextAreaElement | HTMLInputElement

/** Un texto por entrada: desde la número `i`, en las que siguen en blanco y en nuevas. Los que no caben van en la última. */
export function repartir(
  lista: Opcion[],
  i: number,
  textos: string[],
  { max, letras }: { max: number; letras: number },
): Opcion[] {
  const libres = lista.filter((o, j) => j === i || (j > i && !o.texto))
  const ultimo = libres.length + Math.max(0, max - lista.length) - 1
  const quedan =
    textos.length > ultimo ? [...textos.slice(0, ultimo), textos.slice(ultimo).join(' ')] : textos
  const nuevas = quedan.slice(libres.length).map(() => ({ id: nuevoId('o'), texto: '' }))
  const destinos = [...libres, ...nuevas]
  return [...lista, ...nuevas].map(o => {
    const texto = quedan[destinos.indexOf(o)]
    return texto === undefined ? o : { ...o, texto: cortar(texto, letras) }
  })
}

/**
 * Cambiar, quitar y añadir entradas de una lista; se sigue escribiendo en la nueva, o en la de al lado. Con el teclado,
 * una lista se escribe de corrido: Intro lleva a la siguiente, o la añade, y Retroceso quita una vacía.
 */
export function useListaEditable(
  lista: Opcion[],
  [min, max]: readonly [min: number, max: number],
  onCambio: (lista: Opcion[]) => void,
) {
  const caja = useRef<HTMLDivElement>(null)
  const [porQuitar, setPorQuitar] = useState<Opcion | null>(null)
  const campos = () => [
    ...(caja.current?.querySelectorAll<HTMLElement>('input[type="text"], textarea') ?? []),
  ]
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
    /** Cada línea, una entrada. */
    alPegar(e: ClipboardEvent<Campo>) {
      const { value, selectionStart, selectionEnd, maxLength: letras } = e.currentTarget
      const lineas = e.clipboardData.getData('text/plain').split(/[\r\n]+/)
      const [primera, ...otras] = lineas.map(l => l.trim()).filter(Boolean)
      if (!otras.length) return
      e.preventDefault()
      const textos = [
        value.slice(0, selectionStart ?? 0) + primera + value.slice(selectionEnd ?? 0),
        ...otras,
      ]
      const nueva = repartir(lista, campos().indexOf(e.currentTarget), textos, { max, letras })
      const ultima = nueva.findLastIndex((o, i) => o !== lista[i])
      seguirEn(ultima, nueva)
    },
    texto: (id: string, texto: string) => onCambio(lista.map(o => (o.id === id ? { ...o, texto } : o))),
    /** Lo escrito no se pierde de un clic. */
    quitar: (o: Opcion) => (o.texto.trim() || o.imagen ? setPorQuitar(o) : quitar(o)),
    anadir: () => anadir(),
    // Fuera del lienzo, que dibuja todo a su tamaño.
    confirmacion: createPortal(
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
      />,
      document.body,
    ),
  }
}
