import { comun } from './es/comun'
import { cuentas } from './es/cuentas'
import { errores } from './es/errores'

/** La tabla de referencia: un archivo por parte de la web. Las demás tienen su misma forma. */
export const textos = { comun, errores, cuentas }
export type TextosWeb = typeof textos
