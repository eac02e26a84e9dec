/** Qué pistas de una búsqueda ha encontrado cada cual, y el marcador que sale de ahí. */
import { ahora } from '#shared/ahora'
import type { Pista } from '#shared/diapositivas'
import type { FilaBusqueda, ResultadosDe } from '#shared/resultados'
import { filasBusqueda, ordenarFilas } from '../../reglas/resultados/busqueda'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'

const MAX_ULTIMOS = 8

/** Quien colecciona las pistas de una persona: su equipo o, si no tiene, ella misma. */
export const coleccionista = (p: ParticipanteVivo): string => p.equipoId ?? p.id

/** Lo que un coleccionista ve ya de sus pistas, por id. */
type Encontradas = Readonly<Record<string, { mia: true; texto: string; puntos: number }>>

export class Hallazgos {
  private readonly s: Sesion
  private readonly encontradas = new Map<string, Encontradas>()
  private readonly logros = new Map<string, Pick<FilaBusqueda, 'puntos' | 'encontradas'>>()
  /** Cuántos coleccionistas tienen cada pista. */
  private readonly veces = new Map<string, number>()
  private recientes: { autorId: string; pista: string; en: number }[] = []

  constructor(s: Sesion) {
    this.s = s
  }

  de(quien: string): Encontradas {
    return this.encontradas.get(quien) ?? {}
  }
  tiene(quien: string, pista: Pista): boolean {
    return Object.hasOwn(this.de(quien), pista.id)
  }
  cuantosTienen(pistaId: string): number {
    return this.veces.get(pistaId) ?? 0
  }

  /** `ganados`: lo que la pista le ha dado, o quitado, a quien la cazó. */
  apuntar(p: ParticipanteVivo, pista: Pista, ganados: number) {
    const quien = coleccionista(p)
    const suyas = Object.entries(this.de(quien))
    const hallada: Encontradas[string] = { mia: true, texto: pista.texto, puntos: ganados }
    this.encontradas.set(quien, Object.fromEntries([...suyas, [pista.id, hallada]]))
    const puntos = (this.logros.get(quien)?.puntos ?? 0) + ganados
    this.logros.set(quien, { puntos, encontradas: suyas.length + 1 })
    this.veces.set(pista.id, this.cuantosTienen(pista.id) + 1)
    const hallazgo = { autorId: p.id, pista: pista.nombre, en: ahora() }
    this.recientes = [hallazgo, ...this.recientes].slice(0, MAX_ULTIMOS)
  }

  marcador(): FilaBusqueda[] {
    const filas = filasBusqueda(this.s.equipos, this.s.participantes.values())
    return ordenarFilas(filas.map(fila => ({ ...fila, ...this.logros.get(fila.id) })))
  }

  ultimos(): ResultadosDe<'busqueda'>['ultimos'] {
    return this.recientes.map(({ autorId, pista, en }) => ({
      quien: this.s.participantes.get(autorId)?.apodo ?? '—',
      pista,
      en,
    }))
  }
}
