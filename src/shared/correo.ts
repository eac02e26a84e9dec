/** Cómo se escriben y se comparan los correos de las cuentas. Lo que no es texto cuenta como ninguno. */
export const normalizarCorreo = (x: unknown): string => (typeof x === 'string' ? x.trim().toLowerCase() : '')

const MAX_CORREO = 254
const RE_CORREO = /^[^\s@"<>()[\],;:\\]+@[^\s@"'<>()[\],;:\\]+\.[^\s@"'<>()[\],;:\\]{2,}$/

/** De uno ya normalizado. */
export const correoValido = (correo: string): boolean => correo.length <= MAX_CORREO && RE_CORREO.test(correo)
