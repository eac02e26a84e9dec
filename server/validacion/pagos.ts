/** Lo que se escribe para cobrar y para pagar a los vendedores. */
import { correoValido, normalizarCorreo } from '#shared/correo'
import { fechaDiaValida } from '#shared/dias'
import { type IdMetodoCobro, METODOS_COBRO, type TipoDatoCobro } from '#shared/referidos'
import { comoRegistro, contarLetras, esRegistro, textoLimpio } from '#shared/textos'
import { ErrorValidacion } from '../errores'

export interface DatosCobro {
  titular: string
  metodo: IdMetodoCobro
  /** Entero, y siempre escrito igual. */
  dato: string
}

const MAX_TITULAR = 80
/**
 * In UTF-16 units, applied after trimming. It bounds the work of the readers below, whatever
 * length arrives.
 */
const MAX_DATO = 120
// biome-ignore format: una tabla se lee junta
const LARGO_IBAN: Record<string, number> = {
  CH: 21, LI: 21, DE: 22, AT: 20, FR: 27, IT: 27, ES: 24, PT: 25, BE: 16, NL: 18, LU: 20, GB: 22,
  IE: 22, MC: 27, SM: 27, DK: 18, SE: 24, NO: 15, FI: 18, PL: 28, CZ: 24, SK: 24, HU: 28, SI: 19,
  HR: 21, GR: 27, CY: 28, MT: 31, EE: 20, LV: 21, LT: 20, RO: 24, BG: 22, IS: 26,
}

/** La forma guardada de un IBAN; null si le falta o le sobra algo, o no cuadran sus dígitos de control. */
function leerIban(texto: string): string | null {
  const iban = texto.replace(/[\s.-]/g, '').toUpperCase()
  // Two letters, two digits and 11 to 30 more characters. After this test the text holds nothing
  // but A–Z and 0–9, which parseInt in base 36 below relies on.
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) return null
  const largo = LARGO_IBAN[iban.slice(0, 2)]
  // A country without an entry skips the length check and depends on the check digits alone.
  if (largo && largo !== iban.length) return null
  // The first four characters move to the end, then letters become numbers (A is 10, Z is 35) and
  // digits stay as they are. For CH93 the string ends in 12, 17, 93.
  const cifras = [...iban.slice(4), ...iban.slice(0, 4)].map(c => Number.parseInt(c, 36)).join('')
  // The number can run to dozens of digits, far beyond what a plain number holds exactly, hence
  // BigInt. A remainder of 1 means the check digits fit.
  return BigInt(cifras) % 97n === 1n ? iban : null
}

const RE_MOVIL_SUIZO = /^\+417[5-9]\d{7}$/
/**
 * Eight to fifteen digits after the «+», the first not zero.
 */
const RE_TELEFONO = /^\+[1-9]\d{7,14}$/
/**
 * Separators go first, so a prefix written «(00)» is also seen as a leading 00 and becomes «+».
 */
const limpiarTelefono = (texto: string) => texto.replace(/[\s.()/-]/g, '').replace(/^00/, '+')

function leerMovilSuizo(texto: string): string | null {
  // Accepts the national form too: «079 123 45 67» becomes 0791234567, then +41791234567. The
  // pattern is checked afterwards, on the international form.
  const movil = limpiarTelefono(texto).replace(/^0(7\d{8})$/, '+41$1')
  return RE_MOVIL_SUIZO.test(movil) ? movil : null
}

function leerTelefono(texto: string): string | null {
  const telefono = limpiarTelefono(texto)
  return RE_TELEFONO.test(telefono) ? telefono : null
}

function leerCorreoCobro(texto: string): string | null {
  const correo = normalizarCorreo(texto)
  return correoValido(correo) ? correo : null
}

function leerRevtag(texto: string): string | null {
  const tag = texto.replace(/^@/, '').toLowerCase()
  return /^[a-z\d_.]{3,32}$/.test(tag) ? `@${tag}` : null
}

const CORREO_MALO = 'Ese correo no es válido.'

/** Cómo se lee cada clase de dato, y qué se dice si no vale. */
function lectorDe(tipo: TipoDatoCobro, texto: string): [(texto: string) => string | null, string] {
  // Picks the reader and its message together, so the error fits what the person seems to have
  // typed. There is no default branch: a new kind of data needs its own case here.
  switch (tipo) {
    case 'iban':
      return [
        leerIban,
        'Ese IBAN no es válido. Revisa que esté completo y bien copiado (el dígito de control no cuadra).',
      ]
    case 'telefono_ch':
      return [leerMovilSuizo, 'Escribe un móvil suizo válido, por ejemplo +41 79 123 45 67.']
    case 'correo':
      return [leerCorreoCobro, CORREO_MALO]
    case 'revtag_o_telefono':
      // A first character of «@» or a–z means a tag; anything else, such as «+34…», is tried as a
      // phone.
      return /^[@a-z]/i.test(texto)
        ? [
            leerRevtag,
            'Escribe tu @usuario de Revolut (letras, números, punto o guion bajo) o tu móvil con prefijo.',
          ]
        : [
            leerTelefono,
            'Escribe tu @usuario de Revolut o tu móvil con prefijo internacional (por ejemplo +41 79 123 45 67).',
          ]
    case 'correo_o_telefono':
      return texto.includes('@')
        ? [leerCorreoCobro, CORREO_MALO]
        : [leerTelefono, 'Escribe el correo o el móvil (con prefijo internacional) de tu cuenta.']
  }
}

/**
 * Trims, cuts, chooses a reader and runs it. Readers signal failure with null, and this is where
 * null becomes an error.
 */
export function normalizarDatoCobro(tipo: TipoDatoCobro, x: unknown): string {
  // Trimming comes before cutting, so leading blanks don't use up the 120 characters. Anything
  // that isn't a string counts as empty.
  const texto = typeof x === 'string' ? x.trim().slice(0, MAX_DATO) : ''
  if (!texto) throw new ErrorValidacion('Escribe el dato para que te paguen.')
  const [leer, mensaje] = lectorDe(tipo, texto)
  const dato = leer(texto)
  if (!dato) throw new ErrorValidacion(mensaje)
  return dato
}

/**
 * Checks run in the order name, method, detail, and the first failure is the one reported. The
 * method has to be known before the detail, because its tipoDato says how to read it.
 */
export function normalizarDatosCobro(x: unknown): DatosCobro {
  if (!esRegistro(x)) throw new ErrorValidacion('Faltan tus datos de cobro.')
  const titular = textoLimpio(x.titular)
  const letras = contarLetras(titular, MAX_TITULAR)
  if (letras < 2 || letras > MAX_TITULAR)
    throw new ErrorValidacion('Escribe el nombre de quien recibe el dinero (de 2 a 80 letras).')
  const metodo = METODOS_COBRO.find(m => m.id === x.metodo)
  if (!metodo) throw new ErrorValidacion('Elige cómo quieres cobrar.')
  // The id comes from the list entry that matched, not from the input, which gives it its exact
  // type.
  return { titular, metodo: metodo.id, dato: normalizarDatoCobro(metodo.tipoDato, x.dato) }
}

/** `hoy` es el último día que vale, AAAA-MM-DD. */
export function normalizarPagoSolicitud(x: unknown, hoy: string): { fecha: string; referencia: string } {
  if (!esRegistro(x)) throw new ErrorValidacion('Faltan la fecha y la referencia del pago.')
  const fecha = typeof x.fecha === 'string' ? x.fecha.trim() : ''
  // Must stay before the comparison with «hoy»: comparing dates as text only matches calendar
  // order when both are written AAAA-MM-DD.
  if (!fechaDiaValida(fecha))
    throw new ErrorValidacion('La fecha del pago no es válida (usa el formato AAAA-MM-DD).')
  if (fecha > hoy) throw new ErrorValidacion('La fecha del pago no puede ser futura.')
  const referencia = textoLimpio(x.referencia)
  if (!referencia || referencia.length > 80)
    throw new ErrorValidacion(
      'Escribe la referencia del pago (hasta 80 caracteres), por ejemplo la de la transferencia.',
    )
  return { fecha, referencia }
}

export function normalizarRechazo(x: unknown): string {
  const motivo = textoLimpio(comoRegistro(x).motivo)
  // Measured on the cleaned text, in UTF-16 units: « no  es » counts as the 5 of «no es».
  if (motivo.length < 3 || motivo.length > 300)
    throw new ErrorValidacion('Explica el motivo del rechazo (de 3 a 300 caracteres): lo verá el vendedor.')
  return motivo
}
