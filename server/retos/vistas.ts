/** Lo que ven de un reto quienes lo juegan. */
import {
  EQUIPOS_RETO,
  FORMATOS_RETO,
  type FormatoReto,
  type JugadorReto,
  PLAZAS_EQUIPO_RETO,
  type PlazaReto,
  type PreguntaPublicaReto,
  type PreguntaReto,
  type ResultadoRespuestaReto,
  type SolucionReto,
} from '#shared/retos'
import type { JugadorGuardado, RespuestaGuardadaReto } from '../db/retos'

export function plazasDe(formato: FormatoReto, jugadores: JugadorGuardado[]): PlazaReto[] {
  if (formato === '1v1')
    return [{ equipo: null, ocupadas: jugadores.length, max: FORMATOS_RETO[formato].plazas }]
  return EQUIPOS_RETO.map(equipo => ({
    equipo,
    ocupadas: jugadores.filter(j => j.equipo === equipo).length,
    max: PLAZAS_EQUIPO_RETO,
  }))
}

export const jugadorPublico = (j: JugadorGuardado): JugadorReto => ({
  id: j.id,
  nombre: j.nombre,
  equipo: j.equipo,
  terminado: j.terminado,
  respondidas: j.respuestas.length,
  puntos: j.puntos,
})

/** De una pregunta ya cerrada: solo entonces se sabe la solución. */
export const resultadoDe = (r: RespuestaGuardadaReto, pregunta: PreguntaReto): ResultadoRespuestaReto => ({
  indice: r.indice,
  respondida: r.respuesta !== null,
  correcta: r.correcta,
  puntos: r.puntos,
  bonusRacha: r.bonusRacha,
  solucion: solucionDe(pregunta),
})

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

const solucionDe = (p: PreguntaReto): SolucionReto =>
  p.tipo === 'eleccion' ? { correctas: [...p.correctas] } : { correcta: p.correcta }
