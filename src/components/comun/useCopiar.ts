/** Copiar un texto y decirlo durante un momento. */
import { useEffect, useState } from 'react'

const COPIADO_MS = 2500

/** Sin HTTPS, como en la red de un aula, no hay portapapeles: queda el copiar de siempre. */
async function alPortapapeles(texto: string): Promise<boolean> {
  if (navigator.clipboard)
    return navigator.clipboard.writeText(texto).then(
      () => true,
      () => false,
    )
  const campo = document.createElement('textarea')
  campo.value = texto
  campo.style.position = 'fixed'
  const enfocado = document.activeElement
  // Con un diálogo abierto, fuera de él no se puede seleccionar nada.
  const sitio = document.querySelector('dialog[open]') ?? document.body
  sitio.append(campo)
  campo.select()
  const copiado = document.execCommand('copy')
  campo.remove()
  if (enfocado instanceof HTMLElement) enfocado.focus()
  return copiado
}

export function useCopiar(copiadoMs = COPIADO_MS) {
  const [copias, setCopias] = useState(0)
  useEffect(() => {
    if (!copias) return
    const reloj = setTimeout(() => setCopias(0), copiadoMs)
    return () => clearTimeout(reloj)
  }, [copias, copiadoMs])
  return {
    copiado: copias > 0,
    /** False si el navegador no deja. */
    async copiar(texto: string) {
      const copiado = await alPortapapeles(texto)
      if (copiado) setCopias(n => n + 1)
      return copiado
    },
  }
}
