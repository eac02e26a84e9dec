/*
 * Renders the comparison to static markup and checks that the slider means, and the change between
 * them, agree wherever they are read.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { ComparacionAntesAhora } from './ComparacionAntesAhora'

const deslizador: DiapositivaDe<'deslizador'> = {
  id: 'd',
  titulo: '',
  tiempo: null,
  puntos: 0,
  tipo: 'deslizador',
  min: 0,
  max: 10,
  paso: 1,
  correcto: null,
  tolerancia: 0,
}
/** Como llega de la sala: con los decimales de las respuestas, que no tienen. */
const numerico = (valores: number[], media: number): Resultados => ({ tipo: 'numerico', valores, media })

// In the second row the means are 33/8 = 4.125 and 41/9 ≈ 4.556. Their raw difference, 0.431,
// would read 0,4; subtracting the displayed 4,1 from 4,6 gives the expected 0,5.
test.each([
  [[5, 6], [6, 6, 6, 7, 7], ['5,5', '6,4'], '+0,9'],
  [[4, 4, 4, 4, 4, 4, 4, 5], [4, 4, 4, 4, 5, 5, 5, 5, 5], ['4,1', '4,6'], '+0,5'],
])('las medias de un deslizador se comparan tal como se leen: %j y %j', (antes, despues, medias, cambio) => {
  // The supplied mean of 6 matches no expected figure, so the expectations hold only if means come
  // from the values.
  const comparacion = { antes: numerico(antes, 6), despues: numerico(despues, 6) }
  const html = renderToStaticMarkup(
    <ComparacionAntesAhora diapositiva={deslizador} comparacion={comparacion} />,
  )
  const texto = html.replace(/<[^>]+>/g, ' ').replace(/\s+/g, ' ')
  expect(texto).toContain(`Media: ${medias.join(' → ')} ▲ ${cambio}`)
  // En cada gráfico, la misma.
  expect(texto.match(RegExp(medias.join('|'), 'g'))).toEqual([...medias, ...medias])
})
