/** El servidor construido y un navegador de verdad: los comparten todas las pruebas de un archivo. */
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, onTestFinished } from 'vitest'
import { abrirNavegador } from './navegador'
import { abrirServidor } from './servidor'

/** Se llama al principio del archivo; las dos cosas están a partir de la primera prueba. */
export const montarSitio = () => montarCon(abrirServidor)

type Sitio = ReturnType<typeof montarSitio>

/** Con un servidor que se abre de otra manera. */
export function montarCon<S extends { cerrar(): void }>(abrir: () => Promise<S>) {
  const sitio = {} as { navegador: Browser; servidor: S }
  beforeAll(async () => {
    // El navegador, antes: si falta, no queda un servidor en marcha.
    sitio.navegador = await abrirNavegador()
    sitio.servidor = await abrir()
  })
  afterAll(async () => {
    await sitio.navegador?.close()
    sitio.servidor?.cerrar()
  })
  return sitio
}

/** Un móvil de verdad, con memoria propia. */
export async function abrirMovil({ navegador, servidor }: Sitio, ruta: string): Promise<Page> {
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'es-ES',
  })
  onTestFinished(() => contexto.close())
  const movil = await contexto.newPage()
  await movil.goto(ruta)
  return movil
}

export async function entrarEnSala(sitio: Sitio, pin: string, apodo: string): Promise<Page> {
  const movil = await abrirMovil(sitio, `/j/${pin}`)
  await movil.getByLabel('Tu apodo').fill(apodo)
  await movil.getByRole('button', { name: /Entrar/ }).click()
  return movil
}
