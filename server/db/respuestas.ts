/** Lo que la gente responde en una sesión, con lo que quien presenta decide o junta de ello. */
import type { Respuesta, RespuestaDe } from '#shared/respuestas'
import { aJson } from '../json'
import type { EstadoTexto } from '../reglas/moderacion'
import type { Juntado } from '../reglas/resultados/acumulador'
import { type Conexion, fecha } from './conexion'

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
type Votada = Pick<RespuestaGuardada, 'participanteId' | 'diapositivaId' | 'puntos'> & {
  respuesta: RespuestaDe<'foto' | 'dibujo'>
}

/** La última foto también está entre todas las suyas, y pesa: se guarda una vez. */
const sinRepetir = (r: Respuesta): Respuesta => (r.tipo === 'foto' && r.fotos ? { ...r, imagen: '' } : r)

export function respuestas(base: Conexion) {
  const { db } = base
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
  const borrarRespuestas = db.prepare('DELETE FROM respuestas WHERE sesion_id = ? AND diapositiva_id = ?')
  const juntar = db.prepare(
    `INSERT INTO juntados (sesion_id, diapositiva_id, datos) VALUES (?, ?, ?)
     ON CONFLICT (sesion_id, diapositiva_id) DO UPDATE SET datos = excluded.datos`,
  )
  const listarJuntados = db.prepare<[string], { diapositivaId: string; datos: string }>(
    'SELECT diapositiva_id AS diapositivaId, datos FROM juntados WHERE sesion_id = ?',
  )
  const separar = db.prepare('DELETE FROM juntados WHERE sesion_id = ? AND diapositiva_id = ?')

  /** Escribir las imágenes otra vez con cada voto pararía a las demás salas: de lo que se vota vale esto. */
  function guardarVotos(sesionId: string, { participanteId, diapositivaId, respuesta, puntos }: Votada) {
    const fotos = respuesta.tipo === 'foto' ? respuesta.fotos?.map(f => ({ ...f, imagen: '' })) : undefined
    const sinImagen = JSON.stringify({ ...respuesta, imagen: '', fotos })
    ponerVotos.run({ sesionId, participanteId, diapositivaId, respuesta: sinImagen, puntos })
  }

  return {
    guardarVotos,

    guardarRespuesta(sesionId: string, indice: number, r: RespuestaGuardada) {
      const { respuesta } = r
      responder.run({
        sesionId,
        participanteId: r.participanteId,
        diapositivaId: r.diapositivaId,
        indice,
        respuesta: 'imagen' in respuesta ? aJson(sinRepetir(respuesta)) : JSON.stringify(respuesta),
        correcta: r.correcta === null ? null : Number(r.correcta),
        puntos: r.puntos,
        tiempoMs: Math.round(r.tiempoMs),
        moderacion: r.moderacion ? JSON.stringify(r.moderacion) : null,
        ahora: fecha(),
      })
      if (respuesta.tipo === 'foto') guardarVotos(sesionId, { ...r, respuesta })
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
  }
}
