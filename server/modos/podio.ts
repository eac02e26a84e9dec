interface Fila {
  equipoId: string | null
  puntos: number
}

/** Los del equipo ganador, si lo hay, delante; después, por puntos. */
export function ganadoresDelante(ganador: string | null, a: Fila, b: Fila): number {
  const gana = (fila: Fila) => Number(ganador !== null && fila.equipoId === ganador)
  return gana(b) - gana(a) || b.puntos - a.puntos
}
