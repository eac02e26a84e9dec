import { beforeEach, expect, test, vi } from 'vitest'
import { llamarApi } from './api'
import { sinEnviar, traer } from './traer'

vi.mock('./api', () => ({ llamarApi: vi.fn() }))

let escrito: string[]
const recargar = vi.fn()
beforeEach(() => {
  vi.useFakeTimers()
  escrito = []
  sinEnviar.clear()
  recargar.mockClear()
  const historial = { state: null as unknown, replaceState: (estado: unknown) => (historial.state = estado) }
  vi.stubGlobal('history', historial)
  vi.stubGlobal('location', { reload: recargar })
  vi.stubGlobal('document', { scripts: [], querySelectorAll: () => escrito.map(value => ({ value })) })
})

/** Lo que pasa en diez segundos: `red` dice si la hay en cada intento; sin archivo, no llega ni con ella. */
async function pedir({ red, hayArchivo }: { red: (intento: number) => boolean; hayArchivo: boolean }) {
  let intento = 0
  vi.mocked(llamarApi).mockImplementation(async () => {
    if (!red(intento)) throw new Error('Sin red')
  })
  const llegada = vi.fn()
  traer(async () => {
    if (!red(++intento) || !hayArchivo) throw new Error('No llega')
  }).then(llegada, llegada)
  await vi.advanceTimersByTimeAsync(10_000)
  return llegada
}

test('cuando vuelve la red, el archivo llega y la página no se recarga', async () => {
  // Vuelve justo tras fallar el tercer intento
  let preguntas = 0
  const llegada = await pedir({ red: n => n > 3 || (n === 3 && ++preguntas > 1), hayArchivo: true })
  expect(llegada).toHaveBeenCalledExactlyOnceWith(undefined)
  expect(recargar).not.toHaveBeenCalled()
})

test('si el archivo ya no está, la página se recarga, pero no con algo a medias', async () => {
  sinEnviar.add({})
  await pedir({ red: () => true, hayArchivo: false })
  expect(recargar).not.toHaveBeenCalled()
  sinEnviar.clear()
  escrito = ['', 'Hola, qu']
  await vi.advanceTimersByTimeAsync(10_000)
  expect(recargar).not.toHaveBeenCalled()
  escrito = ['']
  await vi.advanceTimersByTimeAsync(10_000)
  expect(recargar).toHaveBeenCalledOnce()
})
