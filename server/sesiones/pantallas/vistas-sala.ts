/** Las vistas de una sala, hechas como mucho una vez por aviso, y lo que cambia de una versión a otra. */
import { aplicar, cambios } from '#shared/cambios'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { resultadosALaVista } from '#shared/en-movil'
import type { EstadoModo } from '#shared/juego'
import { nombraACadaCual, personasALaVista } from '#shared/personas'
import { enPartes, NOTAS_POR_PARTE } from '#shared/pizarra'
import { unirVista, type VistaComun, type VistaParticipante, type VistaPropia } from '#shared/vistas'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import { Censo } from './censo'
import { type Imagenes, imagenesDe, olvidarImagenes } from './imagenes'
import { Historia, type Version } from './versiones'
import { VistasParticipante } from './vistas-participante'
import { type VistaPantalla, vistaPresentador } from './vistas-presentador'

export class VistasSala {
  readonly s: Sesion
  private readonly comunes = new Historia<VistaComun>()
  /** Para quien ha pedido más notas: hasta cuántas. */
  private readonly conMasNotas = new Map<number, Historia<VistaComun>>()
  private readonly pantallas = new Historia<VistaPantalla>()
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

  private comun(hastaNotas = NOTAS_POR_PARTE): Version<VistaComun> {
    if (!this.esDeAhora(this.comunes.ultima)) this.renovar()
    this.leer(this.repartidos)
    const comun = this.comunes.alDia(
      this.repartidos,
      () => this.moviles.comun(this.juego),
      v => this.aligerar(v, NOTAS_POR_PARTE),
    )
    const { resultados } = comun.vista
    const total = resultados?.tipo === 'notas' ? resultados.total : undefined
    if (!total) this.conMasNotas.clear()
    if (!total || hastaNotas === NOTAS_POR_PARTE) return comun
    // Quien pide más de las que hay ve todas: si no, cada número que diga dejaría otra vista en la memoria.
    const hasta = Math.min(hastaNotas, enPartes(total))
    const historia = this.conMasNotas.get(hasta) ?? new Historia<VistaComun>()
    this.conMasNotas.set(hasta, historia)
    return historia.alDia(
      this.repartidos,
      () => this.comunes.entera,
      v => this.aligerar(v, hasta),
    )
  }
  private aligerar(entera: VistaComun, hastaNotas: number): VistaComun {
    const v = this.imagenes.aligerarVista(entera)
    const secreto = this.s.podioEnSecreto && { podio: null, escalones: undefined }
    return {
      ...v,
      personas: personasALaVista(v.juego, v.personas),
      resultados: resultadosALaVista(v.resultados, hastaNotas),
      ...secreto,
    }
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
    const comun = leVale ? sabido : this.comun(p.notasALaVista)
    const { juego, censo } = this
    const propia = this.imagenes.aligerarVista(this.moviles.propia(p))
    if (propia.resultados) propia.resultados = resultadosALaVista(propia.resultados, p.notasALaVista)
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
