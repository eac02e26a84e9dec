import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { configLimites, limitadores } from '../aforo/limites'
import type { ParticipanteVivo } from './participante'
import { contenido, quiz, sondeo } from './sala-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red.cerrar())
afterEach(() => {
  for (const l of limitadores) l.vaciar()
})

const PNG = 'data:image/png;base64,iVBORw0KGgo='
const VERDADERO = { tipo: 'verdadero_falso', valor: true }

test('una ronda: cada acuse llega antes que la vista que causa, y al cerrar, una sola despedida', async () => {
  const { presenta, pin, orden, abrirRespuestas, entrar } = await red.presentar([quiz('q')])
  expect(presenta.eventos).toEqual(['presentador:crear', 'presentador:vista'])
  const ana = await entrar('Ana')
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(1))
  await vi.waitFor(() => expect(ana.eventos).toEqual(['participante:unirse', 'participante:vista']))

  await orden('empezar')
  await abrirRespuestas()
  await vi.waitFor(() => expect(ana.vista.fase).toBe('pregunta'))
  ana.llegadas.length = 0
  await ana.pedir('participante:responder', { pin, diapositivaId: 'q', respuesta: VERDADERO })
  await vi.waitFor(() => expect(ana.vista.miResultado?.correcta).toBe(true))
  expect(ana.eventos).toEqual(['participante:responder', 'participante:vista'])

  await orden('terminar')
  await orden('siguiente')
  await vi.waitFor(() => expect(ana.eventos).toContain('participante:fuera'))
  await new Promise(r => setTimeout(r, 20))
  expect(ana.llegadas.filter(([e]) => e === 'participante:fuera')).toEqual([
    ['participante:fuera', { motivo: 'sesion_cerrada' }],
  ])
  expect(ana.eventos.indexOf('participante:fuera')).toBeGreaterThan(ana.eventos.indexOf('participante:vista'))
  expect(ana.vista.fase).toBe('cerrada')
})

test('quién puede pedir qué', async () => {
  const { pin, acuse, presenta, orden, entrar, s } = await red.presentar([sondeo('a'), sondeo('b')])
  const ana = await entrar('Ana')
  const nadie = red.pantalla()
  const noSabe = { ok: false, error: 'pin_no_existe', mensaje: 'No hay ninguna sesión con ese código.' }
  expect(await nadie.pedir('participante:unirse', 'hola')).toEqual(noSabe)
  expect(await nadie.pedir('presentador:siguiente', { pin: Number(pin) })).toEqual(noSabe)
  expect(await nadie.pedir('presentador:siguiente', { pin })).toMatchObject({
    error: 'no_autorizado',
    mensaje: 'Solo quien presenta puede hacer esto.',
  })
  expect(await nadie.pedir('participante:votarPregunta', { pin })).toMatchObject({
    error: 'no_autorizado',
    mensaje: 'No estás en esta sesión.',
  })

  // Con la credencial en la petición se puede mandar, pero no llegan vistas.
  const { tokenPresentador } = acuse as Record<string, unknown>
  expect(await nadie.pedir('presentador:siguiente', { pin, tokenPresentador })).toEqual({ ok: true })
  await vi.waitFor(() => expect(ana.vista.indice).toBe(0))
  expect(nadie.vistas).toEqual([])

  // Sin acuse también se hace, y una orden rechazada refresca las pantallas igualmente.
  presenta.socket.emit('presentador:siguiente', { pin })
  await vi.waitFor(() => expect(s.indice).toBe(1))
  const vistas = ana.vistas.length
  expect(await orden('ir', { indice: 9 })).toMatchObject({ mensaje: 'Esa diapositiva no existe.' })
  await vi.waitFor(() => expect(ana.vistas.length).toBeGreaterThan(vistas))

  await orden('expulsar', { participanteId: ana.id })
  await vi.waitFor(() => expect(ana.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'expulsado' }]))
  expect(await ana.pedir('participante:reaccionar', { pin, reaccion: 'risa' })).toMatchObject({
    error: 'no_autorizado',
  })
})

test('la pantalla y el mando que pulsan a la vez dan un paso; dos pulsaciones en una pantalla, dos', async () => {
  const dibujo: Diapositiva = { ...contenido('d'), tipo: 'dibujo', consigna: '' } as never
  const { pin, orden, entrar, s } = await red.presentar([dibujo, sondeo('a'), sondeo('b'), sondeo('c')], {
    juego: 'dibuja_vota',
  })
  const ana = await entrar('Ana')
  const mando = red.pantalla()
  await mando.pedir('mando:unirse', { pin, tokenMando: s.tokenMando })
  const desde = () => ({ pin, desde: `${s.fase} ${s.indice}` })
  const enElMando = (nombre: string) => mando.pedir(`presentador:${nombre}`, desde())
  await orden('empezar')
  await ana.pide('responder', { diapositivaId: 'd', respuesta: { tipo: 'dibujo', imagen: PNG } })
  expect(s.fase).toBe('resultados')
  s.ultimoPaso.en -= 500
  // Con los premios dados, la sala sigue en la misma fase.
  await orden('siguiente', desde())
  await enElMando('siguiente')
  expect(s.modulo.estadoPublico()).toMatchObject({ etapa: 'podio_dibujo' })
  expect([s.fase, s.indice]).toEqual(['resultados', 0])

  await orden('ir', { indice: 1 })
  await enElMando('siguiente')
  expect(s.indice).toBe(1)
  await orden('siguiente', desde())
  await enElMando('siguiente')
  expect(s.indice).toBe(2)
  await orden('siguiente', desde())
  expect(s.indice).toBe(3)
  await enElMando('anterior')
  expect(s.indice).toBe(3)
  s.ultimoPaso.en -= 500
  await enElMando('anterior')
  expect(s.indice).toBe(2)
})

test('dos personas que a la vez terminan unos deberes los terminan una vez: el podio se queda', async () => {
  const { orden, s } = await red.presentar([quiz('a')], { modo: 'a_tu_ritmo' })
  await orden('empezar')
  const desde = { desde: `${s.fase} ${s.indice}` }
  await Promise.all([orden('terminar', desde), orden('terminar', desde)])
  expect(s.fase).toBe('podio')
  await orden('terminar', { desde: `podio ${s.indice}` })
  expect(s.fase).toBe('cerrada')
})

test('un «siguiente» de más no cierra la pregunta con puntos que se acaba de abrir; revelar, sí', async () => {
  const { orden, abrirRespuestas, s } = await red.presentar([quiz('a'), quiz('b')])
  await orden('empezar')
  await abrirRespuestas()
  await orden('siguiente', { desde: 'pregunta 0' })
  expect(s.fase).toBe('pregunta')
  s.abiertaEn = (s.abiertaEn ?? 0) - 1000
  await orden('siguiente', { desde: 'pregunta 0' })
  expect(s.fase).toBe('resultados')
  await orden('ir', { indice: 1 })
  await abrirRespuestas(1)
  await orden('revelar', { desde: 'pregunta 1' })
  expect(s.fase).toBe('resultados')
})

test('quien va a cerrar la pregunta justo cuando se cierra sola no se salta los resultados', async () => {
  const { orden, abrirRespuestas, entrar, s } = await red.presentar([quiz('a')])
  const ana = await entrar('Ana')
  await orden('empezar')
  await abrirRespuestas()
  await ana.pide('responder', { diapositivaId: 'a', respuesta: VERDADERO })
  await orden('siguiente', { desde: 'resultados 0' })
  expect(s.fase).toBe('resultados')
  s.ultimoPaso.en -= 500
  await orden('siguiente', { desde: 'resultados 0' })
  expect(s.fase).toBe('marcador')
})

test('una respuesta la ven su autora y quien presenta; una reacción, solo quien presenta', async () => {
  const { pin, presenta, orden, entrar } = await red.presentar([sondeo('s')])
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  await orden('empezar')
  await vi.waitFor(() => expect([ana.vista.fase, leo.vista.fase]).toEqual(['pregunta', 'pregunta']))
  leo.llegadas.length = 0
  await ana.pide('responder', { diapositivaId: 's', respuesta: { tipo: 'sondeo', opciones: ['a'] } })
  await vi.waitFor(() => expect([presenta.vista.respondidas, !ana.vista.miRespuesta]).toEqual([1, false]))
  expect(leo.eventos).toEqual([])

  for (const pantalla of [ana, leo, presenta]) pantalla.llegadas.length = 0
  expect(await ana.pedir('participante:reaccionar', { pin, reaccion: 'risa' })).toEqual({ ok: true })
  await vi.waitFor(() =>
    expect(presenta.llegadas).toEqual([['presentador:reaccion', { reaccion: 'risa', apodo: 'Ana' }]]),
  )
  expect([ana.eventos, leo.eventos]).toEqual([['participante:reaccionar'], []])
})

test('una persona no llena el servidor de conexiones: se queda con las últimas', async () => {
  const { pin, entrar, s } = await red.presentar([contenido('c')])
  const ana = await entrar('Ana')
  const cortada = new Promise(resolver => ana.socket.on('disconnect', resolver))
  const { token: tokenParticipante, sockets } = [...s.participantes.values()][0] as ParticipanteVivo
  const otras = Array.from({ length: 20 }, () => red.pantalla())
  for (const otra of otras)
    expect(await otra.pedir('participante:volver', { pin, tokenParticipante })).toEqual({ ok: true })
  expect(await cortada).toBe('transport close')
  expect([sockets.size, otras.every(o => o.socket.connected)]).toEqual([20, true])
})

test('las prisas de un móvil se frenan; las de quien presenta, no', async () => {
  const { pin, presenta } = await red.presentar([contenido('c')])
  const movil = red.pantalla()
  async function prisas(quien: { pedir: typeof movil.pedir }, evento: string) {
    const acuses = []
    // De diez en diez: a la pantalla que manda muchos de golpe se la corta.
    for (let i = 0; i < 10; i++)
      acuses.push(...(await Promise.all(Array.from({ length: 10 }, () => quien.pedir(evento, { pin })))))
    return acuses.map(a => a.ok || a.error)
  }
  const errores = await prisas(movil, 'participante:siguiente')
  expect(errores.slice(0, 40)).toEqual(Array(40).fill('no_autorizado'))
  expect(errores).toContain('demasiado_rapido')
  expect(new Set(await prisas(presenta, 'presentador:bloquear'))).toEqual(new Set([true]))
})

test('si el ordenador atrasa su hora, los móviles siguen pudiendo pedir', async () => {
  const { entrar } = await red.presentar([contenido('c')])
  const ana = await entrar('Ana')
  const reloj = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 3_600_000)
  expect(await ana.pide('reaccionar', { reaccion: 'risa' })).toEqual({ ok: true })
  reloj.mockRestore()
})

test('una sala entera entra desde la misma dirección', async () => {
  const { pin, s } = await red.presentar([contenido('c')])
  configLimites.exentarBucleLocal = false
  await Promise.all(
    Array.from({ length: 330 }, (_, i) =>
      red.pantalla().pedir('participante:unirse', { pin, apodo: `Zorro ${i}` }),
    ),
  )
  configLimites.exentarBucleLocal = true
  expect(s.participantes.size).toBe(330)
})

test('un código viejo, una sala cerrada y un apodo cogido no dejan fuera a quien llega después', async () => {
  const { pin, presenta, s } = await red.presentar([contenido('c')])
  await presenta.pedir('presentador:bloquear', { pin, bloqueada: true })
  configLimites.exentarBucleLocal = false
  const intentar = (datos: object) =>
    Promise.all(
      Array.from({ length: 35 }, () => red.pantalla()).flatMap(p =>
        Array.from({ length: 9 }, () => p.pedir('participante:unirse', datos)),
      ),
    )
  const [vieja, cerrada] = [
    await intentar({ pin: '000000', apodo: 'Ana' }),
    await intentar({ pin, apodo: 'Ana' }),
  ]
  await presenta.pedir('presentador:bloquear', { pin, bloqueada: false })
  s.visitantes.clear()
  const abierta = await red.pantalla().pedir('participante:unirse', { pin, apodo: 'Ana' })
  configLimites.exentarBucleLocal = true
  for (const [acuses, error] of [
    [vieja, 'pin_no_existe'],
    [cerrada, 'sala_bloqueada'],
  ] as const)
    expect(new Set(acuses.map(a => a.ok || a.error))).toEqual(new Set([error]))
  expect(abierta).toMatchObject({ ok: true })
})

test.each([
  ['participante:unirse', 'pin_no_existe'],
  ['participante:volver', 'pin_no_existe'],
  ['participante:entera', 'pin_no_existe'],
  ['participante:responder', 'pin_no_existe'],
  ['presentador:unirse', 'pin_no_existe'],
  ['presentador:siguiente', 'pin_no_existe'],
  ['mando:unirse', 'pin_no_existe'],
  ['presentador:crear', 'no_encontrada'],
])('desde una misma dirección se admite «%s» 300 veces seguidas', async (evento, error) => {
  const veces = 300
  configLimites.exentarBucleLocal = false
  // Diez más, y de cada pantalla diez: a la que manda muchos de golpe se la corta.
  const pantallas = Array.from({ length: veces / 10 + 1 }, () => red.pantalla())
  const intentos = await Promise.all(
    pantallas.flatMap((p, i) => Array.from({ length: 10 }, (_, j) => p.pedir(evento, { pin: `${i}-${j}` }))),
  )
  configLimites.exentarBucleLocal = true
  expect(intentos.filter(a => !a.ok && a.error === error)).toHaveLength(veces)
  expect(intentos.filter(a => !a.ok && a.error === 'demasiado_rapido')).toHaveLength(10)
})

test('quien prueba códigos no cierra la sala a los demás de su colegio', async () => {
  const { pin } = await red.presentar([contenido('c')])
  const { pin: otra, presenta, acuse, entrar, s } = await red.presentar([contenido('c')])
  const luz = await entrar('Luz')
  s.visitantes.clear()
  configLimites.exentarBucleLocal = false
  for (const l of limitadores.filter(({ max }) => max === 300 || max === 600))
    while (l.permitir('127.0.0.1'));
  const probar = async (evento: string, datos: object) => (await red.pantalla().pedir(evento, datos)).error
  for (const evento of ['participante:volver', 'presentador:siguiente', 'mando:unirse'])
    for (const x of ['0', otra]) expect(await probar(evento, { pin: x })).toBe('demasiado_rapido')
  const { tokenPresentador } = acuse as Record<string, unknown>
  const deLaSala = [
    await luz.pide('reaccionar', { reaccion: 'risa' }),
    await presenta.pedir('presentador:entera', { pin: otra }),
    await red.pantalla().pedir('presentador:unirse', { pin: otra, tokenPresentador }),
  ]
  expect(deLaSala.map(a => a.ok)).toEqual([true, true, true])
  const [ana, leo] = [red.pantalla(), red.pantalla()]
  const acuses = [
    await leo.pedir('participante:unirse', { pin: '0', apodo: 'Leo' }),
    await ana.pedir('participante:unirse', { pin, apodo: 'Ana' }),
  ]
  const estados = await Promise.all(
    ['0', pin].map(async x => (await fetch(`${red.direccion}/api/sesiones/${x}`)).status),
  )
  configLimites.exentarBucleLocal = true
  expect(acuses).toMatchObject([{ error: 'demasiado_rapido' }, { ok: true }])
  expect(estados).toEqual([429, 200])
})

test('quien se desconecta de la sala se queda sin conexión: por la misma no vuelve a empezar', async () => {
  const { entrar } = await red.presentar([contenido('c')])
  const { socket } = await entrar('Ana')
  const motivo = new Promise(resolver => socket.on('disconnect', resolver))
  socket.io.engine.write('1')
  expect(await motivo).toBe('transport close')
})

test('una conexión lenta recibe la vista más nueva, no todas las que se perdió', async () => {
  // Lo que cabe en la red ya no se puede recoger: hace falta mucho más.
  const imagen = `data:image/png;base64,${'A'.repeat(250_000)}`
  const { pin, acuse, presenta, entrar, s } = await red.presentar([
    sondeo('a', { imagen }),
    sondeo('b', { imagen }),
  ])
  const lenta = await entrar('Ana')
  presenta.socket.disconnect()
  const mando = red.pantalla()
  const { tokenPresentador } = acuse as Record<string, unknown>
  const orden = (nombre: string, datos: object = {}) =>
    mando.pedir(`presentador:${nombre}`, { pin, tokenPresentador, ...datos })

  const { ws } = lenta.socket.io.engine.transport as unknown as { ws: import('ws').WebSocket }
  ws.pause()
  for (let i = 0; i < 50; i++) await orden('ir', { indice: i % 2 })
  // Lo suyo no se junta con lo demás: si no, quien respondió no sabría que le han borrado la respuesta.
  void lenta.pide('responder', { diapositivaId: 'b', respuesta: { tipo: 'sondeo', opciones: ['a'] } })
  await vi.waitFor(() => expect(s.respuestasDe('b').size).toBe(1))
  await orden('borrarResultados')
  await orden('terminar')
  const vistas = lenta.vistas.length
  ws.resume()
  await vi.waitFor(() => expect(lenta.eventos.at(-1)).toBe('participante:fuera'))
  expect(lenta.vistas.some(v => v.miRespuesta)).toBe(true)
  expect(lenta.vista).toMatchObject({ fase: 'cerrada', miRespuesta: null })
  expect(lenta.vistas.length - vistas).toBeLessThan(40)
})

test('quien pide vistas sin recogerlas no llena la memoria', async () => {
  const imagen = `data:image/png;base64,${'A'.repeat(900_000)}`
  const { orden, entrar } = await red.presentar([sondeo('a', { imagen })])
  const sorda = await entrar('Ana')
  await orden('empezar')
  await vi.waitFor(() => expect(sorda.vista.fase).toBe('pregunta'))
  const { ws } = sorda.socket.io.engine.transport as unknown as { ws: import('ws').WebSocket }
  ws.pause()
  const { conn } = red.io.sockets.sockets.get(sorda.socket.id as string) as unknown as {
    conn: { transport: { socket: import('ws').WebSocket } }
  }
  const esperan = () => conn.transport.socket.bufferedAmount
  const pedir = () => void sorda.pide('entera')
  // Las primeras caben en la red.
  await vi.waitFor(() => {
    pedir()
    expect(esperan()).toBeGreaterThan(0)
  })
  for (let i = 0; i < 20; i++) {
    pedir()
    await new Promise(r => setTimeout(r, 5))
  }
  expect(esperan()).toBeLessThan(2 * imagen.length)
  ws.resume()
})

test.each([
  ['no recoge ninguna contestación, aunque presente,', true, 5],
  ['no hace caso cuando se le frena', false, 0],
])('quien pide sin parar y %s se queda sin conexión', async (_, presenta, tandas) => {
  const { pin, acuse } = await red.presentar([contenido('c')])
  const direccion = `${red.direccion}/socket.io/?EIO=4&transport=polling`
  const { sid } = JSON.parse((await (await fetch(direccion)).text()).slice(1))
  const mandar = async (body: string) =>
    (await fetch(`${direccion}&sid=${sid}`, { method: 'POST', body })).status
  const datos = JSON.stringify(presenta ? { ...acuse, pin } : { pin })
  const muchas = Array.from({ length: 190 }, (_, i) => `42${i}["presentador:bloquear",${datos}]`).join('\x1e')
  expect(await mandar('40')).toBe(200)
  for (let i = 0; i < tandas; i++) expect(await mandar(muchas)).toBe(200)
  await mandar(muchas)
  expect(await mandar('3')).toBe(400)
})

test('un mensaje hecho para que montarlo cueste corta la conexión', async () => {
  const movil = red.pantalla()
  const listas = (cuantas: number) => Array.from({ length: cuantas }, () => [])
  expect(await movil.pedir('participante:siguiente', { listas: listas(900) })).toMatchObject({ ok: false })
  const motivo = new Promise(resolver => movil.socket.on('disconnect', resolver))
  void movil.pedir('participante:siguiente', { listas: listas(1000) })
  expect(await motivo).toBe('transport close')
})

test('quien vuelve a entrar con otro nombre ya no es la persona de antes, que se queda si respondió', async () => {
  const { pin, orden, entrar, s } = await red.presentar([sondeo('s')])
  const movil = await entrar('Ana')
  await movil.pedir('participante:unirse', { pin, apodo: 'Luz' })
  expect([...s.participantes.values()].map(p => p.apodo)).toEqual(['Luz'])
  await orden('empezar')
  await movil.pide('responder', { diapositivaId: 's', respuesta: { tipo: 'sondeo', opciones: ['a'] } })
  const { participanteId } = (await movil.pedir('participante:unirse', { pin, apodo: 'Eva' })) as Record<
    string,
    unknown
  >
  await vi.waitFor(() => expect(movil.vista.yo.id).toBe(participanteId))
  expect([...s.participantes.values()].map(p => p.sockets.size)).toEqual([0, 1])
  movil.socket.disconnect()
  await vi.waitFor(() => expect(s.participantes.get(participanteId as string)?.sockets.size).toBe(0))
})
