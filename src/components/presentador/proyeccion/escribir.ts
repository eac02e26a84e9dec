/*
 * Works out how wide a nickname is on one line and on its best two.
 */
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import type { Largos } from './asientos'

/** Solo se parte una palabra más larga. */
const PALABRA = 11

export function medirNombre(apodo: string, medir: MedirTexto): Largos {
  const una = medir(apodo)
  const palabras = apodo.split(/\s+/)
  if (palabras.some(p => medir(p) > PALABRA)) return { una, dos: una / 2 + 1 }
  // At 0.5 per character, «La profe Nuria» gives 7, 5.5 and 4, so dos is 4.
  const repartos = palabras.map((_, i) =>
    Math.max(medir(palabras.slice(0, i).join(' ')), medir(palabras.slice(i).join(' '))),
  )
  return { una, dos: Math.min(...repartos) }
}
