/*
 * Shows the testimonials of the landing page as tilted, coloured notes. The quotes and names come
 * from t, and the look of each note comes from its position in the list, through NOTAS.
 */
import { MessageSquareText } from 'lucide-react'
import { IconoWeb } from '../IconoWeb'
import { type PropsPortada, Seccion, Titular } from './piezas'

/** Como las notas de un muro: cada una, de su color y con su giro. */
const NOTAS = [
  { color: 0, giro: '-1.5deg' },
  { color: 4, giro: '1deg' },
  { color: 1, giro: '-0.5deg' },
]

/**
 * The notice stands above the quotes, and each name is followed by the ejemplo text. Names serve
 * as React keys, so two quotes in the list must not share one.
 */
export function Testimonios({ t }: PropsPortada) {
  const { testimonios } = t.portada
  return (
    <Seccion titulo="t-testimonios">
      <Titular id="t-testimonios" etiqueta={testimonios.etiqueta} titulo={testimonios.titulo} />
      <p className="mt-5 inline-block rounded-boton bg-limon px-3.5 py-1.5 font-semibold">
        {testimonios.aviso}
      </p>
      <div className="mt-8 grid gap-6 lg:mt-12 lg:grid-cols-3 lg:gap-8">
        {testimonios.lista.map(({ cita, quien }, i) => {
          // The looks repeat every three quotes: the fourth has i = 3, and 3 % 3 = 0 gives it the
          // first look again.
          const { color, giro } = NOTAS[i % NOTAS.length] ?? {}
          return (
            <figure
              key={quien}
              data-ficha={color}
              style={{ rotate: giro }}
              className="flex flex-col gap-5 rounded border-2 border-tinta bg-ficha p-7"
            >
              <IconoWeb icono={MessageSquareText} className="size-7" />
              <blockquote className="grow font-display font-medium text-[1.375rem]/tight text-pretty lg:text-2xl/tight">
                {testimonios.comillaAbre}
                {cita}
                {testimonios.comillaCierra}
              </blockquote>
              <figcaption>
                <b>{quien}</b> {testimonios.ejemplo}
              </figcaption>
            </figure>
          )
        })}
      </div>
    </Seccion>
  )
}
