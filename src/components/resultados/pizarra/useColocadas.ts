/*
 * Turns a board's notes, groups and zones into a layout: it measures the sheet and the written
 * text, and useColocado passes it all to colocarPizarra whenever an input changes identity.
 */
import { type RefObject, useMemo } from 'react'
import { useAmbiente } from '@/components/comun/ambiente'
import { useMedida } from '@/components/ui/useMedida'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { useColocado } from '../useColocado'
import { colocarPizarra, type Pizarra } from './colocar-pizarra'
import { cortarPapel, type Papel } from './papel'

/** Dónde se ve cada nota y con qué letra; null hasta que se puede medir lo escrito. */
export function useColocadas(
  tablero: RefObject<HTMLElement | null>,
  { notas, grupos, zonas, etapa }: Pick<Pizarra, 'notas' | 'grupos' | 'zonas' | 'etapa'>,
) {
  const pro = useAmbiente().ambiente === 'pro'
  const medir = useMedirTexto(pro ? 500 : 600, '.pizarra')
  const medida = useMedida(tablero, '.pizarra-hoja')
  // Each distinct text is cut once per measurer and ambiente. The memo also keeps papelDe stable:
  // useColocado compares by identity, so a new function per render would set state endlessly.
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
  return useColocado({ notas, grupos, zonas, etapa, tablero: medida, papelDe, medir }, colocarPizarra)
}
