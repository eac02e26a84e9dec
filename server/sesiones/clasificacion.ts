/** Los puestos de la sala, de personas y de equipos, en el orden que pide el modo de juego. */
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { Sesion } from './sesion'

export declare function marcador(s: Sesion): EntradaMarcador[]
export declare function marcadorEquipos(s: Sesion): FilaMarcadorEquipos[]
