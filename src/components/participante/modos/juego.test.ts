/*
 * Checks when nothing is left to answer, and that the cheering half of a message is then dropped.
 */
import { expect, test } from 'vitest'
import type { VistaParticipante } from '#shared/vistas'
import { animar, esLaUltima } from './juego'

/**
 * The base is question 1 of 4 in classic mode, so `{}` is not the last. Index 3 meets `3 >= 4 - 1`
 * and is.
 */
const vista = (mas: object) =>
  ({ indice: 0, total: 4, fase: 'resultados', juego: { modo: 'clasico' }, ...mas }) as VistaParticipante

// The two race rows differ only in `c`, who is still at 0.5 and not in `llegados`.
test.each([
  [{}, false],
  [{ indice: 3 }, true],
  [{ fase: 'podio' }, true],
  [{ juego: { modo: 'carrera', avance: { a: 1, b: 1, c: 0.5 }, llegados: ['a', 'b'] } }, false],
  [{ juego: { modo: 'carrera', avance: { a: 1, b: 1 }, llegados: ['a', 'b'] } }, true],
  [{ juego: { modo: 'supervivencia', ganadores: ['a'] } }, true],
  [{ juego: { modo: 'duelos', campeon: null } }, false],
])('con %o, ¿no queda nada por responder? %s', (mas, ultima) => {
  expect(esLaUltima(vista(mas))).toBe(ultima)
})

test('tras la última nadie anima a seguir', () => {
  expect(animar(vista({}), ['Perdida.', ' ¡Sigue!'])).toBe('Perdida. ¡Sigue!')
  expect(animar(vista({ indice: 3 }), ['Perdida.', ' ¡Sigue!'])).toBe('Perdida.')
})
