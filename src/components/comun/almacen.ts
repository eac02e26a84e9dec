/** Lo que este navegador recuerda. Si no deja guardar, todo sigue igual, sin recordar. */

export type Almacen = 'localStorage' | 'sessionStorage'

export function leer(clave: string, almacen: Almacen = 'localStorage'): string | null {
  try {
    return globalThis[almacen].getItem(clave)
  } catch {
    return null // Bloqueado por el navegador: como si no hubiera nada.
  }
}

/** Sin valor, lo olvida. */
export function escribir(clave: string, valor?: string | null, almacen: Almacen = 'localStorage') {
  try {
    if (valor) globalThis[almacen].setItem(clave, valor)
    else globalThis[almacen].removeItem(clave)
  } catch {
    // Bloqueado o lleno.
  }
}
