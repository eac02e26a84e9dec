/** Muchos móviles en un proceso: cargan la página, entran y responden, con el receptor de nuestras páginas. */
import { randomBytes } from 'node:crypto'
import { once } from 'node:events'
import { Agent, get, type IncomingMessage } from 'node:http'
import { getPriority, setPriority } from 'node:os'
import { setTimeout as esperar } from 'node:timers/promises'
import { io, type Socket } from 'socket.io-client'
import { WebSocket } from 'ws'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { recibirVistas } from '@/components/comun/receptor'
import { atender } from './procesos'

/** Una de cada tantas personas se conecta además con un cliente cualquiera, que recibe vistas enteras. */
const CON_DOS = 100
/** Los que entran a la vez en cada proceso. */
const A_LA_VEZ = 25

// De verdad son otros aparatos: que no le quiten el procesador al servidor.
setPriority(Math.min(19, getPriority() + 10))

interface Credencial {
  participanteId: string
  tokenParticipante: string
}
type Dentro = Movil & Credencial & { pin: string }

class Movil {
  readonly socket: Socket
  vista: VistaParticipante | undefined
  bytes = 0
  mensajes = 0

  /** «mudo»: recibe lo mismo, pero no lo compone: miles de receptores no caben en una máquina. */
  constructor(direccion: string, tipo: 'nuestro' | 'mudo' | 'cualquiera') {
    const auth = tipo === 'cualquiera' ? {} : { cambios: 1 }
    this.socket = io(direccion, { forceNew: true, transports: ['websocket'], auth })
    if (tipo === 'nuestro') recibirVistas(this.socket)
    this.socket.on('participante:vista', (vista: VistaParticipante) => {
      this.vista = vista
    })
    this.socket.io.on('open', () =>
      this.socket.io.engine.on('data', (datos: string) => {
        this.bytes += Buffer.byteLength(datos)
        this.mensajes++
      }),
    )
  }
  /** Lo que tarda el acuse, con la petición ya en camino. */
  async pedir<T extends object>(evento: string, datos: object): Promise<[ms: number, datos: T]> {
    const desde = performance.now()
    const acuse: Acuse<T> = await this.socket.timeout(60_000).emitWithAck(evento, datos)
    if (!acuse.ok) throw new Error(`${evento}: ${acuse.mensaje}`)
    return [performance.now() - desde, acuse]
  }
}

let direccion = ''
const moviles: Dentro[] = []
/** Los que componen su vista. */
const atentos: Dentro[] = []

/** Lo que la página pide al abrirse, si el servidor la sirve. */
let piezas: string[] | undefined
async function verPagina(pin: string) {
  const html = await (await fetch(`${direccion}/j/${pin}`)).text()
  return [...new Set(html.match(/\/_next\/static\/[\w./~-]+\.(js|css)/g))]
}

/** Como un navegador que entra por primera vez: sin nada guardado y pidiéndolo todo comprimido. */
async function cargarPagina(pin: string) {
  const agent = new Agent({ keepAlive: true, maxSockets: 6 })
  const headers = { 'accept-encoding': 'gzip' }
  const leer = async (ruta: string) => {
    const [r] = (await once(get(direccion + ruta, { agent, headers }), 'response')) as [IncomingMessage]
    r.resume()
    await once(r, 'end')
  }
  piezas ??= await verPagina(pin)
  if (piezas.length) await leer(`/j/${pin}`)
  await Promise.all([...piezas, `/api/sesiones/${pin}`].map(leer))
  agent.destroy()
}

async function entrar(pin: string, apodo: string, atento: boolean) {
  await cargarPagina(pin)
  const movil = new Movil(direccion, atento ? 'nuestro' : 'mudo')
  const [ms, credencial] = await movil.pedir<Credencial>('participante:unirse', { pin, apodo })
  const dentro = Object.assign(movil, credencial, { pin })
  moviles.push(dentro)
  if (atento) atentos.push(dentro)
  return ms
}

async function hasta(cumple: (v: VistaParticipante) => boolean) {
  const limite = Date.now() + 60_000
  while (!atentos.every(m => m.vista && cumple(m.vista))) {
    if (Date.now() > limite) throw new Error('Hay móviles que no han recibido la vista.')
    await esperar(5)
  }
}

const sinHora = (m: Movil) => JSON.stringify({ ...m.vista, ahora: 0 }, ordenado)
const ordenado = (_: string, x: unknown) =>
  typeof x === 'object' && x !== null && !Array.isArray(x)
    ? Object.fromEntries(Object.entries(x).sort(([a], [b]) => (a < b ? -1 : 1)))
    : x

export type OrdenesMoviles = typeof ordenes
const ordenes = atender({
  /** Compone su vista uno de cada `porAtento`. */
  async entrar(datos: { direccion: string; pin: string; desde: number; cuantos: number; porAtento: number }) {
    direccion = datos.direccion
    const esperas: number[] = []
    let siguiente = 0
    const fila = async () => {
      // Nadie llega en el mismo instante que otros cien.
      await esperar(Math.random() * 1000)
      while (siguiente < datos.cuantos) {
        const n = datos.desde + siguiente++
        esperas.push(await entrar(datos.pin, `Persona ${n}`, n % datos.porAtento === 0))
      }
    }
    await Promise.all(Array.from({ length: A_LA_VEZ }, fila))
    return esperas
  },
  /** Todos han visto entrar a todos. */
  completos: (personas: number) => hasta(v => Object.keys(v.personas).length === personas),
  enFase: ({ fase, indice }: { fase: string; indice: number }) =>
    hasta(v => v.fase === fase && v.indice === indice),
  /** Cada uno en un momento al azar de ese tiempo; devuelve lo que tardó cada acuse. */
  async responder({ diapositivaId, duranteMs }: { diapositivaId: string; duranteMs: number }) {
    return Promise.all(
      moviles.map(async m => {
        await esperar(Math.random() * duranteMs)
        const respuesta = { tipo: 'eleccion', opciones: [Math.random() < 0.7 ? 'a' : 'b'] }
        const [ms] = await m.pedir('participante:responder', { pin: m.pin, diapositivaId, respuesta })
        return ms
      }),
    )
  },
  /** Cada uno sube una foto de medio mega, en algún momento de ese tiempo, y baja las de todos. */
  async compartirFotos({
    diapositivaId,
    fotos,
    duranteMs,
  }: {
    diapositivaId: string
    fotos: number
    duranteMs: number
  }) {
    await Promise.all(
      moviles.map(async m => {
        await esperar(Math.random() * duranteMs)
        const imagen = `data:image/jpeg;base64,${randomBytes(384_000).toString('base64')}`
        const respuesta = { tipo: 'foto', imagen }
        await m.pedir('participante:responder', { pin: m.pin, diapositivaId, respuesta })
      }),
    )
    const deLaSala = ({ resultados: r }: VistaParticipante) => (r?.tipo === 'fotos' ? r.fotos : [])
    await hasta(v => deLaSala(v).length === fotos)
    await Promise.all(
      moviles.map(async m => {
        for (const { imagen } of m.vista ? deLaSala(m.vista) : [])
          await (await fetch(direccion + imagen)).arrayBuffer()
      }),
    )
  },
  /** La Wi‑Fi falla: cada uno se cae y vuelve en algún momento de ese tiempo. */
  async volver(duranteMs: number) {
    await Promise.all(
      moviles.map(async m => {
        await esperar((Math.random() * duranteMs) / 2)
        m.socket.disconnect()
        m.vista = undefined
        await esperar((Math.random() * duranteMs) / 2)
        m.socket.connect()
        await m.pedir('participante:volver', { pin: m.pin, tokenParticipante: m.tokenParticipante })
      }),
    )
  },
  /** Kilobytes y mensajes que le han llegado a cada móvil desde la última vez. */
  recibido() {
    const total = { KB: 0, mensajes: 0 }
    for (const m of moviles) {
      total.KB += m.bytes / 1000
      total.mensajes += m.mensajes
      m.bytes = 0
      m.mensajes = 0
    }
    return total
  },
  /** El mismo tráfico, sin nada detrás. */
  async escucharRele({ direccion, cuantos }: { direccion: string; cuantos: number }) {
    const escuchar = async () => {
      const ws = new WebSocket(direccion)
      await once(ws, 'open')
      ws.send('x'.repeat(150))
      await once(ws, 'close')
    }
    await Promise.all(Array.from({ length: cuantos }, escuchar))
  },
  /** Una persona de cada tantas, con otra conexión cualquiera, ve lo mismo. */
  async comparar() {
    for (const movil of atentos.filter((_, i) => i % CON_DOS === 0)) {
      const doble = new Movil(direccion, 'cualquiera')
      const { pin, tokenParticipante } = movil
      await doble.pedir('participante:volver', { pin, tokenParticipante })
      const limite = Date.now() + 5000
      while (sinHora(movil) !== sinHora(doble)) {
        if (Date.now() > limite) throw new Error(`Vistas distintas:\n${sinHora(movil)}\n${sinHora(doble)}`)
        await esperar(20)
      }
      doble.socket.disconnect()
    }
  },
})
