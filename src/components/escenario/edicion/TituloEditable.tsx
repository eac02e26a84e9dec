import type { Diapositiva } from '#shared/diapositivas'
import { CampoEscenario } from './CampoEscenario'
import type { EdicionEscenario } from './edicion'

interface Props {
  d: Diapositiva
  /** Clase de tamaño del título. */
  clase: string
  edicion: EdicionEscenario
}

export default function TituloEditable({ d, clase, edicion: { onCambio } }: Props) {
  const [etiqueta, placeholder] =
    d.tipo === 'contenido'
      ? ['Título', 'Un título que se lea desde lejos']
      : ['Pregunta', 'Escribe una pregunta']
  const cambiarSubtitulo = (subtitulo: string) => {
    const { subtitulo: _, ...resto } = d
    onCambio(subtitulo ? { ...d, subtitulo } : resto)
  }
  return (
    <>
      <h2 className={`titulo-proyectado w-full ${clase}`}>
        <CampoEscenario
          id={`escenario-titulo-${d.id}`}
          valor={d.titulo}
          onCambio={titulo => onCambio({ ...d, titulo })}
          etiqueta={etiqueta}
          placeholder={placeholder}
          maxLength={160}
        />
      </h2>
      <CampoEscenario
        valor={d.subtitulo ?? ''}
        onCambio={cambiarSubtitulo}
        etiqueta="Texto de apoyo (opcional)"
        placeholder="Texto de apoyo (opcional)"
        maxLength={200}
        className="escenario-subtitulo"
      />
    </>
  )
}
