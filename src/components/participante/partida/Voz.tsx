import { useEffect, useRef, useState } from 'react'
import { frase } from '@/components/comun/frase'

/** Lo que oye quien no ve la pantalla: sin adornos, botones ni lo que se dice aparte, como el título con el foco. */
function textoDe(nodo: Element): string {
  const partes = [...nodo.childNodes].map(hijo => {
    if (!(hijo instanceof Element)) return hijo.textContent
    if (hijo.matches('[aria-hidden="true"], [data-voz], button, :focus')) return ''
    const nombre = hijo.ariaLabel ?? hijo.getAttribute('alt')
    if (nombre === null) return ` ${textoDe(hijo)} `
    return hijo.matches('ul, ol') ? ` ${nombre}: ${textoDe(hijo)} ` : ` ${nombre} `
  })
  return partes.join('').replace(/\s+/g, ' ').trim()
}

/** Una pantalla puede llegar en dos trozos, y lo segundo callaría a lo primero. */
const REPOSO_MS = 100

/**
 * Cuenta lo nuevo de cada pantalla de una vez y en su orden: primero lo que lleva `data-voz="1"`. Si cada parte se
 * anunciara sola, un lector de pantalla las diría revueltas; si no lo hiciera ninguna, la pregunta no se oiría.
 */
export function Voz() {
  const voz = useRef<HTMLParagraphElement>(null)
  const [{ texto, lang }, decir] = useState<{ texto: string; lang?: string }>({ texto: '' })
  useEffect(() => {
    const partida = voz.current?.parentElement as HTMLElement
    const dichas = new WeakSet<Element>()
    let reloj: ReturnType<typeof setTimeout>
    const contar = () => {
      // Lo que hay detrás de un diálogo no se oye: se cuenta cuando se cierra.
      if (partida.querySelector('dialog[open]')) return
      const nuevas = [...partida.querySelectorAll<HTMLElement>('[data-voz]')].filter(x => !dichas.has(x))
      const [primera] = nuevas.sort((a, b) => Number(a.dataset.voz) - Number(b.dataset.voz))
      if (!primera) return
      for (const parte of nuevas) dichas.add(parte)
      decir({
        texto: nuevas
          .filter(x => !x.matches(':focus'))
          .map(textoDe)
          .filter(Boolean)
          .map(frase)
          .join(' '),
        lang: primera.closest<HTMLElement>('main [lang]')?.lang,
      })
    }
    const esperar = () => {
      clearTimeout(reloj)
      reloj = setTimeout(contar, REPOSO_MS)
    }
    esperar()
    const observador = new MutationObserver(esperar)
    observador.observe(partida, { childList: true, subtree: true })
    return () => {
      clearTimeout(reloj)
      observador.disconnect()
    }
  }, [])
  return (
    <p ref={voz} role="status" className="sr-only" lang={lang}>
      {texto}
    </p>
  )
}
