import { esActividad } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { simularPreguntas, simularResultados } from '@/components/escenario/simulacion/simular'
import { hashTexto } from '@/components/resultados/hash'

const RESPUESTAS = 12
/** La vista como si doce personas hubieran respondido a lo que hay en pantalla. */
export function conPublicoInventado(vista: VistaPresentador): VistaPresentador {
  const { diapositiva: d, resultados, preguntas } = vista
  // Las actividades se ensayan jugándolas de verdad.
  if (!d || esActividad(d)) return vista
  // Cada diapositiva, siempre con el mismo público.
  const opciones = { n: RESPUESTAS, semilla: hashTexto(d.id) }
  return {
    ...vista,
    resultados: simularResultados(d, opciones) ?? resultados,
    preguntas: [...preguntas, ...simularPreguntas(d, opciones)],
  }
}
