/** El marcador, el de equipos y en qué equipo entra cada cual. */
import { clasificar, puestos } from '#shared/puestos'
import { type EntradaMarcador, EQUIPOS_VUPA, type Equipo, type FilaMarcadorEquipos } from '#shared/puntuacion'
import { sumarA } from './resultados/cifras'

type Persona = Omit<EntradaMarcador, 'participanteId' | 'posicion' | 'cambio'> & { id: string }

/** `participantes`, en orden de llegada; `anteriores`, el puesto que tenía cada uno. */
export function calcularMarcador(
  participantes: readonly Persona[],
  anteriores: ReadonlyMap<string, number> = new Map(),
): EntradaMarcador[] {
  return puestos(participantes, p => -p.puntos).map(([p, posicion]) => ({
    participanteId: p.id,
    apodo: p.apodo,
    avatar: p.avatar,
    puntos: p.puntos,
    posicion,
    cambio: (anteriores.get(p.id) ?? posicion) - posicion,
    equipoId: p.equipoId,
  }))
}

/** Cada equipo vale la media de los suyos. */
export function calcularMarcadorEquipos(
  equipos: readonly Equipo[],
  participantes: readonly Pick<Persona, 'puntos' | 'equipoId'>[],
): FilaMarcadorEquipos[] {
  const filas = equipos.map(equipo => {
    const suyos = participantes.filter(p => p.equipoId === equipo.id)
    const suma = suyos.reduce((total, p) => total + p.puntos, 0)
    return { equipo, puntos: suyos.length ? Math.round(suma / suyos.length) : 0, miembros: suyos.length }
  })
  return puestos(filas, f => -f.puntos).map(([f, posicion]) => ({ ...f, posicion }))
}

/** Las mismas filas en el orden de un modo de juego, con sus puestos nuevos. */
export const reordenar = <T extends { posicion: number }>(
  filas: readonly T[],
  comparar: (a: T, b: T) => number,
): T[] => clasificar(filas, comparar).map(([f, posicion]) => ({ ...f, posicion }))

/** Entre 2 y 6 de los equipos de siempre. */
export const crearEquipos = (numero: number): Equipo[] =>
  EQUIPOS_VUPA.slice(0, Math.max(2, Math.round(numero) || 2)).map(e => ({ ...e }))

/** El equipo con menos gente; a igualdad, el primero. */
export function asignarEquipo(
  equipos: readonly Equipo[],
  participantes: Iterable<{ equipoId: string | null }>,
): string | null {
  const miembros = new Map(equipos.map(e => [e.id, 0]))
  for (const { equipoId } of participantes) if (equipoId !== null) sumarA(miembros, equipoId)
  const minimo = Math.min(...miembros.values())
  return equipos.find(e => miembros.get(e.id) === minimo)?.id ?? null
}
