/*
 * Tests leerACuentaDe over real loopback sockets, both on bare TCP connections and under an HTTP
 * server. The tests check that reading is shared out between clients, that it stops for a client
 * who does not collect its answers, and that no byte is lost or reordered along the way. Slow
 * handling is imitated by blocking the thread, since a timer would let other sockets run
 * meanwhile.
 */
import { once } from 'node:events'
import { createServer as createServerHttp, request } from 'node:http'
import { type AddressInfo, connect, createServer, type Server, type Socket } from 'node:net'
import { text } from 'node:stream/consumers'
import { setTimeout as espera, setImmediate as vuelta } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { leerACuentaDe } from './lectura'

async function escuchar(servidor: Server) {
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => void servidor.close())
  return (servidor.address() as AddressInfo).port
}

function conectar(puerto: number) {
  const conexion = connect(puerto, '127.0.0.1').on('error', () => {})
  onTestFinished(() => void conexion.destroy())
  return conexion
}

const ocupar = (ms: number) => {
  for (const desde = performance.now(); performance.now() - desde < ms; );
}

test('lo que llega a la vez se entiende por turnos, y nadie espera a todo lo de otro', async () => {
  const leidos: string[] = []
  let porVuelta = 0
  const puerto = await escuchar(
    createServer(conexion => {
      conexion.once('data', quien => {
        leerACuentaDe(`${quien}`, conexion)
        conexion.on('data', trozo => {
          leidos.push(`${trozo}`)
          ocupar(4)
        })
        conexion.write('sí')
      })
    }),
  )
  // Waiting for the reply guarantees that the server has already handed the connection to
  // leerACuentaDe before the test sends what it measures.
  const abrir = async (quien: string) => {
    const conexion = conectar(puerto)
    conexion.write(quien)
    await once(conexion, 'data')
    return conexion
  }
  const muchas = await Promise.all(Array.from({ length: 30 }, () => abrir('mucho')))
  const una = await abrir('poco')
  for (const conexion of muchas) conexion.write('m')
  una.write('p')
  // Counts how many chunks are handled between two turns of the event loop. At 4 ms each, all 31
  // in one turn would block the thread for about 124 ms; fewer than 8 keeps it under 32 ms.
  for (let antes = 0; leidos.length < 31; antes = leidos.length) {
    await vuelta()
    porVuelta = Math.max(porVuelta, leidos.length - antes)
  }
  expect(porVuelta).toBeLessThan(8)
  // The p is written last, behind 30 others, so plain arrival order would put it at index 30.
  expect(leidos.indexOf('p')).toBeLessThan(12)
})

test('de quien no recoge lo que se le contesta no se lee más', async () => {
  const megas = Buffer.alloc(4_000_000)
  let leido = 0
  const puerto = await escuchar(
    createServer((conexion: Socket) => {
      leerACuentaDe('uno', conexion)
      conexion.on('error', () => {})
      conexion.on('data', trozo => {
        leido += trozo.length
        // True only for the first chunk, so the reply is sent once. Its 30,000,000 bytes are meant
        // to exceed what the socket buffers hold, which leaves the write pending while the client
        // is paused.
        if (leido === trozo.length) conexion.write(Buffer.alloc(30_000_000))
      })
    }),
  )
  const movil = conectar(puerto).pause()
  movil.write(megas)
  await vi.waitFor(() => expect(leido).toBeGreaterThan(0))
  await espera(50)
  expect(leido).toBeLessThan(megas.length)
  movil.resume()
  await vi.waitFor(() => expect(leido).toBe(megas.length))
})

test('quien se despide detrás de lo que manda se lee entero y en orden, aunque se lea con pausas y otros ocupen el hilo', async () => {
  // Consecutive integers make every four bytes distinct, so a lost, repeated or swapped piece
  // breaks the comparison.
  const numeros = Buffer.from(Uint32Array.from({ length: 100_000 }, (_, i) => i).buffer)
  const leidos: Buffer[] = []
  let acabadas = 0
  const puerto = await escuchar(
    createServer({ allowHalfOpen: true }, conexion => {
      leerACuentaDe('uno', conexion)
      const trozos: Buffer[] = []
      conexion.on('data', trozo => {
        trozos.push(trozo)
        ocupar(1)
        // Pausing after every chunk means the client's end can arrive while data is still waiting;
        // end must not fire before that data has been delivered.
        conexion.pause()
        setTimeout(() => conexion.resume())
      })
      conexion.on('end', () => {
        leidos.push(Buffer.concat(trozos))
        acabadas++
        conexion.end()
      })
    }),
  )
  for (let i = 0; i < 5; i++) conectar(puerto).end(numeros)
  await vi.waitFor(() => expect(acabadas).toBe(5))
  expect(leidos.every(leido => leido.equals(numeros))).toBe(true)
})

test('de miles de peticiones en un solo trozo se entienden pocas: a la segunda ya se ha cortado', async () => {
  let entendidas = 0
  const servidor = createServerHttp(({ socket }) => {
    if (++entendidas > 1) socket.destroy()
  })
  // The HTTP server registers its own connection listener when created, so the parser is already
  // attached to the socket when this one runs.
  servidor.on('connection', conexion => leerACuentaDe('uno', conexion))
  const conexion = conectar(await escuchar(servidor))
  // At 30 bytes each, the 1500 requests make 45,000 bytes, small enough to arrive in a single
  // read; the ceiling of 50 amounts to 1,500 bytes of them.
  conexion.write('GET / HTTP/1.1\r\nHost: aqui\r\n\r\n'.repeat(1500))
  await once(conexion, 'close')
  expect(entendidas).toBeLessThan(50)
})

test('un cuerpo de megas, leído despacio, llega entero y en orden mientras otros esperan', async () => {
  const cuerpo = Buffer.from(Uint32Array.from({ length: 1_000_000 }, (_, i) => i).buffer)
  const servidor = createServerHttp(async (req, res) => {
    const trozos: Buffer[] = []
    for await (const trozo of req) {
      trozos.push(trozo)
      // The 4,000,000 bytes reach this pause only if they come in pieces averaging 4,000 bytes or
      // less.
      if (trozos.length % 1000 === 0) await espera(1)
    }
    res.end(Buffer.concat(trozos).equals(cuerpo) ? 'entero' : 'roto')
  })
  servidor.on('connection', conexion => leerACuentaDe('uno', conexion))
  const port = await escuchar(servidor)
  const contestan = await Promise.all(
    Array.from({ length: 5 }, async () => {
      const peticion = request({ port, method: 'POST' })
      peticion.end(cuerpo)
      const [respuesta] = await once(peticion, 'response')
      return text(respuesta)
    }),
  )
  expect(contestan).toEqual(Array(5).fill('entero'))
})
