/** Un grupo de notas se coloca de una pieza: su nombre arriba y ellas debajo, en filas. Todo en partes de la letra. */
import type { Punto } from '#shared/geometria'
import { suma } from '../cifras'
import type { EnLetras } from './papel'

/** Entre dos notas, donde cuelgan los votos, y entre ellas y el marco. */
const AIRE = { ancho: 0.6, alto: 0.9 }
const NOMBRE = 1.6
/** Un nombre más largo se escribe más pequeño. */
const NOMBRE_MAXIMO = 14
/** Lo que ocupa el botón de deshacerlo. */
const BOTON = 1.6

type Nota = EnLetras & { id: string }
export interface Junta extends EnLetras {
  /** Cada nota, y de su centro al del grupo. */
  dentro: (Nota & Punto)[]
}

export function juntar(notas: Nota[], nombre: number): Junta {
  const cabecera = Math.min(nombre, NOMBRE_MAXIMO) + BOTON
  const superficie = suma(notas.map(n => (n.ancho + AIRE.ancho) * (n.alto + AIRE.alto)))
  const tope = Math.max(Math.sqrt(1.8 * superficie), cabecera, ...notas.map(n => n.ancho))
  const filas: { notas: Nota[]; ancho: number; alto: number }[] = []
  for (const n of notas) {
    const ultima = filas.at(-1)
    if (ultima && ultima.ancho + AIRE.ancho + n.ancho <= tope) {
      ultima.notas.push(n)
      ultima.ancho += AIRE.ancho + n.ancho
      ultima.alto = Math.max(ultima.alto, n.alto)
    } else filas.push({ notas: [n], ancho: n.ancho, alto: n.alto })
  }
  const ancho = Math.max(cabecera, ...filas.map(f => f.ancho)) + 2 * AIRE.ancho
  const alto = NOMBRE + suma(filas.map(f => f.alto + AIRE.alto)) + AIRE.ancho
  const dentro: Junta['dentro'] = []
  let y = NOMBRE + AIRE.ancho - alto / 2
  for (const fila of filas) {
    let x = -fila.ancho / 2
    for (const n of fila.notas) {
      dentro.push({ ...n, x: x + n.ancho / 2, y: y + fila.alto / 2 })
      x += n.ancho + AIRE.ancho
    }
    y += fila.alto + AIRE.alto
  }
  return { ancho, alto, dentro }
}
