import { connect } from 'node:net'
import { text } from 'node:stream/consumers'
import { setTimeout as esperar } from 'node:timers/promises'
import express from 'express'
import { expect, test, vi } from 'vitest'
import { servir } from '../api/peticiones-de-prueba'
import { cortarParadas, deUnaEnUna } from './conexiones'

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

test('la descarga que nadie recoge se corta; la que tarda en empezar, no', async () => {
  const cerradas: string[] = []
  const direccion = await servir(
    express().use(cortarParadas(100), async ({ url }, res) => {
      res.on('close', () => cerradas.push(url))
      if (url === '/lenta') await esperar(400)
      res.end(url === '/lenta' ? 'ya' : Buffer.alloc(50_000_000))
    }),
  )
  const sorda = conectar(direccion).pause()
  sorda.write(pedir('/grande'))
  expect(await (await fetch(`${direccion}/lenta`)).text()).toBe('ya')
  await vi.waitFor(() => expect(cerradas).toContain('/grande'), 5000)
  sorda.destroy()
})
