/** Lo que cada participante se lleva: sus respuestas, las buenas y su puesto. */
import { admiteRespuestas, type Diapositiva, esDeReto, tienePuntos } from '#shared/diapositivas'
import type { InformePersonal, PreguntaInforme } from '#shared/informes'
import { modoQueDecide } from '#shared/modos'
import { respuestaATexto } from '../csv/respuesta'
import type { BaseDatos } from '../db/base-datos'
import type { RespuestaGuardada } from '../db/respuestas'
import { esCorrecta } from '../reglas/puntuacion'

/** Null si no se guardó o se le expulsó. */
export function informePersonalDesdeDb(
  db: BaseDatos,
  sesionId: string,
  participanteId: string,
): InformePersonal | null {
  const presentacion = db.presentacionDeSesion(sesionId)
  const puesto = db.puestoDe(sesionId, participanteId)
  if (!presentacion || !puesto) return null
  const { apodo, avatar, puntos, aciertos, insignias, total, posicion, enPodio, juego } = puesto
  const decide = modoQueDecide(juego)
  const respuestas = new Map(db.respuestasDe(sesionId, participanteId).map(r => [r.diapositivaId, r]))
  // Las que no se llegaron a jugar no las ha fallado nadie, y quizá se juegan otro día.
  const seJugo = db.seJugo(sesionId)
  const preguntas = presentacion.diapositivas.flatMap((d, indice) => {
    const mia = respuestas.get(d.id)
    return admiteRespuestas(d) && (mia || seJugo(d.id)) ? pregunta(d, indice, mia) : []
  })
  const preguntasConPuntos = preguntas.filter(p => p.conPuntos).length
  return {
    titulo: presentacion.titulo,
    apodo,
    avatar,
    puntos,
    aciertos,
    // Sin preguntas con puntos también puede haber podio: el de una caza o unos dibujos.
    posicion: preguntasConPuntos || enPodio ? posicion : null,
    ...(decide && { decide }),
    total,
    preguntasConPuntos,
    insignias,
    preguntas,
    ...(presentacion.sinMarca && { sinMarca: true }),
  }
}

function pregunta(d: Diapositiva, indice: number, mia: RespuestaGuardada | undefined): PreguntaInforme {
  const conPuntos = tienePuntos(d)
  return {
    indice,
    titulo: d.titulo,
    tipo: d.tipo,
    conPuntos,
    tuRespuesta: mia ? respuestaATexto(d, mia.respuesta) : null,
    correcta: textoCorrecta(d),
    acertada: conPuntos ? mia !== undefined && acertada(d, mia) : null,
    puntos: mia?.puntos ?? 0,
  }
}

/** Lo que se juzgó entonces vale; lo que quedó sin juzgar, se juzga ahora. */
export const acertada = (
  d: Diapositiva,
  { correcta, respuesta }: Pick<RespuestaGuardada, 'correcta' | 'respuesta'>,
): boolean => (correcta ?? esCorrecta(d, respuesta)) === true

/** Escrita como la de cualquiera; null si no hay una respuesta buena. */
export function textoCorrecta(d: Diapositiva): string | null {
  if (!esDeReto(d)) return null
  switch (d.tipo) {
    case 'eleccion': {
      const opciones = d.opciones.map(o => o.id).filter(id => d.correctas.includes(id))
      return respuestaATexto(d, { tipo: d.tipo, opciones }) || null
    }
    case 'verdadero_falso':
      return respuestaATexto(d, { tipo: d.tipo, valor: d.correcta })
    case 'escribe':
      return d.aceptadas.join(' / ') || null
    case 'ordenar':
      return respuestaATexto(d, { tipo: d.tipo, orden: d.elementos.map(e => e.id) })
    case 'deslizador': {
      if (d.correcto === null) return null
      const valor = respuestaATexto(d, { tipo: d.tipo, valor: d.correcto })
      return d.tolerancia > 0 ? `${valor} (± ${d.tolerancia})` : valor
    }
    case 'pin':
      return d.zonaCorrecta && 'Dentro de la zona marcada'
  }
}
