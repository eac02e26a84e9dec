import { expect, test, vi } from 'vitest'
import { turnos } from './turnos'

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
  expect(hecho.at(-1)).toBe('b0')
  await vi.waitFor(() => expect(hecho).toHaveLength(6))
  expect(hecho.filter(x => x.startsWith('a'))).toEqual(['a0', 'a1', 'a2', 'a3', 'a4'])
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
  expect(performance.now() - empieza).toBeGreaterThan(3 * 60 + 2 * 45)
})
