import { MAX_OPCIONES } from '#shared/limites'
import type { Respuesta } from '#shared/respuestas'
import type { EquipoReto, FormatoReto, PreguntaReto } from '#shared/retos'
import { aJson, deJson } from '../json'
import type { Conexion, Dueno } from './conexion'

/** Un reto sin sus preguntas, que con fotos pesan megas. */
export interface Reto {
  id: string
  /** El de su enlace. */
  token: string
  presentacionId: string
  creadoPor: Dueno
  formato: FormatoReto
  titulo: string
  /** Id del reto del que este es la revancha. */
  revanchaDe: string | null
  /** El enlace de la suya. */
  revancha: string | null
  /** Id del reto que guarda sus preguntas: él mismo o, en una revancha, uno anterior. */
  preguntasDe: string
  creado: string
  caduca: string
}

export interface RespuestaGuardadaReto {
  indice: number
  /** Null: se acabó el tiempo. */
  respuesta: Respuesta | null
  tiempoMs: number
  correcta: boolean
  puntos: number
  bonusRacha: number
}

export interface JugadorGuardado {
  id: string
  nombre: string
  equipo: EquipoReto | null
  /** Una por pregunta, en orden. */
  respuestas: RespuestaGuardadaReto[]
  puntos: number
  racha: number
  /** Cuándo abrió la pregunta que tiene delante; null si no ha abierto ninguna. */
  abiertaEn: number | null
  terminado: boolean
}
interface FilaJugador extends Omit<JugadorGuardado, 'respuestas' | 'terminado'> {
  respuestas: string
  terminado: number
}

/** Las que no se pueden leer cuentan como ninguna. */
function leerRespuestas(guardadas: string): RespuestaGuardadaReto[] {
  try {
    const respuestas: unknown = JSON.parse(guardadas)
    return Array.isArray(respuestas) ? respuestas : []
  } catch {
    return []
  }
}
const deFila = (f: FilaJugador): JugadorGuardado => ({
  ...f,
  respuestas: leerRespuestas(f.respuestas),
  terminado: Boolean(f.terminado),
})

const JUGADOR = 'id, nombre, equipo, respuestas, puntos, racha, abierta_en AS abiertaEn, terminado'

/** Los retos por enlace y quienes los juegan. */
export function retos(base: Conexion) {
  const { db } = base
  // Con el índice único de `token`, SQLite recorrería las preguntas para llegar a lo que va detrás.
  base.indice(
    'retos_por_enlace',
    `retos(token || '', id, token, presentacion_id, creado_por, formato, titulo, revancha_de, revancha, creado,
       caduca, preguntas_de)`,
  )
  const buscar = db.prepare<[string], Reto>(
    `SELECT id, token, presentacion_id AS presentacionId, creado_por AS creadoPor, formato, titulo,
       revancha_de AS revanchaDe, revancha, creado, caduca, coalesce(preguntas_de, id) AS preguntasDe
     FROM retos WHERE token || '' = ?`,
  )
  const pregunta = db
    .prepare<[string, string], Buffer | null>('SELECT CAST(preguntas -> ? AS BLOB) FROM retos WHERE id = ?')
    .pluck()
  // Las fotos no salen de SQLite, que las salta diez veces más deprisa de lo que aquí se leen.
  const conFoto = ['$', ...Array.from({ length: MAX_OPCIONES }, (_, i) => `$.opciones[${i}]`)]
  const sinFotos = db
    .prepare<[string], string>(
      `SELECT json_group_array(json_remove(value, '$.notas', '$.traducciones',
         ${conFoto.map(quien => `'${quien}.imagen'`).join()}))
       FROM retos, json_each(preguntas) WHERE retos.id = ?`,
    )
    .pluck()
  const insertar = db.prepare(
    `INSERT INTO retos (id, token, presentacion_id, creado_por, formato, titulo, preguntas, revancha_de, creado,
       caduca, preguntas_de)
     VALUES (@id, @token, @presentacionId, @creadoPor, @formato, @titulo, CAST(@preguntas AS TEXT), @revanchaDe,
       @creado, @caduca, @preguntasDe)`,
  )
  const enlazar = db.prepare('UPDATE retos SET revancha = ? WHERE id = ?')
  const contar = db
    .prepare<[string, string], number>(
      'SELECT count(*) FROM retos WHERE creado_por = ? AND creado > ? AND revancha_de IS NULL',
    )
    .pluck()

  const jugadores = db.prepare<[string], FilaJugador>(
    `SELECT ${JUGADOR} FROM reto_jugadores WHERE reto_id = ? ORDER BY unido, rowid`,
  )
  const jugador = db.prepare<[string], FilaJugador>(`SELECT ${JUGADOR} FROM reto_jugadores WHERE id = ?`)
  const conToken = db.prepare<[string, string], FilaJugador>(
    `SELECT ${JUGADOR} FROM reto_jugadores WHERE token_hash = ? AND reto_id = ?`,
  )
  const sentar = db.prepare(
    `INSERT INTO reto_jugadores (id, reto_id, token_hash, nombre, equipo, unido)
     VALUES (@id, @retoId, @tokenHash, @nombre, @equipo, @unido)`,
  )
  const cambiarToken = db.prepare('UPDATE reto_jugadores SET token_hash = ? WHERE id = ?')
  const abrir = db.prepare('UPDATE reto_jugadores SET abierta_en = ? WHERE id = ? AND abierta_en IS NULL')
  const guardar = db.prepare(
    `UPDATE reto_jugadores SET respuestas = @respuestas, puntos = @puntos, racha = @racha, abierta_en = NULL,
       terminado = @terminado WHERE id = @id`,
  )

  return {
    /** Por el texto de su enlace. */
    reto: (token: string): Reto | null => buscar.get(token) ?? null,

    /** Con lo que basta para comprobar una respuesta y puntuarla. */
    preguntasSinFotos: (id: string): PreguntaReto[] => JSON.parse(sinFotos.get(id) ?? '[]'),

    preguntaReto(id: string, indice: number): PreguntaReto | null {
      const guardada = pregunta.get(`$[${indice}]`, id)
      return guardada ? (deJson(guardada) as PreguntaReto) : null
    },

    crearReto(reto: Reto, preguntas: PreguntaReto[]) {
      insertar.run({ ...reto, preguntas: aJson(preguntas) })
    },

    enlazarRevancha(id: string, token: string) {
      enlazar.run(token, id)
    },

    /** Las revanchas no cuentan. */
    contarRetosDe: (usuarioId: string, desde: string) => contar.get(usuarioId, desde) as number,

    /** En el orden en que entraron. */
    jugadoresReto: (retoId: string) => jugadores.all(retoId).map(deFila),

    jugadorReto(id: string): JugadorGuardado | null {
      const fila = jugador.get(id)
      return fila ? deFila(fila) : null
    },

    jugadorRetoPorToken(retoId: string, tokenHash: string): JugadorGuardado | null {
      const fila = conToken.get(tokenHash, retoId)
      return fila ? deFila(fila) : null
    },

    sentarJugador(
      j: Pick<JugadorGuardado, 'id' | 'nombre' | 'equipo'> & {
        retoId: string
        tokenHash: string
        unido: string
      },
    ) {
      sentar.run(j)
    },

    /** El de antes deja de valer. */
    cambiarTokenJugador(id: string, tokenHash: string) {
      cambiarToken.run(tokenHash, id)
    },

    /** El reloj de una pregunta ya abierta no empieza de nuevo. */
    abrirPreguntaReto(id: string, en: number) {
      abrir.run(en, id)
    },

    /** Lo que deja una pregunta al cerrarse. */
    cerrarPreguntaReto(j: Pick<JugadorGuardado, 'id' | 'respuestas' | 'puntos' | 'racha' | 'terminado'>) {
      guardar.run({ ...j, respuestas: JSON.stringify(j.respuestas), terminado: Number(j.terminado) })
    },
  }
}
