/** Todas las salas del servidor, por su PIN. */
import { nanoid } from 'nanoid'
import type { LimitesPlan } from '#shared/cuentas'
import { MODOS, MODOS_PRO } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import { problemaParaPresentar } from '#shared/presentar'
import type { InfoSesion, ModoSesion } from '#shared/sesion'
import { temaGaleriaDe } from '#shared/temas'
import { cortar, type Registro, textoLimpio } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import { modoDisponible } from '../modos/registro'
import { abrirSesion } from './apertura'
import { cerrar, destruir } from './cierre'
import type { Emisor, Sesion } from './sesion'
import { temporizar } from './temporizador'

/** Cuánto sigue en memoria una sala cerrada, con su PIN ocupado. */
const RETENER_CERRADA_MS = 15 * 60_000
const MAX_GRUPO = 40
/** A partir de aquí un plazo es un momento, no unos minutos. */
const ES_MOMENTO = 1e12

/** Con qué cuenta se abre una sala; sin cuentas, vacío. */
export interface CuentaSala {
  propietario?: string | null
  limites?: LimitesPlan
}

export class GestorSesiones {
  private readonly sesiones = new Map<string, Sesion>()
  private readonly db: BaseDatos
  private readonly emisor: Emisor
  private readonly urlBase: () => string

  constructor(db: BaseDatos, emisor: Emisor, urlBase: () => string) {
    this.db = db
    this.emisor = emisor
    this.urlBase = urlBase
  }

  crear(datos: Registro, { propietario = null, limites }: CuentaSala = {}): Sesion {
    // Se lee de nuevo: la copia es de esta sala, y lo que se edite después no le llega.
    const presentacion =
      typeof datos.presentacionId === 'string' ? this.db.obtenerPresentacion(datos.presentacionId) : null
    if (!presentacion) throw new ErrorVupa('no_encontrada', 'No encontramos esa presentación.')
    if (!presentacion.diapositivas.length)
      throw new ErrorVupa('no_encontrada', 'La presentación no tiene diapositivas.')
    const problema = problemaParaPresentar(presentacion)
    if (problema) throw new ErrorVupa('datos_invalidos', `Antes de presentar, arregla esto. ${problema}`)

    const modo: ModoSesion = datos.modo === 'a_tu_ritmo' ? 'a_tu_ritmo' : 'en_vivo'
    const juego = leerJuego(datos.juego, modo)
    if (!MODOS_PRO.includes(juego)) {
      if (presentacion.ajustes.ambiente === 'pro')
        throw new ErrorVupa(
          'no_disponible',
          `Ese modo de juego es para ambiente Fiesta. En Pro puedes usar ${NOMBRES_PRO}.`,
        )
      if (limites?.modos === 'basicos')
        throw new ErrorVupa(
          'no_disponible',
          `Ese modo de juego no entra en tu plan. Puedes usar ${NOMBRES_PRO}.`,
        )
    }
    if (limites) aplicarPlan(presentacion, limites)

    const pin = this.sortearPin()
    const ensayo = datos.ensayo === true
    const s = abrirSesion({
      id: nanoid(12),
      pin,
      presentacion,
      modo,
      plazo: leerPlazo(datos.plazo),
      urlUnirse: `${this.urlBase()}/j/${pin}`,
      db: ensayo ? null : this.db,
      emisor: this.emisor,
      alCerrar: cerrada => this.retener(cerrada),
      juego,
      grupo: ensayo ? null : leerGrupo(datos.grupo),
      ensayo,
      comodines: datos.comodines === true,
      propietario,
      maxParticipantes: limites?.participantes,
    })
    this.sesiones.set(pin, s)
    return s
  }

  obtener(pin: unknown): Sesion {
    const s = this.buscar(pin)
    if (!s) throw new ErrorVupa('pin_no_existe', 'No hay ninguna sesión con ese código.')
    return s
  }
  buscar(pin: unknown): Sesion | undefined {
    return typeof pin === 'string' ? this.sesiones.get(pin) : undefined
  }
  info(pin: unknown): InfoSesion | null {
    return this.buscar(pin)?.info() ?? null
  }
  todas(): Sesion[] {
    return [...this.sesiones.values()]
  }

  /** Antes de borrar una cuenta: sus salas se cierran, y sus filas van a desaparecer. */
  cerrarDe(propietario: string) {
    for (const s of this.sesiones.values()) {
      if (s.opciones.propietario !== propietario) continue
      if (!s.cerrada) {
        cerrar(s)
        s.notificar()
      }
      s.db = null
    }
  }

  /** Al apagar, antes que las conexiones. */
  destruir() {
    for (const s of this.sesiones.values()) destruir(s)
    this.sesiones.clear()
  }

  private retener(s: Sesion) {
    temporizar(s, RETENER_CERRADA_MS, () => {
      destruir(s)
      if (this.sesiones.get(s.pin) === s) this.sesiones.delete(s.pin)
    })
  }

  private sortearPin(): string {
    for (let i = 0; i < 1000; i++) {
      const pin = String(100_000 + Math.floor(Math.random() * 900_000))
      if (!this.sesiones.has(pin)) return pin
    }
    throw new ErrorVupa('error_interno', 'No quedan códigos libres. Termina alguna sesión.')
  }
}

const NOMBRES_PRO = new Intl.ListFormat('es', { type: 'disjunction' }).format(
  MODOS_PRO.map(id => MODOS.find(m => m.id === id)?.nombre ?? id),
)

function leerJuego(dado: unknown, modo: ModoSesion) {
  if (dado === undefined || dado === null || dado === '' || dado === 'clasico') return 'clasico'
  if (!modoDisponible(dado)) throw new ErrorVupa('no_disponible', 'Ese modo de juego aún no está disponible.')
  if (modo !== 'en_vivo') throw new ErrorVupa('no_disponible', 'Este modo de juego solo funciona en directo.')
  return dado
}

function leerPlazo(dado: unknown): number | null {
  if (typeof dado !== 'number' || !Number.isFinite(dado) || dado <= 0) return null
  return dado >= ES_MOMENTO ? dado : Date.now() + Math.round(dado * 60_000)
}

const leerGrupo = (dado: unknown): string | null => cortar(textoLimpio(dado), MAX_GRUPO) || null

/** Lo que el plan no incluye se quita de la copia: la presentación guardada lo conserva. */
function aplicarPlan({ ajustes }: Presentacion, { marcaPropia, formularioEntrada }: LimitesPlan) {
  if (!marcaPropia && ajustes.marca) {
    const { logo, ...aspecto } = ajustes.marca
    if (temaGaleriaDe(aspecto)) ajustes.marca = aspecto
    else delete ajustes.marca
  }
  if (!formularioEntrada) {
    delete ajustes.camposEntrada
    delete ajustes.avisoDatos
  }
}
