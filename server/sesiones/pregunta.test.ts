import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { empezar, ir, siguiente } from './flujo'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import { desconectarSocket, expulsar, volver } from './personas'
import { quiz, sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
const pasar = (segundos: number) => vi.advanceTimersByTime(segundos * 1000)

function jugar(...personas: [apodo: string, datos?: object][]) {
  const juego = sala([quiz('1'), quiz('2')])
  const gente = personas.map(([apodo, datos]) => juego.entrar(apodo, { ...datos }))
  empezar(juego.s)
  return { ...juego, gente }
}

test('tres segundos para prepararse, veinte para responder, y resultados', () => {
  const { s, avisos } = jugar(['Ana'])
  expect([s.fase, s.abiertaEn, s.terminaEn]).toEqual(['preparacion', Date.now(), Date.now() + 3000])
  pasar(3)
  expect(s.fase).toBe('pregunta')
  expect(s.terminaEn).toBe(Date.now() + 20_000)
  pasar(19.9)
  expect(s.fase).toBe('pregunta')
  pasar(0.2)
  expect([s.fase, s.terminaEn]).toEqual(['resultados', null])
  expect(avisos).toEqual([undefined, undefined])
})

test('se cierra en cuanto ha respondido quien puede; sin nadie, espera al reloj', () => {
  const { s, responde, gente } = jugar(['Ana'], ['Luz'], ['Paz'])
  const [ana, luz] = gente as [ParticipanteVivo, ParticipanteVivo]
  siguiente(s)
  expect(responde(luz, true)).toEqual({ cambioGeneral: false })
  responde(ana, true)
  desconectarSocket(s, 'Paz')
  pasar(9.9)
  expect(s.fase).toBe('pregunta')
  pasar(0.1)
  expect(s.fase).toBe('resultados')
  siguiente(s)
  siguiente(s)
  siguiente(s)
  for (const { apodo } of [ana, luz]) desconectarSocket(s, apodo)
  pasar(19.9)
  expect(s.fase).toBe('pregunta')
  pasar(0.2)
  expect(s.fase).toBe('resultados')
})

test.each([4, 12, 16])(
  'un corte de %i segundos de toda la sala no le quita la pregunta a nadie, ni la deja abierta',
  corte => {
    const { s, entrar, responde } = sala([quiz('1', { tiempo: null })])
    const gente = ['Ana', 'Luz', 'Paz', 'Leo'].map(apodo => entrar(apodo))
    const [ana, luz, paz] = gente as [ParticipanteVivo, ParticipanteVivo, ParticipanteVivo]
    empezar(s)
    siguiente(s)
    responde(ana, true)
    // De cada móvil se sabe en otro momento.
    for (const { apodo } of gente) {
      desconectarSocket(s, apodo)
      pasar(1)
    }
    pasar(corte - 4)
    volver(s, ana.token, 'Ana')
    pasar(1)
    for (const p of [luz, paz]) {
      volver(s, p.token, p.apodo)
      responde(p, true)
    }
    // Leo ya no vuelve.
    pasar(8.9)
    expect(s.fase).toBe('pregunta')
    pasar(0.1)
    expect(s.fase).toBe('resultados')
    expect(gente.map(p => p.aciertos)).toEqual([1, 1, 1, 0])
  },
)

test('a cuántos se espera: no a quien ha respondido y se ha ido, y a quien se acaba de cortar, diez segundos', () => {
  const { s, responde, gente, avisos } = jugar(['Ana'], ['Luz'], ['Paz'], ['Leo'])
  siguiente(s)
  const faltan = () => new VistasSala(s).pantalla().vista.faltan
  responde(gente[0] as ParticipanteVivo, true)
  for (const apodo of ['Ana', 'Luz']) desconectarSocket(s, apodo)
  expect(faltan()).toBe(3)
  avisos.length = 0
  pasar(10)
  expect([faltan(), avisos.length > 0]).toEqual([2, true])
})

test('quien ha quedado fuera del juego no falta en una pregunta con puntos, pero sí en un sondeo', () => {
  const { s, entrar, responde } = sala([quiz('1'), quiz('2'), sondeo('s')], { juego: 'supervivencia' })
  const gente = ['Ana', 'Luz', 'Leo'].map(apodo => entrar(apodo))
  empezar(s)
  siguiente(s)
  for (const [i, p] of gente.entries()) responde(p, i < 2)
  const faltanEn = (indice: number) => {
    ir(s, indice)
    return new VistasSala(s).pantalla().vista.faltan
  }
  expect([faltanEn(1), faltanEn(2)]).toEqual([2, 3])
})

test('quien vuelve tras haberse pasado de largo también cuenta', () => {
  const { s, responde, gente } = jugar(['Ana'], ['Luz'], ['Paz'])
  const [ana, luz, paz] = gente as [ParticipanteVivo, ParticipanteVivo, ParticipanteVivo]
  siguiente(s)
  desconectarSocket(s, 'Ana')
  responde(luz, true)
  volver(s, ana.token, 'Ana')
  responde(paz, true)
  expect(s.fase).toBe('pregunta')
  responde(ana, true)
  expect(s.fase).toBe('resultados')
})

const seVa = (s: Sesion) => desconectarSocket(s, 'Ana')
function seVaYVuelve(s: Sesion, ana: ParticipanteVivo) {
  seVa(s)
  volver(s, ana.token, 'Ana')
}
test.each<[string, number, (s: Sesion, ana: ParticipanteVivo) => void, number]>([
  ['sigue ahí', 10, () => {}, 30],
  ['se va', 5, seVa, 20],
  ['se va cuando solo faltaba ella', 15, seVa, 25],
  ['se va y vuelve', 10, seVaYVuelve, 30],
  ['es expulsada', 10, (s, ana) => expulsar(s, ana.id), 20],
])('Ana tiene tiempo extra y %s a los %i segundos', (_, cuando, hacer, cierre) => {
  const { s, gente } = jugar(['Ana', { tiempoExtra: true }], ['Luz'])
  siguiente(s)
  const { abiertaEn } = s
  pasar(cuando)
  hacer(s, gente[0] as ParticipanteVivo)
  while (s.fase === 'pregunta') pasar(0.1)
  expect(Math.round((Date.now() - (abiertaEn ?? 0)) / 1000)).toBe(cierre)
})

test('una pregunta a medias que ya respondieron todos se cierra al volver a ella', () => {
  const { s, responde, gente } = jugar(['Ana'], ['Luz'])
  const [ana] = gente as [ParticipanteVivo]
  siguiente(s)
  responde(ana, true)
  ir(s, 1)
  desconectarSocket(s, 'Luz')
  pasar(10)
  ir(s, 0)
  siguiente(s)
  expect(s.fase).toBe('resultados')
  expect(ana.aciertos).toBe(1)
})

test('en una caza, el tiempo extra sigue tras la primera aportación', () => {
  const base = { id: 'f', titulo: '', tiempo: 20, puntos: 0, maxFotos: 3 }
  const { s, entrar, responde } = sala([{ ...base, tipo: 'foto', reto: 'Algo azul', ganar: 'votos' }])
  const foto = { tipo: 'foto', imagen: 'data:image/png;base64,AAAA' }
  const [ana, luz] = [entrar('Ana', { tiempoExtra: true }), entrar('Luz')]
  empezar(s)
  for (const p of [ana, luz]) responde(p, foto)
  pasar(21)
  expect(() => responde(luz, foto)).toThrow('¡Se acabó el tiempo!')
  responde(ana, foto)
  pasar(8)
  expect(s.fase).toBe('pregunta')
  // Con la última que le cabe ya no hay a quién esperar.
  responde(ana, foto)
  pasar(0.1)
  expect(s.fase).toBe('resultados')
})

const actividad = { id: 'x', titulo: '', tiempo: 20, puntos: 0 }
const pista = { id: 'a', nombre: '', texto: '', puntos: 100, codigo: 'abc', pregunta: null, ubicacion: null }
test.each<[Diapositiva, object]>([
  [
    { ...actividad, tipo: 'foto', reto: '', ganar: 'votos', maxFotos: 1 },
    { tipo: 'foto', imagen: 'data:image/png;base64,AAAA' },
  ],
  [
    { ...actividad, tipo: 'pizarra', plantilla: 'libre', zonas: [], maxNotas: 1, votosPorPersona: 0 },
    { tipo: 'pizarra', notas: [{ texto: 'Hola', x: 0, y: 0 }] },
  ],
  [
    { ...actividad, tipo: 'busqueda', pistas: [pista], enOrden: false, brujula: false, trampas: [] },
    { tipo: 'busqueda', codigo: 'abc' },
  ],
])('quien tiene tiempo extra y nada más que enviar no retiene a la sala: $tipo', (d, respuesta) => {
  const { s, entrar, responde } = sala([d])
  const [ana] = [entrar('Ana', { tiempoExtra: true }), entrar('Luz')]
  empezar(s)
  pasar(5)
  responde(ana, respuesta)
  pasar(15.1)
  expect(s.fase).not.toBe('pregunta')
})

test.each(['en_vivo', 'a_tu_ritmo'] as const)(
  'al acabar el tiempo se leen antes las respuestas que ya han llegado, %s',
  async modo => {
    vi.useRealTimers()
    const { s, responde, entrar } = sala([quiz('1', { tiempo: 0.02 })], { modo })
    const gente = ['Ana', 'Luz', 'Paz'].map(apodo => entrar(apodo))
    empezar(s)
    if (modo === 'en_vivo') siguiente(s)
    // Los mensajes de un canal llegan por donde los de la red: después de los relojes.
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = ({ data }) => responde(gente[data] as ParticipanteVivo, true)
    for (const i of gente.keys()) port2.postMessage(i)
    const pausa = Date.now() + 40
    while (Date.now() < pausa);
    await vi.waitFor(() =>
      expect(gente.map(p => p.ritmo?.fase ?? s.fase)).toEqual(Array(3).fill('resultados')),
    )
    port1.close()
    expect(gente.map(p => p.aciertos)).toEqual([1, 1, 1])
  },
)

test('también se esperan las que ya se han leído y aguardan su turno, medio segundo como mucho', () => {
  const { s } = jugar(['Ana'])
  siguiente(s)
  s.porAtender = 1
  pasar(20.4)
  expect(s.fase).toBe('pregunta')
  pasar(0.2)
  expect(s.fase).toBe('resultados')
})

test.each([30, 12, -3600])('si corrigen la hora %i segundos, la pregunta vale y dura lo mismo', salto => {
  const { s, responde, gente } = jugar(['Ana'], ['Luz'])
  siguiente(s)
  pasar(5)
  vi.setSystemTime(Date.now() + salto * 1000)
  responde(gente[0] as ParticipanteVivo, true)
  pasar(15.1)
  expect(s.fase).toBe('resultados')
  expect(gente.map(p => p.puntos)).toEqual([875, 0])
})

test('una respuesta tardía no cierra la pregunta a las que vienen detrás', () => {
  const { s, responde, gente } = jugar(['Ana'], ['Luz'])
  siguiente(s)
  const tarde = performance.now() + 20_100
  const reloj = vi.spyOn(performance, 'now').mockReturnValue(tarde)
  for (const p of gente) responde(p, true)
  reloj.mockRestore()
  expect(gente.map(p => p.aciertos)).toEqual([1, 1])
  expect(s.fase).toBe('resultados')
})
