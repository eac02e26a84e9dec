'use client'
import Link from 'next/link'
import type { ComponentProps } from 'react'
import { hayPagina } from '#shared/paginas'
import { useRuta } from '../idioma'

/**
 * Un enlace a otra página de la web, en el idioma de esta. No se adelanta a pedirla: cada página que nadie abre
 * costaría tiempo a las salas. Si la página no está, queda su texto.
 */
export function EnlaceWeb({ href, ...atributos }: Omit<ComponentProps<'a'>, 'href'> & { href: string }) {
  const ruta = useRuta()
  if (!hayPagina(href)) return <span>{atributos.children}</span>
  return <Link {...atributos} href={ruta(href)} prefetch={false} />
}
