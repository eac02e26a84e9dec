/*
 * Checks the quiet wall as data, without drawing it. Layouts are chained by passing the previous
 * one back in, and comparing shelf and `x` by id shows whether a card moved. The cases go from one
 * answer to a full wall, then to approvals, removals, an overlong text and a wall with no height.
 */
import { expect, test } from 'vitest'
import type { TextoResultado } from '#shared/resultados'
import { colocarRespuestas, type MuroPuesto } from './colocar-respuestas'

const medir = (texto: string) => 0.5 * texto.length
const muro = { ancho: 92, alto: 41.8 }
const DICEN = [
  'El café',
  'Más luz en el aula',
  'Salir a hacer clase fuera cuando haga bueno',
  'Que las decisiones importantes se cuenten a todo el mundo el mismo día, y no cuando ya se han olvidado',
]
/**
 * Ids and texts depend only on the index, so `respuestas(41)` is `respuestas(40)` plus one more at
 * the end.
 */
const respuestas = (n: number): TextoResultado[] =>
  Array.from({ length: n }, (_, i) => ({ id: `r${i}`, texto: DICEN[i % 4] as string, apodo: 'Ana' }))
const colocar = (textos: TextoResultado[], antes?: MuroPuesto) =>
  colocarRespuestas({ textos, muro, medir }, antes)

/**
 * Shelf number and `x` together make the place; comparing them as one string catches a change in
 * either.
 */
const sitios = ({ baldas }: MuroPuesto) =>
  new Map(baldas.flatMap((balda, b) => balda.map(({ id, x }) => [id, `${b} ${x}`])))
/** Las tarjetas que antes estaban en otro sitio. */
const movidas = (antes: MuroPuesto, ahora: MuroPuesto) =>
  [...sitios(ahora)].filter(([id, sitio]) => (sitios(antes).get(id) ?? sitio) !== sitio)

// Each row gives the answers sent, the fewest that must be shown and the smallest letter allowed:
// of 300, showing 15 is enough.
test.each([
  [1, 1, 12],
  [3, 3, 7],
  [16, 16, 2.1],
  [300, 15, 2.1],
])('con %i respuestas se leen al menos %i, enteras y sin pisarse', (n, alMenos, letra) => {
  const { baldas, altoBalda, ...puesto } = colocar(respuestas(n))
  expect(puesto.letra).toBeGreaterThanOrEqual(letra)
  expect(baldas.flat().length).toBeGreaterThanOrEqual(alMenos)
  for (const balda of baldas)
    for (const [i, t] of balda.entries()) {
      // Joining the lines gives back the whole text, so nothing was cut or split inside a word.
      expect(t.lineas.join(' ')).toBe(t.texto)
      expect(t.lineas.length * t.letra).toBeLessThan(altoBalda)
      // A card ends before the next one starts; the last has no neighbour and is held to the
      // wall's width.
      expect(t.x + t.ancho).toBeLessThanOrEqual(balda[i + 1]?.x ?? muro.ancho)
    }
})

test('en un muro lleno la nueva tapa a las más antiguas, y nadie más se mueve', () => {
  const lleno = colocar(respuestas(40))
  let antes = lleno
  for (let n = 41; n <= 60; n++) {
    const ahora = colocar(respuestas(n), antes)
    // Only cards present in both layouts count: a new one has no earlier place and a covered one
    // is not in `ahora`.
    expect(movidas(antes, ahora)).toEqual([])
    expect(sitios(ahora).has(`r${n - 1}`)).toBe(true)
    antes = ahora
  }
  // After twenty arrivals, fewer than six of the cards first shown may remain, so the replacing
  // does reach the old ones.
  expect([...sitios(antes).keys()].filter(id => sitios(lleno).has(id)).length).toBeLessThan(6)
})

test('aprobar una respuesta de antes o quitar otra no mueve a ninguna', () => {
  const todas = respuestas(12)
  const sin = todas.filter(r => r.id !== 'r4')
  const antes = colocar(sin)
  const quitada = colocar(sin.slice(2), antes)
  expect(movidas(antes, quitada)).toEqual([])
  // `r4` comes back between `r3` and `r5`, not at the end, so an old answer has to find room
  // without pushing the others.
  const aprobada = colocar(todas.slice(2), quitada)
  expect(movidas(quitada, aprobada)).toEqual([])
  expect(sitios(aprobada).has('r4')).toBe(true)
})

test('una respuesta que no cabe ni en una balda entera acaba en puntos suspensivos, y un muro sin alto no falla', () => {
  // 780 characters at 0.5 make 390 times the letter size, far beyond one shelf of 92 at any letter
  // of 1 or more.
  const larga = { id: 'larga', texto: 'Que se oiga. '.repeat(60) }
  const { baldas } = colocar([...respuestas(30), larga])
  expect(
    baldas
      .flat()
      .find(t => t.id === 'larga')
      ?.lineas.at(-1),
  ).toMatch(/…$/)
  expect(
    colocarRespuestas({ textos: respuestas(30), muro: { ancho: 92, alto: 0 }, medir }).baldas.length,
  ).toBe(1)
})
