/** Lo que pesa; lo que comparten muchas pesa una vez. */
export interface Peso {
  readonly byteLength: number
}

interface Suyo<C> {
  readonly quien: string
  bytes: number
  /** Desde la que más tiempo lleva sin moverse. */
  readonly deCada: Map<C, Peso>
  readonly veces: Map<Peso, number>
}

/**
 * Lo que cada visitante tiene en la memoria a medio llegar o a medio salir. Si es demasiado, se corta lo que lleva más tiempo
 * sin moverse: quien manda o recoge de verdad acaba pronto.
 */
export class Retenido<C extends object> {
  private readonly deQuien = new Map<string, Suyo<C>>()
  private readonly entre = new Map<C, Suyo<C>>()
  private readonly maximo: number
  private readonly cortar: (una: C) => void

  constructor(maximo: number, cortar: (una: C) => void) {
    this.maximo = maximo
    this.cortar = cortar
  }

  tiene(una: C): boolean {
    return this.entre.has(una)
  }

  /** En lugar de lo que pesaba. */
  poner(quien: string, una: C, peso: Peso) {
    this.quitar(una)
    const suyo = this.deQuien.get(quien) ?? { quien, bytes: 0, deCada: new Map(), veces: new Map() }
    this.deQuien.set(quien, suyo)
    this.entre.set(una, suyo)
    suyo.deCada.set(una, peso)
    const veces = suyo.veces.get(peso) ?? 0
    suyo.veces.set(peso, veces + 1)
    if (!veces) suyo.bytes += peso.byteLength
    for (const vieja of suyo.deCada.keys()) {
      if (suyo.bytes <= this.maximo) break
      this.quitar(vieja)
      this.cortar(vieja)
    }
  }

  quitar(una: C) {
    const suyo = this.entre.get(una)
    const peso = suyo?.deCada.get(una)
    if (!suyo || !peso) return
    this.entre.delete(una)
    suyo.deCada.delete(una)
    if (!suyo.deCada.size) this.deQuien.delete(suyo.quien)
    const veces = (suyo.veces.get(peso) ?? 0) - 1
    if (veces > 0) return void suyo.veces.set(peso, veces)
    suyo.veces.delete(peso)
    suyo.bytes -= peso.byteLength
  }
}
