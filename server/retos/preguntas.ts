/** Las preguntas de un reto: cuáles entran y qué ve de ellas quien juega. */
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { sinOpcionesVacias } from '#shared/presentar'
import {
  MAX_PREGUNTAS_RETO,
  type PreguntaPublicaReto,
  type PreguntaReto,
  type SolucionReto,
  TIEMPO_RETO_POR_DEFECTO,
  TIPOS_RETO,
} from '#shared/retos'

type DiapositivaReto = Extract<Diapositiva, { tipo: PreguntaReto['tipo'] }>
const entra = (d: Diapositiva): d is DiapositivaReto =>
  TIPOS_RETO.some(tipo => tipo === d.tipo) && tienePuntos(d)

/** Copias enteras: el reto no cambia cuando cambia la presentación. */
export const preguntasReto = ({ diapositivas }: Pick<Presentacion, 'diapositivas'>): PreguntaReto[] =>
  diapositivas
    .filter(entra)
    .slice(0, MAX_PREGUNTAS_RETO)
    .map(d => ({ ...sinOpcionesVacias(d), tiempo: d.tiempo || TIEMPO_RETO_POR_DEFECTO }))

/** Campo a campo, y nunca quitando: lo que la diapositiva lleve de más no sale del servidor. */
export function preguntaPublica(p: PreguntaReto): PreguntaPublicaReto {
  const comun = {
    id: p.id,
    titulo: p.titulo,
    ...(p.subtitulo && { subtitulo: p.subtitulo }),
    ...(p.imagen && { imagen: p.imagen }),
    tiempo: p.tiempo,
    puntos: p.puntos,
  }
  if (p.tipo === 'verdadero_falso') return { ...comun, tipo: p.tipo }
  const opciones = p.opciones.map(({ id, texto, imagen }) => ({ id, texto, ...(imagen && { imagen }) }))
  return { ...comun, tipo: p.tipo, multiple: p.multiple, opciones }
}

export const solucionDe = (p: PreguntaReto): SolucionReto =>
  p.tipo === 'eleccion' ? { correctas: [...p.correctas] } : { correcta: p.correcta }
