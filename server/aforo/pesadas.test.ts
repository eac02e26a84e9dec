/*
 * Follows three requests through a single place, on fake time, to see when each starts and which
 * one is cut.
 */
import { EventEmitter } from 'node:events'
import type { Response } from 'express'
import { expect, test, vi } from 'vitest'
import { pocasPesadas } from './pesadas'

/**
 * An emitter is enough here: the code under test only needs the request, the closed state, and a
 * `destroy` that announces `close`.
 */
const respuesta = (remoteAddress: string) => {
  const res = Object.assign(new EventEmitter(), {
    req: { headers: {}, socket: { remoteAddress } },
    destroyed: false,
    closed: false,
    destroy() {
      res.destroyed = res.closed = true
      res.emit('close')
    },
  })
  return res as unknown as Response
}

test('lo pesado se hace de pocos en pocos, y quien no lo recoge lo pierde si alguien espera', async () => {
  vi.useFakeTimers()
  const empezadas: string[] = []
  const pesada = pocasPesadas(1, 1000)
  const pedir = (nombre: string, res: Response, tarda = 0) =>
    void pesada(res, async () => {
      empezadas.push(nombre)
      await new Promise(hecha => setTimeout(hecha, tarda))
    })
  const [impaciente, sorda, otra] = ['a', 'a', 'b'].map(respuesta) as [Response, Response, Response]
  pedir('impaciente', impaciente, 500)
  pedir('sorda', sorda)
  pedir('otra', otra)
  await vi.advanceTimersByTimeAsync(100)
  // Leaving at 100 ms doesn't free the place, because the work runs until 500; at 400 nothing else
  // has started.
  impaciente.destroy()
  await vi.advanceTimersByTimeAsync(300)
  expect(empezadas).toEqual(['impaciente'])
  // Now at 1300: the second finished its work but never closes, and its first check comes at 1500,
  // while the third is waiting.
  await vi.advanceTimersByTimeAsync(900)
  expect(empezadas).toEqual(['impaciente', 'sorda'])
  await vi.advanceTimersByTimeAsync(300)
  expect(empezadas).toEqual(['impaciente', 'sorda', 'otra'])
  expect(sorda.destroyed).toBe(true)
  // Several checks pass, but nobody is waiting any more, so the last one is kept.
  await vi.advanceTimersByTimeAsync(5000)
  expect(otra.destroyed).toBe(false)
  vi.useRealTimers()
})
