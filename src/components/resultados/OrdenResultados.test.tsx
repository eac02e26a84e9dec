/*
 * Checks the rendered ranking through static markup, with no browser involved. One table covers
 * the order of the rows and what they say, including ties, missing items and a revealed order; the
 * other counts how many rows are marked as winners.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { OrdenResultados } from './OrdenResultados'

/**
 * The order a, b, c is the slide's own, the one that ties must respect.
 */
const opciones = ['a', 'b', 'c'].map(id => ({ id, texto: id }))

test.each([
  ['un ranking', { a: 1, b: 3, c: 3 }, undefined, ['1 b 3 pts', '1 c 3 pts', '3 a 1 pts']],
  ['uno sin votos', {}, undefined, ['a', 'b', 'c']],
  ['uno con algo que la otra vez no estaba', { a: 2, c: 3 }, undefined, ['1 c 3 pts', '2 a 2 pts']],
  [
    'un orden con el bueno a la vista',
    { a: 3, b: 3, c: 0 },
    ['b', 'a', 'c'],
    [
      '1 b El público lo puso 2.º · 3 pts',
      '2 a El público lo puso 1.º · 3 pts',
      '3 c El público lo puso 3.º · 0 pts',
    ],
  ],
])('en %s, los empatados van como en la diapositiva', (_, puntuacion, correcto, filas) => {
  const html = renderToStaticMarkup(
    <OrdenResultados opciones={opciones} puntuacion={puntuacion} correcto={correcto} tema="noche" />,
  )
  // Reduces each row to its visible words: tags become spaces and runs of spaces become one, so
  // changes in markup alone do not break the expectations.
  const leidas = [...html.matchAll(/<li.*?<\/li>/g)].map(([fila]) =>
    fila
      .replace(/<[^>]+>/g, ' ')
      .replace(/\s+/g, ' ')
      .trim(),
  )
  expect(leidas).toEqual(filas)
})

test.each([
  ['mientras se vota', { a: 1, b: 3, c: 3 }, false, 0],
  ['al acabar', { a: 1, b: 4, c: 3 }, true, 1],
  ['si empatan dos', { a: 1, b: 3, c: 3 }, true, 2],
  ['si empatan todas', { a: 3, b: 3, c: 3 }, true, 0],
])('lo que gana un ranking va de lado a lado: %s', (_, puntuacion, cerrada, ganan) => {
  const html = renderToStaticMarkup(
    <OrdenResultados opciones={opciones} puntuacion={puntuacion} tema="noche" cerrada={cerrada} />,
  )
  // `match` returns null when nothing is found, hence the 0.
  expect(html.match(/data-gana=/g)?.length ?? 0).toBe(ganan)
})
