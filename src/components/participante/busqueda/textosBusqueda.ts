/** Los textos de las búsquedas, las fotos y las pistas, aparte de los de la partida: solo los baja quien los ve. */
import type { Idioma } from '#shared/diapositivas'
import { preferenciasActuales } from '../almacenPreferencias'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { en } from './textos/en'
import { es, type TextosBusqueda } from './textos/es'
import { fr } from './textos/fr'
import { pt } from './textos/pt'
import { zh } from './textos/zh'

export const textosBusqueda: Readonly<Record<Idioma, TextosBusqueda>> = { es, en, fr, pt, zh }

export const useTextosBusqueda = () => textosBusqueda[usePreferenciasMovil().idioma]
/** Para el código que no dibuja. */
export const textosBusquedaActuales = () => textosBusqueda[preferenciasActuales().idioma]
