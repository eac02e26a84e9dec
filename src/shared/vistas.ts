/**
 * La vista entera que cada pantalla recibe tras cada cambio, y las dos partes en que viaja la de un móvil:
 * `comun`, la misma para toda la sala, y `propia`, lo que solo es de ese móvil.
 */
import type { Cambio } from './cambios'
import type { BusquedaPublica } from './caza'
import type { Diapositiva, DiapositivaBusqueda, Idioma, TipoDiapositiva } from './diapositivas'
import type { CampoEntrada, DatosEntrada } from './entrada'
import type { EstadoModo } from './juego'
import type { IdComodin } from './modos'
import type { EscalonALaVista } from './podio'
import type { Presentacion } from './presentaciones'
import type { EntradaMarcador, Equipo, FilaMarcadorEquipos, ResultadoPersonal } from './puntuacion'
import type { Respuesta } from './respuestas'
import type { Resultados } from './resultados'
import type { Fase, ModoSesion, ParticipantePublico, PreguntaPublico } from './sesion'
import type { Ambiente, MarcaPresentacion } from './temas'

/** El botón del paso siguiente. */
export interface BotonSiguiente {
  /** Lo que va a pasar. */
  nombre: string
  /** Hace lo mismo que «Ver resultados». */
  revela?: true
  /** Lo que hay que preguntar antes: acabar la sesión, o empezarla sin nadie. */
  pregunta?: 'terminar' | 'empezar'
  /** Primero se cierra la votación y se ve quién gana: lo hace «presentador:cerrarVotacion». */
  votacion?: true
}

export interface VistaPresentador {
  sesionId: string
  pin: string
  urlUnirse: string
  modo: ModoSesion
  /** En la hora de `ahora`; en la sala es una fecha. */
  plazo: number | null
  presentacion: Presentacion
  fase: Fase
  /** -1 a tu ritmo. */
  indice: number
  diapositiva: Diapositiva | null
  abiertaEn: number | null
  terminaEn: number | null
  /** Cuándo se cierra la pregunta, si a alguien le queda más tiempo que a la sala. */
  cierraEn?: number
  /** Reloj del servidor al enviar. */
  ahora: number
  participantes: (ParticipantePublico & { datos?: DatosEntrada })[]
  equipos: Equipo[]
  respondidas: number
  /** Cuántas personas pueden responder aún y no lo han hecho, también si acaban de perder la conexión. */
  faltan?: number
  resultados: Resultados | null
  marcador: EntradaMarcador[]
  marcadorEquipos: FilaMarcadorEquipos[]
  preguntas: PreguntaPublico[]
  bloqueada: boolean
  /** No cabe nadie más. */
  completa?: true
  juego: EstadoModo
  grupo: string | null
  comodinesActivos: boolean
  comparacion: { diapositivaAntes: string; antes: Resultados; despues: Resultados } | null
  urlMando: string
  /** Null al cerrar. */
  siguiente: BotonSiguiente | null
  ensayo?: true
  /** Solo al cerrar. */
  respuestasTotales?: number
  /** Los dos siguientes solo existen con este. */
  controlRespuestas?: true
  resultadosOcultos?: boolean
  respuestasCerradas?: boolean
  /** Solo a tu ritmo. */
  progreso?: { participanteId: string; indice: number; terminado: boolean }[]
  /** A tu ritmo, de cada diapositiva en la que algo espera a que quien presenta lo apruebe. */
  porAprobar?: { diapositivaId: string; resultados: Resultados }[]
}

type Secretos = 'notas' | 'correctas' | 'correcta' | 'aceptadas' | 'zonaCorrecta' | 'correcto' | 'tolerancia'
type Publica<D> = D extends DiapositivaBusqueda ? BusquedaPublica : Omit<D, Secretos>
/** Una diapositiva sin nada que delate la respuesta. */
export type DiapositivaPublica = Publica<Diapositiva>
type Publicas = { [D in DiapositivaPublica as D['tipo']]: D }
export type DiapositivaPublicaDe<T extends TipoDiapositiva> = Publicas[T]

export interface EstadoComodines {
  activos: boolean
  disponibles: IdComodin[]
  usadoAhora: IdComodin | null
  opcionesQuitadas: string[]
  terminaEnPropio: number | null
}
export interface Persona {
  apodo: string
  avatar: string
  equipoId: string | null
}

export interface VistaParticipante {
  sesionId: string
  pin: string
  titulo: string
  modo: ModoSesion
  /** En la hora de `ahora`; en la sala es una fecha. */
  plazo: number | null
  fase: Fase
  indice: number
  total: number
  diapositiva: DiapositivaPublica | null
  abiertaEn: number | null
  terminaEn: number | null
  ahora: number
  yo: ParticipantePublico & { posicion: number | null }
  equipo: Equipo | null
  miRespuesta: Respuesta | null
  miResultado: ResultadoPersonal | null
  miDibujoId?: string
  charla?: true
  resultados: Resultados | null
  /** Las tres primeras filas del marcador. Nuestras páginas miran `escalones`. */
  podio: EntradaMarcador[] | null
  /** Desde el podio, quién está en él; nadie, si nadie tiene puntos. */
  escalones?: EscalonALaVista[]
  /** En cuál está esta persona. */
  miEscalon?: number
  reaccionesActivas: boolean
  preguntasActivas: boolean
  preguntas: PreguntaPublico[]
  juego: EstadoModo
  comodines: EstadoComodines
  eliminado: boolean
  personas: Record<string, Persona>
  terminaEnExtra: number | null
  modoSeguro: boolean
  confianza: boolean
  ambiente: Ambiente
  idiomas: Idioma[]
  camposEntrada?: CampoEntrada[]
  marca?: MarcaPresentacion
  ensayo?: true
  resultadosOcultos?: true
  respuestasCerradas?: true
  votosNotasRestantes?: number
  /** En nuestras páginas: las clases de diapositiva que quedaban al entrar, para ir cargando lo que pidan. */
  tipos?: TipoDiapositiva[]
}

type Propios =
  | 'yo'
  | 'equipo'
  | 'miRespuesta'
  | 'miResultado'
  | 'comodines'
  | 'eliminado'
  | 'terminaEnExtra'
  | 'miDibujoId'
  | 'miEscalon'
  | 'votosNotasRestantes'
export type VistaComun = Omit<VistaParticipante, Propios | 'ahora' | 'tipos'>

interface ConId {
  id: string
}
/** Lo que una lista de `comun` tiene de distinto en un móvil. */
export interface Capa {
  /** Campos que se ponen sobre la entrada con ese id. */
  marcas?: Record<string, object>
  /** Entradas que solo ve este móvil, con su sitio en la lista ya completa, de menor a mayor. */
  suyas?: [sitio: number, entrada: ConId][]
  /** Todos los ids, en el orden de este móvil. */
  orden?: string[]
}
/** Las listas que admiten capa: la de preguntas, la de `diapositiva` y las de `resultados`. */
export interface Capas {
  preguntas?: Capa
  elementos?: Capa
  notas?: Capa
  fotos?: Capa
  pistas?: Capa
}
/** Cada campo sustituye al de `comun`; las capas se ponen sobre sus listas. */
export interface VistaPropia extends Pick<VistaParticipante, Propios>, Partial<VistaComun> {
  capas?: Capas
  /** Campos propios dentro de `resultados`. */
  enResultados?: object
}

function conCapa<T extends ConId>(lista: T[], { marcas = {}, suyas = [], orden }: Capa): T[] {
  let unida = lista.map(x => (Object.hasOwn(marcas, x.id) ? { ...x, ...marcas[x.id] } : x))
  if (orden) {
    const porId = new Map(unida.map(x => [x.id, x]))
    unida = orden.flatMap(id => porId.get(id) ?? [])
  }
  for (const [sitio, entrada] of suyas) unida.splice(sitio, 0, entrada as T)
  return unida
}

/** El mismo objeto, si no hay ninguna capa que poner. */
function conCapas<T extends object>(dueno: T, capas: Capas, ...campos: (keyof Capas)[]): T {
  let nuevo = dueno
  for (const campo of campos) {
    const lista = (dueno as Record<string, unknown>)[campo]
    const capa = capas[campo]
    if (capa && Array.isArray(lista)) nuevo = { ...nuevo, [campo]: conCapa(lista, capa) }
  }
  return nuevo
}

/** La vista completa de un móvil. */
export function unirVista(comun: VistaComun, propia: VistaPropia, ahora: number): VistaParticipante {
  const { capas = {}, enResultados, ...campos } = propia
  const vista = conCapas({ ...comun, ...campos, ahora } as VistaParticipante, capas, 'preguntas')
  if (vista.diapositiva) vista.diapositiva = conCapas(vista.diapositiva, capas, 'elementos')
  if (vista.resultados) vista.resultados = conCapas(vista.resultados, capas, 'notas', 'fotos', 'pistas')
  if (vista.resultados && enResultados)
    vista.resultados = { ...vista.resultados, ...enResultados } as Resultados
  return vista
}

/** Mensajes a las páginas propias, que guardan la última vista y solo reciben lo que cambia. */
export interface VistaEntera {
  pin: string
  /** Versión de `comun`. */
  n: number
  ahora: number
  tipos: TipoDiapositiva[]
  comun: VistaComun
  propia: VistaPropia
}
export interface CambioComun {
  pin: string
  de: number
  n: number
  ahora: number
  cambio: Cambio | undefined
}
export interface CambioPropia {
  pin: string
  ahora: number
  cambio: Cambio | undefined
  /** Detrás viene un cambio de `comun`: se enseñan juntos. */
  sigue: boolean
}
export interface CambioPresentador {
  pin: string
  n: number
  ahora: number
  cambio: Cambio | undefined
}
