/**
 * El muro son baldas, como las de una estantería: todas las tarjetas miden lo mismo de alto y, de ancho, lo que pide su
 * texto. Cada respuesta entra donde cabe y ya no se mueve; con el muro lleno, la nueva tapa a la más antigua y, si
 * necesita más ancho, a sus vecinas. Todo en centésimas del ancho de la pantalla.
 */
import type { TextoResultado } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { enLineas, repartir, type Trozo, trozosDe } from '../lineas'

/** De la mayor a la menor, la primera con que caben todas. */
const LETRAS = [12, 9, 7, 5.6, 4.4, 3.4, 2.7, 2.1]
const MENOR = 2.1
/** La de las más largas, en un muro así. */
const LETRA_LARGA = 1.6
const RENGLON = 1.08
/** Entre tarjeta y tarjeta. */
export const AIRE = 0.9
/** Del papel al texto. */
export const BORDE: Medida = { ancho: 1.4, alto: 0.6 }
/** Ninguna balda es más alta que esto, en veces lo que necesita. */
const HOLGURA = 3.2

/** El nombre crece con el muro, pero menos. */
const letraNombre = (letra: number) => Math.min(2.7, Math.max(1.6, 0.45 * letra))

interface Escrita {
  lineas: string[]
  letra: number
  ancho: number
}
export interface Tarjeta extends Escrita, TextoResultado {
  x: number
  /** Cuántas habían llegado antes: da el color de su papel y dice cuál es la más antigua. */
  llegada: number
}
export interface MuroPuesto {
  letra: number
  letraNombre: number
  altoBalda: number
  baldas: Tarjeta[][]
  /** Las que están y las que ya se han tapado. */
  conocidas: Set<string>
}

/** `ultimo`: cómo estaba el muro, si mide lo mismo. */
export function colocarRespuestas(
  respuestas: TextoResultado[],
  muro: Medida,
  medirGrande: MedirTexto,
  ultimo: MuroPuesto | null = null,
): MuroPuesto {
  // Los navegadores escriben la letra pequeña algo más ancha que la grande con que se mide.
  const medir = (texto: string) => 1.03 * medirGrande(texto)
  const siguen = new Set(respuestas.map(r => r.id))
  const antes = ultimo?.baldas.flat().some(t => siguen.has(t.id)) ? ultimo : null
  const espacio = medir(' ')
  const trozos = new Map<string, Trozo[]>()
  const conNombres = respuestas.some(r => r.apodo)
  const altoNombre = (letra: number) => (conNombres ? 1.15 * letraNombre(letra) : 0)
  const altoMinimo = (letra: number) => 2 * letra * RENGLON + altoNombre(letra) + 2 * BORDE.alto

  /** Dos líneas; lo breve, en una y mayor; lo largo, en más y menor. Null: no cabe entera. */
  function escribir(
    { texto, apodo }: TextoResultado,
    { letra: mayor, altoBalda }: MuroPuesto,
  ): Escrita | null {
    const suyos = trozos.get(texto) ?? trozosDe(texto, medir)
    trozos.set(texto, suyos)
    const nombre = apodo ? letraNombre(mayor) * medir(`— ${apodo}`) : 0
    const util = altoBalda - 2 * BORDE.alto - altoNombre(mayor)
    const corriente = Math.max(muro.ancho / 2.6, 9 * mayor)
    const pruebas = [1, 0.8, 0.62].map(parte => {
      const letra = Math.max(LETRA_LARGA, parte * mayor)
      return { letra, lineas: Math.max(2, Math.floor(util / (letra * RENGLON))), tope: corriente }
    })
    let escrita: Escrita | null = null
    for (const { letra, lineas: cuantas, tope } of [
      { letra: 1.6 * mayor, lineas: 1, tope: 7.5 * mayor },
      { letra: mayor, lineas: 2, tope: corriente },
      ...pruebas,
    ]) {
      const { lineas, largo } = enLineas(suyos, cuantas, espacio)
      const ancho = Math.max(letra * largo, nombre) + 2 * BORDE.ancho
      if (ancho <= muro.ancho) escrita = { lineas, letra, ancho }
      if (ancho <= tope) break
    }
    return escrita
  }

  /** Lo que no cabe ni en una balda entera acaba en puntos suspensivos. */
  function cortar({ texto }: TextoResultado, { altoBalda, letra }: MuroPuesto): Escrita {
    const caben = Math.max(
      1,
      Math.floor((altoBalda - 2 * BORDE.alto - altoNombre(letra)) / (LETRA_LARGA * RENGLON)),
    )
    const ancho = (muro.ancho - 2 * BORDE.ancho) / LETRA_LARGA - 1
    const lineas = repartir(trozosDe(texto, medir), ancho, espacio).slice(0, caben)
    return { lineas: [...lineas.slice(0, -1), `${lineas.at(-1)}…`], letra: LETRA_LARGA, ancho: muro.ancho }
  }

  /** Las que siguen, donde están; las nuevas, donde caben. Null: alguna no cabe, y no se puede `tapar` ninguna. */
  function meter(en: MuroPuesto, tapando = false): MuroPuesto | null {
    const baldas = en.baldas.map(balda => balda.filter(t => siguen.has(t.id)))
    const conocidas = new Set(en.conocidas)
    for (const r of respuestas) {
      if (conocidas.has(r.id)) continue
      const escrita = escribir(r, en) ?? (tapando && cortar(r, en))
      const sitio =
        escrita &&
        (hueco(baldas, escrita.ancho, muro.ancho) ?? (tapando && tapar(baldas, escrita.ancho, muro.ancho)))
      if (!sitio) return null
      sitio.balda.splice(sitio.n, sitio.quita, { ...r, ...escrita, x: sitio.x, llegada: conocidas.size })
      conocidas.add(r.id)
    }
    return { ...en, baldas, conocidas }
  }

  const vacio = (letra: number, cuantas: number): MuroPuesto => ({
    letra,
    letraNombre: letraNombre(letra),
    altoBalda: (muro.alto - (cuantas - 1) * AIRE) / cuantas,
    baldas: Array.from({ length: cuantas }, () => []),
    conocidas: new Set(),
  })
  const caben = (letra: number) => Math.floor((muro.alto + AIRE) / (altoMinimo(letra) + AIRE))

  const masBaldas = Math.max(1, caben(MENOR))
  const lleno = antes?.letra === MENOR && antes.baldas.length === masBaldas
  const quieto = antes && meter(antes, lleno)
  if (quieto) return quieto
  // Con pocas respuestas no hacen falta todas las baldas: las que haya se reparten el alto.
  for (const letra of LETRAS)
    for (let cuantas = 1; cuantas <= caben(letra); cuantas++) {
      const estanteria = vacio(letra, cuantas)
      const puesto = estanteria.altoBalda <= HOLGURA * altoMinimo(letra) && meter(estanteria)
      if (puesto) return puesto
    }
  return meter(vacio(MENOR, masBaldas), true) as MuroPuesto
}

interface Sitio {
  balda: Tarjeta[]
  x: number
  /** Cuál es en su balda, y cuántas quita. */
  n: number
  quita: number
}

/** Hasta dónde llega el papel de la tarjeta `n`: hasta la siguiente o hasta el borde. */
export const finDe = (balda: Tarjeta[], n: number, ancho: number) =>
  balda[n + 1] ? (balda[n + 1] as Tarjeta).x - AIRE : ancho

/** El hueco más justo en que cabe. */
function hueco(baldas: Tarjeta[][], ancho: number, total: number): Sitio | null {
  let mejor: Sitio | null = null
  let menor = Number.POSITIVE_INFINITY
  for (const balda of baldas)
    for (let n = -1; n < balda.length; n++) {
      const anterior = balda[n]
      const x = anterior ? anterior.x + anterior.ancho + AIRE : 0
      const sobra = finDe(balda, n, total) - x - ancho
      if (sobra >= 0 && sobra < menor) [mejor, menor] = [{ balda, x, n: n + 1, quita: 0 }, sobra]
    }
  return mejor
}

/** Las tarjetas seguidas que hay que tapar para que quepa: aquellas cuya última en llegar es la más antigua. */
function tapar(baldas: Tarjeta[][], ancho: number, total: number): Sitio | null {
  let mejor: Sitio | null = null
  let menor = Number.POSITIVE_INFINITY
  for (const balda of baldas)
    for (const [n, { x: suya }] of balda.entries()) {
      const x = n ? suya : 0
      const hasta = balda.findIndex((_, i) => i >= n && finDe(balda, i, total) - x >= ancho)
      const ultima = Math.max(...balda.slice(n, hasta + 1).map(t => t.llegada))
      if (hasta >= 0 && ultima < menor) [mejor, menor] = [{ balda, x, n, quita: hasta - n + 1 }, ultima]
    }
  return mejor
}
