import { expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { marcador } from './clasificacion'
import { anterior, empezar, ir, revelar, siguiente } from './flujo'
import { contenido, quiz, rechazo, sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

const escribe: Diapositiva = {
  id: 'e',
  titulo: '',
  tiempo: null,
  puntos: 1000,
  tipo: 'escribe',
  aceptadas: ['mierda'],
  maxCaracteres: 20,
}
/** Juega una pregunta de quiz entera y pasa a la siguiente. */
const ronda = (s: Sesion, responder: () => void) => {
  siguiente(s)
  responder()
  if (s.fase === 'pregunta') revelar(s)
}

test('por qué se rechaza una respuesta', () => {
  const { s, entrar, responde } = sala([contenido('c'), quiz('1'), sondeo('s')])
  const ana = entrar('Ana')
  entrar('Luz')
  expect(rechazo(() => responde(ana, true))).toBe('fuera_de_tiempo: Esa pregunta ya no está abierta.')
  empezar(s)
  expect(rechazo(() => responde(ana, true))).toBe(
    'respuesta_invalida: Esta diapositiva no admite respuestas.',
  )
  siguiente(s)
  expect(rechazo(() => responde(ana, true))).toBe('fuera_de_tiempo: ¡Se acabó el tiempo!')
  siguiente(s)
  expect(rechazo(() => responde(ana, { tipo: 'verdadero_falso', valor: 'sí' }))).toBe(
    'respuesta_invalida: No hemos entendido tu respuesta.',
  )
  expect(rechazo(() => responde(ana, true))).toBe('bien')
  expect(rechazo(() => responde(ana, false))).toBe('ya_respondida: Ya habías respondido a esta.')
  revelar(s)
  expect(rechazo(() => responde(ana, false))).toBe('fuera_de_tiempo: ¡Se acabó el tiempo!')
})

test('el modo de juego puede dejar a alguien fuera de las preguntas con puntos, no aceptarle la respuesta o no contarla', () => {
  const { s, entrar, responde } = sala([quiz('1'), sondeo('2')], { juego: 'mas_cercano' })
  const ana = entrar('Ana')
  const alRevelar = vi.spyOn(s.modulo, 'alRevelar')
  empezar(s)
  siguiente(s)
  s.modulo.rechazarRespuesta = () => 'Espera tu turno.'
  expect(rechazo(() => responde(ana, true))).toBe('no_disponible: Espera tu turno.')
  s.modulo.puedeResponder = () => false
  expect(rechazo(() => responde(ana, true))).toBe(
    'eliminado: Estás fuera de esta partida: ¡sigue mirando y anima!',
  )
  revelar(s)
  expect(alRevelar).not.toHaveBeenCalled()
  ir(s, 1)
  s.modulo.rechazarRespuesta = () => null
  expect(rechazo(() => responde(ana, { tipo: 'sondeo', opciones: ['a'] }))).toBe('bien')
})

const dibujo: Diapositiva = { id: 'd', titulo: '', tiempo: 10, puntos: 0, tipo: 'dibujo', consigna: '' }
const dibujado = { tipo: 'dibujo', imagen: 'data:image/png;base64,AAAA' }

const SE_ACABO = 'fuera_de_tiempo: ¡Se acabó el tiempo!'
test.each([
  [true, {}, 10_400, 'bien'],
  [true, {}, 10_600, SE_ACABO],
  [true, { tiempoExtra: true }, 15_400, 'bien'],
  [true, { tiempoExtra: true }, 15_600, SE_ACABO],
  [dibujado, {}, 12_900, 'bien'],
  [dibujado, {}, 13_100, SE_ACABO],
])('%o, de quien entró con %o, a los %i ms de diez segundos: %s', (dada, datos, ms, esperado) => {
  const { s, entrar, responde } = sala([dada === true ? quiz('1', { tiempo: 10 }) : dibujo])
  const ana = entrar('Ana', datos)
  entrar('Luz')
  empezar(s)
  if (s.fase === 'preparacion') siguiente(s)
  const llega = (s.abiertaEn ?? 0) + ms - performance.timeOrigin
  const reloj = vi.spyOn(performance, 'now').mockReturnValue(llega)
  expect(rechazo(() => responde(ana, dada))).toBe(esperado)
  reloj.mockRestore()
})

test.each(['clasico', 'dibuja_vota'] as const)(
  'al cerrar antes de tiempo se espera un momento a los dibujos a medias (%s)',
  juego => {
    const { s, entrar, responde, ve } = sala([dibujo], { juego })
    const [ana, luz, paz] = [entrar('Ana'), entrar('Luz'), entrar('Paz')]
    empezar(s)
    responde(ana, dibujado)
    revelar(s)
    expect(responde(luz, dibujado)).toEqual({ cambioGeneral: true })
    expect(ve(ana).resultados).toMatchObject({ dibujos: [{}, {}] })
    if (juego === 'dibuja_vota')
      expect(s.modulo.estadoPublico()).toMatchObject({ dibujos: [{ numero: 1 }, { numero: 2 }] })
    s.cerradaEn -= 3000
    expect(rechazo(() => responde(paz, dibujado))).toBe('fuera_de_tiempo: ¡Se acabó el tiempo!')
  },
)

test('lo acusado está en la base de datos; lo que no se pudo guardar se puede repetir', () => {
  const { s, db, entrar, responde } = sala([quiz('1')])
  const ana = entrar('Ana')
  entrar('Luz')
  empezar(s)
  siguiente(s)
  const fallo = vi.spyOn(db, 'guardarRespuesta').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  expect(() => responde(ana, true)).toThrow('disco lleno')
  fallo.mockRestore()
  responde(ana, true)
  expect(db.respuestas(s.id)).toMatchObject([{ participanteId: ana.id, correcta: true, puntos: 0 }])
  revelar(s)
  expect(db.respuestas(s.id)).toMatchObject([{ puntos: ana.puntos }])
  expect([...db.participantes(s.id)][0]).toMatchObject({
    puntos: ana.puntos,
    aciertos: 1,
    insignias: ['rayo'],
  })
})

test('rachas, puestos y lo que no baja de cero', () => {
  const { s, entrar, responde } = sala([quiz('1'), quiz('2'), quiz('3')], {
    ajustes: { puntuacion: 'acierto', confianza: true, marcadorEntrePreguntas: false },
  })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  ronda(s, () => {
    responde(ana, true, 1)
    responde(luz, false, 3)
  })
  expect(s.personales.get('1')?.get(luz.id)).toEqual({
    correcta: false,
    puntosGanados: 0,
    racha: 0,
    bonusRacha: 0,
  })
  expect(marcador(s).map(e => e.cambio)).toEqual([0, 0])
  siguiente(s)
  ronda(s, () => responde(luz, true, 3))
  expect([ana.puntos, ana.racha, luz.puntos]).toEqual([1000, 0, 3000])
  expect(marcador(s).map(e => [e.apodo, e.cambio])).toEqual([
    ['Luz', 1],
    ['Ana', -1],
  ])
  siguiente(s)
  ronda(s, () => responde(luz, true, 'mucho'))
  expect(luz.puntos).toBe(3000 + 2000 + 100)
  expect(luz.insignias).toEqual(['rayo'])

  const antes = luz.puntos
  anterior(s)
  expect(s.fase).toBe('resultados')
  siguiente(s)
  expect(luz.puntos).toBe(antes)
})

test('lo feo se tapa, salvo si es la respuesta buena; en modo seguro espera', () => {
  const { s, entrar, responde } = sala([escribe], { ajustes: { modoSeguro: true } })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  siguiente(s)
  responde(ana, { tipo: 'escribe', texto: 'Mierda' })
  responde(luz, { tipo: 'escribe', texto: 'vaya mierda' })
  expect([...s.respuestasDe('e').values()]).toMatchObject([
    { respuesta: { texto: 'Mierda' } },
    { respuesta: { texto: 'vaya •••' }, moderacion: ['pendiente'] },
  ])
  expect(ana.aciertos).toBe(1)
  expect([...(s.textos.get('e')?.values() ?? [])]).toEqual([{ participanteId: luz.id, posicion: 0 }])
})

test('mil respuestas en orden de llegada no se miran cada vez de nuevo', () => {
  const { s, entrar, responde } = sala([quiz('1')], { db: null, maxParticipantes: 1000 })
  const gente = Array.from({ length: 1000 }, (_, i) => entrar(`p${i}`))
  empezar(s)
  siguiente(s)
  const miradas = vi.spyOn(s.modulo, 'puedeResponder')
  for (const p of gente) responde(p, true)
  expect(s.fase).toBe('resultados')
  expect(miradas.mock.calls.length).toBeLessThan(5 * gente.length)
})
