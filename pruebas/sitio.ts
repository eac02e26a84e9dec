/** El servidor construido y un navegador de verdad: los comparten todas las pruebas de un archivo. */
import type { Browser } from 'playwright-core'
import { afterAll, beforeAll } from 'vitest'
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
