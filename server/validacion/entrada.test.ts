/*
 * Checks the entry form from both sides: how its definition is stored, and how the answers of
 * whoever enters are accepted or refused. Tables pair each bad input with the exact message
 * expected, since those texts are part of what callers receive. Most cases start from the small
 * field builders and change a single property, so a row fails for the reason it names.
 */
import { expect, test } from 'vitest'
import type { CampoEntrada } from '#shared/entrada'
import { normalizarAvisoDatos, normalizarCamposEntrada, validarDatosEntrada } from './entrada'

/**
 * The label has spare blanks on purpose: it must be stored as 'Tu clase'.
 */
const campo = (x = {}) => ({ id: 'c', etiqueta: ' Tu  clase ', tipo: 'texto', ...x })
const color = (x = {}) => campo({ tipo: 'lista', opciones: ['Rojo', ' Azul '], ...x })

// Each row holds the message and then the input. Six nulls must fail for their number and not for
// the first null, which fixes that the count is checked before the fields. The key
// 'klingon-antiguo' appears in the message cut to its first 10 characters, 'klingon-an'.
test.each([
  ['«camposEntrada» debe ser una lista.', {}],
  ['El formulario de entrada admite como máximo 5 campos.', Array(6).fill(null)],
  ['Campo 1 del formulario no es válido.', [null]],
  ['Campo 1 del formulario: id no válido.', [campo({ id: 'x'.repeat(41) })]],
  ['Campo 2 del formulario: el id «c» está repetido.', [campo(), campo()]],
  [
    'Campo 1 del formulario: tipo no disponible. Usa texto, lista, fecha, numero, email, pais, genero.',
    [campo({ tipo: 'clave' })],
  ],
  ['Campo 1 del formulario: la etiqueta debe tener entre 1 y 60 caracteres.', [campo({ etiqueta: ' ' })]],
  ['Campo 1 del formulario: una lista necesita entre 2 y 30 opciones.', [color({ opciones: ['Una'] })]],
  [
    'Campo 1 del formulario: la opción 2 debe tener entre 1 y 60 caracteres.',
    [color({ opciones: ['Una', 2] })],
  ],
  ['Campo 1 del formulario: «traducciones» debe ser un objeto.', [campo({ traducciones: [] })]],
  [
    'Campo 1 del formulario: idioma no disponible «klingon-an». Usa es, en, fr, pt, zh.',
    [campo({ traducciones: { 'klingon-antiguo': {} } })],
  ],
  [
    'Campo 1 del formulario (fr): la etiqueta debe tener entre 1 y 60 caracteres.',
    [campo({ traducciones: { fr: { etiqueta: 'x'.repeat(61) } } })],
  ],
  [
    'Campo 1 del formulario (fr): traduce las 2 opciones, en el mismo orden.',
    [color({ traducciones: { fr: { opciones: ['Rouge'] } } })],
  ],
])('%s', (message, x) => {
  // Comparing the `message` property demands the whole text; a plain string given to toThrow would
  // accept a fragment.
  expect(() => normalizarCamposEntrada(x)).toThrow(expect.objectContaining({ message }))
})

test('un campo se guarda con los blancos justos y sin lo que está vacío', () => {
  // Three ways of translating nothing: a blank label inside a language that does have options, a
  // language with only an empty help text, and a value that is not an object. Only 'en' survives,
  // with just its options.
  const traducciones = { en: { etiqueta: ' ', opciones: ['Red', ' Blue'] }, fr: { ayuda: '' }, pt: 3 }
  // toStrictEqual also tells a missing key from one set to undefined, so this proves that `ayuda`
  // is left out. The 1 in `obligatorio` is stored as false because only true counts.
  expect(normalizarCamposEntrada([color({ ayuda: ' ', obligatorio: 1, traducciones })])).toStrictEqual([
    {
      id: 'c',
      etiqueta: 'Tu clase',
      tipo: 'lista',
      obligatorio: false,
      opciones: ['Rojo', 'Azul'],
      traducciones: { en: { opciones: ['Red', 'Blue'] } },
    },
  ])
  expect(normalizarCamposEntrada([campo({ obligatorio: true })])).toMatchObject([{ obligatorio: true }])
  expect(normalizarCamposEntrada([])).toBeUndefined()
})

test('el aviso de privacidad cabe o se dice', () => {
  expect(() => normalizarAvisoDatos(3)).toThrow('«avisoDatos» debe ser un texto.')
  expect(() => normalizarAvisoDatos('a'.repeat(501))).toThrow(
    'El aviso de privacidad admite como máximo 500 caracteres.',
  )
  expect(normalizarAvisoDatos(' \n ')).toBeUndefined()
  // Only the ends are trimmed: the line break inside the notice must survive.
  expect(normalizarAvisoDatos(' Solo\npara clase ')).toBe('Solo\npara clase')
})

const PIDE = 'escribe una fecha válida (AAAA-MM-DD).'
const ELIGE = 'elige una de las opciones.'
const traducciones = { en: { opciones: ['Red', 'Blue'] } }
// The columns are type, answer, stored value and reason for refusal; an empty reason means that
// the answer is accepted. 'Blue' is stored as 'Azul' because both are at index 1 of their lists.
// The number 1e21 is refused because as text it is '1e+21'. Among the dates, 2000 is a leap year
// and 1900 is not.
test.each([
  ['texto', '  Ana   María ', 'Ana María', ''],
  ['texto', 'a'.repeat(101), '', 'escribe como mucho 100 caracteres.'],
  ['texto', 'Eres un PUT0', '', 'ese texto no vale aquí.'],
  ['texto', ' ', '', 'este campo es obligatorio.'],
  ['numero', '-3,5', '-3.5', ''],
  ['numero', 42, '42', ''],
  ['numero', '3.', '', 'escribe un número.'],
  ['numero', 1e21, '', 'escribe un número.'],
  ['email', 'Ana@cole.es', 'Ana@cole.es', ''],
  ['email', 'ana@b@cole.es', '', 'escribe un correo válido (nombre@ejemplo.com).'],
  ['fecha', '2000-02-29', '2000-02-29', ''],
  ['fecha', '2024-02-29', '2024-02-29', ''],
  ['fecha', '0050-12-31', '0050-12-31', ''],
  ['fecha', '1900-02-29', '', PIDE],
  ['fecha', '0000-01-01', '', PIDE],
  ['fecha', '2024-04-31', '', PIDE],
  ['fecha', '2024-13-01', '', PIDE],
  ['pais', 'ES', 'ES', ''],
  ['pais', 'es', '', 'elige un país de la lista.'],
  ['genero', 'no_binario', 'no_binario', ''],
  ['genero', 'constructor', '', ELIGE],
  ['lista', 'Rojo', 'Rojo', ''],
  ['lista', 'Blue', 'Azul', ''],
  ['lista', 'Green', '', ELIGE],
] as const)('%s: %j', (tipo, dado, guardado, motivo) => {
  // The same field serves for all the types: options and translations only count when the type is
  // 'lista'.
  const c: CampoEntrada = {
    id: 'c',
    etiqueta: 'Dato',
    tipo,
    obligatorio: true,
    opciones: ['Rojo', 'Azul'],
    traducciones,
  }
  const validar = () => validarDatosEntrada([c], { c: dado })
  // The reason in `detalles` starts with a capital letter, so only its first letter is compared,
  // ignoring case; the full text is already checked in `message`.
  if (motivo)
    expect(validar).toThrow(
      expect.objectContaining({
        codigo: 'datos_invalidos',
        message: `«Dato»: ${motivo}`,
        detalles: { campo: 'c', datos: { motivo: expect.stringMatching(new RegExp(`^${motivo[0]}`, 'i')) } },
      }),
    )
  else expect(validar()).toEqual({ c: guardado })
})

test('lo que no es obligatorio puede faltar', () => {
  // The id is the name of a property that plain objects inherit, so the field is looked up in {}
  // under a name that exists there without anyone having sent it.
  const c: CampoEntrada = { id: 'constructor', etiqueta: 'Dato', tipo: 'texto', obligatorio: false }
  expect(validarDatosEntrada([c], {})).toEqual({})
  expect(validarDatosEntrada([c], 'nada')).toEqual({})
  // Without a form, the data sent is discarded and does not cause an error.
  expect(validarDatosEntrada(undefined, { c: 'x' })).toEqual({})
})
