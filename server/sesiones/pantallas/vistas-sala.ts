/** Las vistas de una sala, hechas como mucho una vez por aviso, y lo que cambia de una versión a otra. */
import { isDeepStrictEqual } from 'node:util'
import { aplicar, type Cambio, cambios } from '#shared/cambios'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { EstadoModo } from '#shared/juego'
import { nombraACadaCual, personasALaVista } from '#shared/personas'
import { unirVista, type VistaComun, type VistaParticipante, type VistaPropia } from '#shared/vistas'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import { Censo } from './censo'
import { type Imagenes, imagenesDe, olvidarImagenes } from './imagenes'
import { VistasParticipante } from './vistas-participante'
import { type VistaPantalla, vistaPresentador } from './vistas-presentador'

/** Una versión de una vista como la reciben nuestras páginas: sin las imágenes ni las personas que no enseñan. */
export interface Version<T> {
  n: number
  vista: T
}

/** Lo que cierra un mensaje detrás de su último campo. */
export const FIN = '}]'

const escritas = new WeakMap<Version<unknown>, Buffer>()
/** Como va en los mensajes: entran muchos con la misma, y puede pesar. */
export function escrita(version: Version<unknown>): Buffer {
  const hecha = escritas.get(version) ?? Buffer.from(JSON.stringify(version.vista) + FIN)
  escritas.set(version, hecha)
  return hecha
}

/** La última versión, y el cambio hasta ella desde cada una que alguna pantalla tiene aún. */
class Historia<T> {
  ultima: Version<T> | undefined
  /** La última con todo dentro. Solo hay una: las fotos de las versiones viejas llenarían la memoria. */
  entera!: T
  private aviso = -1
  private desde = new WeakMap<Version<T>, { cambio: Cambio | undefined; escrito?: Buffer }>()

  alDia(aviso: number, hacer: () => T, aligerar: (entera: T) => T): Version<T> {
    const { ultima } = this
    if (ultima && this.aviso === aviso) return ultima
    this.aviso = aviso
    this.entera = hacer()
    const vista = aligerar(this.entera)
    if (ultima && isDeepStrictEqual(ultima.vista, vista)) return ultima
    this.desde = new WeakMap()
    this.ultima = { n: (ultima?.n ?? 0) + 1, vista }
    return this.ultima
  }

  cambioDesde(vieja: Version<T>): Cambio | undefined {
    return this.hechoDesde(vieja).cambio
  }
  /** Como va en los mensajes: les llega el mismo a muchos, y puede pesar. */
  escritoDesde(vieja: Version<T>): Buffer {
    const hecho = this.hechoDesde(vieja)
    hecho.escrito ??= Buffer.from(JSON.stringify(hecho.cambio ?? { c: {} }) + FIN)
    return hecho.escrito
  }
  private hechoDesde(vieja: Version<T>) {
    const hecho = this.desde.get(vieja) ?? { cambio: cambios(vieja.vista, this.ultima?.vista) }
    this.desde.set(vieja, hecho)
    return hecho
  }
}

export class VistasSala {
  readonly s: Sesion
  readonly comunes = new Historia<VistaComun>()
  readonly pantallas = new Historia<VistaPantalla>()
  /** Cuántos avisos van, y cuántos de ellos eran para todos. */
  aviso = 0
  private generales = 0
  private leidos = -1
  /** Hasta qué aviso llega lo común que se está repartiendo. */
  private repartidos = 0
  /** Personas que han cambiado desde la última lectura. */
  private readonly cambiadas = new Set<string>()
  private juego!: EstadoModo
  private imagenes!: Imagenes
  private presentacion!: VistaPantalla['presentacion']
  private cerrada = false
  private readonly censo: Censo
  private readonly moviles: VistasParticipante

  constructor(s: Sesion) {
    this.s = s
    this.censo = new Censo(s)
    this.moviles = new VistasParticipante(s, this.censo)
    this.leerImagenes()
  }

  /** Con `soloPara`, lo común a la sala sigue igual. */
  avisar(soloPara?: string) {
    this.aviso++
    if (soloPara === undefined) this.generales++
    else this.cambiadas.add(soloPara)
  }

  /** Lo común se rehace para cada reparto: hacerlo con cada respuesta de mil personas pararía la sala. */
  renovar() {
    this.repartidos = this.generales
  }

  private comun(): Version<VistaComun> {
    if (!this.esDeAhora(this.comunes.ultima)) this.renovar()
    this.leer(this.repartidos)
    return this.comunes.alDia(
      this.repartidos,
      () => this.moviles.comun(this.juego),
      v => ({
        ...this.imagenes.aligerarVista(v),
        personas: personasALaVista(v.juego, v.personas),
        podio: this.s.podioEnSecreto ? null : v.podio,
      }),
    )
  }

  /**
   * Lo que ve un móvil, con sus dos partes del mismo momento. A quien no espera al reparto le vale lo común que ya
   * tenía, si lo nuevo está por venir.
   */
  movil(
    p: ParticipanteVivo,
    sabido?: Version<VistaComun>,
  ): { comun: Version<VistaComun>; propia: VistaPropia } {
    const leVale = sabido && this.repartidos < this.generales && this.esDeAhora(sabido)
    const comun = leVale ? sabido : this.comun()
    const { juego, censo } = this
    const propia = this.imagenes.aligerarVista(this.moviles.propia(p))
    if (nombraACadaCual(juego)) propia.personas = personasALaVista(juego, censo.personas, p.id)
    return { comun, propia }
  }
  /** El aviso que lleva lo que sale ahora; ninguno, si aún le falta algo y el reparto volverá a pasar. */
  get avisoDado(): number {
    return this.repartidos === this.generales ? this.aviso : -1
  }

  /** La sala ha pasado a otra cosa desde las últimas. */
  get atrasadas(): boolean {
    return !this.esDeAhora(this.comunes.ultima)
  }
  /** Las respuestas pueden faltarle; si la sala ha pasado a otra cosa, no sirve. */
  private esDeAhora(v: Version<VistaComun> | undefined): boolean {
    const { fase, indice, abiertaEn, terminaEn } = this.s
    return (
      v?.vista.fase === fase &&
      v.vista.indice === indice &&
      v.vista.abiertaEn === abiertaEn &&
      v.vista.terminaEn === terminaEn
    )
  }

  /** Las clases de diapositiva que quedan, con la de ahora. */
  get tipos(): TipoDiapositiva[] {
    const { diapositivas, indice } = this.s
    return [...new Set(diapositivas.slice(Math.max(0, indice)).map(d => d.tipo))]
  }

  pantalla(): Version<VistaPantalla> {
    this.leer(this.generales)
    return this.pantallas.alDia(
      this.aviso,
      () => vistaPresentador(this.s, this.censo, this.juego),
      v => ({ ...this.imagenes.aligerarVista(v), presentacion: this.presentacion }),
    )
  }

  /** Las vistas de los clientes que no son nuestros: todo, con las imágenes dentro. */
  movilEntero(p: ParticipanteVivo): VistaParticipante {
    this.comun()
    return unirVista(this.comunes.entera, this.moviles.propia(p), 0)
  }
  pantallaEntera(): VistaPantalla {
    this.pantalla()
    return this.pantallas.entera
  }
  /** El mensaje que lleva una de ellas, si da tiempo a escribirlo. */
  escribir(evento: string, vista: object, hasta: number): Buffer[] | undefined {
    return this.imagenes.escribir(evento, vista, hasta)
  }

  private leer(hasta: number) {
    if (this.leidos >= hasta) {
      if (this.cambiadas.size) this.censo.repasar(this.cambiadas)
      this.cambiadas.clear()
      return
    }
    this.leidos = this.generales
    this.cambiadas.clear()
    this.censo.repasar()
    // Lo que sigue igual sigue siendo el mismo objeto: no hay que volver a mirarlo.
    const juego = this.s.modulo.estadoPublico()
    this.juego = aplicar(this.juego, cambios(this.juego, juego)) as EstadoModo
    if (!this.s.cerrada || this.cerrada) return
    this.cerrada = true
    olvidarImagenes(this.s)
    this.leerImagenes()
  }

  private leerImagenes() {
    this.imagenes = imagenesDe(this.s)
    this.presentacion = this.imagenes.aligerar(this.s.presentacion)
  }
}
