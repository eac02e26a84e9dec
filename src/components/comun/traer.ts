/** Lo que la página no trae consigo y pide con `import()`: un idioma, una forma de responder poco usada. */
import { llamarApi } from './api'

const ENTRE_INTENTOS_MS = 1000

/** Quienes esperan conexión para enviar una respuesta: con la página recargada ya no saldría. */
export const sinEnviar = new Set<object>()

/**
 * Insiste mientras no haya red. Si el archivo no llega aunque el servidor conteste antes y después de pedirlo, es que se
 * ha puesto al día: la página se recarga, que ella sola vuelve a su sala. Falla si tampoco así llega.
 */
export async function traer<T>(importar: () => Promise<T>): Promise<T> {
  for (let contestaba = false; ; )
    try {
      return await importar()
    } catch (e) {
      await new Promise(sigue => setTimeout(sigue, ENTRE_INTENTOS_MS))
      const contesta = await llamarApi('/salud').then(
        () => true,
        () => false,
      )
      if (contestaba && contesta && !recargarUnaVez()) throw e
      contestaba = contesta
    }
}

const hayTextoEmpezado = () =>
  [...document.querySelectorAll<HTMLInputElement>(':read-write')].some(campo => campo.value)

/**
 * Una por cada versión de la página, y cuando no se pierda nada. Se apunta en el historial, que queda aunque el almacén
 * esté bloqueado.
 */
function recargarUnaVez(): boolean {
  const version = document.scripts[0]?.src ?? ''
  if (history.state?.[version]) return false
  if (sinEnviar.size || hayTextoEmpezado()) return true
  history.replaceState({ ...history.state, [version]: true }, '')
  location.reload()
  return true
}
