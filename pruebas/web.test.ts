/** Lo que buscadores, vistas previas y visitas despistadas encuentran en la web. */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())
const pedir = (ruta: string) => fetch(servidor.base + ruta, { redirect: 'manual' })

test.each([
  ['/sitemap.xml', 'application/xml', '/entrar</loc>'],
  ['/robots.txt', 'text/plain', 'Disallow: /*/restablecer/\n'],
  ['/icon.svg', 'image/svg+xml', '<svg'],
  ['/favicon.ico', 'image/vnd.microsoft.icon', 'PNG'],
  ['/opengraph-image', 'image/png', 'PNG'],
])('%s es %s', async (ruta, tipo, dentro) => {
  const r = await pedir(ruta)
  expect([r.status, r.headers.get('content-type')]).toEqual([200, expect.stringContaining(tipo)])
  expect(r.headers.get('cache-control')).toMatch(/^public, max-age=(0|86400)/)
  expect(await r.text()).toContain(dentro)
})

test.each([
  ['/', 200, /<title>Velmot · Presentaciones.*rel="canonical" href="https:[^"]+\/"/s, /noindex/],
  ['/entrar', 200, /rel="canonical" href="https:[^"]+\/entrar"/, /noindex/],
  ['/restablecer/secreto', 200, /content="noindex, nofollow"/, /rel="(canonical|alternate)"|og:url/],
  ['/recuperar', 200, /content="noindex, nofollow"/, /secreto/],
  ['/no-existe', 404, /<title>Página no encontrada · Velmot/, /rel="canonical"/],
])('%s contesta %i y dice a los buscadores lo justo', async (ruta, estado, si, no) => {
  const r = await pedir(ruta)
  const cabeza = (await r.text()).split('</head>', 1)[0]
  expect(r.status).toBe(estado)
  expect(cabeza).toMatch(si)
  expect(cabeza).not.toMatch(no)
})
