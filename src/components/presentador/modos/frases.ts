import { tienePuntos } from '#shared/diapositivas'
import type { EstadoDe } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { DUELOS_A_LA_VISTA, persona, personas } from './piezas'

const nombreRonda = ({ ronda, rondas }: EstadoDe<'duelos'>) =>
  ronda === rondas ? 'La final' : `Ronda ${ronda} de ${rondas}`

/** En el marcador la ronda que se anuncia es la siguiente: si ya no hay pregunta para ella, la decide la suma de puntos. */
export function fraseDuelos({ presentacion, indice }: VistaPresentador, juego: EstadoDe<'duelos'>) {
  if (juego.campeon || !juego.ronda) return null
  if (!presentacion.diapositivas.slice(indice + 1).some(tienePuntos))
    return 'No quedan preguntas: gana quien tenga más puntos'
  const duelos = juego.cuadro.filter(d => d.ronda === juego.ronda).length
  return duelos > DUELOS_A_LA_VISTA ? `${nombreRonda(juego)} · ${duelos} duelos` : nombreRonda(juego)
}

/** Antes de empezar: cada pregunta deja la mitad de los duelos, y para llegar a la final tiene que haber bastantes. */
export function avisoSala({ juego, participantes, presentacion }: VistaPresentador): string | null {
  if (juego.modo !== 'duelos' || participantes.length < 2) return null
  const n = participantes.length
  const rondas = Math.ceil(Math.log2(n))
  const hay = presentacion.diapositivas.filter(tienePuntos).length
  const frase = `Para llegar a la final entre ${n} ${rondas === 1 ? 'hace' : 'hacen'} falta ${contar(rondas, 'pregunta')}`
  return hay < rondas ? `${frase}: hay ${hay}` : frase
}

/** Se acabaron las preguntas con duelos por jugar. */
const ganaPorPuntos = ({ cuadro, ronda }: EstadoDe<'duelos'>) =>
  cuadro.some(d => d.ronda === ronda && d.ganador === null)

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
      return 'Cada acierto, un bloque; si es rápido, dos'
    default:
      return null
  }
}

/** Quién se lleva la partida, si su modo lo dice de otra manera que con puntos. */
export function desenlaceModo(vista: VistaPresentador): string | null {
  const { juego } = vista
  switch (juego.modo) {
    case 'tira_afloja':
    case 'conquista':
      return 'Empate entre equipos' // con uno que gana, el podio es suyo
    case 'supervivencia': {
      const vivos = personas(vista, juego.ganadores ?? [])
      return vivos.length === 1 ? `${vivos[0]?.apodo} sobrevive a todas` : `Sobreviven ${vivos.length}`
    }
    case 'duelos': {
      const campeon = persona(vista, juego.campeon)
      if (!campeon) return null
      return ganaPorPuntos(juego) ? 'Sin final: gana por puntos' : `${campeon.apodo} gana todos sus duelos`
    }
    default:
      return null
  }
}
