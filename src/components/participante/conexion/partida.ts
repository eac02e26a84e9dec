/**
 * El enlace de un móvil con su sala: vuelve solo tras cada corte, guarda la última vista
 * y tiene como mucho una respuesta esperando conexión.
 */
import { nanoid } from 'nanoid'
import { ahora } from '#shared/ahora'
import type { CodigoFallo } from '#shared/api'
import type { IdComodin } from '#shared/modos'
import type { Datos, EventoDe } from '#shared/peticiones'
import type { Respuesta } from '#shared/respuestas'
import type { Acuse, AcuseFallido, IdReaccion, InfoSesion, MotivoFuera } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { llamarApi } from '@/components/comun/api'
import { emitir, esPasajero, esSinConexion, socketCompartido } from '@/components/comun/socket'
import { sinEnviar } from '@/components/comun/traer'
import { unaVez } from '@/components/comun/unaVez'
import {
  borrarBorradorEntrada,
  borrarTokenParticipante,
  guardarConfianza,
  guardarTokenInforme,
  guardarTokenParticipante,
  leerTokenInforme,
  leerTokenParticipante,
  type NivelConfianza,
  olvidarParticipante,
} from '../almacenParticipante'
import { preferenciasActuales } from '../almacenPreferencias'
import { textosActuales } from '../useTextosMovil'

/** Cuánto se espera el acuse de una respuesta antes de guardarla para luego. */
const ESPERA_RESPUESTA_MS = 6000
const REINTENTO_MS = 5000
const NO_EXISTE = 404
const AVISO_ENVIADA_MS = 4000
/** Lo que se calla el móvil cuando el servidor le dice que ahora no puede ser. */
const PAUSA_MS = 1000
const SE_CERRO: CodigoFallo[] = ['fuera_de_tiempo', 'respuestas_cerradas', 'eliminado']

export interface EnvioRespuesta {
  diapositivaId: string
  estado: 'enviando' | 'enviada' | 'cola' | 'cerrada'
  /** Por qué no se aceptó, si no fue porque la pregunta se cerró. */
  error?: AcuseFallido
}
interface RespuestaEnCola {
  diapositivaId: string
  respuesta: Respuesta
  confianza?: NivelConfianza
}
/** La respuesta quedó en el móvil: saldrá cuando vuelva la conexión. */
type AcuseEnCola = AcuseFallido & { enCola: true }

export interface EstadoEnlace {
  token: string | null
  info: InfoSesion | null
  errorInfo: string | null
  vista: VistaParticipante | null
  /** Hora de este móvil al llegar la vista. */
  recibidoEn: number
  fuera: MotivoFuera | null
  conectado: boolean
  envio: EnvioRespuesta | null
}
export type AccionesParticipante = Partida['acciones']

/** Lo que le queda de la sala, cuando acaba, a quien estuvo en ella. */
export const rutaCierre = (pin: string, token: string) =>
  `/cierre/${encodeURIComponent(pin)}/${encodeURIComponent(token)}`

const siExiste = <T>(ruta: string) =>
  llamarApi<T>(ruta).catch(e => {
    if (e.cause === NO_EXISTE) return null
    throw e
  })

const estaConectado = () => socketCompartido().connected && navigator.onLine !== false

export class Partida {
  readonly pin: string
  #estado: EstadoEnlace
  #oyentes = new Set<() => void>()
  #abierta = false
  #pendiente: RespuestaEnCola | null = null
  #reenviando = false
  #ultimaConexion = 0
  #relojInfo?: ReturnType<typeof setTimeout>
  #relojVuelta?: ReturnType<typeof setTimeout>
  #relojReenvio?: ReturnType<typeof setInterval>
  #relojAviso?: ReturnType<typeof setTimeout>
  /** Si el acuse de entrar se pierde y se repite, la sala reconoce a la misma persona. */
  #intento = nanoid()
  #pedirUnaVez = unaVez()

  constructor(pin: string) {
    this.pin = pin
    this.#estado = {
      token: leerTokenParticipante(pin),
      info: null,
      errorInfo: null,
      vista: null,
      recibidoEn: 0,
      fuera: null,
      conectado: estaConectado(),
      envio: null,
    }
  }

  leer = () => this.#estado
  suscribir = (oyente: () => void) => {
    this.#oyentes.add(oyente)
    return () => void this.#oyentes.delete(oyente)
  }

  /** Escucha a la sala; devuelve cómo dejar de hacerlo. */
  abrir = () => {
    const socket = socketCompartido()
    const alVolverLaRed = () => {
      if (!socket.connected) socket.disconnect().connect()
    }
    // Sin esperar a que el transporte se dé cuenta.
    const alPerderLaRed = () => void socket.io.engine?.close()
    this.#abierta = true
    socket.on('connect', this.#alConectar)
    socket.on('participante:vista', this.#alVer)
    socket.on('participante:fuera', this.#alSalir)
    window.addEventListener('online', alVolverLaRed)
    window.addEventListener('offline', alPerderLaRed)
    const olvidarConexion = suscribirConexion(this.#mirarConexion)
    if (socket.connected) this.#alConectar()
    this.#cargarInfo()
    return () => {
      this.#abierta = false
      socket.off('connect', this.#alConectar)
      socket.off('participante:vista', this.#alVer)
      socket.off('participante:fuera', this.#alSalir)
      window.removeEventListener('online', alVolverLaRed)
      window.removeEventListener('offline', alPerderLaRed)
      olvidarConexion()
      clearTimeout(this.#relojInfo)
      clearTimeout(this.#relojVuelta)
      clearInterval(this.#relojReenvio)
      clearTimeout(this.#relojAviso)
    }
  }

  #poner(cambios: Partial<EstadoEnlace>) {
    if (!this.#abierta) return
    this.#estado = { ...this.#estado, ...cambios }
    for (const oyente of [...this.#oyentes]) oyente()
    this.#revisarCola()
  }

  #cargarInfo = async () => {
    clearTimeout(this.#relojInfo)
    const token = leerTokenInforme(this.pin)
    try {
      const info = await siExiste<InfoSesion>(`/sesiones/${this.pin}`)
      if (info) this.#poner({ info, errorInfo: null })
      else if (token && (await siExiste(rutaCierre(this.pin, token))))
        this.#poner({ fuera: 'sesion_cerrada' })
      else this.#poner({ errorInfo: textosActuales().entrada.noExiste })
    } catch {
      // Sin red, o con demasiadas peticiones, aún no se sabe.
      if (this.#abierta) this.#relojInfo = setTimeout(this.#cargarInfo, REINTENTO_MS)
    }
  }

  #mirarConexion = () => {
    const conectado = estaConectado()
    if (conectado !== this.#estado.conectado) this.#poner({ conectado })
  }

  #alConectar = () => {
    this.#ultimaConexion = ahora()
    this.#volver()
  }

  async #volver() {
    clearTimeout(this.#relojVuelta)
    if (this.#estado.fuera) return
    // Con el almacén del navegador bloqueado, la credencial solo está en memoria.
    const token = leerTokenParticipante(this.pin) ?? this.#estado.token
    if (!token) return
    const acuse = await emitir('participante:volver', { pin: this.pin, tokenParticipante: token })
    if (!this.#abierta) return
    if (acuse.ok) guardarTokenInforme(this.pin, token)
    else if (esPasajero(acuse))
      this.#relojVuelta = setTimeout(() => socketCompartido().connected && this.#volver(), REINTENTO_MS)
    else {
      this.#dejarPlaza(token)
      // Han sacado a esta persona mientras su móvil dormía.
      if (acuse.error === 'no_encontrada') this.#olvidarResumen(token)
      // La última vista puede ser de mucho antes del final.
      if (acuse.error === 'sesion_cerrada') return this.#poner({ vista: null, fuera: 'sesion_cerrada' })
      // La sala ha podido cambiar, o no estar ya.
      this.#poner({ token: null, vista: null, info: null })
      this.#cargarInfo()
    }
  }

  #alVer = (vista: VistaParticipante) => {
    if (vista.pin === this.pin) this.#poner({ vista, recibidoEn: ahora() })
  }

  /** Y nada de lo que no llegó a enviar: la siguiente persona que entre aquí puede ser otra. */
  #dejarPlaza(token: string | null) {
    // La guardada puede ser de quien entró en otra pestaña.
    if (leerTokenParticipante(this.pin) === token) borrarTokenParticipante(this.pin)
    this.#pendiente = null
    this.#ponerEnvio(null)
  }

  /** A quien han sacado no le queda ni eso. El guardado puede ser de quien entró en otra pestaña. */
  #olvidarResumen(token: string | null) {
    if (leerTokenInforme(this.pin) === token) olvidarParticipante(this.pin)
  }

  #alSalir = ({ motivo }: { motivo: MotivoFuera }) => {
    this.#dejarPlaza(this.#estado.token)
    if (motivo === 'expulsado') this.#olvidarResumen(this.#estado.token)
    this.#poner({ token: null, fuera: motivo })
  }

  #ponerEnvio(envio: EnvioRespuesta | null) {
    clearTimeout(this.#relojAviso)
    if (this.#pendiente) sinEnviar.add(this)
    else sinEnviar.delete(this)
    if (envio?.estado === 'enviada')
      this.#relojAviso = setTimeout(() => this.#ponerEnvio(null), AVISO_ENVIADA_MS)
    this.#poner({ envio })
  }

  #soltarPendiente(estado: 'enviada' | 'cerrada', error?: AcuseFallido) {
    const { diapositivaId } = this.#pendiente as RespuestaEnCola
    this.#pendiente = null
    this.#ponerEnvio({ diapositivaId, estado, ...(error && { error }) })
  }

  /** Tras cada cambio: solo se reenvía con una vista de esta conexión que aún enseñe la pregunta abierta. */
  #revisarCola() {
    clearInterval(this.#relojReenvio)
    const { envio, conectado, vista, recibidoEn } = this.#estado
    const diapositivaId = vista?.diapositiva?.id
    if (envio?.estado === 'cerrada' && vista?.fase === 'pregunta' && diapositivaId !== envio.diapositivaId)
      return this.#ponerEnvio(null)
    const pendiente = this.#pendiente
    if (envio?.estado !== 'cola' || !pendiente || !conectado || !vista) return
    if (recibidoEn < this.#ultimaConexion) return
    const esSuya = diapositivaId === pendiente.diapositivaId
    if (esSuya && vista.miRespuesta) return this.#soltarPendiente('enviada')
    if (!esSuya || vista.fase !== 'pregunta' || vista.respuestasCerradas)
      return this.#soltarPendiente('cerrada')
    this.#relojReenvio = setInterval(this.#reenviar, REINTENTO_MS)
    this.#reenviar()
  }

  #reenviar = async () => {
    const pendiente = this.#pendiente
    if (!pendiente || this.#reenviando || !estaConectado()) return
    this.#reenviando = true
    this.#ponerEnvio({ diapositivaId: pendiente.diapositivaId, estado: 'enviando' })
    const acuse = await this.#pedir('participante:responder', pendiente, ESPERA_RESPUESTA_MS, true)
    if (!acuse.ok && esPasajero(acuse)) await new Promise(sigue => setTimeout(sigue, PAUSA_MS))
    this.#reenviando = false
    if (this.#pendiente !== pendiente) return
    if (acuse.ok || acuse.error === 'ya_respondida') this.#soltarPendiente('enviada')
    else if (esPasajero(acuse)) this.#ponerEnvio({ diapositivaId: pendiente.diapositivaId, estado: 'cola' })
    else {
      this.#soltarPendiente('cerrada', SE_CERRO.includes(acuse.error) ? undefined : acuse)
    }
  }

  #pedir = <E extends EventoDe<'participante'>>(
    evento: E,
    datos: Omit<Datos<E>, 'pin'>,
    espera?: number,
    repetible?: boolean,
  ) => emitir(evento, { pin: this.pin, ...datos } as Datos<E>, espera, repetible)

  #unirse = async (
    apodo: string,
    avatar: string,
    equipoId: string | null,
    datos?: Record<string, string>,
  ): Promise<Acuse> => {
    const entrada = {
      apodo,
      avatar,
      equipoId,
      intento: this.#intento,
      ...(preferenciasActuales().tiempoExtra && { tiempoExtra: true }),
      ...(datos && Object.keys(datos).length > 0 && { datos }),
    }
    const acuse = await this.#pedir('participante:unirse', entrada, undefined, true)
    if (acuse.ok) {
      this.#intento = nanoid()
      borrarBorradorEntrada(this.pin)
      guardarTokenParticipante(this.pin, acuse.tokenParticipante)
      guardarTokenInforme(this.pin, acuse.tokenParticipante)
      this.#poner({ token: acuse.tokenParticipante })
    }
    return acuse
  }

  #responder = async (
    diapositivaId: string,
    respuesta: Respuesta,
    confianza?: NivelConfianza | null,
    { cola = false } = {},
  ): Promise<Acuse | AcuseEnCola> => {
    if (confianza) guardarConfianza(this.pin, diapositivaId, confianza)
    const envio: RespuestaEnCola = { diapositivaId, respuesta, ...(confianza && { confianza }) }
    // Una nota, una foto o una pista.
    if (!cola) return this.#pedirUnaVez('participante:responder', { pin: this.pin, ...envio })
    if (estaConectado()) {
      const acuse = await this.#pedir('participante:responder', envio, ESPERA_RESPUESTA_MS, true)
      if (!esSinConexion(acuse)) return acuse
    }
    this.#pendiente = envio
    this.#ponerEnvio({ diapositivaId, estado: 'cola' })
    return { ok: false, error: 'error_interno', mensaje: textosActuales().envio.enCola, enCola: true }
  }

  /** Siempre las mismas funciones: quien las vigile no se despierta con cada vista. */
  readonly acciones = {
    unirse: this.#unirse,
    responder: this.#responder,
    elegir: (diapositivaId: string, respuesta: Respuesta | null) =>
      this.#pedir('participante:elegir', { diapositivaId, respuesta }, undefined, true),
    reenviar: () => void this.#reenviar(),
    reaccionar: (reaccion: IdReaccion) => this.#pedir('participante:reaccionar', { reaccion }),
    preguntar: (texto: string, anonima: boolean) =>
      this.#pedirUnaVez('participante:preguntar', { pin: this.pin, texto, anonima }),
    votarPregunta: (preguntaId: string) => this.#pedir('participante:votarPregunta', { preguntaId }),
    comodin: (comodin: IdComodin) => this.#pedir('participante:comodin', { comodin }),
    siguiente: () => this.#pedir('participante:siguiente', {}),
    pulsar: () => this.#pedir('participante:pulsar', {}),
    apostar: (cantidad: number) => this.#pedir('participante:apostar', { cantidad }),
    votarDibujo: (dibujoId: string) => this.#pedir('participante:votarDibujo', { dibujoId }),
    votarNota: (notaId: string) => this.#pedir('participante:votarNota', { notaId }),
    verNotas: (hasta: number) => this.#pedir('participante:verNotas', { hasta }),
    votarFoto: (fotoId: string) => this.#pedir('participante:votarFoto', { fotoId }),
  }
}

/** Avisa cada vez que la conexión puede haber cambiado. */
function suscribirConexion(aviso: () => void) {
  const socket = socketCompartido()
  socket.on('connect', aviso)
  socket.on('disconnect', aviso)
  socket.io.on('reconnect_attempt', aviso)
  window.addEventListener('online', aviso)
  window.addEventListener('offline', aviso)
  return () => {
    socket.off('connect', aviso)
    socket.off('disconnect', aviso)
    socket.io.off('reconnect_attempt', aviso)
    window.removeEventListener('online', aviso)
    window.removeEventListener('offline', aviso)
  }
}
