/*
 * Checks how payout details, payment records and rejection reasons are read, and how a stored
 * payout detail is masked for display. One table follows accepted values from what was typed to
 * what is stored and shown; another lists refused values with their exact message. The last test
 * covers the text limits and the order in which errors are reported.
 */
import { expect, test } from 'vitest'
import { ocultar } from '../ventas/ocultar'
import { normalizarDatosCobro, normalizarPagoSolicitud, normalizarRechazo } from './pagos'

const leer = (metodo: unknown, dato: unknown, titular: unknown = 'Luz Sol') =>
  normalizarDatosCobro({ titular, metodo, dato })
/**
 * Gives the message of what was thrown, or an empty string if nothing was, so a call that wrongly
 * succeeds fails the comparison instead of passing unnoticed.
 */
const fallo = (hacer: () => unknown): string => {
  try {
    hacer()
  } catch (e) {
    return (e as Error).message
  }
  return ''
}

// Columns: method, what was typed, what is stored, what is shown. The BR row has a country without
// an entry in the length table, so its shape and check digits decide. In the last row the text is
// cut at 120 characters, which drops the final «x» and leaves a valid address.
test.each([
  ['iban', ' ch93 0076.2011-6238 5295 7 ', 'CH9300762011623852957', 'CH93 •••• •••• 2957'],
  ['iban', 'BR18 0036 0305 0000 1000 9795 493C 1', 'BR1800360305000010009795493C1', 'BR18 •••• •••• 93C1'],
  ['twint', '079 123 45 67', '+41791234567', '•••• ••• 567'],
  ['twint', '0041 (79) 123/45-67', '+41791234567', '•••• ••• 567'],
  ['paypal', ' Luz@Banco.ES ', 'luz@banco.es', 'l•••@banco.es'],
  ['revolut', '@Mi.Tienda_1', '@mi.tienda_1', '@m•••'],
  ['revolut', 'tienda', '@tienda', '@t•••'],
  ['revolut', '+34 600 000 000', '+34600000000', '•••• ••• 000'],
  ['alipay', '+86 138 0013 8000', '+8613800138000', '•••• ••• 000'],
  ['alipay', `luz@b.es${' '.repeat(200)}x`, 'luz@b.es', 'l•••@b.es'],
])('%s «%s» se guarda como «%s» y se enseña «%s»', (metodo, escrito, dato, oculto) => {
  expect(leer(metodo, escrito).dato).toBe(dato)
  // Masks the expected stored value, not the typed one, because ocultar works on the stored form.
  expect(ocultar(metodo, dato)).toBe(oculto)
})

const IBAN_MALO =
  'Ese IBAN no es válido. Revisa que esté completo y bien copiado (el dígito de control no cuadra).'
const REVTAG_MALO =
  'Escribe tu @usuario de Revolut (letras, números, punto o guion bajo) o tu móvil con prefijo.'
// The first IBAN has its last digit changed; the second has 20 characters where CH needs 21. The
// very long address is cut to 120 letters and so loses its «@». «ñandú» starts outside a–z, so it
// is read as a phone and gets that message. The last row has an unknown method and an empty value:
// the method is reported.
test.each([
  ['iban', 'CH93 0076 2011 6238 5295 8', IBAN_MALO],
  ['iban', 'CH57 0076 2011 6238 5295', IBAN_MALO],
  ['iban', 'CH', IBAN_MALO],
  ['twint', '+41 44 123 45 67', 'Escribe un móvil suizo válido, por ejemplo +41 79 123 45 67.'],
  ['twint', '+41 72 123 45 67', 'Escribe un móvil suizo válido, por ejemplo +41 79 123 45 67.'],
  ['wise', `${'a'.repeat(64_000)}@b.es`, 'Ese correo no es válido.'],
  ['revolut', '@ab', REVTAG_MALO],
  [
    'revolut',
    'ñandú',
    'Escribe tu @usuario de Revolut o tu móvil con prefijo internacional (por ejemplo +41 79 123 45 67).',
  ],
  ['alipay', 'a@b', 'Ese correo no es válido.'],
  ['alipay', '600 000 000', 'Escribe el correo o el móvil (con prefijo internacional) de tu cuenta.'],
  ['paypal', 7, 'Escribe el dato para que te paguen.'],
  ['bizum', '', 'Elige cómo quieres cobrar.'],
])('no se cobra por %s en %j', (metodo, dato, mensaje) => {
  expect(fallo(() => leer(metodo, dato))).toBe(mensaje)
})

test('el titular se cuenta en letras; la referencia y el motivo, como los cuenta su casilla', () => {
  const malTitular = 'Escribe el nombre de quien recibe el dinero (de 2 a 80 letras).'
  // Eighty emoji are 160 UTF-16 units, yet they count as 80 letters, and the outer spaces don't
  // count.
  expect(leer('twint', '0791234567', ` ${'🦊'.repeat(80)} `).titular).toBe('🦊'.repeat(80))
  // The method is wrong here too, which proves the name is checked before it.
  for (const titular of ['🦊', ' \n ', 'a'.repeat(81), ['Luz']])
    expect(fallo(() => leer('bizum', '', titular))).toBe(malTitular)
  expect(fallo(() => normalizarDatosCobro([]))).toBe('Faltan tus datos de cobro.')

  const pago = (fecha: unknown, referencia: unknown = ' TR \t 1 ') =>
    normalizarPagoSolicitud({ fecha, referencia }, '2026-03-11')
  // The very day given as «hoy» still counts, and inner runs of blanks in the reference shrink to
  // one space.
  expect(pago(' 2026-03-11 ')).toEqual({ fecha: '2026-03-11', referencia: 'TR 1' })
  // The reference is empty as well, but the date is reported first.
  expect(fallo(() => pago('2026-03-12', ''))).toBe('La fecha del pago no puede ser futura.')
  for (const fecha of ['2026-02-30', '2026-13-45', '26-3-1', '+002026-03-01', 20260301])
    expect(fallo(() => pago(fecha))).toBe('La fecha del pago no es válida (usa el formato AAAA-MM-DD).')
  // Here units count, not letters: 41 emoji are 82 units, over the limit of 80.
  for (const referencia of ['', '🦊'.repeat(41)])
    expect(fallo(() => pago('2026-03-01', referencia))).toContain('Escribe la referencia del pago')
  expect(normalizarRechazo({ motivo: ' no  es ' })).toBe('no es')
  // A null body is treated like a missing reason, so it gets the same message instead of a
  // TypeError.
  for (const cuerpo of [null, { motivo: 'no' }, { motivo: 'a'.repeat(301) }])
    expect(fallo(() => normalizarRechazo(cuerpo))).toContain('Explica el motivo del rechazo')
})
