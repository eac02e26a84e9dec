/** Lo que hace la gente en una sesión: entrar, responder y preguntar. */
import type { DatosEntrada } from '#shared/entrada'
import type { IdInsignia } from '#shared/modos'
import type { Respuesta, RespuestaDe } from '#shared/respuestas'
import type { PreguntaPublico } from '#shared/sesion'
import { aJson } from '../json'
import type { EstadoTexto } from '../reglas/moderacion'
import type { Juntado } from '../reglas/resultados/acumulador'
import { type Conexion, fecha } from './conexion'

export interface ParticipanteGuardado {
  id: string
  apodo: string
  avatar: string
  equipoId: string | null
  puntos: number
  aciertos: number
  expulsado: boolean
  insignias: IdInsignia[]
  datos?: DatosEntrada
}
type Totales = Pick<ParticipanteGuardado, 'id' | 'puntos' | 'aciertos' | 'insignias'>
export interface RespuestaGuardada {
  participanteId: string
  diapositivaId: string
  respuesta: Respuesta
  /** Null: la diapositiva no tiene solución. */
  correcta: boolean | null
  puntos: number
  tiempoMs: number
  /** Lo que quien presenta ha decidido de cada texto; ausente, nada. */
  moderacion?: EstadoTexto[]
}

type FotosVotadas = Pick<RespuestaGuardada, 'participanteId' | 'diapositivaId' | 'puntos'> & {
  respuesta: RespuestaDe<'foto'>
}

export const leerCorrecta = (guardada: number | null): boolean | null =>
  guardada === null ? null : guardada === 1

interface FilaParticipante {
  expulsado: number
  insignias: string
  datos: string | null
}
interface FilaRespuesta {
  respuesta: string
  correcta: number | null
}

export const leerModeracion = (guardada: string | null) =>
  guardada ? { moderacion: JSON.parse(guardada) as EstadoTexto[] } : {}

export function participantes(base: Conexion) {
  const { db } = base
  const guardar = db.prepare(
    `INSERT INTO participantes (id, sesion_id, apodo, avatar, equipo_id, puntos, aciertos, expulsado, unido_en,
       insignias, token, datos)
     VALUES (@id, @sesionId, @apodo, @avatar, @equipoId, @puntos, @aciertos, @expulsado, @ahora,
       @insignias, @token, @datos)
     ON CONFLICT (id) DO UPDATE SET apodo = excluded.apodo, avatar = excluded.avatar,
       equipo_id = excluded.equipo_id, puntos = excluded.puntos, aciertos = excluded.aciertos,
       expulsado = excluded.expulsado, insignias = excluded.insignias,
       token = coalesce(excluded.token, token), datos = coalesce(excluded.datos, datos)`,
  )
  const listar = db.prepare<[string], Omit<ParticipanteGuardado, keyof FilaParticipante> & FilaParticipante>(
    `SELECT id, apodo, avatar, equipo_id AS equipoId, puntos, aciertos, expulsado, insignias, datos
     FROM participantes WHERE sesion_id = ? ORDER BY unido_en, rowid`,
  )
  const porToken = db.prepare<[string, string], { sesionId: string; participanteId: string }>(
    `SELECT p.sesion_id AS sesionId, p.id AS participanteId
     FROM participantes p JOIN sesiones s ON s.id = p.sesion_id
     WHERE s.pin = ? AND p.token = ? AND p.expulsado = 0 ORDER BY s.empezada_en DESC LIMIT 1`,
  )

  const responder = db.prepare(
    `INSERT INTO respuestas (sesion_id, participante_id, diapositiva_id, indice, respuesta, correcta, puntos,
       tiempo_ms, moderacion, creada_en)
     VALUES (@sesionId, @participanteId, @diapositivaId, @indice, CAST(@respuesta AS TEXT), @correcta, @puntos,
       @tiempoMs, @moderacion, @ahora)
     ON CONFLICT (sesion_id, participante_id, diapositiva_id) DO UPDATE SET respuesta = excluded.respuesta,
       correcta = excluded.correcta, puntos = excluded.puntos, tiempo_ms = excluded.tiempo_ms,
       moderacion = excluded.moderacion`,
  )
  const moderar = db.prepare(
    'UPDATE respuestas SET moderacion = ? WHERE sesion_id = ? AND participante_id = ? AND diapositiva_id = ?',
  )
  const ponerVotos = db.prepare(
    `INSERT INTO fotos_votadas (sesion_id, participante_id, diapositiva_id, respuesta, puntos)
     VALUES (@sesionId, @participanteId, @diapositivaId, @respuesta, @puntos)
     ON CONFLICT (sesion_id, participante_id, diapositiva_id) DO UPDATE SET respuesta = excluded.respuesta,
       puntos = excluded.puntos`,
  )
  const puntuarRespuesta = db.prepare(
    `UPDATE respuestas SET correcta = ?, puntos = ?
     WHERE sesion_id = ? AND participante_id = ? AND diapositiva_id = ?`,
  )
  const puntuarParticipante = db.prepare(
    'UPDATE participantes SET puntos = ?, aciertos = ?, insignias = ? WHERE id = ?',
  )
  const borrarRespuestas = db.prepare('DELETE FROM respuestas WHERE sesion_id = ? AND diapositiva_id = ?')
  const juntar = db.prepare(
    `INSERT INTO juntados (sesion_id, diapositiva_id, datos) VALUES (?, ?, ?)
     ON CONFLICT (sesion_id, diapositiva_id) DO UPDATE SET datos = excluded.datos`,
  )
  const listarJuntados = db.prepare<[string], { diapositivaId: string; datos: string }>(
    'SELECT diapositiva_id AS diapositivaId, datos FROM juntados WHERE sesion_id = ?',
  )
  const separar = db.prepare('DELETE FROM juntados WHERE sesion_id = ? AND diapositiva_id = ?')
  const listarRespuestas = db.prepare<[string], Omit<RespuestaGuardada, keyof FilaRespuesta> & FilaRespuesta>(
    `SELECT r.participante_id AS participanteId, r.diapositiva_id AS diapositivaId,
       coalesce(v.respuesta, r.respuesta) AS respuesta, r.correcta, coalesce(v.puntos, r.puntos) AS puntos,
       r.tiempo_ms AS tiempoMs
     FROM respuestas r LEFT JOIN fotos_votadas v USING (sesion_id, participante_id, diapositiva_id)
     WHERE r.sesion_id = ?`,
  )
  const preguntar = db.prepare(
    `INSERT INTO preguntas_publico (id, sesion_id, participante_id, texto, anonima, votos, estado, creada_en)
     VALUES (@id, @sesionId, @participanteId, @texto, @anonima, @votos, @estado, @creadaEn)
     ON CONFLICT (id) DO UPDATE SET votos = excluded.votos, estado = excluded.estado`,
  )

  /** Escribir las imágenes otra vez con cada voto pararía a las demás salas: de las fotos vale esto. */
  function guardarVotosFotos(
    sesionId: string,
    { participanteId, diapositivaId, respuesta, puntos }: FotosVotadas,
  ) {
    const fotos = respuesta.fotos?.map(f => ({ ...f, imagen: '' }))
    const sinImagen = JSON.stringify({ ...respuesta, imagen: '', fotos })
    ponerVotos.run({ sesionId, participanteId, diapositivaId, respuesta: sinImagen, puntos })
  }

  return {
    guardarVotosFotos,

    /** Sin `token`, o con `datos` vacíos, queda lo que hubiera. */
    guardarParticipante(sesionId: string, p: ParticipanteGuardado & { token?: string }) {
      guardar.run({
        id: p.id,
        sesionId,
        apodo: p.apodo,
        avatar: p.avatar,
        equipoId: p.equipoId,
        puntos: p.puntos,
        aciertos: p.aciertos,
        expulsado: Number(p.expulsado),
        ahora: fecha(),
        insignias: JSON.stringify(p.insignias),
        token: p.token || null,
        datos: p.datos && Object.keys(p.datos).length > 0 ? JSON.stringify(p.datos) : null,
      })
    },

    /** También quienes fueron expulsados, en orden de llegada. */
    participantes: (sesionId: string): ParticipanteGuardado[] =>
      listar.all(sesionId).map(({ datos, ...fila }) => ({
        ...fila,
        expulsado: fila.expulsado === 1,
        insignias: JSON.parse(fila.insignias || '[]'),
        ...(datos && { datos: JSON.parse(datos) }),
      })),

    /** Los PIN se repiten con el tiempo: vale la sesión más reciente. */
    participantePorToken: (pin: string, token: string) => porToken.get(pin, token) ?? null,

    guardarRespuesta(sesionId: string, indice: number, r: RespuestaGuardada) {
      const { respuesta } = r
      responder.run({
        sesionId,
        participanteId: r.participanteId,
        diapositivaId: r.diapositivaId,
        indice,
        respuesta: 'imagen' in respuesta ? aJson(respuesta) : JSON.stringify(respuesta),
        correcta: r.correcta === null ? null : Number(r.correcta),
        puntos: r.puntos,
        tiempoMs: Math.round(r.tiempoMs),
        moderacion: r.moderacion ? JSON.stringify(r.moderacion) : null,
        ahora: fecha(),
      })
      if (respuesta.tipo === 'foto') guardarVotosFotos(sesionId, { ...r, respuesta })
    },

    /** Por participante. */
    moderarRespuestas(sesionId: string, diapositivaId: string, juzgadas: ReadonlyMap<string, EstadoTexto[]>) {
      base.tx(() => {
        for (const [participanteId, moderacion] of juzgadas)
          moderar.run(JSON.stringify(moderacion), sesionId, participanteId, diapositivaId)
      })
    },

    /** Lo que ha valido una respuesta ya guardada. */
    puntuarRespuesta(
      sesionId: string,
      participanteId: string,
      diapositivaId: string,
      { correcta, puntos }: Pick<RespuestaGuardada, 'correcta' | 'puntos'>,
    ) {
      const vale = correcta === null ? null : Number(correcta)
      puntuarRespuesta.run(vale, puntos, sesionId, participanteId, diapositivaId)
    },
    /** Lo que lleva alguien que ya está guardado. */
    puntuarParticipante({ id, puntos, aciertos, insignias }: Totales) {
      puntuarParticipante.run(puntos, aciertos, JSON.stringify(insignias), id)
    },

    borrarRespuestasDiapositiva(sesionId: string, diapositivaId: string) {
      borrarRespuestas.run(sesionId, diapositivaId)
      separar.run(sesionId, diapositivaId)
    },

    guardarJuntado(sesionId: string, diapositivaId: string, juntado: Juntado) {
      const listas = Object.entries(juntado).map(([clave, mapa]) => [clave, [...mapa]])
      juntar.run(sesionId, diapositivaId, JSON.stringify(listas))
    },
    /** Por diapositiva. */
    juntados: (sesionId: string): Map<string, Juntado> =>
      new Map(
        listarJuntados.all(sesionId).map(({ diapositivaId, datos }) => {
          const listas: [string, [string, unknown][]][] = JSON.parse(datos)
          return [diapositivaId, Object.fromEntries(listas.map(([clave, pares]) => [clave, new Map(pares)]))]
        }),
      ),

    /** Las fotos van sin sus imágenes. */
    respuestas: (sesionId: string): RespuestaGuardada[] =>
      listarRespuestas.all(sesionId).map(fila => ({
        ...fila,
        respuesta: JSON.parse(fila.respuesta),
        correcta: leerCorrecta(fila.correcta),
      })),

    /** Texto, autor y hora quedan como se escribieron: solo cambian los votos y el estado. */
    guardarPregunta(sesionId: string, participanteId: string, p: PreguntaPublico, anonima: boolean) {
      preguntar.run({
        id: p.id,
        sesionId,
        participanteId,
        texto: p.texto,
        anonima: Number(anonima),
        votos: p.votos,
        estado: p.estado,
        creadaEn: new Date(p.creadaEn).toISOString(),
      })
    },
  }
}
