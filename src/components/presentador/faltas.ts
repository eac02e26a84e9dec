/** Lo que le falta a una diapositiva para funcionar en la sala. Se dice donde se arregla, y nunca impide guardarla. */
import {
  type Diapositiva,
  listaDe,
  type Opcion,
  type PorTipo,
  segunTipo,
  tienePuntos,
} from '#shared/diapositivas'
import { problemaDe } from '#shared/presentar'
import { conMayuscula } from '#shared/textos'

/** Más números que estos no dicen más que cuántas son. */
const MAX_NOMBRADAS = 6

/**
 * A text of blanks does not count unless the option has an image, and a missing list counts as
 * zero.
 */
const escritas = (lista: Opcion[] = []) => lista.filter(o => o.texto.trim() || o.imagen).length

/**
 * Returns null when there are enough, so that a further check can be chained with ??.
 */
const pocas = (d: Diapositiva, minimo: number, frase: string) =>
  escritas(listaDe(d)) < minimo ? frase : null

/**
 * Each type gives its own sentence or null; a plain null means the type has nothing to check here
 * beyond what faltaDe adds.
 */
const FALTAS: PorTipo<string | null> = {
  // The number of options is checked first: with one option and none marked, the sentence asks for
  // two options.
  eleccion: d =>
    pocas(d, 2, 'Escribe al menos dos opciones.') ??
    (tienePuntos(d) && !d.correctas.length ? 'Marca la opción correcta.' : null),
  verdadero_falso: null,
  escribe: d =>
    tienePuntos(d) && !d.aceptadas.length ? 'Escribe en el panel las respuestas aceptadas.' : null,
  ordenar: d => pocas(d, 3, 'Escribe al menos tres elementos.'),
  // Compared with null because 0 is a valid correct number.
  deslizador: d =>
    tienePuntos(d) && d.correcto === null
      ? 'Escribe en el panel el número correcto (o quita los puntos).'
      : null,
  pin: d => (d.imagenFondo ? null : 'Añade en el panel la imagen que se va a señalar.'),
  sondeo: d => pocas(d, 2, 'Escribe al menos dos opciones.'),
  nube: null,
  abierta: null,
  escala: d => pocas(d, 1, 'Escribe al menos una afirmación.'),
  ranking: d => pocas(d, 2, 'Escribe al menos dos opciones.'),
  reparte100: d => pocas(d, 2, 'Escribe al menos dos opciones.'),
  cuadrante: d => pocas(d, 1, 'Escribe al menos un elemento.'),
  preguntas: null,
  pizarra: null,
  dibujo: d => (d.consigna.trim() ? null : 'Escribe en el panel qué hay que dibujar.'),
  foto: null,
  busqueda: null,
  contenido: null,
}

export function faltaDe(d: Diapositiva): string | null {
  // A blank title hides any other fault of the slide; a contenido slide may go without one.
  if (!d.titulo.trim() && d.tipo !== 'contenido') return 'Escribe la pregunta.'
  const problema = problemaDe(d)
  // The sentence from the table wins, as it says where to fix things; the general problem is used
  // when the table gives null.
  return segunTipo(FALTAS, d) ?? (problema && conMayuscula(problema))
}

/** Por dónde van las que la sala no podría responder bien, o null si están todas. */
export function avisoFaltas(diapositivas: Diapositiva[]): string | null {
  // Numbers count from 1 over the whole list, so complete slides still take up a number.
  const faltas = diapositivas.flatMap((d, i) => {
    const falta = faltaDe(d)
    return falta ? [{ numero: i + 1, falta }] : []
  })
  const [primera, segunda] = faltas
  if (!primera) return null
  if (!segunda) return `Falta algo en la diapositiva ${primera.numero}. ${primera.falta}`
  // Six faults are still listed by number; a seventh leaves just the count.
  if (faltas.length > MAX_NOMBRADAS) return `Falta algo en ${faltas.length} diapositivas.`
  // The formatter takes strings, hence the template: 1, 2 and 4 come out as «1, 2 y 4».
  const numeros = new Intl.ListFormat('es').format(faltas.map(f => `${f.numero}`))
  return `Falta algo en las diapositivas ${numeros}.`
}
