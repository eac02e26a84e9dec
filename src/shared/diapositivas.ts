/** Las diapositivas de una presentación y lo que todos saben de ellas. */
import type { ZonaCorrecta, ZonaPizarra } from './geometria'
import type { Resultados } from './resultados'

/** Lo que vale para un tipo. Se dice aquí y en ningún otro sitio; quien los trata a todos tiene una tabla completa. */
interface DatosTipo {
  /** Las de «reto» pueden dar puntos. */
  familia: 'reto' | 'charla' | 'juegos' | 'contenido'
  /** Lo que aporta cada persona: nada, una respuesta, o varias en una actividad con etapas propias. */
  aporta: 'nada' | 'una' | 'varias'
  /** Si no da puntos, la pantalla grande enseña sus resultados según llegan. Al cerrar siguen igual, o crecen. */
  enVivo: 'igual' | 'crece' | false
  /** El campo con lo que se elige, ordena, coloca o valora. */
  lista: 'opciones' | 'elementos' | 'afirmaciones' | null
  /** O lo que se elige, si es siempre lo mismo. */
  fijas: readonly OpcionFija[] | null
  /** Cómo se leen sus respuestas juntas, en la sala y en los informes. */
  resultados: Resultados['tipo']
  /** Tiene los ejes, la escala, la imagen o las zonas sin los que esos resultados no se entienden. */
  marco: boolean
}

export const VERDADERO_FALSO = { verdadero: 'Verdadero', falso: 'Falso' }
interface OpcionFija {
  id: string
  palabra: keyof typeof VERDADERO_FALSO
  /** La de su color y su forma, desde 0. */
  ficha: number
}
/** «Verdadero» va primero, pero lleva la segunda ficha: en todas las pantallas igual. */
const V_F: readonly OpcionFija[] = [
  { id: 'v', palabra: 'verdadero', ficha: 1 },
  { id: 'f', palabra: 'falso', ficha: 0 },
]

/** En el orden en que se ofrecen. */
// biome-ignore format: una tabla se lee junta
export const DATOS_TIPO = {
  eleccion:        { familia: 'reto',      aporta: 'una',    enVivo: false,   lista: 'opciones',     fijas: null, resultados: 'conteo',    marco: false },
  verdadero_falso: { familia: 'reto',      aporta: 'una',    enVivo: false,   lista: null,           fijas: V_F,  resultados: 'conteo',    marco: false },
  escribe:         { familia: 'reto',      aporta: 'una',    enVivo: false,   lista: null,           fijas: null, resultados: 'textos',    marco: false },
  ordenar:         { familia: 'reto',      aporta: 'una',    enVivo: false,   lista: 'elementos',    fijas: null, resultados: 'orden',     marco: false },
  deslizador:      { familia: 'reto',      aporta: 'una',    enVivo: 'crece', lista: null,           fijas: null, resultados: 'numerico',  marco: true },
  pin:             { familia: 'reto',      aporta: 'una',    enVivo: false,   lista: null,           fijas: null, resultados: 'pines',     marco: true },
  sondeo:          { familia: 'charla',    aporta: 'una',    enVivo: 'igual', lista: 'opciones',     fijas: null, resultados: 'conteo',    marco: false },
  nube:            { familia: 'charla',    aporta: 'una',    enVivo: 'igual', lista: null,           fijas: null, resultados: 'palabras',  marco: false },
  abierta:         { familia: 'charla',    aporta: 'una',    enVivo: 'igual', lista: null,           fijas: null, resultados: 'textos',    marco: false },
  escala:          { familia: 'charla',    aporta: 'una',    enVivo: 'crece', lista: 'afirmaciones', fijas: null, resultados: 'escalas',   marco: true },
  ranking:         { familia: 'charla',    aporta: 'una',    enVivo: 'crece', lista: 'opciones',     fijas: null, resultados: 'orden',     marco: false },
  reparte100:      { familia: 'charla',    aporta: 'una',    enVivo: 'crece', lista: 'opciones',     fijas: null, resultados: 'reparto',   marco: false },
  cuadrante:       { familia: 'charla',    aporta: 'una',    enVivo: 'crece', lista: 'elementos',    fijas: null, resultados: 'cuadrante', marco: true },
  preguntas:       { familia: 'charla',    aporta: 'nada',   enVivo: false,   lista: null,           fijas: null, resultados: 'ninguno',   marco: false },
  pizarra:         { familia: 'charla',    aporta: 'varias', enVivo: false,   lista: null,           fijas: null, resultados: 'notas',     marco: true },
  dibujo:          { familia: 'juegos',    aporta: 'una',    enVivo: false,   lista: null,           fijas: null, resultados: 'dibujos',   marco: false },
  foto:            { familia: 'juegos',    aporta: 'varias', enVivo: false,   lista: null,           fijas: null, resultados: 'fotos',     marco: false },
  busqueda:        { familia: 'juegos',    aporta: 'varias', enVivo: false,   lista: null,           fijas: null, resultados: 'busqueda',  marco: false },
  contenido:       { familia: 'contenido', aporta: 'nada',   enVivo: false,   lista: null,           fijas: null, resultados: 'ninguno',   marco: false },
} as const satisfies Record<Diapositiva['tipo'], DatosTipo>

export type TipoDiapositiva = keyof typeof DATOS_TIPO
export const TIPOS = Object.keys(DATOS_TIPO) as TipoDiapositiva[]

/** Los tipos de los que vale eso: `TiposCon<{ aporta: 'varias' }>`. */
export type TiposCon<Datos extends Partial<DatosTipo>> = {
  [T in TipoDiapositiva]: (typeof DATOS_TIPO)[T] extends Datos ? T : never
}[TipoDiapositiva]

export const DISENOS = ['texto', 'titulo', 'grande', 'unirse'] as const
export const PLANTILLAS_PIZARRA = ['libre', '2x2', 'retro', 'dafo', 'empezar_dejar_seguir'] as const
export type PlantillaPizarra = (typeof PLANTILLAS_PIZARRA)[number]

/** Idiomas de la sala y de los contenidos. */
export const IDIOMAS = ['es', 'en', 'fr', 'pt', 'zh'] as const
export type Idioma = (typeof IDIOMAS)[number]

export interface TextosTraducidos {
  titulo?: string
  subtitulo?: string
  cuerpo?: string
  /** Texto de cada opción, elemento o afirmación, por su id. */
  opciones?: Record<string, string>
}

export interface Opcion {
  id: string
  texto: string
  imagen?: string
}

/** Lo que toda diapositiva lleva. */
export interface DiapositivaBase {
  id: string
  titulo: string
  subtitulo?: string
  imagen?: string
  /** Segundos para responder; null, sin límite. */
  tiempo: number | null
  puntos: number
  anonima?: true
  grafico?: 'columnas' | 'barras'
  /** Solo para quien presenta. */
  notas?: string
  /** Diapositiva anterior que esta repite, para comparar antes y después. */
  vinculadaA?: string
  traducciones?: Partial<Record<Idioma, TextosTraducidos>>
  celebrar?: true
}

export interface DiapositivaEleccion extends DiapositivaBase {
  tipo: 'eleccion'
  opciones: Opcion[]
  correctas: string[]
  multiple: boolean
}
export interface DiapositivaVerdaderoFalso extends DiapositivaBase {
  tipo: 'verdadero_falso'
  correcta: boolean
}
export interface DiapositivaEscribe extends DiapositivaBase {
  tipo: 'escribe'
  aceptadas: string[]
  maxCaracteres: number
}
export interface DiapositivaOrdenar extends DiapositivaBase {
  tipo: 'ordenar'
  /** En el orden correcto. */
  elementos: Opcion[]
}
export interface DiapositivaDeslizador extends DiapositivaBase {
  tipo: 'deslizador'
  min: number
  max: number
  paso: number
  correcto: number | null
  tolerancia: number
  unidad?: string
}
export interface DiapositivaSondeo extends DiapositivaBase {
  tipo: 'sondeo'
  opciones: Opcion[]
  multiple: boolean
}
export interface DiapositivaNube extends DiapositivaBase {
  tipo: 'nube'
  maxPalabras: number
}
/** Cómo corren las respuestas abiertas por la pantalla grande. */
export interface Muro {
  modo: 'rejilla' | 'desplazamiento'
  velocidad: number
  direccion?: 'arriba' | 'abajo' | 'alterna'
}
export interface DiapositivaAbierta extends DiapositivaBase {
  tipo: 'abierta'
  maxCaracteres: number
  muro?: Muro
}
export interface DiapositivaEscala extends DiapositivaBase {
  tipo: 'escala'
  afirmaciones: Opcion[]
  min: number
  max: number
  etiquetaMin: string
  etiquetaMax: string
}
export interface DiapositivaRanking extends DiapositivaBase {
  tipo: 'ranking'
  opciones: Opcion[]
}
export interface DiapositivaReparte extends DiapositivaBase {
  tipo: 'reparte100'
  opciones: Opcion[]
  total: number
}
export interface DiapositivaCuadrante extends DiapositivaBase {
  tipo: 'cuadrante'
  elementos: Opcion[]
  ejeX: string
  ejeY: string
  min: number
  max: number
}
export interface DiapositivaPreguntas extends DiapositivaBase {
  tipo: 'preguntas'
  votos: boolean
}
export interface DiapositivaContenido extends DiapositivaBase {
  tipo: 'contenido'
  cuerpo: string
  diseno: (typeof DISENOS)[number]
}
export interface DiapositivaDibujo extends DiapositivaBase {
  tipo: 'dibujo'
  consigna: string
}
export interface DiapositivaPin extends DiapositivaBase {
  tipo: 'pin'
  imagenFondo: string
  /** Ancho entre alto de la imagen. */
  proporcion: number
  maxPines: number
  zonaCorrecta: ZonaCorrecta | null
}
export interface DiapositivaPizarra extends DiapositivaBase {
  tipo: 'pizarra'
  plantilla: PlantillaPizarra
  zonas: ZonaPizarra[]
  ejeX?: string
  ejeY?: string
  maxNotas: number
  votosPorPersona: number
}
export interface PreguntaDePista {
  enunciado: string
  opciones: { id: string; texto: string }[]
  /** Id de la opción buena; vacío mientras no se marca. */
  correcta: string
}
export interface UbicacionPista {
  lat: number
  lng: number
  /** En metros. */
  radio: number
}
export interface Pista {
  id: string
  nombre: string
  texto: string
  puntos: number
  /** El secreto impreso en su QR. */
  codigo: string
  pregunta: PreguntaDePista | null
  ubicacion: UbicacionPista | null
  /** Ausente: solo con su QR. */
  caza?: 'foto' | 'ambos'
  retoFoto?: string
}
export interface DiapositivaBusqueda extends DiapositivaBase {
  tipo: 'busqueda'
  pistas: Pista[]
  enOrden: boolean
  brujula: boolean
  /** Ids de las pistas que quitan puntos. */
  trampas: string[]
}
export interface DiapositivaFoto extends DiapositivaBase {
  tipo: 'foto'
  reto: string
  ganar: 'votos' | 'validacion'
  maxFotos: number
}

export type Diapositiva =
  | DiapositivaEleccion
  | DiapositivaVerdaderoFalso
  | DiapositivaEscribe
  | DiapositivaOrdenar
  | DiapositivaDeslizador
  | DiapositivaSondeo
  | DiapositivaNube
  | DiapositivaAbierta
  | DiapositivaEscala
  | DiapositivaRanking
  | DiapositivaReparte
  | DiapositivaCuadrante
  | DiapositivaPreguntas
  | DiapositivaContenido
  | DiapositivaDibujo
  | DiapositivaPin
  | DiapositivaPizarra
  | DiapositivaBusqueda
  | DiapositivaFoto

type Diapositivas = { [D in Diapositiva as D['tipo']]: D }
/** La diapositiva de un tipo dado: `DiapositivaDe<'nube'>`. */
export type DiapositivaDe<T extends TipoDiapositiva> = Diapositivas[T]

/** Lo que cada tipo hace a su manera; null, dicho adrede, donde no tiene nada que hacer. */
export type PorTipo<R> = { [T in TipoDiapositiva]: ((d: DiapositivaDe<T>) => R) | null }
function llamar<T extends TipoDiapositiva, R>(tabla: PorTipo<R>, tipo: T, d: DiapositivaDe<T>): R | null {
  const suya = tabla[tipo]
  return suya ? suya(d) : null
}
export const segunTipo = <R>(tabla: PorTipo<R>, d: Diapositiva): R | null => llamar(tabla, d.tipo, d)

interface ConLista {
  tipo: TipoDiapositiva
  opciones?: Opcion[]
  elementos?: Opcion[]
  afirmaciones?: Opcion[]
}

/** Lo que se elige, ordena, coloca o valora; nada en los tipos que no tienen lista. */
export const listaDe = (d: ConLista): Opcion[] | undefined => d.opciones ?? d.elementos ?? d.afirmaciones

/** Lo mismo, y también lo que en su tipo es siempre igual, con las palabras de quien lo lee. */
export const opcionesDe = (d: ConLista, palabras = VERDADERO_FALSO): Opcion[] =>
  DATOS_TIPO[d.tipo].fijas?.map(({ id, palabra }) => ({ id, texto: palabras[palabra] })) ?? listaDe(d) ?? []
export const indiceFicha = ({ tipo }: Pick<ConLista, 'tipo'>, id: string, posicion: number): number =>
  DATOS_TIPO[tipo].fijas?.find(o => o.id === id)?.ficha ?? posicion

/** Lo que se escribe detrás de un valor suyo. */
export const unidadDe = (d: { tipo: TipoDiapositiva; unidad?: string } | null): string =>
  d?.unidad ? ` ${d.unidad}` : ''

export const puedePuntuar = (tipo: TipoDiapositiva): boolean => DATOS_TIPO[tipo].familia === 'reto'
export const TIPOS_CON_PUNTOS: readonly TipoDiapositiva[] = TIPOS.filter(puedePuntuar)
/** De un tipo que puede tener una respuesta buena. */
export const esDeReto = (d: Diapositiva): d is DiapositivaDe<TiposCon<{ familia: 'reto' }>> =>
  puedePuntuar(d.tipo)
export const tienePuntos = (d: Pick<Diapositiva, 'tipo' | 'puntos'>): boolean =>
  puedePuntuar(d.tipo) && d.puntos > 0
/** Sus resultados están a la vista mientras se responde. */
export const seVeLlegar = (d: Pick<Diapositiva, 'tipo' | 'puntos'>): boolean =>
  DATOS_TIPO[d.tipo].enVivo !== false && !tienePuntos(d)
export const admiteRespuestas = (d: Pick<Diapositiva, 'tipo'>): boolean =>
  DATOS_TIPO[d.tipo].aporta !== 'nada'
/** «Pregunta 3», o «Diapositiva 3» si alguna no se responde. */
export const nombreDiapositiva = (diapositivas: Diapositiva[], indice: number): string =>
  `${diapositivas.every(admiteRespuestas) ? 'Pregunta' : 'Diapositiva'} ${indice + 1}`
/** Una pizarra o una caza: cada persona aporta varias veces. */
export const esActividad = (d: Diapositiva): d is DiapositivaDe<TiposCon<{ aporta: 'varias' }>> =>
  DATOS_TIPO[d.tipo].aporta === 'varias'
