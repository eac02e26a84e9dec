/** En qué líneas se parte un texto que se escribe a su medida, todo en partes de su letra. */
import { CORTES } from '@/components/ui/PalabrasEnteras'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { suma } from './cifras'

/** Una palabra más larga se parte. */
const PALABRA_MAXIMA = 12

export interface Trozo {
  texto: string
  ancho: number
  /** Lo que lo separa del anterior, si van en la misma línea. */
  espacio: string
}

/** Un texto, por donde se puede pasar de línea. */
export const trozosDe = (texto: string, medir: MedirTexto): Trozo[] =>
  texto
    .trim()
    .split(/\s+/)
    .flatMap(palabra =>
      palabra
        .split(CORTES)
        .flatMap(parte => partir(parte, medir(parte)))
        .map((t, i) => ({ texto: t, ancho: medir(t), espacio: i ? '' : ' ' })),
    )

function partir(parte: string, ancho: number): string[] {
  const letras = [...parte]
  const cada = Math.ceil(letras.length / Math.ceil(ancho / PALABRA_MAXIMA))
  return ancho <= PALABRA_MAXIMA
    ? [parte]
    : Array.from({ length: Math.ceil(letras.length / cada) }, (_, i) =>
        letras.slice(i * cada, (i + 1) * cada).join(''),
      )
}

/** Las líneas que salen con ese ancho, una tras otra. */
export function repartir(trozos: Trozo[], ancho: number, espacio: number): string[] {
  const lineas: string[] = []
  let largo = 0
  for (const t of trozos) {
    const seguido = largo + (t.espacio ? espacio : 0) + t.ancho
    const cabe = lineas.length > 0 && seguido <= ancho + 1e-6
    lineas.push(cabe ? `${lineas.pop()}${t.espacio}${t.texto}` : t.texto)
    largo = cabe ? seguido : t.ancho
  }
  return lineas
}

/** El ancho más justo en que el texto cabe en esas líneas, sin partir palabras. */
export function enLineas(trozos: Trozo[], cuantas: number, espacio: number) {
  const entero = suma(trozos.map(t => t.ancho + (t.espacio ? espacio : 0)))
  let largo = Math.max((entero - espacio) / cuantas, ...trozos.map(t => t.ancho))
  let lineas = repartir(trozos, largo, espacio)
  while (lineas.length > cuantas) {
    largo += 0.25
    lineas = repartir(trozos, largo, espacio)
  }
  return { lineas, largo }
}
