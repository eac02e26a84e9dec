/** El papel de una nota se corta a la medida de lo escrito: en qué líneas se parte y cuánto ocupa, en partes de la letra de la pizarra. */
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { type Trozo, trozosDe } from '../lineas'

/** Un tamaño en partes de la letra de la pizarra, que crece con ella. */
export interface EnLetras {
  ancho: number
  alto: number
}
export interface Papel extends EnLetras {
  lineas: string[]
  /** Lo que mide la suya. */
  letra: number
}

const INTERLINEA = 1.12
/** Entre lo escrito y los bordes. */
const BORDE = { ancho: 0.45, alto: 0.33 }
/** Tan pocas letras se miran como un dibujo, y se escriben más grandes. */
const CORTA = 16
const LETRA_CORTA = 1.2
export function cortarPapel(texto: string, medir: MedirTexto, pro: boolean): Papel {
  const trozos = trozosDe(texto, medir)
  const espacio = medir(' ')
  const largo = (linea: Trozo[]) =>
    linea.reduce((ancho, t, i) => ancho + t.ancho + (i && t.espacio ? espacio : 0), 0)
  // Cuanto más largo, más ancho y más alto a la vez: ninguno es una tira ni una torre.
  const tope = Math.max(1.35 * Math.sqrt(texto.length), ...trozos.map(t => t.ancho))
  const lineas = enParejas(trozos, largo, tope)
  const ancho = Math.max(...lineas.map(largo))
  const letra = !pro && texto.length <= CORTA ? LETRA_CORTA : 1
  return {
    lineas: lineas.map(l => l.map((t, i) => (i ? t.espacio : '') + t.texto).join('')),
    letra,
    ancho: letra * (ancho + 2 * BORDE.ancho),
    alto: letra * (INTERLINEA * lineas.length + 2 * BORDE.alto),
  }
}

/** Las líneas más parejas que caben en ese ancho: lo que sobra en cada una pesa más cuanto más sobra. */
function enParejas(trozos: Trozo[], largo: (linea: Trozo[]) => number, tope: number): Trozo[][] {
  /** Lo mejor que se puede hacer con los primeros 0, 1, 2… trozos. */
  const mejores: { lineas: Trozo[][]; sobra: number }[] = [{ lineas: [], sobra: 0 }]
  for (let hasta = 1; hasta <= trozos.length; hasta++) {
    let mejor = { lineas: [] as Trozo[][], sobra: Number.POSITIVE_INFINITY }
    for (let desde = hasta - 1; desde >= 0; desde--) {
      const linea = trozos.slice(desde, hasta)
      const hueco = tope - largo(linea)
      if (hueco < -1e-6) break
      const antes = mejores[desde]
      if (antes && antes.sobra + hueco ** 2 < mejor.sobra)
        mejor = { lineas: [...antes.lineas, linea], sobra: antes.sobra + hueco ** 2 }
    }
    mejores.push(mejor)
  }
  return mejores.at(-1)?.lineas ?? []
}
