/** Los textos de las búsquedas, las fotos y las pistas, aparte de los de la partida: solo los baja quien los ve. */
import type { Idioma } from '#shared/diapositivas'
import { en } from './textos/busqueda/en'
import { es, type TextosBusqueda } from './textos/busqueda/es'
import { fr } from './textos/busqueda/fr'
import { pt } from './textos/busqueda/pt'
import { zh } from './textos/busqueda/zh'
import { type TextosParticipante, textosActuales, useTextosMovil } from './useTextosMovil'

export const textosBusqueda: Readonly<Record<Idioma, TextosBusqueda>> = { es, en, fr, pt, zh }

/** En el idioma que ya hablan los de la partida, que al cambiarlo tardan un momento en llegar. */
const deLaPartida = ({ locale }: TextosParticipante) => textosBusqueda[locale.slice(0, 2) as Idioma]
export const useTextosBusqueda = () => deLaPartida(useTextosMovil())
/** Para el código que no dibuja. */
export const textosBusquedaActuales = () => deLaPartida(textosActuales())
