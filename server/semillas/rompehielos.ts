/*
 * Describes an icebreaker as data, going from joining the room to light questions and ending with
 * an open one. It brings no `ajustes`, so the copy made by `semillas` takes the default settings
 * unchanged.
 */
import { CON_CALMA, opciones, type Semilla } from './semilla'

/**
 * `CON_CALMA` is spread into each slide to give it a null `tiempo` and zero `puntos`; a key
 * written after the spread would win over it. `opciones` also builds the `afirmaciones` of the
 * scale, with ids 'a' and 'b'.
 */
export const rompehielos: Semilla = {
  id: 'plantilla-rompehielos',
  titulo: 'Rompehielos para reuniones',
  tipo: 'charla',
  emoji: '🧊',
  diapositivas: [
    {
      id: 'r1',
      tipo: 'contenido',
      titulo: 'Antes de empezar, ¡todo el mundo dentro!',
      ...CON_CALMA,
      cuerpo: '',
      diseno: 'unirse',
    },
    {
      id: 'r2',
      tipo: 'nube',
      titulo: '¿Cómo llegas hoy? Dilo en una palabra',
      ...CON_CALMA,
      maxPalabras: 1,
    },
    {
      id: 'r3',
      tipo: 'sondeo',
      titulo: '¿Qué te pone en marcha por la mañana?',
      ...CON_CALMA,
      opciones: opciones('El primer café', 'Una buena ducha', 'Moverme un rato', 'Dadme un momento'),
      multiple: false,
    },
    {
      id: 'r4',
      tipo: 'escala',
      titulo: '¿Con qué ánimo venimos hoy?',
      ...CON_CALMA,
      anonima: true,
      afirmaciones: opciones('Vengo con energía', 'Tengo la cabeza aquí, no en el correo'),
      min: 1,
      max: 5,
      etiquetaMin: 'Para nada',
      etiquetaMax: 'Del todo',
    },
    {
      id: 'r5',
      tipo: 'abierta',
      titulo: 'Cuenta algo de ti que casi nadie aquí sabe',
      notas: 'Lee dos o tres en voz alta y deja que cuenten la historia.',
      ...CON_CALMA,
      maxCaracteres: 200,
    },
  ],
}
