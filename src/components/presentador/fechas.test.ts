/*
 * Checks the panel's dates as relative, short, with time and as a field value, including a text
 * that is no date and comes back untouched.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fechaCorta, fechaHora, fechaRelativa, horaLocal } from './fechas'

// Without this the frozen clock would carry over into the tests that follow.
afterEach(() => vi.useRealTimers())

test.each([
  ['2026-03-30T00:05:00', 'Editada hoy', '30 mar 2026'],
  ['2026-03-29T00:05:00', 'Editada ayer', '29 mar 2026'], // ese día se cambia la hora
  ['2026-03-28T23:55:00', 'Editada el 28 mar', '28 mar 2026'],
  ['2026-04-02T10:00:00', 'Editada el 2 abr', '2 abr 2026'],
  ['2025-12-31T10:00:00', 'Editada el 31 dic 2025', '31 dic 2025'],
  ['ayer', 'ayer', 'ayer'],
])('el 30 de marzo de 2026, %s es «%s» y «%s»', (iso, relativa, corta) => {
  // Late at night on purpose: 23:55 on the 28th is less than 48 hours back, yet it is two calendar
  // days away and must not read as yesterday.
  vi.useFakeTimers({ now: new Date('2026-03-30T23:30:00') })
  expect([fechaRelativa(iso), fechaCorta(iso)]).toEqual([relativa, corta])
})

test('una hora se escribe con la de aquí, también en un campo', () => {
  expect(fechaHora('2026-03-01T09:05:00')).toBe('1 mar 2026, 09:05')
  expect(horaLocal(new Date('2026-03-01T09:05:00').getTime())).toBe('2026-03-01T09:05')
})
