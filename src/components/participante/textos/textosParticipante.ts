import type { Idioma } from '#shared/diapositivas'
import { en } from './en'
import { es, type TextosParticipante } from './es'
import { fr } from './fr'
import { pt } from './pt'
import { zh } from './zh'

/** Van todos en la página: quien juega cambia de idioma en mitad de una pregunta. */
export const textosParticipante: Readonly<Record<Idioma, TextosParticipante>> = { es, en, fr, pt, zh }
