import { expect, test } from 'vitest'
import { AJUSTES_POR_DEFECTO } from '#shared/presentaciones'
import { ambienteDe, celebracionDe, conAmbiente, modosDeAmbiente } from './ambiente'

test.each([
  [undefined, 'fiesta'],
  [{ ambiente: 'pro', ajustes: { ambiente: 'fiesta' } }, 'pro'],
  [{ ambiente: 'fiesta', ajustes: { ambiente: 'pro' } }, 'fiesta'],
  [{ ajustes: { ambiente: 'pro' } }, 'pro'],
  [{ ajustes: { ambiente: 'disco' } }, 'fiesta'],
])('el ambiente de %j es %s', (x, ambiente) => {
  expect(ambienteDe(x)).toBe(ambiente)
})

test('«pro» apaga celebraciones, sonidos y los modos más ruidosos', () => {
  const ajustes = { ...AJUSTES_POR_DEFECTO, celebracion: 'globos' } as const
  expect(celebracionDe({ ajustes })).toBe('globos')
  expect(celebracionDe({ ajustes: AJUSTES_POR_DEFECTO })).toBe('confeti')
  expect(celebracionDe({ ajustes: conAmbiente(ajustes, 'pro') })).toBe('ninguna')
  expect(conAmbiente(ajustes, 'pro').sonido).toBe(false)
  expect(conAmbiente(ajustes, 'pro', false).sonido).toBe(true)
  expect(modosDeAmbiente('pro').map(m => m.id)).toEqual(['clasico', 'carrera', 'tira_afloja'])
})
