import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import express from 'express'
import { expect, onTestFinished, test } from 'vitest'
import { peticionesA, servir } from '../api/peticiones-de-prueba'
import { leerArchivos, servirEstaticos } from './estaticos'

test('los archivos construidos salen comprimidos a quien lo entiende, y no se sale de su carpeta', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'estaticos-'))
  onTestFinished(() => rmSync(carpeta, { recursive: true }))
  const estaticos = join(carpeta, 'static')
  mkdirSync(join(estaticos, 'chunks'), { recursive: true })
  writeFileSync(join(estaticos, 'chunks', 'a.js'), 'let a')
  writeFileSync(join(estaticos, 'chunks', 'a.js.gz'), gzipSync('let a'))
  writeFileSync(join(carpeta, 'clave.js'), 'secreto')
  const direccion = await servir(express().use(servirEstaticos(new Map(leerArchivos('/static', estaticos)))))

  for (const [acepta, llega] of [
    ['gzip', 'gzip'],
    ['identity', null],
  ] as const) {
    const r = await fetch(`${direccion}/static/chunks/a.js`, { headers: { 'accept-encoding': acepta } })
    expect(r.headers.get('content-encoding')).toBe(llega)
    expect(r.headers.get('content-type')).toMatch(/javascript/)
    expect(await r.text()).toBe('let a')
  }
  // `fetch` resolvería los puntos antes de pedir.
  const pedir = peticionesA(direccion)
  for (const ruta of ['chunks', 'no.js', '../clave.js', '%2e%2e/clave.js'])
    expect((await pedir('GET', `/static/${ruta}`)).estado, ruta).toBe(404)
})
