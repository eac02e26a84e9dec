/** El servidor de Velmot, en un proceso que empieza y acaba con la aplicación. */
import { type ChildProcess, spawn } from 'node:child_process'
import { X509Certificate } from 'node:crypto'
import { once } from 'node:events'
import { appendFileSync, closeSync, mkdirSync, openSync, readFileSync, writeSync } from 'node:fs'
import http, { type IncomingMessage } from 'node:http'
import https from 'node:https'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { setTimeout as esperar } from 'node:timers/promises'
import type { TLSSocket } from 'node:tls'
import { traerDatosDeOrvane } from './orvane'
import type { Plataforma } from './plataforma'

const MAX_PETICION_MS = 1500
const ENTRE_PETICIONES_MS = 400

export interface Servidor {
  /** Como lo escribe un navegador en este ordenador, sin barra final. */
  base: string
  certificado: string | null
  /** La dirección que usan los móviles. */
  direccionPublico(): Promise<string>
  /** Falla si no contesta a tiempo. */
  esperar(maxMs?: number): Promise<void>
  parar(): void
}

export const rutaRegistro = ({ carpetaDatos }: Plataforma) => join(carpetaDatos, 'velmot.log')

/** `alCaer` recibe el código o la señal con que acabó, si nadie lo paró. */
export function arrancarServidor(
  plataforma: Plataforma,
  carpeta: string,
  puerto: number,
  alCaer: (codigo: number | string) => void,
): Servidor {
  const { carpetaDatos, carpetaProgramas, entornoGuion } = plataforma
  const registro = rutaRegistro(plataforma)
  const { VUPA_CERT, VUPA_KEY } = process.env
  const certificado = VUPA_CERT && VUPA_KEY ? leerSiSePuede(VUPA_CERT) : null
  const protocolo = VUPA_CERT && VUPA_KEY ? 'https' : 'http'
  const base = `${protocolo}://localhost:${puerto}`

  const { version } = JSON.parse(readFileSync(join(carpeta, 'package.json'), 'utf8'))
  mkdirSync(carpetaDatos, { recursive: true })
  const salida = openSync(registro, 'a')
  let proceso: ChildProcess | null = null
  try {
    writeSync(salida, `\n--- ${new Date().toISOString()} · Velmot ${version} · puerto ${puerto}\n`)
    traerDatosDeOrvane(carpetaProgramas, carpetaDatos)
    proceso = spawn(process.execPath, [join(carpeta, 'dist', 'servidor.mjs')], {
      cwd: carpeta,
      env: {
        ...process.env,
        ...entornoGuion,
        NODE_ENV: 'production',
        PORT: `${puerto}`,
        VUPA_DIR: carpeta,
        VUPA_DIST: '.next',
        VUPA_DB: join(carpetaDatos, 'velmot.db'),
      },
      // Por el canal sabe que la aplicación ha desaparecido.
      stdio: ['ignore', salida, salida, 'ipc'],
      windowsHide: true,
    })
  } catch (e) {
    writeSync(salida, `\n  ✖ ${(e as Error).message}\n`)
    throw e
  } finally {
    closeSync(salida)
  }
  proceso.on('exit', (codigo, senal) => {
    if (!proceso) return
    proceso = null
    // A quien lo matan no le da tiempo a decir nada.
    if (senal) appendFileSync(registro, `\n  ✖ El sistema ha cerrado el servidor (${senal}).\n`)
    alCaer(codigo ?? senal ?? 0)
  })

  const pedir = (ruta: string) => peticion(`${protocolo}://127.0.0.1:${puerto}${ruta}`, certificado)
  return {
    base,
    certificado,
    async direccionPublico() {
      try {
        return JSON.parse((await pedir('/api/red'))?.texto ?? '').base
      } catch {
        return base
      }
    },
    async esperar(maxMs = 60_000) {
      const hasta = performance.now() + maxMs
      while (performance.now() < hasta && proceso) {
        if ((await pedir('/api/red'))?.estado === 200) return
        await esperar(ENTRE_PETICIONES_MS)
      }
      throw new Error('El servidor de Velmot no ha respondido a tiempo.')
    },
    parar() {
      const este = proceso
      proceso = null
      este?.kill()
    },
  }
}

/** Si no se puede, lo dirá el servidor al arrancar. */
function leerSiSePuede(ruta: string): string | null {
  try {
    return readFileSync(ruta, 'utf8')
  } catch {
    return null
  }
}

export const mismoCertificado = (uno: string | Buffer, otro: string | Buffer): boolean =>
  new X509Certificate(uno).fingerprint256 === new X509Certificate(otro).fingerprint256

/** Null: no ha contestado. Con HTTPS no importa quién avala al servidor, sino que sea el nuestro. */
async function peticion(url: string, certificado: string | null) {
  try {
    const opciones = { signal: AbortSignal.timeout(MAX_PETICION_MS), rejectUnauthorized: false }
    const pedida = url.startsWith('https:') ? https.get(url, opciones) : http.get(url, opciones)
    const [respuesta] = (await once(pedida, 'response')) as [IncomingMessage]
    const suyo = (respuesta.socket as TLSSocket).getPeerX509Certificate?.()
    if (certificado && !(suyo && mismoCertificado(certificado, suyo.raw))) throw pedida.destroy()
    return { estado: respuesta.statusCode, texto: await text(respuesta) }
  } catch {
    return null
  }
}
