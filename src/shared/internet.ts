/** Dónde está este Velmot: en internet, o solo al alcance de la sala. Lo dicen los ajustes del servidor. */
export const sinBarraFinal = (url: string | undefined): string => url?.trim().replace(/\/+$/, '') ?? ''

/** La dirección de este servidor en internet. Solo cuenta una sin camino; cualquier otra cosa es una red local. */
export function leerUrlPublica(ajuste: string | undefined): string | null {
  const url = sinBarraFinal(ajuste)
  return /^https?:\/\/[^\s/\\?#@]+$/.test(url) && URL.canParse(url) ? url : null
}

export const enInternet = (): boolean => leerUrlPublica(process.env.VUPA_URL_PUBLICA) !== null
