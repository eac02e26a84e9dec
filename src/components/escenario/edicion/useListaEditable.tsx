import {
  type ClipboardEvent,
  type KeyboardEvent as TeclaEnCampo,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react'
import { createPortal, flushSync } from 'react-dom'
import type { Opcion } from '#shared/diapositivas'
import { cortar } from '#shared/textos'
import { leerOpcion } from '#shared/vinetas'
import { nuevoId } from '@/components/comun/diapos'
import { Aviso } from '@/components/ui/Aviso'
import { Confirmar } from '@/components/ui/Confirmar'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { textoNoCabe } from './AvisoNoCabe'

type Campo = HTMLTextAreaElement | HTMLInputElement

/** En toda la página. */
const loEscrito = () =>
  [...document.querySelectorAll<Campo>('input, textarea')].map(campo => campo.value).join('\n')

/** Un texto por entrada: desde la número `i`, en las que siguen en blanco y en nuevas. Los que no caben van en la última. */
export function repartir(lista: Opcion[], i: number, textos: string[], max: number): Opcion[] {
  const libres = lista.filter((o, j) => j === i || (j > i && !o.texto))
  const ultimo = libres.length + Math.max(0, max - lista.length) - 1
  const quedan =
    textos.length > ultimo ? [...textos.slice(0, ultimo), textos.slice(ultimo).join(' ')] : textos
  const nuevas = quedan.slice(libres.length).map(() => ({ id: nuevoId('o'), texto: '' }))
  const destinos = [...libres, ...nuevas]
  return [...lista, ...nuevas].map(o => {
    const texto = quedan[destinos.indexOf(o)]
    return texto === undefined ? o : { ...o, texto }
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
  /** Lo que cabe en una entrada nueva. */
  letras: number,
) {
  const caja = useRef<HTMLDivElement>(null)
  /** Lo último que se ha pegado: dónde, qué decía antes cada entrada, y la página entera después. */
  const pegada = useRef<{ i: number; antes: Map<string, string>; escrito: string } | null>(null)
  const [cortada, setCortada] = useState(false)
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
  /** Lo pegado lo ha puesto la página, y el navegador desharía lo de antes: mientras nada cambie, se quita entero. */
  const alDeshacer = useEffectEvent((e: KeyboardEvent) => {
    if (!pegada.current || !(e.ctrlKey || e.metaKey) || e.shiftKey || e.key.toLowerCase() !== 'z') return
    const { i, antes, escrito } = pegada.current
    if (loEscrito() !== escrito) return
    e.preventDefault()
    pegada.current = null
    const quedan = lista.filter(o => antes.has(o.id) || o.imagen)
    seguirEn(
      i,
      quedan.map(o => ({ ...o, texto: antes.get(o.id) ?? '' })),
    )
  })
  useEffect(() => {
    const alTeclear = (e: KeyboardEvent) => alDeshacer(e)
    window.addEventListener('keydown', alTeclear)
    return () => window.removeEventListener('keydown', alTeclear)
  }, [])
  const anadir = (escritas = lista) => seguirEn(lista.length, [...escritas, { id: nuevoId('o'), texto: '' }])
  return {
    caja,
    alTeclear(e: TeclaEnCampo<Campo>) {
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
    /** Cada línea, una entrada, sin su número ni su viñeta. */
    alPegar(e: ClipboardEvent<Campo>) {
      const lineas = e.clipboardData.getData('text/plain').split(/[\r\n]+/)
      const [primera, ...otras] = lineas.map(l => leerOpcion(l.trim()).texto).filter(Boolean)
      if (!otras.length) return
      e.preventDefault()
      // Lo recién tecleado, si llegara después, pisaría lo pegado.
      ponerseAlDia()
      const { value, selectionStart, selectionEnd, maxLength } = e.currentTarget
      const i = campos().indexOf(e.currentTarget)
      const textos = [
        value.slice(0, selectionStart ?? 0) + primera + value.slice(selectionEnd ?? 0),
        ...otras,
      ]
      const entera = repartir(lista, i, textos, max)
      const nueva = entera.map((o, j) =>
        o === lista[j] ? o : { ...o, texto: cortar(o.texto, j === i ? maxLength : letras) },
      )
      setCortada(nueva.some((o, j) => o.texto !== entera[j]?.texto))
      seguirEn(
        nueva.findLastIndex((o, j) => o !== lista[j]),
        nueva,
      )
      pegada.current = {
        i,
        antes: new Map(lista.map((o, j) => [o.id, j === i ? value : o.texto])),
        escrito: loEscrito(),
      }
    },
    texto: (id: string, texto: string) => onCambio(lista.map(o => (o.id === id ? { ...o, texto } : o))),
    /** Lo escrito no se pierde de un clic. */
    quitar: (o: Opcion) => (o.texto.trim() || o.imagen ? setPorQuitar(o) : quitar(o)),
    anadir: () => anadir(),
    // Fuera del lienzo, que dibuja todo a su tamaño.
    avisos: createPortal(
      <>
        <Aviso cuidado texto={cortada ? textoNoCabe(letras) : null} onCerrar={() => setCortada(false)} />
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
