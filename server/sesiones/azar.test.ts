import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { crearAzar, hashTexto } from '#shared/azar'
import type { Diapositiva } from '#shared/diapositivas'
import { type IdModo, MODOS } from '#shared/modos'
import type { ModoSesion } from '#shared/sesion'
import { ErrorVupa } from '../errores'
import { borrarResultados, ocultarResultados } from './charla'
import { usarComodin } from './comodines'
import { anterior, ir, revelar, siguiente, terminar } from './flujo'
import { accionModo } from './juego'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import { desconectarSocket, expulsar, volver } from './personas'
import { siguienteParticipante } from './ritmo'
import { contenido, quiz, rechazo, sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

const base = { titulo: '', tiempo: 10, puntos: 1000 }
const DIAPOSITIVAS: Diapositiva[] = [
  quiz('q1'),
  sondeo('s', { tiempo: 15 }),
  { ...base, id: 'n', tipo: 'deslizador', min: 0, max: 9, paso: 1, correcto: 4, tolerancia: 1 },
  { ...base, id: 'd', puntos: 0, tipo: 'dibujo', consigna: '' },
  contenido('c'),
  {
    ...base,
    id: 'p',
    puntos: 0,
    tipo: 'pizarra',
    plantilla: 'libre',
    zonas: [],
    maxNotas: 3,
    votosPorPersona: 2,
  },
  { ...base, id: 'f', puntos: 0, tipo: 'foto', reto: 'Algo rojo', ganar: 'votos', maxFotos: 2 },
  quiz('q2', { tiempo: null }),
  quiz('q3'),
]
const IMAGEN =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=='

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/** Lo que tiene que ser cierto tras cada paso, pase lo que pase. */
function comprobar(s: Sesion, vistas: VistasSala) {
  vi.advanceTimersByTime(1)
  const gente = [...s.participantes.values()]
  expect(s.porToken.size).toBe(gente.length)
  expect([...s.claves]).toHaveLength(gente.length)
  expect([...s.conTiempoPropio].every(p => gente.includes(p))).toBe(true)
  expect([...s.porSocket.keys()].sort()).toEqual(gente.flatMap(p => [...p.sockets]).sort())
  expect(gente.every(p => p.puntos >= 0 && Number.isInteger(p.puntos))).toBe(true)
  // Lo que las pantallas ya tenían, puesto al día, es lo mismo que hacerlo todo otra vez.
  vistas.avisar()
  vistas.renovar()
  const nuevas = new VistasSala(s)
  expect(vistas.pantallaEntera()).toEqual(nuevas.pantallaEntera())
  for (const p of gente) expect(vistas.movilEntero(p)).toEqual(nuevas.movilEntero(p))
  // Nadie se queda delante de un reloj parado.
  if (s.fase === 'pregunta' && s.terminaEn !== null) expect(Date.now()).toBeLessThan((s.cierraEn ?? 0) + 600)
}

/** Una pregunta en la que no falta nadie se cierra sola en once segundos, se haya cortado y vuelva quien sea. */
function vigilarCierre(s: Sesion) {
  let desde = Number.POSITIVE_INFINITY
  return () => {
    const d = s.diapositiva
    const juegan = [...s.participantes.values()].filter(p => p.sockets.size && s.modulo.puedeResponder(p.id))
    const falta = (p: ParticipanteVivo) =>
      d && !s.respuestasDe(d.id).has(p.id) && s.modulo.esperaA?.(p.id, d) !== false
    const nadieFalta =
      s.modo === 'en_vivo' && s.fase === 'pregunta' && d && s.jugable(d) && !juegan.some(falta)
    desde = nadieFalta && juegan.length ? Math.min(desde, Date.now()) : Number.POSITIVE_INFINITY
    expect(Date.now()).toBeLessThan(desde + 11_000)
  }
}

const PARTIDAS: [juego: IdModo, modo: ModoSesion][] = [
  ...MODOS.map(({ id }): [IdModo, ModoSesion] => [id, 'en_vivo']),
  ['clasico', 'a_tu_ritmo'],
]
test.each(PARTIDAS)('trescientas cosas al azar en «%s», %s, no rompen la sala', (juego, modo) => {
  const azar = crearAzar(hashTexto(juego))
  const entre = (n: number) => Math.floor(azar() * n)
  const { s, db, entrar, responde } = sala(DIAPOSITIVAS, { juego, modo, comodines: true, grupo: 'Liga' })
  const vistas = new VistasSala(s)
  const vigilar = vigilarCierre(s)
  const alguien = (): ParticipanteVivo | undefined =>
    [...s.participantes.values()][entre(s.participantes.size)]
  const con = (hacer: (p: ParticipanteVivo) => unknown) => () => {
    const p = alguien()
    if (p) hacer(p)
  }
  let llegadas = 0
  const llegar = () => entrar(`p${llegadas++}`, { tiempoExtra: azar() < 0.1 })
  const contesta = (p: ParticipanteVivo) => {
    const tipo = DIAPOSITIVAS[p.ritmo?.indice ?? s.indice]?.tipo
    const posibles: Record<string, unknown> = {
      sondeo: { tipo, opciones: ['a'] },
      deslizador: { tipo, valor: entre(10) },
      pizarra: { tipo, notas: [{ texto: 'Una idea', x: 0.5, y: 0.5, color: 'limon' }] },
      foto: { tipo, imagen: IMAGEN },
      dibujo: { tipo, imagen: IMAGEN },
    }
    responde(p, posibles[tipo ?? ''] ?? azar() < 0.6, 1 + entre(3))
  }
  const contestar = con(contesta)
  /** Responden todos menos una persona, se corta la red de toda la sala, y esa no vuelve. */
  const corte = () => {
    const [, ...gente] = s.participantes.values()
    for (const p of gente) rechazo(() => contesta(p))
    for (const p of s.porSocket.values()) desconectarSocket(s, p.apodo)
    vigilar()
    vi.advanceTimersByTime(entre(20_000))
    for (const p of gente) volver(s, p.token, p.apodo)
    vigilar()
    vi.advanceTimersByTime(11_000)
    vigilar()
  }
  const pasos = [
    llegar,
    contestar,
    contestar,
    contestar,
    contestar,
    con(p => accionModo(s, 'pulsar', p.id, {})),
    con(p => accionModo(s, 'apostar', p.id, { cantidad: 50 })),
    con(p => usarComodin(s, p.id, ['mitad', 'doble', 'congelar'][entre(3)])),
    con(p => desconectarSocket(s, p.apodo)),
    con(p => volver(s, p.token, p.apodo)),
    () => azar() < 0.3 && corte(),
    con(p => azar() < 0.2 && expulsar(s, p.id)),
    () => vi.advanceTimersByTime(entre(8000)),
    () => vi.advanceTimersByTime(entre(8000)),
    con(p => siguienteParticipante(s, p.id)),
    () => (modo === 'en_vivo' || azar() < 0.1) && siguiente(s),
    () => azar() < 0.3 && anterior(s),
    () => azar() < 0.2 && ir(s, entre(DIAPOSITIVAS.length + 1)),
    () => azar() < 0.3 && revelar(s),
    () => ocultarResultados(s, azar() < 0.5),
    () => azar() < 0.2 && borrarResultados(s),
  ]
  for (let i = 0; i < 5; i++) llegar()
  for (let i = 0; i < 300 && !s.cerrada; i++) {
    try {
      pasos[entre(pasos.length)]?.()
    } catch (e) {
      if (!(e instanceof ErrorVupa)) throw e
    }
    comprobar(s, vistas)
    vigilar()
  }
  while (!s.cerrada) terminar(s)

  const guardados = [...db.participantes(s.id)].filter(p => !p.expulsado)
  expect(guardados.map(p => [p.id, p.puntos, p.aciertos, p.insignias])).toEqual(
    [...s.participantes.values()].map(p => [p.id, p.puntos, p.aciertos, p.insignias]),
  )
  expect(db.respuestas(s.id)).toHaveLength([...s.respuestas.values()].reduce((n, r) => n + r.size, 0))
  expect(db.obtenerSesion(s.id)?.estadoJuego?.modo).toBe(juego)
  expect(s.relojes.size).toBe(0)
})
