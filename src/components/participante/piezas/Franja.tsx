import type { ReactNode } from 'react'

/** Un aviso de una línea, a todo el ancho. */
export const Franja = ({
  role,
  className,
  children,
}: {
  role: string
  className: string
  children: ReactNode
}) => (
  <div
    role={role}
    className={`flex animate-entrar items-center gap-3 rounded-tarjeta px-4 py-2.5 font-semibold ${className}`}
  >
    {children}
  </div>
)
