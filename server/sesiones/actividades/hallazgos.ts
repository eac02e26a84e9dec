/** Qué pistas de una búsqueda ha encontrado cada cual, y el marcador que sale de ahí. */
import { ahora } from '#shared/ahora'
import type { Pista } from '#shared/diapositivas'
import type { FilaBusqueda, ResultadosDe } from '#shared/resultados'
import { ordenarFilas } from '../../reglas/resultados/busqueda'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'

const MAX_ULTIMOS = 8

/** Quien colecciona las pistas de una persona: su equipo o, si no tiene, ella misma. */
export const coleccionista = (p: ParticipanteVivo): string => p.equipoId ?? p.id

/** Lo que un coleccionista ve ya de sus pistas, por id. */
type Encontradas = Readonly<Record<string, { mia: true; texto: string }>>

export class Hallazgos {
  private readonly s: Sesion
  private readonly encontradas = new Map<string, Encontradas>()
  private readonly filas = new Map<string, FilaBusqueda>()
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
    this.encontradas.set(quien, Object.fromEntries([...suyas, [pista.id, { mia: true, texto: pista.texto }]]))
    const fila = this.filaDe(quien)
    this.filas.set(quien, { ...fila, puntos: fila.puntos + ganados, encontradas: suyas.length + 1 })
    this.veces.set(pista.id, this.cuantosTienen(pista.id) + 1)
    const hallazgo = { autorId: p.id, pista: pista.nombre, en: ahora() }
    this.recientes = [hallazgo, ...this.recientes].slice(0, MAX_ULTIMOS)
  }

  /** Todos los equipos o, si no los hay, todas las personas. */
  marcador(): FilaBusqueda[] {
    const { equipos, participantes } = this.s
    const quienes = equipos.length ? equipos.map(e => e.id) : [...participantes.keys()]
    return ordenarFilas(quienes.map(quien => this.filaDe(quien)))
  }
  private filaDe(quien: string): FilaBusqueda {
    const previa = this.filas.get(quien)
    if (previa) return previa
    const equipo = this.s.equipos.find(e => e.id === quien)
    const persona = this.s.participantes.get(quien)
    const fila = {
      id: quien,
      nombre: equipo?.nombre ?? persona?.apodo ?? '—',
      avatar: equipo?.color ?? persona?.avatar ?? '',
      puntos: 0,
      encontradas: 0,
    }
    this.filas.set(quien, fila)
    return fila
  }

  ultimos(): ResultadosDe<'busqueda'>['ultimos'] {
    return this.recientes.map(({ autorId, pista, en }) => ({
      quien: this.s.participantes.get(autorId)?.apodo ?? '—',
      pista,
      en,
    }))
  }
}
