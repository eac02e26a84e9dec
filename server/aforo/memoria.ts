/**
 * Lo que las salas abiertas tienen en la memoria, y de quién es: sus presentaciones y las fotos que les mandan. Si se
 * llenara, se caerían todas.
 */
import { getHeapStatistics } from 'node:v8'

const PARTE_DE_TODOS = 0.7
/**
 * De lo que dejan los demás: cabe la caza de fotos de una sala de cinco mil, toda desde una dirección, y siempre queda
 * sitio para otra. Quien llega por dos redes no lo llena.
 */
const PARTE_DE_UNO = 5 / 7

export class Memoria {
  private readonly deTodos: number
  private readonly deCada = new Map<string, number>()
  private readonly tomado = new WeakMap<object, Map<string, number>>()
  private total = 0

  constructor(bytes = getHeapStatistics().heap_size_limit) {
    this.deTodos = bytes * PARTE_DE_TODOS
  }

  cabe(visitante: string, bytes: number): boolean {
    const suyo = this.de(visitante)
    return suyo + bytes <= (this.deTodos - this.total + suyo) * PARTE_DE_UNO
  }

  /** Hasta que se suelte `que`. */
  tomar(que: object, visitante: string, bytes: number) {
    if (!bytes) return
    const suyo = this.tomado.get(que) ?? new Map<string, number>()
    this.tomado.set(que, suyo.set(visitante, (suyo.get(visitante) ?? 0) + bytes))
    this.sumar(visitante, bytes)
  }

  soltar(que: object) {
    for (const [visitante, bytes] of this.tomado.get(que) ?? []) this.sumar(visitante, -bytes)
    this.tomado.delete(que)
  }

  private de(visitante: string): number {
    return this.deCada.get(visitante) ?? 0
  }

  private sumar(visitante: string, bytes: number) {
    this.total += bytes
    const suyo = this.de(visitante) + bytes
    if (suyo > 0) this.deCada.set(visitante, suyo)
    else this.deCada.delete(visitante)
  }
}
