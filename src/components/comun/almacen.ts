/** Lo que este navegador recuerda. Si no deja guardar, todo sigue igual, sin recordar. */

export type Almacen = 'localStorage' | 'sessionStorage'

export function leerGuardado(clave: string, almacen: Almacen = 'localStorage'): string | null {
  try {
    return window[almacen].getItem(clave)
  } catch {
    return null
  }
}

export function guardar(clave: string, valor: string | null, almacen: Almacen = 'localStorage') {
  try {
    if (valor === null) window[almacen].removeItem(clave)
    else window[almacen].setItem(clave, valor)
  } catch {
    // Bloqueado o lleno.
  }
}
