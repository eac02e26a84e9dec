/** Todas las salas del servidor, por su PIN. */
import { nanoid } from 'nanoid'
import { ahora } from '#shared/ahora'
import type { LimitesPlan } from '#shared/cuentas'
import type { DeFuera } from '#shared/peticiones'
import { type Deudor, Memoria } from '../aforo/memoria'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import { leerIntento } from '../validacion/campos'
import { abrirSesion } from './apertura'
import { acabar, cerrar, destruir } from './cierre'
import { leerEncargo } from './encargo'
import type { Emisor, Sesion } from './sesion'
import { temporizar } from './temporizador'

const HORA_MS = 3_600_000
/** Cuánto sigue en memoria una sala cerrada, con su PIN ocupado. */
const RETENER_CERRADA_MS = 15 * 60_000
/** Cuánto espera una sala en directo a que vuelva alguien. */
const ESPERA_VACIA_MS = 3 * 24 * HORA_MS
/** Si falta memoria: a quien la abrió, o a alguien de allí, se le deja sitio tras el descanso; a los demás, al día siguiente. */
const DESCANSO_MS = HORA_MS
const ABANDONO_MS = 12 * HORA_MS
/** Cuánto se guarda el sitio de una sala a tu ritmo sin plazo en la que ya no entra nadie. */
const OLVIDO_MS = 30 * 24 * HORA_MS
const REPASO_MS = HORA_MS
const MAX_CERRANDO_MS = 50
/** Lo que la sala guarda de cada persona, y lo que sabe cada pantalla suya. */
const PESO_PERSONA = 8000

/** Con qué cuenta se abre una sala; sin cuentas, vacío. */
export interface CuentaSala {
  propietario?: string | null
  limites?: LimitesPlan
  /** Desde dónde. */
  visitante?: string
}

/** Lo que ocupa algo que llega de un móvil. */
export interface Aportado {
  bytes: number
  imagen: boolean
}

const quienAbrio = ({ opciones: { propietario, visitante } }: Sesion) => propietario ?? visitante

/** Una cerrada ya no hace falta, aunque aún se vea la despedida. A una a tu ritmo se vuelve hasta su plazo. */
function cedeSitio(s: Sesion, { visitante, abre }: Deudor): boolean {
  const esDeAlli = s.opciones.visitante === visitante || quienAbrio(s) === abre
  if (s.cerrada) return esDeAlli
  if (s.seVuelve && s.plazo) return false
  const espera = s.seVuelve ? OLVIDO_MS : esDeAlli ? DESCANSO_MS : ABANDONO_MS
  return s.vacia && ahora() - s.ultimaVez >= espera
}

export class GestorSesiones {
  private readonly sesiones = new Map<string, Sesion>()
  private readonly db: BaseDatos
  private readonly emisor: Emisor
  private readonly urlBase: () => string
  private readonly memoria: Memoria
  private readonly repaso = setInterval(() => this.cerrarOlvidadas(), REPASO_MS).unref()

  constructor(db: BaseDatos, emisor: Emisor, urlBase: () => string, memoria = new Memoria()) {
    this.db = db
    this.emisor = emisor
    this.urlBase = urlBase
    this.memoria = memoria
  }

  crear(
    datos: DeFuera<'presentador:crear'>,
    { propietario = null, limites, visitante = '' }: CuentaSala = {},
  ): Sesion {
    const intento = leerIntento(datos.intento)
    const yaAbierta = intento && this.todas().find(s => s.opciones.intento === intento)
    if (yaAbierta) return yaAbierta
    const encargo = leerEncargo(this.db, datos, limites)
    const peso = this.db.pesoPresentacion(encargo.presentacion.id)
    const quien = { visitante, abre: propietario ?? visitante }
    this.exigirSitio(quien, peso)
    const pin = this.sortearPin()
    const s = abrirSesion({
      ...encargo,
      id: nanoid(12),
      pin,
      urlUnirse: `${this.urlBase()}/j/${pin}`,
      db: encargo.ensayo ? null : this.db,
      emisor: this.emisor,
      alCerrar: cerrada => this.retener(cerrada),
      propietario,
      visitante,
      maxParticipantes: limites?.participantes,
      intento,
    })
    this.sesiones.set(pin, s)
    // La presentación, con sus fotos, se queda en la memoria mientras dure la sala.
    this.memoria.tomar(s, quien, peso)
    return s
  }

  /** Lo que alguien deja en una sala se queda en la memoria hasta que se cierra. */
  recibir<T>(s: Sesion, visitante: string, { bytes, imagen }: Aportado, hacer: () => T): T {
    const { memoria } = this
    const cabe = () => (imagen ? memoria.cabe(visitante, bytes) : memoria.cabeLoPequeno(visitante, bytes))
    if (!this.hacerSitio({ visitante }, cabe))
      throw new ErrorVupa('demasiadas', 'Ahora no cabe nada más. Prueba dentro de un rato.')
    const hecho = hacer()
    memoria.tomar(s.respuestas, { visitante }, bytes)
    return hecho
  }

  /** Quien vuelve, o llega en lugar de otra persona, no ocupa más. */
  sentar<T>(s: Sesion, visitante: string, unirse: () => T): T {
    const { size } = s.participantes
    const dentro = unirse()
    if (s.participantes.size > size) this.memoria.tomar(s, { visitante }, PESO_PERSONA)
    return dentro
  }

  private exigirSitio(quien: Required<Deudor>, peso: number) {
    const { memoria } = this
    const suya = (s: Sesion) => quienAbrio(s) === quien.abre
    const cabe =
      this.hacerSitio(quien, () => memoria.cabeSalaDe(quien.abre, peso), suya) &&
      this.hacerSitio(quien, () => memoria.cabe(quien.visitante, peso))
    if (!cabe)
      throw new ErrorVupa(
        'demasiadas',
        this.todas().some(s => suya(s) && !s.cerrada)
          ? 'Hay demasiadas salas abiertas a la vez. Termina alguna para abrir otra.'
          : 'Ahora no cabe nada más. Prueba dentro de un rato.',
      )
  }

  /**
   * Se olvidan las cerradas y, después, se cierran antes de tiempo las que más llevan sin nadie. Devuelve si ha bastado: cerrar
   * muchas muy llenas detendría a las demás, y las que falten se cierran cuando se pida otra vez.
   */
  private hacerSitio(para: Deudor, cabe: () => boolean, vale = (_: Sesion) => true): boolean {
    if (cabe()) return true
    const ceden = this.todas().filter(s => cedeSitio(s, para) && vale(s))
    const hasta = performance.now() + MAX_CERRANDO_MS
    const antes = (a: Sesion, b: Sesion) => Number(b.cerrada) - Number(a.cerrada) || a.ultimaVez - b.ultimaVez
    for (const s of ceden.sort(antes)) {
      if (cabe() || performance.now() > hasta) break
      if (s.seVuelve) acabar(s)
      else if (!s.cerrada) cerrar(s)
      // Lo que aún no está guardado solo está ahí.
      if (!s.debidas.size) this.olvidar(s)
    }
    return cabe()
  }

  obtener(pin: unknown): Sesion {
    const s = this.buscar(pin)
    if (!s) throw new ErrorVupa('pin_no_existe', 'No hay ninguna sesión con ese código.')
    return s
  }
  buscar(pin: unknown): Sesion | undefined {
    return typeof pin === 'string' ? this.sesiones.get(pin) : undefined
  }
  todas(): Sesion[] {
    return [...this.sesiones.values()]
  }

  /** Antes de borrar lo guardado de una cuenta o de una sesión: sus salas se cierran y ya no escriben. */
  cerrarDe(de: { propietario: string } | { id: string }) {
    for (const s of this.sesiones.values()) {
      if ('id' in de ? s.id !== de.id : s.opciones.propietario !== de.propietario) continue
      s.db = null
      if (s.cerrada) continue
      cerrar(s)
      s.notificar()
    }
  }

  /** Al apagar, antes que las conexiones. */
  destruir() {
    clearInterval(this.repaso)
    for (const s of this.sesiones.values()) destruir(s)
    this.sesiones.clear()
  }

  /** Al acabar, la gente cierra la pestaña y ya está. */
  private cerrarOlvidadas() {
    const limite = ahora() - ESPERA_VACIA_MS
    for (const s of this.sesiones.values())
      if (!s.seVuelve && !s.cerrada && s.vacia && s.ultimaVez <= limite) temporizar(s, 0, () => cerrar(s))
  }

  private retener(s: Sesion) {
    s.ultimaVez = ahora()
    this.memoria.soltar(s.respuestas)
    temporizar(s, RETENER_CERRADA_MS, () => this.olvidar(s))
  }

  private olvidar(s: Sesion) {
    destruir(s)
    this.memoria.soltar(s)
    if (this.sesiones.get(s.pin) === s) this.sesiones.delete(s.pin)
  }

  private sortearPin(): string {
    for (let i = 0; i < 1000; i++) {
      const pin = String(100_000 + Math.floor(Math.random() * 900_000))
      if (!this.sesiones.has(pin)) return pin
    }
    throw new ErrorVupa('error_interno', 'No quedan códigos libres. Termina alguna sesión.')
  }
}
