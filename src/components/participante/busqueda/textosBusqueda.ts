/** Los textos de las búsquedas, las fotos y las pistas, aparte de los de la partida: solo los baja quien los ve. */
import type { Idioma } from '#shared/diapositivas'
import { type TextosParticipante, textosActuales, useTextosMovil } from '../useTextosMovil'
import { en } from './textos/en'
import { es, type TextosBusqueda } from './textos/es'
import { fr } from './textos/fr'
import { pt } from './textos/pt'
import { zh } from './textos/zh'

export const textosBusqueda: Readonly<Record<Idioma, TextosBusqueda>> = { es, en, fr, pt, zh }

/** En el idioma que ya hablan los de la partida, que al cambiarlo tardan un momento en llegar. */
const deLaPartida = ({ locale }: TextosParticipante) => textosBusqueda[locale.slice(0, 2) as Idioma]
export const useTextosBusqueda = () => deLaPartida(useTextosMovil())
/** Para el código que no dibuja. */
export const textosBusquedaActuales = () => deLaPartida(textosActuales())
