/**
 * Reparte el único hilo. Sin atasco todo se hace al momento; si una sala pide mucho de golpe, va por turnos, en su
 * orden, y entre turno y turno se lee lo que llega y siguen las demás. Lo que se pide por HTTP va detrás de todas. Un
 * fallo en una no pasa de ella.
 */
import { Cola } from './cola'

const TURNO_MS = 10
/** Con el turno agotado, esto lo tiene cada sala igualmente: así una tranquila no espera por una que no lo es. */
const MINIMO_MS = 1

class Turnos {
  private readonly colas = new Map<string, (() => void)[]>()
  /** Lo gastado en este turno: en total y cada sala. */
  private total = 0
  private readonly gastos = new Map<string, number>()
  private empieza: number | null = null
  private readonly visitas = new Cola()
  private descansoVisitas: NodeJS.Timeout | undefined
  private proximo: NodeJS.Immediate | undefined

  pedir(sala: string, tarea: () => void) {
    const cola = this.colas.get(sala)
    if (cola) cola.push(tarea)
    else if (this.queda() || this.leDebe(sala)) this.hacer(sala, tarea)
    else this.colas.set(sala, [tarea])
    this.pedirTurno()
  }

  /** Nunca al momento: un trabajo largo no empieza mientras se lee lo que piden las salas. */
  visitar(visitante: string, tarea: () => void) {
    this.visitas.poner(visitante, () => intentar(tarea))
    this.pedirTurno()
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
    intentar(tarea)
    if (!esDeFuera) return
    const gasto = performance.now() - this.empieza
    this.total += gasto
    this.gastos.set(sala, (this.gastos.get(sala) ?? 0) + gasto)
    this.empieza = null
  }

  private pedirTurno() {
    this.proximo ??= setImmediate(() => this.seguir())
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
    if (!this.descansoVisitas) this.atenderVisitas()
    if (this.colas.size) this.pedirTurno()
  }

  /** Lo que pasa de un turno descansa otro tanto: así lo más largo deja a las salas la mitad del hilo. */
  private atenderVisitas() {
    const hasta = performance.now() + TURNO_MS
    while (performance.now() < hasta && this.visitas.seguir());
    const exceso = performance.now() - hasta
    if (exceso > 1)
      this.descansoVisitas = setTimeout(() => {
        this.descansoVisitas = undefined
        this.pedirTurno()
      }, exceso).unref()
    else if (!this.visitas.vacia) this.pedirTurno()
  }
}

function intentar(tarea: () => void) {
  try {
    tarea()
  } catch (e) {
    console.error('[Velmot] Error en una sala:', e)
  }
}

/** Uno solo: el hilo también es uno. */
export const turnos = new Turnos()
