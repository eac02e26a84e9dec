import { type RefObject, useEffect, useMemo, useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { useMedida } from '@/components/ui/useMedida'
import { useMedirNombre } from '../nombres'
import { acomodar, asientos, type Sala } from './asientos'

/** Quien acaba de entrar destaca hasta que entra alguien más, y como mucho esto. */
const DESTACA_MS = 1400

/**
 * Los nombres de cada grupo en su muro, todos con la misma letra, y quién acaba de llegar. `muro` es uno de ellos: todos
 * miden lo mismo. `grupos` solo cambia cuando alguien entra o sale.
 */
export function useAsientos(
  muro: RefObject<HTMLElement | null>,
  grupos: ParticipantePublico[][],
  grosor: number,
) {
  const caja = useMedida(muro, '.escenario-lienzo')
  const medir = useMedirNombre(grosor)
  const de = useMemo(() => caja && medir && { grupos, caja, medir }, [grupos, caja, medir])
  const [hecha, setHecha] = useState<{ de: typeof de; sala: Sala } | null>(null)
  const [nuevo, setNuevo] = useState<string | null>(null)
  if (de && de !== hecha?.de) {
    const antes = hecha?.de?.caja === de.caja && hecha.de.medir === de.medir ? hecha.sala : null
    const sala = acomodar(antes, grupos, de.caja, de.medir)
    // Quien ya estaba cuando se abrió esta pantalla no acaba de llegar.
    const ultimo = grupos.flat().findLast(p => !hecha?.sala.dentro.has(p.id))
    if (hecha && ultimo) setNuevo(ultimo.id)
    setHecha({ de, sala })
  }
  useEffect(() => {
    if (!nuevo) return
    const reloj = setTimeout(() => setNuevo(null), DESTACA_MS)
    return () => clearTimeout(reloj)
  }, [nuevo])
  const muros = useMemo(() => hecha?.de && asientos(hecha.sala, hecha.de.caja), [hecha])
  return { muros, letra: hecha?.sala.letra, nuevo }
}
