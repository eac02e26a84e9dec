import {
  APAGON_MS,
  DEMAS_OBRAS_MS,
  LLAMADA_MS,
  LUZ_MS,
  NOMBRE_MS,
  OBRA_MS,
  SELLO_MS,
  SILENCIO_MS,
} from '#shared/compas'

const TIEMPOS = {
  apagon: APAGON_MS,
  sello: SELLO_MS,
  'luz-1': LUZ_MS[0],
  'luz-2': LUZ_MS[1],
  'luz-3': LUZ_MS[2],
  silencio: SILENCIO_MS,
  llamada: LLAMADA_MS,
  nombre: NOMBRE_MS,
  'obra-1': OBRA_MS[0],
  'obra-2': OBRA_MS[1],
  'obra-3': OBRA_MS[2],
  'demas-obras': DEMAS_OBRAS_MS,
}
/** El compás de la sala, para las hojas de estilos: `--compas-sello` y los demás. */
export const COMPAS = Object.fromEntries(
  Object.entries(TIEMPOS).map(([que, ms]) => [`--compas-${que}`, `${ms}ms`]),
)
