/** Las de un visitante. Sacar la primera de una lista larga la movería entera: las que salen van del revés. */
interface Tareas {
  entran: (() => void)[]
  salen: (() => void)[]
}

/** Lo que espera su vez, por visitante: quien pide mucho de golpe no se pone delante de los demás. */
export class Cola {
  private readonly deCada = new Map<string, Tareas>()

  /** `sigue`: es parte de algo que ya ha esperado su vez, y no la pierde ante lo demás de su visitante. */
  poner(visitante: string, tarea: () => void, sigue = false) {
    const suyas = this.deCada.get(visitante) ?? { entran: [], salen: [] }
    this.deCada.set(visitante, suyas)
    if (sigue) suyas.salen.push(tarea)
    else suyas.entran.push(tarea)
  }

  get vacia(): boolean {
    return this.deCada.size === 0
  }

  /** Hace lo siguiente, y su visitante pasa a ser el último. Devuelve si quedaba algo. */
  seguir(): boolean {
    for (const [visitante, suyas] of this.deCada) {
      if (!suyas.salen.length) [suyas.salen, suyas.entran] = [suyas.entran.reverse(), []]
      const tarea = suyas.salen.pop()
      this.deCada.delete(visitante)
      if (suyas.salen.length || suyas.entran.length) this.deCada.set(visitante, suyas)
      tarea?.()
      return true
    }
    return false
  }
}
