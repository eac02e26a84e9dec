/** Cómo llega una presentación delante de la gente, y lo que hay que arreglar antes. */
import {
  DATOS_TIPO,
  type Diapositiva,
  type DiapositivaDe,
  listaDe,
  type PorTipo,
  segunTipo,
} from './diapositivas'
import type { Presentacion } from './presentaciones'

const rango = ({ min, max }: DiapositivaDe<'deslizador' | 'cuadrante'>) =>
  max > min ? null : 'el máximo debe ser mayor que el mínimo.'

function preguntasDePistas({ pistas }: DiapositivaDe<'busqueda'>) {
  if (!pistas.length) return 'añade al menos una pista.'
  const mala = pistas.findIndex(
    ({ pregunta: p }) => p && (p.opciones.length < 2 || !p.opciones.some(o => o.id === p.correcta)),
  )
  return mala < 0 ? null : `la pregunta de la pista ${mala + 1} necesita 2 opciones y la correcta marcada.`
}

const PROBLEMAS: PorTipo<string | null> = {
  eleccion: null,
  verdadero_falso: null,
  escribe: null,
  ordenar: null,
  deslizador: rango,
  pin: d =>
    d.puntos > 0 && !d.zonaCorrecta ? 'marca en la imagen la zona correcta (o quita los puntos).' : null,
  sondeo: null,
  nube: null,
  abierta: null,
  escala: null,
  ranking: null,
  reparte100: null,
  cuadrante: rango,
  preguntas: null,
  pizarra: null,
  dibujo: null,
  foto: d => (d.reto.trim() ? null : 'escribe el reto de la caza de fotos.'),
  busqueda: preguntasDePistas,
  contenido: null,
}

/** Lo que impide presentarla, o null. */
export const problemaDe = (d: Diapositiva): string | null => segunTipo(PROBLEMAS, d)

/** La frase del primer problema, o null si se puede presentar. */
export function problemaParaPresentar({ diapositivas }: Pick<Presentacion, 'diapositivas'>): string | null {
  for (const [i, d] of diapositivas.entries()) {
    const frase = problemaDe(d)
    if (frase) return `Diapositiva ${i + 1}: ${frase}`
  }
  return null
}

/** Sin las opciones que nadie llegó a escribir, si las demás son al menos dos. La marcada como buena se queda. */
export function sinOpcionesVacias<D extends Diapositiva>(d: D): D {
  const campo = DATOS_TIPO[d.tipo].lista
  const lista = listaDe(d) ?? []
  const escritas = lista.filter(o => o.texto.trim() || o.imagen)
  if (!campo || escritas.length < 2) return d
  const buenas = d.tipo === 'eleccion' ? d.correctas : []
  return { ...d, [campo]: lista.filter(o => escritas.includes(o) || buenas.includes(o.id)) }
}
