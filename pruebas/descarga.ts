/** Lo que un móvil baja hasta que se puede escribir en su página, visto en un navegador de verdad. */
import type { Browser, Response } from 'playwright-core'

export async function verDescarga(navegador: Browser, direccion: string) {
  const contexto = await navegador.newContext({ viewport: { width: 390, height: 844 }, locale: 'es-ES' })
  const pagina = await contexto.newPage()
  const llegadas: Response[] = []
  pagina.on('response', r => r.url().startsWith('http') && llegadas.push(r))
  await pagina.goto(direccion)
  await pagina.locator('input:enabled').first().waitFor()
  // La letra se pide al dibujar lo que la usa.
  await pagina.evaluate(async () => {
    await new Promise(requestAnimationFrame)
    await document.fonts.ready
  })
  const medida = { rutas: [] as string[], KB: 0, sinLetra: 0 }
  for (const r of llegadas) {
    const { responseHeadersSize, responseBodySize } = await r.request().sizes()
    const { pathname } = new URL(r.url())
    const KB = (responseHeadersSize + responseBodySize) / 1000
    medida.rutas.push(pathname)
    medida.KB += KB
    if (!pathname.endsWith('.woff2')) medida.sinLetra += KB
  }
  await contexto.close()
  return medida
}
