/** Los modos de juego, los comodines y las insignias. */
import { TIPOS_CON_PUNTOS, type TipoDiapositiva } from './diapositivas'

/**
 * An id added here does not compile until DATOS_MODO has its entry, and the tables GANA_UN_EQUIPO
 * in juego.ts and NOMBRADOS in personas.ts ask for one too. QUE_DECIDE is partial, so a mode left
 * out of it raises no error and its places come from the points.
 */
export type IdModo =
  | 'clasico'
  | 'carrera'
  | 'supervivencia'
  | 'tira_afloja'
  | 'duelos'
  | 'conquista'
  | 'pulsador'
  | 'mas_cercano'
  | 'apuesta'
  | 'torre'
  | 'dibuja_vota'

export interface InfoModo {
  id: IdModo
  nombre: string
  emoji: string
  descripcion: string
  /**
   * True for tira_afloja and conquista, the same two that GANA_UN_EQUIPO marks in juego.ts;
   * nothing ties the two tables together, so a new team mode has to be set in both.
   */
  requiereEquipos: boolean
  /** Las diapositivas que cuentan para el modo. */
  tipos: 'todos' | readonly TipoDiapositiva[]
  disponible: boolean
}

/**
 * Arguments go by position and the last two have defaults: with three texts, a mode counts the
 * slides with points and needs no teams. Those that need teams must repeat TIPOS_CON_PUNTOS to
 * reach the last argument. The id is left out because MODOS takes it from the key.
 */
const modo = (
  nombre: string,
  emoji: string,
  descripcion: string,
  tipos: InfoModo['tipos'] = TIPOS_CON_PUNTOS,
  requiereEquipos = false,
): Omit<InfoModo, 'id'> => ({ nombre, emoji, descripcion, requiereEquipos, tipos, disponible: true })

/** En el orden en que se ofrecen. */
const DATOS_MODO: Record<IdModo, Omit<InfoModo, 'id'>> = {
  clasico: modo('Clásico', '🏆', 'Puntos por acierto y rapidez, marcador y podio.', 'todos'),
  carrera: modo('Carrera', '🏁', 'Cada acierto te hace avanzar por la pista. ¡Primero en la meta gana!'),
  supervivencia: modo('Supervivencia', '🛟', 'Fallas y te quedas fuera mirando. Gana quien siga en pie.'),
  tira_afloja: modo(
    'Tira y afloja',
    '🪢',
    'Dos equipos y una cuerda: cada acierto tira hacia tu lado.',
    TIPOS_CON_PUNTOS,
    true,
  ),
  duelos: modo('Duelos', '\u2694\uFE0F', 'Eliminatorias 1 contra 1: gana quien acierta antes.'),
  conquista: modo(
    'Conquista',
    '\u{1F5FA}\uFE0F',
    'Cada acierto conquista una casilla del mapa o roba una al rival.',
    TIPOS_CON_PUNTOS,
    true,
  ),
  pulsador: modo('Pulsador', '🔴', 'El primero en pulsar responde. Si falla, rebota a los demás.'),
  mas_cercano: modo('El más cercano', '🎯', 'Preguntas con número: gana quien más se acerca.', [
    'deslizador',
  ]),
  apuesta: modo('Apuesta', '🎲', 'Antes de cada pregunta, apuesta parte de tus puntos.'),
  torre: modo('Torre', '🧱', 'Cada acierto añade un bloque; un fallo la tumba.'),
  dibuja_vota: modo('Dibuja y vota', '🎨', 'Dibuja en el móvil y el público vota el mejor.', 'todos'),
}
/**
 * Object.keys keeps the order in which DATOS_MODO is written, so moving an entry there moves it in
 * this list.
 */
export const MODOS: InfoModo[] = (Object.keys(DATOS_MODO) as IdModo[]).map(id => ({ id, ...DATOS_MODO[id] }))
/** Ninguno, si es de otra versión. */
export const infoModo = (id: string | undefined): InfoModo | undefined => MODOS.find(m => m.id === id)

/** Qué da los puestos, donde no los dan los puntos. */
export const QUE_DECIDE = {
  carrera: 'Gana quien llega antes a la meta',
  supervivencia: 'Gana quien más aguanta en pie',
  tira_afloja: 'Gana el equipo que más tira de la cuerda',
  duelos: 'Gana quien llega más lejos en los duelos',
  conquista: 'Gana el equipo con más casillas',
  torre: 'Gana la torre más alta de toda la partida',
} as const satisfies { [M in IdModo]?: string }
/**
 * Taken from the keys, so a new line in QUE_DECIDE widens the type and is accepted by
 * modoQueDecide at once: «torre» comes back as itself, while «clasico» and null give undefined.
 */
export type ModoQueDecide = keyof typeof QUE_DECIDE
/** El mismo modo, si en él no deciden los puntos. */
export const modoQueDecide = (id: string | null): ModoQueDecide | undefined =>
  id && Object.hasOwn(QUE_DECIDE, id) ? (id as ModoQueDecide) : undefined

/** Los que valen en ambiente «pro» y en el plan gratis. */
export const MODOS_PRO: IdModo[] = ['clasico', 'carrera', 'tira_afloja']

/**
 * Figures such as the 10 seconds or the 3 options are only words inside these texts; changing them
 * here alters what is read, not a rule.
 */
export const COMODINES = {
  mitad: {
    nombre: 'Mitad fuera',
    emoji: '\u2702\uFE0F',
    descripcion: 'Quita la mitad de las opciones incorrectas. Solo en «Elige» con 3 opciones o más.',
  },
  doble: {
    nombre: 'Doble o nada',
    emoji: '\u2716\uFE0F2',
    descripcion: 'Esta pregunta vale el doble si aciertas.',
  },
  congelar: {
    nombre: 'Congelar',
    emoji: '🧊',
    descripcion: 'Tu cuenta atrás se para 10 segundos (solo para ti).',
  },
} as const
export type IdComodin = keyof typeof COMODINES

/**
 * PuestoLiga and InformePersonal carry just the ids, so an id kept under a key that is later
 * renamed would find no entry here.
 */
export const INSIGNIAS = {
  racha_3: { nombre: 'En racha', emoji: '🔥' },
  racha_5: { nombre: 'Imparable', emoji: '\u2604\uFE0F' },
  rayo: { nombre: 'Rayo', emoji: '⚡' },
  remontada: { nombre: 'Remontada', emoji: '🚀' },
  pleno: { nombre: 'Pleno', emoji: '💯' },
  superviviente: { nombre: 'Superviviente', emoji: '🛟' },
  primero_meta: { nombre: 'Primero en la meta', emoji: '🏁' },
} as const
export type IdInsignia = keyof typeof INSIGNIAS
