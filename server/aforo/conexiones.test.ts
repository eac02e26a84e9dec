import { once } from 'node:events'
import { createServer as createServerHttp } from 'node:http'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { text } from 'node:stream/consumers'
import { setTimeout as esperar } from 'node:timers/promises'
import { connect as connectTls } from 'node:tls'
import express from 'express'
import { expect, test, vi } from 'vitest'
import { crearCertificado } from '../../pruebas/certificado'
import { servir } from '../api/peticiones-de-prueba'
import { crearServidorCifrado } from '../web/cifrado'
import { cortarParadas, cortarSorda, deUnaEnUna, vigilarConexiones } from './conexiones'

const conectar = (direccion: string) => connect(Number(new URL(direccion).port), '127.0.0.1')
const pedir = (ruta: string) => `GET ${ruta} HTTP/1.1\r\nHost: aqui\r\n\r\n`

test('lo que se pide sin esperar contestación espera; si es mucho, se corta', async () => {
  const atendidas: string[] = []
  const direccion = await servir(
    express().use(deUnaEnUna(), async ({ url }, res) => {
      atendidas.push(url)
      await esperar(20)
      atendidas.push('·')
      res.end(url)
    }),
  )
  const dos = conectar(direccion)
  dos.write(pedir('/a') + pedir('/b').replace('\r\n\r\n', '\r\nConnection: close\r\n\r\n'))
  expect(await text(dos)).toMatch(/\/a.+\/b$/s)
  expect(atendidas).toEqual(['/a', '·', '/b', '·'])

  const muchas = conectar(direccion)
  muchas.write(pedir('/c').repeat(1000))
  expect(await text(muchas)).toBe('')
  expect(atendidas.length).toBeLessThan(7)
})

test.each([
  ['sin cifrar', createServerHttp, (port: number) => connect(port, '127.0.0.1')],
  [
    'con HTTPS',
    () => crearServidorCifrado(crearCertificado(), () => {}),
    (port: number) => connectTls({ port, host: '127.0.0.1', rejectUnauthorized: false }),
  ],
])('%s, quien abre demasiadas pierde la que más lleva callada, no la que llega', async (_, crear, entrar) => {
  const servidor = crear()
  servidor.on('request', (_req, res) => void res.end('dentro'))
  servidor.on('upgrade', (_req, conexion) => void conexion.write('HTTP/1.1 101 Switching Protocols\r\n\r\n'))
  vigilarConexiones(servidor, 3)
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  const { port } = servidor.address() as AddressInfo
  const cerradas: string[] = []
  const abrir = async (nombre: string) => {
    const conexion: Socket = entrar(port)
    conexion.on('error', () => {}).on('close', () => cerradas.push(nombre))
    await once(conexion, 'encrypted' in conexion ? 'secureConnect' : 'connect')
    return conexion
  }
  const preguntar = async (conexion: Socket, cabeceras = '') => {
    conexion.write(pedir('/').replace('\r\n\r\n', `\r\n${cabeceras}\r\n`))
    await once(conexion, 'data')
  }
  await preguntar(await abrir('en la sala'), 'Connection: Upgrade\r\nUpgrade: websocket\r\n')
  const pregunta = await abrir('pregunta')
  await abrir('callada')
  await preguntar(pregunta)
  for (const quedan of [['callada'], ['callada', 'pregunta']]) {
    await preguntar(await abrir('llega'))
    await vi.waitFor(() => expect(cerradas).toEqual(quedan))
  }
  servidor.closeAllConnections()
  servidor.close()
})

test('se corta la descarga que nadie recoge y el cuerpo que no acaba; lo que tarda en empezar, no', async () => {
  const cerradas: string[] = []
  const direccion = await servir(
    express().use(cortarParadas(100), async (req, res) => {
      const { url } = req
      res.on('close', () => cerradas.push(url))
      if (url === '/medio') return void req.resume()
      if (url === '/lenta') await esperar(400)
      res.end(url === '/lenta' ? 'ya' : Buffer.alloc(50_000_000))
    }),
  )
  const sorda = conectar(direccion).pause()
  sorda.write(pedir('/grande'))
  expect(await (await fetch(`${direccion}/lenta`)).text()).toBe('ya')
  const aMedias = conectar(direccion)
  aMedias.write(
    `${pedir('/medio').replace('GET', 'POST').replace('\r\n\r\n', '\r\nContent-Length: 9\r\n\r\n')}algo`,
  )
  await vi.waitFor(() => expect(cerradas).toEqual(expect.arrayContaining(['/grande', '/medio'])))
  for (const conexion of [sorda, aMedias]) conexion.destroy()
})

/** Recoge lo que le llega hasta tener tantos bytes más, y vuelve a callar. */
const recoger = (cliente: Socket, bytes: number) =>
  new Promise<void>(listo => {
    const hasta = cliente.bytesRead + bytes
    cliente.on('data', function contar() {
      if (cliente.bytesRead < hasta) return
      cliente.off('data', contar).pause()
      listo()
    })
    cliente.resume()
  })

test('se corta a quien lleva veinte segundos sin recoger nada; a quien recoge despacio, no', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const servidor = createServer(conexion => {
    cortarSorda(conexion.on('error', () => {}))
    // Más de lo que cabe en la red.
    conexion.write(Buffer.alloc(100_000_000))
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  const { port } = servidor.address() as AddressInfo
  const abrir = async () => {
    const llega = once(servidor, 'connection')
    const cliente = connect(port, '127.0.0.1').on('error', () => {})
    return { cliente, conexion: (await llega)[0] as Socket }
  }
  const sorda = await abrir()
  const lenta = await abrir()
  for (let i = 0; i < 5; i++) {
    expect(sorda.conexion.destroyed).toBe(false)
    await recoger(lenta.cliente, 10_000_000)
    vi.advanceTimersByTime(5000)
  }
  expect([sorda.conexion.destroyed, lenta.conexion.destroyed]).toEqual([true, false])
  vi.useRealTimers()
  for (const { cliente, conexion } of [sorda, lenta]) {
    cliente.destroy()
    conexion.destroy()
  }
  servidor.close()
})
