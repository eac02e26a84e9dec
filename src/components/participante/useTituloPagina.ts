import { useEffect } from 'react'

/** El nombre de la pestaña, que también es lo primero que dice un lector de pantalla. */
export function useTituloPagina(titulo: string | undefined) {
  useEffect(() => {
    if (titulo) document.title = `${titulo} · Velmot`
  }, [titulo])
}
