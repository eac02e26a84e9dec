import { type FabricaModo, modoBase } from './modulo'

/** Puntos, marcador y podio, sin nada más. */
export const clasico: FabricaModo = () => modoBase('clasico')
