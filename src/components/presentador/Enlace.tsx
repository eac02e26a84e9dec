import { ChevronLeft } from 'lucide-react'
import Link from 'next/link'
import type { ComponentProps } from 'react'

type Props = Omit<ComponentProps<typeof Link>, 'href' | 'prefetch'> & { href: string }

/** Entre páginas del panel. No se adelanta a pedirlas: cada página que nadie abre costaría tiempo a las salas. */
export const Enlace = (atributos: Props) => <Link {...atributos} prefetch={false} />

/** Encima del título: a la página de la que cuelga esta. */
export const Volver = ({ href, children }: { href: string; children: string }) => (
  <Enlace
    href={href}
    className="-ml-1 inline-flex min-h-11 items-center gap-1 font-semibold text-primario hover:underline"
  >
    <ChevronLeft className="size-5" aria-hidden="true" />
    {children}
  </Enlace>
)
