/** Ensayar, lanzar de nuevo y ver cómo fue: las mismas palabras y los mismos caminos en todas las pantallas. */

export const TEXTO_ENSAYO =
  'Pruébala de punta a punta: tu pantalla y el móvil del público lado a lado. Nada se guarda: ni Historial, ni Ligas, ni informes.'
export const TEXTO_LANZAR =
  'Cada lanzamiento empieza de cero. Los anteriores quedan guardados en el Historial. Solo la Liga suma entre sesiones, si la activas.'

export const rutaEnsayo = (id: string) => `/ensayo/${encodeURIComponent(id)}`
export const rutaLanzarNueva = (id: string) => `/presentar/${encodeURIComponent(id)}?nuevo=1`
/** Su camino en la API es el mismo, detrás de «/api». */
export const rutaInforme = (sesionId: string) => `/historial/${encodeURIComponent(sesionId)}`
export const rutaLiga = (grupo: string) => `/ligas/${encodeURIComponent(grupo)}`
