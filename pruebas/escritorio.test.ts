/** La aplicación de escritorio en ventanas de verdad: en Linux, en una pantalla que nadie ve. */
import { execFileSync, spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Readable } from 'node:stream'
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { abrirAplicacion } from '../escritorio/aplicacion'
import type { Pagina } from '../escritorio/chromium'
import { conNavegador } from '../escritorio/navegador'
import { APLICACION, ESCRITORIO, empaquetar } from '../guiones/empaquetar.mjs'
import { navegador } from '../guiones/navegador.mjs'
import { crearCertificado } from './certificado'

let programas: string

beforeAll(async () => {
  // En el puerto 8000 ya escucha otro.
  const vecino = createServer().listen(8000)
  vecino.on('error', () => {})
  // Sin Xvfb, en la pantalla de quien prueba.
  const aLaVista = process.env.DISPLAY && spawnSync('Xvfb', ['-help']).error
  if (process.platform !== 'linux' || aLaVista) return () => void vecino.close()
  const pantalla = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '1400x900x24'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  })
  await once(pantalla, 'spawn')
  const [numero] = await once(pantalla.stdio[3] as Readable, 'data')
  process.env.DISPLAY = `:${`${numero}`.trim()}`
  return () => {
    pantalla.kill()
    vecino.close()
  }
})
beforeEach(() => {
  programas = mkdtempSync(join(tmpdir(), 'velmot-'))
  for (const ajuste of ['XDG_CONFIG_HOME', 'APPDATA', 'HOME']) vi.stubEnv(ajuste, programas)
  return async () => {
    vi.unstubAllEnvs()
    // Al cerrarse, el navegador aún escribe en su perfil.
    await vi.waitFor(() => rmSync(programas, { recursive: true, force: true }))
  }
})

/** Abierta, con lo que sale de ella hacia el sistema. */
async function abrir() {
  const plataforma = conNavegador(navegador() ?? '')
  const fuera: string[] = []
  plataforma.abrirDireccion = plataforma.abrirCarpeta = que => void fuera.push(que)
  let salida = false
  const { salir } = plataforma
  plataforma.salir = () => {
    salida = true
    salir()
  }
  onTestFinished(() => salir())
  const { paginas } = plataforma.chromium
  abrirAplicacion(plataforma, process.cwd())
  await vi.waitFor(() => expect(paginas).toHaveLength(1))
  const registro = () => readFileSync(join(plataforma.carpetaDatos, 'velmot.log'), 'utf8')
  return { plataforma, paginas, fuera, registro, haSalido: () => salida }
}

const texto = (pagina: Pagina | undefined): Promise<string> | undefined =>
  pagina?.evaluar('document.body.innerText')

test('abre el espacio de trabajo en el primer puerto libre, y lo de fuera se queda fuera', async () => {
  const { plataforma, paginas, fuera, registro, haSalido } = await abrir()
  const [ventana] = paginas
  await vi.waitFor(async () => expect(await texto(ventana)).toContain('Correo'))
  const origen: string = await ventana?.evaluar('location.origin')
  const [, puerto] = /· Velmot 0\.1\.0 · puerto (\d+)\n/.exec(registro()) ?? []
  expect(Number(puerto)).toBeGreaterThan(8000)
  expect(origen).toBe(`http://localhost:${puerto}`)

  const orden = (rotulo: string) =>
    plataforma.menus
      .flatMap(m => m.submenu ?? [])
      .find(e => e.label === rotulo)
      ?.click?.()
  orden('Abrir Velmot en el navegador')
  orden('Abrir la carpeta de datos')
  expect(fuera.splice(0)).toEqual([`${origen}/app`, plataforma.carpetaDatos])
  orden('Copiar la dirección para el público')
  const { base } = await (await fetch(`${origen}/api/red`)).json()
  await vi.waitFor(async () => expect(await texto(paginas[1])).toContain('Dirección copiada'))
  expect(await texto(paginas[1])).toContain(base)
  const medidas = () => paginas[1]?.evaluar('[outerWidth, outerHeight]')
  await vi.waitFor(async () => expect(await medidas()).toEqual([480, 320]))
  await paginas[1]?.mandar('Page.close')

  // Empieza como la nuestra, pero es de otro.
  const otro = `http://localhost:${puerto}@127.0.0.1:9/`
  await ventana?.evaluar(`location.href = '${otro}'`)
  await vi.waitFor(() => expect(fuera).toEqual([expect.stringContaining('127.0.0.1:9')]))
  await ventana?.evaluar(`void open('https://otro.example/')`)
  await vi.waitFor(() => expect(fuera.slice(1)).toEqual(['https://otro.example/']))
  expect(await ventana?.evaluar('location.origin')).toBe(origen)
  await ventana?.evaluar(`void open('raro:algo')`)
  await ventana?.evaluar(`void open('mailto:luz@correo.es')`)
  await vi.waitFor(() => expect(fuera.at(-1)).toBe('mailto:luz@correo.es'))
  expect(fuera).toHaveLength(3)
  await vi.waitFor(() => expect(paginas).toHaveLength(1))
  await ventana?.evaluar(`void open('/unirse')`)
  await vi.waitFor(() => expect(paginas).toHaveLength(2))
  await vi.waitFor(async () => expect(await paginas[1]?.evaluar('location.pathname')).toBe('/unirse'))

  // Abierta otra vez, se entera esta y aquella se va.
  const otra = conNavegador(navegador() ?? '')
  expect(await otra.serUnica(() => {})).toBe(false)
  // Y si solo queda la del proyector, enseña otra vez la suya.
  await ventana?.mandar('Page.close')
  await vi.waitFor(() => expect(paginas).toHaveLength(1))
  expect(await otra.serUnica(() => {})).toBe(false)
  await vi.waitFor(async () => expect(await texto(paginas[1])).toContain('Correo'))

  for (const pagina of [...paginas]) await pagina.mandar('Page.close').catch(() => {})
  await vi.waitFor(() => expect(haSalido()).toBe(true))
  await vi.waitFor(() => expect(fetch(origen)).rejects.toThrow())
})

test('con certificado propio, la ventana y la espera hablan HTTPS', async () => {
  const { cert, key } = crearCertificado()
  for (const [ajuste, contenido] of Object.entries({ VUPA_CERT: cert, VUPA_KEY: key })) {
    writeFileSync(join(programas, ajuste), contenido)
    vi.stubEnv(ajuste, join(programas, ajuste))
  }
  const { paginas } = await abrir()
  await vi.waitFor(async () => expect(await texto(paginas[0])).toContain('Correo'))
  expect(await paginas[0]?.evaluar('location.protocol')).toBe('https:')
})

test.each<[fallo: string, preparar: () => void, aviso: string, frase: string]>([
  [
    'la base de datos está dañada',
    () => {
      mkdirSync(join(programas, 'Velmot'))
      writeFileSync(join(programas, 'Velmot', 'velmot.db'), 'no es una base de datos')
    },
    'El servidor de Velmot se ha cerrado (código 1). Vuelve a abrir la app.',
    'ese archivo no es una base de datos de Velmot',
  ],
  [
    'el certificado no se puede leer',
    () => ['VUPA_CERT', 'VUPA_KEY'].forEach(ajuste => void vi.stubEnv(ajuste, join(programas, 'nada'))),
    'El servidor de Velmot se ha cerrado (código 1). Vuelve a abrir la app.',
    'No se pudo leer el certificado HTTPS',
  ],
  [
    'los datos de antes no se pueden traer',
    () => {
      mkdirSync(join(programas, 'Orvane', 'orvane.db-wal'), { recursive: true })
      writeFileSync(join(programas, 'Orvane', 'orvane.db'), '')
    },
    'No se han podido traer los datos de Orvane',
    'No se han podido traer los datos de Orvane',
  ],
])('si %s, lo dice un aviso y el registro explica por qué', async (_fallo, preparar, aviso, frase) => {
  preparar()
  const { paginas, registro, haSalido } = await abrir()
  await vi.waitFor(async () => expect(await texto(paginas.at(-1))).toContain(aviso))
  expect(await texto(paginas.at(-1))).toContain('velmot.log')
  expect(registro()).toContain(frase)
  expect(haSalido()).toBe(false)
  await paginas.at(-1)?.mandar('Page.close')
  await vi.waitFor(() => expect(haSalido()).toBe(true))
})

test.skipIf(process.platform === 'win32')('si el servidor muere a media ronda, se dice', async () => {
  const { paginas, registro } = await abrir()
  await vi.waitFor(async () => expect(await texto(paginas[0])).toContain('Correo'))
  execFileSync('pkill', ['-KILL', '-P', `${process.pid}`, '-f', 'servidor.mjs'])
  await vi.waitFor(async () => expect(await texto(paginas.at(-1))).toContain('(código SIGKILL)'))
  expect(registro()).toContain('✖ El sistema ha cerrado el servidor (SIGKILL).')
})

test('la carpeta de los instaladores, copiada a otro sitio, arranca sola', async () => {
  await empaquetar()
  const archivos = readdirSync(APLICACION, { recursive: true, encoding: 'utf8' })
  expect(archivos.filter(archivo => archivo.endsWith('.map'))).toEqual([])
  const licencias = readFileSync(join(APLICACION, 'LICENCIAS.txt'), 'utf8')
  for (const paquete of ['express', 'react-dom', 'lucide-react', '@fontsource-variable/fredoka'])
    expect(licencias).toContain(`\n${paquete}\n`)
  const copia = join(programas, 'copia')
  cpSync(APLICACION, copia, { recursive: true })
  const aplicacion = spawn(process.execPath, [ESCRITORIO.navegador, navegador() ?? ''], {
    cwd: copia,
    stdio: 'inherit',
  })
  onTestFinished(() => void aplicacion.kill('SIGKILL'))
  const registro = join(programas, 'Velmot', 'velmot.log')
  await vi.waitFor(() => expect(readFileSync(registro, 'utf8')).toContain('🎈 Velmot listo'))
  const [, puerto] = /puerto (\d+)/.exec(readFileSync(registro, 'utf8')) ?? []
  const pagina = async () => (await fetch(`http://localhost:${puerto}/registro`)).status
  expect(await pagina()).toBe(200)
  // De golpe, sin despedirse: el servidor se va con ella.
  aplicacion.kill('SIGKILL')
  await vi.waitFor(() => expect(pagina()).rejects.toThrow())
})
