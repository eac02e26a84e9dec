/** A quiénes nombra un móvil según a qué se juegue: los nuestros no reciben a nadie más, y así entrar mil cuesta poco. */
import { DIBUJOS_EN_EL_PODIO, type Duelo, type EstadoModo } from './juego'
import type { Persona } from './vistas'

/** Los de cada cuadro, que es el mismo objeto mientras no cambie. */
const rivales = new WeakMap<Duelo[], Map<string, string | null>>()

/** Contra quién juega cada cual o, si ya ha perdido, contra quién jugó. */
function rivalesDe(cuadro: Duelo[]): Map<string, string | null> {
  const hechos = rivales.get(cuadro)
  if (hechos) return hechos
  const deCada = new Map<string, string | null>()
  // Las rondas van en orden: queda la última.
  for (const { a, b } of cuadro) {
    deCada.set(a, b)
    if (b !== null) deCada.set(b, a)
  }
  rivales.set(cuadro, deCada)
  return deCada
}

function nombrados(juego: EstadoModo, yo: string): (string | null | undefined)[] {
  if (juego.modo === 'pulsador') return [juego.turno, juego.acertante]
  if (juego.modo === 'duelos') return [juego.campeon, rivalesDe(juego.cuadro).get(yo)]
  if (juego.modo === 'dibuja_vota' && juego.etapa === 'podio_dibujo')
    return juego.dibujos
      .toSorted((a, b) => b.votos - a.votos)
      .slice(0, DIBUJOS_EN_EL_PODIO)
      .map(d => d.autor)
  return []
}

/** De todas las personas, las que nombra ese móvil; sin decir cuál es, las que nombran todos. */
export function personasALaVista(juego: EstadoModo, personas: Record<string, Persona>, yo = '') {
  const aLaVista: Record<string, Persona> = {}
  for (const id of nombrados(juego, yo)) {
    const persona = id && personas[id]
    if (persona) aLaVista[id] = persona
  }
  return aLaVista
}
