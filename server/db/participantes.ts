/** La gente de una sesión, con lo que lleva ganado y lo que pregunta. */
import type { DatosEntrada } from '#shared/entrada'
import type { IdInsignia } from '#shared/modos'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { PreguntaPublico } from '#shared/sesion'
import { type Conexion, deUnaEnUna, fecha } from './conexion'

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
  /** En el podio; sin él, mandan los puntos. */
  puesto?: number
}
type Totales = Pick<ParticipanteGuardado, 'id' | 'puntos' | 'aciertos' | 'insignias'>

interface FilaParticipante {
  expulsado: number
  insignias: string
  datos: string | null
  puesto: number | null
}

type Fila = Omit<ParticipanteGuardado, keyof FilaParticipante> & FilaParticipante

function aParticipante(guardado: Fila | undefined): ParticipanteGuardado | undefined {
  if (!guardado) return
  const { datos, puesto, ...fila } = guardado
  return {
    ...fila,
    expulsado: fila.expulsado === 1,
    insignias: JSON.parse(fila.insignias || '[]'),
    ...(datos && { datos: JSON.parse(datos) }),
    ...(puesto && { puesto }),
  }
}

export function participantes({ db }: Conexion) {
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
  const listar = db
    .prepare<[string], number>('SELECT rowid FROM participantes WHERE sesion_id = ? ORDER BY unido_en, rowid')
    .pluck()
  const ver = db.prepare<[number], Fila>(
    `SELECT id, apodo, avatar, equipo_id AS equipoId, puntos, aciertos, expulsado, insignias, datos, puesto
     FROM participantes WHERE rowid = ?`,
  )
  const porToken = db.prepare<[string, string], { sesionId: string; participanteId: string }>(
    `SELECT p.sesion_id AS sesionId, p.id AS participanteId
     FROM participantes p JOIN sesiones s ON s.id = p.sesion_id
     WHERE s.pin = ? AND p.token = ? AND p.expulsado = 0 ORDER BY s.empezada_en DESC LIMIT 1`,
  )
  const puntuarParticipante = db.prepare(
    'UPDATE participantes SET puntos = ?, aciertos = ?, insignias = ? WHERE id = ?',
  )
  const ponerPuesto = db.prepare('UPDATE participantes SET puesto = ? WHERE id = ?')
  const borrar = db.prepare('DELETE FROM participantes WHERE id = ?')
  const preguntar = db.prepare(
    `INSERT INTO preguntas_publico (id, sesion_id, participante_id, texto, anonima, votos, estado, creada_en)
     VALUES (@id, @sesionId, @participanteId, @texto, @anonima, @votos, @estado, @creadaEn)
     ON CONFLICT (id) DO UPDATE SET votos = excluded.votos, estado = excluded.estado`,
  )

  return {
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

    /** De quien no dejó nada más que su nombre. */
    borrarParticipante(id: string) {
      borrar.run(id)
    },

    /** También quienes fueron expulsados, en orden de llegada. */
    participantes: (sesionId: string): Generator<ParticipanteGuardado> =>
      deUnaEnUna(listar.all(sesionId), cual => aParticipante(ver.get(cual))),

    /** Los PIN se repiten con el tiempo: vale la sesión más reciente. */
    participantePorToken: (pin: string, token: string) => porToken.get(pin, token) ?? null,

    /** Lo que lleva alguien que ya está guardado. */
    puntuarParticipante({ id, puntos, aciertos, insignias }: Totales) {
      puntuarParticipante.run(puntos, aciertos, JSON.stringify(insignias), id)
    },

    guardarPuestos(puestos: Pick<EntradaMarcador, 'participanteId' | 'posicion'>[]) {
      for (const { participanteId, posicion } of puestos) ponerPuesto.run(posicion, participanteId)
    },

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
