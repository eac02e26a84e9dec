import Link from 'next/link'
import type { ComponentProps } from 'react'
import { hayPagina } from '#shared/paginas'

type Props = Omit<ComponentProps<typeof Link>, 'href' | 'prefetch'> & { href: string }

/**
 * Entre páginas del panel; el que lleva a una que aún no está, no se ve. No se adelanta a pedirla: cada página que
 * nadie abre costaría tiempo a las salas.
 */
export const Enlace = (atributos: Props) =>
  hayPagina(atributos.href) ? <Link {...atributos} prefetch={false} /> : null
