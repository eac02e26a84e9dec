/** Lo que la página no trae consigo y pide con `import()`: un idioma, una forma de responder poco usada. */
import { llamarApi } from './api'

const ENTRE_INTENTOS_MS = 1000

/**
 * Insiste hasta que llega. Si hay servidor y el archivo no está, es que el servidor se ha puesto al día: la página se
 * recarga, que ella sola vuelve a su sala.
 */
export async function traer<T>(importar: () => Promise<T>): Promise<T> {
  for (let fallos = 1; ; fallos++)
    try {
      return await importar()
    } catch {
      const hayServidor = fallos > 1 && (await llamarApi('/salud').catch(() => null))
      if (hayServidor) recargarUnaVez()
      await new Promise(sigue => setTimeout(sigue, ENTRE_INTENTOS_MS))
    }
}

/** Una por cada versión de la página. Se apunta en el historial, que queda aunque el almacén esté bloqueado. */
function recargarUnaVez() {
  const version = document.scripts[0]?.src ?? ''
  if (history.state?.[version]) return
  history.replaceState({ ...history.state, [version]: true }, '')
  location.reload()
}
