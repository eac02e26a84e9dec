/** Lo que se hace con la lista de diapositivas. Cada cosa da la lista nueva y cuál queda elegida. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { duplicarDiapositivas, nuevaDiapositiva, nuevoId } from '@/components/comun/diapos'

export interface CambioLista {
  lista: Diapositiva[]
  elegida: string | null
}

export function mover(lista: Diapositiva[], id: string, a: number): CambioLista {
  const otras = lista.filter(d => d.id !== id)
  const d = lista.find(d => d.id === id)
  if (d) otras.splice(a, 0, d)
  return { lista: otras, elegida: id }
}

/** Nadie sigue enlazado a la que ya no está. */
export function sinEnlacesRotos(lista: Diapositiva[]): Diapositiva[] {
  const ids = new Set(lista.map(d => d.id))
  return lista.map(d => {
    const { vinculadaA, ...suelta } = d
    return vinculadaA && !ids.has(vinculadaA) ? (suelta as Diapositiva) : d
  })
}

/** Queda elegida la que ocupa su sitio. */
export function borrar(lista: Diapositiva[], id: string): CambioLista {
  const i = lista.findIndex(d => d.id === id)
  const otras = sinEnlacesRotos(lista.filter(d => d.id !== id))
  return { lista: otras, elegida: (otras[i] ?? otras.at(-1))?.id ?? null }
}

export function duplicar(lista: Diapositiva[], id: string): CambioLista {
  const i = lista.findIndex(d => d.id === id)
  const original = lista[i]
  const [copia] = original ? duplicarDiapositivas([original]) : []
  if (!original || !copia) return { lista, elegida: id }
  // Suelta, se perdería con qué se compara: la copia se compara con lo mismo.
  const { vinculadaA } = original
  return {
    lista: lista.toSpliced(i + 1, 0, { ...copia, ...(vinculadaA && { vinculadaA }) }),
    elegida: copia.id,
  }
}

/** La otra versión se queda en su sitio; la de aquí, en una copia detrás. */
export function quedarseConLasDos(lista: Diapositiva[], otra: Diapositiva): CambioLista {
  const conCopia = duplicar(lista, otra.id)
  return { ...conCopia, lista: conCopia.lista.map(d => (d.id === otra.id ? otra : d)) }
}

/** Detrás de la elegida; sin ninguna, al final. */
export function insertar(lista: Diapositiva[], d: Diapositiva, tras: string | null): CambioLista {
  const i = lista.findIndex(x => x.id === tras)
  return { lista: lista.toSpliced(i < 0 ? lista.length : i + 1, 0, d), elegida: d.id }
}

/** Varias de golpe, al final. Una presentación por estrenar las recibe en lugar de su diapositiva vacía. */
export function anadirVarias(lista: Diapositiva[], nuevas: Diapositiva[]): CambioLista {
  const sinEstrenar = lista.length === 1 && !lista[0]?.titulo.trim()
  const base = sinEstrenar ? [] : lista
  const ids = new Set(base.map(d => d.id))
  const propias = nuevas.map(d => (ids.has(d.id) ? { ...d, id: nuevoId('d') } : d))
  return { lista: [...base, ...propias], elegida: propias[0]?.id ?? lista[0]?.id ?? null }
}

/** Si al borrarla se perdería algo escrito o elegido. */
export function tieneContenido(
  d: Diapositiva,
  { tipo, ajustes }: Pick<Presentacion, 'tipo' | 'ajustes'>,
): boolean {
  // Se mira con cada tecla: casi siempre basta esto, sin leer las fotos.
  if (d.titulo || d.imagen) return true
  const sinIds = (x: Diapositiva) =>
    JSON.stringify(x, (clave, valor) => (clave === 'id' || clave === 'codigo' ? undefined : valor))
  return sinIds(d) !== sinIds(nuevaDiapositiva(d.tipo, tipo, ambienteDe({ ajustes })))
}
