import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { empezar, ir, revelar, siguiente, terminar } from './flujo'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import {
  bloquear,
  conectarMando,
  conectarPresentador,
  desconectarSocket,
  estaCompleta,
  expulsar,
  unirse,
  volver,
} from './personas'
import { contenido, quiz, rechazo, sala, sondeo } from './sala-de-prueba'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test.each([
  ['12345678901234567890', 'bien'],
  ['123456789012345678901', 'apodo_invalido: Tu apodo debe tener entre 1 y 20 caracteres.'],
  ['\u200B \u00AD', 'apodo_invalido: Tu apodo debe tener entre 1 y 20 caracteres.'],
  ['\u200D', 'apodo_invalido: Tu apodo debe tener entre 1 y 20 caracteres.'],
  [42, 'apodo_invalido: Tu apodo debe tener entre 1 y 20 caracteres.'],
  ['mierda', 'apodo_invalido: Ese apodo no vale aquí. ¡Prueba con otro!'],
  ['mi\u0435rda', 'apodo_invalido: Ese apodo no vale aquí. ¡Prueba con otro!'],
  ['ÁNA', 'apodo_ocupado: Ese apodo ya está pillado. ¡Prueba otro!'],
  ['\u0410n\u200Ba', 'apodo_ocupado: Ese apodo ya está pillado. ¡Prueba otro!'],
])('un apodo como «%s»', (apodo, esperado) => {
  const { s, entrar } = sala([quiz('1')])
  entrar('Ana')
  expect(rechazo(() => unirse(s, { apodo }, 'x'))).toBe(esperado)
  expect(s.participantes.size).toBe(esperado === 'bien' ? 2 : 1)
})

test('quién no cabe, y en qué orden se le dice', () => {
  const { s, entrar } = sala([quiz('1')], { maxParticipantes: 1 })
  const dicePantalla = () => new VistasSala(s).pantalla().vista.completa
  expect(dicePantalla()).toBeUndefined()
  const ana = entrar('Ana')
  expect(dicePantalla()).toBe(true)
  expect(rechazo(() => entrar('Luz'))).toBe('sala_bloqueada: La sala está completa para este plan.')
  expect(() => entrar('Luz')).toThrow(expect.objectContaining({ detalles: { completa: true } }))
  bloquear(s, true)
  expect(rechazo(() => entrar('Luz'))).toBe('sala_bloqueada: La sala está cerrada a nuevos participantes.')
  expect(volver(s, ana.token, 'otro')).toBe(ana)
  bloquear(s, false)
  s.fase = 'podio'
  expect(rechazo(() => entrar('Luz'))).toBe('sesion_cerrada: La partida ya ha terminado.')
  terminar(s)
  expect(rechazo(() => entrar('Luz'))).toBe('sesion_cerrada: Esta sesión ya ha terminado.')
  expect(rechazo(() => volver(s, ana.token, 'x'))).toBe('sesion_cerrada: Esta sesión ya ha terminado.')
  expect(rechazo(() => volver(s, 'otro', 'x'))).toBe(
    'no_encontrada: No te encontramos en esta sesión. Vuelve a entrar.',
  )
})

test('con la sala llena, quien no hizo nada conserva su sitio diez minutos; después lo deja quien lleva más fuera', () => {
  const { s, db, entrar } = sala([quiz('1')], { maxParticipantes: 4 })
  const [ana, luz] = ['Ana', 'Luz', 'Eva', 'Paz'].map(apodo => entrar(apodo))
  ;(ana as ParticipanteVivo).participa = true
  for (const apodo of ['Ana', 'Paz', 'Luz']) {
    desconectarSocket(s, apodo)
    vi.advanceTimersByTime(60_000)
  }
  vi.advanceTimersByTime(7 * 60_000)
  expect(rechazo(() => entrar('Leo'))).toBe('sala_bloqueada: La sala está completa para este plan.')
  vi.advanceTimersByTime(2 * 60_000)
  expect(estaCompleta(s)).toBe(false)
  entrar('Leo')
  expect([...db.participantes(s.id)].map(p => p.apodo)).toEqual(['Ana', 'Luz', 'Eva', 'Leo'])
  expect([...s.participantes.values()].map(p => p.apodo)).toEqual(['Ana', 'Luz', 'Eva', 'Leo'])
  expect(volver(s, luz?.token, 'Luz')).toBe(luz)
  expect(rechazo(() => entrar('Paz'))).toBe('sala_bloqueada: La sala está completa para este plan.')
  // Quien cambia de nombre ya tiene sitio.
  unirse(s, { apodo: 'Sol' }, 'Luz')
  expect([...s.participantes.values()].map(p => p.apodo)).toEqual(['Ana', 'Eva', 'Leo', 'Sol'])
})

test('en la sala que llenó una clase cabe entera la siguiente', () => {
  const { s, entrar } = sala([quiz('1')], { maxParticipantes: 3 })
  const clase = (...apodos: string[]) => apodos.map(apodo => entrar(apodo).apodo)
  for (const apodo of clase('Ana', 'Luz', 'Eva')) desconectarSocket(s, apodo)
  vi.advanceTimersByTime(10 * 60_000)
  expect(clase('Leo', 'Paz', 'Sol')).toEqual([...s.participantes.values()].map(p => p.apodo))
})

test('lo que el móvil trae, y lo que la sala pone si falta', () => {
  const { s, db, entrar } = sala([quiz('1')], {
    ajustes: { equipos: { activo: true, numero: 3 } },
    comodines: true,
  })
  const ana = entrar('Ana', { avatar: '🦊', equipoId: 'uvas', tiempoExtra: 'sí' })
  expect(ana).toMatchObject({ avatar: '🦊', equipoId: 'uvas', tiempoExtra: false })
  expect([...ana.comodines]).toEqual(['mitad', 'doble', 'congelar'])
  const luz = entrar('Luz', { avatar: ' '.repeat(3), equipoId: '__proto__', tiempoExtra: true })
  expect(luz).toMatchObject({ equipoId: 'mangos', tiempoExtra: true })
  expect(luz.avatar.trim()).not.toBe('')
  expect([...db.participantes(s.id)].map(p => p.apodo)).toEqual(['Ana', 'Luz'])
})

test.each([
  [false, 'Hola', true],
  [false, 'mierda', false],
  [true, 'Hola', false],
  [true, '🐙', true],
])('en modo seguro %s, un avatar como «%s» vale: %s', (modoSeguro, avatar, vale) => {
  const { entrar } = sala([quiz('1')], { ajustes: { modoSeguro } })
  expect(entrar('Ana', { avatar }).avatar === avatar).toBe(vale)
})

test('en modo seguro los apodos los pone la sala, sin repetir', () => {
  const { s, entrar } = sala([quiz('1')], { ajustes: { modoSeguro: true } })
  for (let i = 0; i < 100; i++) entrar(`Persona ${i}`)
  const apodos = [...s.participantes.values()].map(p => p.apodo)
  expect(apodos.every(a => !a.startsWith('Persona'))).toBe(true)
  expect(new Set(apodos).size).toBe(100)
})

test('una entrada repetida es la misma persona, y una conexión solo es de una', () => {
  const { s, entrar } = sala([quiz('1')])
  const intento = 'k3J9sLq0PzX8mN2v'
  const ana = unirse(s, { apodo: 'Ana', intento }, 'c1')
  expect(unirse(s, { apodo: 'Ana', intento }, 'c2')).toBe(ana)
  expect(ana.sockets.size).toBe(2)

  const luz = unirse(s, { apodo: 'Luz' }, 'c1')
  expect([...ana.sockets]).toEqual(['c2'])
  desconectarSocket(s, 'c1')
  expect(luz.sockets.size).toBe(0)
  expulsar(s, ana.id)
  expect(unirse(s, { apodo: 'Ana', intento }, 'c2')).not.toBe(ana)
  expect(entrar('Otra', { intento: 'corto' }).intento).toBeNull()
})

test('quien se va porque otra persona usa su conexión ya no hace esperar a la sala', () => {
  const { s, entrar, responde } = sala([quiz('1')])
  const luz = entrar('Luz')
  entrar('Ana')
  empezar(s)
  siguiente(s)
  responde(luz, true)
  expect(s.fase).toBe('pregunta')
  volver(s, luz.token, 'Ana')
  expect(s.fase).toBe('resultados')
})

test('quien no se puede guardar no queda a medias en la sala', () => {
  const { s, db, entrar } = sala([quiz('1')])
  const fallo = vi.spyOn(db, 'guardarParticipante').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  expect(() => entrar('Ana')).toThrow('disco lleno')
  expect([s.participantes.size, s.porToken.size, s.porSocket.size, s.claves.size]).toEqual([0, 0, 0, 0])
  fallo.mockRestore()
  entrar('Ana')
})

test('la pantalla y el mando entran con su credencial, también tras cerrar', () => {
  const { s } = sala([contenido('1')])
  terminar(s)
  conectarPresentador(s, 'p', s.tokenPresentador)
  conectarMando(s, 'm', s.tokenMando)
  expect([...s.socketsPresentador]).toEqual(['p', 'm'])
  expect(rechazo(() => conectarPresentador(s, 'x', s.tokenMando))).toBe(
    'no_autorizado: No tienes permiso para presentar esta sesión.',
  )
  expect(rechazo(() => conectarMando(s, 'x', undefined))).toBe(
    'no_autorizado: Este mando no es válido para esta sesión.',
  )
  expect(s.urlMando).toBe(`http://sala.local:8000/mando/123456?t=${s.tokenMando}`)
})

test('solo avisa a la sala quien pierde su última conexión', () => {
  const { s, avisos, entrar } = sala([quiz('1')])
  const ana = entrar('Ana')
  volver(s, ana.token, 'tableta')
  conectarPresentador(s, 'pantalla', s.tokenPresentador)
  for (const id of ['Ana', 'pantalla']) desconectarSocket(s, id)
  expect([avisos, s.socketsPresentador.size]).toEqual([[], 0])
  desconectarSocket(s, 'tableta')
  expect(avisos).toEqual([undefined])
  expect(s.publicoParticipante(ana).conectado).toBe(false)
})

test('expulsar a quien faltaba por responder cierra la pregunta; su respuesta cuenta sin nombre', () => {
  const { s, db, fuera, entrar, responde } = sala([sondeo('s'), quiz('1')])
  const ana = entrar('Ana')
  const luz = entrar('Luz')
  empezar(s)
  responde(ana, { tipo: 'sondeo', opciones: ['a'] })
  siguiente(s)
  siguiente(s)
  responde(luz, true)
  expect(s.fase).toBe('pregunta')
  expulsar(s, ana.id)
  expect(s.fase).toBe('resultados')
  expect(fuera).toEqual([[['Ana'], 'expulsado']])
  expect(s.participantePorToken(ana.token)).toBeUndefined()
  expect(rechazo(() => expulsar(s, ana.id))).toBe('no_encontrada: Ese participante no está en la sala.')
  expect(s.respuestasDe('s').size).toBe(1)
  expect([...db.participantes(s.id)].map(p => p.expulsado)).toEqual([true, false])
  entrar('Ana')
  ir(s, 0)
  revelar(s)
})
