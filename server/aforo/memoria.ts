/**
 * Lo que las salas abiertas tienen en la memoria, y de quién es: sus presentaciones y las fotos que les mandan. Si se
 * llenara, se caerían todas.
 */
import { getHeapStatistics } from 'node:v8'

const PARTE_DE_TODOS = 0.7
const CON_LO_PEQUENO = 0.8
/**
 * De lo que dejan los demás: cabe la caza de fotos de una sala de cinco mil, toda desde una dirección, y siempre queda
 * sitio para otra. Quien llega por dos redes no lo llena.
 */
const PARTE_DE_UNO = 5 / 7
/** Lo que pesan las presentaciones de quien abre muchas salas, con cuenta o sin ella. */
const PARTE_DE_QUIEN_ABRE = 0.1

/** A cuenta de quién va: de la dirección de donde llega y, si es una sala, también de quien la abre. */
export interface Deudor {
  visitante: string
  abre?: string
}

export class Memoria {
  private readonly bytes: number
  private readonly desde = new Map<string, number>()
  private readonly abierto = new Map<string, number>()
  private readonly tomado = new WeakMap<object, [Deudor, number][]>()
  private total = 0

  constructor(bytes = getHeapStatistics().heap_size_limit) {
    this.bytes = bytes
  }

  cabe(visitante: string, bytes: number, parteDeTodos = PARTE_DE_TODOS): boolean {
    const suyo = this.desde.get(visitante) ?? 0
    return suyo + bytes <= (this.bytes * parteDeTodos - this.total + suyo) * PARTE_DE_UNO
  }

  /** Una respuesta, una nota: solo espera quien más tiene, y cuando ya no queda casi nada. */
  cabeLoPequeno(visitante: string, bytes: number): boolean {
    return this.total + bytes <= this.bytes * PARTE_DE_TODOS || this.cabe(visitante, bytes, CON_LO_PEQUENO)
  }

  cabeSalaDe(abre: string, bytes: number): boolean {
    return (this.abierto.get(abre) ?? 0) + bytes <= this.bytes * PARTE_DE_QUIEN_ABRE
  }

  /** Hasta que se suelte `que`. */
  tomar(que: object, deudor: Deudor, bytes: number) {
    if (!bytes) return
    const suyo = this.tomado.get(que) ?? []
    this.tomado.set(que, suyo)
    const ultimo = suyo.at(-1)
    // De una sala llegan cien mil respuestas, casi siempre de la misma dirección.
    if (ultimo?.[0].visitante === deudor.visitante && ultimo[0].abre === deudor.abre) ultimo[1] += bytes
    else suyo.push([deudor, bytes])
    this.sumar(deudor, bytes)
  }

  soltar(que: object) {
    for (const [deudor, bytes] of this.tomado.get(que) ?? []) this.sumar(deudor, -bytes)
    this.tomado.delete(que)
  }

  private sumar({ visitante, abre }: Deudor, bytes: number) {
    this.total += bytes
    anotar(this.desde, visitante, bytes)
    if (abre !== undefined) anotar(this.abierto, abre, bytes)
  }
}

function anotar(cuentas: Map<string, number>, quien: string, bytes: number) {
  const suyo = (cuentas.get(quien) ?? 0) + bytes
  if (suyo > 0) cuentas.set(quien, suyo)
  else cuentas.delete(quien)
}
