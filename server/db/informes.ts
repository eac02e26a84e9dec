import { deJson } from '../json'
import type { Conexion } from './conexion'
import type { RespuestaGuardada } from './participantes'

/** Solo las fotos y los dibujos pasan de aquí. */
const PESADA = 10_000

type Fila = Omit<RespuestaGuardada, 'respuesta' | 'correcta'> & { correcta: number | null }
const leida = <F extends Fila>({ correcta, ...fila }: F, respuesta: unknown) =>
  ({ ...fila, respuesta, correcta: correcta === null ? null : correcta === 1 }) as RespuestaGuardada

/** Lo respondido, como lo leen los informes: las fotos de una sesión pueden pesar cientos de megas. */
export function informes({ db }: Conexion) {
  const columnas =
    'participante_id AS participanteId, diapositiva_id AS diapositivaId, correcta, puntos, tiempo_ms AS tiempoMs'
  // SQLite encuentra los campos sin copiar las imágenes; con JSON.parse las salas esperarían segundos.
  const leer = db.prepare<{ sesionId: string; participanteId: string | null }, Fila & { respuesta: string }>(
    `SELECT ${columnas}, CASE WHEN octet_length(respuesta) < ${PESADA} THEN respuesta
       ELSE json_object('tipo', respuesta ->> 'tipo', 'imagen', '', 'fotos',
         CASE WHEN json_type(respuesta, '$.fotos') = 'array' THEN (
           SELECT json_group_array(json_object(
             'id', respuesta ->> (fullkey || '.id'), 'imagen', '',
             'estado', respuesta ->> (fullkey || '.estado'), 'votos', respuesta ->> (fullkey || '.votos'),
             'puntos', respuesta ->> (fullkey || '.puntos')))
           FROM json_each(respuesta, '$.fotos')) END) END AS respuesta
     FROM respuestas
     WHERE sesion_id = @sesionId AND (@participanteId IS NULL OR participante_id = @participanteId)`,
  )
  const enteras = db.prepare<[string, string], Fila & { respuesta: Buffer }>(
    `SELECT ${columnas}, CAST(respuesta AS BLOB) AS respuesta
     FROM respuestas WHERE sesion_id = ? AND diapositiva_id = ?`,
  )

  return {
    /** De toda la sala o de una persona; las fotos y los dibujos van vacíos. */
    respuestasSinImagenes: (sesionId: string, participanteId: string | null = null) =>
      leer.all({ sesionId, participanteId }).map(fila => leida(fila, JSON.parse(fila.respuesta))),

    respuestasDe: (sesionId: string, diapositivaId: string) =>
      enteras.all(sesionId, diapositivaId).map(fila => leida(fila, deJson(fila.respuesta))),
  }
}
