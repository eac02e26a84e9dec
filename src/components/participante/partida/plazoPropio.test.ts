/*
 * Checks plazoPropio against a shared closing time of 30, with and without extra time and a frozen
 * deadline.
 */
import { expect, test } from 'vitest'
import type { VistaParticipante } from '#shared/vistas'
import { plazoPropio } from './plazoPropio'

/**
 * A null terminaEnPropio also leaves usadoAhora null; any of the numbers used here sets it to
 * 'congelar'.
 */
const vista = (terminaEnExtra: number | null, terminaEnPropio: number | null) =>
  ({
    terminaEn: 30,
    terminaEnExtra,
    comodines: { usadoAhora: terminaEnPropio && 'congelar', terminaEnPropio },
  }) as VistaParticipante

// In the last row 55 beats the frozen 40, yet extra stays false because being frozen takes
// precedence.
test.each([
  ['sin nada', vista(null, null), { plazo: 30, congelado: false, extra: false }],
  ['con tiempo extra', vista(45, null), { plazo: 45, congelado: false, extra: true }],
  ['congelado', vista(null, 40), { plazo: 40, congelado: true, extra: false }],
  ['congelado y con tiempo extra', vista(55, 40), { plazo: 55, congelado: true, extra: false }],
])('%s, se responde hasta el plazo propio', (_, v, esperado) => expect(plazoPropio(v)).toEqual(esperado))
