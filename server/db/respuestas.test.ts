import { expect, onTestFinished, test, vi } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { sesion } from './datos-de-prueba'

test('repetir una respuesta la cambia, pero no cuándo ni dónde se dio', () => {
  vi.useFakeTimers({ now: new Date('2026-03-01T10:00:00.000Z') })
  onTestFinished(() => void vi.useRealTimers())
  const db = abrirBaseDatos(':memory:')
  db.crearSesion(sesion('s'))
  const respuesta = { participanteId: 'ana', diapositivaId: 'd', puntos: 0, tiempoMs: 1200.6 }
  db.guardarRespuesta('s', 3, { ...respuesta, respuesta: { tipo: 'deslizador', valor: 1 }, correcta: null })
  vi.advanceTimersByTime(60_000)
  const ultima = { ...respuesta, respuesta: { tipo: 'deslizador' as const, valor: 2 }, correcta: false }
  db.guardarRespuesta('s', 9, ultima)

  expect(db.respuestas('s')).toEqual([{ ...ultima, tiempoMs: 1201 }])
  expect(db.db.prepare('SELECT indice, creada_en FROM respuestas').raw().get()).toEqual([
    3,
    '2026-03-01T10:00:00.000Z',
  ])
  db.borrarRespuestasDiapositiva('s', 'd')
  expect(db.respuestas('s')).toEqual([])
})
