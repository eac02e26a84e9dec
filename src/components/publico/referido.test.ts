/*
 * Tests how a referral code is read, counted and remembered, with a fixed clock, a Map in place of
 * localStorage and a fake fetch. Each test starts with empty storage and no recorded requests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CLAVE_REFERIDO } from '#shared/referidos'
import { capturarReferido, leerRefGuardado } from './referido'

const AHORA = Date.parse('2026-06-01T10:00:00.000Z')
const DIAS_60 = 60 * 86_400_000
/**
 * A stored referral made that many milliseconds ago; JSON.stringify writes the Date as ISO text.
 */
const hace = (ms: number) => JSON.stringify({ codigo: 'LUIS', nombre: 'Luis', fecha: new Date(AHORA - ms) })

let guardado: Map<string, string>
const pedir = vi.fn<typeof fetch>()
beforeEach(() => {
  vi.useFakeTimers({ now: AHORA })
  guardado = new Map()
  vi.stubGlobal('localStorage', {
    getItem: (k: string) => guardado.get(k) ?? null,
    setItem: (k: string, v: string) => guardado.set(k, v),
    removeItem: (k: string) => guardado.delete(k),
  })
  pedir.mockReset()
  vi.stubGlobal('fetch', pedir)
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

// The limit is inclusive: exactly 60 days still counts, and one millisecond more returns nothing
// and deletes the entry. Unreadable or undated entries also return nothing but stay in storage.
test.each([
  ['justo 60 días', hace(DIAS_60), 'LUIS', true],
  ['un milisegundo más', hace(DIAS_60 + 1), undefined, false],
  ['un texto roto, que se queda', '{', undefined, true],
  ['sin fecha', '{"codigo":"LUIS"}', undefined, true],
])('lo guardado hace %s', (_, valor, codigo, sigue) => {
  guardado.set(CLAVE_REFERIDO, valor)
  expect(leerRefGuardado()?.codigo).toBe(codigo)
  expect(guardado.has(CLAVE_REFERIDO)).toBe(sigue)
})

test('cuenta la visita y recuerda a quien la trajo; el segundo enlace ya no cuenta', async () => {
  pedir.mockResolvedValue(Response.json({ valido: true }))
  // The code loses its accents and hyphen and goes to capitals before it is sent and stored.
  await capturarReferido('?plan=pro&ref=%C3%87%C3%A9dric-12')
  expect(pedir.mock.calls.map(([ruta, o]) => [ruta, o?.method, o?.body])).toEqual([
    ['/api/referidos/visita', 'POST', '{"codigo":"CEDRIC12"}'],
  ])
  expect(guardado.get(CLAVE_REFERIDO)).toBe(
    '{"codigo":"CEDRIC12","nombre":"","fecha":"2026-06-01T10:00:00.000Z"}',
  )
  // The stored code is still valid, so this call ends before any request.
  await capturarReferido('?ref=LUIS')
  expect(pedir).toHaveBeenCalledTimes(1)
})

// The last number is how many requests are expected: a missing or impossible code makes none. The
// 429 case has a body that says valid, and still nothing is kept.
test.each([
  ['sin código', '', null, 0],
  ['con uno imposible', '?ref=ab', null, 0],
  ['sin respuesta', '?ref=ana', null, 1],
  ['con un no', '?ref=ana', Response.json({ valido: false }), 1],
  ['con un fallo', '?ref=ana', Response.json({ valido: true }, { status: 429 }), 1],
  ['con algo que no es JSON', '?ref=ana', new Response('<html>'), 1],
])('%s no se guarda nada', async (_, consulta, respuesta, peticiones) => {
  // A null answer stands for a network failure, so fetch rejects.
  if (respuesta) pedir.mockResolvedValue(respuesta)
  else pedir.mockRejectedValue(new TypeError('sin red'))
  await capturarReferido(consulta)
  expect(pedir).toHaveBeenCalledTimes(peticiones)
  expect(guardado.size).toBe(0)
})
