/** El navegador de las pruebas y lo que en él estorbaría a quien no ve la pantalla como los demás. */
import { createRequire } from 'node:module'
import { chromium, type Page } from 'playwright-core'
import { navegador } from '../guiones/navegador.mjs'

const { resolve } = createRequire(import.meta.url)

export const abrirNavegador = () => chromium.launch({ executablePath: navegador() ?? '' })

/** Los problemas graves de la página tal como está ahora. */
export async function problemasDeAcceso(pagina: Page) {
  if (!(await pagina.evaluate(() => 'axe' in window)))
    await pagina.addScriptTag({ path: resolve('axe-core') })
  return pagina.evaluate(async () => {
    const { axe } = window as unknown as { axe: typeof import('axe-core') }
    const { violations } = await axe.run({ resultTypes: ['violations'] })
    return violations
      .filter(v => v.impact === 'serious' || v.impact === 'critical')
      .flatMap(v => v.nodes.map(n => `${v.id}: ${n.html.slice(0, 150)} ${n.failureSummary}`))
  })
}
