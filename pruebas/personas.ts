/** Quienes presentan en las pruebas del panel: cada una, con una cuenta gratis recién creada y su navegador. */
import type { Browser } from 'playwright-core'
import { onTestFinished } from 'vitest'

export const ESCRITORIO = { width: 1440, height: 900 }
export const MOVIL = { width: 390, height: 844 }
export const CLAVE = 'una clave larga'

/** Entra una persona con esas presentaciones, en esa página. */
export const entrarEn =
  (sitio: { navegador: Browser; servidor: { base: string } }) =>
  async (quien: string, ruta: string, titulos: string[] = [], viewport = ESCRITORIO) => {
    const { navegador, servidor } = sitio
    const contexto = await navegador.newContext({
      baseURL: servidor.base,
      reducedMotion: 'reduce',
      viewport,
    })
    onTestFinished(() => contexto.close())
    /** Habla con la API con la cuenta de ese navegador. */
    const api = async (metodo: string, ruta: string, data?: object) => {
      const headers = { Origin: servidor.base }
      const r = await contexto.request.fetch(`/api${ruta}`, { method: metodo, data, headers })
      if (!r.ok()) throw new Error(await r.text())
      return r.json()
    }
    const correo = `${quien}@correo.es`
    await api('POST', '/cuenta/registro', {
      nombre: `${quien} Gil`,
      correo,
      contrasena: CLAVE,
      aceptaTerminos: true,
    })
    const ids: string[] = []
    for (const titulo of titulos)
      ids.push((await api('POST', '/presentaciones', { titulo, diapositivas: [] })).id)
    const pagina = await contexto.newPage()
    await pagina.goto(ruta)
    return { contexto, api, pagina, ids, correo }
  }
