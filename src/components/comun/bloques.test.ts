import { expect, test } from 'vitest'
import { bloquesDe } from './bloques'

test('las líneas con guion que van seguidas son una lista', () => {
  expect(bloquesDe('Hola\n- uno\r\n  - dos\n\nAdiós\n- tres')).toEqual([
    'Hola',
    ['uno', 'dos'],
    'Adiós',
    ['tres'],
  ])
  expect(bloquesDe(' \n\n')).toEqual([])
})
