import express from 'express'
import { expect, test } from 'vitest'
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
