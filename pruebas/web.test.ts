/** Lo que buscadores, vistas previas y visitas despistadas encuentran en la web. */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { CODIGOS_IDIOMA_WEB } from '#shared/paginas'
import { IDIOMAS_WEB, type IdiomaWeb } from '@/components/publico/configIdiomas'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())
const pedir = (ruta: string) => fetch(servidor.base + ruta, { redirect: 'manual' })

const WEB = 'https://velmot.example'
const ROBOTS = `User-Agent: *
Allow: /
Disallow: /api/
Disallow: /socket.io/
Disallow: /app
Disallow: /editar/
Disallow: /historial
Disallow: /ligas
Disallow: /mando/
Disallow: /mascota
Disallow: /pistas/
Disallow: /plantillas
Disallow: /presentar/
Disallow: /j/
Disallow: /pista/
Disallow: /unirse
Disallow: /r/
Disallow: /restablecer/
Disallow: /bienvenida
Disallow: /recuperar
Disallow: /*/r/
Disallow: /*/restablecer/
Disallow: /*/bienvenida
Disallow: /*/recuperar

Host: ${WEB}
Sitemap: ${WEB}/sitemap.xml
`

/** Cada página en cada idioma, con su dirección en todos. */
function mapa(): string {
  const paginas = `/ weekly 1,/precios monthly 0.9,/descarga monthly 0.8,/ayuda monthly 0.7,/registro yearly 0.5,
    /entrar yearly 0.3,/legal/aviso yearly 0.2,/legal/privacidad yearly 0.2,/legal/cookies yearly 0.2,/legal/terminos yearly 0.2`
  const entradas = paginas.split(',').flatMap(pagina => {
    const [ruta = '', cada, prioridad] = pagina.trim().split(' ')
    const en = (idioma: IdiomaWeb) =>
      idioma === 'es' ? WEB + ruta : `${WEB}/${idioma}${ruta}`.replace(/\/$/, '')
    const enlaces = [
      ...CODIGOS_IDIOMA_WEB.map(idioma => [IDIOMAS_WEB[idioma].locale, en(idioma)]),
      ['x-default', en('es')],
    ].map(([lengua, url]) => `<xhtml:link rel="alternate" hreflang="${lengua}" href="${url}" />\n`)
    return CODIGOS_IDIOMA_WEB.map(
      idioma =>
        `<url>\n<loc>${en(idioma)}</loc>\n${enlaces.join('')}<changefreq>${cada}</changefreq>\n<priority>${prioridad}</priority>\n</url>\n`,
    )
  })
  return `<?xml version="1.0" encoding="UTF-8"?>
<urlset xmlns="http://www.sitemaps.org/schemas/sitemap/0.9" xmlns:xhtml="http://www.w3.org/1999/xhtml">
${entradas.join('')}</urlset>
`
}

test.each([
  ['/sitemap.xml', 'application/xml', mapa()],
  ['/robots.txt', 'text/plain', ROBOTS],
  ['/icon.svg', 'image/svg+xml', '<svg'],
  ['/favicon.ico', 'image/x-icon', 'PNG'],
  ['/opengraph-image', 'image/png', 'PNG'],
])('%s es %s', async (ruta, tipo, dentro) => {
  const r = await pedir(ruta)
  expect([r.status, r.headers.get('content-type')]).toEqual([200, expect.stringContaining(tipo)])
  expect(r.headers.get('cache-control')).toMatch(/^public, max-age=0, must-revalidate/)
  expect(await r.text()).toContain(dentro)
})

test.each([
  ['/', 200, /<title>Velmot · Presentaciones.*rel="canonical" href="https:[^"]+\/"/s, /noindex/],
  ['/precios', 200, /rel="canonical" href="https:[^"]+\/precios".*property="og:image"/s, /noindex/],
  [
    '/en/precios',
    200,
    /rel="canonical" href="[^"]+\/en\/precios".+"x-default" href="https:..[^/]+\/precios".+locale" content="en_US".+alternate" content="es_ES"/s,
    /noindex/,
  ],
  ['/entrar', 200, /rel="canonical" href="https:[^"]+\/entrar"/, /noindex/],
  ['/restablecer/secreto', 200, /content="noindex, nofollow"/, /rel="(canonical|alternate)"|og:url/],
  ['/recuperar', 200, /content="noindex, nofollow"/, /secreto/],
  ['/no-existe', 404, /<title>Página no encontrada · Velmot/, /rel="canonical"|name="description"/],
  [
    '/r/secreto',
    200,
    /<title>Resultados · Velmot.*name="robots" content="noindex, nofollow"/s,
    /canonical|hrefLang|og:url/,
  ],
])('%s contesta %i y dice a los buscadores lo justo', async (ruta, estado, si, no) => {
  const r = await pedir(ruta)
  const cabeza = (await r.text()).split('</head>', 1)[0]
  expect(r.status).toBe(estado)
  expect(cabeza).toMatch(si)
  expect(cabeza).not.toMatch(no)
})
