'use client'
/** El idioma de la página y sus textos, para todo lo que hay debajo. */
import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react'
import { IDIOMA_WEB_POR_DEFECTO, type IdiomaWeb, rutaLocalizada } from './configIdiomas'
import type { TextosCliente } from './textos/tipo'

const Contexto = createContext<{ idioma: IdiomaWeb; t: TextosCliente } | null>(null)

interface Props {
  idioma: IdiomaWeb
  t: TextosCliente
  children: ReactNode
}
export function ProveedorIdioma({ idioma, t, children }: Props) {
  // Memoised so that a new render with the same language and texts keeps the same object and does
  // not redraw the consumers.
  return <Contexto value={useMemo(() => ({ idioma, t }), [idioma, t])}>{children}</Contexto>
}

/**
 * Falls back to the default language without a provider, whereas useTextos throws there.
 */
export const useIdiomaWeb = (): IdiomaWeb => useContext(Contexto)?.idioma ?? IDIOMA_WEB_POR_DEFECTO

export function useTextos(): TextosCliente {
  const contexto = useContext(Contexto)
  if (!contexto) throw new Error('Falta <ProveedorIdioma> (layout de la web pública).')
  return contexto.t
}

export function useRuta(): (ruta: string) => string {
  const idioma = useIdiomaWeb()
  // The function keeps its identity until the language changes, so it can go in a dependency list.
  return useCallback(ruta => rutaLocalizada(idioma, ruta), [idioma])
}
