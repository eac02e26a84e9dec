/** Números que se escriben igual en todos los idiomas. */

/** Los puntos que se ganan llevan un más. */
export const conSigno = (puntos: number) => (puntos > 0 ? `+${puntos}` : `${puntos}`)
export const kilometros = (metros: number) => (metros / 1000).toFixed(1)
