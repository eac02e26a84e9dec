/** El enlace de una pantalla de quien presenta con su sala: vuelve solo tras cada corte y guarda la última vista. */
import { ahora } from '#shared/ahora'
import type { AcuseDe, Datos, Evento, EventoDe } from '#shared/peticiones'
import type { VistaPresentador } from '#shared/vistas'
import { porCuadro } from '@/components/comun/porCuadro'
import { emitir, esPasajero, esSinConexion, socketCompartido } from '@/components/comun/socket'

export const SIN_CONEXION = 'No hay conexión con Velmot.'
const AVISO_MS = 4000
const REINTENTO_MS = 2000
/** Un corte más breve que esto no se cuenta a nadie. */
const CORTE_MS = 1500

export interface EstadoSala {
  /** «eligiendo»: aún no hay sala, o la que había ya no está. */
  estado: 'cargando' | 'eligiendo' | 'en_sala' | 'error'
  vista: VistaPresentador | null
  /** Hora de este aparato al llegar la vista. */
  recibidoEn: number
  conectado: boolean
  /** Por qué no se ha podido hacer lo último. */
  error: string | null
  /** Por qué no deja entrar la sala. */
  rechazo: string | null
  /** Por qué quizá no se quiere volver a la sala abierta: se elige entre ella y otra nueva. */
  duda: 'cambios' | 'podio' | null
}
export type Credencial = { tokenPresentador: string } | { tokenMando: string }
type Orden = Exclude<
  EventoDe<'presentador'>,
  'presentador:crear' | 'presentador:unirse' | 'presentador:entera'
>
/** Lo que hay que decir de una orden: la sala y la credencial las pone el enlace. */
type Pedido<E extends Orden> = Omit<Datos<E>, 'pin' | 'tokenPresentador' | 'tokenMando'>
/** Las que se dan sin decir nada más. */
export type OrdenSola = { [E in Orden]: object extends Pedido<E> ? E : never }[Orden]
export type Enviar = <E extends Orden>(evento: E, datos: Pedido<E>) => Promise<AcuseDe<E>>

/** Decidir sobre algo, que con dos manos en la sala puede estar ya decidido. */
const DECISIONES: Evento[] = [
  'presentador:moderarTexto',
  'presentador:moderarPregunta',
  'presentador:validarFoto',
  'presentador:expulsar',
]
/** Lo pedido ya es así, porque otra mano se adelantó: la vista lo enseña, y no hay de qué avisar. */
const yaEsAsi = (evento: Evento, acuse: { error?: string }): boolean =>
  acuse.error === 'sesion_cerrada' || (acuse.error === 'no_encontrada' && DECISIONES.includes(evento))

const INICIAL: EstadoSala = {
  estado: 'cargando',
  vista: null,
  recibidoEn: 0,
  conectado: true,
  error: null,
  rechazo: null,
  duda: null,
}

export class EnlaceSala {
  #estado = INICIAL
  #oyentes = new Set<() => void>()
  #sala: { pin: string; credencial: Credencial; aunqueAcabada: boolean } | null = null
  /** La vista puede adelantarse al acuse que dice de qué sala es. */
  #ultima: { vista: VistaPresentador; recibidoEn: number } | null = null
  #relojAviso?: ReturnType<typeof setTimeout>
  #relojVuelta?: ReturnType<typeof setTimeout>
  #relojCorte?: ReturnType<typeof setTimeout>

  leer = () => this.#estado
  leerEnServidor = () => INICIAL
  suscribir = (oyente: () => void) => {
    this.#oyentes.add(oyente)
    return () => void this.#oyentes.delete(oyente)
  }
  protected poner(cambios: Partial<EstadoSala>) {
    this.#estado = { ...this.#estado, ...cambios }
    for (const oyente of [...this.#oyentes]) oyente()
  }

  /** Falta algo que debía llegar. */
  #dudar = () => {
    this.#relojCorte ??= setTimeout(() => this.poner({ conectado: false }), CORTE_MS)
  }
  #enContacto() {
    clearTimeout(this.#relojCorte)
    this.#relojCorte = undefined
    if (!this.#estado.conectado) this.poner({ conectado: true })
  }

  /** Escucha a la sala; devuelve cómo dejar de hacerlo. */
  abrir() {
    const socket = socketCompartido()
    socket.on('connect', this.#volver)
    socket.on('disconnect', this.#dudar)
    socket.on('connect_error', this.#dudar)
    socket.on('presentador:vista', this.#alVer)
    return () => {
      socket.off('connect', this.#volver)
      socket.off('disconnect', this.#dudar)
      socket.off('connect_error', this.#dudar)
      socket.off('presentador:vista', this.#alVer)
      clearTimeout(this.#relojAviso)
      clearTimeout(this.#relojVuelta)
      clearTimeout(this.#relojCorte)
      this.#relojCorte = undefined
    }
  }

  /** Desde ahora solo cuentan las vistas de esta sala. */
  protected mirar(pin: string, credencial: Credencial, aunqueAcabada = false) {
    this.#sala = { pin, credencial, aunqueAcabada }
    if (this.#ultima?.vista.pin === pin) this.#alVer(this.#ultima.vista, this.#ultima.recibidoEn)
  }
  entrar(pin: string, credencial: Credencial, aunqueAcabada?: boolean) {
    this.mirar(pin, credencial, aunqueAcabada)
    if (socketCompartido().connected) this.#volver()
  }
  salir() {
    this.#sala = null
    this.poner({ estado: 'eligiendo', vista: null })
  }
  /** La sala ya no está, o no con esta credencial. */
  protected alPerderla(_pin: string) {
    this.salir()
  }

  #alVer = (vista: VistaPresentador, recibidoEn = ahora()) => {
    this.#ultima = { vista, recibidoEn }
    this.#enContacto()
    if (vista.pin === this.#sala?.pin) this.#ensenar(vista, recibidoEn)
  }
  #ensenar = porCuadro((vista: VistaPresentador, recibidoEn: number) => {
    const sala = this.#sala
    if (vista.pin !== sala?.pin) return
    // Una sala que ya había terminado no es a la que se quería volver.
    if (vista.fase === 'cerrada' && this.#estado.estado !== 'en_sala' && !sala.aunqueAcabada)
      return this.alPerderla(vista.pin)
    this.poner({ estado: 'en_sala', vista, recibidoEn })
  })

  #volver = async () => {
    this.#enContacto()
    const sala = this.#sala
    if (!sala || this.#estado.vista?.fase === 'cerrada') return
    const { pin, credencial } = sala
    const acuse =
      'tokenMando' in credencial
        ? await emitir('mando:unirse', { pin, ...credencial })
        : await emitir('presentador:unirse', { pin, ...credencial })
    if (acuse.ok || sala !== this.#sala) return
    if (!esPasajero(acuse)) {
      if (this.#estado.vista) this.avisar(acuse.mensaje)
      this.poner({ rechazo: acuse.mensaje })
      return this.alPerderla(sala.pin)
    }
    if (!this.#estado.vista) this.poner({ estado: 'error' })
    clearTimeout(this.#relojVuelta)
    this.#relojVuelta = setTimeout(() => socketCompartido().connected && this.#volver(), REINTENTO_MS)
  }

  enviar: Enviar = async (evento, datos) => {
    const deAqui = { pin: this.#sala?.pin, ...this.#sala?.credencial }
    // Una red que se pierde calla un rato antes de darse por cortada, y quien ha pulsado espera.
    this.#dudar()
    const acuse = await emitir(evento, { ...datos, ...deAqui } as Datos<typeof evento>)
    if (acuse.ok || !esSinConexion(acuse)) this.#enContacto()
    if (!acuse.ok && !yaEsAsi(evento, acuse)) this.avisar(acuse.mensaje)
    return acuse
  }

  avisar(mensaje?: string) {
    this.poner({ error: mensaje || SIN_CONEXION })
    clearTimeout(this.#relojAviso)
    this.#relojAviso = setTimeout(() => this.poner({ error: null }), AVISO_MS)
  }
}
