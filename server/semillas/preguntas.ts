/*
 * Describes a talk with audience questions as data: a joining slide, the outline, the question
 * slide, a word cloud and a goodbye. `semillas` merges its one setting, `preguntasAbiertas`, over
 * the defaults when it builds the copy to be saved.
 */
import { CON_CALMA, type Semilla } from './semilla'

/**
 * `sembrar` looks up the saved copy by this `id`: with a different one, the next start inserts a
 * second presentation and leaves the old one where it was.
 */
export const preguntas: Semilla = {
  id: 'plantilla-preguntas',
  titulo: 'Charla con preguntas del público',
  tipo: 'charla',
  emoji: '🙋',
  ajustes: { preguntasAbiertas: true },
  diapositivas: [
    {
      id: 'p1',
      tipo: 'contenido',
      titulo: 'Saca el móvil: esta charla la hacemos entre todos',
      ...CON_CALMA,
      cuerpo: '',
      diseno: 'unirse',
    },
    {
      id: 'p2',
      tipo: 'contenido',
      titulo: 'De qué vamos a hablar',
      notas: 'Cambia estas tres líneas por las de tu charla.',
      ...CON_CALMA,
      cuerpo: [
        '- La idea que te quiero contar',
        '- Un ejemplo para no olvidarla',
        '- Qué puedes hacer con ella mañana',
      ].join('\n'),
      diseno: 'texto',
    },
    {
      id: 'p3',
      tipo: 'preguntas',
      titulo: '¿Qué se te ha quedado en el tintero?',
      subtitulo: 'Escribe tu pregunta y vota las que también te haces tú.',
      notas: 'Empieza por las más votadas.',
      ...CON_CALMA,
      votos: true,
    },
    {
      id: 'p4',
      tipo: 'nube',
      titulo: '¿Con qué palabra te quedas hoy?',
      ...CON_CALMA,
      maxPalabras: 1,
    },
    {
      id: 'p5',
      tipo: 'contenido',
      titulo: '¡Gracias por venir!',
      ...CON_CALMA,
      cuerpo: '¿Aún te queda una duda? Búscame a la salida.',
      diseno: 'grande',
    },
  ],
}
