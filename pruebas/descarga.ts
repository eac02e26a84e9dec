/** Lo que un móvil baja al abrir una sala, visto en un navegador de verdad. */
import { setTimeout as esperar } from 'node:timers/promises'
import type { Browser, Response } from 'playwright-core'

const rutaDe = (r: Response) => new URL(r.url()).pathname

/** `rutas`, `KB` y `sinLetra` cuentan hasta que se puede escribir el apodo. */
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
  const medida = { rutas: llegadas.map(rutaDe), KB: 0, sinLetra: 0, despues: [] as string[] }
  for (const r of [...llegadas]) {
    const { responseHeadersSize, responseBodySize } = await r.request().sizes()
    const KB = (responseHeadersSize + responseBodySize) / 1000
    medida.KB += KB
    if (!rutaDe(r).endsWith('.woff2')) medida.sinLetra += KB
  }
  // Mientras se escribe el apodo llegan las pantallas de la partida.
  while (llegadas.length === medida.rutas.length) await esperar(50)
  medida.despues = llegadas.slice(medida.rutas.length).map(rutaDe)
  await contexto.close()
  return medida
}
