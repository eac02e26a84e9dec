import { type Diapositiva, type Opcion, opcionesDe } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { claveEscrita } from '../escrito'

/** Por lo que se reconoce una opción hecha de nuevo. */
const loQueDice = ({ texto, imagen }: Opcion) => claveEscrita(texto) || imagen

/** El id que tenía cada opción → el que tiene ahora, en las que lo han cambiado y dicen lo mismo. */
function cambiados(antes: Diapositiva, ahora: Diapositiva): Map<string, string> {
  const [viejas, nuevas] = [opcionesDe(antes), opcionesDe(ahora)]
  const sueltas = nuevas.filter(o => !viejas.some(v => v.id === o.id))
  const parejas = new Map<string, string>()
  for (const vieja of viejas.filter(v => !nuevas.some(o => o.id === v.id))) {
    const i = sueltas.findIndex(o => loQueDice(o) && loQueDice(o) === loQueDice(vieja))
    const [pareja] = i < 0 ? [] : sueltas.splice(i, 1)
    if (pareja) parejas.set(vieja.id, pareja.id)
  }
  return parejas
}

/**
 * Los resultados de una diapositiva, contados con las opciones de la que la repite. Lo que en ella es nuevo no está, y lo
 * que ya no tiene sigue contando.
 */
export function conOpcionesDe(ahora: Diapositiva, antes: Diapositiva, r: Resultados): Resultados {
  const ids = cambiados(antes, ahora)
  if (!ids.size) return r
  const id = (suyo: string) => ids.get(suyo) ?? suyo
  const cuentas = <T>(suyas: Record<string, T>): Record<string, T> =>
    Object.fromEntries(Object.entries(suyas).map(([suyo, cuenta]) => [id(suyo), cuenta]))
  switch (r.tipo) {
    case 'conteo':
      return { ...r, conteo: cuentas(r.conteo), ...(r.correctas && { correctas: r.correctas.map(id) }) }
    case 'orden':
      return { ...r, puntuacion: cuentas(r.puntuacion), ...(r.correcto && { correcto: r.correcto.map(id) }) }
    case 'escalas':
      return { ...r, medias: cuentas(r.medias), distribucion: cuentas(r.distribucion) }
    case 'reparto':
      return { ...r, totales: cuentas(r.totales), medias: cuentas(r.medias) }
    case 'cuadrante':
      return { ...r, medias: cuentas(r.medias), puntos: cuentas(r.puntos) }
    default:
      return r
  }
}
