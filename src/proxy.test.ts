import { NextRequest } from 'next/server'
import { expect, test } from 'vitest'
import { proxy } from './proxy'

test.each([
  ['/en/registro?plan=pro', '/registro?plan=pro', 'en'],
  ['/ja', '/', 'ja'],
  ['/de/no-existe', null, 'de'],
  ['/registro', null, null],
  ['/es/registro', null, null],
])('%s es %s en %s, diga lo que diga el navegador', (ruta, pagina, idioma) => {
  const req = new NextRequest(`http://velmot.prueba${ruta}`, { headers: { 'x-velmot-idioma': 'fr' } })
  const { headers } = proxy(req)
  expect(headers.get('x-middleware-rewrite')).toBe(pagina && `http://velmot.prueba${pagina}`)
  expect(headers.get('x-middleware-request-x-velmot-idioma')).toBe(idioma)
})
