import type { ReactNode } from 'react'
import { useLengua } from './lengua'

interface Props {
  titulo: string
  reloj: ReactNode
  /** Hay otra cosa que mirar. */
  menor?: boolean
}
/** El reloj flota: en un móvil, una pregunta larga sigue por debajo de él, y equilibrar sus líneas las haría cortas. */
export const TituloPregunta = ({ titulo, reloj, menor }: Props) => {
  const lengua = useLengua()
  return (
    <div className="flow-root tableta:flex tableta:flex-row-reverse tableta:items-start tableta:justify-between tableta:gap-6">
      <div className="float-right mb-1 ml-4 flex tableta:m-0 tableta:shrink-0">{reloj}</div>
      {titulo && (
        <h1
          data-voz="1"
          lang={lengua}
          className={`titular text-pretty ${menor ? 'text-base text-tinta-suave' : titulo.length > 90 ? 'text-xl tableta:text-2xl' : 'text-2xl tableta:text-4xl'}`}
        >
          {titulo}
        </h1>
      )}
    </div>
  )
}
