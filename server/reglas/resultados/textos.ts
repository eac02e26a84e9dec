/*
 * Keeps written answers in two ways: one by one in arrival order, and grouped by key through
 * `Grupos`. A plain read returns both as they stand. When an `escribe` slide is revealed,
 * `corregidos` also marks what is correct and looks for a common mistake.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { GrupoTextos, ResultadosDe, TextoResultado } from '#shared/resultados'
import { claveDeRespuesta, claveEscrita, porClave } from '../escrito'
import type { Acumulador } from './acumulador'
import { idAutor } from './anonimos'
import { errorComunDe } from './error-comun'
import { formaPreferida, Grupos, porFrecuencia } from './grupos'

/** Lo escrito, uno a uno y con los iguales juntos. */
export function reunirTextos(d: DiapositivaDe<'escribe' | 'abierta'>): Acumulador {
  const textos: TextoResultado[] = []
  // Runs parallel to `textos`: position i holds the key of answer i, so both lists must grow
  // together, empty keys included.
  const claves: string[] = []
  const grupos = new Grupos(formaPreferida)

  /** Con lo acertado marcado y escrito como lo escribió quien preguntó. */
  function corregidos({ aceptadas, puntos }: DiapositivaDe<'escribe'>): ResultadosDe<'textos'> {
    const buenas = porClave(aceptadas)
    // Right answers take the accepted spelling, which can change their alphabetical place, so the
    // groups are sorted again after renaming.
    const agrupado = grupos
      .leer()
      .map(({ clave, fila }): GrupoTextos => {
        const buena = buenas.get(clave)
        return { texto: buena ?? fila.texto, veces: fila.veces, correcta: buena !== undefined }
      })
      .sort(porFrecuencia)
    // La respuesta se enseña también si nadie la ha escrito.
    const [primera] = aceptadas.flatMap(a => a.trim() || [])
    // Added after sorting, with a count of 0, so it closes the list. Blank accepted answers have
    // been skipped when choosing it.
    if (primera && !agrupado.some(g => g.correcta))
      agrupado.push({ texto: primera, veces: 0, correcta: true })
    const r: ResultadosDe<'textos'> = {
      tipo: 'textos',
      textos: textos.map((t, i) => ({ ...t, correcta: buenas.has(claves[i] as string) })),
      agrupado,
    }
    // The groups are in order of frequency, so the first two wrong ones are enough to detect a
    // tie.
    const [peor, segundo] = agrupado.filter(g => !g.correcta)
    if (!peor || puntos <= 0) return r
    const { texto, veces } = peor
    const error = errorComunDe(claveEscrita(texto), texto, veces, textos.length, segundo?.veces === veces)
    if (error) r.errorComun = error
    return r
  }

  return {
    sumar({ id, apodo, respuesta: r }) {
      if (r.tipo !== 'escribe' && r.tipo !== 'abierta') return
      const clave = claveDeRespuesta(r)
      textos.push({ id: idAutor(d, id), texto: r.texto, ...(!d.anonima && { apodo }) })
      claves.push(clave)
      // An answer with an empty key stays in the list and in the total of answers, but forms no
      // group.
      if (clave) grupos.sumar(clave, r.texto.normalize('NFC').trim())
    },
    leer: revelar =>
      revelar && d.tipo === 'escribe'
        ? corregidos(d)
        : { tipo: 'textos', textos: [...textos], agrupado: grupos.leer().map(g => g.fila) },
  }
}
