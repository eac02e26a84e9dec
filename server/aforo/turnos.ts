/**
 * Reparte el único hilo. Sin atasco todo se hace al momento. Si lo hay, se va por turnos: cada sala, en su orden, y
 * primero la de quien menos ha gastado; entre turno y turno se lee lo que llega. Lo que se pide por HTTP va detrás de todas.
 * Un fallo en una no pasa de ella.
 */
import { Cola } from './cola'

const TURNO_MS = 10
const TURNO_CORTO_MS = 1

class Turnos {
  private readonly colas = new Map<string, { de: string; tareas: (() => void)[] }>()
  /** Lo gastado en este turno. */
  private total = 0
  /** Lo que lleva gastado cada cual en este atasco. Quien llega de nuevas empieza por donde va quien menos. */
  private readonly gastos = new Map<string, number>()
  private suelo = 0
  private empieza: number | null = null
  private readonly visitas = new Cola()
  private llegan = false
  private descansoVisitas: NodeJS.Timeout | undefined
  private proximo: NodeJS.Immediate | undefined

  /** `de`: a cuenta de quién va. Quien abre cien salas no tiene cien turnos. */
  pedir(sala: string, tarea: () => void, de = sala) {
    const cola = this.colas.get(sala)
    if (cola) cola.tareas.push(tarea)
    else if (this.queda()) this.hacer(de, tarea)
    else this.colas.set(sala, { de, tareas: [tarea] })
    this.pedirTurno()
  }

  /** Nunca al momento: un trabajo largo no empieza mientras se lee lo que piden las salas. */
  visitar(visitante: string, tarea: () => void, sigue = false) {
    this.visitas.poner(visitante, () => intentar(tarea), sigue)
    this.pedirTurno()
  }

  /** De las conexiones que llegan se acepta una por vuelta: mientras sigan llegando, las vueltas son cortas. */
  llegaConexion() {
    this.llegan = true
  }

  private queda(): boolean {
    const enMarcha = this.empieza === null ? 0 : performance.now() - this.empieza
    return this.total + enMarcha < TURNO_MS
  }

  private gastado(de: string): number {
    return Math.max(this.gastos.get(de) ?? 0, this.suelo)
  }

  private hacer(de: string, tarea: () => void) {
    const esDeFuera = this.empieza === null
    this.empieza ??= performance.now()
    intentar(tarea)
    if (!esDeFuera) return
    const gasto = performance.now() - this.empieza
    this.total += gasto
    this.gastos.set(de, this.gastado(de) + gasto)
    this.empieza = null
  }

  private pedirTurno() {
    this.proximo ??= setImmediate(() => this.seguir())
  }

  private seguir() {
    this.proximo = undefined
    if (!this.colas.size && this.queda()) {
      this.gastos.clear()
      this.suelo = 0
    }
    this.total = 0
    while (this.colas.size && this.queda()) this.atenderSala()
    if (!this.descansoVisitas) this.atenderVisitas()
    if (this.colas.size) this.pedirTurno()
  }

  private atenderSala() {
    const [sala, cola] = [...this.colas].reduce((a, b) =>
      this.gastado(b[1].de) < this.gastado(a[1].de) ? b : a,
    )
    const tarea = cola.tareas.shift()
    // Si queda algo suyo, a igual gasto va detrás de las demás.
    this.colas.delete(sala)
    if (cola.tareas.length) this.colas.set(sala, cola)
    this.suelo = this.gastado(cola.de)
    if (tarea) this.hacer(cola.de, tarea)
  }

  /** Lo que pasa de un turno descansa otro tanto: así lo más largo deja a las salas la mitad del hilo. */
  private atenderVisitas() {
    const hasta = performance.now() + (this.llegan ? TURNO_CORTO_MS : TURNO_MS)
    this.llegan = false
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
