import { useMemo } from 'react'
import { type MedirTexto, useMedirTexto } from '@/components/ui/useMedirTexto'

/** Lo que mide un nombre en una línea y, repartido en dos, la más larga; en partes de su letra. */
interface Largos {
  una: number
  dos: number
}
export type MedirNombre = (apodo: string) => Largos

/** Solo se parte una palabra más larga. */
const PALABRA = 11

export function largosDe(apodo: string, medir: MedirTexto): Largos {
  const una = medir(apodo)
  const palabras = apodo.split(/\s+/)
  if (palabras.some(p => medir(p) > PALABRA)) return { una, dos: una / 2 + 1 }
  const repartos = palabras.map((_, i) =>
    Math.max(medir(palabras.slice(0, i).join(' ')), medir(palabras.slice(i).join(' '))),
  )
  return { una, dos: Math.min(...repartos) }
}

/** Null hasta que llega la letra. */
export function useMedirNombre(grosor: number): MedirNombre | null {
  const medir = useMedirTexto(grosor)
  return useMemo(() => {
    const medidos = new Map<string, Largos>()
    return (
      medir &&
      (apodo => {
        const largos = medidos.get(apodo) ?? largosDe(apodo, medir)
        medidos.set(apodo, largos)
        return largos
      })
    )
  }, [medir])
}
