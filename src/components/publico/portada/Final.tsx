/*
 * Closes the home page with a last invitation: a heading, a sentence, the main button and the demo
 * one. Below them stands a row of shapes drawn from a fixed list, which is pure decoration and
 * hidden from screen readers.
 */
import { FormaFicha } from '@/components/ui/FormaFicha'
import type { IdForma } from '@/components/ui/paleta'
import { BotonPrincipal } from '../AccionesSesion'
import { BOTON, CONTENEDOR, ENTRADA, TITULO } from '../estilosWeb'
import { BotonDemo, type PropsPortada } from './piezas'

/** Quien ya espera en la sala: su forma y su color. */
const PUBLICO: [IdForma, number][] = [
  ['gota', 2],
  ['flor', 3],
  ['nube', 5],
  ['estrella', 4],
  ['luna', 0],
  ['flor', 1],
  ['gota', 5],
  ['nube', 0],
  ['estrella', 2],
  ['flor', 4],
  ['gota', 3],
]

/**
 * Shapes repeat in the list, 'flor' three times for instance, so the position is the key. The
 * number in each pair goes to `data-ficha`, apart from the shape: the first one is 'gota' with 2.
 */
export function Final({ t }: PropsPortada) {
  const { titulo, texto } = t.portada.final
  return (
    <section aria-labelledby="t-final" className={`${CONTENEDOR} pb-16 lg:pb-24`}>
      <div className="final-sala tema-noche">
        <h2 id="t-final" className={`${TITULO} max-w-248 text-4xl/none lg:text-[4.5rem]/none`}>
          {titulo}
        </h2>
        <p className={ENTRADA}>{texto}</p>
        <div className="mt-4 flex w-full flex-col justify-center gap-3 sm:flex-row sm:gap-6">
          <BotonPrincipal />
          <BotonDemo texto={t.comun.acciones.probarDemo} className={BOTON.nocheGrande} />
        </div>
        <div className="final-publico" aria-hidden="true">
          {PUBLICO.map(([forma, color], i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: no cambian de sitio
            <span key={i} data-ficha={color}>
              <FormaFicha forma={forma} />
            </span>
          ))}
        </div>
      </div>
    </section>
  )
}
