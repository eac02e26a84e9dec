/** Lo que la página no trae consigo y pide con `import()`: un idioma, una forma de responder poco usada. */
import { llamarApi } from './api'

const ENTRE_INTENTOS_MS = 1000

/**
 * Insiste mientras no haya red. Si la hay y el archivo no está, el servidor se ha puesto al día: la página se recarga,
 * que ella sola vuelve a su sala. Falla si tampoco así llega.
 */
export async function traer<T>(importar: () => Promise<T>): Promise<T> {
  for (let intento = 1; ; intento++)
    try {
      return await importar()
    } catch (e) {
      await new Promise(sigue => setTimeout(sigue, ENTRE_INTENTOS_MS))
      const hayServidor = intento > 1 && (await llamarApi('/salud').catch(() => false))
      if (hayServidor && !recargarUnaVez()) throw e
    }
}

/** Una por cada versión de la página. Se apunta en el historial, que queda aunque el almacén esté bloqueado. */
function recargarUnaVez(): boolean {
  const version = document.scripts[0]?.src ?? ''
  if (history.state?.[version]) return false
  history.replaceState({ ...history.state, [version]: true }, '')
  location.reload()
  return true
}
