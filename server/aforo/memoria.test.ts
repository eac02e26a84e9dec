/*
 * Fills a budget of one million bytes from two networks and checks that a third still has room.
 */
import { expect, test } from 'vitest'
import { Memoria } from './memoria'

test('quien llena su parte desde dos redes deja sitio a los demás', () => {
  const memoria = new Memoria(1_000_000)
  // The first stops at 500,000 and the second at 142,000, which leaves a newcomer 5/7 of 58,000,
  // about 41,428.
  for (const red of ['ipv4', 'ipv6'])
    while (memoria.cabe(red, 1000)) memoria.tomar({}, { visitante: red }, 1000)
  expect(memoria.cabe('otra', 30_000)).toBe(true)
})

test('tampoco con respuestas, que no se niegan a nadie mientras quede sitio', () => {
  const memoria = new Memoria(1_000_000)
  const llenar = (red: string) => {
    while (memoria.cabeLoPequeno(red, 1000)) memoria.tomar({}, { visitante: red }, 1000)
  }
  // The first reaches 700,000 and the second 71,000; the repeated turns add nothing.
  for (const red of ['ipv4', 'ipv6', 'ipv4', 'ipv6']) llenar(red)
  expect(memoria.cabe('ipv4', 1000)).toBe(false)
  expect(memoria.cabeLoPequeno('otra', 10_000)).toBe(true)
})
