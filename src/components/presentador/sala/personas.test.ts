/*
 * Checks how many people are expected to answer, given who is connected, who is still alive in the
 * game and how many have already answered.
 */
import { expect, test } from 'vitest'
import type { VistaPresentador } from '#shared/vistas'
import { cuantasResponden } from './personas'

const participantes = ['a', 'b', 'c', 'd'].map(id => ({ id, conectado: id !== 'd' }))
/**
 * Although "d" is alive it is disconnected, so only "a" is expected to answer: 1.
 */
const supervivencia = { modo: 'supervivencia', vivos: ['a', 'd'] }

test.each([
  ['clasico', 1000, 0, { modo: 'clasico' }, 3],
  ['quien ha quedado fuera no responde', 1000, 0, supervivencia, 1],
  ['en un sondeo sí', 0, 0, supervivencia, 3],
  ['quien respondió y se fue cuenta', 1000, 2, supervivencia, 2],
])('%s', (_, puntos, respondidas, juego, cuantas) => {
  const diapositiva = { tipo: 'verdadero_falso', puntos }
  const vista = { participantes, diapositiva, respondidas, juego } as VistaPresentador
  expect(cuantasResponden(vista)).toBe(cuantas)
})
