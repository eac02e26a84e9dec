import { once } from 'node:events'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import express, { type Express } from 'express'
import { expect, test } from 'vitest'
import { servirEstaticos } from './estaticos'
import { paginaDeSala } from './pagina-sala'
import { contenido, sala } from './sesiones/sala-de-prueba'

async function con(web: Express, pasos: (url: string) => Promise<void>) {
  const servidor = web.listen(0, '127.0.0.1')
  await once(servidor, 'listening')
  await pasos(`http://127.0.0.1:${(servidor.address() as AddressInfo).port}`)
  servidor.close()
}

test('la página de una sala se pinta una vez; lo demás, siempre', async () => {
  const { s } = sala([contenido('c')])
  const pintadas: string[] = []
  const web = express()
  web.use(
    paginaDeSala({ buscar: pin => (pin === s.pin ? s : undefined) }, (req, res) => {
      pintadas.push(req.url ?? '')
      res.setHeader('Content-Type', 'text/html; charset=utf-8')
      res.write('<p>¡Hola')
      res.end('!</p>')
    }),
  )
  web.use((_, res) => void res.status(404).end())
  await con(web, async url => {
    // Las primeras llegan a la vez.
    const primeras = Array.from({ length: 3 }, () => fetch(`${url}/j/${s.pin}`))
    for (const r of [...(await Promise.all(primeras)), await fetch(`${url}/j/${s.pin}`)])
      expect([r.status, r.headers.get('content-type'), await r.text()]).toEqual([
        200,
        'text/html; charset=utf-8',
        '<p>¡Hola!</p>',
      ])
    const sinComprimir = await fetch(`${url}/j/${s.pin}`, { headers: { 'accept-encoding': 'identity' } })
    expect(await sinComprimir.text()).toBe('<p>¡Hola!</p>')
    expect(pintadas).toEqual([`/j/${s.pin}`])
    for (const [ruta, headers] of [
      ['/j/000000', {}],
      [`/j/${s.pin}?a`, {}],
      [`/j/${s.pin}`, { rsc: '1' }],
    ] as const)
      expect((await fetch(url + ruta, { headers })).status).toBe(404)
  })
})

test('los archivos construidos salen comprimidos a quien lo entiende, y no se sale de su carpeta', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'estaticos-'))
  mkdirSync(join(carpeta, 'chunks'))
  writeFileSync(join(carpeta, 'chunks', 'a.js'), 'let a')
  writeFileSync(join(carpeta, 'chunks', 'a.js.gz'), gzipSync('let a'))
  const web = express().use('/static', servirEstaticos(carpeta))
  web.use((_, res) => void res.status(404).end())
  await con(web, async url => {
    for (const codificacion of ['gzip', 'identity']) {
      const r = await fetch(`${url}/static/chunks/a.js`, { headers: { 'accept-encoding': codificacion } })
      expect(r.headers.get('content-encoding')).toBe(codificacion === 'gzip' ? 'gzip' : null)
      expect(r.headers.get('content-type')).toMatch(/javascript/)
      expect(await r.text()).toBe('let a')
    }
    for (const ruta of ['/static/chunks', '/static/%2e%2e/b.js', '/static/no.js'])
      expect((await fetch(url + ruta)).status).toBe(404)
  })
  rmSync(carpeta, { recursive: true })
})
