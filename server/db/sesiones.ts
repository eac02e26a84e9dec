/** Lo que queda escrito de cada sesión: quién estuvo, qué respondió y cómo acabó. */
import type { DatosEntrada } from '#shared/entrada'
import type { HistorialEntrada } from '#shared/historial'
import type { EstadoModo } from '#shared/juego'
import type { IdInsignia } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import type { Equipo } from '#shared/puntuacion'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type { ModoSesion, PreguntaPublico } from '#shared/sesion'
import { aJson, deJson } from '../json'
import type { Conexion } from './conexion'

export interface SesionGuardada {
  id: string
  pin: string
  presentacionId: string
  titulo: string
  modo: ModoSesion
  /** Copia del documento tal como era al empezar. */
  presentacion: Presentacion
  equipos: Equipo[]
  empezadaEn: string
  terminadaEn: string | null
  juego: string
  /** El grupo de la liga, como lo escribió quien presenta. */
  grupo: string | null
  comodines: boolean
  /** Cómo acabó el modo de juego. */
  estadoJuego: EstadoModo | null
  /** La cuenta que presentó. */
  propietario: string | null
}
type ConValorInicial = 'terminadaEn' | 'juego' | 'grupo' | 'comodines' | 'propietario'
export type SesionNueva = Omit<SesionGuardada, 'estadoJuego' | ConValorInicial> &
  Partial<Pick<SesionGuardada, ConValorInicial>>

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
export interface RespuestaGuardada {
  participanteId: string
  diapositivaId: string
  respuesta: Respuesta
  /** Null: la diapositiva no tiene solución. */
  correcta: boolean | null
  puntos: number
  tiempoMs: number
}
export interface ResultadoFinal {
  diapositivaId: string
  indice: number
  respuestas: number
  /** De 0 a 100; null si no puntúa. */
  acierto: number | null
  resultados: Resultados
}
export interface FiltroHistorial {
  sesionId?: string
  /** Con `sesionId` no cuenta. */
  presentacionId?: string
  usuarioId?: string
}

/** Una sesión `s` es de quien la presentó y de quien tiene ahora su presentación. */
export const SQL_SESION_DE = `(s.propietario = @usuarioId
  OR s.presentacion_id IN (SELECT id FROM presentaciones WHERE propietario = @usuarioId))`

const ahora = () => new Date().toISOString()
const bit = (x: boolean | null | undefined) => (x == null ? null : Number(x))

interface FilaSesion {
  presentacion: Buffer
  equipos: string | null
  juego: string | null
  comodines: number
  estadoJuego: string | null
}
interface FilaParticipante {
  expulsado: number
  insignias: string | null
  datos: string | null
}
interface FilaHistorial extends Omit<HistorialEntrada, 'valoracion'> {
  total: number
  suma: number
}

export function sesiones(base: Conexion) {
  const { db } = base
  // El historial sale de aquí: cada fila lleva en medio la copia de la presentación, que pesa megas.
  base.indice(
    'sesiones_historial',
    'sesiones(empezada_en, id, presentacion_id, titulo, tipo, terminada_en, juego, grupo, propietario)',
  )
  const insertar = db.prepare(
    `INSERT INTO sesiones (id, pin, presentacion_id, titulo, tipo, modo, presentacion, equipos, empezada_en,
       terminada_en, juego, grupo, comodines, propietario)
     VALUES (@id, @pin, @presentacionId, @titulo, @tipo, @modo, CAST(@presentacion AS TEXT), @equipos, @empezadaEn,
       @terminadaEn, @juego, @grupo, @comodines, @propietario)`,
  )
  const terminar = db.prepare(
    `UPDATE sesiones SET terminada_en = coalesce(terminada_en, @en),
       estado_juego = coalesce(@estado, estado_juego) WHERE id = @id`,
  )
  const porId = db.prepare<[string], Omit<SesionGuardada, keyof FilaSesion> & FilaSesion>(
    `SELECT id, pin, presentacion_id AS presentacionId, titulo, modo,
       CAST(presentacion AS BLOB) AS presentacion, equipos,
       empezada_en AS empezadaEn, terminada_en AS terminadaEn, juego, grupo, comodines,
       estado_juego AS estadoJuego, propietario FROM sesiones WHERE id = ?`,
  )
  const listar = db.prepare<FiltroHistorial, FilaHistorial>(
    `SELECT s.id AS sesionId, s.presentacion_id AS presentacionId, s.titulo, s.tipo,
       s.empezada_en AS empezadaEn, s.terminada_en AS terminadaEn, s.juego, s.grupo,
       (SELECT count(*) FROM participantes WHERE sesion_id = s.id AND expulsado = 0) AS participantes,
       (SELECT count(*) FROM valoraciones WHERE sesion_id = s.id) AS total,
       (SELECT sum(estrellas) FROM valoraciones WHERE sesion_id = s.id) AS suma
     FROM sesiones s
     WHERE (@sesionId IS NULL OR s.id = @sesionId)
       AND (@presentacionId IS NULL OR s.presentacion_id = @presentacionId)
       AND (@usuarioId IS NULL OR ${SQL_SESION_DE})
     ORDER BY s.empezada_en DESC, s.rowid DESC`,
  )

  const ponerParticipante = db.prepare(
    `INSERT INTO participantes (id, sesion_id, apodo, avatar, equipo_id, puntos, aciertos, expulsado, unido_en,
       insignias, token, datos)
     VALUES (@id, @sesionId, @apodo, @avatar, @equipoId, @puntos, @aciertos, @expulsado, @ahora,
       @insignias, @token, @datos)
     ON CONFLICT (id) DO UPDATE SET apodo = excluded.apodo, avatar = excluded.avatar,
       equipo_id = excluded.equipo_id, puntos = excluded.puntos, aciertos = excluded.aciertos,
       expulsado = excluded.expulsado, insignias = excluded.insignias,
       token = coalesce(excluded.token, token), datos = coalesce(excluded.datos, datos)`,
  )
  const verParticipantes = db.prepare<
    [string],
    Omit<ParticipanteGuardado, keyof FilaParticipante> & FilaParticipante
  >(
    `SELECT id, apodo, avatar, equipo_id AS equipoId, puntos, aciertos, expulsado, insignias, datos
     FROM participantes WHERE sesion_id = ? ORDER BY unido_en, rowid`,
  )
  const porToken = db.prepare<[string, string], { sesionId: string; participanteId: string }>(
    `SELECT p.sesion_id AS sesionId, p.id AS participanteId
     FROM participantes p JOIN sesiones s ON s.id = p.sesion_id
     WHERE s.pin = ? AND p.token = ? AND p.expulsado = 0 ORDER BY s.empezada_en DESC LIMIT 1`,
  )

  const ponerRespuesta = db.prepare(
    `INSERT INTO respuestas (sesion_id, participante_id, diapositiva_id, indice, respuesta, correcta, puntos,
       tiempo_ms, creada_en)
     VALUES (@sesionId, @participanteId, @diapositivaId, @indice, @respuesta, @correcta, @puntos, @tiempoMs, @ahora)
     ON CONFLICT (sesion_id, participante_id, diapositiva_id) DO UPDATE SET respuesta = excluded.respuesta,
       correcta = excluded.correcta, puntos = excluded.puntos, tiempo_ms = excluded.tiempo_ms`,
  )
  const borrarRespuestas = db.prepare('DELETE FROM respuestas WHERE sesion_id = ? AND diapositiva_id = ?')
  const verRespuestas = db.prepare<
    [string],
    Omit<RespuestaGuardada, 'respuesta' | 'correcta'> & { respuesta: string; correcta: number | null }
  >(
    `SELECT participante_id AS participanteId, diapositiva_id AS diapositivaId, respuesta, correcta, puntos,
       tiempo_ms AS tiempoMs FROM respuestas WHERE sesion_id = ?`,
  )

  const borrarFinales = db.prepare('DELETE FROM resultados_finales WHERE sesion_id = ?')
  const ponerFinal = db.prepare(
    `INSERT INTO resultados_finales (sesion_id, diapositiva_id, indice, respuestas, acierto, resultados)
     VALUES (@sesionId, @diapositivaId, @indice, @respuestas, @acierto, @resultados)`,
  )
  const verFinales = db.prepare<[string], Omit<ResultadoFinal, 'resultados'> & { resultados: string }>(
    `SELECT diapositiva_id AS diapositivaId, indice, respuestas, acierto, resultados
     FROM resultados_finales WHERE sesion_id = ? ORDER BY indice`,
  )
  const ponerPregunta = db.prepare(
    `INSERT INTO preguntas_publico (id, sesion_id, participante_id, texto, anonima, votos, estado, creada_en)
     VALUES (@id, @sesionId, @participanteId, @texto, @anonima, @votos, @estado, @creadaEn)
     ON CONFLICT (id) DO UPDATE SET votos = excluded.votos, estado = excluded.estado`,
  )

  return {
    crearSesion(s: SesionNueva) {
      insertar.run({
        id: s.id,
        pin: s.pin,
        presentacionId: s.presentacionId,
        titulo: s.titulo,
        tipo: s.presentacion.tipo,
        modo: s.modo,
        presentacion: aJson(s.presentacion),
        equipos: JSON.stringify(s.equipos),
        empezadaEn: s.empezadaEn,
        terminadaEn: s.terminadaEn ?? null,
        juego: s.juego ?? 'clasico',
        grupo: s.grupo ?? null,
        comodines: Number(s.comodines ?? false),
        propietario: s.propietario ?? null,
      })
    },

    /** El primer final vale; del estado del juego, el último que llega. */
    terminarSesion(id: string, en: string = ahora(), estadoJuego?: EstadoModo) {
      terminar.run({ id, en, estado: estadoJuego ? JSON.stringify(estadoJuego) : null })
    },

    obtenerSesion(id: string): SesionGuardada | null {
      const fila = porId.get(id)
      return fila
        ? {
            ...fila,
            presentacion: deJson(fila.presentacion) as Presentacion,
            equipos: JSON.parse(fila.equipos || '[]'),
            juego: fila.juego || 'clasico',
            comodines: fila.comodines === 1,
            estadoJuego: fila.estadoJuego ? JSON.parse(fila.estadoJuego) : null,
          }
        : null
    },

    /** De la más reciente a la más antigua. */
    historial: ({ sesionId, presentacionId, usuarioId }: FiltroHistorial = {}): HistorialEntrada[] =>
      listar
        .all({
          sesionId: sesionId ?? null,
          presentacionId: sesionId ? null : (presentacionId ?? null),
          usuarioId: usuarioId ?? null,
        } as FiltroHistorial)
        .map(({ total, suma, ...fila }) => ({
          ...fila,
          tipo: fila.tipo === 'charla' ? 'charla' : 'reto',
          ...(total > 0 && { valoracion: { media: Math.round((suma * 10) / total) / 10, total } }),
        })),

    /** Sin `token`, o con `datos` vacíos, queda lo que hubiera. */
    guardarParticipante(sesionId: string, p: ParticipanteGuardado & { token?: string }) {
      ponerParticipante.run({
        id: p.id,
        sesionId,
        apodo: p.apodo,
        avatar: p.avatar,
        equipoId: p.equipoId,
        puntos: p.puntos,
        aciertos: p.aciertos,
        expulsado: Number(p.expulsado),
        ahora: ahora(),
        insignias: JSON.stringify(p.insignias),
        token: p.token || null,
        datos: p.datos && Object.keys(p.datos).length > 0 ? JSON.stringify(p.datos) : null,
      })
    },

    /** También quienes fueron expulsados, en orden de llegada. */
    participantes: (sesionId: string): ParticipanteGuardado[] =>
      verParticipantes.all(sesionId).map(({ datos, ...fila }) => ({
        ...fila,
        expulsado: fila.expulsado === 1,
        insignias: JSON.parse(fila.insignias || '[]'),
        ...(datos && { datos: JSON.parse(datos) }),
      })),

    /** Los PIN se repiten con el tiempo: vale la sesión más reciente. */
    participantePorToken: (pin: string, token: string) => porToken.get(pin, token) ?? null,

    /** Sustituye todos los resultados de la sesión. */
    guardarResultadosFinales(sesionId: string, resultados: ResultadoFinal[]) {
      base.tx(() => {
        borrarFinales.run(sesionId)
        for (const r of resultados)
          ponerFinal.run({ ...r, sesionId, resultados: JSON.stringify(r.resultados) })
      })
    },

    resultadosFinales: (sesionId: string): ResultadoFinal[] =>
      verFinales.all(sesionId).map(fila => ({ ...fila, resultados: JSON.parse(fila.resultados) })),

    guardarRespuesta(sesionId: string, indice: number, r: RespuestaGuardada) {
      ponerRespuesta.run({
        sesionId,
        participanteId: r.participanteId,
        diapositivaId: r.diapositivaId,
        indice,
        respuesta: JSON.stringify(r.respuesta),
        correcta: bit(r.correcta),
        puntos: r.puntos,
        tiempoMs: Math.round(r.tiempoMs),
        ahora: ahora(),
      })
    },

    borrarRespuestasDiapositiva(sesionId: string, diapositivaId: string) {
      borrarRespuestas.run(sesionId, diapositivaId)
    },

    respuestas: (sesionId: string): RespuestaGuardada[] =>
      verRespuestas.all(sesionId).map(fila => ({
        ...fila,
        respuesta: JSON.parse(fila.respuesta),
        correcta: fila.correcta === null ? null : fila.correcta === 1,
      })),

    /** Texto, autor y hora quedan como se escribieron: solo cambian los votos y el estado. */
    guardarPregunta(sesionId: string, participanteId: string, p: PreguntaPublico, anonima: boolean) {
      ponerPregunta.run({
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
