import { expect, test } from 'vitest'
import { ajustarAPaso } from './RespuestaDeslizador'
import { repartir } from './RespuestaReparto'
import { bloquesDe } from './VistaContenido'

test.each([
  [0.2 + 0.1, 0, 1, 0.1, 0.3],
  [1.1, 0, 1, 0.1, 1],
  [-1, 0, 1, 0.1, 0],
  [50, 0, 100, 1, 50],
  [3e-7, 0, 1, 1e-7, 3e-7],
  [5, 1, 10, 3, 4],
])('%d en la escala de %d a %d de %d en %d es %d', (valor, min, max, paso, esperado) =>
  expect(ajustarAPaso(valor, min, max, paso)).toBe(esperado),
)

test('repartir nunca pasa del total', () => {
  let reparto = { a: 0, b: 0 } as Record<string, number>
  reparto = repartir(reparto, 'a', 80, 100)
  reparto = repartir(reparto, 'b', 50, 100)
  expect(reparto).toEqual({ a: 80, b: 20 })
  expect([Number.NaN, -5, 4.6].map(x => repartir(reparto, 'a', x, 100).a)).toEqual([0, 0, 5])
})

test('las líneas con guion se reúnen en una lista', () => {
  expect(bloquesDe('Hola\n- uno\n- dos\n\nAdiós')).toEqual(['Hola', ['uno', 'dos'], 'Adiós'])
})
