import { beforeAll, beforeEach, expect, test } from 'vitest'
import type { AcuseFallido } from '#shared/sesion'
import { abrirNavegador } from './navegador-de-prueba'
import { cargarTextos } from './textos/textosParticipante'
import { textoError } from './useTextosMovil'

beforeAll(() => cargarTextos('es'))
beforeEach(() => void abrirNavegador())

test.each([
  [{ error: 'ya_respondida', mensaje: 'x' }, 'Ya habías respondido a esta.'],
  [{ error: 'demasiado_rapido', mensaje: 'Más despacio.' }, 'Más despacio.'],
  [{ error: 'error_interno', mensaje: 'Sin sitio.' }, 'Sin sitio.'],
  [{ error: 'error_interno', mensaje: '' }, 'Algo falló. Inténtalo otra vez.'],
  [{ error: 'sin_conexion', mensaje: 'x' }, 'No hay conexión. Comprueba la Wi‑Fi e inténtalo de nuevo.'],
  [
    { error: 'sala_bloqueada', mensaje: 'x' },
    'La sala está cerrada a gente nueva. Pide al presentador que la abra.',
  ],
  [
    { error: 'sala_bloqueada', mensaje: 'x', completa: true as const },
    'La sala está completa: no cabe nadie más. Puedes seguirlo en la pantalla grande.',
  ],
  [{ error: 'toString', mensaje: '' }, 'Algo falló. Inténtalo otra vez.'],
])('de %j se cuenta «%s»', (acuse, texto) =>
  expect(textoError({ ok: false, ...acuse } as AcuseFallido)).toBe(texto),
)
