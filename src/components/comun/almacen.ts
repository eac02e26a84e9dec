/** Lo que este navegador recuerda. Si no deja guardar, todo sigue igual, sin recordar. */
import { esRegistro, type Registro } from '#shared/textos'

export type Almacen = 'localStorage' | 'sessionStorage'

export function leer(clave: string, almacen: Almacen = 'localStorage'): string | null {
  try {
    return globalThis[almacen].getItem(clave)
  } catch {
    return null // Bloqueado por el navegador: como si no hubiera nada.
  }
}

/** El objeto guardado como JSON; con un texto roto o de otra forma, null. */
export function leerRegistro(clave: string): Registro | null {
  try {
    const valor: unknown = JSON.parse(leer(clave) ?? 'null')
    return esRegistro(valor) ? valor : null
  } catch {
    return null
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

/** Todo lo que este navegador recuerda, por su clave. */
export function claves(): string[] {
  try {
    return Object.keys(localStorage)
  } catch {
    return []
  }
}
