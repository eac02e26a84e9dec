/** A quiénes nombra un móvil según a qué se juegue: los nuestros no reciben a nadie más, y así entrar mil cuesta poco. */
import { DIBUJOS_EN_EL_PODIO, type Duelo, type EstadoDe, type EstadoModo } from './juego'
import type { IdModo } from './modos'
import type { Persona } from './vistas'

/** Los de cada cuadro, que es el mismo objeto mientras no cambie. */
const rivales = new WeakMap<Duelo[], Map<string, string[]>>()

/** Contra quiénes ha jugado cada cual, y contra quién juega. */
function rivalesDe(cuadro: Duelo[]): Map<string, string[]> {
  const hechos = rivales.get(cuadro)
  if (hechos) return hechos
  const deCada = new Map<string, string[]>()
  for (const { a, b } of cuadro) {
    if (b === null) continue
    deCada.set(a, [...(deCada.get(a) ?? []), b])
    deCada.set(b, [...(deCada.get(b) ?? []), a])
  }
  rivales.set(cuadro, deCada)
  return deCada
}

type Ids = (string | null | undefined)[]
interface Nombrados<M extends IdModo> {
  /** Los que salen en todos los móviles. */
  todos?: (juego: EstadoDe<M>) => Ids
  /** Los que solo salen en el de esa persona. */
  suyos?: (juego: EstadoDe<M>, yo: string) => Ids
}
const NOMBRADOS: { [M in IdModo]: Nombrados<M> } = {
  clasico: {},
  carrera: {},
  supervivencia: {},
  tira_afloja: {},
  duelos: { todos: ({ campeon }) => [campeon], suyos: ({ cuadro }, yo) => rivalesDe(cuadro).get(yo) ?? [] },
  conquista: {},
  pulsador: { todos: ({ turno, acertante }) => [turno, acertante] },
  mas_cercano: {},
  apuesta: {},
  torre: {},
  dibuja_vota: {
    todos: ({ etapa, dibujos }) =>
      etapa === 'podio_dibujo'
        ? dibujos
            .toSorted((a, b) => b.votos - a.votos)
            .slice(0, DIBUJOS_EN_EL_PODIO)
            .map(d => d.autor)
        : [],
  },
}
const nombrados = ({ modo }: EstadoModo) => NOMBRADOS[modo] as Nombrados<IdModo>

/** Si cada móvil nombra a alguien distinto: lo común a todos no le basta. */
export const nombraACadaCual = (juego: EstadoModo): boolean => nombrados(juego).suyos !== undefined

/** De todas las personas, las que nombra ese móvil; sin decir cuál es, las que nombran todos. */
export function personasALaVista(juego: EstadoModo, personas: Record<string, Persona>, yo?: string) {
  const { todos, suyos } = nombrados(juego)
  const aLaVista: Record<string, Persona> = {}
  for (const id of [...(todos?.(juego) ?? []), ...(yo === undefined ? [] : (suyos?.(juego, yo) ?? []))]) {
    const persona = id && personas[id]
    if (persona) aLaVista[id] = persona
  }
  return aLaVista
}
