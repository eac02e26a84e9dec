import Link from 'next/link'
import type { ComponentProps } from 'react'

type Props = Omit<ComponentProps<typeof Link>, 'href' | 'prefetch'> & { href: string }

/** Entre páginas del panel. No se adelanta a pedirlas: cada página que nadie abre costaría tiempo a las salas. */
export const Enlace = (atributos: Props) => <Link {...atributos} prefetch={false} />
