/*
 * Checks the entry-field helpers and the country list against real Spanish and English texts. Each
 * case goes through the public functions, so cleaning, validation and the choice of message are
 * tested together.
 */
import { expect, test } from 'vitest'
import type { CampoEntrada } from '#shared/entrada'
import { en } from '../textos/en'
import { es } from '../textos/es'
import { autocompletarDe, errorRechazado, textosDelCampo, validarCampo } from './campos'
import { filtrarPaises, PAISES, paisesEn, paisSugerido } from './paises'

/**
 * Optional text field by default; `resto` comes last, so a test can override any property.
 */
const campo = (tipo: CampoEntrada['tipo'], resto: Partial<CampoEntrada> = {}): CampoEntrada => ({
  id: 'c1',
  etiqueta: 'Campo',
  tipo,
  obligatorio: false,
  ...resto,
})
const e = es.datos.errores

// Each row holds a type, accepted values, rejected values and the expected message. Several sit
// right at a limit: 100 characters pass and 101 fail, 21 digits exceed the 20 allowed, and 29
// February is valid in 2024 but not in 2023.
test.each([
  ['texto', ['Ana', ' ', 'x'.repeat(100)], ['x'.repeat(101)], e.largo(100)],
  ['numero', ['42', '-3,5', '0.25'], ['3.', '+3', '1e3', '3 5', '1'.repeat(21)], e.numero],
  ['email', ['ana@ejemplo.com', 'a@b.c.d'], ['ana', 'ana@ejemplo', 'a b@c.d', '@c.d'], e.email],
  ['fecha', ['2024-02-29', '0001-01-01'], ['2023-02-29', '2024-13-01', '24-01-01', '0000-01-01'], e.fecha],
  ['pais', ['ES', 'ZW'], ['es', 'XX', 'España'], e.pais],
  ['genero', ['no_binario'], ['No binario'], e.opcion],
  ['lista', ['Madrid'], ['madrid', 'Lima'], e.opcion],
] as const)('en un campo de tipo %s vale %j y no %j', (tipo, buenos, malos, error) => {
  // Every type receives `opciones`, but only 'lista' reads them; its match is exact, so 'madrid'
  // fails.
  const c = campo(tipo, { opciones: ['Madrid'] })
  expect(buenos.map(x => validarCampo(c, x, es))).toEqual(buenos.map(() => null))
  expect(malos.map(x => validarCampo(c, x, es))).toEqual(malos.map(() => error))
  // Two blanks are cleaned down to an empty text, so the required-field message comes out before
  // any check by type.
  expect(validarCampo({ ...c, obligatorio: true }, '  ', es)).toBe(e.obligatorio)
})

// The first matching pattern wins: «Nombre completo» also fits the later given-name pattern.
// «Teléfono móvil» matches because accents are folded first, and «Color favorito» matches nothing,
// which gives 'on'.
test.each([
  ['Nombre completo', 'name'],
  ['Nombre de la empresa', 'organization'],
  ['Teléfono móvil', 'tel'],
  ['Código postal', 'postal-code'],
  ['Color favorito', 'on'],
])('«%s» se autocompleta como %s', (etiqueta, pista) =>
  expect(autocompletarDe(campo('texto', { etiqueta }))).toBe(pista),
)

test('una lista se lee traducida y se envía como se escribió', () => {
  const c = campo('lista', {
    opciones: ['Rojo', 'Verde'],
    traducciones: { fr: { etiqueta: 'Couleur', opciones: ['Rouge', ''] } },
  })
  // Options are paired by index. The empty second translation falls back to 'Verde', while `valor`
  // keeps the original wording in both.
  expect(textosDelCampo(c, 'fr')).toMatchObject({
    etiqueta: 'Couleur',
    opciones: [
      { valor: 'Rojo', texto: 'Rouge' },
      { valor: 'Verde', texto: 'Verde' },
    ],
  })
})

test('el motivo del servidor se cuenta en español solo a quien lo lee', () => {
  const c = campo('texto')
  const rechazo = { campo: c.id, datos: { motivo: 'Ese texto no vale aquí.' } }
  // Spanish shows the server's reason as it came. English validates 'algo' again, finds nothing
  // wrong locally and uses the general message for texts. With no reason at all, Spanish falls
  // back to the generic error.
  expect(errorRechazado(c, 'algo', rechazo, es)).toBe('Ese texto no vale aquí.')
  expect(errorRechazado(c, 'algo', rechazo, en)).toBe(en.datos.errores.textoNoVale)
  expect(errorRechazado(c, 'algo', {}, es)).toBe(es.errorGenerico)
})

test('los países se buscan sin tildes o por código, y el aparato propone el suyo', () => {
  const paises = paisesEn('es-ES')
  // The set has the same size as the list, so no code is repeated.
  expect([PAISES.length, new Set(PAISES).size]).toEqual([249, 249])
  expect(filtrarPaises(paises, ' PERU ').map(p => p.nombre)).toEqual(['Perú'])
  // ES matches by code and by name; EE comes in because «Estonia» contains «es».
  expect(filtrarPaises(paises, 'es').map(p => p.codigo)).toEqual(expect.arrayContaining(['ES', 'EE']))
  // 'en' has no region, so the search goes on to 'en-ES'. 'zz_mx' is not a valid tag for
  // `Intl.Locale`, so the region comes from splitting at the underscore and is then upper-cased.
  expect([paisSugerido(['en', 'en-ES']), paisSugerido(['zz_mx']), paisSugerido(['fr'])]).toEqual([
    'ES',
    'MX',
    undefined,
  ])
})
