import type { CSSProperties } from 'react'
import { type EstadoDe, type EstadoModo, ganaUnEquipo } from '#shared/juego'
import { escalonesDe } from '#shared/podio'
import type { EntradaMarcador, Equipo } from '#shared/puntuacion'
import type { ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { rejillaPara } from '@/components/resultados/galeria'
import { COLORES_FICHA } from '@/components/ui/paleta'

export interface PropsModo<M extends EstadoModo['modo']> {
  juego: EstadoDe<M>
  vista: VistaPresentador
}

/** La marca puede haber cambiado este tono, y los puestos tienen siempre los suyos. */
export const COLOR_TERCERO = { '--color-chicle-claro': COLORES_FICHA.chicle.fondo } as CSSProperties

/** El equipo que se lleva la partida, en los modos en que gana un equipo; sin gente, no gana. */
export function equipoGanador({ juego, equipos, marcadorEquipos }: VistaPresentador): Equipo | undefined {
  const gana = ganaUnEquipo(juego) ? juego.ganador : null
  return equipos.find(e => e.id === gana && marcadorEquipos.some(f => f.equipo.id === gana && f.miembros > 0))
}

/** En los mismos modos, los que acaban iguales en cabeza. */
export function equiposQueEmpatan({ juego, marcador, marcadorEquipos }: VistaPresentador) {
  const primeros = marcadorEquipos.filter(f => f.posicion === 1 && f.miembros > 0)
  return ganaUnEquipo(juego) && !juego.ganador && marcador.some(f => f.puntos > 0) ? primeros : []
}

/** En el podio, o al acabar una búsqueda. Si no gana nadie, no hay nada que celebrar. */
export const ganaAlguien = ({ fase, resultados: r, juego, marcador }: VistaPresentador) =>
  fase === 'resultados'
    ? r?.tipo === 'busqueda' && r.marcador.some(f => f.encontradas > 0)
    : escalonesDe(juego, marcador).length > 0

/** Hasta aquí caben los nombres de quienes se enfrentan; más allá, solo las caras. */
export const DUELOS_A_LA_VISTA = 12

/** Las personas de esos ids, en su orden; quien ya no está, no sale. */
export function personas({ participantes }: VistaPresentador, ids: string[]): ParticipantePublico[] {
  const porId = new Map(participantes.map(p => [p.id, p]))
  return ids.flatMap(id => porId.get(id) ?? [])
}

/** Las de unas filas del marcador. */
export const personasDe = (vista: VistaPresentador, filas: EntradaMarcador[]) =>
  personas(
    vista,
    filas.map(f => f.participanteId),
  )

export const persona = (vista: VistaPresentador, id: string | null) => personas(vista, id ? [id] : [])[0]

/** Los `n` ids con más, o todos, de más a menos. */
export const mayores = (medidas: Record<string, number>, n?: number) =>
  Object.keys(medidas)
    .sort((a, b) => (medidas[b] ?? 0) - (medidas[a] ?? 0))
    .slice(0, n)

/** Un montón de `n` caras, unas sobre otras, en partes del ancho del lienzo. */
export const monton = (n: number, ancho: number, alto: number, max: number) =>
  rejillaPara(n, (columnas, filas) => Math.min(max, ancho / (columnas + 0.3), alto / (0.85 * filas + 0.3)))

/** Entre plaza y plaza, en partes de una. */
const PASILLO = 0.1
/** En una menor, la inicial no se lee: es un punto. */
export const PLAZA_CON_LETRA = 3

/** Lo que ocupan tantas plazas seguidas, en partes de una. */
export const largoPlazas = (cuantas: number) => cuantas * (1 + PASILLO) - PASILLO

/** Las plazas de «pro», cuadradas: las menos filas con que llenan lo alto, salvo que con una menos sean mucho mayores. */
export function plazas(n: number, ancho: number, alto: number, max = alto) {
  for (let filas = 1; ; filas++) {
    const columnas = Math.max(1, Math.ceil(n / filas))
    const aLoAlto = Math.min(max, alto / largoPlazas(filas))
    const aLoAncho = Math.max(0, ancho / largoPlazas(columnas))
    const conOtra = alto / largoPlazas(filas + 1)
    if (filas >= n || aLoAlto <= aLoAncho || aLoAncho > 1.35 * conOtra)
      return { filas, columnas, plaza: Math.min(aLoAlto, aLoAncho) }
  }
}
