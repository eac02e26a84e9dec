/**
 * Reparte el único hilo entre las salas. Sin atasco todo se hace al momento; si una pide mucho de golpe, va por
 * turnos, en su orden, y entre turno y turno se lee lo que llega y siguen las demás. Un fallo en una no pasa de ella.
 */
const TURNO_MS = 10
/** Con el turno agotado, esto lo tiene cada sala igualmente: así una tranquila no espera por una que no lo es. */
const MINIMO_MS = 1

class Turnos {
  private readonly colas = new Map<string, (() => void)[]>()
  /** Lo gastado en este turno: en total y cada sala. */
  private total = 0
  private readonly gastos = new Map<string, number>()
  private empieza: number | null = null
  private proximo: NodeJS.Immediate | undefined

  pedir(sala: string, tarea: () => void) {
    const cola = this.colas.get(sala)
    if (cola) cola.push(tarea)
    else if (this.queda() || this.leDebe(sala)) this.hacer(sala, tarea)
    else this.colas.set(sala, [tarea])
    this.proximo ??= setImmediate(() => this.seguir())
  }

  private queda(): boolean {
    const enMarcha = this.empieza === null ? 0 : performance.now() - this.empieza
    return this.total + enMarcha < TURNO_MS
  }

  private leDebe(sala: string): boolean {
    return this.empieza === null && (this.gastos.get(sala) ?? 0) < MINIMO_MS
  }

  private hacer(sala: string, tarea: () => void) {
    const esDeFuera = this.empieza === null
    this.empieza ??= performance.now()
    try {
      tarea()
    } catch (e) {
      console.error('[Velmot] Error en una sala:', e)
    }
    if (!esDeFuera) return
    const gasto = performance.now() - this.empieza
    this.total += gasto
    this.gastos.set(sala, (this.gastos.get(sala) ?? 0) + gasto)
    this.empieza = null
  }

  private seguir() {
    this.proximo = undefined
    this.total = 0
    this.gastos.clear()
    // La sala atendida vuelve a ponerse la última: este recorrido da vueltas hasta acabar o agotar el turno.
    for (const [sala, cola] of this.colas) {
      const tarea = cola.shift()
      this.colas.delete(sala)
      if (cola.length) this.colas.set(sala, cola)
      if (tarea) this.hacer(sala, tarea)
      if (!this.queda()) break
    }
    if (this.colas.size) this.proximo ??= setImmediate(() => this.seguir())
  }
}

/** Uno solo: el hilo también es uno. */
export const turnos = new Turnos()
