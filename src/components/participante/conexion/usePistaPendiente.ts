import { useCallback, useEffect, useState } from 'react'
import type { PistaEncontrada } from '#shared/presentaciones'
import { buscarPista } from './buscarPista'

/** El código de una pista que venía en la dirección, y qué pista es. */
export interface PistaPendiente {
  codigo: string
  /** Null mientras se busca. */
  info: PistaEncontrada | 'no_existe' | null
  quitar: () => void
}

const leerCodigo = () => new URLSearchParams(location.search).get('pista')?.trim() || null

export function usePistaPendiente(): PistaPendiente | null {
  const [codigo, setCodigo] = useState(leerCodigo)
  const [info, setInfo] = useState<PistaPendiente['info']>(null)
  useEffect(() => {
    if (!codigo) return
    let vigente = true
    buscarPista(codigo).then(encontrada => {
      if (vigente) setInfo(encontrada ?? 'no_existe')
    })
    return () => {
      vigente = false
    }
  }, [codigo])
  const quitar = useCallback(() => {
    history.replaceState(null, '', location.pathname)
    setCodigo(null)
  }, [])
  return codigo ? { codigo, info, quitar } : null
}
