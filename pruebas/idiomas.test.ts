/** La web en sus siete idiomas. */
import type { BrowserContextOptions } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { CODIGOS_IDIOMA_WEB, PAGINAS } from '#shared/paginas'
import { type IdiomaWeb, rutaLocalizada } from '@/components/publico/configIdiomas'
import { arrancar } from './servidor'
import { montarCon } from './sitio'

const sitio = montarCon(arrancar)

async function abrir(opciones?: BrowserContextOptions) {
  const contexto = await sitio.navegador.newContext({ baseURL: sitio.servidor.base, ...opciones })
  onTestFinished(() => contexto.close())
  return contexto
}

const RUTAS = Object.keys(PAGINAS).filter(ruta => PAGINAS[ruta]?.idiomas)

/** Lo que no se ve hasta que hace falta, y lo que se desplaza. */
const APARTE = '.sr-only, [href="#contenido"], .overflow-x-auto'

/** Lo escrito que se sale por los lados: la página lo esconde, y su ancho no lo delata. */
function textosFuera(aparte: string): string[] {
  const fuera: string[] = []
  const textos = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  const trozo = document.createRange()
  while (textos.nextNode()) {
    const texto = textos.currentNode
    trozo.selectNodeContents(texto)
    const { left, right } = trozo.getBoundingClientRect()
    const cabe = left >= 0 && right <= innerWidth
    if (!cabe && !texto.parentElement?.closest(aparte)) fuera.push(`${texto.nodeValue}`)
  }
  return fuera
}

/** Lo escrito encima de otra cosa escrita; lo que dibuja una sala se mueve, y no cuenta. */
function textosEncima(aparte: string): string[] {
  const lineas: { texto: string; caja: DOMRect; alto: number }[] = []
  const textos = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  const trozo = document.createRange()
  while (textos.nextNode()) {
    const { nodeValue, parentElement } = textos.currentNode
    if (!parentElement?.checkVisibility() || parentElement.closest(aparte)) continue
    trozo.selectNodeContents(textos.currentNode)
    const alto = Number.parseFloat(getComputedStyle(parentElement).fontSize) / 2
    for (const caja of trozo.getClientRects()) lineas.push({ texto: `${nodeValue}`, caja, alto })
  }
  // De cada línea, la franja de sus minúsculas; lo torcido asoma un poco por los lados.
  const franja = ({ caja: { left, right, top, height }, alto }: (typeof lineas)[number]) => {
    const medio = top + height / 2
    return { left: left + 2, right: right - 2, top: medio - alto / 2, bottom: medio + alto / 2 }
  }
  return lineas.flatMap((una, i) => {
    const a = franja(una)
    return lineas.slice(i + 1).flatMap(otra => {
      const b = franja(otra)
      const libre = a.right <= b.left || b.right <= a.left || a.bottom <= b.top || b.bottom <= a.top
      return libre ? [] : [`${una.texto} / ${otra.texto}`]
    })
  })
}

test('cabe cada página en cada idioma: nada se sale en un móvil ni se monta en una pantalla', async () => {
  const seSale: Record<string, string[]> = {}
  // Sin guiones: se mira lo que llega del servidor, que es casi todo.
  const contexto = await abrir({
    javaScriptEnabled: false,
    reducedMotion: 'reduce',
    viewport: { width: 360, height: 740 },
  })
  // Son cien páginas: en un ordenador ocupado, alguna espera mucho.
  contexto.setDefaultNavigationTimeout(0)
  const mirar = async (idioma: IdiomaWeb) => {
    const pagina = await contexto.newPage()
    for (const ruta of [...RUTAS, '/no-existe']) {
      const direccion = rutaLocalizada(idioma, ruta.replace(/:\w+/, 'x'))
      await pagina.goto(direccion)
      const mal = await pagina.evaluate(textosFuera, APARTE)
      await pagina.setViewportSize({ width: 1024, height: 740 })
      mal.push(...(await pagina.evaluate(textosEncima, `${APARTE}, header, .mini, .cuadro`)))
      await pagina.setViewportSize({ width: 360, height: 740 })
      if (mal.length > 0) seSale[direccion] = mal
    }
  }
  await Promise.all(CODIGOS_IDIOMA_WEB.map(mirar))
  expect(seSale).toEqual({})
})

test('el idioma que se elige vale para la página, para sus enlaces y para otro día', async () => {
  const contexto = await abrir()
  const pagina = await contexto.newPage()
  const idioma = () => pagina.evaluate(() => document.documentElement.lang)
  await pagina.goto('/legal/cookies?ref=ANA#borrar')
  await pagina.getByLabel('Idioma').filter({ visible: true }).first().selectOption('de')
  await pagina.waitForURL('/de/legal/cookies?ref=ANA#borrar')
  expect(await idioma()).toBe('de-DE')
  await pagina.getByRole('link', { name: 'Preise' }).first().click()
  await pagina.waitForURL('/de/precios')

  const otroDia = await contexto.newPage()
  await otroDia.goto('/?ref=ANA')
  expect(new URL(otroDia.url()).pathname).toBe('/de')

  // Un enlace a la página en español lleva a ella.
  await pagina.goto('/de/legal/cookies')
  await pagina.getByRole('link', { name: 'spanische Fassung' }).click()
  await pagina.waitForURL('/legal/cookies')
  expect(await idioma()).toBe('es-ES')
  await pagina.getByRole('link', { name: 'Velmot' }).first().click()
  await pagina.waitForURL('/')
  expect(await idioma()).toBe('es-ES')
})
