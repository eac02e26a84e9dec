import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type IdModo, MODOS } from '#shared/modos'
import type { ModoSesion } from '#shared/sesion'
import { ErrorVupa } from '../errores'
import { partidaAlAzar } from './azar-de-prueba'
import { haAcabado, marcadorEquipos } from './clasificacion'
import { siguiente, terminar } from './flujo'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import { desconectarSocket, volver } from './personas'
import { relatoDe } from './relato-de-prueba'
import { rechazo } from './sala-de-prueba'
import type { Sesion } from './sesion'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/** Lo que tiene que ser cierto tras cada paso, pase lo que pase. */
function comprobar(s: Sesion, vistas: VistasSala) {
  // Un reloj que ya ha sonado aún da unas vueltas.
  vi.advanceTimersByTime(5)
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

/** Con `VUPA_AZAR=1000`, mil partidas de cada modo. */
const SEMILLAS = [...Array(Number(process.env.VUPA_AZAR ?? 1)).keys()]
const PARTIDAS: [juego: IdModo, modo: ModoSesion][] = [
  ...MODOS.map(({ id }): [IdModo, ModoSesion] => [id, 'en_vivo']),
  ['clasico', 'a_tu_ritmo'],
]
type Caso = [juego: IdModo, modo: ModoSesion, semilla: number]
const CASOS: Caso[] = [
  ...PARTIDAS.flatMap(partida => SEMILLAS.map((semilla): Caso => [...partida, semilla])),
  // Se cortan antes del final, con más puntos en un equipo que en otro.
  ['tira_afloja', 'en_vivo', 11],
  ['conquista', 'en_vivo', 20],
]
test.each(CASOS)('«%s», %s (%i): pase lo que pase, todos cuentan lo mismo', async (...caso) => {
  const { s, db, azar, entre, pasos, contesta, echar, juzgarFoto } = partidaAlAzar(...caso)
  const vistas = new VistasSala(s)
  const relato = relatoDe(s, db)
  const vigilar = vigilarCierre(s)
  /** Responden todos menos una persona, se corta la red de toda la sala, y esa no vuelve. */
  const corte = () => {
    const [, ...gente] = s.participantes.values()
    for (const p of gente) rechazo(() => contesta(p))
    for (const p of s.porSocket.values()) {
      desconectarSocket(s, p.apodo)
      vi.advanceTimersByTime(entre(2000))
    }
    vigilar()
    vi.advanceTimersByTime(entre(20_000))
    for (const p of gente) volver(s, p.token, p.apodo)
    vigilar()
    vi.advanceTimersByTime(11_000)
    vigilar()
  }
  const todos = [...pasos, () => azar() < 0.3 && corte()]
  for (let i = 0; i < 300 && !s.cerrada; i++) {
    try {
      todos[entre(todos.length)]?.()
    } catch (e) {
      if (!(e instanceof ErrorVupa)) throw e
    }
    comprobar(s, vistas)
    vigilar()
    relato.recordar()
  }

  // Un informe cede el paso una vez.
  const comparar = () => Promise.all([relato.comparar(), vi.advanceTimersByTimeAsync(1)])
  // También si el ordenador se apaga aquí.
  await comparar()
  if (s.fase !== 'sala' && azar() < 0.7) while (!haAcabado(s)) siguiente(s)
  if (s.fase === 'podio')
    for (const paso of [() => {}, echar, juzgarFoto, juzgarFoto]) {
      rechazo(paso)
      await comparar()
    }
  const cortada = !haAcabado(s) && !s.modulo.terminado()
  while (!s.cerrada) {
    terminar(s)
    relato.recordar()
  }
  await comparar()
  // Hasta que el juego decide, un puesto solo lo comparten los equipos que empatan a puntos.
  const equipos = cortada ? marcadorEquipos(s) : []
  for (const f of equipos) expect(f.puntos).toBe(equipos.find(e => e.posicion === f.posicion)?.puntos)
  echar()
  await comparar()

  const guardados = [...db.participantes(s.id)].filter(p => !p.expulsado)
  expect(guardados.map(p => [p.id, p.puntos, p.aciertos, p.insignias])).toEqual(
    [...s.participantes.values()].map(p => [p.id, p.puntos, p.aciertos, p.insignias]),
  )
  expect(db.respuestas(s.id)).toHaveLength([...s.respuestas.values()].reduce((n, r) => n + r.size, 0))
  expect(db.obtenerSesion(s.id)?.estadoJuego?.modo).toBe(s.opciones.juego)
  expect(s.relojes.size).toBe(0)
})
