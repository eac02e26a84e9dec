/**
 * Las imágenes viajan dentro de las vistas como texto, y repetidas. Nuestras páginas reciben en su lugar una
 * dirección que el navegador pide una vez; la sirve `web/imagenes.ts` desde aquí, mientras la sala exista.
 */
import { createHash, randomUUID } from 'node:crypto'
import { unescape as descifrar } from 'node:querystring'
import type { Sesion } from '../sesion'

/** Por debajo, una petición cuesta más que lo que ahorra. */
const DESDE_CARACTERES = 8192

/** Los campos de una vista que pueden llevar imágenes; la presentación entera, aparte. */
const CON_IMAGENES = [
  'diapositiva',
  'resultados',
  'juego',
  'marca',
  'comparacion',
  'porAprobar',
  'miRespuesta',
  'enResultados',
  'capas',
] as const
type ConImagenes = (typeof CON_IMAGENES)[number]

const esGrande = (texto: string) => texto.length > DESDE_CARACTERES && /^data:image\//i.test(texto)

export class Imagenes {
  private readonly direcciones = new Map<string, string>()
  private readonly datos = new Map<string, string>()
  /** Las que alguien está bajando: mil móviles a la vez comparten la misma. */
  private readonly leidas = new Map<string, WeakRef<Buffer>>()
  /** Como van en un mensaje, por su dirección. */
  private readonly escritas = new Map<string, Buffer>()
  /** Lo ya aligerado sigue siendo el mismo objeto: al compararlo no se mira por dentro. */
  private readonly ligeros = new WeakMap<object, object>()

  /** Solo se mira donde puede haberlas. */
  aligerarVista<V extends Partial<Record<ConImagenes, unknown>>>(vista: V): V {
    let ligera = vista
    for (const campo of CON_IMAGENES) {
      const valor = this.aligerar(vista[campo])
      if (valor !== vista[campo]) ligera = { ...ligera, [campo]: valor }
    }
    return ligera
  }

  /** El mismo valor, con direcciones donde había imágenes grandes. */
  aligerar<T>(x: T): T {
    if (typeof x === 'string') return this.direccion(x) as T
    if (typeof x !== 'object' || x === null) return x
    const hecho = this.ligeros.get(x)
    if (hecho) return hecho as T
    const ligero = Array.isArray(x) ? this.lista(x) : this.campos(x as Record<string, unknown>)
    if (ligero !== x) this.ligeros.set(x, ligero)
    return ligero as T
  }

  private lista(lista: unknown[]): unknown[] {
    const ligera = lista.map(x => this.aligerar(x))
    return ligera.some((x, i) => x !== lista[i]) ? ligera : lista
  }

  private campos(x: Record<string, unknown>): object {
    let ligero = x
    for (const k in x) {
      const valor = this.aligerar(x[k])
      if (valor === x[k]) continue
      if (ligero === x) ligero = { ...x }
      ligero[k] = valor
    }
    return ligero
  }

  private direccion(texto: string): string {
    if (!esGrande(texto)) return texto
    const conocida = this.direcciones.get(texto)
    if (conocida) return conocida
    const huella = createHash('sha256').update(texto).digest('hex')
    const direccion = `/imagenes/${huella}`
    this.datos.set(huella, texto)
    this.direcciones.set(texto, direccion)
    return direccion
  }

  /**
   * El mensaje con la vista entera, en trozos: cada imagen es uno, el mismo para todas las pantallas. Escribirlas
   * cuesta: si no da tiempo a todas, no devuelve nada, y se sigue donde se quedó cuando se pida otra vez.
   */
  escribir(evento: string, vista: object, hasta: number): Buffer[] | undefined {
    const imagenes: [direccion: string, imagen: string][] = []
    const marca = randomUUID()
    const ligero = (x: object) => this.aligerar(x) as Record<string, string>
    const textos = JSON.stringify([evento, vista], function (this: object, campo, x) {
      if (typeof x !== 'string' || !esGrande(x)) return x
      // Buscarla por su texto es compararla, letra a letra, con todas las que miden lo mismo.
      imagenes.push([ligero(this)[campo] ?? '', x])
      return marca
    }).split(`"${marca}"`)
    const faltan = imagenes.filter(([direccion]) => !this.escritas.has(direccion))
    for (const [i, [direccion, imagen]] of faltan.entries()) {
      if (i && performance.now() > hasta) return
      this.escritas.set(direccion, Buffer.from(JSON.stringify(imagen)))
    }
    return textos.flatMap((texto, i) => {
      const trozo = Buffer.from(i ? texto : `2${texto}`)
      const [direccion = ''] = imagenes[i] ?? []
      const imagen = this.escritas.get(direccion)
      return imagen ? [trozo, imagen] : trozo
    })
  }

  tiene(huella: string): boolean {
    return this.datos.has(huella)
  }
  leer(huella: string): { tipo: string; contenido: Buffer } | null {
    const texto = this.datos.get(huella)
    const coma = texto?.indexOf(',') ?? -1
    if (!texto || coma < 0) return null
    const [tipo = '', ...ajustes] = texto.slice('data:'.length, coma).split(';')
    const leida = this.leidas.get(huella)?.deref()
    if (leida) return { tipo, contenido: leida }
    const cuerpo = texto.slice(coma + 1)
    const contenido = ajustes.includes('base64')
      ? Buffer.from(cuerpo, 'base64')
      : Buffer.from(descifrar(cuerpo))
    this.leidas.set(huella, new WeakRef(contenido))
    return { tipo, contenido }
  }
}

const deSala = new WeakMap<Sesion, Imagenes>()
export function imagenesDe(s: Sesion): Imagenes {
  let imagenes = deSala.get(s)
  if (!imagenes) {
    imagenes = new Imagenes()
    deSala.set(s, imagenes)
  }
  return imagenes
}
/** Con la sala cerrada solo quedan las que nombre la última vista: las fotos de la partida ocupan mucho. */
export const olvidarImagenes = (s: Sesion) => deSala.delete(s)
