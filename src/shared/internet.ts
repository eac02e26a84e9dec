export const sinBarraFinal = (url: string | undefined): string => url?.trim().replace(/\/+$/, '') ?? ''

/** La dirección de este servidor en internet. Solo cuenta una sin camino; cualquier otra cosa es una red local. */
export function leerUrlPublica(ajuste: string | undefined): string | null {
  const url = sinBarraFinal(ajuste)
  return /^https?:\/\/[^\s/\\?#@]+$/.test(url) && URL.canParse(url) ? url : null
}
