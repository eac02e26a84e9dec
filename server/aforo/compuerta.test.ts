import { once } from 'node:events'
import { type AddressInfo, connect, createServer } from 'node:net'
import { setImmediate as vuelta } from 'node:timers/promises'
import { expect, onTestFinished, test } from 'vitest'
import { haLlegado, vigilarLectura } from './compuerta'

test('de muchas que mandan a la vez se lee una parte en cada vuelta, y todo llega', async () => {
  const trozo = Buffer.alloc(60_000)
  let leidos = 0
  const servidor = createServer(conexion => {
    vigilarLectura({ conexion, quien: 'uno' })
    conexion.on('data', ({ length }) => {
      haLlegado(length)
      leidos += length
    })
  })
  onTestFinished(() => void servidor.close())
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  const { port } = servidor.address() as AddressInfo
  const muchas = Array.from({ length: 800 }, () => connect(port, '127.0.0.1'))
  onTestFinished(() => muchas.forEach(conexion => void conexion.destroy()))
  await Promise.all(muchas.map(conexion => once(conexion, 'connect')))
  while ((await contar(servidor)) < muchas.length) await vuelta()

  for (const conexion of muchas) conexion.write(trozo)
  let porVuelta = 0
  for (let antes = 0; leidos < muchas.length * trozo.length; antes = leidos) {
    await vuelta()
    porVuelta = Math.max(porVuelta, leidos - antes)
  }
  expect(porVuelta).toBeLessThan(200 * trozo.length)
})

const contar = (servidor: ReturnType<typeof createServer>) =>
  new Promise<number>(listo => servidor.getConnections((_, cuantas) => listo(cuantas)))
