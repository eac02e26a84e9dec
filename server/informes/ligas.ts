/** Las ligas suman lo que cada apodo hizo en las sesiones de un mismo grupo. Sin cuenta, en las de todos. */
import type { ClasificacionLiga, PuestoLiga, ResumenLiga } from '#shared/historial'
import { puestos } from '#shared/puestos'
import { juntar } from '../aforo/listas'
import { pausa } from '../aforo/pausas'
import type { BaseDatos } from '../db/base-datos'
import { claveGrupo, type FilaEnLiga, type SesionEnLiga } from '../db/ligas'

const { compare } = new Intl.Collator('es')

/** De la más antigua a la más nueva. */
async function sesionesEnLiga(db: BaseDatos, usuarioId?: string): Promise<SesionEnLiga[]> {
  const sesiones = await juntar(db.sesionesEnLiga(usuarioId))
  return sesiones.reverse().sort((a, b) => Number(a.en > b.en) - Number(a.en < b.en))
}

/** El grupo que ha jugado el último, delante. */
export async function resumenLigas(db: BaseDatos, usuarioId?: string): Promise<ResumenLiga[]> {
  const grupos = new Map<string, ResumenLiga>()
  for (const { clave, grupo } of await sesionesEnLiga(db, usuarioId)) {
    const sesiones = (grupos.get(clave)?.sesiones ?? 0) + 1
    grupos.delete(clave)
    grupos.set(clave, { grupo, sesiones })
  }
  return [...grupos.values()].reverse()
}

/** Null si nadie ha jugado en ese grupo. */
export async function clasificacionLiga(
  db: BaseDatos,
  grupo: string,
  usuarioId?: string,
): Promise<ClasificacionLiga | null> {
  const clave = claveGrupo(grupo)
  const sesiones = (await sesionesEnLiga(db, usuarioId)).filter(s => s.clave === clave)
  const ultima = sesiones.at(-1)
  if (!ultima) return null
  const personas = new Map<string, Omit<PuestoLiga, 'posicion'>>()
  for (const { sesionId } of sesiones) {
    for (const fila of db.aportadoALiga(sesionId)) sumar(personas, fila)
    await pausa()
  }
  return { grupo: ultima.grupo, sesiones: sesiones.length, clasificacion: clasificar([...personas.values()]) }
}

/** El apodo y el avatar son los de la última vez. */
function sumar(personas: Map<string, Omit<PuestoLiga, 'posicion'>>, fila: FilaEnLiga) {
  const { clave, apodo, avatar } = fila
  const p = personas.get(clave) ?? { apodo, avatar, puntos: 0, sesiones: 0, victorias: 0, insignias: [] }
  personas.set(clave, p)
  p.apodo = apodo
  p.avatar = avatar
  p.puntos += fila.puntos
  p.sesiones++
  p.victorias += fila.ganador
  for (const insignia of fila.insignias) if (!p.insignias.includes(insignia)) p.insignias.push(insignia)
}

/** Las victorias ordenan a quienes empatan a puntos, pero no les separan el puesto. */
function clasificar(personas: Omit<PuestoLiga, 'posicion'>[]): PuestoLiga[] {
  personas.sort((a, b) => b.puntos - a.puntos || b.victorias - a.victorias || compare(a.apodo, b.apodo))
  return puestos(personas, p => -p.puntos).map(([p, posicion]) => ({ ...p, posicion }))
}
