import Link from 'next/link'
import type { ComponentProps } from 'react'

/** Entre páginas del panel. No se adelanta a pedirla: cada página que nadie abre costaría tiempo a las salas. */
export const Enlace = (atributos: ComponentProps<typeof Link>) => <Link {...atributos} prefetch={false} />
