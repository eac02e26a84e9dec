/*
 * Checks what `ranurasDe` gives for a view: nothing for modes without additions, a header border
 * for team modes, and who was only watching a question. The views hold just the fields that the
 * called slots read.
 */
import { expect, test } from 'vitest'
import type { VistaParticipante } from '#shared/vistas'
import { ranurasDe } from './ranuras'

/**
 * A null mode leaves `juego` null, and no colour means no team.
 */
const vista = (modo: string | null, color?: string) =>
  ({ juego: modo && { modo }, equipo: color ? { color } : null }) as VistaParticipante

// The last name is not a key of the table, so it must give an empty object instead of throwing.
test.each([null, 'clasico', 'constructor', 'el modo de un servidor más nuevo'])('%s no añade nada', modo => {
  expect(ranurasDe(vista(modo))).toEqual({})
})

test.each([
  ['tira_afloja', 'uva', 'border-b-4 border-uva'],
  ['conquista', 'limon', 'border-b-4 border-limon'],
  ['conquista', undefined, null],
])('en %s la cabecera lleva el color del equipo (%s)', (modo, color, clase) => {
  const v = vista(modo, color)
  expect(ranurasDe(v).claseCabecera?.(v)).toBe(clase)
})

// Ana fell at index 1: she did play that one, and only from index 2 does `1 < 2` make her a
// spectator.
test.each([
  [1, false],
  [2, true],
])('quien cayó en la segunda pregunta, en la de índice %i solo miraba: %s', (indice, miraba) => {
  const eliminados = [{ participanteId: 'ana', indice: 1 }]
  const v = { juego: { modo: 'supervivencia', eliminados }, yo: { id: 'ana' }, indice } as VistaParticipante
  expect(ranurasDe(v).soloMiraba?.(v)).toBe(miraba)
})

test.each([
  ['ana', false],
  ['leo', false],
  ['eva', true],
])('si acertó Ana y Leo falló, en el pulsador %s solo miraba: %s', (id, miraba) => {
  const juego = { modo: 'pulsador', acertante: 'ana', bloqueados: ['leo'] }
  const v = { juego, yo: { id } } as VistaParticipante
  expect(ranurasDe(v).soloMiraba?.(v)).toBe(miraba)
})
