/** El navegador de las pruebas y lo que en él estorbaría a quien no ve la pantalla como los demás. */
import axe, { type RunOptions } from 'axe-core'
import { chromium, type Page } from 'playwright-core'
import { navegador } from '../guiones/navegador.mjs'

/** La última lista vale por todas: va entera lo que Playwright apaga y, delante, una barra que nadie ve y que gasta dos segundos por contexto. */
const APAGADO = `
  InitialWebUI WebUIReloadButton WebUIToolbar PreloadTopChromeWebUI SpareRendererForSitePerProcess
  AvoidUnnecessaryBeforeUnloadCheckSync DestroyProfileOnBrowserClose HttpsUpgrades
  HttpsFirstBalancedModeAutoEnable LensOverlay MediaRouter PaintHolding
  SuppressFullscreenFromUnfocusedView ThirdPartyStoragePartitioning OptimizationHints
  AvoidCorsURLLoaderRestartOnRedirect NetworkTimeServiceQuerying AimEnabled PreconnectToSearch
`

export const abrirNavegador = (...banderas: string[]) =>
  chromium.launch({
    executablePath: navegador() ?? '',
    args: [`--disable-features=${APAGADO.trim().split(/\s+/)}`, ...banderas],
  })

/** Con la letra del navegador al doble. */
export const LETRA_DOBLE = '--blink-settings=defaultFontSize=32'

/** Los textos que se salen de la página por un lado, donde nadie puede leerlos. */
export const textosCortados = (pagina: Page) =>
  pagina.locator('h1, h2, h3, p, dt, dd, a, button, label, input').evaluateAll(todos =>
    todos.flatMap(x => {
      const { left, right, width } = x.getBoundingClientRect()
      const oculto = !width || x.closest('[aria-hidden="true"], .sr-only')
      return !oculto && (left < -1 || right > innerWidth + 1) ? (x.textContent ?? '') : []
    }),
  )

/** Lo que en la página, tal como está ahora, estorba a alguien. */
export async function problemasDeAcceso(pagina: Page, opciones: RunOptions = {}) {
  // Así, y no con una etiqueta: en los móviles no vale ningún guion escrito en la página.
  if (!(await pagina.evaluate(() => 'axe' in window))) await pagina.evaluate(axe.source)
  return pagina.evaluate(async o => {
    // A medio cambiar, un color no es ni el de antes ni el que va a ser
    const cambios = document.getAnimations().filter(a => a instanceof CSSTransition)
    await Promise.allSettled(cambios.map(c => c.finished))
    // Al ir de una página a otra, el título llega algo después que lo demás
    for (let i = 0; i < 300 && !document.title; i++) await new Promise(requestAnimationFrame)
    const { axe } = window as unknown as { axe: typeof import('axe-core') }
    const { violations } = await axe.run({ resultTypes: ['violations'], ...o })
    return violations.flatMap(v => v.nodes.map(n => `${v.id}: ${n.html.slice(0, 150)} ${n.failureSummary}`))
  }, opciones)
}
