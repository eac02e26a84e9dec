/** Lo que un móvil puede llegar a mandar, sea lo que sea, no tira el servidor ni estropea la sala de nadie. */
import { once } from 'node:events'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

/** Una conexión sin la biblioteca de Socket.IO, ya presentada, que escribe lo que quiere. */
async function conexionCruda() {
  const ws = new WebSocket(`${servidor.base.replace('http', 'ws')}/socket.io/?EIO=4&transport=websocket`)
  await once(ws, 'message')
  ws.send('40')
  expect(String(await once(ws, 'message'))).toContain('40{"sid"')
  return ws
}

const hondo = (abre: string, cierra: string, n = 100_000) => abre.repeat(n) + cierra.repeat(n)
test.each([
  ['un número por nombre', '421[5,{}]'],
  ['un evento reservado', '421["disconnect"]'],
  ['el evento «error»', '421["error",{"a":1}]'],
  ['un evento de todo objeto', '421["__proto__",{}]', '421["constructor"]', '421["toString"]'],
  ['nada dentro', '421[]', '42', '4', ''],
  ['sin datos', '421["participante:unirse"]', '422["participante:unirse",null]'],
  ['otra sala de Socket.IO', '40/otra,{}', '42/otra,1["participante:unirse",{}]'],
  ['entrar dos veces', '40', '40{"cambios":1}'],
  ['salir y volver sin parar', ...Array.from({ length: 50 }, () => ['41', '40']).flat()],
  ['un acuse que nadie espera', '431[{}]', '43999999999999999999999[{}]'],
  ['un número de acuse imposible', '4299999999999999999999999["participante:volver",{}]', '421e5["a"]'],
  ['anidado cien mil veces', `421["participante:responder",${hondo('[', ']')}]`],
  ['con cien mil registros uno dentro de otro', `421["participante:unirse",${hondo('{"a":', '}')}]`],
  ['adjuntos que no llegan', '4599-1["participante:responder",{"_placeholder":true,"num":0}]'],
  ['un adjunto que no toca', Buffer.from('hola')],
  ['adjuntos por datos', '451-1["participante:unirse",{"_placeholder":true,"num":0}]', Buffer.from('x')],
  [
    'un adjunto fuera de la lista',
    '451-1["participante:unirse",{"_placeholder":true,"num":7}]',
    Buffer.from('x'),
  ],
  ['demasiado largo', `421["participante:unirse",{"apodo":"${'a'.repeat(1_200_000)}"}]`],
  ['lo que no es un mensaje', '9', '{}', '4{"a":1}', '42["a"', '5', '1'],
])('aguanta: %s', async (_, ...mensajes) => {
  const quejas = servidor.quejas()
  const ws = await conexionCruda()
  for (const m of mensajes) ws.send(m)
  // Lo siguiente que pida cualquiera se atiende.
  const otra = servidor.pantalla()
  expect(await otra.pedir('participante:unirse', { pin: '0' })).toMatchObject({ error: 'pin_no_existe' })
  otra.socket.disconnect()
  ws.terminate()
  expect(servidor.quejas()).toBe(quejas)
})
