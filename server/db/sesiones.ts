/** Cada sesión tal como empezó y acabó, y el historial de todas. */
import type { HistorialEntrada } from '#shared/historial'
import type { EstadoModo } from '#shared/juego'
import type { Presentacion } from '#shared/presentaciones'
import type { Equipo, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { Resultados } from '#shared/resultados'
import type { ModoSesion } from '#shared/sesion'
import { aJson, deJson } from '../json'
import { type Conexion, deUnaEnUna, fecha } from './conexion'
import { copias } from './copias'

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

export interface ResultadoFinal {
  diapositivaId: string
  indice: number
  respuestas: number
  /** De 0 a 100; null si no puntúa. */
  acierto: number | null
  resultados: Resultados
}
interface FiltroHistorial {
  sesionId?: string
  /** Con `sesionId` no cuenta. */
  presentacionId?: string
  usuarioId?: string
}

/** Dónde está una sesión en el índice de su fecha. */
type Sitio = [empezadaEn: string, fila: number]

/**
 * De la más reciente a la más antigua. De una cuenta son las que presentó y las de las presentaciones que ahora tiene; sin
 * cuenta, todas.
 */
export function buscarSesiones(base: Conexion, condicion = 'TRUE') {
  base.indice('sesiones_de_cuenta', 'sesiones(propietario, empezada_en)')
  base.indice('sesiones_de_presentacion', 'sesiones(presentacion_id, propietario, empezada_en)')
  const preparar = (...donde: string[]) =>
    base.db
      .prepare<FiltroHistorial, Sitio>(
        `${donde.map(d => `SELECT s.empezada_en, s.rowid FROM ${d} AND ${condicion}`).join(' UNION ALL ')}
         ORDER BY 1 DESC, 2 DESC`,
      )
      .raw()
  const todas = preparar('sesiones s WHERE TRUE')
  const deCuenta = preparar(
    'sesiones s WHERE s.propietario = @usuarioId',
    `presentaciones p JOIN sesiones s ON s.presentacion_id = p.id
       WHERE p.propietario = @usuarioId AND s.propietario IS NOT @usuarioId`,
  )
  return (filtro: FiltroHistorial): Sitio[] => (filtro.usuarioId === undefined ? todas : deCuenta).all(filtro)
}

interface FilaSesion {
  equipos: string
  comodines: number
  estadoJuego: Buffer | null
}
interface FilaHistorial extends Omit<HistorialEntrada, 'valoracion'> {
  total: number
  suma: number
}

function aEntrada(guardada: FilaHistorial | undefined): HistorialEntrada | undefined {
  if (!guardada) return
  const { total, suma, ...fila } = guardada
  return {
    ...fila,
    tipo: fila.tipo === 'charla' ? 'charla' : 'reto',
    ...(total > 0 && { valoracion: { media: Math.round((suma * 10) / total) / 10, total } }),
  }
}

export function sesiones(base: Conexion) {
  const { db } = base
  const { guardarCopia, leerCopia } = copias(base)
  // El historial sale de aquí: las filas antiguas llevan en medio la copia de la presentación, que pesa megas.
  base.indice(
    'sesiones_historial',
    'sesiones(empezada_en, id, presentacion_id, titulo, tipo, terminada_en, juego, grupo, propietario)',
  )
  const insertar = db.prepare(
    `INSERT INTO sesiones (id, pin, presentacion_id, titulo, tipo, modo, presentacion, copia, equipos,
       empezada_en, terminada_en, juego, grupo, comodines, propietario)
     VALUES (@id, @pin, @presentacionId, @titulo, @tipo, @modo, '', @copia, @equipos,
       @empezadaEn, @terminadaEn, @juego, @grupo, @comodines, @propietario)`,
  )
  const terminar = db.prepare(
    `UPDATE sesiones SET terminada_en = coalesce(terminada_en, @en),
       estado_juego = coalesce(CAST(@estado AS TEXT), estado_juego) WHERE id = @id`,
  )
  const porId = db.prepare<[string], Omit<SesionGuardada, 'presentacion' | keyof FilaSesion> & FilaSesion>(
    `SELECT id, pin, presentacion_id AS presentacionId, titulo, modo, equipos,
       empezada_en AS empezadaEn, terminada_en AS terminadaEn, juego, grupo, comodines,
       CAST(estado_juego AS BLOB) AS estadoJuego, propietario FROM sesiones WHERE id = ?`,
  )
  const buscarUna = buscarSesiones(base, 's.id = @sesionId')
  const buscarDePresentacion = buscarSesiones(base, 's.presentacion_id = @presentacionId')
  const buscarTodas = buscarSesiones(base)
  const contar = db
    .prepare<{ presentacionId: string; usuarioId: string | null }, number>(
      `SELECT count(*) FROM sesiones WHERE presentacion_id = @presentacionId AND (@usuarioId IS NULL
         OR propietario = @usuarioId OR @usuarioId = (SELECT propietario FROM presentaciones WHERE id = @presentacionId))`,
    )
    .pluck()
  const verEntrada = db.prepare<Sitio, FilaHistorial>(
    `SELECT s.id AS sesionId, s.presentacion_id AS presentacionId, s.titulo, s.tipo,
       s.empezada_en AS empezadaEn, s.terminada_en AS terminadaEn, s.juego, s.grupo,
       (SELECT count(*) FROM participantes WHERE sesion_id = s.id AND expulsado = 0) AS participantes,
       (SELECT count(*) FROM valoraciones WHERE sesion_id = s.id) AS total,
       (SELECT sum(estrellas) FROM valoraciones WHERE sesion_id = s.id) AS suma
     FROM sesiones s WHERE s.empezada_en = ? AND +s.rowid = ?`,
  )

  const ponerEquipos = db.prepare('UPDATE sesiones SET marcador_equipos = ? WHERE id = ?')
  const verEquipos = db.prepare<
    [string],
    { equipos: string; marcador: string | null; ganador: string | null }
  >(
    `SELECT equipos, marcador_equipos AS marcador, estado_juego ->> 'ganador' AS ganador
     FROM sesiones WHERE id = ?`,
  )

  const presento = db
    .prepare<[string], string | null>('SELECT propietario FROM sesiones WHERE id = ?')
    .pluck()

  const jugar = db.prepare('INSERT OR IGNORE INTO jugadas (sesion_id, diapositiva_id) VALUES (?, ?)')
  const verJugadas = db
    .prepare<[string], string>('SELECT diapositiva_id FROM jugadas WHERE sesion_id = ?')
    .pluck()
  const seRespondio = db.prepare('SELECT 1 FROM respuestas WHERE sesion_id = ? LIMIT 1')
  const borrarFinales = db.prepare('DELETE FROM resultados_finales WHERE sesion_id = ?')
  const ponerFinal = db.prepare(
    `INSERT INTO resultados_finales (sesion_id, diapositiva_id, indice, respuestas, acierto, resultados)
     VALUES (@sesionId, @diapositivaId, @indice, @respuestas, @acierto, @resultados)`,
  )
  const conFinal = db
    .prepare<[string], string>(
      'SELECT diapositiva_id FROM resultados_finales WHERE sesion_id = ? ORDER BY indice',
    )
    .pluck()
  const verFinal = db.prepare<[string, string], Omit<ResultadoFinal, 'resultados'> & { resultados: string }>(
    `SELECT diapositiva_id AS diapositivaId, indice, respuestas, acierto, resultados
     FROM resultados_finales WHERE sesion_id = ? AND diapositiva_id = ?`,
  )
  const verAciertos = db
    .prepare<[string], number | null>('SELECT acierto FROM resultados_finales WHERE sesion_id = ?')
    .pluck()

  return {
    crearSesion(s: SesionNueva) {
      base.tx(() => {
        insertar.run({
          id: s.id,
          pin: s.pin,
          presentacionId: s.presentacionId,
          titulo: s.titulo,
          tipo: s.presentacion.tipo,
          modo: s.modo,
          copia: guardarCopia(s.presentacion),
          equipos: JSON.stringify(s.equipos),
          empezadaEn: s.empezadaEn,
          terminadaEn: s.terminadaEn ?? null,
          juego: s.juego ?? 'clasico',
          grupo: s.grupo ?? null,
          comodines: Number(s.comodines ?? false),
          propietario: s.propietario ?? null,
        })
      })
    },

    anotarJugada(sesionId: string, diapositivaId: string) {
      jugar.run(sesionId, diapositivaId)
    },
    /** Si se jugó esa diapositiva. De una sesión de antes de que se apuntaran no se sabe, y pudieron jugarse todas. */
    seJugo(sesionId: string): (diapositivaId: string) => boolean {
      const jugadas = new Set(verJugadas.all(sesionId))
      const antigua = !jugadas.size && seRespondio.get(sesionId) !== undefined
      return id => antigua || jugadas.has(id)
    },

    /** El primer final vale; del estado del juego, el último que llega. */
    terminarSesion(id: string, en = fecha(), estadoJuego?: EstadoModo) {
      terminar.run({ id, en, estado: estadoJuego ? aJson(estadoJuego) : null })
    },

    obtenerSesion(id: string): SesionGuardada | null {
      const fila = porId.get(id)
      const presentacion = leerCopia(id)
      if (!fila || !presentacion) return null
      return {
        ...fila,
        presentacion,
        equipos: JSON.parse(fila.equipos || '[]'),
        juego: fila.juego || 'clasico',
        comodines: fila.comodines === 1,
        estadoJuego: fila.estadoJuego?.length ? (deJson(fila.estadoJuego) as EstadoModo) : null,
      }
    },

    guardarMarcadorEquipos(id: string, filas: FilaMarcadorEquipos[]) {
      ponerEquipos.run(JSON.stringify(filas), id)
    },
    /** `marcador`, el del final: antes no se guardaba, y solo se sabe a quién daba el juego por `ganador`. */
    equiposDe(id: string) {
      const { equipos = '', marcador = null, ganador = null } = verEquipos.get(id) ?? {}
      return {
        equipos: JSON.parse(equipos || '[]') as Equipo[],
        marcador: marcador ? (JSON.parse(marcador) as FilaMarcadorEquipos[]) : null,
        ganador,
      }
    },

    /** La cuenta que la presentó; sin cuentas, null. */
    presentoSesion: (id: string) => presento.get(id) ?? null,

    /** De la más reciente a la más antigua. */
    historial(filtro: FiltroHistorial = {}): Generator<HistorialEntrada> {
      const { sesionId, presentacionId } = filtro
      const buscar = sesionId ? buscarUna : presentacionId ? buscarDePresentacion : buscarTodas
      return deUnaEnUna(buscar(filtro), sitio => aEntrada(verEntrada.get(...sitio)))
    },

    /** Las que el historial daría de esa presentación. */
    contarSesiones: (presentacionId: string, usuarioId?: string): number =>
      contar.get({ presentacionId, usuarioId: usuarioId ?? null }) ?? 0,

    /** Sustituye todos los resultados de la sesión. */
    guardarResultadosFinales(sesionId: string, resultados: ResultadoFinal[]) {
      base.tx(() => {
        borrarFinales.run(sesionId)
        for (const r of resultados)
          ponerFinal.run({ ...r, sesionId, resultados: JSON.stringify(r.resultados) })
      })
    },

    /** De uno en uno, y cada uno se lee al pedirlo: juntos pueden pesar megas. */
    resultadosFinales: (sesionId: string): Generator<ResultadoFinal> =>
      deUnaEnUna(conFinal.all(sesionId), id => {
        const fila = verFinal.get(sesionId, id)
        return fila && { ...fila, resultados: JSON.parse(fila.resultados) }
      }),

    aciertosFinales: (sesionId: string) => verAciertos.all(sesionId),
  }
}
