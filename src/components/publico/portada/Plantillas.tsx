/*
 * Shows some sample templates, each as a small pile of slide icons with its kind, title,
 * description and contents. The icons and colours come from the table here and the words from a
 * list in the texts. The two are joined by position alone.
 */
import type { TipoDiapositiva } from '#shared/diapositivas'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { NOTA, TITULO_MENOR } from '../estilosWeb'
import { type PropsPortada, Seccion, Titular } from './piezas'

/** Una por texto de la lista, en su orden; `color`, el de las fichas de las respuestas. */
const MUESTRAS: { clase: 'reto' | 'charla'; tipos: TipoDiapositiva[]; color: number }[] = [
  { clase: 'reto', tipos: ['eleccion', 'verdadero_falso', 'ordenar'], color: 0 },
  { clase: 'charla', tipos: ['sondeo', 'preguntas', 'escala'], color: 1 },
  { clase: 'charla', tipos: ['pizarra', 'cuadrante', 'reparte100'], color: 3 },
  { clase: 'reto', tipos: ['busqueda', 'foto', 'dibujo'], color: 2 },
]

/**
 * `clase` is also the key of the text above each title, and it repeats. `color` is what tells the
 * samples apart for React, so a new one needs a colour that is still free.
 */
export function Plantillas({ t }: PropsPortada) {
  const { plantillas } = t.portada
  return (
    <Seccion id="plantillas" titulo="t-plantillas" banda>
      <Titular id="t-plantillas" {...plantillas} />
      <ul className="mt-8 mb-8 grid gap-x-8 gap-y-10 sm:grid-cols-2 lg:mt-12 xl:grid-cols-4">
        {MUESTRAS.map(({ clase, tipos, color }, i) => {
          // The third sample takes the third text. If a language had fewer texts than samples, the
          // card would still be drawn, with its icons and kind but no title or description,
          // instead of breaking the page.
          const { titulo, texto, incluye } = plantillas.lista[i] ?? {}
          return (
            <li key={color} className="group">
              <div className="monton-plantilla" data-ficha={color}>
                {tipos.map(tipo => (
                  <span key={tipo}>
                    <IconoTipo tipo={tipo} />
                  </span>
                ))}
              </div>
              <p className="font-bold text-[0.8125rem] text-tinta-suave uppercase tracking-[0.08em]">
                {plantillas[clase]}
              </p>
              <h3 className={`${TITULO_MENOR} my-2`}>{titulo}</h3>
              <p className="text-pretty">{texto}</p>
              <p className={`${NOTA} mt-3`}>
                <b className="text-tinta">{plantillas.incluye}</b> {incluye}
              </p>
            </li>
          )
        })}
      </ul>
      <p className={NOTA}>{plantillas.nota}</p>
    </Seccion>
  )
}
