/** Textos que valen por uno solo, reunidos bajo su clave, de más a menos repetidos. */
import type { Palabra } from '#shared/resultados'

const alfabeto = new Intl.Collator('es')
export const porTexto = (a: { texto: string }, b: { texto: string }): number =>
  alfabeto.compare(a.texto, b.texto)
export const porFrecuencia = (a: Palabra, b: Palabra): number => b.veces - a.veces || porTexto(a, b)

/** Cada forma en que se escribió, y cuántas veces, en el orden en que se vio. */
export type Formas = ReadonlyMap<string, number>

const tildes = (texto: string): number => texto.normalize('NFD').length - texto.length

/** La más usada; a igualdad, la que lleva más tildes. */
export function formaPreferida(formas: Iterable<[forma: string, veces: number]>): string {
  let elegida = ''
  let mejor = -1
  for (const [forma, veces] of formas)
    if (veces > mejor || (veces === mejor && tildes(forma) > tildes(elegida))) {
      elegida = forma
      mejor = veces
    }
  return elegida
}

interface Grupo {
  readonly clave: string
  readonly llegada: number
  readonly formas: Map<string, number>
  veces: number
  /** Lo que se enseña; el mismo objeto mientras no cambie. */
  fila: Palabra
}

export class Grupos {
  private readonly porClave = new Map<string, Grupo>()
  private readonly cambiados = new Set<Grupo>()
  /** En el orden de la última lectura: reordenar lo casi ordenado cuesta poco. */
  private readonly orden: Grupo[] = []
  private readonly nombrar: (formas: Formas, clave: string) => string

  constructor(nombrar: (formas: Formas, clave: string) => string) {
    this.nombrar = nombrar
  }

  sumar(clave: string, forma: string) {
    let grupo = this.porClave.get(clave)
    if (!grupo) {
      const fila = { texto: '', veces: 0 }
      grupo = { clave, llegada: this.orden.length, formas: new Map(), veces: 0, fila }
      this.porClave.set(clave, grupo)
      this.orden.push(grupo)
    }
    grupo.veces++
    grupo.formas.set(forma, (grupo.formas.get(forma) ?? 0) + 1)
    this.cambiados.add(grupo)
  }

  leer(): readonly Readonly<Grupo>[] {
    for (const g of this.cambiados) g.fila = { texto: this.nombrar(g.formas, g.clave), veces: g.veces }
    this.cambiados.clear()
    return this.orden.sort((a, b) => porFrecuencia(a.fila, b.fila) || a.llegada - b.llegada)
  }
}
