/** El servidor de verdad en un proceso propio, con la base de datos en un archivo y las páginas si están construidas. */
import { once } from 'node:events'
import { existsSync, mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import next from 'next'
import { PLANES } from '#shared/cuentas'
import type { Diapositiva } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO } from '#shared/presentaciones'
import type { Registro } from '#shared/textos'
import { crearServidorTiempoReal } from '../../server/nucleo'
import { COLA_CONEXIONES } from '../../server/red'
import { desconectarSocket, unirse } from '../../server/sesiones/personas'
import { responder } from '../../server/sesiones/responder'
import { leerArchivos } from '../../server/web/estaticos'
import { crearWeb } from '../../server/web/web'
import { llenarBiblioteca, llenarFotos } from './biblioteca'
import { atender } from './procesos'
import { llenarRetos } from './retos'
import { gasto } from './sonda'
import { llenarVeterana } from './veterana'

const carpeta = mkdtempSync(join(tmpdir(), 'sala-'))
process.on('exit', () => rmSync(carpeta, { recursive: true, force: true }))

const httpServer = createServer((req, res) => web(req, res))
const puerto = () => (httpServer.address() as AddressInfo).port
const nucleo = crearServidorTiempoReal({
  httpServer,
  puerto,
  rutaDb: join(carpeta, 'carga.db'),
  sinAuth: !process.env.CON_CUENTAS,
})
let web = crearWeb(nucleo, (_, res) => res.writeHead(404).end())

/** Todos escriben lo mismo, y cada cual con otras mayúsculas. */
const escrito = (n: number, letras: number) =>
  Array.from({ length: letras }, (_, i) => ((n >> (i % 13)) & 1 ? 'É' : 'é')).join('')

export type OrdenesServidor = typeof ordenes
const ordenes = atender({
  async abrir(): Promise<string> {
    httpServer.listen({ port: 0, host: '127.0.0.1', backlog: COLA_CONEXIONES })
    await once(httpServer, 'listening')
    if (existsSync(join('.next', 'BUILD_ID'))) {
      const renderizador = next({
        dev: false,
        httpServer: createServer(),
        port: puerto(),
        hostname: '127.0.0.1',
      })
      await renderizador.prepare()
      const archivos = [
        ...leerArchivos('/_next/static', join('.next', 'static')),
        ...leerArchivos('', join('dist', 'publico')),
      ]
      web = crearWeb(nucleo, renderizador.getRequestHandler(), new Map(archivos))
      // Como al arrancar: con la primera página se carga lo que usan todas.
      await (await fetch(`http://127.0.0.1:${puerto()}`)).text()
    }
    return `http://127.0.0.1:${puerto()}`
  },
  /** Una sala nueva con el plan que más gente admite. */
  crear({ diapositivas, ...datos }: { diapositivas: Diapositiva[] } & Registro) {
    const fecha = new Date().toISOString()
    nucleo.db.guardarPresentacion({
      id: 'carga',
      titulo: 'Carga',
      tipo: 'reto',
      emoji: '🏋️',
      diapositivas,
      ajustes: AJUSTES_POR_DEFECTO,
      creadaEn: fecha,
      actualizadaEn: fecha,
    })
    const s = nucleo.gestor.crear({ ...datos, presentacionId: 'carga' }, { limites: PLANES.at(-1)?.limites })
    return { pin: s.pin, tokenPresentador: s.tokenPresentador }
  },
  /** Deja en la sala a tanta gente, y devuelve con qué credencial vuelve cada móvil. */
  sentar({ pin, personas, tiempoExtra }: { pin: string; personas: number; tiempoExtra: boolean }): string[] {
    const s = nucleo.gestor.obtener(pin)
    return nucleo.db.tx(() =>
      Array.from({ length: personas }, (_, n) => {
        const { token } = unirse(s, { apodo: `Persona ${n}`, tiempoExtra }, `${n}`)
        desconectarSocket(s, `${n}`)
        return token
      }),
    )
  },
  /** A la pregunta abierta contesta quien no está conectado. */
  escribir(pin: string) {
    const s = nucleo.gestor.obtener(pin)
    const d = s.diapositiva
    if (d?.tipo !== 'escribe' && d?.tipo !== 'abierta') return
    nucleo.db.tx(() => {
      for (const [n, p] of [...s.participantes.values()].entries())
        if (!p.sockets.size) responder(s, p.id, d.id, { tipo: d.tipo, texto: escrito(n, d.maxCaracteres) })
    })
  },
  llenarFotos: () => llenarFotos(nucleo.db),
  llenar: () => llenarBiblioteca(nucleo.db),
  llenarVeterana: () => llenarVeterana(nucleo.db),
  retar() {
    const abiertos = llenarRetos(nucleo.db)
    // Si no, la primera escritura de la sala pasaría todas esas fotos a su sitio.
    nucleo.db.db.pragma('wal_checkpoint(TRUNCATE)')
    return abiertos
  },
  gasto,
})
