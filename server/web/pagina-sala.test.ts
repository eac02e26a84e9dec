import { once } from 'node:events'
import { connect } from 'node:net'
import express from 'express'
import { expect, onTestFinished, test } from 'vitest'
import { servir } from '../api/peticiones-de-prueba'
import { contenido, sala } from '../sesiones/sala-de-prueba'
import { paginaDeSala } from './pagina-sala'

test('la página de una sala se pinta una vez; lo demás no es cosa suya', async () => {
  const { s } = sala([contenido('c')])
  const pintadas: string[] = []
  const pagina = paginaDeSala({ buscar: pin => (pin === s.pin ? s : undefined) }, (req, res) => {
    pintadas.push(req.url ?? '')
    res.setHeader('Content-Type', 'text/html; charset=utf-8')
    res.write('<p>¡Hola')
    res.end('!</p>')
  })
  const direccion = await servir(express().use(pagina))
  const pedir = (ruta: string, headers = {}) => fetch(direccion + ruta, { headers })
  const deLaSala = `/j/${s.pin}`

  const aLaVez = await Promise.all([1, 2, 3].map(() => pedir(deLaSala)))
  const despues = [await pedir(deLaSala), await pedir(deLaSala, { 'accept-encoding': 'identity' })]
  for (const r of [...aLaVez, ...despues]) {
    expect([r.status, r.headers.get('content-type')]).toEqual([200, 'text/html; charset=utf-8'])
    expect(await r.text()).toBe('<p>¡Hola!</p>')
  }
  expect(pintadas).toEqual([deLaSala])

  const ajenas = [pedir('/j/000000'), pedir(`${deLaSala}?a`), pedir(deLaSala, { rsc: '1' })]
  expect((await Promise.all(ajenas)).map(r => r.status)).toEqual([404, 404, 404])
})

test('quien la pide primero y no la recoge no deja fuera a los demás', async () => {
  const { s } = sala([contenido('c')])
  const pagina = paginaDeSala({ buscar: () => s }, async (_req, res) => {
    if (!res.write('<p>¡Hola')) await once(res, 'drain')
    res.end('!</p>')
  })
  const atasco = Buffer.alloc(20_000_000)
  const direccion = await servir(
    express()
      .get('/atasco', (_req, res) => void res.send(atasco))
      .use(pagina),
  )
  const sordo = connect(Number(new URL(direccion).port), '127.0.0.1')
  onTestFinished(() => void sordo.destroy())
  sordo.pause()
  sordo.write(['/atasco', '/j/1'].map(ruta => `GET ${ruta} HTTP/1.1\r\nHost: a\r\n\r\n`).join(''))
  await new Promise(r => setTimeout(r, 100))
  expect(await (await fetch(`${direccion}/j/1`)).text()).toBe('<p>¡Hola!</p>')
})
