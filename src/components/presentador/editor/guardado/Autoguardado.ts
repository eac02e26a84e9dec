/**
 * Lleva al servidor lo que se edita, de una petición en una. Nada de lo escrito se pierde: lo que no ha podido
 * guardarse se vuelve a intentar, y mientras tanto se dice qué pasa y qué se puede hacer.
 */
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador, ErrorApiPresentador } from '@/components/comun/api-presentador'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { cambios, conCodigos, entera, type Guardada } from './cambios'

/** Desde la última tecla. */
const PAUSA_MS = 700
const REINTENTO_MS = 3000
/** Lo que se espera una respuesta: un rato, y un segundo más por cada 50 KB de fotos. */
const ESPERA_MS = 15_000
const BYTES_POR_MS = 50
/** Lo que el navegador termina de enviar por una pestaña que se cierra. */
const MAX_AL_CERRAR = 60_000

export interface EstadoGuardado {
  estado: 'guardado' | 'pendiente' | 'guardando' | 'error'
  /** Qué ha pasado y qué hacer; vacío si no hay que hacer nada. */
  mensaje: string
  /** Hay guardada otra versión: mientras no se elija una, no se guarda nada. */
  conflicto: boolean
  /** El servidor ha dicho que aquí solo se puede mirar. */
  soloLectura: boolean
}
interface Envio {
  presentacion: Presentacion
  cuerpo: string
  /** La versión de la que parte; null si da igual cuál haya. */
  version: string | null
  completo: boolean
}
type Cambiar = (cambio: (p: Presentacion) => Presentacion) => void

const SIN_CONEXION = 'No hay conexión con Velmot. Puedes seguir: se guardará en cuanto vuelva.'

/** Ni un sí ni un no: puede que se haya guardado. */
const quedaEnElAire = (e: unknown) => !(e instanceof ErrorApiPresentador) || (e.estado >= 500 && !e.codigo)

/** Qué hacer, dicho a quien está escribiendo. */
function explicar(e: unknown): string {
  if (quedaEnElAire(e)) return SIN_CONEXION
  const { estado, message } = e as ErrorApiPresentador
  if (estado === 401)
    return 'Tu sesión se ha cerrado. Entra en tu cuenta desde otra pestaña y vuelve: lo que has escrito sigue aquí.'
  if (estado === 404)
    return `${message} Descarga una copia desde «Compartir» para no perder lo que has escrito.`
  if (estado === 409) return 'Mientras la editabas aquí, se ha guardado otra versión de esta presentación.'
  if (estado === 413) return `${message} Quita alguna imagen o pon una más ligera, y se guardará.`
  if (estado >= 500) return 'Velmot no ha podido guardar y lo está intentando otra vez. Puedes seguir.'
  return message
}

export class Autoguardado {
  #estado: EstadoGuardado = { estado: 'guardado', mensaje: '', conflicto: false, soloLectura: false }
  #oyentes = new Set<() => void>()
  readonly #ruta: string
  readonly #cambiar: Cambiar
  #actual: Presentacion
  /** Lo que tiene el servidor, como estaba aquí al mandarlo, y cómo llama él a esa versión. */
  #guardada: Presentacion
  #version: string | null
  /** Lo que se mandó sin saber si llegó: se repite tal cual antes que nada. */
  #enElAire: Envio | null = null
  #enCurso: Promise<boolean> | null = null
  /** Lo último que ha salido hacia el servidor. */
  #enviada: Presentacion
  #abierta = false
  #reloj?: ReturnType<typeof setTimeout>

  /** `cambiar` pone en la página lo que decide el servidor. */
  constructor(recienLeida: Presentacion, cambiar: Cambiar) {
    this.#ruta = `/presentaciones/${encodeURIComponent(recienLeida.id)}`
    this.#cambiar = cambiar
    this.#actual = this.#guardada = this.#enviada = recienLeida
    this.#version = recienLeida.actualizadaEn
  }

  leer = () => this.#estado
  suscribir = (oyente: () => void) => {
    this.#oyentes.add(oyente)
    return () => void this.#oyentes.delete(oyente)
  }
  #decir(cambio: Partial<EstadoGuardado>) {
    this.#estado = { ...this.#estado, ...cambio }
    for (const oyente of [...this.#oyentes]) oyente()
  }

  /** Está atento a la página; devuelve cómo dejar de estarlo. */
  abrir() {
    const alDespertar = () => {
      if (this.#estado.estado === 'error') this.#guardar()
    }
    const alCambiarDePestana = () => {
      ponerseAlDia()
      if (document.visibilityState === 'visible') alDespertar()
      else if (this.#estado.estado === 'pendiente') this.#guardar()
    }
    const alPedirIrse = (e: BeforeUnloadEvent) => {
      ponerseAlDia()
      if (this.#estado.estado === 'guardado') return
      this.#guardar()
      e.preventDefault()
    }
    const mientras = new AbortController()
    const { signal } = mientras
    window.addEventListener('online', alDespertar, { signal })
    window.addEventListener('focus', alDespertar, { signal })
    document.addEventListener('visibilitychange', alCambiarDePestana, { signal })
    window.addEventListener('beforeunload', alPedirIrse, { signal })
    window.addEventListener('pagehide', this.#alIrse, { signal })
    this.#abierta = true
    return () => {
      mientras.abort()
      this.#abierta = false
      clearTimeout(this.#reloj)
      this.guardarYa()
    }
  }

  /** Lo que hay ahora en la página. */
  poner(p: Presentacion) {
    if (p === this.#actual) return
    this.#actual = p
    if (this.#estado.estado === 'guardado') {
      if (!cambios(this.#guardada, p)) return
      this.#decir({ estado: 'pendiente' })
    }
    this.#programar(PAUSA_MS)
  }

  /** Guarda lo que falte; dice si ha podido con todo. */
  guardarYa = async (): Promise<boolean> => {
    // Mientras se guardaba puede haber cambiado algo más.
    while (this.#estado.estado !== 'guardado') if (!(await this.#guardar())) return false
    return true
  }

  /** Cambia lo de aquí por lo que hay guardado. */
  tomarLaOtra = async () => {
    try {
      const otra = await apiPresentador<Presentacion>(this.#ruta, { sinRedirigir: true })
      this.#actual = this.#guardada = this.#enviada = otra
      this.#version = otra.actualizadaEn
      this.#cambiar(() => otra)
      this.#decir({ estado: 'guardado', mensaje: '', conflicto: false })
    } catch (e) {
      this.#decir({ mensaje: explicar(e) })
    }
  }
  /** Guarda lo de aquí entero, en lugar de lo que haya. */
  quedarmeConEsta = () => {
    this.#version = null
    this.#decir({ conflicto: false })
    return this.#guardar()
  }

  #programar(ms: number) {
    clearTimeout(this.#reloj)
    if (this.#abierta) this.#reloj = setTimeout(() => this.#guardar(), ms)
  }

  #guardar(): Promise<boolean> {
    clearTimeout(this.#reloj)
    this.#enCurso ??= this.#intentar().finally(() => {
      this.#enCurso = null
    })
    return this.#enCurso
  }

  async #intentar(): Promise<boolean> {
    const { estado, conflicto, soloLectura } = this.#estado
    if (conflicto || soloLectura) return false
    const envio = this.#enElAire ?? this.#preparar(this.#version === null)
    if (envio) {
      // Lo que no ha podido ser se sigue leyendo hasta que puede.
      if (estado !== 'error') this.#decir({ estado: 'guardando' })
      try {
        this.#alGuardar(envio, await this.#enviar(envio))
      } catch (e) {
        this.#alFallar(envio, e)
        return false
      }
    }
    const falta = cambios(this.#guardada, this.#actual) !== null
    this.#decir({ estado: falta ? 'pendiente' : 'guardado', mensaje: '' })
    if (falta) this.#programar(PAUSA_MS)
    return true
  }

  /** Null si no hay nada que guardar. */
  #preparar(completo: boolean): Envio | null {
    const presentacion = this.#actual
    const cuerpo = completo ? entera(presentacion) : cambios(this.#guardada, presentacion)
    return cuerpo && { presentacion, cuerpo: JSON.stringify(cuerpo), version: this.#version, completo }
  }

  async #enviar(envio: Envio): Promise<Guardada> {
    const { cuerpo, version, completo } = envio
    const { size } = new Blob([cuerpo])
    this.#enviada = envio.presentacion
    try {
      return await apiPresentador<Guardada>(this.#ruta, {
        method: 'PUT',
        body: cuerpo,
        ...(version && { headers: { 'If-Match': version } }),
        keepalive: size < MAX_AL_CERRAR,
        signal: AbortSignal.timeout(ESPERA_MS + Math.round(size / BYTES_POR_MS)),
        sinRedirigir: true,
        sinAvisoLimite: true,
      })
    } catch (e) {
      // El servidor no tiene algo que aquí se daba por guardado.
      if (completo || !(e instanceof ErrorApiPresentador) || e.estado !== 400) throw e
      return this.#enviar({ ...envio, cuerpo: JSON.stringify(entera(envio.presentacion)), completo: true })
    }
  }

  #alGuardar({ presentacion }: Envio, guardada: Guardada) {
    this.#enElAire = null
    this.#guardada = presentacion
    this.#version = guardada.actualizadaEn
    this.#cambiar(p => conCodigos(p, guardada))
  }

  #alFallar(envio: Envio, e: unknown) {
    const estado = e instanceof ErrorApiPresentador ? e.estado : 0
    this.#enElAire = quedaEnElAire(e) ? envio : null
    this.#decir({
      estado: 'error',
      mensaje: explicar(e),
      conflicto: estado === 409,
      soloLectura: estado === 403,
    })
    // Los demás fallos no se arreglan esperando, sino con otro cambio o al volver a esta página.
    if (!estado || estado >= 500 || estado === 429) this.#programar(REINTENTO_MS)
  }

  /** Lo último escrito no puede esperar a que acabe lo que va de camino. */
  #alIrse = () => {
    ponerseAlDia()
    const { estado, conflicto, soloLectura } = this.#estado
    if (estado === 'guardado' || conflicto || soloLectura || this.#enviada === this.#actual) return
    const envio = this.#preparar(false)
    if (envio) this.#enviar(envio).catch(() => {})
  }
}
