/*
 * Checks on the shared `turnos` scheduler, with tasks that block the thread so that a jam really
 * forms. Each test records what ran and compares the order, or a count, with what fair sharing
 * gives. The scheduler is a single instance, so each test waits for its own work before ending.
 */
import { expect, test, vi } from 'vitest'
import { turnos } from './turnos'

/**
 * Blocks synchronously: nothing else can run meanwhile. At 11 ms, one task uses up a whole 10 ms
 * turn.
 */
const ocupar = (ms: number) => {
  const hasta = performance.now() + ms
  while (performance.now() < hasta);
}

test('una sala que pide mucho va por turnos y en orden; las demás no la esperan', async () => {
  const hecho: string[] = []
  const pedir = (sala: string, n: number) =>
    turnos.pedir(sala, () => {
      hecho.push(`${sala}${n}`)
      ocupar(11)
    })
  for (let n = 0; n < 5; n++) pedir('a', n)
  expect(hecho).toEqual(['a0'])
  pedir('b', 0)
  await vi.waitFor(() => expect(hecho).toHaveLength(6))
  // a0 ran at once and charged about 11 ms to a. On the next turn b has spent nothing, so b0
  // passes a1; after that only a has work.
  expect(hecho).toEqual(['a0', 'b0', 'a1', 'a2', 'a3', 'a4'])
})

test('lo que falla en una sala se apunta, y las siguientes tareas siguen', async () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const fallo = new Error('rota')
  turnos.pedir('a', () => {
    throw fallo
  })
  const despues = vi.fn()
  turnos.pedir('a', despues)
  await vi.waitFor(() => expect(despues).toHaveBeenCalled())
  expect(consola).toHaveBeenCalledWith('[Velmot] Error en una sala:', fallo)
  consola.mockRestore()
})

test('lo que se pide por HTTP espera a las salas, y lo largo descansa tanto como ha tardado', async () => {
  const hecho: string[] = []
  const visitar = (visitante: string) =>
    turnos.visitar(visitante, () => {
      hecho.push(visitante)
      ocupar(60)
    })
  for (const visitante of ['pesado', 'pesado', 'otro']) visitar(visitante)
  const empieza = performance.now()
  while (hecho.filter(quien => quien !== 'sala').length < 3) {
    turnos.pedir('sala', () => {
      if (hecho.at(-1) !== 'sala') hecho.push('sala')
    })
    await new Promise(setImmediate)
  }
  expect(hecho).toEqual(['sala', 'pesado', 'sala', 'otro', 'sala', 'pesado'])
  // A 60 ms visit overruns its 10 ms turn by 50 and the next one rests about as long. Three visits
  // have two rests between them; 45 leaves some margin.
  expect(performance.now() - empieza).toBeGreaterThan(3 * 60 + 2 * 45)
})

test.each([
  ['', 15],
  [' de una sola persona', 4],
])('muchas salas pesadas a la vez%s no hacen esperar a una tranquila', async (deUna, esperables) => {
  const hecho: string[] = []
  const insistir = (sala: string) =>
    turnos.pedir(
      sala,
      () => {
        hecho.push(sala)
        ocupar(11)
        if (hecho.length < 100) setImmediate(insistir, sala)
      },
      deUna || sala,
    )
  for (let n = 0; n < 20; n++) insistir(`pesada${n}`)
  while (hecho.length < 20) await new Promise(setImmediate)
  let esperadas = 0
  for (let i = 0; i < 5; i++) {
    const antes = hecho.length
    await Promise.all([1, 2, 3].map(() => new Promise<void>(hecha => turnos.pedir('tranquila', hecha))))
    esperadas = Math.max(esperadas, hecho.length - antes)
    await new Promise(setImmediate)
  }
  // Heavy rooms stop asking again at 100, so staying below it shows the load lasted through all
  // five measurements.
  expect(hecho.length).toBeLessThan(100)
  // Una tras otra serían sesenta.
  expect(esperadas).toBeLessThan(esperables)
  await vi.waitFor(() => expect(hecho.length).toBeGreaterThanOrEqual(100))
})
