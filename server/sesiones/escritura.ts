/**
 * Lo que la sala guarda. Una petición que crea algo escribe antes de cambiar nada; un paso que ya ha ocurrido
 * se escribe al final con `escribir`, y si la base de datos falla queda debido y se reintenta.
 */
import type { Diapositiva } from '#shared/diapositivas'
import type { ResultadoPersonal } from '#shared/puntuacion'
import type { BaseDatos } from '../db/base-datos'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import type { Sesion } from './sesion'
import { temporizar } from './temporizador'

const REINTENTO_MS = 10_000

/**
 * Devuelve si ha quedado guardado. `accion` corre en una transacción y lee el estado de la sala en ese momento:
 * puede repetirse. Con la misma `clave`, la nueva sustituye a la que se debiera.
 */
export function escribir(s: Sesion, clave: string, accion: (db: BaseDatos) => void): boolean {
  const guardada = intentar(s, clave, accion)
  if (guardada) saldar(s)
  return guardada
}

function intentar(s: Sesion, clave: string, accion: (db: BaseDatos) => void): boolean {
  const { db } = s
  s.debidas.delete(clave)
  if (!db) return true
  try {
    db.tx(() => accion(db))
    return true
  } catch (e) {
    console.error(`[Velmot] La sala ${s.pin} no ha podido guardar «${clave}»; lo reintentará:`, e)
    s.debidas.set(clave, accion)
    if (!s.relojes.has(s.reintento))
      s.reintento = temporizar(s, REINTENTO_MS, () => {
        saldar(s)
        return false
      })
    return false
  }
}

/** Con el archivo ocupado cada intento espera: al primer fallo se deja, y ese pasa a ser el último. */
export function saldar(s: Sesion) {
  for (const [clave, accion] of s.debidas) if (!intentar(s, clave, accion)) break
}

export function anotarJugada(s: Sesion, { id }: Diapositiva) {
  if (s.jugadas.has(id)) return
  s.jugadas.add(id)
  escribir(s, `que se jugó ${id}`, db => db.anotarJugada(s.id, id))
}

/** Sin `res`, los puntos están por ver. */
export function guardarRespuesta(
  s: Sesion,
  participanteId: string,
  indice: number,
  { respuesta, tiempoMs, moderacion }: RespuestaViva,
  res?: Pick<ResultadoPersonal, 'puntosGanados'> & { correcta?: boolean },
) {
  const d = s.diapositivas[indice]
  if (!d) return
  s.db?.guardarRespuesta(s.id, indice, {
    participanteId,
    diapositivaId: d.id,
    respuesta,
    correcta: res?.correcta ?? esCorrecta(d, respuesta),
    puntos: res?.puntosGanados ?? 0,
    tiempoMs,
    ...(moderacion && { moderacion }),
  })
}
