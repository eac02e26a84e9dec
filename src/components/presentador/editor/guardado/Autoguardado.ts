/**
 * Lleva al servidor lo que se edita, de una petición en una. Nada de lo escrito se pierde, ni aquí ni en otra página que
 * edite lo mismo: lo que no ha podido guardarse se vuelve a intentar, y mientras tanto se dice qué pasa y qué se puede
 * hacer.
 */
import { nanoid } from 'nanoid'
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador, ErrorApiPresentador } from '@/components/comun/api-presentador'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { cambios, conCodigos, conFotos, entera, type Guardada } from './cambios'
import { juntar, type Parte, type Union } from './juntar'

/** Desde la última tecla. */
const PAUSA_MS = 700
const REINTENTO_MS = 3000
/** Lo que se espera una respuesta: un rato, y un segundo más por cada 50 KB de fotos. */
const esperar = (bytes: number) => AbortSignal.timeout(15_000 + Math.round(bytes / 50))
/** Lo que puede pesar la versión de otra página. */
const MAX_BYTES = 8_000_000
/** Lo que el navegador termina de enviar por una pestaña que se cierra. */
const MAX_AL_CERRAR = 60_000

export interface EstadoGuardado {
  estado: 'guardado' | 'pendiente' | 'guardando' | 'error'
  /** Qué ha pasado y qué hacer; vacío si no hay que hacer nada. */
  mensaje: string
  /** Lo que también se ha cambiado en otra página, distinto. Espera a que se elija; lo demás se guarda. */
  enDuda: Parte[]
  /** El servidor ha dicho que aquí solo se puede mirar. */
  soloLectura: boolean
}
interface Envio {
  presentacion: Presentacion
  cuerpo: string
  /** La versión de la que parte. */
  version: string
  /** Lleva todo, también lo que no ha cambiado. */
  entera?: true
}
type Cambiar = (cambio: (p: Presentacion) => Presentacion) => void

const SIN_CONEXION = 'No hay conexión con Velmot. Puedes seguir: se guardará en cuanto vuelva.'

/** Con un nombre, el servidor reconoce el que ya le llegó. */
const conIntento = (cuerpo: object) => JSON.stringify({ intento: nanoid(), ...cuerpo })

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
  if (estado === 413) return `${message} Quita alguna imagen o pon una más ligera, y se guardará.`
  if (estado >= 500) return 'Velmot no ha podido guardar y lo está intentando otra vez. Puedes seguir.'
  return message
}

export class Autoguardado {
  #estado: EstadoGuardado = { estado: 'guardado', mensaje: '', enDuda: [], soloLectura: false }
  #oyentes = new Set<() => void>()
  readonly #ruta: string
  readonly #cambiar: Cambiar
  #actual: Presentacion
  /** Lo que tiene el servidor, como está escrito aquí, y cómo llama él a esa versión. */
  #guardada: Presentacion
  #version: string
  /** Lo que se ha mandado y no se sabe si ha llegado: se repite tal cual antes que nada. */
  #enElAire: Envio | null = null
  /** Lo que quizá tenga el servidor sin haberlo dicho: no es de nadie más. */
  #quizas = new Set<Presentacion>()
  #enCurso: Promise<boolean> | null = null
  #abierta = false
  #reloj?: ReturnType<typeof setTimeout>

  /** `cambiar` pone en la página lo que llega del servidor; al volver, ya está puesto. */
  constructor(recienLeida: Presentacion, cambiar: Cambiar) {
    this.#ruta = `/presentaciones/${encodeURIComponent(recienLeida.id)}`
    this.#cambiar = cambiar
    this.#actual = this.#guardada = recienLeida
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

  /** Lo que tiene el servidor: la otra versión de lo que está en duda. */
  leerGuardada = () => this.#guardada
  /** De esto que estaba en duda vale lo de aquí. */
  quedarmeConLoMio = (parte: Parte) => {
    this.#decir({ enDuda: this.#estado.enDuda.filter(p => p !== parte) })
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
    if (this.#estado.soloLectura) return false
    const envio = this.#enElAire ?? this.#preparar()
    if (envio) {
      // Lo que no ha podido ser se sigue leyendo hasta que puede.
      if (this.#estado.estado !== 'error') this.#decir({ estado: 'guardando' })
      try {
        await this.#enviar(envio)
      } catch (e) {
        this.#alFallar(e)
        return false
      }
    }
    const falta = this.#preparar() !== null
    const hayDudas = this.#estado.enDuda.length > 0
    this.#decir({ estado: falta ? 'pendiente' : hayDudas ? 'error' : 'guardado', mensaje: '' })
    if (falta) this.#programar(PAUSA_MS)
    return falta || !hayDudas
  }

  /** Null si no hay nada que guardar. */
  #preparar(desde = this.#guardada): Envio | null {
    const presentacion = this.#estado.enDuda.length ? this.#juntar(this.#guardada).segura : this.#actual
    const cuerpo = cambios(desde, presentacion)
    return cuerpo && { presentacion, cuerpo: conIntento(cuerpo), version: this.#version }
  }

  /** Acaba cuando el servidor lo tiene. */
  async #enviar(envio: Envio): Promise<void> {
    this.#enElAire = envio
    try {
      const guardada = await this.#pedir(envio)
      this.#guardada = envio.presentacion
      this.#version = guardada.actualizadaEn
      this.#enElAire = null
      this.#quizas.clear()
      this.#cambiar(p => conCodigos(p, guardada))
    } catch (e) {
      if (quedaEnElAire(e)) {
        this.#quizas.add(envio.presentacion)
        throw e
      }
      const { estado } = e as ErrorApiPresentador
      if (estado === 409) return this.#ponerAlDia()
      this.#enElAire = null
      if (estado !== 400 || envio.entera) throw e
      // El servidor no tiene algo que aquí se daba por guardado.
      await this.#enviar({ ...envio, cuerpo: conIntento(entera(envio.presentacion)), entera: true })
    }
  }

  /** Otra página ha guardado entretanto: se junta lo suyo con lo de aquí, y se guarda encima. */
  async #ponerAlDia() {
    const leer = (que: string, bytes: number) =>
      apiPresentador<Presentacion>(this.#ruta + que, { signal: esperar(bytes), sinRedirigir: true })
    // Con todas sus fotos tardaría, y quien escribe sin parar guardaría siempre antes.
    const ligera = await leer('?fotos=huellas', 0)
    const otra = conFotos(ligera, [this.#guardada, this.#actual]) ?? (await leer('', MAX_BYTES))
    this.#enElAire = null
    this.#juntar(otra)
    this.#quizas.clear()
    this.#version = otra.actualizadaEn
    const sigue = this.#preparar()
    if (sigue) await this.#enviar(sigue)
  }

  #juntar(otra: Presentacion): Union {
    ponerseAlDia()
    const conocidas = [this.#guardada, ...this.#quizas]
    const { enDuda } = this.#estado
    let union: Union | undefined
    // La página puede llevar ya algo que aún no ha llegado aquí.
    this.#cambiar(p => {
      union = juntar(conocidas, p, otra, enDuda)
      return union.junta
    })
    union ??= juntar(conocidas, this.#actual, otra, enDuda)
    this.#actual = union.junta
    this.#guardada = union.guardada
    if (`${union.enDuda}` !== `${enDuda}`) this.#decir({ enDuda: union.enDuda })
    return union
  }

  #alFallar(e: unknown) {
    const estado = e instanceof ErrorApiPresentador ? e.estado : 0
    this.#decir({ estado: 'error', mensaje: explicar(e), soloLectura: estado === 403 })
    // Los demás fallos no se arreglan esperando, sino con otro cambio o al volver a esta página.
    if (!estado || estado >= 500 || estado === 429) this.#programar(REINTENTO_MS)
  }

  /** Lo último escrito no puede esperar a que acabe lo que va de camino: sale con ello, que quizá no llegue. */
  #alIrse = () => {
    ponerseAlDia()
    if (this.#estado.estado === 'guardado') return
    this.#guardar()
    const primero = this.#enElAire
    const resto = primero && this.#preparar(primero.presentacion)
    if (resto) this.#pedir({ ...primero, cuerpo: `[${primero.cuerpo},${resto.cuerpo}]` }).catch(() => {})
  }

  #pedir({ cuerpo, version }: Envio): Promise<Guardada> {
    const { size } = new Blob([cuerpo])
    return apiPresentador<Guardada>(this.#ruta, {
      method: 'PUT',
      body: cuerpo,
      headers: { 'If-Match': version },
      keepalive: size < MAX_AL_CERRAR,
      signal: esperar(size),
      sinRedirigir: true,
      sinAvisoLimite: true,
    })
  }
}
