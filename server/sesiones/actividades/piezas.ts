/** Las notas o fotos de una actividad, en orden de llegada, y quién ha votado cuál. */

/** No se cambia: se pone otra en su sitio. */
export interface Pieza {
  readonly autorId: string
  /** Lo que se enseña de ella. */
  readonly vista: { readonly id: string; readonly votos?: number }
}

export class Piezas<P extends Pieza> {
  private readonly porId = new Map<string, P>()
  private readonly deCada = new Map<string, Set<string>>()
  private readonly votadas = new Map<string, Set<string>>()

  ver(id: string): P | undefined {
    return this.porId.get(id)
  }
  [Symbol.iterator](): Iterator<P> {
    return this.porId.values()
  }
  todas(): P[] {
    return [...this]
  }
  alguna(vale: (pieza: P) => boolean): boolean {
    for (const pieza of this.porId.values()) if (vale(pieza)) return true
    return false
  }
  /** Las que ha puesto una persona. */
  de(participanteId: string): P[] {
    return [...(this.deCada.get(participanteId) ?? [])].flatMap(id => this.porId.get(id) ?? [])
  }
  votadasPor(participanteId: string): ReadonlySet<string> {
    return this.votadas.get(participanteId) ?? new Set()
  }
  autoresDe(ids: Iterable<string>): Set<string> {
    return new Set([...ids].flatMap(id => this.porId.get(id)?.autorId ?? []))
  }
  /** Las marcas de una persona sobre las entradas de la sala. */
  marcasDe(participanteId: string): Record<string, object> {
    const marcas: Record<string, object> = {}
    for (const id of this.deCada.get(participanteId) ?? []) marcas[id] = { mia: true }
    for (const id of this.votadas.get(participanteId) ?? []) marcas[id] = { votadaPorMi: true }
    return marcas
  }

  poner(pieza: P) {
    const { autorId, vista } = pieza
    this.porId.set(vista.id, pieza)
    const suyas = this.deCada.get(autorId) ?? new Set()
    this.deCada.set(autorId, suyas.add(vista.id))
  }

  /** Da su voto a esa pieza o, si ya lo tenía, se lo quita. */
  votar(participanteId: string, id: string) {
    const pieza = this.porId.get(id)
    if (!pieza) return
    const suyas = this.votadas.get(participanteId) ?? new Set()
    this.votadas.set(participanteId, suyas)
    const cambio = suyas.delete(id) ? -1 : 1
    if (cambio === 1) suyas.add(id)
    this.poner({ ...pieza, vista: { ...pieza.vista, votos: (pieza.vista.votos ?? 0) + cambio } })
  }
  /** Vota varias y llama a `guardar`. Un voto es su propio contrario: si falla, todo queda como estaba. */
  votarTodas(participanteId: string, ids: Iterable<string>, guardar: () => void) {
    const votar = () => {
      for (const id of ids) this.votar(participanteId, id)
    }
    votar()
    try {
      guardar()
    } catch (e) {
      votar()
      throw e
    }
  }
  quitarVotos(id: string) {
    for (const [participanteId, suyas] of this.votadas) if (suyas.has(id)) this.votar(participanteId, id)
  }

  /** Con lo que puso y lo que votó. */
  quitarPersona(participanteId: string) {
    for (const id of [...this.votadasPor(participanteId)]) this.votar(participanteId, id)
    for (const id of this.deCada.get(participanteId) ?? []) {
      this.quitarVotos(id)
      this.porId.delete(id)
    }
    this.deCada.delete(participanteId)
  }
}
