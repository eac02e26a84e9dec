import type { ReactNode } from 'react'

/** Una frase con algo más que texto en su hueco. */
export function Frase({ texto, hueco }: { texto: string; hueco: ReactNode }) {
  const [antes, despues] = texto.split(/\{\w+\}/)
  return (
    <>
      {antes}
      {hueco}
      {despues}
    </>
  )
}
