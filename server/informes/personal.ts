/** Lo que cada participante se lleva: sus respuestas, las buenas y su puesto. */
import { admiteRespuestas, type Diapositiva, type Opcion, tienePuntos } from '#shared/diapositivas'
import type { InformePersonal, PreguntaInforme } from '#shared/informes'
import type { Presentacion } from '#shared/presentaciones'
import { respuestaATexto } from '../csv/respuesta'
import type { BaseDatos } from '../db/base-datos'
import type { ParticipanteGuardado, RespuestaGuardada } from '../db/participantes'
import { clasificar } from '../reglas/puestos'
import { esCorrecta } from '../reglas/puntuacion'

interface DatosInforme {
  presentacion: Presentacion
  participantes: ParticipanteGuardado[]
  /** Las de todos o solo las suyas. */
  respuestas: RespuestaGuardada[]
  participanteId: string
  /** Por id de participante; ausentes, salen de los puntos. */
  posiciones?: Map<string, number>
}

/** Null si la sesión no está guardada o no estuvo en ella hasta el final. */
export function informePersonalDesdeDb(
  db: BaseDatos,
  sesionId: string,
  participanteId: string,
  posiciones?: Map<string, number>,
): InformePersonal | null {
  const sesion = db.obtenerSesion(sesionId)
  if (!sesion) return null
  return construirInformePersonal({
    presentacion: sesion.presentacion,
    participantes: db.participantes(sesionId),
    respuestas: db.respuestasSinImagenes(sesionId, participanteId),
    participanteId,
    posiciones,
  })
}

export function construirInformePersonal(datos: DatosInforme): InformePersonal | null {
  const { presentacion, participanteId } = datos
  const activos = datos.participantes.filter(p => !p.expulsado)
  const yo = activos.find(p => p.id === participanteId)
  if (!yo) return null
  const mias = new Map(
    datos.respuestas.filter(r => r.participanteId === yo.id).map(r => [r.diapositivaId, r]),
  )
  const conPuntos = presentacion.diapositivas.filter(tienePuntos).length
  const posiciones = datos.posiciones ?? posicionesPorPuntos(activos)
  return {
    titulo: presentacion.titulo,
    apodo: yo.apodo,
    avatar: yo.avatar,
    puntos: yo.puntos,
    aciertos: yo.aciertos,
    posicion: conPuntos ? (posiciones.get(yo.id) ?? null) : null,
    total: activos.length,
    preguntasConPuntos: conPuntos,
    insignias: [...yo.insignias],
    preguntas: presentacion.diapositivas.flatMap((d, indice) =>
      admiteRespuestas(d) ? [pregunta(d, indice, mias.get(d.id))] : [],
    ),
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
export const acertada = (d: Diapositiva, { correcta, respuesta }: RespuestaGuardada): boolean =>
  (correcta ?? esCorrecta(d, respuesta)) === true

/** Los empatados comparten puesto: 1, 1, 3. */
export const posicionesPorPuntos = (
  participantes: readonly Pick<ParticipanteGuardado, 'id' | 'puntos'>[],
): Map<string, number> =>
  new Map(clasificar(participantes, (a, b) => b.puntos - a.puntos).map(([p, puesto]) => [p.id, puesto]))

/** Null si no hay una respuesta buena. */
export function textoCorrecta(d: Diapositiva): string | null {
  const textos = (opciones: Opcion[]) => opciones.map(o => o.texto)
  switch (d.tipo) {
    case 'eleccion':
      return textos(d.opciones.filter(o => d.correctas.includes(o.id))).join(', ') || null
    case 'verdadero_falso':
      return d.correcta ? 'Verdadero' : 'Falso'
    case 'escribe':
      return d.aceptadas.join(' / ') || null
    case 'ordenar':
      return textos(d.elementos).join(' > ')
    case 'deslizador': {
      if (d.correcto === null) return null
      const valor = d.unidad ? `${d.correcto} ${d.unidad}` : `${d.correcto}`
      return d.tolerancia > 0 ? `${valor} (± ${d.tolerancia})` : valor
    }
    case 'pin':
      return d.zonaCorrecta && 'Dentro de la zona marcada'
    default:
      return null
  }
}
