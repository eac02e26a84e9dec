import type { ReactNode } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import { PUNTOS_DOBLES } from '#shared/puntuacion'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { RanuraModo } from '../modos/ranuras'
import { useLengua } from '../piezas/lengua'
import { useTextosMovil } from '../useTextosMovil'
import { ComodinActivo } from './comodines'

interface PropsTitulo {
  titulo: string
  reloj: ReactNode
  /** Hay otra cosa que mirar. */
  menor?: boolean
}
/** El reloj flota: en un móvil, una pregunta larga sigue por debajo de él, y equilibrar sus líneas las haría cortas. */
export const TituloPregunta = ({ titulo, reloj, menor }: PropsTitulo) => {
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

interface Props {
  d: DiapositivaPublica
  vista: VistaParticipante
  reloj: ReactNode
  espectador: boolean
}
export function Enunciado({ d, vista, reloj, espectador }: Props) {
  const t = useTextosMovil()
  const lengua = useLengua()
  return (
    <div className="flex flex-col gap-3">
      <TituloPregunta titulo={d.titulo} reloj={reloj} />
      <div className="flex flex-wrap items-center gap-2 empty:hidden">
        <RanuraModo vista={vista} nombre="Pregunta" />
        {!espectador && <ComodinActivo vista={vista} />}
      </div>
      {d.subtitulo && (
        <p data-voz="1" lang={lengua} className="text-lg text-tinta-suave">
          {d.subtitulo}
        </p>
      )}
      {d.imagen && <img src={d.imagen} alt="" className="imagen-pregunta" />}
      {tienePuntos(d) && d.puntos === PUNTOS_DOBLES && (
        <p className="pastilla self-start bg-limon text-sm">{t.pregunta.dobles}</p>
      )}
    </div>
  )
}
