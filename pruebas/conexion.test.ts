/** La conexión de nuestras páginas contra un servidor de verdad, que se va y vuelve. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { emitir, socketCompartido } from '@/components/comun/socket'
import { contenido } from '../server/sesiones/sala-de-prueba'
import { abrirServidor } from '../server/sesiones/servidor-de-prueba'

let red: Awaited<ReturnType<typeof abrirServidor>>
// The server's address becomes the global location before any test asks for the socket, so page
// code that reads location finds this server.
beforeAll(async () => {
  red = await abrirServidor()
  vi.stubGlobal('location', new URL(red.direccion))
})
afterAll(async () => {
  socketCompartido().disconnect()
  // The question mark covers a start that failed before red was assigned.
  await red?.cerrar()
})

test('lo pedido sin conexión sale al volver, detrás de quien vuelve a entrar en la sala', async () => {
  const { pin } = await red.presentar([contenido('c')])
  const socket = socketCompartido()
  expect(socketCompartido()).toBe(socket)
  const entrada = await emitir('participante:unirse', { pin, apodo: 'Ana' })
  if (!entrada.ok) throw new Error(entrada.mensaje)
  const { tokenParticipante } = entrada
  // This listener stays on the shared socket, so later reconnections in this file also go back to
  // Ana's seat.
  socket.on('connect', () => void emitir('participante:volver', { pin, tokenParticipante }))

  socket.disconnect()
  // Asked for while disconnected, so it has to wait for connect. It can only be accepted once
  // participante:volver has put Ana back in the room.
  const reaccion = emitir('participante:reaccionar', { pin, reaccion: 'risa' })
  socket.connect()
  expect(await reaccion).toEqual({ ok: true })
  expect(await emitir('participante:reaccionar', { pin, reaccion: 'risa' })).toMatchObject({
    ok: false,
    error: 'fuera_de_tiempo',
  })
})

// Nobody joins here: the test relies on the seat that the previous one left on the shared socket.
test('si los dos relojes de un aparato se separan, pide otra vez la vista entera', async () => {
  const socket = socketCompartido()
  const vista = new Promise(resolver => socket.once('participante:entera', resolver))
  // Date.now stays fixed five seconds ahead while the other clock runs on. The listener above is
  // already waiting, so the new view can't arrive unheard.
  const reloj = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000)
  expect(await vista).toMatchObject({ comun: { fase: 'sala' } })
  reloj.mockRestore()
})

test('sin contestación a tiempo lo dice, y lo que no salió ya no sale', async () => {
  const socket = socketCompartido()
  socket.disconnect()
  expect(await emitir('presentador:siguiente', { pin: '0' }, 20)).toMatchObject({
    ok: false,
    sinConexion: true,
  })
  const salida = vi.fn()
  // Listening starts before connect, so anything queued that went out on reconnection would be
  // recorded.
  socket.onAnyOutgoing(salida)
  socket.connect()
  await vi.waitFor(() => expect(socket.connected).toBe(true))
  // The answer to this second order also serves as a marker: by then, an order kept from before
  // would already have left.
  expect(await emitir('presentador:anterior', { pin: '0' })).toMatchObject({ error: 'pin_no_existe' })
  expect(salida.mock.calls.map(([evento]) => evento)).not.toContain('presentador:siguiente')
})

test('tras un corte, lo repetible sin contestar sale de nuevo y cuenta una vez; lo demás se da por perdido', async () => {
  const { pin, s } = await red.presentar([contenido('c')])
  const socket = socketCompartido()
  const datos = { pin, apodo: 'Leo', intento: 'uno-que-nadie-acierta' }
  const UN_DIA = 86_400_000
  // With a day to wait, neither request can end by timeout; the cut has to settle both. The final
  // true marks the one that may be sent again.
  const entrada = emitir('participante:unirse', datos, UN_DIA, true)
  const orden = emitir('presentador:siguiente', { pin }, UN_DIA)
  socket.io.engine.close()
  expect(await orden).toMatchObject({ sinConexion: true })
  expect(await entrada).toMatchObject({ ok: true })
  expect([...s.participantes.values()].map(p => p.apodo)).toEqual(['Leo'])
  // The socket is shared, so a listener left behind by each request would pile up.
  expect(socket.listeners('disconnect')).toEqual([])
})

test('una conexión muerta que nadie ha cerrado se da por perdida en segundos', async () => {
  // The connection is opened again under the fake clock, because timers already set would still
  // follow the real one.
  const socket = socketCompartido().disconnect()
  // También los del servidor, que está en este proceso: no pueden pararse.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  try {
    const latido = new Promise<void>(resolver => socket.io.once('ping', resolver))
    socket.connect()
    await latido
    const { ws } = socket.io.engine.transport as unknown as { ws: WebSocket }
    // The socket stays open but nothing more is heard from it, like a network that died without a
    // close.
    ws.onmessage = null
    await vi.advanceTimersByTimeAsync(12_000)
    expect(socket.connected).toBe(false)
  } finally {
    vi.useRealTimers()
  }
})
