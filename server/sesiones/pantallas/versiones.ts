/** Las versiones de una vista: lo que se hace una vez y les llega igual a muchas pantallas. */
import { isDeepStrictEqual } from 'node:util'
import { type Cambio, cambios } from '#shared/cambios'

/** Lo que cierra un mensaje detrás de su último campo. */
export const FIN = '}]'
const escribir = (x: unknown) => Buffer.from(JSON.stringify(x) + FIN)

/** Una vista como la reciben nuestras páginas: sin las imágenes, las personas ni las notas que no enseñan. */
export class Version<T> {
  readonly n: number
  readonly vista: T
  private texto: Buffer | undefined
  /** El cambio hasta esta desde cada una que alguna pantalla tiene aún. */
  private readonly desde = new WeakMap<Version<T>, { cambio: Cambio | undefined; escrito?: Buffer }>()

  constructor(n: number, vista: T) {
    this.n = n
    this.vista = vista
  }

  /** Como va en los mensajes: entran muchos con la misma, y puede pesar. */
  get escrita(): Buffer {
    this.texto ??= escribir(this.vista)
    return this.texto
  }
  cambioDesde(vieja: Version<T>): Cambio | undefined {
    return this.hechoDesde(vieja).cambio
  }
  /** También como va en los mensajes. */
  escritoDesde(vieja: Version<T>): Buffer {
    const hecho = this.hechoDesde(vieja)
    hecho.escrito ??= escribir(hecho.cambio ?? { c: {} })
    return hecho.escrito
  }
  private hechoDesde(vieja: Version<T>) {
    const hecho = this.desde.get(vieja) ?? { cambio: cambios(vieja.vista, this.vista) }
    this.desde.set(vieja, hecho)
    return hecho
  }
}

export class Historia<T> {
  ultima: Version<T> | undefined
  /** La última con todo dentro. Solo hay una: las fotos de las versiones viejas llenarían la memoria. */
  entera!: T
  private aviso = -1

  alDia(aviso: number, hacer: () => T, aligerar: (entera: T) => T): Version<T> {
    const { ultima } = this
    if (ultima && this.aviso === aviso) return ultima
    this.aviso = aviso
    this.entera = hacer()
    const vista = aligerar(this.entera)
    if (ultima && isDeepStrictEqual(ultima.vista, vista)) return ultima
    this.ultima = new Version((ultima?.n ?? 0) + 1, vista)
    return this.ultima
  }
}
