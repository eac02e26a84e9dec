/** Ningún enlace lleva a un sitio que no está. */
import type { BrowserContext } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { entrarEn } from './personas'
import { arrancar } from './servidor'
import { montarCon } from './sitio'

const sitio = montarCon(arrancar)

/** Abre todas las páginas a las que se llega desde esas, y dice qué enlaces no llevan a nada. */
async function recorrer(contexto: BrowserContext, inicios: string[]) {
  const { base } = sitio.servidor
  const pagina = await contexto.newPage()
  /** Cada página con las anclas que tiene; null, si no está. */
  const anclas = new Map<string, string[] | null>()
  const enlaces: { desde: string; a: URL }[] = inicios.map(ruta => ({ desde: '', a: new URL(ruta, base) }))
  // La lista crece mientras se recorre
  for (const { a } of enlaces) {
    const ruta = a.pathname + a.search
    if (anclas.has(ruta)) continue
    const r = await pagina.goto(base + ruta)
    // Lo que dibuja el navegador también tiene enlaces.
    await pagina.waitForLoadState('networkidle')
    const llega = r?.ok() && new URL(pagina.url()).pathname === a.pathname
    const todas = await pagina.locator('[id]').evaluateAll(partes => partes.map(parte => `#${parte.id}`))
    anclas.set(ruta, llega ? todas : null)
    const destinos = await pagina
      .locator('a[href]')
      .evaluateAll(partes => partes.map(parte => (parte as HTMLAnchorElement).href))
    for (const destino of new Set(destinos))
      if (destino.startsWith(base)) enlaces.push({ desde: ruta, a: new URL(destino) })
  }
  const rotos = enlaces.filter(({ a }) => {
    const hay = anclas.get(a.pathname + a.search)
    return !hay || (a.hash && !hay.includes(a.hash))
  })
  return { paginas: [...anclas.keys()], rotos: rotos.map(({ desde, a }) => `${desde} → ${a}`) }
}

test('todos los enlaces llevan a alguna parte, sin haber entrado', async () => {
  const contexto = await sitio.navegador.newContext()
  onTestFinished(() => contexto.close())
  const { paginas, rotos } = await recorrer(contexto, ['/', '/en'])
  expect(rotos).toEqual([])
  expect(paginas).toEqual(
    expect.arrayContaining(['/legal/aviso', '/registro?plan=pro', '/unirse', '/en/ayuda']),
  )
})

test('y con la cuenta abierta, también los del panel', async () => {
  const { contexto } = await entrarEn(sitio)('Ada', '/app', ['Los planetas'])
  const { paginas, rotos } = await recorrer(contexto, ['/', '/app'])
  expect(rotos).toEqual([])
  expect(paginas).toEqual(expect.arrayContaining(['/precios', '/app/cuenta/plan', '/historial']))
})
