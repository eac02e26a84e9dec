/** Cómo se escriben y se comparan los correos de las cuentas. */
export const normalizarCorreo = (correo: string): string => correo.trim().toLowerCase()

const MAX_CORREO = 254
const RE_CORREO = /^[^\s@"<>()[\],;:\\]+@[^\s@"'<>()[\],;:\\]+\.[^\s@"'<>()[\],;:\\]{2,}$/

/** De uno ya normalizado. */
export const correoValido = (correo: string): boolean => correo.length <= MAX_CORREO && RE_CORREO.test(correo)
