/**
 * Reparte el único hilo entre las salas. Sin atasco todo se hace al momento; si se junta mucho, cada sala hace un
 * poco por turno, en su orden, y entre turno y turno se lee lo que llega. Un fallo en una no llega a las demás.
 */
const TURNO_MS = 10

export class Turnos {
  private readonly colas = new Map<string, (() => void)[]>()
  private gastado = 0
  private empieza: number | null = null
  private proximo: NodeJS.Immediate | undefined

  pedir(sala: string, tarea: () => void) {
    const cola = this.colas.get(sala)
    if (cola) cola.push(tarea)
    else if (this.cabe()) this.hacer(tarea)
    else this.colas.set(sala, [tarea])
    this.proximo ??= setImmediate(() => this.seguir())
  }

  private cabe(): boolean {
    const enMarcha = this.empieza === null ? 0 : performance.now() - this.empieza
    return this.gastado + enMarcha < TURNO_MS
  }

  private hacer(tarea: () => void) {
    const esDeFuera = this.empieza === null
    this.empieza ??= performance.now()
    try {
      tarea()
    } catch (e) {
      console.error('[Velmot] Error en una sala:', e)
    }
    if (!esDeFuera) return
    this.gastado += performance.now() - this.empieza
    this.empieza = null
  }

  private seguir() {
    this.proximo = undefined
    this.gastado = 0
    // La sala atendida vuelve a ponerse la última: este recorrido da vueltas hasta acabar o agotar el turno.
    for (const [sala, cola] of this.colas) {
      const tarea = cola.shift()
      this.colas.delete(sala)
      if (cola.length) this.colas.set(sala, cola)
      if (tarea) this.hacer(tarea)
      if (!this.cabe()) break
    }
    if (this.colas.size) this.proximo ??= setImmediate(() => this.seguir())
  }
}
