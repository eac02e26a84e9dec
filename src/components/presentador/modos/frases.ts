import { tienePuntos } from '#shared/diapositivas'
import { comoGanaDuelos, type EstadoDe } from '#shared/juego'
import { QUE_DECIDE } from '#shared/modos'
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

/** Los puntos pueden decir otra cosa: los puestos del podio son los de llegada. */
export const desenlaceCarrera = ({ llegados }: EstadoDe<'carrera'>) =>
  llegados.length ? QUE_DECIDE.carrera : null
export const desenlaceTorre = () => QUE_DECIDE.torre

/** Con un equipo que gana, el podio es suyo. */
export const desenlaceTiraAfloja = ({ cuerda }: EstadoDe<'tira_afloja'>) =>
  cuerda === 0 ? 'Empate: la cuerda acaba en el centro' : null
export function desenlaceConquista({ casillas }: EstadoDe<'conquista'>, { equipos }: VistaPresentador) {
  const cuentas = equipos.map(e => casillas.filter(c => c === e.id).length).sort((a, b) => b - a)
  return cuentas[0] && cuentas[0] === cuentas[1] ? `Empate a ${contar(cuentas[0], 'casilla')}` : null
}

export function desenlaceSupervivencia({ ganadores }: EstadoDe<'supervivencia'>, vista: VistaPresentador) {
  const vivos = personas(vista, ganadores ?? [])
  if (!vivos.length) return null
  return vivos.length === 1 ? `${vivos[0]?.apodo} sobrevive a todas` : `Sobreviven ${vivos.length}`
}

const GANA_DUELOS = {
  duelos: 'gana todos sus duelos',
  sin_acertar: 'queda en pie',
  puntos: 'gana por puntos',
}
/** Lo que se lee tras el nombre de quien gana. */
export const loQueGana = (juego: EstadoDe<'duelos'>) => GANA_DUELOS[comoGanaDuelos(juego)]

export function desenlaceDuelos(juego: EstadoDe<'duelos'>, vista: VistaPresentador) {
  const gana = persona(vista, juego.campeon)
  if (!gana) return null
  return comoGanaDuelos(juego) === 'puntos'
    ? 'Sin final: gana por puntos'
    : `${gana.apodo} ${loQueGana(juego)}`
}
