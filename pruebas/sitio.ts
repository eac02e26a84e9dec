/** El servidor construido y un navegador de verdad: los comparten todas las pruebas de un archivo. */
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, onTestFinished } from 'vitest'
import { abrirNavegador } from './navegador'
import { abrirServidor, type Servidor } from './servidor'

/** Se llama al principio del archivo; las dos cosas están a partir de la primera prueba. */
export function montarSitio() {
  const sitio = {} as { navegador: Browser; servidor: Servidor }
  beforeAll(async () => {
    // El navegador, antes: si falta, no queda un servidor en marcha.
    sitio.navegador = await abrirNavegador()
    sitio.servidor = await abrirServidor()
  })
  afterAll(async () => {
    await sitio.navegador?.close()
    sitio.servidor?.cerrar()
  })
  return sitio
}

/** Un móvil de verdad, con memoria propia, que entra en la sala. */
export async function entrarEnSala(
  { navegador, servidor }: ReturnType<typeof montarSitio>,
  pin: string,
  apodo: string,
): Promise<Page> {
  const contexto = await navegador.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'es-ES',
  })
  onTestFinished(() => contexto.close())
  const movil = await contexto.newPage()
  await movil.goto(`${servidor.base}/j/${pin}`)
  await movil.getByLabel('Tu apodo').fill(apodo)
  await movil.getByRole('button', { name: /Entrar/ }).click()
  return movil
}
