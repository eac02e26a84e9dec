import { type RefObject, useLayoutEffect, useMemo, useState } from 'react'
import { useAmbiente } from '@/components/comun/ambiente'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { colocarPizarra, type Pizarra, type PizarraPuesta } from './colocar-pizarra'
import type { Medida } from './huecos'
import { cortarPapel, type Papel } from './papel'

/** Cuánto mide el tablero, en partes del ancho de la hoja que lo contiene. */
function useMedida(tablero: RefObject<HTMLElement | null>): Medida | null {
  const [medida, setMedida] = useState<Medida | null>(null)
  useLayoutEffect(() => {
    const caja = tablero.current as HTMLElement
    const medir = () => {
      const hoja = (caja.parentElement as HTMLElement).clientWidth / 100
      if (!hoja) return
      const [ancho, alto] = [caja.clientWidth / hoja, caja.clientHeight / hoja]
      const esIgual = (antes: Medida) => Math.abs(antes.ancho - ancho) + Math.abs(antes.alto - alto) < 0.3
      setMedida(antes => (antes && esIgual(antes) ? antes : { ancho, alto }))
    }
    const vigia = new ResizeObserver(medir)
    vigia.observe(caja)
    medir()
    return () => vigia.disconnect()
  }, [tablero])
  return medida
}

/** Dónde se ve cada nota y con qué letra; null hasta que se puede medir lo escrito. */
export function useColocadas(
  tablero: RefObject<HTMLElement | null>,
  { notas, grupos, zonas, etapa }: Pick<Pizarra, 'notas' | 'grupos' | 'zonas' | 'etapa'>,
) {
  const pro = useAmbiente().ambiente === 'pro'
  const medir = useMedirTexto(pro ? 500 : 600, '.pizarra')
  const medida = useMedida(tablero)
  const papelDe = useMemo(() => {
    const papeles = new Map<string, Papel>()
    return (
      medir &&
      ((texto: string) => {
        const papel = papeles.get(texto) ?? cortarPapel(texto, medir, pro)
        papeles.set(texto, papel)
        return papel
      })
    )
  }, [medir, pro])
  const pizarra = useMemo(
    () => medir && papelDe && medida && { notas, grupos, zonas, etapa, tablero: medida, papelDe, medir },
    [notas, grupos, zonas, etapa, medida, papelDe, medir],
  )
  const [puesta, poner] = useState<PizarraPuesta | null>(null)
  if (pizarra && pizarra !== puesta?.de) poner(colocarPizarra(pizarra, puesta))
  return puesta
}
