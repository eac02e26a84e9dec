/*
 * Fixes the rhythm of the demo's script: how long each scene lasts, when each answer counts and
 * what is left at the end. The helpers ask verSala for a single step with the Spanish texts, so
 * each case reads one moment without running the cycle. Only the first test moves step by step
 * with avanzar.
 */
import { expect, test } from 'vitest'
import { textos } from '../textos/es'
import {
  avanzar,
  contarPalabras,
  type Escritas,
  type IdEscena,
  type Posicion,
  tecleado,
  ultimoPaso,
  type Votadas,
  verSala,
} from './guion'

const ver = (escena: IdEscena, paso: number, ambiente: 'fiesta' | 'pro' = 'fiesta') =>
  verSala({ escena, paso }, ambiente, textos.sala)
const cuenta = (escena: IdEscena, paso: number) => (ver(escena, paso).respuestas as Votadas).cuenta

test('el ciclo pasa por las cuatro escenas en 72 pasos', () => {
  let posicion: Posicion = { escena: 'nube', paso: 0 }
  const primeros: (string | number)[] = []
  for (let i = 0; i < 72; i++) {
    if (posicion.paso === 0) primeros.push(i, posicion.escena)
    posicion = avanzar(posicion)
  }
  // The starts give the lengths: 19 steps for each of the first three scenes and 15 for the wall,
  // 72 in all.
  expect(primeros).toEqual([0, 'nube', 19, 'reto', 38, 'votacion', 57, 'muro'])
  expect(posicion).toEqual({ escena: 'nube', paso: 0 })
})

test.each([
  // paso, ronda, fase, respondido, segundos
  [0, 0, 0, 8, 19],
  [2, 0, 2, 8, 17],
  [3, 0, 3, 9, 16],
  [4, 1, 0, 9, 15],
  [15, 3, 3, 12, 4],
  [16, 3, 4, 12, 3],
  [18, 3, 4, 12, 3],
])('el reto en el paso %i', (paso, ronda, fase, respondido, segundos) => {
  // Each round takes 4 steps and its answer counts in phase 3, from 8 up to 12. The seconds are 19
  // minus the step until the reveal at step 16, where they stay at 3.
  expect(ver('reto', paso)).toMatchObject({
    ronda,
    fase,
    respondido,
    total: 12,
    segundos,
    revelada: fase === 4,
  })
})

test('los votos llegan de uno en uno', () => {
  expect(cuenta('reto', ultimoPaso('reto'))).toEqual([1, 9, 2, 0])
  // Steps 3, 7, 11 and 15 add one vote each, taking the sum from 10 to 14.
  expect([0, 3, 7, 11, 15].map(paso => cuenta('votacion', paso))).toEqual([
    [5, 3, 2],
    [6, 3, 2],
    [6, 3, 3],
    [7, 3, 3],
    [7, 4, 3],
  ])
})

test.each([
  ['fiesta', 5, 6],
  ['pro', 5, 7],
] as const)('la nube de %s empieza con %i palabras y acaba con %i', (ambiente, antes, despues) => {
  const palabras = (paso: number) =>
    contarPalabras((ver('nube', paso, ambiente).respuestas as Escritas).textos)
  const [primera, ultima] = [palabras(0), palabras(ultimoPaso('nube'))]
  // The top word rises from 2 to 4 in both ambiences; only the number of different words varies.
  expect([primera.length, primera[0]?.veces, ultima.length, ultima[0]?.veces]).toEqual([antes, 2, despues, 4])
  expect(ultima[0]?.texto).toBe(textos.sala.nube[ambiente].base[0])
})

test('se teclea por letras enteras', () => {
  // Half of this text's 8 UTF-16 units would end inside the thumb, which is what the middle case
  // guards against.
  expect([0, 1, 2].map(fase => tecleado('Año👍🏽o', fase))).toEqual(['', 'Año', 'Año👍🏽o'])
})
