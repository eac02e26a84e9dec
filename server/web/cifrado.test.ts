import { once } from 'node:events'
import { type AddressInfo, connect, type Socket } from 'node:net'
import { Duplex } from 'node:stream'
import { setImmediate as vuelta } from 'node:timers/promises'
import { connect as connectTls } from 'node:tls'
import { expect, onTestFinished, test } from 'vitest'
import { crearCertificado } from '../../pruebas/certificado'
import { vigilarConexiones } from '../aforo/conexiones'
import { crearServidorCifrado } from './cifrado'

/** Lo primero que dice quien quiere hablar cifrado. */
const saludo = () =>
  new Promise<Buffer>(dicho => {
    connectTls({ socket: new Duplex({ read() {}, write: dicho }) })
  })

test('quienes saludan a la vez se descifran por turnos', async () => {
  const servidor = crearServidorCifrado(crearCertificado(), () => {})
  onTestFinished(() => void servidor.close())
  let contestados = 0
  servidor.on('connection', (conexion: Socket) => {
    const { write } = conexion
    conexion.write = (...datos: unknown[]) => {
      contestados++
      return Reflect.apply(write, conexion, datos)
    }
  })
  vigilarConexiones(servidor)
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  const { port } = servidor.address() as AddressInfo
  const muchas = await Promise.all(
    Array.from({ length: 300 }, async () => {
      const conexion = connect(port, '127.0.0.1').on('error', () => {})
      onTestFinished(() => void conexion.destroy())
      await once(conexion, 'connect')
      return conexion
    }),
  )
  const hola = await saludo()
  for (const conexion of muchas) conexion.write(hola)
  let porVuelta = 0
  for (let antes = 0; contestados < muchas.length; antes = contestados) {
    await vuelta()
    porVuelta = Math.max(porVuelta, contestados - antes)
  }
  expect(porVuelta).toBeLessThan(150)
})
