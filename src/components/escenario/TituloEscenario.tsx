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

export function TituloEscenario({ d, clase, edicion }: Props) {
  const vacio = d.tipo === 'contenido' ? 'Título' : 'Escribe una pregunta'
  const fijo = (
    <>
      <h2 className={`titulo-proyectado ${clase}`}>
        {d.titulo ? <PalabrasEnteras texto={d.titulo} /> : <i className="text-suave">{vacio}</i>}
      </h2>
      {d.subtitulo && <p className="escenario-subtitulo">{d.subtitulo}</p>}
    </>
  )
  return edicion ? <edicion.Titulo d={d} clase={clase} onCambio={edicion.onCambio} /> : fijo
}

/** Cuanto más largo el título, menor la letra. */
export function claseTitulo(titulo: string, fase: FaseEscenario | 'preparacion' = 'previa') {
  const largo = titulo.trim().length
  if (fase === 'resultados') return largo <= 60 ? 'text-proyector-titulo-s' : 'text-proyector-titulo-xs'
  if (largo <= 28) return 'text-proyector-titulo'
  if (largo <= 56) return 'text-proyector-titulo-m'
  return largo <= 96 ? 'text-proyector-titulo-s' : 'text-proyector-titulo-xs'
}
