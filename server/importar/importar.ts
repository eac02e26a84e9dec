/** Las preguntas que alguien ya tenía escritas, en diapositivas listas para presentar. */
import { MAX_DIAPOSITIVAS, type ResultadoImportacion } from '#shared/presentaciones'
import type { Registro } from '#shared/textos'
import { pausa } from '../aforo/pausas'
import { normalizarDiapositiva } from '../validacion/diapositivas'
import { leerPreguntasCsv } from './csv'
import { construir } from './pregunta'
import { leerTexto } from './texto'

/** Nunca falla: lo que no se puede usar se salta y se cuenta en los avisos. */
export async function importar(texto: string, formato: unknown): Promise<ResultadoImportacion> {
  const esCsv = formato === 'csv'
  const avisos: string[] = []
  const leidas: Registro[] = []
  let preguntas = 0
  let validas = 0
  for await (const pregunta of esCsv ? leerPreguntasCsv(texto, avisos) : leerTexto(texto)) {
    const d = construir(pregunta, avisos)
    preguntas++
    if (d) {
      validas++
      if (validas <= MAX_DIAPOSITIVAS) leidas.push(d)
    }
    await pausa()
  }
  if (!preguntas)
    avisos.push(
      esCsv
        ? 'El CSV está vacío.'
        : 'No hemos encontrado ninguna pregunta. Escribe una pregunta por bloque, separando bloques con una línea en blanco.',
    )
  if (validas > MAX_DIAPOSITIVAS)
    avisos.push(
      `Había ${validas} preguntas y el máximo es ${MAX_DIAPOSITIVAS}: se han importado las primeras ${MAX_DIAPOSITIVAS}.`,
    )
  return { diapositivas: leidas.map(d => normalizarDiapositiva(d, 0)), avisos }
}
