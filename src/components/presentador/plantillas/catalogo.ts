/** Cómo se presenta cada plantilla de la casa; el orden es el de la galería. */
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { ResumenPresentacion } from '#shared/presentaciones'

/**
 * `as const` keeps each id as a literal type. `CategoriaPlantilla` and its guard both derive from
 * this list, so a category added here is accepted by both without further edits.
 */
export const CATEGORIAS_PLANTILLA = [
  { id: 'rompehielos', nombre: 'Romper el hielo' },
  { id: 'formacion', nombre: 'Formación y evaluación' },
  { id: 'ideas', nombre: 'Lluvia de ideas' },
  { id: 'feedback', nombre: 'Feedback' },
  { id: 'decidir', nombre: 'Decidir' },
  { id: 'eventos', nombre: 'Eventos' },
  { id: 'fiesta', nombre: 'Fiesta' },
] as const
export type CategoriaPlantilla = (typeof CATEGORIAS_PLANTILLA)[number]['id']
/**
 * Narrows a free string to a category by exact comparison, so different capitals or an empty text
 * give false.
 */
export const esCategoriaPlantilla = (texto: string): texto is CategoriaPlantilla =>
  CATEGORIAS_PLANTILLA.some(c => c.id === texto)

/**
 * Order and length matter: a template outside the catalogue gets its colour by position, so
 * adding, removing or moving a colour repaints those templates. With a seventh colour, id 'a'
 * would go from 97 % 6 = 1 to 97 % 7 = 6. `TarjetaPlantilla` also builds a `--color-…` variable
 * from each name, so a matching one has to exist in the styles.
 */
const FONDOS_PLANTILLA = [
  'mango-claro',
  'menta-claro',
  'uva-claro',
  'cielo-claro',
  'chicle-claro',
  'limon',
] as const

interface FichaPlantilla {
  /**
   * A template may sit in several categories; those outside the catalogue have an empty list.
   */
  categorias: CategoriaPlantilla[]
  /**
   * Left out for templates that aren't in the catalogue.
   */
  descripcion?: string
  /** Una de sus preguntas, a la vista. */
  muestra: string
  /**
   * The type of slide that the card's icon stands for, not the kind of presentation.
   */
  tipo: TipoDiapositiva
  fondo: (typeof FONDOS_PLANTILLA)[number]
}

/**
 * Keys are presentation ids and have to match them exactly. Their written order is also the
 * default order in `ordenarPlantillas`, because `Object.keys` returns text keys as inserted; a key
 * that looked like a whole number would jump to the front.
 */
export const FICHAS_PLANTILLA: Record<string, FichaPlantilla> = {
  'plantilla-rompehielos': {
    categorias: ['rompehielos'],
    descripcion: 'Cinco minutos para entrar en calor al empezar una reunión.',
    muestra: '¿Cómo llegas hoy? Dilo en una palabra',
    tipo: 'nube',
    fondo: 'mango-claro',
  },
  'plantilla-inicio-curso': {
    categorias: ['formacion', 'rompehielos'],
    descripcion: 'Conoce al grupo, su nivel y lo que espera del curso.',
    muestra: '¿Qué esperas llevarte de este curso?',
    tipo: 'escala',
    fondo: 'cielo-claro',
  },
  'plantilla-repaso': {
    categorias: ['formacion'],
    descripcion: 'Un Reto con seis tipos de pregunta para repasar jugando.',
    muestra: '¿Qué río atraviesa París?',
    tipo: 'eleccion',
    fondo: 'menta-claro',
  },
  'plantilla-clase': {
    categorias: ['formacion'],
    descripcion: 'Una clase completa: nivel previo, Reto y cierre con nube.',
    muestra: '¿Cómo se llama el paso del agua de líquido a gas?',
    tipo: 'eleccion',
    fondo: 'cielo-claro',
  },
  'plantilla-formacion': {
    categorias: ['formacion'],
    descripcion: 'Formación para empresa con preguntas, dudas y valoración.',
    muestra: '¿Cuál es la señal más clara de un correo de suplantación?',
    tipo: 'sondeo',
    fondo: 'uva-claro',
  },
  'plantilla-cierre-curso': {
    categorias: ['feedback', 'formacion'],
    descripcion: 'Valoración anónima al terminar: notas, recomendación y mejoras.',
    muestra: '¿Recomendarías este curso a otra persona?',
    tipo: 'escala',
    fondo: 'limon',
  },
  'plantilla-encuesta': {
    categorias: ['feedback', 'decidir'],
    descripcion: 'Toma el pulso al equipo de forma anónima en cinco preguntas.',
    muestra: '¿Qué mejorarías primero? Ordénalo',
    tipo: 'ranking',
    fondo: 'uva-claro',
  },
  'plantilla-retro': {
    categorias: ['feedback', 'ideas', 'decidir'],
    descripcion: 'Qué ha ido bien, qué mejorar y dónde poner la energía.',
    muestra: '¿Qué ha ido bien y qué mejoramos?',
    tipo: 'pizarra',
    fondo: 'chicle-claro',
  },
  'plantilla-reunion-pro': {
    categorias: ['decidir', 'ideas'],
    descripcion: 'Estado del proyecto, ideas en notas y prioridades en 2×2.',
    muestra: 'Empezar, dejar, seguir',
    tipo: 'pizarra',
    fondo: 'limon',
  },
  'plantilla-preguntas': {
    categorias: ['eventos', 'feedback'],
    descripcion: 'Tu charla con preguntas del público votadas en directo.',
    muestra: '¿Qué se te ha quedado en el tintero?',
    tipo: 'preguntas',
    fondo: 'cielo-claro',
  },
  'plantilla-evento': {
    categorias: ['eventos', 'rompehielos'],
    descripcion: 'Abre un evento con nube, mini concurso, dibujo y preguntas.',
    muestra: '¿De dónde vienes?',
    tipo: 'nube',
    fondo: 'limon',
  },
  'plantilla-caza-fotos': {
    categorias: ['eventos', 'rompehielos'],
    descripcion: 'Tres retos de fotos para mezclar equipos en un evento.',
    muestra: 'Una foto con al menos tres compañeros de otros equipos',
    tipo: 'foto',
    fondo: 'chicle-claro',
  },
  'plantilla-cumpleanos': {
    categorias: ['fiesta'],
    descripcion: 'Un Reto sobre la persona del cumple. Cambia las respuestas por las tuyas.',
    muestra: '¿Cuál es mi comida favorita?',
    tipo: 'eleccion',
    fondo: 'chicle-claro',
  },
  'plantilla-viaje': {
    categorias: ['fiesta', 'decidir', 'ideas'],
    descripcion: 'Decidid sitios, alojamiento y presupuesto entre todos.',
    muestra: '¿Qué sitios no nos podemos perder?',
    tipo: 'pin',
    fondo: 'menta-claro',
  },
  'plantilla-busqueda-tesoro': {
    categorias: ['fiesta', 'eventos'],
    descripcion: 'Pistas con QR escondidas por casa o por el jardín.',
    muestra: 'Encuentra el tesoro',
    tipo: 'busqueda',
    fondo: 'mango-claro',
  },
}

/** Las que se ofrecen para estrenarse. */
export const PLANTILLAS_INICIO = [
  'plantilla-rompehielos',
  'plantilla-repaso',
  'plantilla-retro',
  'plantilla-cumpleanos',
]

/**
 * `Object.hasOwn` keeps inherited names out: indexing with an id such as 'constructor' would
 * return something from `Object.prototype`, and the `??` in `fichaDePlantilla` would then not fall
 * back.
 */
const deLaCasa = (id: string) => (Object.hasOwn(FICHAS_PLANTILLA, id) ? FICHAS_PLANTILLA[id] : undefined)

/** Las que guarda una persona no están en el catálogo: su título es la muestra, y su id, el color. */
export const fichaDePlantilla = ({ id, titulo, tipo }: ResumenPresentacion): FichaPlantilla =>
  deLaCasa(id) ?? {
    categorias: [],
    muestra: titulo,
    tipo: tipo === 'reto' ? 'eleccion' : 'sondeo',
    fondo: FONDOS_PLANTILLA[huella(id) % FONDOS_PLANTILLA.length] ?? 'limon',
  }

/**
 * Multiplies by 31 and adds each character code, so the same id gives the same number on every
 * run. 'abc' goes 97, 31 × 97 + 98 = 3105, 31 × 3105 + 99 = 96354. `Math.imul` wraps at 32 bits,
 * and `>>> 0` makes the result unsigned; a negative one would give a negative remainder and miss
 * the colour list. An empty id gives 0. Being a `const` declared below its user, it can't be
 * reached while the module is still loading.
 */
const huella = (id: string) => [...id].reduce((h, letra) => (Math.imul(31, h) + letra.charCodeAt(0)) >>> 0, 0)

/** En el orden de `ids`; las demás, detrás y como estaban. */
export function ordenarPlantillas(
  lista: ResumenPresentacion[],
  ids = Object.keys(FICHAS_PLANTILLA),
): ResumenPresentacion[] {
  // If an id is repeated in `ids`, its last position counts.
  const puestos = new Map(ids.map((id, i) => [id, i]))
  // `ids.length` is one past the last position, so ids not in the list share a rank behind all the
  // listed ones.
  const puesto = (p: ResumenPresentacion) => puestos.get(p.id) ?? ids.length
  // `toSorted` returns a new array, leaving the caller's `lista` as it was, and it is stable,
  // which is what keeps equal ranks in their order of arrival.
  return lista.toSorted((a, b) => puesto(a) - puesto(b))
}
