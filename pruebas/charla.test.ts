/** Lo que no es un concurso: una charla con público al que se modera, y un ensayo antes de ella. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { VistaPresentador } from '#shared/vistas'
import { DIAPOSITIVAS } from './rondas'
import { abrirServidor, type Servidor } from './servidor'
import { comprobarMovil, comprobarPantalla } from './vista-debida'

/**
 * Walks two sessions from the open room to the closed one, through sockets and without a browser,
 * checking how orders are answered and then what the screens see. In the first, words, notes and
 * questions wait as pending until the presenter lets them through, and both sides of that wait are
 * checked. The second is a rehearsal with an entry form and a poll asked twice to compare answers.
 * A reply does not mean the new view has arrived, so views are polled with esperar. Steps build on
 * the slide left open by the one before.
 */
let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

const BIEN = { ok: true }
const esperar = (comprobar: () => void) => vi.waitFor(comprobar, { interval: 2 })

test('una charla en modo seguro: cada orden contesta lo suyo y nada se ve sin permiso', async () => {
  const elegidas = ['sondeo', 'nube', 'pizarra', 'busqueda', 'preguntas', 'quiz']
  // Looks the slides up one by one to keep the order of elegidas, because indexOf on that list
  // later serves as the slide's index in the session.
  const diapositivas = elegidas.flatMap(id => DIAPOSITIVAS.filter(d => d.id === id))
  const { acuse, pin, presenta, orden, abrirRespuestas, entrar } = await servidor.presentar(diapositivas, {
    comodines: true,
    ajustes: { modoSeguro: true },
  })
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  // The slides answered here have an id equal to their answer type, except the true-or-false one,
  // whose id is quiz.
  const r = (tipo: string, respuesta: object) => ({
    diapositivaId: tipo === 'verdadero_falso' ? 'quiz' : tipo,
    respuesta: { tipo, ...respuesta },
  })
  // Takes a function and not a value, so that each retry reads the newest view.
  const vera = async (comprobar: (v: VistaPresentador) => void) => esperar(() => comprobar(presenta.vista))

  // El mando y otra pantalla, cada uno con su credencial.
  const mando = servidor.pantalla<VistaPresentador>()
  const tokenMando = new URL(presenta.vista.urlMando).searchParams.get('t')
  expect(await mando.pedir('mando:unirse', { pin, tokenMando: 'otro' })).toMatchObject({
    error: 'no_autorizado',
    mensaje: 'Este mando no es válido para esta sesión.',
  })
  expect(await mando.pedir('mando:unirse', { pin, tokenMando })).toEqual(BIEN)
  const { tokenPresentador } = acuse as Record<string, unknown>
  expect(await mando.pedir('presentador:unirse', { pin, tokenPresentador })).toEqual(BIEN)
  expect(await mando.pedir('presentador:bloquear', { pin, bloqueada: true })).toEqual(BIEN)
  await expect(entrar('Eva')).rejects.toThrow('La sala está cerrada a nuevos participantes.')

  expect(await orden('empezar')).toEqual(BIEN)
  expect(await ana.pide('responder', r('sondeo', { opciones: ['a'] }))).toEqual(BIEN)
  for (const nombre of ['ocultarResultados', 'cerrarRespuestas'])
    expect(await orden(nombre, { ocultar: true, cerrar: true, diapositivaId: 'sondeo' })).toEqual(BIEN)
  expect(await leo.pide('responder', r('sondeo', { opciones: ['b'] }))).toMatchObject({
    error: 'respuestas_cerradas',
  })
  await orden('revelar')
  await esperar(() => expect(leo.vista.fase).toBe('resultados'))
  expect(leo.vista).toMatchObject({ resultados: null, resultadosOcultos: true, respuestasCerradas: true })
  // Wiping the results also takes the room back from results to the question and removes Ana's own
  // answer.
  expect(await orden('borrarResultados')).toEqual(BIEN)
  await esperar(() => expect(ana.vista).toMatchObject({ fase: 'pregunta', miRespuesta: null }))

  await orden('siguiente')
  expect(await ana.pide('responder', r('nube', { palabras: ['sol', 'lunas'] }))).toEqual(BIEN)
  await vera(v =>
    expect(v.resultados).toMatchObject({ palabras: [], pendientes: [{ texto: 'sol' }, { texto: 'lunas' }] }),
  )
  const { resultados: nube } = presenta.vista
  for (const { id: textoId } of (nube?.tipo === 'palabras' && nube.pendientes) || [])
    expect(await orden('moderarTexto', { textoId, aprobar: true })).toEqual(BIEN)
  // The order says luna and Sol while the words are lunas and sol, so the match has to bear a
  // plural and a capital. Both words came from Ana, and the merged one counts 1, not 2.
  expect(await orden('fusionarPalabras', { diapositivaId: 'nube', de: 'luna', en: 'Sol' })).toEqual(BIEN)
  await vera(v => expect(v.resultados).toEqual({ tipo: 'palabras', palabras: [{ texto: 'sol', veces: 1 }] }))

  await orden('siguiente')
  expect(await ana.pide('responder', r('pizarra', { notas: [{ texto: 'Hola', x: 0, y: 0 }] }))).toEqual(BIEN)
  await vera(v => expect(v.resultados).toMatchObject({ notas: [], pendientes: [{ texto: 'Hola' }] }))
  const { resultados: notas } = presenta.vista
  const notaId = notas?.tipo === 'notas' && notas.pendientes?.[0]?.id
  expect(await orden('moderarTexto', { textoId: notaId, aprobar: true })).toEqual(BIEN)
  const grupo = (await orden('grupoNotas', { nombre: 'Saludos', x: 1 })) as Record<string, unknown>
  expect(grupo).toEqual({ ok: true, grupoId: expect.any(String) })
  // The x of 2 ends up as 1 in the view below, so positions are held at the edge; the group,
  // created without y, shows up at 0.5.
  expect(await orden('moverNota', { notaId, x: 2, y: 0.5, grupoId: grupo.grupoId })).toEqual(BIEN)
  await esperar(() =>
    expect(ana.vista.resultados).toMatchObject({
      notas: [{ id: notaId, texto: 'Hola', x: 1, y: 0.5, mia: true, grupoId: grupo.grupoId }],
      grupos: [{ id: grupo.grupoId, nombre: 'Saludos', x: 1, y: 0.5 }],
    }),
  )

  // Jumps by index because the hunt sits in between: siguiente would land on index 3, and
  // preguntas is 4.
  await orden('ir', { indice: elegidas.indexOf('preguntas') })
  // The double space comes out as one, and an anonymous question hides the nickname even from the
  // presenter.
  expect(await ana.pide('preguntar', { texto: '¿Y  ahora?', anonima: true })).toEqual(BIEN)
  await vera(v => expect(v.preguntas).toMatchObject([{ texto: '¿Y ahora?', apodo: null, pendiente: true }]))
  expect(leo.vista.preguntas).toEqual([])
  const preguntaId = presenta.vista.preguntas[0]?.id
  // Highlighting a pending question also lets it through: Leo, who saw none before, can now vote
  // for it.
  expect(await orden('moderarPregunta', { preguntaId, estado: 'destacada' })).toEqual(BIEN)
  expect(await leo.pide('votarPregunta', { preguntaId })).toEqual(BIEN)
  await esperar(() => expect(leo.vista.preguntas).toMatchObject([{ votos: 1, votadaPorMi: true }]))
  expect(await leo.pide('reaccionar', { reaccion: 'fuego' })).toEqual(BIEN)
  await esperar(() =>
    expect(mando.llegadas).toContainEqual([
      'presentador:reaccion',
      { reaccion: 'fuego', apodo: leo.vista.yo.apodo },
    ]),
  )

  await orden('siguiente')
  await abrirRespuestas(elegidas.indexOf('quiz'))
  expect(await leo.pide('comodin', { comodin: 'congelar' })).toEqual(BIEN)
  expect(await leo.pide('comodin', { comodin: 'doble' })).toMatchObject({
    mensaje: 'Solo un comodín por pregunta.',
  })
  expect(await ana.pide('responder', r('verdadero_falso', { valor: true }))).toEqual(BIEN)
  // Leo has not answered, so the question is still open. Expelling him leaves nobody to wait for,
  // and it passes to results with no revelar order.
  expect(await orden('expulsar', { participanteId: leo.id })).toEqual(BIEN)
  await esperar(() => expect(leo.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'expulsado' }]))
  await esperar(() =>
    expect(ana.vista).toMatchObject({ fase: 'resultados', miResultado: { correcta: true } }),
  )
  expect(await orden('anterior')).toEqual(BIEN)
  expect(await orden('terminar')).toEqual(BIEN)
  expect(await ana.pide('volver', { tokenParticipante: ana.token })).toMatchObject({
    error: 'sesion_cerrada',
  })
})

test('un ensayo en ambiente Pro, con formulario y una pregunta repetida; cerrado, aún se puede mirar', async () => {
  const [sondeo] = DIAPOSITIVAS.filter(d => d.id === 'sondeo')
  if (!sondeo) throw new Error('Falta el sondeo')
  const diapositivas = [sondeo, { ...sondeo, id: 'otra vez', vinculadaA: 'sondeo' }]
  const empresa = { id: 'empresa', etiqueta: 'Empresa', tipo: 'texto' as const, obligatorio: true }
  const { acuse, pin, presenta, orden, entrar } = await servidor.presentar(diapositivas, {
    ensayo: true,
    grupo: 'Nadie',
    ajustes: { ambiente: 'pro', camposEntrada: [empresa], idiomas: ['en', 'es'] },
  })
  const info = await (await fetch(`${servidor.base}/api/sesiones/${pin}`)).json()
  expect(info).toMatchObject({ pin, fase: 'sala', ambiente: 'pro', idiomas: ['en', 'es'], ensayo: true })
  await expect(entrar('Ana')).rejects.toThrow('«Empresa»: este campo es obligatorio.')
  // entrar sends no form data, so the required field turns it away. Ana joins by hand instead, and
  // her company is kept without the outer spaces.
  const ana = servidor.pantalla()
  const datos = { empresa: ' ACME ' }
  expect(
    await ana.pedir('participante:unirse', { pin, apodo: 'Ana', datos, tiempoExtra: true }),
  ).toMatchObject(BIEN)

  for (const [i, d] of diapositivas.entries()) {
    // Quien presenta y quien le ayuda pasan a la vez: se pasa una.
    const desde = i ? `pregunta ${i - 1}` : 'sala -1'
    // desde names the state the order was given from: «sala -1», then «pregunta 0». The second
    // order of the pair speaks of a state already left, so it must not move anything; if both
    // counted, the first poll would be passed over and the answer below refused.
    await Promise.all([orden('siguiente', { desde }), orden('siguiente', { desde })])
    const respuesta = { tipo: 'sondeo', opciones: [d === sondeo ? 'a' : 'b'] }
    expect(await ana.pedir('participante:responder', { pin, diapositivaId: d.id, respuesta })).toEqual(BIEN)
  }
  await orden('revelar')
  const conteo = (a: number, b: number) => ({ tipo: 'conteo', conteo: { a, b } })
  // Ana chose a the first time and b the second, so the counts swap between antes and despues.
  await esperar(() =>
    expect(presenta.vista.comparacion).toEqual({
      diapositivaAntes: 'sondeo',
      antes: conteo(1, 0),
      despues: conteo(0, 1),
    }),
  )
  // The session was opened with a grupo, but in a rehearsal the view shows null for it.
  expect(presenta.vista).toMatchObject({
    ensayo: true,
    grupo: null,
    participantes: [{ datos: { empresa: 'ACME' } }],
  })
  expect(ana.vista).toMatchObject({
    ensayo: true,
    ambiente: 'pro',
    yo: { tiempoExtra: true, posicion: null },
  })

  // No slide follows the repeated poll, so this closes the session. A screen that joins afterwards
  // still gets the final state, with its 2 answers, but going back is refused.
  await orden('siguiente')
  const { tokenPresentador } = acuse as Record<string, unknown>
  const otra = servidor.pantalla<VistaPresentador>()
  expect(await otra.pedir('presentador:unirse', { pin, tokenPresentador })).toEqual(BIEN)
  await esperar(() => expect(otra.vista).toMatchObject({ fase: 'cerrada', respuestasTotales: 2 }))
  expect(await orden('anterior')).toMatchObject({ error: 'sesion_cerrada' })
  ana.vistas.forEach(comprobarMovil)
  presenta.vistas.forEach(comprobarPantalla)
})
