import type { Diapositiva } from '#shared/diapositivas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import type { EdicionEscenario } from './edicion/edicion'

/** «previa», en el editor; «pregunta», mientras se responde. */
export type FaseEscenario = 'previa' | 'pregunta' | 'resultados'

interface Props {
  d: Diapositiva
  /** Clase de tamaño del título. */
  clase: string
  edicion?: EdicionEscenario
}

/** Sin escribir no hay nada que leer: lo que falta se dice en el editor, no en la sala. */
export const TituloEscenario = ({ d, clase, edicion }: Props) =>
  edicion ? (
    <edicion.Titulo d={d} clase={clase} onCambio={edicion.onCambio} />
  ) : (
    <>
      {d.titulo && (
        <h2 className={`titulo-proyectado ${clase}`}>
          <PalabrasEnteras texto={d.titulo} />
        </h2>
      )}
      {d.subtitulo && <p className="escenario-subtitulo">{d.subtitulo}</p>}
    </>
  )

/** Cuanto más largo el título, menor la letra. */
export function claseTitulo(titulo: string, fase: FaseEscenario | 'preparacion' = 'previa') {
  const largo = titulo.trim().length
  if (fase === 'resultados') return largo <= 60 ? 'text-proyector-titulo-s' : 'text-proyector-titulo-xs'
  if (largo <= 28) return 'text-proyector-titulo'
  if (largo <= 56) return 'text-proyector-titulo-m'
  return largo <= 96 ? 'text-proyector-titulo-s' : 'text-proyector-titulo-xs'
}
