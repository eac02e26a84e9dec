/** Lo que espera su vez, por visitante: quien pide mucho de golpe no se pone delante de los demás. */
export class Cola {
  private readonly deCada = new Map<string, (() => void)[]>()

  /** `sigue`: es parte de algo que ya ha esperado su vez, y no la pierde ante lo demás de su visitante. */
  poner(visitante: string, tarea: () => void, sigue = false) {
    const suyas = this.deCada.get(visitante)
    if (suyas && sigue) suyas.unshift(tarea)
    else if (suyas) suyas.push(tarea)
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
