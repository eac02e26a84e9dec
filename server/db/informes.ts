/** Lo que leen los informes de una sesión, que pide mucha gente a la vez y puede llevar cientos de megas de fotos. */
import type { Presentacion } from '#shared/presentaciones'
import type { Respuesta, RespuestaDe } from '#shared/respuestas'
import type { Conexion } from './conexion'
import { copias } from './copias'
import type { ParticipanteGuardado } from './participantes'
import type { RespuestaGuardada } from './respuestas'

/** Solo las fotos y los dibujos pasan de aquí. */
const PESADA = 10_000

type Puesto = Pick<ParticipanteGuardado, 'apodo' | 'avatar' | 'puntos' | 'aciertos' | 'insignias'> & {
  posicion: number
  /** Cuántos hay en la sesión. */
  total: number
  /** Su puesto es el del podio. */
  enPodio: boolean
  /** A qué se jugaba, si los puestos de la sala no son los que dan los puntos. */
  juego: string | null
}

export function informes(base: Conexion) {
  const { db } = base
  const { leerCopia } = copias(base)
  const puesto = db.prepare<
    [string, string],
    Omit<Puesto, 'insignias' | 'enPodio'> & { insignias: string | null; enPodio: number }
  >(
    `SELECT apodo, avatar, puntos, aciertos, insignias,
       (SELECT count(*) FROM participantes WHERE sesion_id = p.sesion_id AND expulsado = 0) AS total,
       (SELECT 1 + count(*) FROM participantes WHERE sesion_id = p.sesion_id AND expulsado = 0
          AND (ifnull(puesto, 1e9), -puntos) < (ifnull(p.puesto, 1e9), -p.puntos)) AS posicion,
       puesto IS NOT NULL AS enPodio,
       (SELECT juego FROM sesiones WHERE id = p.sesion_id AND EXISTS (
          SELECT 1 FROM (SELECT puesto, rank() OVER (ORDER BY puntos DESC) AS porPuntos
            FROM participantes WHERE sesion_id = p.sesion_id AND expulsado = 0)
          WHERE puesto <> porPuntos)) AS juego
     FROM participantes p WHERE sesion_id = ? AND id = ? AND expulsado = 0`,
  )
  // SQLite encuentra los campos sin copiar las imágenes, que es lo que tarda.
  const respuestas = db.prepare<
    { sesionId: string; participanteId: string },
    Omit<RespuestaGuardada, 'respuesta' | 'correcta' | 'moderacion'> & {
      respuesta: Buffer
      correcta: number | null
      moderacion: string | null
    }
  >(
    `SELECT r.participante_id AS participanteId, r.diapositiva_id AS diapositivaId, r.correcta,
       coalesce(v.puntos, r.puntos) AS puntos, r.tiempo_ms AS tiempoMs, r.moderacion,
       CAST(CASE
         WHEN v.respuesta IS NOT NULL THEN v.respuesta
         WHEN octet_length(r.respuesta) < ${PESADA} THEN r.respuesta
         ELSE json_object('tipo', r.respuesta ->> 'tipo', 'imagen', '', 'fotos',
           json(CASE WHEN json_type(r.respuesta, '$.fotos') = 'array' THEN (
             SELECT json_group_array(json_object(
               'id', r.respuesta ->> (fullkey || '.id'), 'imagen', '',
               'estado', r.respuesta ->> (fullkey || '.estado'), 'votos', r.respuesta ->> (fullkey || '.votos'),
               'puntos', r.respuesta ->> (fullkey || '.puntos')))
             FROM json_each(r.respuesta, '$.fotos')) END)) END AS BLOB) AS respuesta
     FROM respuestas r LEFT JOIN fotos_votadas v USING (sesion_id, participante_id, diapositiva_id)
     WHERE r.sesion_id = @sesionId AND r.participante_id = @participanteId`,
  )
  const dibujo = db
    .prepare<[string, string, string], string>(
      `SELECT respuesta ->> 'imagen' FROM respuestas
       WHERE sesion_id = ? AND participante_id = ? AND diapositiva_id = ?`,
    )
    .pluck()
  // Los índices llevan también el orden en que se escribió: no hay que abrir ningún dibujo.
  const autores = db
    .prepare<[string, string], string>(
      'SELECT participante_id FROM respuestas WHERE sesion_id = ? AND diapositiva_id = ? ORDER BY rowid',
    )
    .pluck()
  const quienes = db
    .prepare<[string], string>('SELECT DISTINCT participante_id FROM respuestas WHERE sesion_id = ?')
    .pluck()
  let ultima: { sesionId: string; presentacion: Presentacion } | undefined

  /**
   * Las fotos van vacías, y los dibujos también si no se piden. Los de una sala pesan cientos de megas: cada uno se lee al
   * mirarlo, y no se queda en la memoria.
   */
  const respuestasDe = (sesionId: string, participanteId: string, conDibujos = false): RespuestaGuardada[] =>
    respuestas.all({ sesionId, participanteId }).map(({ respuesta, correcta, moderacion, ...fila }) => {
      const leida = JSON.parse(respuesta.toString()) as Respuesta
      const conDibujo = ({ votos }: RespuestaDe<'dibujo'>): Respuesta => ({
        tipo: 'dibujo',
        votos,
        get imagen() {
          return dibujo.get(sesionId, participanteId, fila.diapositivaId) ?? ''
        },
      })
      return {
        ...fila,
        ...(moderacion && { moderacion: JSON.parse(moderacion) }),
        respuesta: conDibujos && leida.tipo === 'dibujo' && !leida.imagen ? conDibujo(leida) : leida,
        correcta: correcta === null ? null : correcta === 1,
      }
    })

  return {
    /** Nunca cambia, y al acabar una sala la piden todos sus móviles: la última se queda leída. */
    presentacionDeSesion(sesionId: string): Presentacion | null {
      if (ultima?.sesionId === sesionId) return ultima.presentacion
      const presentacion = leerCopia(sesionId)
      if (presentacion) ultima = { sesionId, presentacion }
      return presentacion
    },

    /** Null si no está o se le expulsó. Los empatados comparten puesto. */
    puestoDe(sesionId: string, participanteId: string): Puesto | null {
      const fila = puesto.get(sesionId, participanteId)
      return fila
        ? { ...fila, enPodio: fila.enPodio === 1, insignias: JSON.parse(fila.insignias || '[]') }
        : null
    },

    /** De quién es cada respuesta a una diapositiva, en orden de llegada; también las de quienes fueron expulsados. */
    autoresDe: (sesionId: string, diapositivaId: string): string[] => autores.all(sesionId, diapositivaId),

    respuestasDe,

    respuestas: (sesionId: string): RespuestaGuardada[] =>
      quienes.all(sesionId).flatMap(id => respuestasDe(sesionId, id, true)),
  }
}
