/** Fotos de las que la sala solo ve las admitidas; cada persona ve además las suyas, en el mismo orden. */
import { MENSAJE_FOTO } from '#shared/caza'
import type { EstadoFoto } from '#shared/respuestas'
import { esRegistro } from '#shared/textos'
import type { Capa } from '#shared/vistas'
import { comprobarFoto } from '../../validacion/imagenes'
import type { Destinatario } from './actividad'
import { type Pieza, Piezas } from './piezas'

interface FotoPuesta extends Pieza {
  readonly vista: Pieza['vista'] & { readonly estado: EstadoFoto }
}

/** Cuántas de las que ve la sala van delante de cada una de las demás, y cuántas son. */
interface Orden {
  delante: Map<string, number>
  visibles: number
}

export class Galeria<F extends FotoPuesta> extends Piezas<F> {
  readonly seVe: (foto: F['vista']) => boolean
  private orden: Orden | undefined

  constructor(seVe: (foto: F['vista']) => boolean) {
    super()
    this.seVe = seVe
  }

  override poner(foto: F) {
    const esNueva = !this.ver(foto.vista.id)
    super.poner(foto)
    // Sin votos todavía, va detrás de todas.
    if (esNueva && this.orden) this.colocar(foto.vista, this.orden)
    else this.orden = undefined
  }
  override quitarPersona(participanteId: string) {
    super.quitarPersona(participanteId)
    this.orden = undefined
  }

  /** Las más votadas, delante. */
  ordenadas(): F['vista'][] {
    return this.todas()
      .map(f => f.vista)
      .sort((a, b) => (b.votos ?? 0) - (a.votos ?? 0))
  }

  /** Quien presenta ve también las que esperan a que las juzgue. */
  visiblesPara(para: Destinatario): F['vista'][] {
    return this.ordenadas().filter(f => (para === 'presentador' ? f.estado !== 'rechazada' : this.seVe(f)))
  }

  /** Lo suyo sobre las que ve la sala. */
  capaDe(participanteId: string): Required<Pick<Capa, 'marcas' | 'suyas'>> {
    const suyas: NonNullable<Capa['suyas']> = []
    for (const { vista } of this.de(participanteId))
      if (!this.seVe(vista)) {
        const mia = { ...vista, mia: true }
        suyas.push([(this.contar().delante.get(vista.id) ?? 0) + suyas.length, mia])
      }
    return { marcas: this.marcasDe(participanteId), suyas }
  }

  /** Si la sala ve alguna. */
  get hayFotos(): boolean {
    return this.contar().visibles > 0
  }

  private contar(): Orden {
    if (this.orden) return this.orden
    const orden = { delante: new Map(), visibles: 0 }
    for (const foto of this.ordenadas()) this.colocar(foto, orden)
    this.orden = orden
    return orden
  }
  private colocar(foto: F['vista'], orden: Orden) {
    if (this.seVe(foto)) orden.visibles++
    else orden.delante.set(foto.id, orden.visibles)
  }
}

/** Qué le pasa a la foto que trae una respuesta rechazada, si le pasa algo. */
export function falloFoto(respuesta: unknown): string | undefined {
  if (!esRegistro(respuesta) || respuesta.imagen === undefined) return
  const estado = comprobarFoto(respuesta.imagen)
  return estado === 'ok' ? undefined : MENSAJE_FOTO[estado]
}
