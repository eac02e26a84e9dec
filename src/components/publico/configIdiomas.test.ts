/*
 * Checks both directions of the language prefix: putting it in front of a route and separating it
 * again.
 */
import { expect, test } from 'vitest'
import { type IdiomaWeb, rutaLocalizada, separarIdioma } from './configIdiomas'

// The two spread groups expect their route back untouched, as does Spanish. The root loses its
// slash before a query or hash, so «/?ref=ABC» gives «/en?ref=ABC».
test.each<[IdiomaWeb, string, string]>([
  ['en', '/', '/en'],
  ['en', '/?ref=ABC', '/en?ref=ABC'],
  ['en', '/#funciones', '/en#funciones'],
  ['en', '/registro?plan=pro#faq', '/en/registro?plan=pro#faq'],
  ['fr', '/entrar/', '/fr/entrar/'],
  ['ja', '/restablecer/AbC123', '/ja/restablecer/AbC123'],
  ...[
    '/restablecer',
    '/restablecer/',
    '/unirse',
    '/presentar/demo-vupa',
    '/en/entrar',
    '/entrar//',
    '//',
  ].map(r => ['ja', r, r] as [IdiomaWeb, string, string]),
  ...['#faq', 'mailto:a@b.es', '//otra.web/entrar'].map(r => ['en', r, r] as [IdiomaWeb, string, string]),
  ['es', '/entrar', '/entrar'],
])('en %s, %s es %s', (idioma, ruta, esperada) => {
  expect(rutaLocalizada(idioma, ruta)).toBe(esperada)
})

// A prefix must be a whole lowercase segment: «/engine» keeps its route, and an empty route
// becomes «/».
test.each([
  ['/en/precios', 'en', '/precios'],
  ['/en', 'en', '/'],
  ['/en/', 'en', '/'],
  ['/es/precios', null, '/es/precios'],
  ['/xx/precios', null, '/xx/precios'],
  ['/EN/precios', null, '/EN/precios'],
  ['/engine', null, '/engine'],
  ['', null, '/'],
])('%s se separa en %s y %s', (ruta, idioma, resto) => {
  expect(separarIdioma(ruta)).toEqual({ idioma, resto })
})
