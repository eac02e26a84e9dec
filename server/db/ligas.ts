/** Las ligas suman lo que cada apodo hizo en las sesiones de un mismo grupo. */
import type { ClasificacionLiga, PuestoLiga, ResumenLiga } from '#shared/historial'
import type { IdInsignia } from '#shared/modos'
import { puestos } from '#shared/puestos'
import { normalizarTexto } from '#shared/textos'
import { type Conexion, fecha } from './conexion'
import { SQL_SESION_DE } from './sesiones'

/** Lo que una persona aporta a la liga en una sesión. */
export interface FilaLiga {
  apodo: string
  avatar: string
  puntos: number
  ganador: boolean
  insignias: IdInsignia[]
}
interface FilaGuardada {
  grupo: string
  sesion: string
  clave: string
  apodo: string
  avatar: string
  puntos: number
  ganador: number
  insignias: string
}

/** Iguala mayúsculas, tildes y espacios: así se escriba, es el mismo grupo. */
export const claveGrupo = normalizarTexto

const { compare } = new Intl.Collator('es')

export function ligas(base: Conexion) {
  const { db } = base
  base.indice('liga_sesion', 'liga(sesion_id)')
  const olvidar = db.prepare('DELETE FROM liga WHERE sesion_id = ?')
  // Dos apodos que solo cambian en mayúsculas o tildes son la misma persona en la tabla.
  const sumar = db.prepare(
    `INSERT INTO liga (grupo_clave, grupo, sesion_id, apodo_clave, apodo, avatar, puntos, ganador, insignias,
       creada_en)
     VALUES (@clave, @grupo, @sesionId, @apodoClave, @apodo, @avatar, @puntos, @ganador, @insignias, @en)
     ON CONFLICT (grupo_clave, sesion_id, apodo_clave) DO UPDATE SET puntos = puntos + excluded.puntos,
       ganador = max(ganador, excluded.ganador)`,
  )
  const DE_LA_CUENTA = `(@usuarioId IS NULL
    OR l.sesion_id IN (SELECT s.id FROM sesiones s WHERE ${SQL_SESION_DE}))`
  // Con un solo max(), SQLite toma `grupo` de la fila más reciente.
  const grupos = db.prepare<{ usuarioId: string | null }, ResumenLiga & { ultima: string }>(
    `SELECT l.grupo, count(DISTINCT l.sesion_id) AS sesiones, max(l.creada_en) AS ultima
     FROM liga l WHERE ${DE_LA_CUENTA} GROUP BY l.grupo_clave ORDER BY ultima DESC`,
  )
  const delGrupo = db.prepare<{ clave: string; usuarioId: string | null }, FilaGuardada>(
    `SELECT l.grupo, l.sesion_id AS sesion, l.apodo_clave AS clave, l.apodo, l.avatar, l.puntos, l.ganador,
       l.insignias FROM liga l WHERE l.grupo_clave = @clave AND ${DE_LA_CUENTA}
     ORDER BY l.creada_en, l.rowid`,
  )

  return {
    /** Repetirlo rescribe lo que la sesión aportó, fuera cual fuera su grupo. */
    guardarLiga(sesionId: string, grupo: string, filas: FilaLiga[], en = fecha()) {
      base.tx(() => {
        olvidar.run(sesionId)
        for (const f of filas)
          sumar.run({
            clave: claveGrupo(grupo),
            grupo,
            sesionId,
            apodoClave: normalizarTexto(f.apodo),
            apodo: f.apodo,
            avatar: f.avatar,
            puntos: f.puntos,
            ganador: Number(f.ganador),
            insignias: JSON.stringify(f.insignias),
            en,
          })
      })
    },

    ligas: (usuarioId?: string): ResumenLiga[] =>
      grupos.all({ usuarioId: usuarioId ?? null }).map(({ grupo, sesiones }) => ({ grupo, sesiones })),

    liga(grupo: string, usuarioId?: string): ClasificacionLiga | null {
      const filas = delGrupo.all({ clave: claveGrupo(grupo), usuarioId: usuarioId ?? null })
      const ultima = filas.at(-1)
      if (!ultima) return null
      return {
        grupo: ultima.grupo,
        sesiones: new Set(filas.map(f => f.sesion)).size,
        clasificacion: clasificar(filas),
      }
    },
  }
}

/** Las victorias ordenan a quienes empatan a puntos, pero no les separan el puesto. */
function clasificar(filas: FilaGuardada[]): PuestoLiga[] {
  const personas = new Map<string, Omit<PuestoLiga, 'posicion'>>()
  for (const f of filas) {
    const previo = personas.get(f.clave)
    personas.set(f.clave, {
      apodo: f.apodo,
      avatar: f.avatar,
      puntos: (previo?.puntos ?? 0) + f.puntos,
      sesiones: (previo?.sesiones ?? 0) + 1,
      victorias: (previo?.victorias ?? 0) + f.ganador,
      insignias: [...new Set<IdInsignia>([...(previo?.insignias ?? []), ...JSON.parse(f.insignias)])],
    })
  }
  const porVictorias = [...personas.values()].sort(
    (a, b) => b.victorias - a.victorias || compare(a.apodo, b.apodo),
  )
  return puestos(porVictorias, p => -p.puntos).map(([p, posicion]) => ({ ...p, posicion }))
}
