import { esActividad } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { simularPreguntas, simularResultados } from '@/components/escenario/simulacion/simular'
import { numeroDeTexto } from '@/components/resultados/numeroDeTexto'

const RESPUESTAS = 12
/** La vista como si doce personas hubieran respondido a lo que hay en pantalla. */
export function conPublicoInventado(vista: VistaPresentador): VistaPresentador {
  const { diapositiva: d, resultados, preguntas } = vista
  // Las actividades se ensayan jugándolas de verdad.
  if (!d || esActividad(d)) return vista
  // Cada diapositiva, siempre con el mismo público.
  const opciones = { n: RESPUESTAS, semilla: numeroDeTexto(d.id) }
  return {
    ...vista,
    resultados: simularResultados(d, opciones) ?? resultados,
    preguntas: [...preguntas, ...simularPreguntas(d, opciones)],
  }
}
