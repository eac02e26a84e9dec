import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { llamarApi } from './api'
import {
  apiPresentador,
  type DetalleLimitePlan,
  ErrorApiPresentador,
  EVENTO_LIMITE_PLAN,
  esLimitePlan,
} from './api-presentador'

// Un servidor de verdad; del navegador solo se pone la página desde la que se pide.
let responder = (_req: IncomingMessage, _res: ServerResponse) => {}
const servidor = createServer((req, res) => responder(req, res))
const ventana = new EventTarget()
const avisos: DetalleLimitePlan[] = []
const irA = vi.fn()

beforeAll(async () => {
  await once(servidor.listen(0), 'listening')
  const origen = `http://localhost:${(servidor.address() as AddressInfo).port}`
  const { fetch } = globalThis
  vi.stubGlobal('fetch', (ruta: string, opciones: RequestInit) => fetch(origen + ruta, opciones))
  vi.stubGlobal('location', { pathname: '/app/cuenta', search: '?x=1', assign: irA })
  vi.stubGlobal('dispatchEvent', (e: Event) => ventana.dispatchEvent(e))
  ventana.addEventListener(EVENTO_LIMITE_PLAN, e => avisos.push((e as CustomEvent<DetalleLimitePlan>).detail))
})
afterAll(() => servidor.close())
beforeEach(() => {
  avisos.length = 0
  irA.mockClear()
})

const contestar = (estado: number, cuerpo: string) => {
  responder = (_req, res) => res.writeHead(estado).end(cuerpo)
}

test('toda petición dice que es JSON, salvo que quien llama diga otra cosa', async () => {
  responder = (req, res) =>
    res.end(JSON.stringify([req.url, req.headers['content-type'], req.headers['cache-control']]))
  expect(await llamarApi('/sesiones/123456')).toEqual([
    '/api/sesiones/123456',
    'application/json',
    'no-cache',
  ])
  const propia = { headers: { 'content-type': 'text/csv' }, cache: 'force-cache' } as const
  expect(await apiPresentador('/temas', propia)).toEqual(['/api/temas', 'text/csv', 'no-cache'])
})

const LIMITE = '{"error":"limite_plan","mensaje":"Tu plan no llega.","plan":"pro"}'
const AVISO = { mensaje: 'Tu plan no llega.', plan: 'pro' }
const ENTRAR = '/entrar?volver=%2Fapp%2Fcuenta%3Fx%3D1'

test.each([
  [404, '{"error":"no_encontrada","mensaje":"No está."}', ['no_encontrada', 'No está.', null], [], []],
  [500, '<h1>¡Ay!</h1>', [null, 'Error 500', null], [], []],
  [402, LIMITE, ['limite_plan', 'Tu plan no llega.', 'pro'], [AVISO], []],
  [401, LIMITE, ['limite_plan', 'Tu plan no llega.', 'pro'], [AVISO], []],
  [401, '{"error":"no_autenticado"}', ['no_autenticado', 'Error 401', null], [], [[ENTRAR]]],
])('un %i con %s', async (estado, cuerpo, [codigo, mensaje, plan], avisa, va) => {
  contestar(estado, cuerpo)
  await expect(llamarApi('/x')).rejects.toThrow(mensaje as string)
  expect([avisos, irA.mock.calls]).toEqual([[], []])

  const fallo = await apiPresentador('/x').catch(e => e)
  expect(fallo).toBeInstanceOf(ErrorApiPresentador)
  expect(fallo).toMatchObject({ estado, codigo, message: mensaje, planSugerido: plan })
  expect(esLimitePlan(fallo)).toBe(avisa.length > 0)
  expect([avisos, irA.mock.calls]).toEqual([avisa, va])

  await expect(apiPresentador('/x', { sinRedirigir: true, sinAvisoLimite: true })).rejects.toThrow()
  expect([avisos, irA.mock.calls]).toEqual([avisa, va])
})
