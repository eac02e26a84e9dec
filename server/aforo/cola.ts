/** Lo que espera su vez, por visitante: quien pide mucho de golpe no se pone delante de los demás. */
export class Cola {
  private readonly deCada = new Map<string, (() => void)[]>()

  poner(visitante: string, tarea: () => void) {
    const suyas = this.deCada.get(visitante)
    if (suyas) suyas.push(tarea)
    else this.deCada.set(visitante, [tarea])
  }

  get vacia(): boolean {
    return this.deCada.size === 0
  }

  /** Hace lo siguiente, y su visitante pasa a ser el último. Devuelve si quedaba algo. */
  seguir(): boolean {
    for (const [visitante, suyas] of this.deCada) {
      const tarea = suyas.shift()
      this.deCada.delete(visitante)
      if (suyas.length) this.deCada.set(visitante, suyas)
      tarea?.()
      return true
    }
    return false
  }
}
