/*
 * Checks that slider questions pay by closeness to the target, and that the public state shows the
 * ranking of the right slide. The answers go through the test game's normal closing, so the totals
 * also prove that the mode's points replace the usual ones.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { EstadoDe } from '#shared/juego'
import { masCercano } from './mas-cercano'
import { crearPartida, pregunta } from './partida-de-prueba'

/**
 * The id is made from the points, so two sliders in the same game need different points or they
 * would share answers.
 */
const numero = (puntos: number, correcto: number): Diapositiva => ({
  id: `${puntos}`,
  titulo: '',
  tiempo: 20,
  puntos,
  tipo: 'deslizador',
  min: 0,
  max: 100,
  paso: 0.1,
  correcto,
  tolerancia: 0,
})

test('los puntos van por cercanía, y lo que dista igual vale igual', () => {
  const diapositivas = [numero(1000, 50), numero(2000, 0.3)]
  const { modo, jugar, jugadores } = crearPartida(masCercano, 'a b c d e', diapositivas)
  const puntos = () => [...jugadores.values()].map(j => j.puntos)
  const dice = (valor: number): [{ tipo: 'deslizador'; valor: number }, number] => [
    { tipo: 'deslizador', valor },
    19,
  ]
  jugar({ a: dice(50), b: dice(52), c: dice(48), d: dice(57) })
  // b and c are both 2 away and share second place, so d comes fourth and gets 300, not 500.
  expect(puntos()).toEqual([1000, 700, 700, 300, 0])
  jugar({ a: dice(0.2), b: dice(0.4) })
  // Both are 0.1 away and tie for first. The question is worth 2000, so each adds 2000 to what
  // they had.
  expect(puntos()).toEqual([3000, 2700, 700, 300, 0])
  expect(modo.estadoPublico()).toEqual({
    modo: 'mas_cercano',
    correcto: 0.3,
    ultimaRonda: [
      { participanteId: 'a', valor: 0.2, distancia: 0.1, puntos: 2000 },
      { participanteId: 'b', valor: 0.4, distancia: 0.1, puntos: 2000 },
    ],
  })
})

test('cada pregunta enseña su diana; al acabar queda la última', () => {
  const diapositivas = [numero(1000, 50), pregunta('otra'), numero(2000, 7)]
  const { modo, sala, jugar } = crearPartida(masCercano, 'a', diapositivas)
  const correcto = () => (modo.estadoPublico() as EstadoDe<'mas_cercano'>).correcto
  jugar({ a: [{ tipo: 'deslizador', valor: 50 }, 1] })
  expect(correcto()).toBe(50)
  jugar({ a: [true, 1] })
  expect(correcto()).toBeNull()
  sala.fase = 'podio'
  // The slide on screen is still the true or false one, but at the podium the last scored slider
  // is shown.
  expect(correcto()).toBe(50)
  jugar({ a: [{ tipo: 'deslizador', valor: 7 }, 1] })
  sala.indice = 0
  expect(correcto()).toBe(50)
})

test('la racha se suma aparte, y las demás preguntas puntúan como siempre', () => {
  const d = numero(1000, 50)
  const { modo, abrir, responder } = crearPartida(masCercano, 'a', [d])
  responder(abrir(), 'a', { tipo: 'deslizador', valor: 50 }, 1)
  const res = { correcta: true, puntosGanados: 600, racha: 3, bonusRacha: 200 }
  // First place gives 1000 and the streak adds 200; the 600 earned by the usual rules is dropped.
  expect(modo.ajustarPuntos?.('a', res, d)).toEqual({ ...res, puntosGanados: 1200 })
  expect(modo.ajustarPuntos?.('a', res, pregunta('1'))).toBe(res)
})
