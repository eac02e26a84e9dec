import type { EstadoDe } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { persona, personas } from './piezas'

export const nombreRonda = ({ ronda, rondas }: EstadoDe<'duelos'>) =>
  ronda === rondas ? 'La final' : `Ronda ${ronda} de ${rondas}`

/** Cómo va la partida, en una línea, antes de cada pregunta. */
export function fraseModo({ juego }: VistaPresentador): string | null {
  switch (juego.modo) {
    case 'carrera':
      return juego.llegados.length
        ? `${contar(juego.llegados.length, 'persona')} en la meta`
        : `La meta está en ${formatearNumero(juego.meta)} puntos`
    case 'supervivencia':
      return `${juego.vivos.length} en pie`
    case 'duelos':
      return juego.campeon || !juego.ronda ? null : nombreRonda(juego)
    case 'pulsador':
      return 'Responde quien pulse primero'
    case 'apuesta':
      return juego.abierta ? '¿La sabrás? Apuesta desde el móvil' : null
    case 'torre':
      return 'Cada acierto, un bloque'
    default:
      return null
  }
}

/** Quién se lleva la partida, si su modo lo dice de otra manera que con puntos. */
export function desenlaceModo(vista: VistaPresentador): string | null {
  const { juego, equipos } = vista
  switch (juego.modo) {
    case 'tira_afloja':
    case 'conquista': {
      const equipo = equipos.find(e => e.id === juego.ganador)
      return equipo ? `Ganan ${equipo.nombre}` : 'Empate entre equipos'
    }
    case 'supervivencia': {
      const vivos = personas(vista, juego.ganadores ?? [])
      return vivos.length === 1 ? `${vivos[0]?.apodo} sobrevive a todas` : `Sobreviven ${vivos.length}`
    }
    case 'duelos': {
      const campeon = persona(vista, juego.campeon)
      return campeon ? `${campeon.apodo} gana todos sus duelos` : null
    }
    default:
      return null
  }
}
