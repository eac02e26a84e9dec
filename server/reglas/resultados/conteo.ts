/*
 * Tallies choice, poll and true/false answers. Each accumulator only counts while adding, and
 * builds a fresh plain object on every read. The correct answers and the common mistake are
 * attached only when `revelar` is set, and a poll never carries them.
 */
import { type DiapositivaDe, tienePuntos } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import type { Acumulador } from './acumulador'
import { sumarA } from './cifras'
import { errorComunDe } from './error-comun'

/** Votos de cada opción. */
export function reunirConteo(d: DiapositivaDe<'eleccion' | 'sondeo'>): Acumulador {
  const conteo = new Map(d.opciones.map(o => [o.id, 0]))
  // People who picked at least one option of this slide. With multiple choice the votes can exceed
  // this number, so it is the divisor for the common mistake.
  let personas = 0

  function errorComun({ correctas }: DiapositivaDe<'eleccion'>) {
    const malas = d.opciones
      .filter(o => !correctas.includes(o.id))
      .map(o => ({ ...o, veces: conteo.get(o.id) ?? 0 }))
      .sort((a, b) => b.veces - a.veces)
    // The list is sorted by votes, so a tie for first place shows up in the second entry: 4, 4, 1
    // is a tie and yields no mistake, 4, 3, 1 is not.
    const [peor, segunda] = malas
    return peor && errorComunDe(peor.id, peor.texto, peor.veces, personas, segunda?.veces === peor.veces)
  }

  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'eleccion' && r.tipo !== 'sondeo') return
      if (r.opciones.some(id => conteo.has(id))) personas++
      for (const id of r.opciones) sumarA(conteo, id)
    },
    leer(revelar) {
      const r: ResultadosDe<'conteo'> = { tipo: 'conteo', conteo: Object.fromEntries(conteo) }
      if (d.multiple) r.personas = personas
      if (d.tipo === 'sondeo' || !revelar) return r
      r.correctas = [...d.correctas]
      const error = tienePuntos(d) && d.correctas.length ? errorComun(d) : undefined
      if (error) r.errorComun = error
      return r
    },
  }
}

export function reunirVerdaderoFalso(d: DiapositivaDe<'verdadero_falso'>): Acumulador {
  const conteo = { v: 0, f: 0 }
  // In order: the key of the right answer, the key of the wrong one, and the text that names the
  // wrong one.
  const [buena, mala, textoMalo] = d.correcta
    ? (['v', 'f', 'Falso'] as const)
    : (['f', 'v', 'Verdadero'] as const)
  return {
    sumar({ respuesta: r }) {
      if (r.tipo === 'verdadero_falso') conteo[r.valor ? 'v' : 'f']++
    },
    leer(revelar) {
      const r: ResultadosDe<'conteo'> = { tipo: 'conteo', conteo: { ...conteo } }
      if (!revelar) return r
      r.correctas = [buena]
      const error = tienePuntos(d) && errorComunDe(mala, textoMalo, conteo[mala], conteo.v + conteo.f)
      if (error) r.errorComun = error
      return r
    },
  }
}
