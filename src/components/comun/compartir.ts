/** El menú con que un aparato pasa algo a otra persona. Muchos ordenadores no lo tienen. */
export const sabeCompartir = (): boolean => 'share' in navigator

export function compartir(que: ShareData) {
  // Quien se arrepiente no comparte nada.
  navigator.share(que).catch(() => {})
}
