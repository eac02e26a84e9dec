/*
 * Plays betting rounds in a simulated game to check who may stake how much, who sees it and what
 * it pays. The first test takes one question through its phases in order: stakes during
 * preparation, answers while it is asked, balances once it is closed. The second calls the points
 * adjustment directly with a hand-made result.
 */
import { expect, test } from 'vitest'
import { apuesta } from './apuesta'
import { crearPartida, pregunta } from './partida-de-prueba'

test('se apuesta hasta la mitad antes de la pregunta, y se gana o se pierde al revelar', () => {
  const { modo, jugadores, entrar, abrir, preguntar, responder, cerrar } = crearPartida(apuesta, '')
  entrar('rica', 1000)
  entrar('pobre', 0)
  entrar('ausente', 300)
  const apostar = (id: string, cantidad: unknown) => modo.acciones?.apostar?.(id, { cantidad })
  const d = abrir()
  expect(modo.segundosPreparacion?.(d)).toBe(10)
  expect(modo.segundosPreparacion?.(pregunta('x', 0))).toBe(3)
  entrar('lenta', 0, true)
  expect(modo.segundosPreparacion?.(d)).toBe(15)
  // With 1000 points the cap is 500, so 600 fails on size, and the others for being fractional,
  // negative or not a number.
  for (const mala of [250.5, 600, -1, '5', undefined])
    expect(() => apostar('rica', mala)).toThrow('Puedes apostar de 0 a 500 puntos.')
  apostar('rica', 100)
  expect(apostar('rica', 500)).toEqual({ cantidad: 500, maximo: 500 })
  expect(apostar('pobre', 100)).toEqual({ cantidad: 100, maximo: 100 })
  apostar('ausente', 150)
  expect(modo.estadoPublico()).toMatchObject({ abierta: true })
  // Compared exactly, because toMatchObject would accept an empty object even if stakes leaked.
  expect(modo.estadoPublico()).toHaveProperty('apuestas', {})
  // Quien recarga mientras se apuesta ve la suya, y nadie más.
  expect(modo.estadoPara?.('rica')).toHaveProperty('apuestas', { rica: 500 })
  expect(modo.estadoPara?.('ausente')).toHaveProperty('apuestas', { ausente: 150 })

  preguntar(d)
  expect(() => apostar('rica', 1)).toThrow('Ahora no se puede apostar.')
  responder(d, 'rica', { tipo: 'verdadero_falso', valor: true }, 0)
  responder(d, 'pobre', { tipo: 'verdadero_falso', valor: false }, 0)
  cerrar(d)
  // In order of entry: 1000 + 1000 + 500, then 0 with nothing to lose, 300 - 150 for not
  // answering, and 0 without a stake.
  expect([...jugadores.values()].map(j => j.puntos)).toEqual([2500, 0, 150, 0])
  expect(modo.estadoPublico()).toMatchObject({
    abierta: false,
    apuestas: { rica: 500, pobre: 100, ausente: 150 },
    saldoUltima: { rica: 500, pobre: 0, ausente: -150 },
  })
})

test('con una penalización de confianza, la apuesta no quita más de lo que hay', () => {
  const { modo, entrar, abrir } = crearPartida(apuesta, '')
  entrar('a', 60)
  const d = abrir()
  modo.acciones?.apostar?.('a', { cantidad: 100 })
  const res = { correcta: false, puntosGanados: -200, racha: 0, bonusRacha: 0 }
  // 60 - 200 would leave -140, so the loss shrinks to the 60 points held.
  expect(modo.ajustarPuntos?.('a', res, d)).toMatchObject({ puntosGanados: -60 })
})
