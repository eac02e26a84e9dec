'use client'
import Link from 'next/link'
import type { ComponentProps } from 'react'
import { useRuta } from '../idioma'

/**
 * Un enlace a otra página de la web, en el idioma de esta. No se adelanta a pedirla: cada página que nadie abre
 * costaría tiempo a las salas.
 */
export function EnlaceWeb({ href, ...atributos }: Omit<ComponentProps<'a'>, 'href'> & { href: string }) {
  const ruta = useRuta()
  return <Link {...atributos} href={ruta(href)} prefetch={false} />
}
