import { pausa } from './pausas'

/** Para lo que necesita la lista entera: se lee fila a fila, y entre una y otra pasan las salas. */
export async function juntar<T>(filas: Iterable<T>): Promise<T[]> {
  const lista = []
  for (const fila of filas) {
    lista.push(fila)
    await pausa()
  }
  return lista
}
