import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { persona, sesion } from './datos-de-prueba'

let db: BaseDatos
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-01T10:00:00.000Z') })
  db = abrirBaseDatos(':memory:')
  db.crearSesion(sesion('s'))
})
afterEach(() => vi.useRealTimers())
const pasaUnMinuto = () => vi.advanceTimersByTime(60_000)

test('un participante conserva su llegada, su credencial y sus datos', () => {
  db.guardarParticipante('s', persona('ana', { token: 'suyo', datos: { curso: '3' } }))
  pasaUnMinuto()
  db.guardarParticipante('s', persona('luz', { token: 'otro' }))
  db.guardarParticipante('s', persona('ana', { puntos: 900, insignias: ['rayo'], datos: {} }))
  db.guardarParticipante('s', persona('luz', { expulsado: true }))

  expect([...db.participantes('s')]).toEqual([
    persona('ana', { puntos: 900, insignias: ['rayo'], datos: { curso: '3' } }),
    persona('luz', { expulsado: true }),
  ])
  expect(db.participantePorToken('123456', 'suyo')).toEqual({ sesionId: 's', participanteId: 'ana' })
  expect(db.participantePorToken('123456', 'otro')).toBeNull()
  expect(db.participantePorToken('654321', 'suyo')).toBeNull()
  expect(() => db.guardarParticipante('otra', persona('eva'))).toThrow('FOREIGN KEY')
})

test('de una pregunta del público solo cambian los votos y el estado', () => {
  const pregunta = { id: 'q', texto: '¿Cuándo?', apodo: 'Ana', votos: 0, creadaEn: Date.now() }
  db.guardarPregunta('s', 'ana', { ...pregunta, estado: 'visible' }, false)
  db.guardarPregunta('s', 'luz', { ...pregunta, texto: 'Otra', votos: 4, estado: 'respondida' }, true)
  expect(db.db.prepare('SELECT * FROM preguntas_publico').all()).toEqual([
    {
      id: 'q',
      sesion_id: 's',
      participante_id: 'ana',
      texto: '¿Cuándo?',
      anonima: 0,
      votos: 4,
      estado: 'respondida',
      creada_en: '2026-03-01T10:00:00.000Z',
    },
  ])
})
