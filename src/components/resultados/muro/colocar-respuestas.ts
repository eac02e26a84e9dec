/**
 * Cada respuesta entra donde cabe y ya no se mueve; con el muro lleno, la nueva tapa a la más antigua y, si necesita más
 * ancho, a sus vecinas. El muro son baldas de igual alto. Todo en centésimas del ancho de la pantalla.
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
/** Antes de ser más ancha, una respuesta va en más líneas y más pequeña. */
const MAX_TARJETA = 35
/** Entre tarjeta y tarjeta. */
export const AIRE = 0.9
/** Del papel al texto. */
export const BORDE: Medida = { ancho: 1.4, alto: 0.6 }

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
  muro: Medida
  letra: number
  letraNombre: number
  altoBalda: number
  baldas: Tarjeta[][]
  /** Las que están y las que ya se han tapado. */
  conocidas: Set<string>
}

export function colocarRespuestas(
  { textos, muro, medir: medirGrande }: { textos: TextoResultado[]; muro: Medida; medir: MedirTexto },
  ultimo: MuroPuesto | null = null,
): MuroPuesto {
  // Los navegadores escriben la letra pequeña algo más ancha que la grande con que se mide.
  const medir = (texto: string) => 1.03 * medirGrande(texto)
  const siguen = new Set(textos.map(r => r.id))
  const antes = ultimo?.muro === muro && ultimo.baldas.flat().some(t => siguen.has(t.id)) ? ultimo : null
  const espacio = medir(' ')
  const trozos = new Map<string, Trozo[]>()
  const conNombres = textos.some(r => r.apodo)
  const altoNombre = (letra: number) => (conNombres ? 1.15 * letraNombre(letra) : 0)
  const altoMinimo = (letra: number) => 2 * letra * RENGLON + altoNombre(letra) + 2 * BORDE.alto

  const utilDe = ({ altoBalda, letra }: MuroPuesto) => altoBalda - 2 * BORDE.alto - altoNombre(letra)

  /** Dos líneas; lo breve, en una y mayor; lo largo, en más y menor. Null: no cabe entera. */
  function escribir({ texto, apodo }: TextoResultado, en: MuroPuesto): Escrita | null {
    const suyos = trozos.get(texto) ?? trozosDe(texto, medir)
    trozos.set(texto, suyos)
    const nombre = apodo ? en.letraNombre * medir(`— ${apodo}`) : 0
    let escrita: Escrita | null = null
    for (const parte of [1.6, 1, 0.8, 0.62]) {
      const letra = Math.max(LETRA_LARGA, parte * en.letra)
      const caben = parte > 1 ? 1 : parte === 1 ? 2 : Math.max(2, Math.floor(utilDe(en) / (letra * RENGLON)))
      const { lineas, largo } = enLineas(suyos, caben, espacio)
      const ancho = Math.max(letra * largo, nombre) + 2 * BORDE.ancho
      if (ancho <= muro.ancho) escrita = { lineas, letra, ancho }
      if (ancho <= (parte > 1 ? 7.5 * en.letra : Math.max(MAX_TARJETA, 9 * en.letra))) break
    }
    return escrita
  }

  /** Lo que no cabe ni en una balda entera acaba en puntos suspensivos. */
  function cortar({ texto }: TextoResultado, en: MuroPuesto): Escrita {
    const caben = Math.max(1, Math.floor(utilDe(en) / (LETRA_LARGA * RENGLON)))
    const ancho = (muro.ancho - 2 * BORDE.ancho) / LETRA_LARGA - 1
    const lineas = repartir(trozosDe(texto, medir), ancho, espacio).slice(0, caben)
    return { lineas: [...lineas.slice(0, -1), `${lineas.at(-1)}…`], letra: LETRA_LARGA, ancho: muro.ancho }
  }

  /** Las que siguen, donde están; las nuevas, donde caben. Null: alguna no cabe, y no se puede `tapar` ninguna. */
  function meter(en: MuroPuesto, tapando = false): MuroPuesto | null {
    const baldas = en.baldas.map(balda => balda.filter(t => siguen.has(t.id)))
    const conocidas = new Set(en.conocidas)
    for (const r of textos) {
      if (conocidas.has(r.id)) continue
      const escrita = escribir(r, en) ?? (tapando && cortar(r, en))
      if (!escrita) return null
      const { balda, n, x, tapa } = sitioPara(baldas, escrita.ancho, muro.ancho)
      if (tapa && !tapando) return null
      balda.splice(n, tapa, { ...r, ...escrita, x, llegada: conocidas.size })
      conocidas.add(r.id)
    }
    return { ...en, baldas, conocidas }
  }

  const vacio = (letra: number, cuantas: number): MuroPuesto => ({
    muro,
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
      const puesto = meter(vacio(letra, cuantas))
      if (puesto) return puesto
    }
  return meter(vacio(MENOR, masBaldas), true) as MuroPuesto
}

/** Hasta dónde llega el papel de la tarjeta `n`: hasta la siguiente o hasta el borde. */
export const finDe = (balda: Tarjeta[], n: number, ancho: number) =>
  balda[n + 1] ? (balda[n + 1] as Tarjeta).x - AIRE : ancho

/** Dónde cabe: en el hueco más justo o, si no lo hay, sobre las más antiguas. */
function sitioPara(baldas: Tarjeta[][], ancho: number, total: number) {
  let mejor = {
    balda: baldas[0] as Tarjeta[],
    x: 0,
    n: 0,
    tapa: 0,
    ultima: Number.POSITIVE_INFINITY,
    sobra: 0,
  }
  for (const balda of baldas)
    for (let n = 0; n <= balda.length; n++) {
      const anterior = balda[n - 1]
      const x = anterior ? anterior.x + anterior.ancho + AIRE : 0
      let tapa = 0
      while (n + tapa < balda.length && finDe(balda, n + tapa - 1, total) - x < ancho) tapa++
      const sobra = finDe(balda, n + tapa - 1, total) - x - ancho
      const ultima = Math.max(-1, ...balda.slice(n, n + tapa).map(t => t.llegada))
      if (sobra >= 0 && (ultima < mejor.ultima || (ultima === mejor.ultima && sobra < mejor.sobra)))
        mejor = { balda, x, n, tapa, ultima, sobra }
    }
  return mejor
}
