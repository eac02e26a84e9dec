/** Lo que se ha ido cambiando, paso a paso, para poder volver atrás y otra vez adelante. */
import type { Presentacion } from '#shared/presentaciones'

export type Hoja = 'diapositiva' | 'aspecto' | 'ajustes'
/** También lo que se ve: al volver a un paso se vuelve a donde se dio. */
export interface Estado {
  presentacion: Presentacion
  elegida: string | null
  hoja: Hoja
}
interface Paso {
  antes: Estado
  despues: Estado
  /** El único valor que cambia, si es uno solo. */
  valor: string | null
  cuando: number
}
export interface Historia {
  ahora: Estado
  hechos: Paso[]
  deshechos: Paso[]
}

const MAX_PASOS = 100
/** Lo que se teclea sin pararse más que esto es un solo paso. */
const SEGUIDO_MS = 1000

export const empezar = (ahora: Estado): Historia => ({ ahora, hechos: [], deshechos: [] })

export function anotar(h: Historia, despues: Estado, cuando = Date.now()): Historia {
  const valor = diferencia(h.ahora.presentacion, despues.presentacion)
  if (valor === '') return { ...h, ahora: despues }
  const ultimo = h.hechos.at(-1)
  const sigue = valor !== null && ultimo?.valor === valor && cuando - ultimo.cuando < SEGUIDO_MS
  const antes = sigue ? ultimo.antes : h.ahora
  const previos = sigue ? h.hechos.slice(0, -1) : h.hechos.slice(1 - MAX_PASOS)
  return { ahora: despues, hechos: [...previos, { antes, despues, valor, cuando }], deshechos: [] }
}

export function deshacer(h: Historia): Historia {
  const paso = h.hechos.at(-1)
  if (!paso) return h
  return { ahora: paso.antes, hechos: h.hechos.slice(0, -1), deshechos: [...h.deshechos, paso] }
}

export function rehacer(h: Historia): Historia {
  const paso = h.deshechos.at(-1)
  if (!paso) return h
  return { ahora: paso.despues, hechos: [...h.hechos, paso], deshechos: h.deshechos.slice(0, -1) }
}

/** Lo que no se deshace, porque no lo ha cambiado quien edita, vale también para lo de antes. */
export function enTodas(h: Historia, que: (p: Presentacion) => Presentacion): Historia {
  const con = (e: Estado) => ({ ...e, presentacion: que(e.presentacion) })
  const enPaso = (p: Paso) => ({ ...p, antes: con(p.antes), despues: con(p.despues) })
  return { ahora: con(h.ahora), hechos: h.hechos.map(enPaso), deshechos: h.deshechos.map(enPaso) }
}

/** Dónde está el único valor que separa `a` de `b`; vacío si no los separa nada, null si los separa más de uno. */
function diferencia(a: unknown, b: unknown, ruta = ''): string | null {
  if (a === b) return ''
  if (!a || !b || typeof a !== 'object' || typeof b !== 'object') return ruta
  const [antes, despues] = [a as Record<string, unknown>, b as Record<string, unknown>]
  let una = ''
  for (const clave of Object.keys({ ...antes, ...despues })) {
    if (clave === 'actualizadaEn') continue
    const otra = diferencia(antes[clave], despues[clave], `${ruta}/${clave}`)
    if (otra === null || (otra && una)) return null
    una ||= otra
  }
  return una
}
