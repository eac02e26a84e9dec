'use client'
import Link from 'next/link'
import type { ComponentProps } from 'react'
import { tieneIdiomas } from '#shared/paginas'
import { useRuta } from '../idioma'

/** Al volver atrás, una dirección con ancla llevaría a ella, y no adonde se dejó la página. */
function soltarAncla() {
  if (location.hash) history.replaceState(history.state, '', location.pathname + location.search)
}

/**
 * Un enlace a otra página de la web, en el idioma de esta. No se adelanta a pedirla: cada página que nadie abre
 * costaría tiempo a las salas. Lo demás se carga entero: es de otro programa, o lleva a un sitio de la página, y ese lo
 * encuentra mejor el navegador.
 */
export function EnlaceWeb({ href, ...atributos }: Omit<ComponentProps<'a'>, 'href'> & { href: string }) {
  const ruta = useRuta()
  if (!tieneIdiomas(href)) return <a {...atributos} href={href} />
  if (href.includes('#')) return <a {...atributos} href={ruta(href)} />
  return (
    <Link
      {...atributos}
      href={ruta(href)}
      prefetch={false}
      onClick={e => {
        soltarAncla()
        atributos.onClick?.(e)
      }}
    />
  )
}
