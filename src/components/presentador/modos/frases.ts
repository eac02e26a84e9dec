import { tienePuntos } from '#shared/diapositivas'
import type { EstadoDe } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { DUELOS_A_LA_VISTA, persona, personas } from './piezas'

export const nombreRonda = ({ ronda, rondas }: EstadoDe<'duelos'>) =>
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
export function rondasQueFaltan({ participantes, presentacion }: VistaPresentador): string | null {
  if (participantes.length < 2) return null
  const n = participantes.length
  const rondas = Math.ceil(Math.log2(n))
  const hay = presentacion.diapositivas.filter(tienePuntos).length
  const frase = `Con ${n} personas ${rondas === 1 ? 'hace' : 'hacen'} falta ${contar(rondas, 'pregunta')} para la final`
  return hay < rondas ? `${frase}: hay ${hay}` : frase
}

export const fraseCarrera = ({ llegados, meta }: EstadoDe<'carrera'>) =>
  llegados.length
    ? `${contar(llegados.length, 'persona')} en la meta`
    : `La meta está en ${formatearNumero(meta)} puntos`

export const fraseTorre = () => 'Cada acierto, un bloque; si es rápido, dos'

/** Con uno que gana, el podio es suyo. */
export const empateDeEquipos = () => 'Empate entre equipos'

export function desenlaceSupervivencia({ ganadores }: EstadoDe<'supervivencia'>, vista: VistaPresentador) {
  const vivos = personas(vista, ganadores ?? [])
  return vivos.length === 1 ? `${vivos[0]?.apodo} sobrevive a todas` : `Sobreviven ${vivos.length}`
}

export function desenlaceDuelos({ campeon, cuadro, ronda }: EstadoDe<'duelos'>, vista: VistaPresentador) {
  const gana = persona(vista, campeon)
  if (!gana) return null
  // Se acabaron las preguntas con duelos por jugar.
  const porPuntos = cuadro.some(d => d.ronda === ronda && d.ganador === null)
  return porPuntos ? 'Sin final: gana por puntos' : `${gana.apodo} gana todos sus duelos`
}
