/** Unas pantallas de una sala que esperan su vista: cuándo les toca y por cuál va el reparto. */

/** A cualquiera, a quienes la esperaban desde antes, o a quienes no pueden esperar. */
export type Clase = 'general' | 'atrasadas' | 'urgente'

/** Entre dos pasos se lee lo que llega y puede ir otra sala. */
export const PASO_MS = 10
/** Cuántas veces lo que costó descansa un reparto: lo que pase mientras tanto va junto en el siguiente. */
const DESCANSO = 9
/** Pero nadie espera más que esto, o que lo que costó. */
const MAX_DESCANSO_MS = 1000

export class Reparto {
  readonly clase: Clase
  private readonly empezar: (apuntadas: string[]) => Iterable<string>
  private readonly apuntadas = new Set<string>()
  private pedido = false
  private conPrisa = false
  /** Cuándo acabó la última vuelta y cuánto descansa de ella. */
  private acabada = 0
  private cansancio = 0
  private vuelta: Iterator<string> | null = null
  /** Lo que lleva costado esta vuelta. */
  private coste = 0

  /** `empezar` dice quiénes van en cada vuelta; si no, las que se hayan apuntado. */
  constructor(clase: Clase, empezar: (apuntadas: string[]) => Iterable<string> = ids => ids) {
    this.clase = clase
    this.empezar = empezar
  }

  pedir(...ids: string[]) {
    this.pedido = true
    for (const id of ids) this.apuntadas.add(id)
  }
  /** La próxima vuelta no puede tardar. */
  apurar() {
    this.conPrisa = true
  }
  /** Si la sala ha pasado a otra cosa o quien presenta ha pedido algo, descansa solo lo que costó. */
  private get desde(): number {
    const { acabada, cansancio } = this
    const largo = Math.min(cansancio * DESCANSO, Math.max(cansancio, MAX_DESCANSO_MS))
    return acabada + (this.conPrisa ? cansancio : largo)
  }
  /** Puede empezar una vuelta ahora mismo. */
  get libre(): boolean {
    return !this.vuelta && this.desde <= performance.now()
  }
  /** Desde cuándo le toca; si nadie espera, nunca. */
  get toca(): number {
    if (this.vuelta) return 0
    return this.pedido ? this.desde : Number.POSITIVE_INFINITY
  }

  /** Da un paso con `dar`, que dice si ha llegado al final. En una sala pequeña no se descansa de lo que no cuesta. */
  avanzar(dar: (ids: Iterator<string>) => boolean, salaGrande: boolean) {
    const empieza = performance.now()
    if (!this.vuelta) {
      const apuntadas = [...this.apuntadas]
      this.apuntadas.clear()
      this.pedido = false
      this.conPrisa = false
      this.vuelta = this.empezar(apuntadas)[Symbol.iterator]()
    }
    const acabada = dar(this.vuelta)
    const ahora = performance.now()
    this.coste += ahora - empieza
    if (!acabada) return
    this.vuelta = null
    const descansa = this.clase !== 'urgente' && (salaGrande || this.coste > PASO_MS)
    this.acabada = ahora
    this.cansancio = descansa ? this.coste : 0
    this.coste = 0
  }
}
