/** Quién se sienta dónde mientras la sala se llena: nadie se mueve, y cuando no cabe nadie más, cada nombre nuevo tapa a los más antiguos. */
import type { ParticipantePublico } from '#shared/sesion'

/** Medidas en partes del ancho del lienzo. */
export interface Medidas {
  ancho: number
  filas: number
  hueco: number
  /** Lo que ocupa cada persona. */
  medir: (persona: ParticipantePublico) => number
}
export interface Asiento {
  persona: ParticipantePublico
  x: number
  fila: number
  ancho: number
}
export interface Asientos {
  ocupados: Asiento[]
  /** Dónde se sienta quien venga. */
  libre: { x: number; fila: number }
  /** Quiénes estaban dentro la última vez, con sitio o ya tapados. */
  dentro: ReadonlySet<string>
}
export const SIN_NADIE: Asientos = { ocupados: [], libre: { x: 0, fila: 0 }, dentro: new Set() }

/** Cuántas veces lo de siempre mide cada nombre, y cuántas filas hay entonces. */
export interface Tamano {
  escala: number
  filas: number
}
export interface Sala extends Asientos {
  /** El sitio de su tamaño en la lista. */
  tamano: number
}
export const SALA_VACIA: Sala = { ...SIN_NADIE, tamano: 0 }

/** Unos pocos se sientan en grande; cuando no caben todos, pasan juntos al tamaño siguiente y ya no crecen. */
export function acomodar(
  antes: Sala,
  personas: ParticipantePublico[],
  { medir, ...medidas }: Omit<Medidas, 'filas'>,
  tamanos: Tamano[],
): Sala {
  if (!personas.length) return SALA_VACIA
  let sala = antes
  for (const [tamano, { escala, filas }] of tamanos.entries()) {
    if (tamano < antes.tamano) continue
    const aEscala = { ...medidas, filas, hueco: escala * medidas.hueco, medir: aLaEscala(medir, escala) }
    sala = { ...sentar(tamano === antes.tamano ? antes : SIN_NADIE, personas, aEscala), tamano }
    if (cabenTodos(sala, personas, medidas.ancho)) break
  }
  return sala
}
const cabenTodos = ({ ocupados }: Asientos, personas: ParticipantePublico[], ancho: number) =>
  ocupados.length === personas.length && ocupados.every(a => a.ancho < ancho)

/** El mayor con el que cabe cada grupo en su sitio; si no, el último. */
export const tamanoComun = (
  grupos: ParticipantePublico[][],
  medidas: Omit<Medidas, 'filas'>,
  tamanos: Tamano[],
): Tamano | undefined =>
  tamanos.find(t => grupos.every(g => cabenTodos(acomodar(SALA_VACIA, g, medidas, [t]), g, medidas.ancho))) ??
  tamanos.at(-1)
const aLaEscala =
  (medir: Medidas['medir'], escala: number): Medidas['medir'] =>
  persona =>
    escala * medir(persona)

/** A los que se van se les guarda el sitio vacío: moverse sería peor. */
export function sentar(antes: Asientos, personas: ParticipantePublico[], medidas: Medidas): Asientos {
  const { ancho: total, filas, hueco, medir } = medidas
  const porId = new Map(personas.map(p => [p.id, p]))
  let ocupados = antes.ocupados.flatMap(a => {
    const persona = porId.get(a.persona.id)
    return persona ? { ...a, persona } : []
  })
  let { x, fila } = antes.libre
  for (const persona of personas) {
    if (antes.dentro.has(persona.id)) continue
    const ancho = Math.min(total, medir(persona))
    if (x + ancho > total) {
      x = 0
      fila = (fila + 1) % filas
    }
    const tapa = (a: Asiento) =>
      a.fila === fila && a.x < x + ancho + hueco / 2 && a.x + a.ancho > x - hueco / 2
    ocupados = ocupados.filter(a => !tapa(a))
    ocupados.push({ persona, x, fila, ancho })
    x += ancho + hueco
  }
  return { ocupados, libre: { x, fila }, dentro: new Set(porId.keys()) }
}
