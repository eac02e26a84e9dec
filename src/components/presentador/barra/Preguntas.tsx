/*
 * Turns the name of the open panel into a question and, if accepted, into its order. A name
 * outside the table gives null, which leaves the dialog closed, so it can stay mounted beside the
 * other panels.
 */
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'
import { type Pregunta, PreguntaMandos } from './PreguntaMandos'
import type { PanelBarra, PreguntaPendiente } from './panel'

/**
 * The Record type demands an entry for each PreguntaPendiente, so a new one without its texts and
 * order does not compile.
 */
const PREGUNTAS: Record<PreguntaPendiente, Pregunta & { orden: Parameters<Enviar>[0] }> = {
  empezar: {
    titulo: '¿Empezar sin nadie?',
    texto: 'Todavía no ha entrado ninguna persona.',
    hacer: 'Empezar',
    seguir: 'Esperar',
    orden: 'presentador:empezar',
  },
  terminar: {
    titulo: '¿Terminar la sesión?',
    texto: 'Nadie podrá responder más. Lo respondido queda guardado.',
    hacer: 'Terminar',
    orden: 'presentador:terminar',
  },
  anterior: {
    titulo: '¿Dejar esta pregunta a medias?',
    texto: 'La sala está respondiendo. Al volver, el tiempo empieza de nuevo.',
    hacer: 'Ir a la anterior',
    orden: 'presentador:anterior',
  },
  borrar: {
    titulo: '¿Borrar los resultados?',
    texto: 'Se pierde lo respondido aquí y la sala puede volver a responder.',
    hacer: 'Borrar',
    orden: 'presentador:borrarResultados',
  },
}

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  panel: PanelBarra | null
  onCerrar: () => void
}

/**
 * 'terminar' passes and 'gente' does not. hasOwn looks only at the table's own keys, and the type
 * guard lets the result index it.
 */
const esPregunta = (panel: PanelBarra | null): panel is PreguntaPendiente =>
  panel !== null && Object.hasOwn(PREGUNTAS, panel)

/** Lo que ni una tecla ni un toque hacen por sí solos, en la pantalla grande y en el mando. */
export function Preguntas({ vista, enviar, panel, onCerrar }: Props) {
  const pregunta = esPregunta(panel) ? PREGUNTAS[panel] : null
  return (
    <PreguntaMandos
      pregunta={pregunta}
      onSeguir={onCerrar}
      onHacer={() => {
        // Closing first does not lose the question: `pregunta` is a constant of this render, still
        // there when the order is sent.
        onCerrar()
        if (pregunta) enviar(pregunta.orden, { diapositivaId: vista.diapositiva?.id })
      }}
    />
  )
}
