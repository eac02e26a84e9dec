import { type ClipboardEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Opcion } from '#shared/diapositivas'
import { MAX_OPCIONES } from '#shared/limites'
import { cortar } from '#shared/textos'
import { MARCA, VINETA } from '#shared/vinetas'
import { nuevoId } from '@/components/comun/diapos'
import { Aviso } from '@/components/ui/Aviso'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { textoNoCabe } from './AvisoNoCabe'

export type Campo = HTMLTextAreaElement | HTMLInputElement

const MARCA_FINAL = /\s(\(x\)|\[x\])$/i

/**
 * Las líneas de una lista, sin lo que las marcaba en otro sitio. La «(x)» final se quita si va tras un blanco: «sen(x)»
 * queda entera. Las viñetas y los números, si los llevan todas: la «A.» de «A. Einstein» puede ser su nombre.
 */
export function leerLista(pegada: string): string[] {
  const lineas = pegada
    .split(/[\r\n]+/)
    .map(l => l.trim().replace(MARCA, '').replace(MARCA_FINAL, '').trim())
    .filter(Boolean)
  // Las que no caben no cuentan: hay viñetas hasta el 6 y la «f». El blanco es para la que no lleva nada más.
  const conVineta = lineas.slice(0, MAX_OPCIONES).every(l => VINETA.test(`${l} `))
  const textos = lineas.map(l => `${l} `.replace(VINETA, '').replace(MARCA, '').trim()).filter(Boolean)
  // Con la pregunta en una foto, las opciones pueden ser solo «A)», «B)» y «C)».
  return conVineta && textos.length > 1 ? textos : lineas
}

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

/** En toda la página. */
const loEscrito = () =>
  [...document.querySelectorAll<Campo>('input, textarea')].map(campo => campo.value).join('\n')

interface Opciones {
  /** Cuántas entradas puede haber, y cuánto cabe en una nueva. */
  max: number
  letras: number
  campos: () => Campo[]
  /** Cambia la lista y lleva el foco a la entrada `i`. */
  seguirEn: (i: number, lista: Opcion[]) => void
}

/** Una lista pegada en una entrada: cada línea va en la suya, sin su número ni su viñeta. */
export function usePegarLista(lista: Opcion[], { max, letras, campos, seguirEn }: Opciones) {
  const [cortada, setCortada] = useState(false)
  /** Dónde se pegó la última, qué decía antes cada entrada, y la página entera después. */
  const pegada = useRef<{ i: number; antes: Map<string, string>; escrito: string } | null>(null)

  function alPegar(e: ClipboardEvent<Campo>) {
    const [primera, ...otras] = leerLista(e.clipboardData.getData('text/plain'))
    if (!otras.length) return
    e.preventDefault()
    // Lo recién tecleado, si llegara después, pisaría lo pegado.
    ponerseAlDia()
    const { value, selectionStart, selectionEnd, maxLength } = e.currentTarget
    const i = campos().indexOf(e.currentTarget)
    const junto = value.slice(0, selectionStart ?? 0) + primera + value.slice(selectionEnd ?? 0)
    const entera = repartir(lista, i, [junto, ...otras], max)
    const nueva = entera.map((o, j) =>
      o === lista[j] ? o : { ...o, texto: cortar(o.texto, j === i ? maxLength : letras) },
    )
    const ultima = nueva.findLastIndex((o, j) => o !== lista[j])
    setCortada(nueva.some((o, j) => o.texto !== entera[j]?.texto))
    seguirEn(ultima, nueva)
    const antes = new Map(lista.map((o, j) => [o.id, j === i ? value : o.texto]))
    pegada.current = { i, antes, escrito: loEscrito() }
  }

  // Lo ha escrito la página, y el navegador desharía lo de antes: mientras no cambie nada, se quita entero.
  const alTeclear = useEffectEvent((e: KeyboardEvent) => {
    if (!pegada.current || !(e.ctrlKey || e.metaKey) || e.shiftKey || e.key.toLowerCase() !== 'z') return
    const { i, antes, escrito } = pegada.current
    if (loEscrito() !== escrito) return
    e.preventDefault()
    pegada.current = null
    setCortada(false)
    const quedan = lista.filter(o => antes.has(o.id) || o.imagen)
    const comoAntes = quedan.map(o => ({ ...o, texto: antes.get(o.id) ?? '' }))
    seguirEn(i, comoAntes)
  })
  useEffect(() => {
    const oir = (e: KeyboardEvent) => alTeclear(e)
    window.addEventListener('keydown', oir)
    return () => window.removeEventListener('keydown', oir)
  }, [])

  const aviso = (
    <Aviso cuidado texto={cortada ? textoNoCabe(letras) : null} onCerrar={() => setCortada(false)} />
  )
  return { alPegar, aviso }
}
