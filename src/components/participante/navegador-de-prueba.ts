/** Lo justo de un navegador para probar sin él lo que no dibuja. */
import { vi } from 'vitest'

/**
 * Entries are own properties of the object, so `Object.keys` on it lists just the saved keys.
 */
class Almacen {
  [clave: string]: unknown
  getItem(clave: string) {
    // The own-property check keeps a key such as `getItem` from returning the method; a missing
    // key gives null.
    return Object.hasOwn(this, clave) ? this[clave] : null
  }
  setItem(clave: string, valor: string) {
    this[clave] = String(valor)
  }
  removeItem(clave: string) {
    delete this[clave]
  }
}

/** Navegador recién abierto; devuelve su almacén. */
export function abrirNavegador({ idiomas = ['es-ES'], bloqueado = false } = {}) {
  const almacen = new Almacen()
  const clases = new Set<string>()
  const raiz = {
    lang: 'es',
    hasAttribute: () => false,
    classList: {
      toggle: (clase: string, poner: boolean) => (poner ? clases.add(clase) : clases.delete(clase)),
      remove: (...quitadas: string[]) => quitadas.map(c => clases.delete(c)),
    },
  }
  // A real `EventTarget`, so listeners can be added and events dispatched.
  vi.stubGlobal('window', new EventTarget())
  vi.stubGlobal('navigator', { onLine: true, languages: idiomas })
  vi.stubGlobal('document', { documentElement: raiz })
  // When blocked there is no `localStorage`, so calling a method on it throws.
  vi.stubGlobal('localStorage', bloqueado ? undefined : almacen)
  return { almacen, clases, raiz }
}
