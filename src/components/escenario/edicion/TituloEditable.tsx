/*
 * Edits the title and the supporting text of a slide, each in its own `CampoEscenario`. Every
 * change produces a copy of the slide for `onCambio`, with the other fields untouched. The labels
 * differ for content slides, whose title is not a question.
 */
import { MAX_LETRAS } from '#shared/limites'
import { CampoEscenario } from './CampoEscenario'
import type { PropsEdicion } from './edicion'

interface Props extends PropsEdicion {
  /** Clase de tamaño del título. */
  clase: string
}

export function TituloEditable({ d, clase, onCambio }: Props) {
  const [etiqueta, placeholder] =
    d.tipo === 'contenido'
      ? ['Título', 'Un título que se lea desde lejos']
      : ['Pregunta', 'Escribe una pregunta']
  // An emptied subtitle is taken out of the slide instead of being stored as an empty string, so
  // the field is either absent or has text.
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
          letras={[160, MAX_LETRAS.titulo]}
        />
      </h2>
      <CampoEscenario
        valor={d.subtitulo ?? ''}
        onCambio={cambiarSubtitulo}
        etiqueta="Texto de apoyo (opcional)"
        placeholder="Texto de apoyo (opcional)"
        letras={[200, MAX_LETRAS.subtitulo]}
        className="escenario-subtitulo"
      />
    </>
  )
}
