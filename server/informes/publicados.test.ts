/*
 * Asks for one session's published report twice at once, again straight after and once more when
 * its time is up, counting how often it is built.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { informesPublicados } from './publicados'
import { dibujo, guardada, nube } from './sesion-de-prueba'

test('quienes abren el enlace a la vez comparten un informe, y poco después se hace otro', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const { db, responder } = guardada([nube, dibujo])
  // También los que van llenos de dibujos.
  for (const id of ['1', '3', '4'])
    responder(id, dibujo, { tipo: 'dibujo', imagen: `data:${'x'.repeat(4_000_000)}` })
  // informeSesion reads the presentation once per build, so these calls count the reports made.
  const leer = vi.spyOn(db, 'presentacionDeSesion')
  const informe = informesPublicados(db)

  const [uno, otro] = await Promise.all([informe('s'), informe('s')])
  expect(otro).toBe(uno)
  expect(JSON.parse(Buffer.concat([...(uno ?? [])]).toString())).toMatchObject({ titulo: 'Clase' })
  await informe('s')
  expect(leer).toHaveBeenCalledTimes(1)
  // Equals DURA_MS, so the first report is forgotten here.
  vi.advanceTimersByTime(30_000)
  await informe('s')
  expect(leer).toHaveBeenCalledTimes(2)

  expect(await informe('nada')).toBe(null)
})
