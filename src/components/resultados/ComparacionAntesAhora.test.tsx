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

test('las medias de un deslizador se comparan sin haberlas redondeado antes', () => {
  const comparacion = { antes: numerico([5, 6], 6), despues: numerico([6, 6, 6, 7, 7], 6) }
  const html = renderToStaticMarkup(
    <ComparacionAntesAhora diapositiva={deslizador} comparacion={comparacion} />,
  )
  const texto = html.replace(/<[^>]+>/g, ' ').replace(/\s+/g, ' ')
  expect(texto).toContain('Media: 5,5 → 6,4 ▲ +0,9')
  // En cada gráfico, la misma.
  expect(texto.match(/\b(5,5|6,4)\b/g)).toEqual(['5,5', '6,4', '5,5', '6,4'])
})
