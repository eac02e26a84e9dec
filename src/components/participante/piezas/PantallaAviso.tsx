import type { ReactNode } from 'react'
import { useTituloPagina } from '../useTituloPagina'

interface Props {
  icono?: ReactNode
  titulo: string
  children?: ReactNode
  /** Se anuncia al aparecer. */
  vivo?: boolean
}

/** Una situación que se cuenta entera: un código que no existe, un sitio cerrado. */
export function PantallaAviso({ icono, titulo, children, vivo }: Props) {
  useTituloPagina(titulo)
  return (
    <main
      aria-live={vivo ? 'polite' : undefined}
      className="m-auto flex w-full max-w-md animate-entrar flex-col items-center gap-4 p-5 text-center"
    >
      {icono && (
        <span className="text-7xl text-primario" aria-hidden="true">
          {icono}
        </span>
      )}
      <h1 className="titular text-[2rem]">{titulo}</h1>
      {children}
    </main>
  )
}
