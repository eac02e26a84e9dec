/*
 * Explains in three steps how it works, as an ordered list drawn like a staircase. A table gives
 * the text key and icon of each step, and its position gives the rest: the number, the colour and
 * the height of its tread.
 */
import { ChartColumn, LayoutTemplate, type LucideIcon, QrCode } from 'lucide-react'
import type { CSSProperties } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { CONTENEDOR, TITULO_MENOR } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { type PropsPortada, Titular } from './piezas'

/**
 * This is the order in which they are climbed; the numbers aren't written anywhere else.
 */
const PASOS = [
  ['crea', LayoutTemplate],
  ['proyecta', QrCode],
  ['mira', ChartColumn],
] as const satisfies [string, LucideIcon][]

/** Tres pasos, y cada uno sube un peldaño. */
export function Pasos({ t, numero }: PropsPortada) {
  const { pasos } = t.portada
  return (
    <section id="como-funciona" aria-labelledby="t-pasos" className="lg:border-tinta lg:border-b-3">
      <div className={`${CONTENEDOR} pasos`}>
        <div className="mb-8">
          <Titular id="t-pasos" etiqueta={pasos.etiqueta} titulo={pasos.titulo} />
        </div>
        <ol className="escalera">
          {PASOS.map(([clave, icono], i) => {
            // Shown from 1, while `--i` and `data-ficha` count from 0: the last step reads 3 and
            // carries 2. The big number is hidden from screen readers, which hear it in the
            // heading instead.
            const n = numero.format(i + 1)
            return (
              <li key={clave} style={{ '--i': i } as CSSProperties}>
                <h3 className={TITULO_MENOR}>
                  <span className="sr-only">{rellenar(pasos.paso, { n })}</span>
                  {pasos[clave].titulo}
                </h3>
                <p className="mt-2 text-pretty">{pasos[clave].texto}</p>
                <div className="peldano" data-ficha={i} aria-hidden="true">
                  {n}
                  <IconoWeb icono={icono} className="size-8 lg:size-10" />
                </div>
              </li>
            )
          })}
        </ol>
      </div>
    </section>
  )
}
