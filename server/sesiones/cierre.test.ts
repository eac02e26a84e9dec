/*
 * Takes rooms from the start to the podium and the closing, and compares what stays in memory with
 * what reaches the database, the league and the reports. Time is simulated, so deadlines, retries
 * and the podium's secret move only when a test advances the clock. Several tests make the disk
 * fail: the room must carry on, tell whoever closes it, and save what it owes later. The last ones
 * look at moving between slides and at when phones learn who has won.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { informePersonalDesdeDb } from '../informes/personal'
import { informeSesion } from '../informes/sesion'
import { idDibujo } from '../reglas/resultados/anonimos'
import { destruir } from './cierre'
import { anterior, empezar, ir, revelar, siguiente, terminar } from './flujo'
import { accionModo } from './juego'
import { moderarTexto, pendientesDe } from './moderacion'
import { VistasSala } from './pantallas/vistas-sala'
import { expulsar } from './personas'
import { contenido, quiz, sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

const dibujo: Diapositiva = { id: 'd', titulo: '', tiempo: null, puntos: 0, tipo: 'dibujo', consigna: '' }
const IMAGEN = 'data:image/png;base64,iVBORw0KGgo='
/**
 * Advances one step at a time, so a test need not know how many phases lie between. The phase
 * asked for must still be ahead.
 */
const pasarHasta = (s: Sesion, fase: Sesion['fase']) => {
  while (s.fase !== fase) siguiente(s)
}

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  // Also undoes the spies on the console, the database and the clock, so a failure staged in one
  // test does not reach the next.
  vi.restoreAllMocks()
})

test('de la sala al podio y al cierre, con todo guardado', () => {
  const alCerrar = vi.fn()
  const { s, db, entrar, responde } = sala([contenido('c'), quiz('1'), sondeo('s'), quiz('2')], {
    grupo: '3.º B',
    alCerrar,
  })
  const [ana, luz, paz] = [entrar('Ana'), entrar('Luz'), entrar('Paz')]
  empezar(s)
  siguiente(s)
  // The first press brings the quiz on screen and this one opens it for answers.
  siguiente(s)
  responde(ana, true)
  responde(luz, true)
  responde(paz, false)
  // Nobody pressed anything: the third answer was the last one awaited, and it closed the
  // question.
  expect(s.fase).toBe('resultados')
  siguiente(s)
  expect(s.fase).toBe('marcador')
  // Jumps over the poll, which never opens and is therefore saved below as not played.
  ir(s, 3)
  siguiente(s)
  responde(ana, true)
  responde(luz, true)
  pasarHasta(s, 'podio')
  // On the podium the index stays on the last slide, although no slide is on screen any more.
  expect([s.indice, s.diapositiva, s.abiertaEn]).toEqual([3, null, null])
  expect([...db.participantes(s.id)][0]?.insignias).toEqual(['rayo', 'pleno'])
  // Volver del podio y acabar otra vez no da nada de nuevo.
  anterior(s)
  expect([s.indice, s.fase]).toEqual([3, 'resultados'])
  pasarHasta(s, 'cerrada')
  expect(ana.insignias).toEqual(['rayo', 'pleno'])
  expect(alCerrar).toHaveBeenCalledExactlyOnceWith(s)

  expect(db.obtenerSesion(s.id)).toMatchObject({ estadoJuego: { modo: 'clasico' } })
  expect(db.obtenerSesion(s.id)?.terminadaEn).not.toBeNull()
  // Two right answers out of three give 66.7. The last quiz gives 100 with two of two: Paz did not
  // answer, and that does not lower the rate.
  expect([...db.resultadosFinales(s.id)]).toMatchObject([
    { diapositivaId: '1', respuestas: 3, acierto: 66.7, resultados: { tipo: 'conteo', correctas: ['v'] } },
    { diapositivaId: 's', respuestas: 0, acierto: null, resultados: { tipo: 'ninguno', noJugada: true } },
    { diapositivaId: '2', respuestas: 2, acierto: 100 },
  ])
  // Ana and Luz got both questions right and both count as winners; the league does not force a
  // single one.
  expect(db.aportadoALiga(s.id)).toMatchObject([
    { apodo: 'Ana', ganador: 1, insignias: ['rayo', 'pleno'] },
    { apodo: 'Luz', ganador: 1, insignias: ['pleno'] },
    { apodo: 'Paz', ganador: 0 },
  ])
})

test('sin puntos no hay podio ni liga; los dibujos guardados dejan la memoria', () => {
  const { s, db, entrar, responde } = sala([dibujo], { grupo: 'Arte' })
  const ana = entrar('Ana')
  empezar(s)
  responde(ana, { tipo: 'dibujo', imagen: IMAGEN })
  // With nothing that gives points, one press goes from the only slide straight to the closing.
  siguiente(s)
  expect(s.fase).toBe('cerrada')
  expect(db.aportadoALiga(s.id)).toEqual([])
  expect([...db.resultadosFinales(s.id)]).toEqual([])
  expect(db.respuestas(s.id)).toMatchObject([{ respuesta: { imagen: IMAGEN } }])
  expect(s.respuestasDe('d').get(ana.id)?.respuesta).toEqual({ tipo: 'dibujo', imagen: '' })
  // Expelling still works after the closing: the person's row stays in the database, marked as
  // expelled.
  expulsar(s, ana.id)
  expect([...db.participantes(s.id)]).toMatchObject([{ expulsado: true }])
})

test('los dibujos de una partida se guardan una vez, y sus votos aparte: el informe los tiene todos', async () => {
  const { s, db, entrar, responde } = sala([dibujo], { juego: 'dibuja_vota' })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  // Luz draws first, so hers is number 1 and Ana's is number 2.
  for (const p of [luz, ana]) responde(p, { tipo: 'dibujo', imagen: IMAGEN })
  // The id is worked out from the slide and the author. Luz votes for Ana, hence the single vote
  // on number 2 in the report.
  accionModo(s, 'votarDibujo', luz.id, { dibujoId: idDibujo('d', ana.id) })
  pasarHasta(s, 'cerrada')
  expect(db.obtenerSesion(s.id)?.estadoJuego).toMatchObject({
    dibujos: [
      { autor: luz.id, imagen: '' },
      { autor: ana.id, imagen: '' },
    ],
  })
  // A report yields once through a timer; with the simulated clock stopped, the await would never
  // finish.
  vi.useRealTimers()
  expect((await informeSesion(db, s.id))?.diapositivas[0]?.resultados).toMatchObject({
    dibujos: [
      { numero: 1, votos: 0, imagen: IMAGEN },
      { numero: 2, votos: 1, imagen: IMAGEN },
    ],
  })
  expect(informePersonalDesdeDb(db, s.id, ana.id)?.preguntas[0]?.puntos).toBe(ana.puntos)
})

test('la liga guarda el podio del modo de juego, también si se termina antes de llegar a él', () => {
  // The second question is worth only 100 points, so missing it cannot undo the lead Ana takes in
  // the first.
  const { s, db, entrar, responde } = sala([quiz('1'), quiz('2', { puntos: 100 })], {
    juego: 'supervivencia',
    grupo: 'Liga',
  })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  siguiente(s)
  responde(ana, true)
  // Luz answers 19 seconds later and earns less for the same right answer.
  vi.advanceTimersByTime(19_000)
  responde(luz, true)
  ir(s, 1)
  siguiente(s)
  responde(ana, false)
  responde(luz, true)
  expect(ana.puntos).toBeGreaterThan(luz.puntos)
  terminar(s)
  // Ana has more points but failed a question, and in supervivencia that weighs more: the victory
  // is Luz's, even though the room ended before the podium.
  const victorias = db.aportadoALiga(s.id).map(f => [f.apodo, f.ganador])
  expect(Object.fromEntries(victorias)).toEqual({ Ana: 0, Luz: 1 })
})

// The first case has a huge text and a clock that stands still; the second has three letters, but
// each look at the clock adds 30 ms.
test.each([
  ['pesan', 3_000_000, 0],
  ['tardan', 3, 30],
])(
  'los resultados que %s demasiado para guardarlos de golpe los cuenta el informe',
  async (_, letras, ms) => {
    // The cast lets through a slide that TypeScript would not accept as written.
    const abierta: Diapositiva = { ...contenido('a'), tipo: 'abierta', maxCaracteres: 500, muro: {} } as never
    const { s, db, entrar, responde } = sala([abierta, sondeo('s')])
    const ana = entrar('Ana')
    empezar(s)
    responde(ana, { tipo: 'abierta', texto: 'a'.repeat(500) })
    const viva = s.respuestasDe('a').get(ana.id)
    // Replaces the answer only in memory, once the 500 letters are saved. The report below shows
    // those 500 in both cases, which proves that it counts from the database.
    if (viva) viva.respuesta = { tipo: 'abierta', texto: 'a'.repeat(letras) }
    let reloj = 0
    // Each reading moves the clock forward by ms, so the time spent depends on how often it is
    // read and not on the machine.
    vi.spyOn(performance, 'now').mockImplementation(() => (reloj += ms))
    terminar(s)
    vi.restoreAllMocks()
    expect([...db.resultadosFinales(s.id)]).toEqual([])
    vi.useRealTimers()
    expect((await informeSesion(db, s.id))?.diapositivas).toMatchObject([
      { respuestas: 1, resultados: { textos: [{ texto: 'a'.repeat(500) }] } },
      { noJugada: true },
    ])
  },
)

test('si el plazo llega con textos por aprobar, quien presentó los encuentra en su informe', async () => {
  const abierta: Diapositiva = { ...contenido('a'), tipo: 'abierta', maxCaracteres: 99 }
  const plazo = Date.now() + 60_000
  const { s, db, entrar, responde } = sala([abierta], {
    modo: 'a_tu_ritmo',
    plazo,
    ajustes: { modoSeguro: true },
  })
  const gente = ['Ana', 'Luz', 'Paz'].map(apodo => entrar(apodo))
  empezar(s)
  for (const [i, p] of gente.entries()) responde(p, { tipo: 'abierta', texto: `Idea ${i}` })
  // The first text is approved, the second rejected and the third left waiting.
  for (const [i, { id }] of pendientesDe(s, abierta).entries()) if (i < 2) moderarTexto(s, id, i === 0)
  // Nobody closes the room: reaching the deadline does.
  vi.advanceTimersByTime(60_000)
  expect(s.cerrada).toBe(true)
  vi.useRealTimers()
  const textos = async (soloAprobado: boolean) => {
    const [d] = (await informeSesion(db, s.id, soloAprobado))?.diapositivas ?? []
    return d?.resultados.tipo === 'textos' && d.resultados.textos.map(t => t.texto)
  }
  // The presenter's report keeps the approved text and the waiting one; the approved-only report
  // drops the waiting one too. The rejected text is in neither.
  expect([await textos(false), await textos(true)]).toEqual([['Idea 0', 'Idea 2'], ['Idea 0']])
})

test('un ensayo se juega igual y no deja rastro', () => {
  // The room gets no database, but the helper still returns one, which must end with an empty
  // history.
  const { s, db, entrar, responde } = sala([quiz('1')], { db: null, ensayo: true })
  const ana = entrar('Ana')
  empezar(s)
  siguiente(s)
  responde(ana, true)
  pasarHasta(s, 'cerrada')
  expect(ana.aciertos).toBe(1)
  expect(s.info().ensayo).toBe(true)
  expect([...db.historial()]).toEqual([])
})

// The same debt is settled in two ways: by a retry within ten seconds or by destruir, which cannot
// wait for it.
test.each<[string, (s: Sesion) => void]>([
  ['en cuanto se puede', () => void vi.advanceTimersByTime(10_000)],
  ['si se apaga antes', destruir],
])('si el disco falla, la sala sigue, y lo que debe se guarda %s', (_, luego) => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const alCerrar = vi.fn()
  const { s, db, avisos, entrar, responde } = sala([quiz('1'), quiz('2')], { alCerrar })
  const ana = entrar('Ana')
  entrar('Luz')
  empezar(s)
  siguiente(s)
  responde(ana, true)
  // From here on transactions fail, but Ana's answer is already saved, still without its points.
  const lleno = vi.spyOn(db, 'tx').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  // Luz has not answered, so it is the clock that closes the question.
  vi.advanceTimersByTime(21_000)
  expect([s.fase, ana.aciertos]).toEqual(['resultados', 1])
  // Memory already counts the right answer while the database still says 0: those points are owed.
  expect(db.respuestas(s.id)[0]?.puntos).toBe(0)
  expect(consola.mock.calls[0]?.[0]).toContain('[Velmot]')
  pasarHasta(s, 'podio')
  // The error only warns that saving is pending. The room is closed all the same, alCerrar has
  // been called, and a second attempt gets a different message.
  expect(() => terminar(s)).toThrow('aún no está guardado')
  expect(s.fase).toBe('cerrada')
  expect(alCerrar).toHaveBeenCalledOnce()
  expect(() => terminar(s)).toThrow('Esta sesión ya ha terminado.')

  lleno.mockRestore()
  const avisados = avisos.length
  luego(s)
  expect(s.debidas.size).toBe(0)
  // Settling the debt sends nothing to the people in the room.
  expect(avisos.length).toBe(avisados)
  expect(db.respuestas(s.id)[0]?.puntos).toBe(ana.puntos)
  // The second question was never answered, so it is saved with no answers and a rate of 0.
  expect([...db.resultadosFinales(s.id)]).toMatchObject([{ acierto: 100 }, { respuestas: 0, acierto: 0 }])
  // No retry may be left scheduled, or it would act on a room that is gone.
  expect(s.relojes.size).toBe(0)
})

test('una respuesta guardada no se queda en blanco si sus puntos se deben al cerrar', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const base = { id: 'e', titulo: '', tiempo: null, puntos: 1000 }
  const { s, db, entrar, responde, guardada } = sala(
    [{ ...base, tipo: 'escribe', aceptadas: ['la luna'], maxCaracteres: 20 }],
    { modo: 'a_tu_ritmo' },
  )
  const ana = entrar('Ana')
  empezar(s)
  // Only the points fail to be saved; the answer itself follows another path.
  const fallo = vi.spyOn(db, 'puntuarParticipante').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  responde(ana, { tipo: 'escribe', texto: 'la luna' })
  expect(() => terminar(s, true)).toThrow('aún no está guardado')
  fallo.mockRestore()
  vi.advanceTimersByTime(10_000)
  destruir(s)
  expect(s.debidas.size).toBe(0)
  // The late write brings the points and must respect the text that was already stored.
  expect(guardada(ana)).toMatchObject({ respuesta: { texto: 'la luna' }, puntos: ana.puntos })
})

test('a quien se echa con la sala ya cerrada no lo nombra nada de lo guardado', async () => {
  const base = { id: 'p', titulo: '', tiempo: null, puntos: 0, zonas: [], maxNotas: 3, votosPorPersona: 0 }
  const { s, db, entrar, responde } = sala([{ ...base, tipo: 'pizarra', plantilla: 'libre' }, quiz('1')], {
    grupo: 'Liga',
  })
  const gente = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  // Each note carries its author's nickname, so the search below detects both a forgotten name and
  // a forgotten note.
  for (const p of gente) responde(p, { tipo: 'pizarra', notas: [{ texto: `Soy ${p.apodo}`, x: 0, y: 0 }] })
  terminar(s)
  expulsar(s, gente[0]?.id ?? '')
  vi.useRealTimers()
  // Turning the report and the league into one text finds the name at whatever depth it might
  // remain.
  const guardado = JSON.stringify([await informeSesion(db, s.id), db.aportadoALiga(s.id)])
  expect(guardado).toContain('Soy Luz')
  expect(guardado).not.toContain('Ana')
})

test('quien cierra la sala con «siguiente» también sabe si no se ha guardado', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { s, db } = sala([sondeo('s')])
  empezar(s)
  // Only the final write fails, and siguiente on the last slide must pass that error on just as
  // terminar does.
  vi.spyOn(db, 'terminarSesion').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  expect(() => siguiente(s)).toThrow('aún no está guardado')
  expect(s.fase).toBe('cerrada')
})

test('revelar enseña una encuesta que «siguiente» se salta, y `ir` solo va a donde hay algo', () => {
  const { s } = sala([sondeo('a'), sondeo('b')])
  expect(() => anterior(s)).toThrow('Aún no ha empezado.')
  empezar(s)
  expect(() => empezar(s)).toThrow('La sesión ya ha empezado.')
  expect(() => anterior(s)).toThrow('Ya estás en la primera diapositiva.')
  revelar(s)
  expect(s.fase).toBe('resultados')
  // From results already shown, one press goes to the next poll, which opens directly for answers.
  siguiente(s)
  expect([s.indice, s.fase]).toEqual([1, 'pregunta'])
  // Rejected in turn: a fraction, a negative, the index just past the last of the two slides, and
  // a number written as text.
  for (const i of [1.5, -1, 2, '0']) expect(() => ir(s, i)).toThrow('Esa diapositiva no existe.')
  ir(s, 0)
  // Going back to a poll that was already revealed opens it again.
  expect(s.fase).toBe('pregunta')
})

// The last figure is how many milliseconds the phones wait. In clasico with the pro setting it is
// 0: the winner shows at once.
test.each([
  ['fiesta', 'clasico', 5750],
  ['pro', 'clasico', 0],
  // La última pregunta acaba la partida: antes se ve la jugada en el tablero.
  ['fiesta', 'carrera', 7250],
  ['pro', 'carrera', 1700],
] as const)('en %s y %s, los móviles no saben quién gana hasta que lo dice la pantalla grande', (...caso) => {
  const [ambiente, juego, ms] = caso
  const { s, entrar, responde } = sala([quiz('1')], {
    juego,
    ajustes: { ambiente, marcadorEntrePreguntas: juego === 'clasico' },
  })
  const ana = entrar('Ana')
  empezar(s)
  siguiente(s)
  responde(ana, true)
  pasarHasta(s, 'podio')
  const vistas = new VistasSala(s)
  // Views are kept between readings, so they are refreshed before looking for the name.
  const alMovil = () => {
    vistas.avisar()
    vistas.renovar()
    return JSON.stringify(vistas.movil(ana).comun.vista).includes('Ana')
  }
  // Checks the exact edge: with 5750, the name is still missing at 5749 and appears one
  // millisecond later.
  if (ms) {
    vi.advanceTimersByTime(ms - 1)
    expect(alMovil()).toBe(false)
    vi.advanceTimersByTime(1)
  }
  expect(alMovil()).toBe(true)
  expect(vistas.movilEntero(ana).podio).toHaveLength(1)
})

test('al cerrar la sala ya no es un secreto quién ha ganado', () => {
  const { s, entrar, responde, ve } = sala([quiz('1')])
  const ana = entrar('Ana')
  empezar(s)
  siguiente(s)
  responde(ana, true)
  pasarHasta(s, 'podio')
  // The clock has not moved since the podium came up, so the phone still lacks the steps; closing
  // delivers them without waiting.
  expect(ve(ana).escalones).toBeUndefined()
  siguiente(s)
  expect(ve(ana).escalones).toHaveLength(1)
})

test('si los equipos acaban iguales no hay ningún secreto que esperar', () => {
  const { s, entrar, responde } = sala([quiz('1')], { juego: 'tira_afloja' })
  const gente = [entrar('Ana'), entrar('Leo')]
  empezar(s)
  siguiente(s)
  // Both answer correctly with the clock still, so neither side gains an advantage.
  for (const p of gente) responde(p, true)
  pasarHasta(s, 'marcador')
  siguiente(s)
  expect([s.fase, s.podioEnSecreto]).toEqual(['podio', false])
})
